/*
 * Furnishes the pledge store and the packing room of the tutorial. TutorialDressing calls each
 * with a frame at the room's floor, so x and z are the plan's own and heights count from the
 * floor. The places are written out as numbers and must be moved by hand if the plan's rooms move.
 * Stock fills a single shelf, both here and for shelves that the plan itself places.
 */
using Content.Geometry;
using Content.Materials;
using Engine.Mathematics;

namespace Content.Levels;

/// <summary>Where pledges wait, and where the forfeited ones are packed.</summary>
internal static class TutorialBackRooms
{
    /// <summary>One shelf: some pledges are wrapped, some not.</summary>
    public static void Stock(LevelBuilder level, float width, Fit fit)
    {
        if (fit.Random.Value() < 0.5f)
            level.ParcelRow(width, fit);
        else
            level.PledgeRow(width, fit.Random);
    }

    public static void PledgeStore(LevelBuilder level, RoomStyle style)
    {
        foreach (var (x, z) in (List<(float, float)>)[(-1.7f, 6.8f), (-1.7f, 10.8f), (-4.4f, 8.7f)])
            using (level.At(x, 3.2f, z))
                level.Pendant(0.35f, Palette.WarmLight, 3);
        using (level.At(-0.6f, 0, 8.4f, yaw: 90))
            level.PledgeShelves(3.8f, 2.4f, Palette.Oak, style, seed: 21);
        // One generator serves all the clocks and then the guitars, so another draw in between
        // would change those after it.
        var random = new SeededRandom(8);
        foreach (var x in (float[])[-3.3f, -2.6f, -1.9f])
            using (level.At(x, 0, 13))
                level.LongcaseClock(random);
        foreach (var (i, z) in Paths.Spread(6, 11, 7).Index())
            using (level.At(-5.4f, 2.6f - i % 2 * 0.15f, z, yaw: -90))
                level.Guitar(random.Pick([0xD89848u, 0x9A2C20u, 0x3A2A24u, 0xC87830u]));
    }

    public static void PackingRoom(LevelBuilder level, RoomStyle style)
    {
        var fit = new Fit(3.8f, 2.4f, 0.4f, style, new SeededRandom(6));
        foreach (var x in (float[])[2.2f, 7.6f])
        foreach (var z in (float[])[10.6f, 13.4f])
            using (level.At(x, 3.4f, z))
                level.StripLight(1.3f, 0xF0F0E0, 4.4f);
        using (level.At(4.7f, 3.4f, 11.9f))
            level.Pendant(0.8f, Palette.WarmLight, 2.4f);
        foreach (var x in (float[])[3.4f, 6.2f])
            level.Use(Palette.Plain(0x6A3A2C, 0.5f)).Box(new(x, 3.28f, 12), new(0.16f, 0.24f, 6));
        foreach (var (x, z, yaw) in (List<(float, float, float)>)[(6, 9.22f, 180), (9.78f, 11.2f, 90)])
        {
            // The frame ends with each pass, so the second shelves do not stand relative to the
            // first. Shelves and solid share it, which keeps what one bumps into where the shelves
            // are seen.
            using var _ = level.At(x, 0, z, yaw);
            level.Shelves(fit, Palette.Oak, width => Stock(level, width, fit));
            level.Solid(fit.Min, fit.Max, Surface.Wood);
        }

        using (level.At(1.3f, 0, 14.6f))
        {
            // Keeps the style and generator of the shelves and changes only the size.
            var pile = fit with { Width = 2, Height = 1.25f, Depth = 0.7f };
            level.Stack(pile, new(0.65f, 0.42f, 0.7f), level.Carton);
            level.Solid(pile.Min, pile.Max, Surface.Wood);
        }

        using (level.At(4.6f, 2.75f, 15))
            level.Notice(0.8f, Palette.Glow(0x1E8A50, 1.5f), Palette.Glow(0xE8FFF0, 2), "YARD");
        using (level.At(7, 2, 15))
            level.Poster(3);
        using (level.At(2.6f, 2.4f, 15))
            level.WallClock(fit.Random);

        // This frame stays open to the end of the method, so all below is placed from the bench
        // top: x = -1 is 3.7 in the plan. Things for the rest of the room belong above this line.
        using var onBench = level.At(4.7f, 1, 11.9f);
        using (level.At(-1, 0, 0))
            level.ParcelRow(1.1f, fit);
        using (level.At(0.1f, 0, -0.1f))
            level.PledgeRow(0.8f, fit.Random);
        level.Use(Palette.Plain(0xB89460)).Cylinder(new(1.4f, 0.1f, -0.4f), new(1.4f, 0.1f, 0.4f), 0.1f);
        // The sheet's underside is 0.001 above the bench, so the two surfaces do not flicker, and
        // it runs from x = 0.7 to the middle of the roll at 1.4.
        level.Box(new(1.05f, 0.003f, 0), new(0.7f, 0.004f, 0.78f));
    }
}
