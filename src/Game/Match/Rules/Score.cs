/*
 * Carries one team's event count to the scoreboard. The tracker holds the number, and its change
 * callback copies it into the model, which Spawned registers with the match's ScoreKeeper. Value
 * reads the tracker directly, while the keeper's model and whoever listens to it see the copy.
 */
using Engine.Content;
using Engine.Injection;
using Engine.Net;
using Engine.Reactive;
using Microsoft.Extensions.Logging;
using RadazUvodarIderezi.Scripts.Core;
using RadazUvodarIderezi.Scripts.Heist;
using RadazUvodarIderezi.Scripts.Simulation.Character;
using RadazUvodarIderezi.Scripts.UI;

namespace RadazUvodarIderezi.Scripts.Match;

/// <summary>The points of one team: the count of those of its events that the tracker beside it listens for.</summary>
public sealed class Score : SimulationBehaviour, IHandleNetworkValueChanges, IProvideModelOutput<Score.Model>
{
    [AutoGet]
    internal TeamOwner _teamOwner = null!;

    [AutoGet]
    internal NetworkedGenericGameEventTracker _networkedScoreGameEventTracker = null!;

    [Inject]
    private Locator<MatchMode> _matchModeLocator = null!;

    [Inject]
    private ILogger _logger = null!;

    private readonly Model _model = new();

    public int Value => _networkedScoreGameEventTracker.Value;

    public Model GetModel() => _model;

    /// <summary>
    /// The model starts at 0 and moves only here.
    /// </summary>
    public void OnNetworkValueChanged(NetworkedGenericGameEventTracker tracker) => _model.Score.Value = tracker.Value;

    protected override void Spawned()
    {
        if (_matchModeLocator.TryGetInstance(out var match) && match.SceneObject.Get<ScoreKeeper>() is { } keeper)
        {
            // The team must be known by now, which is why ScoreKeeper sets it before the spawn.
            // The keeper gets the model itself and not a number, so later changes reach it without
            // another call.
            keeper.AddTeamScore(_teamOwner.Team, _model);
        }
        else
        {
            _logger.LogError(
                "Could not find match mode or scorekeeper and therefore could not link score to scoreboard"
            );
        }
    }

    public sealed class Model
    {
        public ReactiveProperty<int> Score { get; } = new();
    }
}
