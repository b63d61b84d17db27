/*
 * Describes a scaled box twice, for queries and for the solver; changing its centre or size takes
 * it out of the world until it is placed anew.
 */
using Engine.Content;
using Engine.Mathematics;
using Jitter2.Collision.Shapes;

namespace Engine.Physics;

public sealed class BoxCollider : Collider
{
    [Serialized]
    internal Vector3 _center;

    [Serialized]
    internal Vector3 _size = Vector3.One;

    public Vector3 Center
    {
        get => _center;
        set => Change(ref _center, value);
    }

    public Vector3 Size
    {
        get => _size;
        set => Change(ref _size, value);
    }

    /// <summary>
    /// Reads the placed scale, so placing comes first. Sides lose the sign of a mirrored scale and
    /// never go below the thinnest allowed.
    /// </summary>
    internal override (RigidBodyShape, Pose) CreateSolverShape() =>
        (
            new BoxShape(Vector3.Max(Vector3.Abs(_size * PlacedScale), new Vector3(Dynamics.Thinnest))),
            new Pose(_center * PlacedScale)
        );

    private protected override Shape GetShape(Pose pose, Vector3 scale) =>
        Shape.Box(pose.TransformPoint(_center * scale), _size * scale, pose.Rotation);
}
