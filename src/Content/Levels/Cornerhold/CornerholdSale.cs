using Content.Geometry;
using Content.Materials;
using Engine.Mathematics;

namespace Content.Levels;

/// <summary>The rooms above the cellar. Guests look at lots, and at each other.</summary>
internal static class CornerholdSale
{
    public static void Hall(LevelBuilder level, PlanRoom room)
    {
        foreach (var (x, z) in (List<(float, float)>)[(14, 10.4f), (22, 10.4f), (14, 16), (22, 16)])
            using (level.Under(room, x, z))
                level.Chandelier(1.8f, 0.5f, 9);
        using (level.In(room, 18, 14.2f, 8.6f))
            foreach (var (strength, cone) in (List<(float, float)>)[(150, 36), (60, 42)])
                level.Light(
                    new(cone == 36 ? 0.4f : -0.6f, 0, -1),
                    0xFFEBD0,
                    strength,
                    range: 11,
                    towards: new(0, -1, 0.12f),
                    cone: cone
                );

        using (level.In(room, 18, 10.8f, 0.012f))
        {
            level
                .Use(CornerholdDressing.Plum)
                .Face(Vector3.UnitY, new(-1.1f, 0, -3.6f), new(1.1f, 0, -3.6f), new(1.1f, 0, 3), new(-1.1f, 0, 3));
            foreach (var side in level.BothSides())
                level
                    .Use(Palette.Brass)
                    .Face(
                        Vector3.UnitY,
                        new(0.95f, 0.004f, -3.6f),
                        new(1, 0.004f, -3.6f),
                        new(1, 0.004f, 3),
                        new(0.95f, 0.004f, 3)
                    );
        }

        using (level.OnWall(room, Side.North, 17))
        {
            using (level.At(0, 0, -0.25f))
                level.Drape(
                    new Fit(
                        4.2f,
                        3.8f,
                        0.3f,
                        new(Palette.Oak, Surface.Wood, Palette.Oak, Palette.Oak, Palette.Oak),
                        new SeededRandom(4)
                    ),
                    CornerholdDressing.Plum
                );
            using var board = level.At(0, 3.4f, -0.5f);
            level.Use(Palette.Plain(0x3A1C2C, 0.4f)).Box(new(0, 0.42f, 0), new(3.4f, 1.3f, 0.1f), 0.02f);
            using (level.At(0, 0, -0.05f))
                level.Use(Palette.Brass).Frame(new Rect(-1.7f, -0.23f, 3.4f, 1.3f), 0.07f);
            using var lit = level.Shadowless();
            using (level.At(0, 0.45f, -0.055f))
                level.Use(Palette.Glow(0xFFF0DC, 1.8f)).Text("LOT 19", 0.45f, 0.01f, spacing: 0.25f);
            using (level.At(0, 0.02f, -0.055f))
                level.Use(Palette.Glow(0xFFF0DC, 1.4f)).Text("THE SUNFALL TIARA", 0.2f, 0.01f, spacing: 0.1f);
        }

        foreach (var (i, x) in ((float[])[11.9f, 13.9f, 23]).Index())
            Picture(level, room, Side.North, x, i);
        foreach (var (i, z) in ((float[])[16.6f, 18.4f]).Index())
        {
            Picture(level, room, Side.West, z, i + 2);
            Picture(level, room, Side.East, z - 3, i + 1);
        }

        foreach (var side in (Side[])[Side.West, Side.East])
        foreach (var z in (float[])[7.6f, 19.4f])
            using (level.OnWall(room, side, z))
                level.Use(CornerholdDressing.Ivory).Block(new(-0.25f, 0, -0.12f), new(0.25f, 8.7f, 0), 0.02f);
    }

    /// <summary>A gilt frame with a lamp of its own.</summary>
    private static void Picture(LevelBuilder level, PlanRoom room, Side side, float along, int which)
    {
        using var wall = level.OnWall(room, side, along, 2.1f);
        level.Painting(1.4f, 0.95f, which);
        using var lamp = level.Shadowless();
        level.Use(Palette.Brass).Box(new(0, 0.68f, -0.16f), new(0.7f, 0.04f, 0.05f), 0.01f);
        level.Light(new(0, 0.66f, -0.32f), 0xFFE0B8, 2.2f, range: 3.5f, towards: new(0, -0.8f, 0.5f), cone: 120);
    }

    public static void Rotunda(LevelBuilder level, PlanRoom room)
    {
        using (level.Under(room, 4.8f, 4.8f))
            level.Chandelier(3.2f, 0.7f, 13);
        foreach (var (x, z) in (List<(float, float)>)[(8.7f, 8.7f), (8.7f, 2), (2, 8.7f)])
            using (level.In(room, x, z, 4.15f))
                level.CeilingBowl(2.6f);
        using (level.In(room, 0, 0, 4.5f))
        {
            level.Railing(new(0.7f, 0, 7.95f), new(7.9f, 0, 7.95f));
            level.Railing(new(7.95f, 0, 0.7f), new(7.95f, 0, 7.9f));
        }

        using (level.In(room, 6, 8.8f, 1.1f, yaw: 180))
            level.Papers();
        using (level.OnWall(room, Side.North, 6.4f, 2.5f))
            level.Notice(2.2f, Palette.Plain(0x3A1C2C), Palette.Brass, "TONIGHT", "SUNFALL", "THE TIARA, LOT 19");
    }

    /// <summary>A case on a walnut base, open at the top, with a light in each edge. It burns when all else is dark.</summary>
    public static void Showcase(LevelBuilder level, Fit fit)
    {
        var bed = fit.Height - 0.5f;
        level.Solid(fit.Min, fit.Max with { Y = bed }, Surface.Wood);
        level.Counter(fit with { Height = bed }, Palette.Walnut, Palette.Cloth.Tinted(0xE8E0D0));
        using var clear = level.Shadowless();
        foreach (var (width, _) in level.Flanks(fit.Width - 0.04f, fit.Depth - 0.04f))
        {
            level.Pane(new Rect(-width / 2, bed, width, 0.5f));
            level.Use(Palette.Brass).Box(new(0, fit.Height, 0), new(width, 0.03f, 0.03f));
            level
                .Use(Palette.Glow(0xFFF4E0, 4))
                .Box(new(0, fit.Height - 0.02f, 0.02f), new(width - 0.06f, 0.015f, 0.02f));
            level.Use(Palette.Brass).Box(new(width / 2, bed + 0.25f, 0), new(0.025f, 0.5f, 0.025f));
            level.Light(
                new(0, fit.Height - 0.1f, -0.35f),
                0xFFF0D8,
                1.15f,
                range: 4,
                towards: new(0, 0.1f, -1),
                cone: 160
            );
        }

        level.Light(new(0, fit.Height + 0.1f, 0), 0xFFF4E0, 0.5f, range: 1.6f, towards: -Vector3.UnitY, cone: 150);
    }

    public static void Chairs(LevelBuilder level, Fit fit)
    {
        foreach (var x in Paths.Spread(fit.Min.X, fit.Max.X, (int)(fit.Width / 0.62f)))
        {
            using var chair = level.At(x, 0, 0, yaw: fit.Random.Range(-5f, 5f));
            level.Use(CornerholdDressing.Plum).Box(new(0, 0.46f, 0), new(0.46f, 0.08f, 0.44f), 0.03f);
            level.Box(new(0, 0.72f, 0.22f), new(0.36f, 0.3f, 0.04f), 0.015f);
            level.Use(Palette.Bronze);
            foreach (var side in level.BothSides())
            {
                level.Box(new(0.2f, 0.42f, 0.23f), new(0.035f, 0.86f, 0.035f));
                level.Box(new(0.2f, 0.21f, -0.19f), new(0.035f, 0.42f, 0.035f));
            }

            level.Box(new(0, 0.88f, 0.23f), new(0.44f, 0.05f, 0.035f), 0.01f);
        }
    }

    /// <summary>White marble that might be a dancer, a swan or a wave, on an ivory plinth.</summary>
    public static void Sculpture(LevelBuilder level, Fit fit)
    {
        var (foot, half) = (fit.Height * 0.38f, fit.Width / 2);
        level.Use(CornerholdDressing.Ivory).Block(fit.Min, fit.Max with { Y = foot }, 0.03f);
        var (turn, lean) = (fit.Random.Range(0f, 360f), fit.Random.Range(0.6f, 1f));
        using (level.At(0, foot, 0, yaw: turn))
            level
                .Use(Palette.WhiteMarble)
                .Tube(
                    Paths.Smooth(
                        [
                            new(-half * 0.5f, 0, 0),
                            new(half * 0.3f * lean, (fit.Height - foot) * 0.35f, 0.1f),
                            new(-half * 0.3f, (fit.Height - foot) * 0.65f, -0.1f),
                            new(half * 0.2f, fit.Height - foot - 0.1f, 0),
                        ],
                        5
                    ),
                    half * 0.32f
                );
        using (level.At(0, foot, 0, yaw: turn))
            level.Sphere(new(half * 0.25f, fit.Height - foot - 0.12f, 0), half * 0.34f, 14);
        level.Light(new(0, fit.Height + 1.2f, -0.8f), 0xFFF0DC, 5, range: 4.5f, towards: new(0, -1, 0.4f), cone: 60);
    }

    public static void Coats(LevelBuilder level, Fit fit)
    {
        level.Use(Palette.Brass).Tube([new(fit.Min.X, fit.Height, 0), new(fit.Max.X, fit.Height, 0)], 0.02f, 6);
        foreach (var x in Paths.Spread(fit.Min.X + 0.1f, fit.Max.X - 0.1f, (int)(fit.Width / 0.2f)))
            using (level.At(x, fit.Height - 0.04f, 0, yaw: 80 + fit.Random.Range(-9f, 9f)))
                level
                    .Use(Palette.Cloth.Tinted(fit.Random.Pick([0x3A2A24u, 0x6A5040u, 0x2A2C34u, 0x8A7A68u, 0x5A2030u])))
                    .Extrude(
                        Outlines.Of(-0.05f, 0, -0.24f, -0.12f, -0.27f, -1.15f, 0.27f, -1.15f, 0.24f, -0.12f, 0.05f, 0),
                        0.11f,
                        0.04f
                    );
    }

    public static void Workshop(LevelBuilder level, PlanRoom room)
    {
        foreach (var x in (float[])[13.8f, 18.2f, 22.6f])
        {
            using (level.Under(room, x, 23.3f))
                level.Pendant(1, 0xFFDDB0, 6.5f);
            using (level.In(room, x - 0.6f, 23.1f, 0.95f))
                level.DeskLamp(0.9f);
            using (level.In(room, x + 0.5f, 23.2f, 0.95f))
                level.RingTray(new SeededRandom((int)x));
            using (level.In(room, x, 24.5f, yaw: 8))
                level.SwivelChair(Palette.Leather);
        }

        using (level.OnWall(room, Side.South, 12.6f, 1.9f))
            level.Notice(1.4f, Palette.Paper, Palette.Plain(0x5A3450), "QUILL'S POLISH", "MAKES OLD THINGS OLDER");
    }

    public static void GuestRoom(LevelBuilder level, PlanRoom room)
    {
        if (room.Height > 5)
            foreach (var (x, z) in (List<(float, float)>)[(3.4f, 23), (7.4f, 23)])
                using (level.Under(room, x, z))
                    level.Chandelier(2.6f, 0.45f, 11);
        else
            Lamps(level, room, 3.2f, isWarm: true);
        var (from, to) = (room.Bounds.Min, room.Bounds.Max);
        foreach (
            var (side, low, high) in (List<(Side, float, float)>)
                [
                    (Side.North, from.X, to.X),
                    (Side.East, from.Z, to.Z),
                    (Side.South, from.X, to.X),
                    (Side.West, from.Z, to.Z),
                ]
        )
        {
            // What hangs there can be taken.
            if (room.Id == "portraits" && side == Side.West)
                continue;

            using var wall = level.OnWall(room, side, (low + high) / 2);
            var width = high - low;
            foreach (var (a, b) in level.PanelAt(new Rect(-width / 2, 0.3f, width, 2.6f)).Stretches())
            foreach (var (i, x) in Paths.Spread(a + 0.3f, b - 0.3f, (int)((b - a) / 2.6f)).Index())
                using (level.At(x, 2.05f, 0))
                    level.Painting(1.1f, 0.85f, i + (int)low + (int)side);
        }
    }

    public static void StaffRoom(LevelBuilder level, PlanRoom room)
    {
        Lamps(level, room, room.Height > 5 ? 7 : 2.8f, isWarm: false);
        switch (room.Id)
        {
            case "loading":
                using (level.OnWall(room, Side.North, 29, 2.1f))
                    level.Notice(1.8f, Palette.Paper, Palette.Plain(0x5A3450), "GOODS IN", "NO BIDDING HERE");
                break;
            case "records":
                level.Light(
                    new(30.4f, room.Floor + 2.2f, 23.8f),
                    0xFFFFFF,
                    16,
                    range: 7,
                    towards: new(1, -0.1f, 0),
                    cone: 80
                );
                break;
            case "auctioneer":
                using (level.In(room, 31, 3.1f))
                    level.Rug(3.6f, 2.8f);
                using (level.In(room, 31.6f, 3.1f, 0.85f))
                    level.DeskLamp(0.45f);
                using (level.In(room, 31, 4.5f, yaw: 12))
                    level.SwivelChair(Palette.Leather);
                break;
            case "catalogue":
                foreach (var x in (float[])[13.9f, 18.9f])
                {
                    using (level.In(room, x, 23.3f, 0.85f))
                        level.DeskLamp(0.45f);
                    using (level.In(room, x, 24.5f, yaw: x))
                        level.SwivelChair(Palette.Leather);
                }

                break;
        }
    }

    private static void Lamps(LevelBuilder level, PlanRoom room, float strength, bool isWarm)
    {
        var area = room.Area;
        foreach (var x in Paths.Spread(area.X, area.Max.X, Math.Max(1, (int)MathF.Round(area.Width / 4.4f))))
        foreach (var z in Paths.Spread(area.Y, area.Max.Y, Math.Max(1, (int)MathF.Round(area.Height / 4.4f))))
            using (level.Under(room, x, z))
                if (isWarm)
                    level.CeilingBowl(strength, drop: 0.3f);
                else
                    level.Pendant(room.Height > 5 ? 2 : 0.5f, Palette.WarmLight, strength);
    }
}
