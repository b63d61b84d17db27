using Engine.Content;
using Engine.Mathematics;
using Engine.Scenes;

namespace Engine.Physics;

/// <summary>
/// Lets the bones of a rig go limp. Until then their bodies are kinematic and their colliders off, so that an animated
/// figure costs physics nothing. Whoever animates the bones must stop while it is limp.
/// </summary>
public sealed class Ragdoll : Component
{
    /// <summary>Radians a second.</summary>
    public const float MaxAngularVelocity = 3;

    /// <summary>Metres a second: a limb that was posed inside a wall creeps out instead of flinging the figure.</summary>
    public const float MaxDepenetrationVelocity = 0.0625f;

    private const int SolverIterations = 15;

    /// <summary>Newton seconds. Each bone weighs a kilogram, so this is also the speed that a push gives.</summary>
    [Serialized]
    internal float _maxForce = 5;

    private RigidBody[] _rigidbodies = [];
    private Collider[] _colliders = [];
    private Vector3[] _positions = [];

    public bool IsLimp { get; private set; }

    public ReadOnlySpan<RigidBody> Bodies => _rigidbodies;

    /// <summary>
    /// For authoring, with the rig at rest: wraps a bone in a capsule that reaches to <paramref name="tip"/> in the
    /// world, and hangs it on the nearest bone above by <paramref name="joint"/>. A ball joint gets its axis here.
    /// </summary>
    public static RigidBody AddBone(SceneObject bone, Vector3 tip, float radius, Joint? joint = null)
    {
        var along = bone.Transform.InverseTransformPoint(tip);
        var body = bone.Add(
            new RigidBody
            {
                IsKinematic = true,
                IsSmoothed = true,
                AngularDrag = 3,
                MaxAngularSpeed = MaxAngularVelocity,
                MaxDepenetrationSpeed = MaxDepenetrationVelocity,
                SolverIterations = SolverIterations,
            }
        );
        bone.Add(
            new CapsuleCollider
            {
                Center = along / 2,
                Axis = along,
                Height = along.Length() + radius,
                Radius = radius,
                Enabled = false,
            }
        );
        if (joint is not null)
        {
            joint._axis = joint is BallJoint ? along.Normalized : joint._axis;
            bone.Add(joint)
                .ConnectTo(
                    bone.Parent?.GetInParents<RigidBody>()
                        ?? throw new InvalidOperationException(
                            $"'{bone.Path}' has no bone with a body above it to hang on."
                        )
                );
        }

        return body;
    }

    /// <summary>Lets the figure fall from the pose that it has, with all bones moving at <paramref name="velocity"/>.</summary>
    public void GoLimp(Vector3 velocity = default)
    {
        if (!IsLimp)
        {
            FindBones();
            _positions = Array.ConvertAll(_rigidbodies, body => body.Transform.LocalPosition);
            Switch(limp: true);
        }

        foreach (var body in _rigidbodies)
        {
            body.Velocity = velocity;
        }
    }

    /// <summary>Gives the bones back to the animation: each at its old distance from its parent, turned as it lies.</summary>
    public void Stiffen()
    {
        if (!IsLimp)
        {
            return;
        }

        Switch(limp: false);
        for (var index = 0; index < _rigidbodies.Length; index++)
        {
            _rigidbodies[index].Transform.LocalPosition = _positions[index];
        }
    }

    /// <summary>Pushes all bones alike, in a direction of any length.</summary>
    public void SetForce(Vector3 direction)
    {
        foreach (var body in _rigidbodies)
        {
            body.AddImpulse(direction.Normalized * _maxForce);
        }
    }

    protected override void Awake()
    {
        FindBones();
        Switch(limp: false);
    }

    protected override void OnDisable() => Stiffen();

    private void FindBones()
    {
        _rigidbodies = [.. SceneObject.GetAllInChildren<RigidBody>(includeInactive: true)];
        _colliders = [.. _rigidbodies.SelectMany(body => body.SceneObject.GetAll<Collider>())];
    }

    private void Switch(bool limp)
    {
        IsLimp = limp;
        foreach (var collider in _colliders)
        {
            collider.Enabled = limp;
        }

        foreach (var body in _rigidbodies)
        {
            body.Group = this;
            body.IsKinematic = !limp;
        }
    }
}
