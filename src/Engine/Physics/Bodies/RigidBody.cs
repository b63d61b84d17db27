using Engine.Content;
using Engine.Mathematics;
using Engine.Scenes;
using Engine.Time;

namespace Engine.Physics;

/// <summary>
/// Makes the colliders on and below its object one body, which triggers notice. A dynamic body falls and is pushed; a
/// kinematic one goes where its transform is put. Moving the transform of a dynamic body teleports it.
/// </summary>
public sealed partial class RigidBody : Component
{
    [Serialized]
    internal float _mass = 1;

    [Serialized]
    internal bool _useGravity = true;

    [Serialized]
    internal bool _isKinematic;

    [Serialized]
    internal FrozenAxes _frozenAxes;

    private Vector3 _velocity;
    private Vector3 _angularVelocity;
    private bool _isDisturbed;

    /// <summary>Kilograms.</summary>
    public float Mass
    {
        get => _mass;
        set => Change(ref _mass, value);
    }

    /// <summary>The part of its speed that it loses in a second.</summary>
    [field: Serialized]
    public float Drag { get; set; }

    [field: Serialized]
    public float AngularDrag { get; set; } = 0.05f;

    public bool UseGravity
    {
        get => _useGravity;
        set => Change(ref _useGravity, value);
    }

    public FrozenAxes FrozenAxes
    {
        get => _frozenAxes;
        set => Change(ref _frozenAxes, value);
    }

    /// <summary>Whether it looks ahead when it is fast, so that it does not pass through thin things.</summary>
    [field: Serialized]
    public bool IsContinuous { get; set; } = true;

    /// <summary>Radians a second.</summary>
    [field: Serialized]
    public float MaxAngularSpeed { get; set; } = 30;

    /// <summary>Metres a second at which it leaves what it is stuck in, at most.</summary>
    [field: Serialized]
    public float MaxDepenetrationSpeed { get; set; } = 10;

    /// <summary>A step is solved in as many rounds as the most demanding body that is awake asks for.</summary>
    [field: Serialized]
    public int SolverIterations { get; set; } = 6;

    /// <summary>Turning it on stops the body.</summary>
    public bool IsKinematic
    {
        get => _isKinematic;
        set
        {
            if (_isKinematic != value)
            {
                _isKinematic = value;
                Enlist();
            }
        }
    }

    /// <summary>Metres a second.</summary>
    public Vector3 Velocity
    {
        get => _velocity;
        set => Disturb(ref _velocity, value);
    }

    /// <summary>Radians a second about each axis of the world.</summary>
    public Vector3 AngularVelocity
    {
        get => _angularVelocity;
        set => Disturb(ref _angularVelocity, value);
    }

    /// <summary>It has come to rest, and costs nothing until something disturbs it.</summary>
    public bool IsSleeping => Solved is { IsActive: false } && !_isDisturbed;

    public Vector3 CenterOfMass
    {
        get
        {
            Prepare();
            return Transform.Pose.TransformPoint(_massOffset);
        }
    }

    public void WakeUp() => _isDisturbed = true;

    /// <summary>Newton seconds, through the centre of mass.</summary>
    public void AddImpulse(Vector3 impulse) => Velocity += impulse / _mass;

    /// <summary>Newton seconds at a point in the world, which also sets it turning.</summary>
    public void AddImpulse(Vector3 impulse, Vector3 point)
    {
        AddImpulse(impulse);
        AngularVelocity += TurningFrom(Vector3.Cross(point - CenterOfMass, impulse));
    }

    /// <summary>An explosion's push for the length of one tick, in newtons; see <see cref="AddExplosionImpulse"/>.</summary>
    public void AddExplosionForce(float force, Vector3 center, float radius, float lift = 0) =>
        AddExplosionImpulse(force * TickLoop.Seconds, center, radius, lift);

    /// <summary>Pushes away from a point: fully there, not at all from the radius on.</summary>
    /// <param name="impulse">Newton seconds.</param>
    /// <param name="center">Where the explosion is.</param>
    /// <param name="radius">With 0 the push is the same at any distance.</param>
    /// <param name="lift">The push seems to come from so many metres lower, which throws things up.</param>
    public void AddExplosionImpulse(float impulse, Vector3 center, float radius, float lift = 0)
    {
        var offset = CenterOfMass - center;
        var strength = radius > 0 ? 1 - offset.Length() / radius : 1;
        if (strength > 0)
        {
            var away = (offset + Vector3.UnitY * lift).Normalized;
            AddImpulse((away == Vector3.Zero ? Vector3.UnitY : away) * impulse * strength);
        }
    }

    protected override void OnEnable() => Enlist();

    protected override void OnDisable() => Enlist();

    private void Change<T>(ref T field, T value)
    {
        field = value;
        _isOutOfShape = true;
    }

    private void Disturb(ref Vector3 field, Vector3 value)
    {
        if (!_isKinematic && value.IsAllFinite)
        {
            field = value;
            _isDisturbed = true;
        }
    }
}
