/*
 * Keeps one stats panel for each team of players in a team death match; in other modes nothing is
 * bound. Panels come and go with the entries of the TeamManager's roster lookup, and
 * _teamStatsPresenters remembers which panel belongs to which team. NPC teams get none.
 */
using System.Reactive.Disposables;
using Engine.Content;
using Engine.Injection;
using Engine.Scenes;
using Microsoft.Extensions.Logging;
using RadazUvodarIderezi.Scripts.Match;
using RadazUvodarIderezi.Scripts.Simulation.Character;
using RadazUvodarIderezi.Shared.Match;

namespace RadazUvodarIderezi.Scripts.UI.HUD;

/// <summary>A panel for each of the crews of a team match.</summary>
public sealed class HUDTeamPresenter : MatchWidget, IPresenter<TeamManager.Model>
{
    [Serialized]
    internal TeamStatsPresenter _teamStatsTemplate = null!;

    [Serialized]
    internal SceneObject _panels = null!;

    [Inject]
    private Scope _match = null!;

    [Inject]
    private ILogger _logger = null!;

    private readonly Dictionary<NetworkTeamId, TeamStatsPresenter> _teamStatsPresenters = new(4);

    public CompositeDisposable? BindingDisposable { get; set; }

    public IEnumerable<IDisposable> BindInternal(TeamManager.Model model)
    {
        var rosters = model.TeamRosterModelLookup;
        yield return rosters.ObserveAdd().Subscribe(added => AddTeamStatsPresenter(added.Key, added.Value));
        yield return rosters.ObserveRemove().Subscribe(removed => RemoveTeamStatsPresenter(removed.Key));
        // Gives panels to the teams already there. As this is an iterator, the loop runs only when
        // the caller asks for more after the second subscription.
        foreach (var (team, roster) in rosters)
        {
            AddTeamStatsPresenter(team, roster);
        }
    }

    protected override void OnLocated(MatchMode mode, Scope match)
    {
        if (mode.MatchModeCategory == MatchModeCategory.TeamDeathMatch)
        {
            this.Bind(match.Resolve<TeamManager>().GetModel()).AddTo(this);
        }
    }

    private void AddTeamStatsPresenter(NetworkTeamId team, TeamRoster.Model roster)
    {
        if (!team.IsNPC)
        {
            var panel = _teamStatsPresenters[team] = _match.Instantiate(_teamStatsTemplate, _panels);
            // The team is set before Bind, so that the panel knows it when its binding starts.
            panel.Team = team;
            panel.Bind(roster.TeamStatsModel);
        }
    }

    private void RemoveTeamStatsPresenter(NetworkTeamId team)
    {
        // Forgets the panel before destroying it. OrNull lets this pass if the panel is already
        // gone.
        if (_teamStatsPresenters.Remove(team, out var panel))
        {
            panel.OrNull()?.SceneObject.Destroy();
        }
        else if (!team.IsNPC)
        {
            _logger.LogWarning("Could not remove team stats presenter with NetworkId : {Id}", team.Id);
        }
    }
}
