using Content.Geometry;
using Content.Materials;

namespace Content.Levels;

/// <summary>The name and the colours of one half of the cinema.</summary>
internal sealed record OrionHouse(string Name, uint Plush, uint Wall, uint Neon)
{
    private static readonly OrionHouse Red = new("RED HALL", 0x9A2C34, 0xB0705C, 0xFF6048);
    private static readonly OrionHouse Blue = new("BLUE HALL", 0x2C5498, 0x6488B0, 0x50A0FF);

    public Paint Velvet => Palette.Velvet.Tinted(Plush);

    public static OrionHouse Of(bool isTurned) => isTurned ? Blue : Red;

    /// <summary>Words in its neon, upwards of the origin on a wall at z = 0.</summary>
    public void Sign(LevelBuilder level, string words, float height)
    {
        level
            .Use(Palette.Iron)
            .Box(new(0, height / 2, -0.03f), new(height * (words.Length + 1), height * 1.9f, 0.06f), 0.015f);
        using (level.At(0, 0, -0.065f))
            level.Use(Palette.Glow(Neon, 5)).Text(words, height, typeface: Typeface.Sans, spacing: 0.15f);
        level.Light(new(0, height / 2, -0.8f), Neon, height * 7, range: 7, radius: 0.3f, halo: height * 2.5f);
    }
}
