/*
 * Furnishes the rooms from the corridor to the gold cage, and the counting room and loading bay
 * beside them, with lamps, beams, signs and small things. Each public room method stands alone and
 * draws into the level it is given, while GoldRack fills a given Fit instead of a room.
 * BrassLines, Rib and Hazard hold the shapes that are drawn more than once. Placements are scoped
 * with using, so one that outlives its block would shift whatever is drawn after it. Several
 * positions match those of loot and computers in MarketrowStory, and the two have to move
 * together.
 */
using Content.Geometry;
using Content.Materials;
using Engine.Mathematics;

namespace Content.Levels;

/// <summary>Everything behind the arch: cold light, steel, and at the end the gold.</summary>
internal static class MarketrowStrongrooms
{
    private const uint Lamplight = 0xFFE0B4;

    public static void Corridor(LevelBuilder level, PlanRoom room)
    {
        foreach (var z in (float[])[18, 20.2f])
            using (level.Under(room, 0, z))
                level.StripLight(1.5f, Palette.ColdLight, 3.6f);
        BrassLines(level, room);
    }

    public static void BeforeTheVault(LevelBuilder level, PlanRoom room)
    {
        // The last lamp, nearest the vault, is brighter than the two before it.
        foreach (var (z, strength) in (List<(float, float)>)[(22.2f, 3.6f), (24.2f, 3.6f), (26.2f, 5)])
            using (level.Under(room, 0, z))
                level.StripLight(1.5f, Palette.ColdLight, strength);
        // Points forward and down, falling 0.75 for each 1 along z. From 3.1 up at z = 25 the
        // middle of the beam would meet the floor about 4.1 further on, near z = 29.1.
        using (level.In(room, 0, 25, 3.1f))
            level.Light(default, Palette.ColdLight, 6, range: 6, towards: new(0, -0.75f, 1), cone: 70);
        BrassLines(level, room);
        // Half the room's width is measured from x = 0, so the ribs touch both walls only while
        // the room is centred there.
        foreach (var z in (float[])[21.5f, 24.2f])
            using (level.In(room, 0, z))
                Rib(level, room.Bounds.Size.X / 2, room.Height);
        // Opens a place 1.1 above the floor, turned by a quarter. The 0.35 and -0.35 inside count
        // along that turned axis, which sets monitor and papers side by side.
        using (level.In(room, 1.85f, 23.1f, 1.1f, yaw: -90))
        {
            using (level.At(0.35f, 0, 0, yaw: 170))
                level.Monitor();
            using (level.At(-0.35f, 0, 0))
                level.Papers();
        }

        using (level.OnWall(room, Side.East, 23.1f, 2.2f))
            level.Clock(0.18f);
        using (level.OnWall(room, Side.North, 0, 2.95f))
            level.Use(Palette.Glow(0xC8DCF0, 1.1f)).Text("STRONGROOM", 0.17f, typeface: Typeface.Sans, spacing: 0.4f);
    }

    public static void Vault(LevelBuilder level, PlanRoom room)
    {
        foreach (var (x, z) in (List<(float, float)>)[(-2.6f, 29.2f), (2.6f, 29.2f), (-2.6f, 32.2f), (2.6f, 32.2f)])
            using (level.Under(room, x, z))
                level.StripLight(0.9f, Lamplight, 5);
        using (level.Under(room, 0, 31.6f))
            level.CeilingBowl(6, drop: 0.3f);
        // A box is placed by its middle. Set 0.14 under the ceiling, half of its own 0.28, the
        // beam just touches it; a thicker beam needs a new offset. The counting room and the
        // loading bay use the same sum.
        foreach (var z in (float[])[30.7f, 33.4f])
            using (level.In(room, 0, z, room.Height - 0.14f))
                level.Use(Palette.DarkSteel).Box(default, new(10, 0.28f, 0.24f), 0.02f);
        // Stands at the x and z where MarketrowStory puts the cage lock's computer, so the two
        // must be moved together.
        using (level.In(room, -2.2f, 33.3f))
            level.SteelTable(0.8f, 0.45f, 1);
        using (level.OnWall(room, Side.South, -3.6f, 1.9f))
            level.Notice(1.4f, Palette.Plain(0x1C2430), Palette.Brass, "SAFE SINCE 1928", "AND LOCKED SINCE TUESDAY");
    }

    public static void Cage(LevelBuilder level, PlanRoom room)
    {
        foreach (var x in (float[])[-2.4f, 0, 2.4f])
            using (level.Under(room, x, 35))
                level.StripLight(0.9f, 0xFFC878, 7);
    }

    /// <summary>Two shelves of bars that nobody can reach around.</summary>
    public static void GoldRack(LevelBuilder level, Fit fit)
    {
        // Here y is the top of a shelf, with a board 0.04 thick beneath it. The bars are 0.34 high
        // and end at 0.44 and 0.94, which leaves 0.12 under the second board. The top board starts
        // at fit.Height - 0.06, so a rack lower than 1.0 would cut into the upper bars.
        foreach (var y in (float[])[0.1f, 0.6f])
        {
            level.Use(Palette.DarkSteel).Block(fit.Min with { Y = y - 0.04f }, fit.Max with { Y = y }, 0.01f);
            // Ends with each pass of the loop, so the heights do not add up: the second shelf is
            // at 0.6, not at 0.7.
            using var shelf = level.At(0, y, 0);
            level
                .Use(Palette.DepositDoor)
                .Block(
                    new(fit.Min.X + 0.1f, 0, fit.Min.Z + 0.1f),
                    new(fit.Max.X - 0.1f, 0.34f, fit.Max.Z - 0.1f),
                    0.01f
                );
        }

        level.Use(Palette.DarkSteel).Block(fit.Min with { Y = fit.Height - 0.06f }, fit.Max, 0.01f);
        // Only fit.Max.X is used, and the other pair of posts comes from mirroring, so the fit has
        // to be even about x = 0.
        foreach (var side in level.BothSides())
        foreach (var z in (float[])[fit.Min.Z, fit.Max.Z - 0.06f])
            level.Use(Palette.Steel).Block(new(fit.Max.X - 0.06f, 0, z), new(fit.Max.X, fit.Height, z + 0.06f));
    }

    public static void CountingRoom(LevelBuilder level, PlanRoom room)
    {
        // The two rows, z = 22.6 and 25.5, are those of the tables on which MarketrowStory lays
        // the counted cash.
        foreach (
            var (x, z) in (List<(float, float)>)
                [(-13.8f, 22.6f), (-12.6f, 22.6f), (-9.2f, 22.6f), (-8.1f, 22.6f), (-13.8f, 25.5f), (-12.6f, 25.5f)]
        )
            using (level.Under(room, x, z))
                level.Pendant(1.15f, 0xFFDDB0, 5.2f);
        foreach (var x in (float[])[-14.6f, -10.2f, -5.8f])
            using (level.In(room, x, 23.5f, room.Height - 0.14f))
                level.Use(Palette.DarkSteel).Box(default, new(0.26f, 0.28f, 7), 0.02f);
        foreach (
            var (x, z, yaw) in (List<(float, float, float)>)
                [(-12.8f, 23.9f, 15), (-8.6f, 21.2f, 190), (-13.4f, 24.4f, 170)]
        )
            using (level.In(room, x, z, yaw: yaw))
                level.SwivelChair(Palette.Leather.Tinted(0x2C5A44));
        using (level.OnWall(room, Side.North, -11.6f, 2.2f))
            level.Notice(
                2.4f,
                Palette.Plain(0x14382A),
                Palette.Plain(0xE8D8A8),
                "COUNT IT TWICE",
                "THEN COUNT THE OTHERS"
            );
        using (level.OnWall(room, Side.East, 25, 2.4f))
            level.Clock(0.3f);
    }

    public static void LoadingBay(LevelBuilder level, PlanRoom room)
    {
        foreach (var (x, z) in (List<(float, float)>)[(-14.6f, 33.4f), (-14.6f, 29.2f), (-9.4f, 32), (-9.4f, 35.8f)])
            using (level.Under(room, x, z))
                level.Pendant(0.45f, 0xFFDDB0, 13);
        foreach (var z in (float[])[30.4f, 34.4f])
            using (level.In(room, -11.7f, z, room.Height - 0.14f))
                level.Use(Palette.DarkSteel).Box(default, new(11, 0.28f, 0.26f), 0.02f);
        // Lifts the paint 0.004 off the floor, so that the two do not share a plane and flicker.
        // The lines run from x = -17.2 to -11.2.
        using (level.In(room, 0, 0, 0.004f))
            foreach (var z in (float[])[32, 34.8f])
                level.RoadPaint(new Rect(-17.2f, z, 6, 0.12f), 0xD8A028);
        // Each post is 0.2 wide, so 3.3 stays free between the two.
        foreach (var z in (float[])[31.65f, 35.15f])
            using (level.OnWall(room, Side.West, z))
                Hazard(level);
        using (level.OnWall(room, Side.North, -11, 2.3f))
            level.Notice(1.5f, Palette.Paper, Palette.Plain(0x2E5068), "LOADING BAY", "SOUND YOUR HORN. ONCE.");
    }

    /// <summary>
    /// Lies 0.003 above the floor for the same reason as the bay's paint. The strips run over the
    /// room's whole depth, from Min.Z to Max.Z, so that they carry on from one room into the next
    /// where the bounds meet.
    /// </summary>
    private static void BrassLines(LevelBuilder level, PlanRoom room)
    {
        using var floor = level.In(room, 0, 0, 0.003f);
        foreach (var side in level.BothSides())
            level
                .Use(Palette.Brass)
                .Face(
                    Vector3.UnitY,
                    new(0.9f, 0, room.Bounds.Min.Z),
                    new(0.96f, 0, room.Bounds.Min.Z),
                    new(0.96f, 0, room.Bounds.Max.Z),
                    new(0.9f, 0, room.Bounds.Max.Z)
                );
    }

    /// <summary>Steel that comes down both walls and braces the ceiling.</summary>
    private static void Rib(LevelBuilder level, float half, float height)
    {
        // The numbers are pairs of x and y around one half of the rib, from the foot of the wall
        // to the middle of the ceiling, and the mirrored half meets it at x = 0. With half = 2 and
        // height = 3 the post fills x from 1.88 to 2, the beam lies above 2.82, and the slanted
        // brace joins (1.4, 2.82) to (1.88, 2.38). A room needs half above 0.6 and height above
        // 0.62, or the outline crosses itself.
        foreach (var side in level.BothSides())
            level
                .Use(Palette.DarkSteel)
                .Extrude(
                    Outlines.Of(
                        half,
                        0,
                        half,
                        height,
                        0,
                        height,
                        0,
                        height - 0.18f,
                        half - 0.6f,
                        height - 0.18f,
                        half - 0.12f,
                        height - 0.62f,
                        half - 0.12f,
                        0
                    ),
                    0.2f,
                    0.015f
                );
    }

    private static void Hazard(LevelBuilder level)
    {
        // Ten stripes of twice 0.14 make up the span of 2.8, so count, span and half height have
        // to change together. Even and odd stripes take turns with the two colours.
        foreach (var (i, y) in Paths.Spread(0, 2.8f, 10).Index())
            level
                .Use(Palette.Plain(i % 2 == 0 ? 0xD8A028u : 0x1C1E22u, 0.5f))
                .Block(new(-0.1f, y - 0.14f, -0.06f), new(0.1f, y + 0.14f, 0));
    }
}
