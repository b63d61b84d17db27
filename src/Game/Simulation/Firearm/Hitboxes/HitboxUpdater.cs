/*
 * Plays motions by name on a mixer to bring a character's hitboxes into his posture. Tick sets
 * whether the hitbox root is active and calls Pose a few times a second. Pose picks one base
 * motion, an act of the whole body, a jump or a gait, then lays the aim over it if he moves
 * freely, and evaluates the mixer once at the end. Times and parameters come from the simulation
 * components, so a pose does not depend on how many poses came before it.
 */
using Engine.Animation;
using Engine.Content;
using Engine.Net;
using Engine.Physics;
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
    /// <summary>
    /// Lies over the base layer, which the plays without a layer argument go to.
    /// </summary>
    private const int AimLayer = 1;

    [AutoGet]
    internal CharacterStateMachine _characterStateMachine = null!;

    [AutoGet]
    internal CharacterMovement _characterMovement = null!;

    [AutoGet]
    internal CharacterStance _characterStance = null!;

    [AutoGet]
    internal CharacterController _kcc = null!;

    [AutoGet]
    internal HitboxRoot _hitboxRoot = null!;

    [AutoGet]
    internal Loadout? _loadout;

    [AutoGet]
    internal IAlertness? _heistAlertnessIndicator;

    [Serialized]
    internal AnimationMixer _mixer = null!;

    [Serialized]
    internal HitboxGroup _hitboxGroup = null!;

    [Serialized]
    internal AnimatorController _noFirearmAnimations = null!;

    /// <summary>For a firearm that brings none of its own.</summary>
    [Serialized]
    internal AnimatorController _firearmAnimations = null!;

    /// <summary>From 1 to the tick rate.</summary>
    [Serialized]
    internal int _updatesPerSecond = 10;

    public Hitbox HeadHitbox => _hitboxGroup.HeadHitbox;
    public Hitbox SpineHitbox => _hitboxGroup.SpineHitbox;

    /// <summary>
    /// Empty hands until the indicator is alerted or, without an indicator, while casing mode is
    /// active. Otherwise the equipped firearm's own controller comes before the common one.
    /// </summary>
    private AnimatorController Animations =>
        !(_heistAlertnessIndicator?.IsAlerted ?? !_characterStateMachine.CasingModeActive) ? _noFirearmAnimations
        : _loadout?.TryGetEquippedFirearmAssets(out var firearm) == true
        && firearm.GetCharacterOverrideController(ViewContext.ThirdPersonView) is { } own
            ? own
        : _firearmAnimations;

    /// <summary>
    /// The mixer is not to run by itself; Pose evaluates it when it is this character's turn.
    /// </summary>
    protected override void Awake() => _mixer.Enabled = false;

    protected override void Tick()
    {
        _hitboxRoot.IsRootActive = _characterStateMachine.CurrentState != CharacterState.Dead;
        // With a rate of 60 and 10 updates this gives 6, and ids 12 and 13 pose one tick apart.
        // Updates that do not divide the rate come out more often than asked: 25 gives 2 ticks, so
        // 30 a second.
        var buckets = TickLoop.Rate / Math.Clamp(_updatesPerSecond, 1, TickLoop.Rate);
        if (_hitboxRoot.IsRootActive && Runner.IsForward && Runner.Tick % buckets == Object.Id.Raw % buckets)
        {
            Pose(Animations);
        }
    }

    private void Pose(AnimatorController animations)
    {
        // Null for the states that leave him free to move. Dead is among them, but Tick never gets
        // here with it, as the root is inactive then.
        var act = ActOf(_characterStateMachine.CurrentState);
        if (act is not null)
        {
            // The time in the state places the motion, so a pose that was skipped leaves it no
            // further behind. The controller must have a motion for each name that ActOf returns.
            _mixer.Play(animations.MotionOf(act)!, _characterStateMachine.TimeSinceEnteredState);
        }
        else if (!_characterMovement.IsGroundedWithGracePeriod && !_characterStance.IsCrouching)
        {
            // The grace period keeps a short loss of ground from showing as a jump. Who crouches
            // in the air goes on to the gait below, where his crouch still counts.
            _mixer.Play(animations.MotionOf("Jump")!, _characterMovement.TimeInAir);
        }
        else
        {
            // Relative to the way he faces, so that Z drives forward and X sideways steps.
            var velocity = _characterMovement.GetPlayerRelativeVelocity();
            // A controller without "Fight" must have "Move".
            var gait = _mixer.Play(
                animations.MotionOf("Fight") ?? animations.MotionOf("Move")!,
                _characterMovement.LocomotionTime
            );
            gait.SetParameter("Forward", velocity.Z);
            gait.SetParameter("Sideways", velocity.X);
            gait.SetParameter("Crouch", _characterStance.CrouchFraction);
        }

        // The layer keeps its weight between poses, so it starts from 0 each time. Otherwise
        // someone tied up while aiming would still be bent by his last aim.
        var aimLayer = _mixer.Layer(AimLayer);
        (aimLayer.IsAdditive, aimLayer.Weight) = (true, 0);
        if (act is null && animations.MotionOf("Aim") is { } aim)
        {
            aimLayer.Weight = 1;
            // Look pitch bends the pose up or down, so that the hitboxes lean with the aim.
            _mixer.Play(aim, layer: AimLayer).SetParameter("Aim", _kcc.FixedData.LookPitch);
        }

        // Comes last, since the plays and weights above take effect on the bones here.
        _mixer.Evaluate();
    }

    /// <summary>The motion that takes the whole body in a state; null where he moves about freely.</summary>
    private static string? ActOf(CharacterState state) =>
        state switch
        {
            CharacterState.Dying => "Die",
            CharacterState.BleedingOut or CharacterState.Reviving => "Downed",
            CharacterState.ProneEnter or CharacterState.Prone => "Prone",
            CharacterState.TiedEnter or CharacterState.TiedEnterFromProne or CharacterState.Tied => "Tied",
            CharacterState.Interacting => "Interact",
            _ => null,
        };
}

/// <summary>Of a guard or a civilian, who has no firearm in hand until he is alerted.</summary>
public interface IAlertness
{
    bool IsAlerted { get; }
}
