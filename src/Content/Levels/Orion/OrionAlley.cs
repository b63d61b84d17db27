using Content.Geometry;
using Content.Materials;
using Engine.Mathematics;

namespace Content.Levels;

/// <summary>A fire alley. Its lamps are warm on the cinema's side and cold on the other, so that nobody is a silhouette.</summary>
internal static class OrionAlley
{
    public const float CinemaHeight = 8.5f;

    private const float HalfLength = 35;

    public static void Draw(LevelBuilder level, OrionHouse west, OrionHouse east)
    {
        using (level.At(0, 0, 9.6f, yaw: 180))
            CinemaWall(level, west, east);
        using (level.At(0, 0, 14.4f))
        {
            level.UpperWindows(-HalfLength, HalfLength, 12);
            level.Use(Palette.Limestone.Shaded(0.6f)).Box(new(0, 4.3f, 0), new(2 * HalfLength, 0.25f, 0.2f));
            foreach (var (i, x) in Paths.Spread(-HalfLength, HalfLength, 6).Index())
            {
                using var _ = level.At(x, 0, 0);
                using (level.At(0, 3.8f, 0))
                    level.YardLamp(Palette.ColdLight, 11);
                using (level.At(3.3f, 0, 0))
                    level.Downpipe(12);
                using (level.At(-1.5f, 2.3f, 0, roll: i % 3 - 1))
                    level.Poster(i);
            }
        }

        foreach (var side in level.BothSides())
            using (level.At(HalfLength, 0, 12, yaw: 90))
                level.PlankGate(3.4f, 3.2f, side < 0 ? west.Plush : east.Plush);
        level.Rain(new Bounds(new(-HalfLength, 0, 11.7f), new(HalfLength, 9, 14.2f)).Transformed(level.Matrix));
        foreach (var x in (float[])[-19, 8, 25])
            using (level.At(x, 0, 12.6f))
                level.Manhole();
    }

    /// <summary>Seen from the alley, so that x runs west.</summary>
    private static void CinemaWall(LevelBuilder level, OrionHouse west, OrionHouse east)
    {
        level
            .Use(Palette.Limestone.Shaded(0.7f))
            .Moulding(
                Profiles.Cornice(0.6f),
                [new(-HalfLength, CinemaHeight - 0.55f, 0), new(HalfLength, CinemaHeight - 0.55f, 0)],
                new(0, 1, 0)
            );
        foreach (
            var (x, words, house) in (List<(float, string, OrionHouse)>)
                [(33, "STAGE", west), (14, "STAFF", west), (-19, "HALL", east), (-33, "STAGE", east)]
        )
            using (level.At(x, 3, 0))
                house.Sign(level, words, 0.3f);
        foreach (var x in (float[])[-25, -12, 11, 23.5f])
            using (level.At(x, 4.2f, 0))
                level.YardLamp(0xFFC890, 11);
        foreach (var (i, x) in ((float[])[-3, -1.4f, 0.2f, 1.8f, 6.4f, 17, 18.6f]).Index())
            using (level.At(x, 1.9f, 0))
                level.Poster(i, isLit: true);
        using (level.At(4, 3.5f, 0))
            Marquee(level);
        using (level.At(4, 4.5f, 0))
        using (level.Scaled(0.8f))
            level.BladeSign("ORION", 0xFFB040);
    }

    private static void Marquee(LevelBuilder level)
    {
        level.Use(Palette.Bronze).Block(new(-2.6f, 0, -2), new(2.6f, 0.8f, 0), 0.04f);
        using var lit = level.Shadowless();
        using (level.At(0, 0, -1))
            foreach (var (width, face) in level.Flanks(5.21f, 2.01f).Where(each => each.Face != 2))
            {
                level.Use(Palette.Glow(0xFFF0D0, 1.2f)).Picture(new(0, 0.4f, 0), new(width - 0.2f, 0.5f));
                using var _ = level.At(0, 0.29f, -0.006f);
                level.Use(Palette.Rubber).Text(face == 0 ? "THE LAST TRAM" : "TONIGHT", 0.22f, typeface: Typeface.Sans);
            }

        foreach (var x in Paths.Spread(-2.5f, 2.5f, 11))
        foreach (var z in Paths.Spread(-1.9f, -0.1f, 3))
            level.Use(Palette.Glow(Palette.WarmLight, 7)).Sphere(new(x, -0.02f, z), 0.045f, 5);
        level.Light(
            new(0, -0.3f, -1.2f),
            Palette.WarmLight,
            9,
            range: 12,
            radius: 0.3f,
            towards: new(0, -1, 0),
            cone: 178,
            halo: 1.2f
        );
    }
}
