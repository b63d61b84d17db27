/*
 * Dresses the open-air parts of a level with walls, rock, snow, lamps and machinery, all issued as
 * calls on the LevelBuilder passed in. Each public method furnishes one area, taking wall
 * positions from its PlanRoom and the rest from fixed plan coordinates that must agree with the
 * neighbouring areas. The class holds no state; the builder carries it. A using scope around At,
 * OnWall or In moves the local frame until it is disposed, nested scopes add up, and a material
 * set by Use stays in force for later shapes. In wall frames negative z points into the room.
 */
using Content.Geometry;
using Content.Materials;
using Engine.Mathematics;

namespace Content.Levels;

/// <summary>All that lies under the sky: white lamps, snow, and a warm light over each door that can be opened.</summary>
internal static class GranitevaultYard
{
    /// <summary>
    /// Shared by the masts, the wall lamps in Lane and BusStand, and the lights on the hall front,
    /// so a change here shifts the colour of several areas at once.
    /// </summary>
    private const uint Flood = 0xE4EEFF;
    private const uint DoorLight = 0xFFC890;

    public static void Draw(LevelBuilder level, PlanRoom room)
    {
        using (level.OnWall(room, Side.North, 0))
            GranitevaultStone.WorksWall(level, 0, 60, 5.4f, seed: 4);
        Works(level);
        // The half turn flips x, so the local span -60 to 0 covers plan x 0 to 60. Lane covers -24
        // to 0 and HaulRoad 60 to 74 on the same line z = -18, so the three spans must keep
        // meeting at x = 0 and x = 60.
        using (level.At(0, 0, -18, yaw: 180))
            GranitevaultStone.Rocks(level, -60, 0, benches: 3, seed: 3);
        using (level.OnWall(room, Side.South, 30))
            GranitevaultStone.Drift(level, -29, 29, 14);
        // The masts stand 0.6 in front of the rock line at z = -18, with no yaw, so their lamps
        // face +z, across the yard towards the works wall.
        foreach (var x in (float[])[5, 21, 38, 55])
            using (level.At(x, 0, -17.4f))
                Mast(level, lean: 1);
        Crane(level);
        level.Skyline(200, 340);
        level.Snowfall(new Bounds(new(0, 0, -18), new(60, 9, -1)));
    }

    public static void Lane(LevelBuilder level, PlanRoom room)
    {
        using (level.OnWall(room, Side.East, 4))
            GranitevaultStone.WorksWall(level, -4, 4, 5.4f, seed: 9);
        using (level.OnWall(room, Side.East, 3.2f, 4.2f))
            level.YardLamp(DoorLight, 30);
        using (level.At(0, 0, -18, yaw: 180))
            GranitevaultStone.Rocks(level, 0, 24, benches: 3, seed: 5);
        Boom(level);
        // These two masts are turned a quarter, and their smaller lean splays the two beams of
        // each further apart than in the yard; see Mast.
        foreach (var (x, z) in (List<(float, float)>)[(-7.2f, -3), (-7.2f, -12)])
            using (level.At(x, 0, z, yaw: 90))
                Mast(level, lean: 0.6f);
        using (level.OnWall(room, Side.East, 6.6f, 4.2f))
            level.YardLamp(Flood, 30);
        using (level.OnWall(room, Side.East, 4.8f, 2.3f))
            level.Notice(2.2f, Palette.Plain(0x1C2C24), Palette.Paper, "ALL LORRIES STOP", "ESPECIALLY EMPTY ONES");
        using (level.OnWall(room, Side.West, -5, 0))
            GranitevaultStone.Drift(level, -12.6f, 12.6f, 61);
        using (level.At(-8, 0, -5, yaw: -90))
            GranitevaultStone.Rocks(level, -14, 24, benches: 3, seed: 12);
        using (level.OnWall(room, Side.West, -8, 0))
            GranitevaultStone.Tools(level, 3);
        using (level.At(-4, 0, 8))
            level.RoadBlock(8);
        // The asphalt begins at z = 8, where the road block stands, and runs 0.2 past the line of
        // the rocks at z = 14, so the ground does not stop short of their foot.
        level.Floor(Rect.Between(new(-8, 8), new(2, 14.2f)), 0, Palette.Asphalt.Tinted(0x8E939C), Surface.Concrete);
        using (level.At(-4, 0, 14))
            GranitevaultStone.Rocks(level, -6, 6, benches: 3, seed: 14);

        // The pumps are behind it.
        using (level.At(1.7f, 0, 11, yaw: 90))
            GranitevaultStone.WorksWall(level, -3.2f, 3.2f, 5.4f, seed: 15);
    }

    /// <summary>It stands open: whoever was to lower it has gone in to get warm.</summary>
    private static void Boom(LevelBuilder level)
    {
        using var post = level.At(-7.1f, 0, -0.6f);
        level
            .Use(Palette.Plain(0x46585A, 0.5f))
            .SolidBlock(new(-0.2f, 0, -0.2f), new(0.2f, 1.1f, 0.2f), Surface.Metal, 0.03f);
        // This frame is nested in the post's, so the arm pivots near the top of the 1.1 high post
        // and follows it if the post moves. The arm is built along local y, which is why a roll of
        // 8 leaves it almost upright.
        using var arm = level.At(0, 0.95f, -0.28f, roll: 8);
        // Spread gives the centres of nine equal cells, each 5.2 / 9 = 0.578 long. The boxes are
        // 0.58 long, so the stripes just overlap and show no gaps; change the length or the count
        // and the 0.58 must follow.
        foreach (var (i, y) in Paths.Spread(0, 5.2f, 9).Index())
            level
                .Use(Palette.Plain(i % 2 == 0 ? 0xD8D4C8u : 0x8A1C14u, 0.45f))
                .Box(new(0, y, 0), new(0.13f, 0.58f, 0.07f));
        level.Use(Palette.Iron).Box(new(0, -0.35f, 0), new(0.32f, 0.4f, 0.2f), 0.02f);
    }

    public static void HaulRoad(LevelBuilder level, PlanRoom room)
    {
        using (level.OnWall(room, Side.West, 9))
            GranitevaultStone.WorksWall(level, -9, 9, 5.4f, seed: 15);
        // With the quarter turn the span -38 to 38 runs along z, from 19 - 38 = -19 to 19 + 38 =
        // 57, which closes the whole length of the road.
        using (level.At(67, 0, 19, yaw: 90))
            GranitevaultStone.Rocks(level, -38, 38, benches: 3, seed: 21);
        using (level.At(63.5f, 0, 56))
            GranitevaultStone.Rocks(level, -6, 6, benches: 2, seed: 24);
        using (level.At(0, 0, -18, yaw: 180))
            GranitevaultStone.Rocks(level, -74, -60, benches: 3, seed: 26);
        // The 4 singles out the lamp at z = 3.4, which gets 24 instead of 34. The lamp at 38.5
        // hangs above the road sign below, so move those two together.
        foreach (var z in (float[])[3.4f, 14, 32, 38.5f, 45])
            using (level.OnWall(room, Side.West, z, 4.6f))
                level.YardLamp(DoorLight, z < 4 ? 24 : 34);
        using (level.OnWall(room, Side.West, 38.5f, 2.3f))
            level.Use(Palette.Plain(0xE8DCC4)).Text("HAUL ROAD", 1.1f, 0.01f, Typeface.Sans, 0.12f);

        // The lorry that waits has its lamps on.
        foreach (var x in (float[])[64.9f, 66.1f])
            level.Light(
                new(x, 1, 40.1f),
                0xFFF0D8,
                12,
                range: 13,
                radius: 0.12f,
                towards: new(-0.12f, -0.1f, -1),
                cone: 70,
                halo: 0.7f,
                beam: 6
            );
        using (level.OnWall(room, Side.East, 19, 0))
        using (level.At(0, 0, -0.2f))
            GranitevaultStone.Drift(level, -36, 36, 77);
        level.Snowfall(new Bounds(new(61, 0, -16), new(66, 9, 54)));
    }

    public static void BusStand(LevelBuilder level, PlanRoom room)
    {
        using (level.OnWall(room, Side.South, room.Bounds.Center.X))
            GranitevaultStone.WorksWall(level, -11.7f, 11.7f, 5.4f, seed: 21);
        // The south side already has the works wall, so it is left out here to keep rock from
        // being drawn over it.
        foreach (var (side, foot, width) in room.Walls.Where(wall => wall.Side != Side.South))
            using (level.At(foot))
            {
                // Adding the side's number gives each wall its own seed, so the faces differ from
                // one another yet come out the same on each build. Renumbering Side would reshape
                // them.
                GranitevaultStone.Face(level, width, 8, 60 + (int)side);
                using var drift = level.At(0, 0, -0.1f);
                GranitevaultStone.Drift(level, -width / 2, width / 2, 70 + (int)side);
            }

        using (level.OnWall(room, Side.South, 48, 2.6f))
            level.Notice(2.4f, Palette.Plain(0x1C2C24), Palette.Paper, "LAST BUS 18.20", "FIRST BUS: SEE LAST BUS");
        level.Snowfall(new Bounds(new(37, 0, 17), new(59, 7, 25.6f)));
        // The floods stand 6 to either side of the notice at x = 48, lighting it evenly.
        foreach (var x in (float[])[42, 54])
            using (level.OnWall(room, Side.South, x, 4.2f))
                level.YardLamp(Flood, 48);
        using (level.OnWall(room, Side.South, 38, 2.9f))
            level.YardLamp(DoorLight, 18);
    }

    /// <summary>Ice blue, sixty feet down and open to the stars.</summary>
    public static void Cut(LevelBuilder level, PlanRoom room)
    {
        foreach (var x in (float[])[18, 34])
            using (level.OnWall(room, Side.North, x, 7))
            {
                // Depths step outwards into the room: the housing's front is at -0.3 - 0.15 =
                // -0.45, the glowing pane at -0.46 just clears it, and the light at -0.7 is free
                // of both, so the housing does not enclose it.
                level.Use(Palette.DarkSteel).Box(new(0, 0, -0.3f), new(0.7f, 0.5f, 0.3f), 0.05f);
                level.Use(Palette.Glow(0xB8D0FF, 8)).Picture(new(0, 0, -0.46f), new(0.6f, 0.4f));
                level.Light(
                    new(0, 0, -0.7f),
                    0xB8D0FF,
                    x < 20 ? 130 : 100,
                    range: 30,
                    radius: 0.3f,
                    towards: new(0, -0.7f, -1),
                    cone: 120,
                    halo: 1,
                    beam: 8
                );
            }

        foreach (var (side, foot, width) in room.Walls)
            using (level.At(foot))
            {
                GranitevaultStone.Face(level, width, 17, 40 + (int)side);
                using var drift = level.At(0, 0, -0.1f);
                // On the south wall the snow starts 2.5 past the middle instead of at the far end:
                // a width of 20 gives 2.5 to 10, not -10 to 10. That wall must be wider than 5 for
                // the span to run forwards.
                GranitevaultStone.Drift(level, side == Side.South ? 2.5f : -width / 2, width / 2, 50 + (int)side);
            }

        // A frame at 0, 0 lets the points be written as plan coordinates, comparable with the
        // snowfall's x and z bounds at the end of this method.
        using (level.In(room, 0, 0))
            GranitevaultStone.Footprints(
                level,
                new(26.2f, 55.4f),
                new(24.2f, 57.6f),
                new(28.6f, 60.6f),
                new(33.4f, 62.2f),
                new(34.2f, 60.8f),
                new(35.8f, 60.2f)
            );
        using (level.In(room, 0, 0))
            GranitevaultStone.Footprints(
                level,
                new(19.4f, 61.6f),
                new(23.6f, 62.8f),
                new(28.2f, 62.6f),
                new(32.8f, 62.8f)
            );
        using (level.OnWall(room, Side.North, 30.4f, 0))
            GranitevaultStone.Tools(level, 5);
        using (level.OnWall(room, Side.West, 57, 0))
            GranitevaultStone.Tools(level, 8);

        // The basket hangs from a frame on the edge, far up.
        using (level.In(room, 35.9f, 62.5f))
        {
            level.Use(Palette.Plain(0x665850, 0.5f));
            // The loop variable goes unused because stepping through BothSides mirrors the frame
            // itself; one leg written at x = 1.5 also appears at x = -1.5.
            foreach (var side in level.BothSides())
                level.Beam(new(1.5f, 0, 1.1f), new(0.25f, 6.4f, 0), new(0.2f, 0.2f), 0.02f);
            level.Beam(new(-0.9f, 6.4f, 0), new(0.9f, 6.4f, 0), new(0.24f, 0.24f), 0.02f);
            level.Use(Palette.Iron).Cylinder(new(0, 6.1f, -0.08f), new(0, 6.1f, 0.08f), 0.3f, 18);
            // The rope ends at y = 2.3, where the four slings below begin, so both heights must
            // change together.
            level.Tube([new(0, 6.1f, 0), new(0, 2.3f, 0)], 0.025f, 5);
            foreach (var (x, z) in (List<(float, float)>)[(1.1f, 0.9f), (-1.1f, 0.9f), (1.1f, -0.9f), (-1.1f, -0.9f)])
                level.Tube([new(0, 2.3f, 0), new(x, 1.15f, z)], 0.014f, 4, caps: false);
            // The cable climbs to 17, the same height given to the rock faces above, so it ends
            // level with their rim.
            level.Tube([new(0, 6.4f, 0), new(-1.4f, 17, 1.4f)], 0.03f, 5);
            using (level.At(0, 5.9f, -0.1f))
            {
                level.Use(Palette.Glow(0xFFC070, 6)).Sphere(new(0.5f, -0.1f, 0), 0.11f, 10);
                level.Light(new(0.5f, -0.3f, -0.2f), 0xFFC070, 40, range: 12, radius: 0.2f, halo: 1);
            }
        }

        level.Snowfall(new Bounds(new(15, -7, 55.4f), new(37, 4, 63.4f)));
    }

    /// <summary>The hall rises behind the yard's wall, under a saw-tooth roof and its name.</summary>
    private static void Works(LevelBuilder level)
    {
        var concrete = Palette.Concrete.Tinted(0xA8ACB4);
        // No frame is open here, so these are plan coordinates. The hall starts at 5.4, the height
        // of the works wall laid by Draw, and the two must match to leave no slit.
        level.Use(concrete).Block(new(10.3f, 5.4f, 0), new(36.3f, 10.8f, 0.5f));
        foreach (var x in Paths.Spread(10.3f, 36.3f, 8))
        {
            // Eight bays over 26 are 3.25 wide, so a bay's edge lies 1.625 from its centre x. The
            // pier from 1.45 to 1.8 is centred on that edge and clears the window, which ends at x
            // + 1.15.
            level.Use(concrete.Shaded(0.85f)).Block(new(x + 1.45f, 0, -0.25f), new(x + 1.8f, 10.8f, 0));
            level.Use(Palette.LitWindow(0xFFE2B8, 1.7f)).Picture(new(x, 7, -0.02f), new(2.3f, 2));
            using (level.At(0, 0, -0.05f))
                level.Use(Palette.Iron).GlazingBars(new Rect(x - 1.15f, 6, 2.3f, 2), 4, 3, 0.05f);
            level.Use(concrete.Shaded(0.6f)).ExtrudeAcross(Outlines.Of(0, 10.8f, 16, 10.8f, 16, 11, 0, 12.4f), 0.1f);
        }

        // Centred on the hall, (10.3 + 36.3) / 2 = 23.3, and set at -0.3 so the letters stand
        // clear of the piers, whose fronts are at -0.25.
        using (level.At(23.3f, 9.1f, -0.3f))
            level.Use(Palette.Glow(0xE8F0FF, 1.6f)).Text("STATE GRANITE WORKS", 1, 0.08f, Typeface.Sans, 0.2f);
        foreach (var x in (float[])[5, 17, 21.8f, 31, 42.4f, 54])
            using (level.At(x, x is 17 or 31 ? 4.7f : 3, 0))
                level.YardLamp(DoorLight, 11);
        // Aimed up at the front from 3 away: at a slope of 0.8 the middle of the beam meets the
        // wall at 5 + 3 × 0.8 = 7.4, near the window centres at 7.
        foreach (var x in (float[])[14, 23, 32])
            level.Light(new(x, 5, -3), Flood, 16, range: 10, towards: new(0, 0.8f, 1), cone: 100);
    }

    /// <summary>Two floods, nine metres up.</summary>
    private static void Mast(LevelBuilder level, float lean)
    {
        GranitevaultStone.Lattice(
            level,
            new Fit(
                0.7f,
                9,
                0.7f,
                new(Palette.Iron, Surface.Metal, Palette.Iron, Palette.Iron, Palette.Iron),
                new SeededRandom(1)
            )
        );
        foreach (var side in level.BothSides())
        {
            // Disposed at the end of each pass, before BothSides moves on to the other side, so
            // the frames unwind in the order they were opened.
            using var lamp = level.At(0.5f, 9.2f, 0.3f, pitch: 38);
            // Housing and pane are kept from casting shadows, since the light hangs just 0.4 in
            // front of the lamp's centre. The light itself is added after this scope closes.
            using (level.Shadowless())
            {
                level.Use(Palette.DarkSteel).Box(default, new(0.7f, 0.5f, 0.25f), 0.04f);
                level
                    .Use(Palette.Glow(Flood, 9))
                    .Face(
                        Vector3.UnitZ,
                        new(-0.3f, -0.2f, 0.13f),
                        new(0.3f, -0.2f, 0.13f),
                        new(0.3f, 0.2f, 0.13f),
                        new(-0.3f, 0.2f, 0.13f)
                    );
            }

            level.Light(
                new(0, 0, 0.4f),
                Flood,
                65,
                range: 34,
                radius: 0.3f,
                towards: new(0.2f, 0, lean),
                cone: 110,
                halo: 1.4f,
                beam: 9
            );
        }
    }

    /// <summary>Seen from everywhere, with a block on its hook that is missing from the row.</summary>
    private static void Crane(LevelBuilder level)
    {
        var iron = new RoomStyle(Palette.Iron, Surface.Metal, Palette.Iron, Palette.Iron, Palette.Iron);
        using var atFoot = level.At(47, 0, -4.4f);
        GranitevaultStone.Lattice(level, new Fit(1.6f, 17, 1.6f, iron, new SeededRandom(2)));
        using (level.At(0, 17, 0))
        {
            level.Use(Palette.Plain(0x665850, 0.5f));
            // Two lower chords and one upper give the jib a triangular section. From the foot at x
            // = 47 it reaches from plan x 25 to 54.
            foreach (var (y, z) in (List<(float, float)>)[(0, -0.5f), (0, 0.5f), (0.9f, 0)])
                level.Beam(new(-22, y, z), new(7, y, z), new(0.12f, 0.12f));
            for (var x = -22f; x < 7; x += 1.6f)
                level.Beam(new(x, 0, -0.5f), new(x + 0.8f, 0.9f, 0), new(0.05f, 0.05f));
            level.LitCabin(new(-1.1f, -1.7f, -1), new(1.1f, -0.1f, 1));
            level.Use(Palette.Iron).Tube([new(-14, 0, 0), new(-14, -6, 0)], 0.03f, 4);
            // The block's top meets the rope's end at -6 and is centred on its x of -14; keep them
            // in step. In plan it hangs at x = 33, between 17 - 7.8 = 9.2 and 11 above the ground.
            level.Use(Palette.Granite.Shaded(1.1f)).Block(new(-15, -7.8f, -0.8f), new(-13, -6, 0.8f), 0.05f);
            level.Use(Palette.Glow(Palette.AlarmRed, 9)).Sphere(new(-22, 0.6f, 0), 0.2f, 8);
        }
    }
}
