using Content.Geometry;
using Content.Materials;
using Engine.Mathematics;

namespace Content.Levels;

/// <summary>The foyer, under a painted night with the hunter's stars in it.</summary>
internal static class OrionFoyer
{
    private const float Height = 7;

    public static void Draw(LevelBuilder level)
    {
        Stars(level);
        foreach (var half in level.Around(2))
        {
            foreach (var x in (float[])[-3, 3])
                using (level.At(x, Height, 3.4f))
                    level.Chandelier(1.3f, 0.6f, 10);
            using (level.At(0, 0, 9))
                EndWall(level, half);
            using (level.At(-8, 0, 0, yaw: -90))
                HallWall(level, OrionHouse.Of(half == 1), half);
            using (level.At(0, 3.25f, -0.08f))
                level
                    .Use(Palette.Glow(0xFF80B0, 4))
                    .Text("Sweets & Ices", 0.36f, typeface: Typeface.Italic, spacing: 0.03f);
            level.Use(Palette.Brass).Tube([new(1.8f, 3.7f, 0), new(1.8f, Height, 0)], 0.015f);
            level.Light(new(1.3f, 2.9f, 0), 0xFFD8C8, 3, range: 7, towards: new(0, -1, 0), cone: 170);
        }

        using var board = level.At(0, 3.4f, 0);
        level
            .Use(Palette.Plain(0x143C3C, 0.3f))
            .Extrude(Outlines.Rounded(Outlines.Rectangle(4.4f, 0.8f), 0.3f), 0.14f, 0.02f);
    }

    private static void Stars(LevelBuilder level)
    {
        using var sky = level.Shadowless();
        using var _ = level.At(0, Height - 0.02f, 0, pitch: -90);
        var random = new SeededRandom(5);
        var hunter = Outlines.Of(-1.9f, 3.2f, 1.5f, 2.8f, -0.7f, -0.25f, 0, 0, 0.7f, 0.25f, -1.4f, -3.3f, 2, -2.9f);
        var rest = Enumerable
            .Range(0, 110)
            .Select(_ =>
                (new Vector2(random.Range(-7.3f, 7.3f), random.Range(-8.3f, 8.3f)), random.Range(0.04f, 0.1f))
            );
        foreach (var (at, size) in hunter.Select(star => (star, 0.3f)).Concat(rest))
            level
                .Use(Palette.Glow(0xFFE8B8, 3))
                .Flat([
                    .. Enumerable
                        .Range(0, 8)
                        .Select(i => at + Outlines.Direction(45 * i) * size * (i % 2 == 0 ? 1 : 0.3f)),
                ]);
    }

    private static void EndWall(LevelBuilder level, int half)
    {
        using (level.At(0, 4.4f, -0.02f))
            level.Use(Palette.Brass).Sunrise(2);
        using (level.At(0, 3.5f, -0.02f))
            level.Use(Palette.Glow(0xFFD890, 2.4f)).Text("KINO ORION", 0.55f, 0.04f, spacing: 0.3f);
        foreach (var (i, x) in ((float[])[-6.6f, 2.6f, 4.6f, 6.6f]).Index())
            using (level.At(x, 2.2f, 0))
                level.Poster(i + 3 * half, isLit: true);
        foreach (var x in (float[])[-5.6f, 5.6f])
            using (level.At(x, 3.9f, 0))
            using (level.Scaled(1.4f))
                level.Sconce(3);
    }

    /// <summary>Seen from the foyer, x runs north along it.</summary>
    private static void HallWall(LevelBuilder level, OrionHouse house, int half)
    {
        foreach (var x in (float[])[-6.4f, 1.6f])
            using (level.At(x, 3.1f, 0))
                house.Sign(level, house.Name, 0.3f);
        foreach (var (i, x) in ((float[])[-3.4f, -1.4f, 4.6f]).Index())
            using (level.At(x, 2.2f, 0))
                level.Poster(i + 2 + 3 * half, isLit: true);
        foreach (var x in Paths.Spread(-8.4f, 8.4f, 5))
        {
            level.Use(house.Velvet).Reeds(new Rect(x - 1.1f, 4.1f, 2.2f, 2.3f), 9, 0.07f);
            level.Use(Palette.Brass).Frame(new Rect(x - 1.1f, 4.1f, 2.2f, 2.3f), 0.14f);
        }
    }
}
