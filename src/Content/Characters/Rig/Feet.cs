using Engine.Mathematics;

namespace Content.Characters;

/// <summary>Poses of ankles.</summary>
internal static class Feet
{
    private static readonly Vector3 ToBall = Anatomy.Toes - Anatomy.Ankle;
    private static readonly Vector3 ToHeel = new(0, -Anatomy.Ankle.Y, -0.055f);

    /// <summary>On the ground at a place, rolled onto the ball by a positive pitch and onto the heel by a negative one.</summary>
    public static Pose Planted(float x, float z, float yaw = 0, float pitch = 0)
    {
        var flat = new Pose(new Vector3(x, Anatomy.Ankle.Y, z), Quaternion.Euler(0, yaw));
        var pivot = pitch > 0 ? ToBall : ToHeel;
        return flat * new Pose(pivot, Quaternion.Euler(pitch, 0)) * new Pose(-pivot);
    }

    public static Pose At(float x, float y, float z, float yaw = 0, float pitch = 0, float roll = 0) =>
        new(new Vector3(x, y, z), Quaternion.Euler(pitch, yaw, roll));

    /// <summary>Toes bend to lie on the ground where they would go through it.</summary>
    public static Pose ToesOf(Pose foot)
    {
        var toes = foot * new Pose(ToBall);
        var dip = Math.Clamp(float.RadiansToDegrees(MathF.Asin(Math.Clamp(-foot.Forward.Y, 0, 1))), 0, 70);
        return toes
            * new Pose(Vector3.Zero, Quaternion.Euler(-dip * Scalars.SmoothStep(0.1f, 0.025f, toes.Position.Y), 0));
    }
}
