/*
 * Dresses the corridors behind the hall, for which MarketrowStaff.Draw picks the method by the
 * room's id. West, East and StaffWay first call Passage for light, carpet and tubes, then add
 * their own signs and machines; Upper takes only the carpet and lights itself from its walls. On a
 * wall, x runs along it, y is the height and negative z comes out into the room. Panes, posts and
 * painted lines ask PanelAt for the free stretches of the wall, so that they keep clear of what
 * interrupts it.
 */
using Content.Geometry;
using Content.Materials;
using Engine.Mathematics;

namespace Content.Levels;

/// <summary>The ways behind the hall: waxed floors, a lamp for every few steps, and the tubes that carry the bank's post.</summary>
internal static class MarketrowPassages
{
    public static void West(LevelBuilder level, PlanRoom room)
    {
        Passage(level, room, Side.North);
        Line(level, room, Side.South, Palette.Plain(0x3C7850, 0.5f));
        using (level.OnWall(room, Side.South, -7.4f, 1.8f))
            level.Signpost("COUNTING", pointsLeft: false, Palette.Plain(0x2C6040, 0.5f), 0.24f);
        // Has to hang on the wall that Passage was given for the tubes, because its two pipes
        // begin at the height and distance of the lower one there.
        using (level.OnWall(room, Side.North, -10.1f))
            PostStation(level);
        using (level.OnWall(room, Side.West, 18.3f, 1.75f))
            level.Painting(1.1f, 0.85f, 2);
    }

    public static void East(LevelBuilder level, PlanRoom room)
    {
        Passage(level, room, Side.North);
        Line(level, room, Side.South, Palette.Plain(0x9A6A34, 0.5f));
        using (level.OnWall(room, Side.South, 7.4f, 1.8f))
            level.Signpost("ARCHIVE", pointsLeft: true, Palette.Plain(0x7A4E24, 0.5f), 0.24f);
        using (level.OnWall(room, Side.North, 13.6f))
            PostStation(level);
    }

    /// <summary>Whoever works here is counted.</summary>
    public static void StaffWay(LevelBuilder level, PlanRoom room)
    {
        Passage(level, room, Side.East);
        // Shares the wall with the tubes and fits beneath them: the case ends at 1.81, and the
        // lower tube begins at 2.39.
        using (level.OnWall(room, Side.East, 14.4f))
            TimeClock(level);
        using (level.OnWall(room, Side.West, 13.2f, 1.95f))
            level.Notice(0.9f, Palette.Paper, Palette.Plain(0x2E5068), "LATE AGAIN?", "SO IS YOUR PAY");
    }

    /// <summary>Founders on one side, the hall on the other.</summary>
    public static void Upper(LevelBuilder level, PlanRoom room)
    {
        // Does without Passage, so there are no pendants or tubes here; the picture lamps and the
        // sconces below give the light.
        Carpet(level, room, Palette.Cloth.Tinted(0x6A2A30), Palette.Cloth.Tinted(0xB08C50));
        foreach (var (i, x) in ((float[])[-13.6f, -5.4f, 5, 8.8f, 15]).Index())
            using (level.OnWall(room, Side.North, x, 1.8f))
            {
                level.Painting(1.1f, 0.8f, i);
                level.Light(new(0, 0.75f, -0.5f), 0xFFE0B8, 2.2f, range: 4, towards: new(0, -0.75f, 0.5f), cone: 120);
            }

        foreach (var x in (float[])[-14.6f, -8.6f, -3.2f, 0, 3.2f, 9.6f, 14])
            using (level.OnWall(room, Side.South, x, 1.85f))
                level.Sconce(1.3f);
    }

    /// <summary>
    /// The side for the tubes should be North or East. North puts the lit panes on the south wall
    /// and any other side puts them on the west, so with West both would share one wall.
    /// </summary>
    private static void Passage(LevelBuilder level, PlanRoom room, Side tubes)
    {
        BorrowedLights(level, room, tubes == Side.North ? Side.South : Side.West);
        // True when the passage runs along x, not when it is long as such; a square room counts as
        // running along z. The ends, the middle line and the swapped coordinates below all hang on
        // it.
        var (area, isLong) = (room.Area, room.Area.Width > room.Area.Height);
        var (from, to) = isLong ? (area.X, area.Max.X) : (area.Y, area.Max.Y);
        var middle = isLong ? room.Bounds.Center.Z : room.Bounds.Center.X;
        // One lamp for about every 4.4 of length, rounded: 12 gives 2.7 and so three lamps.
        foreach (var along in Paths.Spread(from, to, (int)MathF.Round((to - from) / 4.4f)))
            using (level.Under(room, isLong ? along : middle, isLong ? middle : along))
                level.Pendant(0.26f, 0xFFDCAE, 3.8f);
        Carpet(level, room, Palette.Cloth.Tinted(0x243C50), Palette.Cloth.Tinted(0x8A7850));

        // The far ends are bright: one sees who stands there, and wants to go on.
        foreach (var (end, way) in (List<(float, float)>)[(from + 1.4f, -1), (to - 1.4f, 1)])
            level.Light(
                new(isLong ? end : middle, room.Floor + 2.8f, isLong ? middle : end),
                0xFFE8C8,
                11,
                range: 5,
                radius: 0.15f,
                towards: isLong ? new(way, -0.9f, 0) : new(0, -0.9f, way),
                cone: 84
            );
        // Opened only now, because the end lights above are given in the level's coordinates and
        // would be shifted by it. It stays open to the end, centred on the wall, so posts, tubes
        // and brackets run from -half to half.
        using var wall = level.OnWall(room, tubes, (from + to) / 2);
        var half = (to - from) / 2;
        if (isLong)
            Posts(level, half);
        // With a radius of 0.05 the tubes keep 4 cm between them and 5 cm from the wall.
        // PostStation repeats the 2.44 and the -0.1 and has to follow any change.
        foreach (var y in (float[])[2.44f, 2.58f])
            level.Use(Palette.Brass).Cylinder(new(-half, y, -0.1f), new(half, y, -0.1f), 0.05f, 10);
        // A bracket for every 1.7, reaching from 2.36 to 2.66 around both tubes. The collars
        // beside it are 8 mm wider than the tube, or they would vanish in it.
        foreach (var x in Paths.Spread(-half, half, (int)(2 * half / 1.7f)))
        {
            level.Use(Palette.Iron).Box(new(x, 2.51f, -0.08f), new(0.05f, 0.3f, 0.16f), 0.008f);
            foreach (var y in (float[])[2.44f, 2.58f])
                level.Use(Palette.Bronze).Cylinder(new(x + 0.5f, y, -0.1f), new(x + 0.62f, y, -0.1f), 0.058f, 10);
        }
    }

    /// <summary>Frosted panes under the ceiling, behind which somebody still works: they lead the eye down the passage.</summary>
    private static void BorrowedLights(LevelBuilder level, PlanRoom room, Side side)
    {
        // Takes the first wall on that side and throws if the room has none. The frame's origin is
        // the middle of the wall's foot, hence the start at minus half the width.
        var (_, foot, width) = room.Walls.First(wall => wall.Side == side);
        using var wall = level.At(foot);
        foreach (var (from, to) in level.PanelAt(new Rect(-width / 2, 2.3f, width, 0.4f)).Stretches())
        {
            // Cut off, not rounded: a stretch of 5 asks for two panes, one under 2.2 for none. At
            // 1.5 wide, a pane then has room to spare.
            var count = (int)((to - from) / 2.2f);
            foreach (var x in Paths.Spread(from, to, count))
            {
                var pane = new Rect(x - 0.75f, 2.3f, 1.5f, 0.36f);
                level.Use(Palette.Glow(0xE8A860, 0.9f)).Picture(new(x, 2.48f, -0.006f), new(1.44f, 0.3f));
                // The bars go 2 mm in front of the glowing picture at -0.006, or the glow would
                // cover them.
                using (level.At(0, 0, -0.008f))
                    level.Use(Palette.Walnut).GlazingBars(pane, 4, 1, 0.03f);
                level.Use(Palette.Walnut).Frame(pane, 0.07f);
                // A glowing picture is only a bright surface here, so each pane also has a lamp.
                // It points away from the wall and down, unlike the picture lamps, which point
                // back at it.
                level.Light(
                    new(x, 2.45f, -0.3f),
                    0xFFD294,
                    1.3f,
                    range: 3.5f,
                    radius: 0.4f,
                    towards: new(0, -0.5f, -1),
                    cone: 150
                );
            }
        }
    }

    /// <summary>Half timber on a wall at z = 0, which is long and would be bare.</summary>
    private static void Posts(LevelBuilder level, float half)
    {
        // Kept as a list because the search below goes through it again for each post.
        var free = level.PanelAt(new Rect(-half, 0.02f, 2 * half, 2.3f)).Stretches().ToList();
        foreach (var x in Paths.Spread(-half, half, (int)(2 * half / 3.2f)))
        {
            // A post needs 0.3 free on both sides of its middle, although its head is only 0.13 to
            // a side. In a stretch from 0 to 4, one at 0.25 is left out and one at 0.35 stands.
            if (!free.Exists(each => x - 0.3f > each.From && x + 0.3f < each.To))
                continue;

            level.Use(Palette.Walnut).Block(new(x - 0.08f, 0, -0.07f), new(x + 0.08f, 2.34f, 0), 0.012f);
            // The head overlaps the post by 8 cm and ends at 2.36, where the brackets of the tubes
            // begin, so the tubes pass above it.
            level.Block(new(x - 0.13f, 2.26f, -0.16f), new(x + 0.13f, 2.36f, 0), 0.015f);
        }
    }

    private static void Carpet(LevelBuilder level, PlanRoom room, Paint cloth, Paint border)
    {
        var size = room.Bounds.Size;
        var isLong = size.X > size.Z;
        // A runner lies along z by itself, so it is turned when the room is longer in x. Its
        // length is the longer side less 0.9, which leaves 0.45 bare at each end.
        using var middle = level.In(room, room.Bounds.Center.X, room.Bounds.Center.Z, yaw: isLong ? 90 : 0);
        level.Runner(1.15f, MathF.Max(size.X, size.Z) - 0.9f, cloth, border);
    }

    /// <summary>Painted along a wall, for those who cannot find their way.</summary>
    private static void Line(LevelBuilder level, PlanRoom room, Side side, Paint paint)
    {
        var (_, foot, width) = room.Walls.First(wall => wall.Side == side);
        using var wall = level.At(foot);
        // The line breaks wherever the wall is interrupted and stops 0.15 short of each end of a
        // stretch.
        foreach (var (from, to) in level.PanelAt(new Rect(-width / 2, 1.34f, width, 0.1f)).Stretches())
            level.Use(paint).Picture(new((from + to) / 2, 1.39f, -0.003f), new(to - from - 0.3f, 0.09f));
    }

    /// <summary>Where the tubes let a capsule out, into a basket.</summary>
    private static void PostStation(LevelBuilder level)
    {
        // Each pipe leaves the lower tube sideways, bends and drops to 1.62. That is 3 cm below
        // the top of the box drawn next, so the open end is hidden in it.
        foreach (var x in (float[])[-0.12f, 0.12f])
            level
                .Use(Palette.Brass)
                .Tube(
                    Paths.Smooth(
                        Paths.Through(x - 0.2f, 2.44f, -0.1f, x - 0.04f, 2.38f, -0.1f, x, 2.2f, -0.1f, x, 1.62f, -0.1f),
                        4
                    ),
                    0.05f,
                    10
                );
        level.Use(Palette.Walnut).Box(new(0, 1.45f, -0.09f), new(0.52f, 0.4f, 0.18f), 0.015f);
        foreach (var x in (float[])[-0.12f, 0.12f])
        {
            level.Use(Palette.Plain(0x101418, 0.2f)).Picture(new(x, 1.47f, -0.183f), new(0.15f, 0.24f));
            level.Use(Palette.Brass).Frame(new Rect(x - 0.085f, 1.34f, 0.17f, 0.26f), 0.02f);
        }

        level.Use(Palette.Brass).Box(new(0, 1.06f, -0.14f), new(0.5f, 0.02f, 0.26f), 0.005f);
        // The capsules have a radius of 0.04 and their middle at 1.11, so they rest on the tray,
        // whose top is at 1.07. The brass cap is 4 mm wider, so that it shows around the body.
        foreach (var (x, color) in (List<(float, uint)>)[(-0.12f, 0x8A2A24), (0.06f, 0x2C6040), (0.17f, 0x2C6040)])
        {
            level.Use(Palette.Plain(color, 0.4f)).Cylinder(new(x, 1.11f, -0.24f), new(x, 1.11f, -0.06f), 0.04f, 10);
            level.Use(Palette.Brass).Cylinder(new(x, 1.11f, -0.25f), new(x, 1.11f, -0.22f), 0.044f, 10);
        }
    }

    /// <summary>A clock that stamps, and a card for everybody who ought to be here.</summary>
    private static void TimeClock(LevelBuilder level)
    {
        level.Use(Palette.Walnut).Box(new(0, 1.5f, -0.1f), new(0.36f, 0.62f, 0.2f), 0.02f);
        using (level.At(0, 1.64f, -0.16f))
            level.Clock(0.12f);
        level.Use(Palette.Iron).Picture(new(0, 1.34f, -0.203f), new(0.14f, 0.02f));
        // A fixed seed gives the same cards at each build. The colour is drawn only for a card
        // that is there, so changing one chance shifts all the cards after it.
        var random = new SeededRandom(9);
        // Each rack has 21 places. About 19 are filled on the left at a chance of 0.9, and about
        // 13 on the right at 0.6.
        foreach (var side in (float[])[-0.52f, 0.52f])
        {
            level.Use(Palette.Plain(0x6A7C80, 0.5f)).Box(new(side, 1.5f, -0.03f), new(0.42f, 0.72f, 0.05f), 0.008f);
            foreach (var x in Paths.Spread(side - 0.2f, side + 0.2f, 3))
            foreach (var y in Paths.Spread(1.17f, 1.85f, 7))
                if (random.Value() < (side < 0 ? 0.9f : 0.6f))
                    level
                        .Use(Palette.Plain(random.Value() < 0.8f ? 0xE4D8B4u : 0xC89080u))
                        .Picture(new(x, y, -0.062f), new(0.11f, 0.075f));
        }
    }
}
