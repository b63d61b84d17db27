using Engine.Content;
using Engine.Injection;
using Engine.Net;
using Microsoft.Extensions.Logging;
using RadazUvodarIderezi.Scripts.PlayFab;
using RadazUvodarIderezi.Scripts.Simulation.Character;

namespace RadazUvodarIderezi.Scripts.Match;

/// <summary>
/// A mode's way of making teams: of all heroes at once, and of each player whose hero is spawned as he comes. One who
/// comes back gets the team that he had, and with it his score.
/// </summary>
public abstract class TeamAssigner : SimulationBehaviour, IAssignTeams
{
    /// <summary>It has the first word on the players whom the matchmaker has sent.</summary>
    [AutoGet]
    internal MatchmakingTeamAssigner? _matchmakingTeamAssigner;

    private readonly List<PlayFabDataBehaviour> _heroes = [];
    private readonly Dictionary<CommonEntityKey, NetworkTeamId> _formerTeams = [];

    [Inject]
    protected ILogger Logger { get; private set; } = null!;

    public virtual void AssignTeams(IReadOnlyList<TeamOwner> heroes)
    {
        foreach (var (index, hero) in heroes.Index())
        {
            Assign(hero, NextTeam(heroes.Take(index)));
        }
    }

    /// <summary>The team for one more hero, given those who have one.</summary>
    protected abstract NetworkTeamId NextTeam(IEnumerable<TeamOwner> placed);

    protected override void Tick()
    {
        if (!HasStateAuthority)
        {
            return;
        }

        _heroes.Clear();
        foreach (var hero in Runner.GetAllBehaviours(_heroes))
        {
            if (hero.SceneObject.Get<TeamOwner>() is { TeamAssigned: false } owner && hero.IsRealPlayer)
            {
                Welcome(hero.EntityKey, owner);
            }
        }
    }

    private void Welcome(CommonEntityKey player, TeamOwner hero)
    {
        if (_matchmakingTeamAssigner?.TryAssign(player, hero) == true)
        {
            return;
        }

        if (!_formerTeams.TryGetValue(player, out var team))
        {
            var owners = _heroes.Select(other => other.SceneObject.Require<TeamOwner>());
            team = _formerTeams[player] = NextTeam(owners.Where(owner => owner.TeamAssigned));
        }

        Assign(hero, team);
    }

    private void Assign(TeamOwner hero, NetworkTeamId team)
    {
        hero.Team = team;
        Logger.LogInformation("Assigned character id {0} to team id {1}", hero.Object.Id, team);
    }
}
