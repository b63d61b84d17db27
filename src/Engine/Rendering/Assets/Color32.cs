using Engine.Mathematics;

namespace Engine.Rendering;

/// <summary>A colour in four bytes, as vertices and textures hold it.</summary>
public readonly record struct Color32(byte R, byte G, byte B, byte A = 255)
{
    public static Color32 White => new(255, 255, 255);

    public static implicit operator Color32(Color color) => From(color.ToVector());

    /// <summary>From four channels of 0 to 1; what lies outside is cut off.</summary>
    public static Color32 From(Vector4 channels)
    {
        var scaled = Vector4.Clamp(channels, Vector4.Zero, Vector4.One) * 255 + new Vector4(0.5f);
        return new Color32((byte)scaled.X, (byte)scaled.Y, (byte)scaled.Z, (byte)scaled.W);
    }

    public Vector4 ToVector() => new Vector4(R, G, B, A) / 255;

    public Color ToColor() => Color.From(ToVector());
}
