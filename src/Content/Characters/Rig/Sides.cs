using Engine.Mathematics;

namespace Content.Characters;

/// <summary>Everything is written for the right side; these give it for either.</summary>
internal static class Sides
{
    public static Vector3 On(this Vector3 right, int side) => right with { X = side * right.X };

    public static Pose On(this Pose right, int side) =>
        new(right.Position.On(side), right.Rotation with { Y = side * right.Rotation.Y, Z = side * right.Rotation.Z });
}
