/*
 * Turns a character's bleed-out state into reactive values for the HUD and alerts the local player
 * when a teammate goes down. PublishOutputs copies the state of the skip and of the helping
 * interaction, while OnBleedingOutChanged handles the fall and the recovery. Both write to the one
 * model that GetModel hands out.
 */
using Engine.Content;
using Engine.Injection;
using Engine.Reactive;
using RadazUvodarIderezi.Scripts.Core;
using RadazUvodarIderezi.Scripts.Match;
using RadazUvodarIderezi.Scripts.Simulation.Character;
using RadazUvodarIderezi.Scripts.Simulation.Firearm;
using RadazUvodarIderezi.Scripts.UI;

namespace RadazUvodarIderezi.Scripts.Heist;

// What the HUD shows of it: to him, and to the friends who may help.
public sealed partial class PlayerBleedOut : IProvideModelOutput<PlayerBleedOut.Model>
{
    private readonly Model _model = new();

    [AutoGet]
    internal CharacterModelRoot? _characterModelRoot;

    [Inject]
    private SimulationModel _simulationModel = null!;

    [Inject]
    private Locator<ICasualtyAlerts> _alertsLocator = null!;

    public Model GetModel() => _model;

    protected override void PublishOutputs()
    {
        // An end time above 0 marks a running skip. Testing it first keeps the division below from
        // running on unset times.
        var isSkipping = SkipEndTime > 0;
        // For a skip from 10 to 14, time 11 gives 0.75 and time 14 gives 0.
        _model.NormalizedBleedOutSkipTime.Value =
            BleedingOut && isSkipping ? 1 - (Runner.SimulationTime - SkipStartTime) / (SkipEndTime - SkipStartTime) : 0;
        _model.BleedOutSkipInProgress.Value = isSkipping;
        _model.InteractionInProgress.Value = _interactable.InteractionInProgress;
    }

    private void OnBleedingOutChanged()
    {
        // Set ahead of the conditions, so the HUD also learns of falls that raise no alert and of
        // the recovery.
        _model.IsBleedingOut.Value = BleedingOut;
        // The alert is for another player's fall on the local player's own team, in a running
        // match that isn't player versus player. Without a character model, a local player or an
        // alerts service it is left out.
        if (
            BleedingOut
            && _characterModelRoot?.CharacterModel is { } fallen
            && _simulationModel.LocalPlayer.Value is { } local
            && local != fallen
            && _hitPoints.FriendlyTeamCheck(_simulationModel.LocalPlayerTeam.Value)
            && Match is { PlayerVersusPlayer: false, CurrentState: MatchMode.State.InProgress }
            && _alertsLocator.TryGetInstance(out var alerts)
        )
        {
            alerts.ShowDowned(fallen);
        }
    }

    /// <summary>A downed character's wait for help.</summary>
    public sealed class Model
    {
        /// <summary>What is left of the hold that gives up, from his health down to 0.</summary>
        public ReactiveProperty<float> NormalizedBleedOutSkipTime { get; } = new();

        /// <summary>Somebody is helping him up.</summary>
        public ReactiveProperty<bool> InteractionInProgress { get; } = new();
        /// <summary>
        /// Tells a skip that has just run down to 0 from no skip at all, which also shows 0.
        /// </summary>
        public ReactiveProperty<bool> BleedOutSkipInProgress { get; } = new();
        public ReactiveProperty<bool> IsBleedingOut { get; } = new();
    }
}
