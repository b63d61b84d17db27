using Content.Geometry;
using Content.Materials;
using Engine.Mathematics;

namespace Content.Levels;

/// <summary>What the quarry is made of, and what lies under it.</summary>
internal static class GranitevaultStone
{
    private static readonly Paint Snow = Palette.Plain(0xC4D0E4, 0.95f);
    private static readonly Paint Bullion = Palette.GlazedTiles with
    {
        Tint = Palette.Gold.Tint,
        Finish = new(0.35f, 0.5f, glow: 0.09f / Stock.FullGlow),
    };

    /// <summary>Sawn, with its number; snow lies on those outside.</summary>
    public static void Block(LevelBuilder level, Fit fit, bool isSnowed)
    {
        level.Use(Palette.Granite.Shaded(fit.Random.Range(1.02f, 1.2f))).Block(fit.Min, fit.Max, 0.05f);
        if (isSnowed)
            level
                .Use(Snow)
                .Block(
                    fit.Min with { Y = fit.Height - 0.01f } + new Vector3(0.06f, 0, 0.05f),
                    fit.Max + new Vector3(-0.05f, 0.08f, -0.07f),
                    0.04f
                );
        if (fit.Width < 1.6f || fit.Height < 1)
            return;

        using var _ = level.At(-fit.Width * 0.2f, fit.Height * 0.3f, fit.Min.Z - 0.004f);
        level.Use(Palette.Plain(0xD8DCE4)).Text($"K {fit.Random.Range(11, 98)}", 0.42f, typeface: Typeface.Sans);
    }

    /// <summary>Rough blocks, each a little turned, with a ledge between them.</summary>
    public static void Pillar(LevelBuilder level, Fit fit)
    {
        var courses = Math.Max(1, (int)MathF.Round(fit.Height / 1.9f));
        var each = fit.Height / courses;
        for (var i = 0; i < courses; i++)
            using (level.At(0, i * each, 0, yaw: fit.Random.Range(-1.5f, 1.5f)))
                level
                    .Use(Palette.Granite.Shaded(fit.Random.Range(1.05f, 1.25f)))
                    .Block(fit.Min, fit.Max with { Y = each - 0.02f }, 0.06f);
    }

    /// <summary>Thousands of bars under a net, in steps.</summary>
    public static void Hoard(LevelBuilder level, Fit fit)
    {
        level.Use(Palette.Walnut).Block(fit.Min, fit.Max with { Y = 0.12f }, 0.02f);
        for (var i = 0; i < 4; i++)
        {
            var inset = new Vector3(0.06f + 0.1f * i, 0, 0.06f + 0.1f * i);
            var (low, high) = (0.12f + (fit.Height - 0.12f) * i / 4, 0.12f + (fit.Height - 0.12f) * (i + 1) / 4);
            level.Use(Bullion).Block(fit.Min with { Y = low } + inset, fit.Max with { Y = high } - inset);
        }
    }

    public static void Scales(LevelBuilder level, Fit fit)
    {
        level.Counter(fit, Palette.Walnut, Palette.Cloth.Tinted(0x2C6A48));
        using var onTop = level.At(0, fit.Height, 0.1f);
        level.Use(Palette.Brass).Lathe(Outlines.Of(0.14f, 0, 0.12f, 0.03f, 0.02f, 0.06f, 0.02f, 0.5f, 0, 0.54f), 12);
        level.Tube([new(-0.45f, 0.48f, 0), new(0.45f, 0.48f, 0)], 0.012f, 5);
        foreach (var side in level.BothSides())
        {
            level.Cylinder(new(0.43f, 0.12f, 0), new(0.43f, 0.14f, 0), 0.15f, 14);
            level.Tube([new(0.43f, 0.48f, 0), new(0.43f, 0.14f, 0)], 0.004f, 3, caps: false);
        }

        using (level.At(-0.9f, 0, -0.1f))
            level.DeskLamp(0.6f);
    }

    /// <summary>Four legs and their braces.</summary>
    public static void Lattice(LevelBuilder level, Fit fit)
    {
        level.Use(Palette.Plain(0x665850, 0.5f));
        foreach (var face in level.Around(4))
        {
            var half = fit.Width / 2 - 0.05f;
            level.Beam(new(half, 0, half), new(half, fit.Height, half), new(0.12f, 0.12f));
            for (var y = 0f; y < fit.Height - 0.5f; y += fit.Width)
                level.Beam(
                    new(-half, y, half),
                    new(half, MathF.Min(fit.Height, y + fit.Width), half),
                    new(0.05f, 0.05f)
                );
        }
    }

    /// <summary>A quarry's face along x at z = 0: benches that step back as they rise, with snow on each.</summary>
    public static void Rocks(LevelBuilder level, float from, float to, int benches, int seed)
    {
        var random = new SeededRandom(seed);
        level.Solid(new(from, 0, 0.05f), new(to, 6, 2), Surface.Concrete);
        for (var bench = 0; bench < benches; bench++)
        for (var x = from; x < to; )
        {
            var (width, depth, top) = (
                random.Range(2.6f, 5.4f),
                bench * 1.7f + random.Range(0.05f, 0.5f),
                (bench + 1) * 5.4f + random.Range(-0.5f, 0.4f)
            );
            var end = MathF.Min(to, x + width);
            level
                .Use(Palette.Granite.Shaded(random.Range(0.8f, 1.05f)))
                .Block(new(x, bench * 5f, depth), new(end, top, depth + 4));
            level.Use(Snow).Block(new(x, top, depth + 0.03f), new(end, top + 0.1f, depth + 4));
            x = end;
        }
    }
}
