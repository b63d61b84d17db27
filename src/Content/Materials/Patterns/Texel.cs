using Engine.Mathematics;

namespace Content.Materials;

/// <summary>A point of a pattern: sRGB colour, relief in metres, and factors on roughness and metalness.</summary>
internal readonly record struct Texel(Vector3 Color, float Height = 0, float Roughness = 1, float Metallic = 1)
{
    public Texel(float grey, float height = 0, float roughness = 1)
        : this(new Vector3(grey), height, roughness) { }

    public static Vector3 Rgb(uint rgb) => Engine.Mathematics.Color.Hex(rgb).ToVector().AsVector3();

    /// <summary>Goes softly from 0 to 1 as a value goes from one limit to the other, which may be the lower.</summary>
    public static float Ramp(float from, float to, float value)
    {
        var t = Scalars.Clamp01((value - from) / (to - from));
        return t * t * (3 - 2 * t);
    }

    /// <summary>1 on a line of this half width, 0 beside it.</summary>
    public static float Line(float distance, float halfWidth) =>
        Ramp(halfWidth * 1.4f, halfWidth * 0.6f, MathF.Abs(distance));

    public static float Fraction(float value) => value - MathF.Floor(value);
}
