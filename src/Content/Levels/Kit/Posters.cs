using Content.Geometry;
using Content.Materials;
using Engine.Mathematics;

namespace Content.Levels;

/// <summary>The bills of the town's films: a sky, a disc, a skyline or hills or rays before it, and a title.</summary>
internal static class Posters
{
    private static readonly (string Above, string Title, uint Sky, uint Disc, uint Ground)[] Films =
    [
        ("THE LAST", "TRAM", 0x1E3A5E, 0xF0D890, 0x0C1420),
        ("UNDER A", "RED SUN", 0xD88A3C, 0xB82C20, 0x34181A),
        ("VOYAGE TO", "VESPER", 0x2A1E4A, 0x78D0C8, 0x120C24),
        ("NINE KEYS AT", "MIDNIGHT", 0x1C5048, 0xF0E8D0, 0x0A1C1A),
        ("SALT AND", "SILVER", 0xC8B898, 0x2C5A8A, 0x1C2838),
        ("MADAME", "ZERO", 0x8A2038, 0xF0B860, 0x200C14),
    ];

    /// <summary>A metre wide and one and a half high about the origin, on a wall at z = 0; framed if it is lit.</summary>
    public static void Poster(this MeshBuilder mesh, int which, bool isLit = false)
    {
        var (above, title, sky, disc, ground) = Films[which % Films.Length];
        var random = new SeededRandom(which % Films.Length);
        Ink(sky).Picture(new(0, 0, -0.01f), new(1, 1.5f));
        using (mesh.At(random.Range(-0.12f, 0.12f), 0.25f, 0))
        {
            Ink(disc).Flat(Outlines.Circle(0.24f, 20), -0.014f);
            foreach (var ray in which % 2 == 1 ? mesh.Around(14, Vector3.UnitZ) : [])
                mesh.Flat(Outlines.Of(-0.03f, 0.27f, 0.03f, 0.27f, 0, 0.37f), -0.014f);
        }

        List<Vector2> horizon = [new(0.5f, -0.75f), new(-0.5f, -0.75f)];
        for (var i = 0; i < 8; i++)
        {
            var (x, y) = (i / 8f - 0.5f, random.Range(-0.15f, 0.25f));
            horizon.AddRange(which % 3 == 0 ? [new(x, y), new(x + 0.125f, y)] : [new(x + i / 56f, y * 0.7f)]);
        }

        Ink(ground).Flat([.. horizon], -0.018f);
        using (mesh.At(0, -0.36f, -0.022f))
            Ink(disc).Text(above, 0.065f, typeface: Typeface.Sans);
        using (mesh.At(0, -0.6f, -0.022f))
            Ink(0xF4ECD8).Text(title, MathF.Min(0.17f, 0.86f / title.Length), typeface: Typeface.Sans, spacing: 0.05f);
        if (isLit)
            mesh.Use(Palette.Brass).Frame(new Rect(-0.5f, -0.75f, 1, 1.5f), 0.09f);

        MeshBuilder Ink(uint color) => mesh.Use(isLit ? Palette.Glow(color, 1) : Palette.Plain(color));
    }
}
