/*
 * Describes a capsule along a local axis, for queries and for the solver. Both forms take radius
 * and half length from Measure, so they scale alike.
 */
using Engine.Content;
using Engine.Mathematics;
using Jitter2.Collision.Shapes;

namespace Engine.Physics;

public sealed class CapsuleCollider : Collider
{
    [Serialized]
    internal Vector3 _center;

    [Serialized]
    internal float _radius = 0.5f;

    [Serialized]
    internal float _height = 2;

    [Serialized]
    internal Vector3 _axis = Vector3.UnitY;

    public Vector3 Center
    {
        get => _center;
        set => Change(ref _center, value);
    }

    public float Radius
    {
        get => _radius;
        set => Change(ref _radius, value);
    }

    /// <summary>With both round ends.</summary>
    public float Height
    {
        get => _height;
        set => Change(ref _height, value);
    }

    /// <summary>The local direction of its length.</summary>
    public Vector3 Axis
    {
        get => _axis;
        set => Change(ref _axis, value.Normalized);
    }

    internal override (RigidBodyShape, Pose) CreateSolverShape()
    {
        var (radius, halfLength) = Measure(PlacedScale);
        // The solver's capsule stands along Y and its length leaves out the round ends, hence the
        // turn and the doubled half length.
        return (
            new CapsuleShape(Math.Max(Dynamics.Thinnest, radius), 2 * halfLength),
            new Pose(_center * PlacedScale, Quaternion.FromTo(Vector3.UnitY, _axis))
        );
    }

    private protected override Shape GetShape(Pose pose, Vector3 scale)
    {
        var (radius, halfLength) = Measure(scale);
        var (center, half) = (pose.TransformPoint(_center * scale), pose.TransformDirection(_axis * halfLength));
        return Shape.Capsule(center - half, center + half, radius);
    }

    /// <summary>
    /// The half length runs from the middle to the centre of a round end; at 0, when the height is
    /// no more than the diameter, a sphere is left. With axis Y, scale (2, 3, 1), radius 0.5 and
    /// height 2, the radius is 0.5 * 2 = 1 and the half length 2 * 3 / 2 - 1 = 2.
    /// </summary>
    private (float Radius, float HalfLength) Measure(Vector3 scale)
    {
        var along = (_axis * scale).Length();
        var across = Vector3.Abs(scale) * Vector3.SquareRoot(Vector3.Abs(Vector3.One - _axis * _axis));
        var widest = Math.Max(across.X, Math.Max(across.Y, across.Z));
        // With a slanted axis the widest part can come out too small, so an even scale is used
        // directly.
        var radius = _radius * (scale.X == scale.Y && scale.Y == scale.Z ? Math.Abs(scale.X) : widest);
        return (radius, Math.Max(0, _height * along / 2 - radius));
    }
}
