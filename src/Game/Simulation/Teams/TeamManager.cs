using System.Diagnostics.CodeAnalysis;
using Engine.Content;
using Engine.Injection;
using Engine.Net;
using Engine.Reactive;
using Microsoft.Extensions.Logging;
using RadazUvodarIderezi.Scripts.Core;
using RadazUvodarIderezi.Scripts.Heist;
using RadazUvodarIderezi.Scripts.UI;

namespace RadazUvodarIderezi.Scripts.Simulation.Character;

/// <summary>Who is in which team. Only the teams' ids travel; every peer builds the rosters' lists from them.</summary>
[TickAfter(typeof(TeamOwner))]
public sealed class TeamManager : SimulationBehaviour, IProvideModelOutput<TeamManager.Model>
{
    [Serialized]
    internal TeamRoster _rosterTemplate = null!;

    [Inject]
    private Locator<IMatchRules> _matchLocator = null!;

    [Inject]
    private ILogger _logger = null!;

    private readonly Dictionary<NetworkTeamId, TeamRoster> _rosters = [];
    private readonly HashSet<NetworkTeamId> _pendingRosters = [];
    private readonly List<DeferredAddMemberToTeam> _deferredMembers = [];
    private readonly Dictionary<NetworkTeamId, ForwardingGameEventPublisher> _forwarders = [];
    private readonly Model _model = new();

    public IReadOnlyDictionary<NetworkTeamId, TeamRoster> TeamRosterLookup => _rosters;

    public Model GetModel() => _model;

    public bool TryGetTeamRoster(NetworkTeamId team, [NotNullWhen(true)] out TeamRoster? roster) =>
        _rosters.TryGetValue(team, out roster);

    /// <summary>Throws while they have no roster.</summary>
    public IReadOnlyList<TeamMember> GetHeisters() => _rosters[NetworkTeamId.Heisters].TeamMembers;

    /// <summary>Leaves out the departed, whom a client's roster still lists.</summary>
    public int GetActiveNumberOfTeamMembers(NetworkTeamId team) =>
        TryGetTeamRoster(team, out var roster) ? roster.CountActiveMembers() : 0;

    public ForwardingGameEventPublisher GetOrCreateTeamForwardingGameEventPublisher(NetworkTeamId team) =>
        _forwarders.TryGetValue(team, out var forwarder) ? forwarder : _forwarders[team] = new();

    public void AddGameEventRootToTeamForwarder(NetworkTeamId team, GameEventRoot root) =>
        GetOrCreateTeamForwardingGameEventPublisher(team).AddGameEventRoot(root);

    /// <summary>The first members of a team wait until the roster that the authority spawns for them has come.</summary>
    public void AddMemberToTeam(NetworkTeamId team, TeamMember member)
    {
        if (!_matchLocator.TryGetInstance(out var match))
        {
            throw new InvalidOperationException("A character joined a team before the match was there.");
        }

        // A client keeps the departed, but this one has changed sides or come back from the pool as somebody else.
        member.Roster?.RemoveMember(member);
        var scorers = member.HasStateAuthority ? match.TeamScorers : [];
        if (team.Id >= NetworkTeamId.MinimumCustomTeamId && !member.IsDeployable)
        {
            scorers.ForEach(scorer => scorer.SpawnScoreBehaviours(team, member));
        }

        if (TryAdmit(team, member))
        {
            return;
        }

        _deferredMembers.Add(new(team, member));
        if (member.HasStateAuthority && _pendingRosters.Add(team))
        {
            member.Runner.Spawn(_rosterTemplate, beforeSpawned: roster => roster.TeamOwner.Team = team);
            var events = GetOrCreateTeamForwardingGameEventPublisher(team);
            scorers.ForEach(scorer => scorer.LinkTeamScoreToForwardedEvents(team, events));
        }
    }

    public void RemoveMemberFromTeam(NetworkTeamId team, TeamMember member)
    {
        _deferredMembers.Remove(new(team, member));
        if (member.SceneObject.Get<GameEventRoot>() is { } root)
        {
            _forwarders.GetValueOrDefault(team)?.RemoveGameEventRoot(root);
        }

        if (TryGetTeamRoster(team, out var roster))
        {
            if (member.HasStateAuthority)
            {
                roster.RemoveMember(member);
            }
        }
        else if (team.IsValid && member is { Runner.IsRunning: true, SceneObject.IsDoomed: false })
        {
            _logger.LogWarning("TeamManager: Trying to remove player from a team that doesnt exist");
        }
    }

    /// <summary>Throws if the team has one.</summary>
    public void AddTeamRoster(NetworkTeamId team, TeamRoster roster)
    {
        _rosters.Add(team, roster);
        _model.TeamRosterModelLookup.Add(team, roster.GetModel());
        _pendingRosters.Remove(team);
    }

    public void RemoveTeamRoster(NetworkTeamId team, TeamRoster roster)
    {
        if (_rosters.GetValueOrDefault(team) == roster)
        {
            _rosters.Remove(team);
            _model.TeamRosterModelLookup.Remove(team);
        }
    }

    protected override void Tick()
    {
        for (var index = _deferredMembers.Count - 1; index >= 0; index--)
        {
            if (TryAdmit(_deferredMembers[index].NetworkTeam, _deferredMembers[index].TeamMember))
            {
                _deferredMembers.RemoveAt(index);
            }
        }
    }

    private bool TryAdmit(NetworkTeamId team, TeamMember member)
    {
        if (!TryGetTeamRoster(team, out var roster))
        {
            return false;
        }

        roster.AddMember(member);
        if (member.SceneObject.Get<GameEventRoot>() is { } root)
        {
            AddGameEventRootToTeamForwarder(team, root);
        }

        return true;
    }

    public sealed class Model
    {
        public ReactiveDictionary<NetworkTeamId, TeamRoster.Model> TeamRosterModelLookup { get; } = [];
    }

    private readonly record struct DeferredAddMemberToTeam(NetworkTeamId NetworkTeam, TeamMember TeamMember);
}
