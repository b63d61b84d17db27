/*
 * Describes a sphere for queries and for the solver, both sized by ScaledRadius; a changed centre
 * or radius takes it out of the world until it is placed anew.
 */
using Engine.Content;
using Engine.Mathematics;
using Jitter2.Collision.Shapes;

namespace Engine.Physics;

/// <summary>Stays round: the largest of the three scales counts.</summary>
public sealed class SphereCollider : Collider
{
    [Serialized]
    internal Vector3 _center;

    [Serialized]
    internal float _radius = 0.5f;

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

    internal override (RigidBodyShape, Pose) CreateSolverShape() =>
        (new SphereShape(Math.Max(Dynamics.Thinnest, ScaledRadius(PlacedScale))), new Pose(_center * PlacedScale));

    private protected override Shape GetShape(Pose pose, Vector3 scale) =>
        Shape.Sphere(pose.TransformPoint(_center * scale), ScaledRadius(scale));

    /// <summary>
    /// MaxMagnitude keeps the sign of the scale it picks, hence the absolute value: radius 0.5
    /// under (1, -3, 2) picks -3 and gives 1.5.
    /// </summary>
    private float ScaledRadius(Vector3 scale) =>
        _radius * Math.Abs(float.MaxMagnitude(scale.X, float.MaxMagnitude(scale.Y, scale.Z)));
}
