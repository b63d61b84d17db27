using Engine.Content;
using Engine.Mathematics;
using Engine.Scenes;
using Engine.Time;

namespace Engine.Physics;

/// <summary>
/// Walks an upright capsule through the world by queries alone. Somebody calls <see cref="Step"/> in each tick and
/// <see cref="Present(float)"/> in each frame: a session, or a <see cref="CharacterDriver"/>.
/// </summary>
public sealed partial class CharacterController : Component
{
    private const float StepOffsetFading = 18;

    private readonly CharacterMotor _motor = new();
    private CharacterProcessor[] _processors = [];
    private MotionState _state;
    private CharacterFeatures _features = CharacterFeatures.All;
    private PhysicsWorld _world = null!;
    private (float Yaw, Quaternion Rotation) _facing = (0, Quaternion.Identity);

    [field: Serialized]
    public float Radius { get; init; } = 0.35f;

    /// <summary>Upright; what it is now stands in the state.</summary>
    [field: Serialized]
    public float StandingHeight { get; init; } = 1.8f;

    /// <summary>The highest stair or kerb that it walks up.</summary>
    [field: Serialized]
    public float StepHeight { get; init; } = 0.35f;

    /// <summary>How far down it follows the ground before it falls.</summary>
    [field: Serialized]
    public float SnapDistance { get; init; } = 0.4f;

    /// <summary>Degrees.</summary>
    [field: Serialized]
    public float MaxSlope { get; init; } = 50;

    [field: Serialized]
    public float GravityScale { get; init; } = 1;

    /// <summary>Metres a second at which it gives way to a door or a character that it overlaps.</summary>
    [field: Serialized]
    public float DepenetrationSpeed { get; init; } = 6;

    [field: Serialized]
    public int InitialColliderLayer { get; init; }

    [field: Serialized]
    public LayerMask InitialCollisionMask { get; init; } = LayerMask.All;

    /// <summary>On a child object of its own. It stays where the last tick left it, wherever the character is shown.</summary>
    public CapsuleCollider Collider { get; private set; } = null!;

    /// <summary>How far the ground is below its position: the capsule is round, and touches a slope with its side.</summary>
    public float GroundDepth => _state.GroundNormal.Y > 0 ? Radius * (1 / _state.GroundNormal.Y - 1) : 0;

    /// <summary>As of the last tick.</summary>
    public ref readonly MotionState FixedData => ref _state;

    public void SetInputDirection(Vector3 direction) => _state.InputDirection = Sound(direction);

    public void SetKinematicVelocity(Vector3 velocity) => _state.KinematicVelocity = Sound(velocity);

    public void SetDynamicVelocity(Vector3 velocity) => _state.DynamicVelocity = Sound(velocity);

    public void SetExternalVelocity(Vector3 velocity) => _state.ExternalVelocity = Sound(velocity);

    /// <summary>Metres a second. Counts only if the next step starts on the ground.</summary>
    public void Jump(Vector3 impulse) => _state.JumpImpulse = Sound(impulse);

    public void SetCollisionMask(LayerMask mask) => _state.CollisionMask = mask;

    public void SetColliderLayer(int layer) => Collider.SceneObject.Layer = _state.ColliderLayer = layer;

    public void SetColliderEnabled(bool isEnabled) => Collider.Enabled = _state.HasCollider = isEnabled;

    /// <summary>Takes effect in the next step; it grows only as far as there is room above.</summary>
    public void SetHeight(float height) => _state.WantedHeight = Math.Max(height, 2 * Radius);

    /// <summary>Puts it elsewhere at once. The next step finds the ground there, and a way out of what it is in.</summary>
    public void SetPosition(Vector3 position)
    {
        const float Leap = 1;
        if (!position.IsAllFinite)
        {
            return;
        }

        _state.Teleports += Vector3.Distance(position, _state.Position) > Leap ? 1 : 0;
        (_state.Position, _state.StepOffset) = (position, 0);
        (_previous.Position, _previous.StepOffset, _previous.Teleports) = (position, 0, _state.Teleports);
        _correction = Vector3.Zero;
        Place();
    }

    /// <summary>Goes to where its transform is, and faces as that does: for whoever has just spawned it.</summary>
    public void StartFromTransform()
    {
        var pose = Transform.Pose;
        _state.LookYaw = pose.Rotation.EulerAngles.Y;
        SetPosition(pose.Position);
        _previous = _state;
    }

    /// <summary>Goes back, or forward, to a state that <see cref="FixedData"/> once had here or on another peer.</summary>
    public void Restore(in MotionState state)
    {
        _state = state;
        Place();
    }

    /// <summary>Moves it by one tick.</summary>
    public void Step()
    {
        _previous = _state;
        _state.WasGrounded = _state.IsGrounded;
        var step = new CharacterStep(ref _state, TickLoop.Seconds, _world.Gravity * GravityScale);
        Run(CharacterStage.SetInputProperties, CharacterStage.SetKinematicVelocity, ref step);

        var start = _state.Position;
        var hop = _motor.Move(this, _world, ref step);
        _state.RealVelocity = (_state.Position - start) / step.Seconds;
        _state.JumpImpulse = Vector3.Zero;
        var offset = (_state.StepOffset - hop) * (1 - StepOffsetFading * step.Seconds);
        var isSmoothed = (step.Features & CharacterFeatures.AntiJitter) != 0 && Math.Abs(offset) > 1e-3f;
        _state.StepOffset = isSmoothed ? Math.Clamp(offset, -StepHeight, StepHeight) : 0;

        Run(CharacterStage.ProcessPhysicsQuery, CharacterStage.Stay, ref step);
        _features = step.Features;
        Place();
    }

    protected override void Awake()
    {
        _world = Application.Physics;
        _state = new MotionState
        {
            Position = Transform.Position,
            LookYaw = Transform.Rotation.EulerAngles.Y,
            GroundNormal = Vector3.UnitY,
            Height = StandingHeight,
            WantedHeight = StandingHeight,
            ColliderLayer = InitialColliderLayer,
            CollisionMask = InitialCollisionMask,
        };
        _previous = _state;
        _shown = (_state.Position, _state.LookPitchYaw);

        // Triggers notice only what has a body.
        if (SceneObject.Get<RigidBody>() is null)
        {
            SceneObject.Add(new RigidBody { IsKinematic = true });
        }

        Collider = SceneObject.AddChild("Collider").Add(new CapsuleCollider { Radius = Radius });
        ShapeCollider();
        _processors = [.. SceneObject.GetAll<CharacterProcessor>().OrderByDescending(processor => processor.Priority)];
    }

    private static Vector3 Sound(Vector3 vector) => vector.IsAllFinite ? vector : Vector3.Zero;

    private void Run(CharacterStage first, CharacterStage last, ref CharacterStep step)
    {
        for (var stage = first; stage <= last; stage++)
        {
            for (step.Current = 0; step.Current < Math.Min(_processors.Length, step.Silenced); step.Current++)
            {
                if (_processors[step.Current] is { IsActiveAndEnabled: true } processor)
                {
                    processor.Process(stage, ref step);
                }
            }
        }
    }

    private void Place()
    {
        ReturnToTick();
        Collider.Pin(new Pose(_state.Position));
        ShapeCollider();
    }

    /// <summary>A body turns by its yaw alone, and in most ticks and frames not at all.</summary>
    private Quaternion Facing(float yaw)
    {
        if (yaw != _facing.Yaw)
        {
            _facing = (yaw, Quaternion.Euler(0, yaw));
        }

        return _facing.Rotation;
    }

    private void ShapeCollider()
    {
        Collider.Height = _state.Height;
        Collider.Center = new Vector3(0, _state.Height / 2, 0);
        Collider.SceneObject.Layer = _state.ColliderLayer & (LayerTable.Count - 1);
        Collider.Enabled = _state.HasCollider;
    }
}
