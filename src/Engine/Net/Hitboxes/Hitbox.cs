using Engine.Content;
using Engine.Mathematics;
using Engine.Physics;
using Engine.Scenes;

namespace Engine.Net;

/// <summary>A shape that follows its transform and can be hit where a player saw it. Scale does not change its size.</summary>
public sealed class Hitbox : Component
{
    [Serialized]
    internal Vector3 _center;

    /// <summary>Of a box; zero for the round shapes.</summary>
    [Serialized]
    internal Vector3 _size;

    /// <summary>From the centre of a capsule to that of one of its round ends.</summary>
    [Serialized]
    internal Vector3 _halfAxis;

    [Serialized]
    internal float _radius;

    /// <summary>Null until that is first spawned.</summary>
    public HitboxRoot Root { get; internal set; } = null!;

    /// <summary>Its centre in the world, now.</summary>
    public Vector3 Position => Transform.Pose.TransformPoint(_center);

    /// <summary>How far it reaches from its transform at most.</summary>
    public float Reach => _center.Length() + _size.Length() / 2 + _halfAxis.Length() + _radius;

    public static Hitbox Sphere(float radius, Vector3 center = default) => new() { _radius = radius, _center = center };

    /// <summary>From the centre of one round end to that of the other.</summary>
    public static Hitbox Capsule(Vector3 from, Vector3 to, float radius) =>
        new()
        {
            _radius = radius,
            _center = (from + to) / 2,
            _halfAxis = (to - from) / 2,
        };

    public static Hitbox Box(Vector3 size, Vector3 center = default) => new() { _size = size, _center = center };

    internal Shape ShapeAt(in Pose pose) =>
        _size == Vector3.Zero
            ? Shape.Capsule(pose.TransformPoint(_center - _halfAxis), pose.TransformPoint(_center + _halfAxis), _radius)
            : Shape.Box(pose.TransformPoint(_center), _size, pose.Rotation);
}
