/*
 * Publishes where the character is drawn as a capsule from feet to head, and is its own player's
 * way into the shared AimAssistSystem. Render writes _renderOutput, which the system reads through
 * GetRenderOutput for the player and for the targets alike. ApplyAimAssist passes the caller's
 * record on, and the system calls back to GetView for the camera axes. The character is in the
 * system's list from Spawned to Despawned.
 */
using Engine.Content;
using Engine.Injection;
using Engine.Net;
using Engine.Physics;
using RadazUvodarIderezi.Scripts.Simulation.Character;

namespace RadazUvodarIderezi.Scripts.Simulation.Firearm;

/// <summary>Shows the aim assist of others where its character stands, and has it help the player of its own.</summary>
public sealed class AimAssistTarget : SimulationBehaviour, IAimAssist
{
    [AutoGet]
    internal TeamOwner _teamOwner = null!;

    [AutoGet]
    internal HitboxUpdater _hitboxUpdater = null!;

    [AutoGet]
    internal CharacterController _kcc = null!;

    [AutoGet]
    internal CharacterStateMachine _characterStateMachine = null!;

    [AutoGet]
    internal CharacterStance _characterStance = null!;

    [AutoGet]
    internal FirearmSimulator _firearmSimulator = null!;

    [Serialized]
    internal AimAssistConfigAsset _aimAssistConfigAsset = null!;

    [Inject]
    private AimAssistSystem _aimAssistSystem = null!;

    private RenderOutput _renderOutput;

    public TeamOwner Owner => _teamOwner;

    public float AutoAimDownSightsHiddenTargetLockDuration =>
        _aimAssistConfigAsset.AimAssistConfig.AutoAimDownSightsHiddenTargetLockDuration;

    public RenderOutput GetRenderOutput() => _renderOutput;

    /// <summary>
    /// Fills in Self and the field of view; the caller sets the other inputs, including the
    /// LockedTarget of the previous frame.
    /// </summary>
    public void ApplyAimAssist(ref AimAssistSystem.InputOutput inputOutput)
    {
        (inputOutput.Self, inputOutput.ReferenceFieldOfView) = (this, _firearmSimulator.GetRenderOutput().NonZoomedFOV);
        _aimAssistSystem.ApplyAimAssist(ref inputOutput, _aimAssistConfigAsset.AimAssistConfig);
    }

    /// <summary>What its player sees, as the recoil has thrown it.</summary>
    internal AimAssistSystem.View GetView()
    {
        IFirearmHandling recoil = _firearmSimulator;
        _characterStance.GetCameraAxes(
            recoil.CameraPitchYawOffset,
            out var eye,
            out var forward,
            out var right,
            out var up
        );
        return new(eye, forward, right, up);
    }

    protected override void Spawned() => _aimAssistSystem.AddAutoAimTarget(this);

    protected override void Despawned()
    {
        _aimAssistSystem.RemoveAutoAimTarget(this);
        // Cleared so that after another spawn the first movement is not measured from the old
        // place.
        _renderOutput = default;
    }

    protected override void Render()
    {
        if (_characterStateMachine.CurrentState == CharacterState.Dead)
        {
            _renderOutput = default;
            return;
        }

        var head = _hitboxUpdater.HeadHitbox.Transform.Position;
        // The feet are put straight below the head, so the capsule stays upright even when the
        // head leans away from the controller's position.
        var feet = head with { Y = _kcc.RenderData.Position.Y };
        // Read before the output is replaced. With no previous capsule, as in the first frame or
        // after death, the movement is zero instead of a leap.
        var previous = _renderOutput.RenderedCapsuled?.FeetPosition ?? feet;
        _renderOutput = new(new Capsule(feet, head, feet - previous));
    }

    /// <param name="RenderedCapsuled">Null for the dead.</param>
    public readonly record struct RenderOutput(Capsule? RenderedCapsuled);

    /// <param name="PositionDelta">How far it has moved since the previous frame.</param>
    public readonly record struct Capsule(Vector3 FeetPosition, Vector3 HeadPosition, Vector3 PositionDelta);
}
