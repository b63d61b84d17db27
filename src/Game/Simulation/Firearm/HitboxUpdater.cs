/*
 * Poses a character's hitboxes with the animation set that fits what he is doing. Tick switches
 * the hitbox root on or off and, in the ticks that fall to this character, hands the chosen set to
 * Pose. Pose rebuilds the renderer's players if the set has changed, then feeds in the output of
 * state, movement and stance and samples the bones. It runs between KCCHandler and HitboxManager,
 * so that the manager's tick finds the hitboxes already posed.
 */
using Engine.Animation;
using Engine.Content;
using Engine.Net;
using Engine.Time;
using RadazUvodarIderezi.Scripts.Presentation;
using RadazUvodarIderezi.Scripts.Simulation.Character;

namespace RadazUvodarIderezi.Scripts.Simulation.Firearm;

/// <summary>
/// Poses a character's hitboxes like his body, from networked state alone and with nothing drawn. That is costly, so it
/// is done a few times a second, and for different characters in different ticks.
/// </summary>
[TickAfter(typeof(KCCHandler))]
[TickBefore(typeof(HitboxManager))]
public sealed class HitboxUpdater : SimulationBehaviour
{
    [AutoGet]
    internal CharacterStateMachine _characterStateMachine = null!;

    [AutoGet]
    internal CharacterMovement _characterMovement = null!;

    [AutoGet]
    internal CharacterStance _characterStance = null!;

    [AutoGet]
    internal HitboxRoot _hitboxRoot = null!;

    [AutoGet]
    internal Loadout? _loadout;

    [AutoGet]
    internal IAlertness? _heistAlertnessIndicator;

    [AutoGet]
    internal IdleController? _idleController;

    [Serialized]
    internal AnimationMixer _mixer = null!;

    [Serialized]
    internal HitboxGroup _hitboxGroup = null!;

    [Serialized]
    internal CharacterAnimationRenderer _characterAnimationRenderer = null!;

    [Serialized]
    internal Firearm3PVAsset _noFirearmAnimations = null!;

    /// <summary>Animations for a firearm that brings none of its own.</summary>
    [Serialized]
    internal Firearm3PVAsset _firearmAnimations = null!;

    /// <summary>From 1 to the tick rate.</summary>
    [Serialized]
    internal int _updatesPerSecond = 10;

    /// <summary>
    /// The set the renderer's players were last built from; null forces a rebuild at the next pose.
    /// </summary>
    private IAnimationAsset? _evaluatedAnimations;

    public Hitbox HeadHitbox => _hitboxGroup.HeadHitbox;
    public Hitbox SpineHitbox => _hitboxGroup.SpineHitbox;
    public CharacterAnimationRenderer HitboxesCharacterAnimationRenderer => _characterAnimationRenderer;

    /// <summary>
    /// Where there is an alertness indicator it alone decides whether the hands are empty; casing
    /// mode counts only without one. A firearm whose own animations are missing or not loaded falls
    /// back to the common set.
    /// </summary>
    private IAnimationAsset Animations =>
        !(_heistAlertnessIndicator?.IsAlerted ?? !_characterStateMachine.CasingModeActive) ? _noFirearmAnimations
        : _loadout?.TryGetEquippedFirearmAssets(out var firearm) == true
        && firearm.GetCharacterAnimations(ViewContext.ThirdPersonView)?.Result is { } own
            ? own
        : _firearmAnimations;

    protected override void Awake() => (_mixer.Enabled, _mixer.PosesSocketsAlone) = (false, true);

    /// <summary>
    /// A respawned object would otherwise keep players built in its former life if the set happened
    /// to be the same.
    /// </summary>
    protected override void Spawned() => _evaluatedAnimations = null;

    protected override void Tick()
    {
        // Set outside the test below, so that re-simulated ticks too have the hitboxes of the dead
        // switched off.
        _hitboxRoot.IsRootActive = _characterStateMachine.CurrentState != CharacterState.Dead;
        // Ticks between two poses. At a rate of 60 and 10 updates this is 6, and the object with
        // id 13 poses in ticks 1, 7, 13. The division drops the remainder, so 25 updates give 2,
        // hence 30 poses a second. The clamp keeps both the divisor and the result from being
        // zero.
        var buckets = TickLoop.Rate / Math.Clamp(_updatesPerSecond, 1, TickLoop.Rate);
        if (_hitboxRoot.IsRootActive && Runner.IsForward && Runner.Tick % buckets == Object.Id.Raw % buckets)
        {
            Pose(Animations);
        }
    }

    private void Pose(IAnimationAsset animations)
    {
        // Players are kept from pose to pose, and rebuilt for another set or once the full body
        // layer's weight is invalid.
        if (animations != _evaluatedAnimations || _characterAnimationRenderer.FullBodyLayerHasInvalidWeight())
        {
            _evaluatedAnimations = animations;
            _characterAnimationRenderer.ClearAnimPlayers();
            _characterAnimationRenderer.AddAnimPlayer(_mixer, new AnimationPlayer(new Animator3PV(animations)));
            // Has to follow the rebuild, since the players it applies to are new.
            _idleController?.SetIdleAnimation(_characterAnimationRenderer);
        }

        _characterAnimationRenderer.RenderCharacterAnimation(
            _characterStateMachine.GetSimulationOutput(),
            _characterMovement.GetSimulationOutput(),
            _characterStance.GetSimulationOutput()
        );
        _characterAnimationRenderer.SampleAnimators();
        _hitboxRoot.NotePosture();
    }
}

/// <summary>Tells whether a guard or a civilian is alerted, who has no firearm in hand until then.</summary>
public interface IAlertness
{
    bool IsAlerted { get; }
}
