using Content.Geometry;
using Content.Materials;
using Engine.Mathematics;

namespace Content.Levels;

/// <summary>The bank's sides, back and roof: cold lamps, and one warm patch where the van waits.</summary>
internal static class MarketrowYards
{
    private const float BackWall = 38.2f;
    private const float UpperBack = 27.3f;

    public static void Alley(LevelBuilder level, PlanRoom room)
    {
        using (level.OnWall(room, Side.East, 0, -room.Floor))
            BankSide(level, mirrored: -1);
        using (level.OnWall(room, Side.West, 0, -room.Floor))
            Opposite(level, from: 1, to: 37, seed: 3);

        // The bay throws its light on the van.
        using (level.OnWall(room, Side.East, 33.4f))
        {
            level.Use(Palette.BlackMarble).Block(new(-2.2f, 3.55f, -0.16f), new(2.2f, 4.3f, 0), 0.02f);
            using (level.At(0, 3.75f, -0.17f))
                level.Use(Palette.Glow(0xFFE2B0, 2)).Text("NORVANE TRUST", 0.34f, 0.02f, spacing: 0.25f);
            foreach (var side in level.BothSides())
                level
                    .Use(Palette.Plain(0xD8902C, 0.5f))
                    .SolidBlock(new(1.8f, 0, -0.4f), new(2, 0.95f, -0.2f), Surface.Metal, 0.03f);
            foreach (var x in (float[])[-3, 3])
                using (level.At(x, 3.6f, 0))
                    level.YardLamp(0xFFD098, 12);
        }

        level.Rain(new Bounds(new(-23.2f, 0, 0), new(-18.8f, 9, 38)));
    }

    public static void Mews(LevelBuilder level, PlanRoom room)
    {
        using (level.OnWall(room, Side.West, 0, -room.Floor))
            BankSide(level, mirrored: 1);
        using (level.OnWall(room, Side.East, 0, -room.Floor))
            Opposite(level, from: -37, to: -1, seed: 8);
        level.Rain(new Bounds(new(18.8f, 0, 0), new(21.6f, 9, 38)));
    }

    public static void Yard(LevelBuilder level, PlanRoom room)
    {
        using (level.OnWall(room, Side.South, 0, -room.Floor))
        {
            Coping(level, -17.8f, 17.8f);
            foreach (var x in (float[])[-16.4f, -4, 4, 10.6f])
                using (level.At(x, 3.7f, 0))
                    level.YardLamp(Palette.ColdLight, 11);
            foreach (var x in (float[])[-12, 0.8f, 12.4f])
                using (level.At(x, 0, 0))
                    level.Downpipe(MarketrowDressing.Parapet - 0.2f);
            using (level.At(1, 0, 0))
                Ladder(level);
        }

        using (level.OnWall(room, Side.North, 0, -room.Floor))
        {
            level.UpperWindows(-23, 24, 11);
            using (level.At(8.5f, 0, 0))
                level.PlankGate(4, 3.2f, 0x3A5A4A);
            foreach (var x in (float[])[-15, -2, 14])
                using (level.At(x, 3.6f, 0))
                    level.YardLamp(x < 0 ? 0xFFD098 : Palette.ColdLight, 10);
        }

        foreach (var side in (Side[])[Side.West, Side.East])
            using (level.OnWall(room, side, 42.6f, -room.Floor))
                level.UpperWindows(-4, 4, 11);
        level.Rain(new Bounds(new(-23, 0, 39.2f), new(24, 9, 47)));
    }

    public static void Roof(LevelBuilder level, PlanRoom room)
    {
        using (level.OnWall(room, Side.South, 0))
        {
            foreach (var (i, x) in ((float[])[-10.4f, -5.6f, -1.6f, 2.4f, 7, 10.4f]).Index())
                using (level.At(x, 0.9f, 0))
                    level.FalseWindow(1.2f, 1.7f, new SeededRandom(i + 4), litShare: 0.7f);
            foreach (var x in (float[])[15, -14, 4.6f])
                using (level.At(x, 2.9f, 0))
                    level.YardLamp(0xFFD098, 12);
            level.Use(Palette.Limestone.Shaded(0.7f)).Block(new(-17.4f, 4.25f, -0.12f), new(17.4f, 4.5f, 0.2f), 0.02f);
        }

        foreach (var side in (Side[])[Side.West, Side.East, Side.North])
        {
            var (length, top) = (side == Side.North ? 34.4f : 9.6f, MarketrowDressing.Parapet - room.Floor);
            using var wall = level.OnWall(room, side, side == Side.North ? 0 : 32.4f);
            level
                .Use(Palette.Limestone.Shaded(0.7f))
                .Block(new(-length / 2, top, -0.05f), new(length / 2, top + 0.1f, 0.65f), 0.02f);

            // It can be looked over, and not climbed.
            level.Boundary(new(-length / 2, top, 0.02f), new(length / 2, room.Height + 1, 0.58f));
        }

        RoofWorks(level, room);

        // The hall stands up behind the offices, and the clock is seen from behind.
        level.Use(Palette.Concrete.Shaded(0.5f)).Block(new(-17.7f, 8.3f, 17), new(17.7f, 8.55f, 27.2f));
        level
            .Use(Palette.Ashlar)
            .Face(
                Vector3.UnitZ,
                new(-10.3f, 8.5f, 17),
                new(10.3f, 8.5f, 17),
                new(10.3f, 10.6f, 17),
                new(-10.3f, 10.6f, 17)
            );
        level.Use(Palette.Limestone).Block(new(-10.5f, 10.6f, 0.7f), new(10.5f, 10.8f, 17.2f));
        level.Use(Palette.Ashlar).Block(new(-2.3f, 10.6f, 0.7f), new(2.3f, 14.6f, 6));
        using (level.At(0, 12.7f, 6, yaw: 180))
            level.Clock(1.1f);
        level.Skyline(0, 360);
        level.Rain(new Bounds(new(-17, 4.2f, 28.4f), new(17, 13, 37)));
    }

    /// <summary>What keeps a bank warm and dry, all of it along the edges where nobody has to climb over it.</summary>
    private static void RoofWorks(LevelBuilder level, PlanRoom room)
    {
        using (level.In(room, 3.4f, 28))
        {
            level
                .Use(Palette.Plain(0x6A7276, 0.5f))
                .SolidBlock(new(-5.6f, 0.12f, -0.25f), new(5.6f, 0.6f, 0.25f), Surface.Metal, 0.03f);
            foreach (var x in Paths.Spread(-5.6f, 5.6f, 6))
            {
                level.Use(Palette.DarkSteel).Box(new(x, 0.36f, 0), new(0.06f, 0.54f, 0.56f), 0.01f);
                level.Block(new(x - 0.05f, 0, -0.2f), new(x + 0.05f, 0.14f, 0.2f));
            }
        }

        foreach (var (x, z) in (List<(float, float)>)[(-16.3f, 36.3f), (-7.4f, 36.5f), (4.6f, 36.5f), (16.3f, 28.6f)])
            using (level.In(room, x, z))
            {
                level
                    .Use(Palette.Steel)
                    .Lathe(Outlines.Of(0.16f, 0, 0.14f, 0.6f, 0.28f, 0.62f, 0.26f, 0.72f, 0.1f, 0.86f, 0, 0.88f), 14);
                level.Solid(new(-0.2f, 0, -0.2f), new(0.2f, 0.88f, 0.2f), Surface.Metal);
            }

        foreach (var (x, height) in (List<(float, float)>)[(-12, 3.4f), (13, 4.2f)])
            using (level.At(x, 8.55f, 25.6f))
            {
                level.Use(Palette.Iron).Tube([default, new(0, height, 0)], 0.03f, 5);
                foreach (var (i, y) in Paths.Spread(height * 0.5f, height, 5).Index())
                    level.Tube([new(-0.7f + 0.09f * i, y, 0), new(0.7f - 0.09f * i, y, 0)], 0.014f, 4);
            }

        using (level.At(7.6f, 8.55f, 23.4f))
            Facades.WaterTank(level);
        foreach (
            var (from, to) in (List<(Vector3, Vector3)>)
                [(new(-12, 11.4f, 25.6f), new(9.7f, 6.9f, 33.7f)), (new(13, 12, 25.6f), new(9.7f, 6.9f, 33.7f))]
        )
            level
                .Use(Palette.Iron)
                .Tube(
                    Paths.Sample(10, t => Vector3.Lerp(from, to, t) - new Vector3(0, 2.4f * t * (1 - t), 0)),
                    0.012f,
                    3,
                    caps: false
                );
    }

    /// <summary>Seen from the lane: x runs along the wall, and the front corner is at 0.</summary>
    private static void BankSide(LevelBuilder level, int mirrored)
    {
        using var along = level.Scaled(new Vector3(mirrored, 1, 1));
        var top = MarketrowDressing.UpperWalls;
        level
            .Use(Palette.Ashlar.Tinted(0xA8A090))
            .Block(new(0, MarketrowDressing.Parapet, 0), new(UpperBack, top, 0.5f));
        level
            .Use(Palette.Limestone.Shaded(0.7f))
            .Moulding(Profiles.Cornice(0.5f), [new(0, top - 0.45f, 0), new(UpperBack, top - 0.45f, 0)], Vector3.UnitY);
        Coping(level, UpperBack, BackWall);
        var random = new SeededRandom(14);
        foreach (var x in Paths.Spread(0.6f, UpperBack, 6))
            using (level.At(x, 5.4f, 0))
                level.FalseWindow(1.3f, 1.9f, random, litShare: 0.4f);
        foreach (var x in (float[])[6.6f, 21.4f])
        {
            using (level.At(x, 3.7f, 0))
                level.YardLamp(Palette.ColdLight, 12);
            using (level.At(x + 4.6f, 0, 0))
                level.Downpipe(top - 0.5f);
        }
    }

    private static void Opposite(LevelBuilder level, float from, float to, int seed)
    {
        level.UpperWindows(from, to, 11);
        foreach (var (i, x) in Paths.Spread(from, to, 3).Index())
        {
            using (level.At(x, 3.8f, 0))
                level.YardLamp(Palette.ColdLight, 9);
            using (level.At(x + 3.1f, 2.2f, 0, roll: i - 1))
                level.Poster(i + seed);
            using (level.At(x - 3.4f, 0, 0))
                level.Downpipe(10.5f);
        }
    }

    private static void Coping(LevelBuilder level, float from, float to) =>
        level
            .Use(Palette.Limestone.Shaded(0.7f))
            .Block(new(from, MarketrowDressing.Parapet - 0.15f, -0.12f), new(to, MarketrowDressing.Parapet, 0), 0.02f);

    private static void Ladder(LevelBuilder level)
    {
        level.Use(Palette.Iron);
        foreach (var x in (float[])[-0.25f, 0.25f])
            level.Tube([new(x, 0.3f, -0.18f), new(x, 6, -0.18f)], 0.025f, 5);
        foreach (var y in Paths.Spread(0.4f, 5.4f, 17))
            level.Tube([new(-0.25f, y, -0.18f), new(0.25f, y, -0.18f)], 0.015f, 4);
    }
}
