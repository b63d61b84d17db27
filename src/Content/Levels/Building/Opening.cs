using Engine.Mathematics;

namespace Content.Levels;

/// <summary>A way through a wall or a floor: a box that reaches from one face to the other.</summary>
/// <param name="Axis">The way one passes through it: x, y or z.</param>
internal sealed record Opening(Bounds Bounds, Vector3 Axis)
{
    public float Width => Axis.X != 0 ? Bounds.Size.Z : Bounds.Size.X;
    public float Height => Bounds.Size.Y;
    public float Depth => Vector3.Dot(Bounds.Size, Axis);

    /// <summary>The middle of its sill, looking through it.</summary>
    public Pose Sill => new(Bounds.Center with { Y = Bounds.Min.Y }, Quaternion.LookRotation(Axis));

    /// <summary>Through a wall that runs along x, whose middle lies at z.</summary>
    public static Opening AlongX(float x, float z, float bottom, float width, float height, float depth = 0.6f) =>
        new(Bounds.Around(new(x, bottom + height / 2, z), new(width, height, depth)), Vector3.UnitZ);

    /// <summary>Through a wall that runs along z, whose middle lies at x.</summary>
    public static Opening AlongZ(float x, float z, float bottom, float width, float height, float depth = 0.6f) =>
        new(Bounds.Around(new(x, bottom + height / 2, z), new(depth, height, width)), Vector3.UnitX);

    /// <summary>Through a floor, from the ceiling below to the floor above.</summary>
    public static Opening Well(Bounds bounds) => new(bounds, Vector3.UnitY);
}
