using Engine.Mathematics;
using Engine.Scenes;

namespace Engine.Physics;

/// <summary>
/// All that a <see cref="CharacterController"/> remembers from tick to tick, in 32-bit words. The same state, input
/// and surroundings give the same next state, bit for bit.
/// </summary>
public record struct MotionState
{
    /// <summary>Of the feet.</summary>
    public Vector3 Position;

    /// <summary>Degrees; positive looks down.</summary>
    public float LookPitch;
    public float LookYaw;

    /// <summary>Where it wants to go, in the world. The length scales the speed, and may be above 1.</summary>
    public Vector3 InputDirection;

    /// <summary>From walking.</summary>
    public Vector3 KinematicVelocity;

    /// <summary>From falling, jumping and being pushed.</summary>
    public Vector3 DynamicVelocity;

    /// <summary>A push that the next step adds to <see cref="DynamicVelocity"/>.</summary>
    public Vector3 ExternalVelocity;

    /// <summary>The speed of a jump that the next step makes if it starts on the ground.</summary>
    public Vector3 JumpImpulse;

    /// <summary>How it really moved in the last step.</summary>
    public Vector3 RealVelocity;

    /// <summary>Straight up while it is in the air.</summary>
    public Vector3 GroundNormal;

    /// <summary>Metres above <see cref="Position"/> at which it is shown, to smooth stairs and kerbs.</summary>
    public float StepOffset;
    public float Height;

    /// <summary>What <see cref="Height"/> becomes as soon as there is room.</summary>
    public float WantedHeight;
    public int ColliderLayer;
    public LayerMask CollisionMask;

    /// <summary>Counts the leaps in position; two states with different counts are not blended.</summary>
    public int Teleports;

    private Flags _flags;

    [Flags]
    private enum Flags
    {
        Grounded = 1,
        WasGrounded = 2,
        ColliderOff = 4,
    }

    public bool IsGrounded
    {
        readonly get => Has(Flags.Grounded);
        set => Set(Flags.Grounded, value);
    }

    /// <summary>Before the last step.</summary>
    public bool WasGrounded
    {
        readonly get => Has(Flags.WasGrounded);
        set => Set(Flags.WasGrounded, value);
    }

    /// <summary>Without its collider it passes through everything, and everything through it.</summary>
    public bool HasCollider
    {
        readonly get => !Has(Flags.ColliderOff);
        set => Set(Flags.ColliderOff, !value);
    }

    /// <summary>Pitch as x, yaw as y.</summary>
    public readonly Vector2 LookPitchYaw => new(LookPitch, LookYaw);

    /// <summary>How its body is turned: by the yaw alone.</summary>
    public readonly Quaternion TransformRotation => Quaternion.Euler(0, LookYaw);
    public readonly Quaternion LookRotation => Quaternion.Euler(LookPitch, LookYaw);
    public readonly Vector3 LookDirection => Vector3.Transform(Vector3.UnitZ, LookRotation);

    private readonly bool Has(Flags flag) => (_flags & flag) != 0;

    private void Set(Flags flag, bool value) => _flags = value ? _flags | flag : _flags & ~flag;
}
