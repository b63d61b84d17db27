using Engine.Content;
using Engine.Injection;
using Engine.Net;
using Engine.Reactive;
using RadazUvodarIderezi.Scripts.Core;
using RadazUvodarIderezi.Scripts.Presentation;
using RadazUvodarIderezi.Scripts.UI;

namespace RadazUvodarIderezi.Scripts.Simulation.Character;

/// <summary>The members of one team, on the networked object that stands for it.</summary>
public sealed class TeamRoster : SimulationBehaviour, IOnTeamChanged, IProvideModelOutput<TeamRoster.Model>
{
    [AutoGet]
    internal TeamOwner _teamOwner = null!;

    [AutoGet]
    internal TeamStats _teamStats = null!;

    [Inject]
    private TeamManager _teamManager = null!;

    [Inject]
    private SpectationManager _spectationManager = null!;

    private readonly List<TeamMember> _members = [];
    private NetworkTeamId _team;
    private Model? _model;

    public TeamOwner TeamOwner => _teamOwner;
    public TeamStats TeamStats => _teamStats;

    /// <summary>The members in the order of adding. On a client also those who have been despawned.</summary>
    public IReadOnlyList<TeamMember> TeamMembers => _members;

    public Model GetModel() => _model ??= new(_teamStats.GetModel());

    public void AddMember(TeamMember member)
    {
        member.Roster = this;
        _members.Add(member);
        _teamStats.AddTeamMemberStats(member);
        GetModel().TeamMemberModels.Add(member.GetModel());
        if (member.Spectatable is { } spectatable)
        {
            _spectationManager.AddSpectatable(_team.Id, spectatable);
        }
    }

    public void RemoveMember(TeamMember member)
    {
        if (!_members.Remove(member))
        {
            return;
        }

        member.Roster = null;
        _teamStats.RemoveTeamMemberStats(member);
        GetModel().TeamMemberModels.Remove(member.GetModel());
        if (member.Spectatable is { } spectatable)
        {
            _spectationManager.RemoveSpectatable(_team.Id, spectatable);
        }
    }

    void IOnTeamChanged.OnJoinedTeam(NetworkTeamId team) => _teamManager.AddTeamRoster(_team = team, this);

    void IOnTeamChanged.OnLeftTeam(NetworkTeamId team) => _teamManager.RemoveTeamRoster(team, this);

    internal int CountActiveMembers()
    {
        var count = 0;
        foreach (var member in _members)
        {
            count += member.HasValidObject() && member.TeamOwner.Team == _team ? 1 : 0;
        }

        return count;
    }

    public sealed class Model(TeamStats.Model teamStatsModel)
    {
        public TeamStats.Model TeamStatsModel => teamStatsModel;
        public ReactiveCollection<TeamMember.Model> TeamMemberModels { get; } = [];
    }
}
