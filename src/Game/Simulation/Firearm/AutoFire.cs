/*
 * Runs a charge between 0 and 1 for the player who has input authority. Render asks the
 * PointDetector whether its target is an opponent, then has Charge fill or drain _chargeFraction
 * and copies it to the model. The properties are read off that charge: the sights are wanted while
 * any of it is left, fire only when it is full and the enemy is still there. Sprinting empties it
 * at once.
 */
using Engine.Content;
using Engine.Injection;
using Engine.Mathematics;
using Engine.Net;
using Engine.Scenes;
using Engine.Time;
using RadazUvodarIderezi.Scripts.Core;
using RadazUvodarIderezi.Scripts.PlayerSettings;
using RadazUvodarIderezi.Scripts.Simulation.Character;
using RadazUvodarIderezi.Scripts.UI;

namespace RadazUvodarIderezi.Scripts.Simulation.Firearm;

/// <summary>Aims and then fires for a player who wants it, while the crosshair stays on an enemy.</summary>
public sealed partial class AutoFire : SimulationBehaviour, IAutoFire, IRespawn, IProvideModelOutput<AutoFire.Model>
{
    /// <summary>Of the charge, from 0 to 1.</summary>
    public const float Depleted = 0.001f;

    /// <inheritdoc cref="Depleted"/>
    public const float Complete = 0.999f;

    private readonly Model _model = new();

    [AutoGet]
    internal TeamOwner _teamOwner = null!;

    [AutoGet]
    internal CharacterStateMachine _characterStateMachine = null!;

    [AutoGet]
    internal PointDetector _pointDetector = null!;

    [Serialized]
    internal float _initialChargeDuration = 0.25f;

    /// <summary>For coming back to an enemy before the charge is gone.</summary>
    [Serialized]
    internal float _rechargeDuration = 0.1f;

    [Serialized]
    internal float _dischargeDuration = 0.5f;

    [Inject]
    private SettingsModel _settings = null!;

    [Inject]
    private Locator<IMatchRules> _matchLocator = null!;

    private float _chargeFraction;
    /// <summary>
    /// Stays true from a full charge until it has run down, and meanwhile picks the recharge
    /// duration.
    /// </summary>
    private bool _hasBeenCharged;
    private bool _targetIsEnemy;

    public bool AutoFireChargeComplete => _chargeFraction > Complete;

    public bool AutoFireChargeDepleted => _chargeFraction < Depleted;

    /// <summary>
    /// Losing the enemy ends this in the same frame, while AutoAdsActivated holds until the charge
    /// has drained, half a second from full by default.
    /// </summary>
    public bool AutoFireActivated => IsOn && _targetIsEnemy && AutoFireChargeComplete;

    public bool AutoAdsActivated => IsOn && !AutoFireChargeDepleted;

    public bool IsReady => IsOn && NotInStealth;

    /// <summary>
    /// Only a definite false counts as stealth; with no match, or with null for IsHouseAlerted,
    /// this is true.
    /// </summary>
    public bool NotInStealth => !_matchLocator.TryGetInstance(out var match) || match.IsHouseAlerted != false;

    private bool IsOn => _settings.ShootModeSettings.AutoFireModeEnabled.Value.Value;

    public Model GetModel() => _model;

    public void Respawn() => _chargeFraction = 0;

    protected override void Spawned() => (_chargeFraction, _hasBeenCharged, _targetIsEnemy) = (0, false, false);

    protected override void Render()
    {
        if (!HasInputAuthority)
        {
            return;
        }

        _model.AutoFireEnabledInSettings.Value = IsOn;
        // Worked out before the return below, so it is up to date even while the charge stands
        // still. No target, or one without a team, is no enemy.
        _targetIsEnemy =
            _pointDetector.GetRenderOutput().DetectedTarget.OrNull() is { } target
            && target.TryGetTeamId(out var team)
            && NetworkTeamId.AreOpponents(_teamOwner.Team.Id, team);
        if (!IsReady)
        {
            return;
        }

        _chargeFraction = _characterStateMachine.CurrentState == CharacterState.Sprinting ? 0 : Charge();
        _model.AutoFireChargeFraction.Value = _chargeFraction;
        _hasBeenCharged = AutoFireChargeComplete || (_hasBeenCharged && !AutoFireChargeDepleted);
    }

    private float Charge()
    {
        var duration =
            !_targetIsEnemy ? _dischargeDuration
            : _hasBeenCharged ? _rechargeDuration
            : _initialChargeDuration;
        // In frames of 0.05 s the default durations give +0.2 for a first charge, +0.5 for a
        // recharge and -0.1 for draining. A duration of 0 goes the whole way at once instead of
        // dividing by zero.
        var step = duration > 0 ? Clock.DeltaTime / duration : 1;
        return Scalars.Clamp01(_chargeFraction + (_targetIsEnemy ? step : -step));
    }
}
