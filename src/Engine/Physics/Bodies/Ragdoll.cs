using Engine.Mathematics;
using Engine.Scenes;

namespace Engine.Physics;

/// <summary>
/// Lets the bones of a rig go limp. Until then their bodies are kinematic and their colliders off, so that an animated
/// figure costs physics nothing. Whoever animates the bones must stop while it is limp.
/// </summary>
public sealed class Ragdoll : Component
{
    private RigidBody[] _bodies = [];
    private Collider[] _colliders = [];
    private Vector3[] _localPositions = [];

    public bool IsLimp { get; private set; }

    public ReadOnlySpan<RigidBody> Bodies => _bodies;

    /// <summary>
    /// For authoring, with the rig at rest: wraps a bone in a capsule that reaches to <paramref name="tip"/> in the
    /// world, and hangs it on the nearest bone above by <paramref name="joint"/>. A ball joint gets its axis here.
    /// </summary>
    public static RigidBody AddBone(SceneObject bone, Vector3 tip, float radius, float mass = 1, Joint? joint = null)
    {
        var along = bone.Transform.InverseTransformPoint(tip);
        var body = bone.Add(
            new RigidBody
            {
                Mass = mass,
                IsKinematic = true,
                IsSmoothed = true,
                AngularDrag = 3,
                MaxAngularSpeed = 12,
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
            _localPositions = Array.ConvertAll(_bodies, body => body.Transform.LocalPosition);
            Switch(limp: true);
        }

        foreach (var body in _bodies)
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
        for (var index = 0; index < _bodies.Length; index++)
        {
            _bodies[index].Transform.LocalPosition = _localPositions[index];
        }
    }

    /// <summary>Gives each bone the impulse, in newton seconds.</summary>
    public void Push(Vector3 impulse)
    {
        foreach (var body in _bodies)
        {
            body.AddImpulse(impulse);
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
        _bodies = [.. SceneObject.GetAllInChildren<RigidBody>(includeInactive: true)];
        _colliders = [.. _bodies.SelectMany(body => body.SceneObject.GetAll<Collider>())];
    }

    private void Switch(bool limp)
    {
        IsLimp = limp;
        foreach (var collider in _colliders)
        {
            collider.Enabled = limp;
        }

        foreach (var body in _bodies)
        {
            body.Group = this;
            body.IsKinematic = !limp;
        }
    }
}
