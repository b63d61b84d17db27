/*
 * Draws the decoration and lighting of Granitevault's rooms: the hall with its crane, the stairs
 * down, the nave, and the smaller rooms above and below. The methods for rooms take a PlanRoom and
 * place things by level coordinates through In and OnWall; those for furniture and piers take a
 * Fit and draw round their own middle. Room serves the small rooms and picks helpers by the room's
 * id. All drawing goes through the LevelBuilder, which carries two things from call to call: the
 * current shift, until its using ends, and the material of the last Use. On a wall, negative z
 * points into the room.
 */
using Content.Geometry;
using Content.Materials;
using Engine.Mathematics;

namespace Content.Levels;

/// <summary>The hall, the way down, and the church that was dug instead of built.</summary>
internal static class GranitevaultWorks
{
    /// <summary>
    /// The first loop sets up one bay after another: two lamps, the stanchions on both walls and
    /// the truss that rests on them share an x. Changing the spread therefore moves all of them
    /// together.
    /// </summary>
    public static void Hall(LevelBuilder level, PlanRoom room)
    {
        foreach (var x in Paths.Spread(10.6f, 36, 5))
        {
            // The row at 4.6 gets 30 and the row at 12 gets 44, so the side towards the way down
            // is the brighter one.
            foreach (var z in (float[])[4.6f, 12])
                using (level.In(room, x, z, 8.2f))
                    level.Pendant(0.8f, 0xFFDCB4, z < 8 ? 30 : 44);
            // The north wall has no stanchion within 4 m of x = 23.5, because the sign over the
            // way down hangs there and reaches 3.6 to either side. The south wall has one in every
            // bay.
            foreach (var side in (Side[])[Side.North, Side.South])
                if (side == Side.South || MathF.Abs(x - 23.5f) > 4)
                    using (level.OnWall(room, side, x))
                        Stanchion(level);
            // The origin is the middle of the lower chord, 8.4 up; the upper chord lies 1.1 above
            // it.
            using (level.In(room, x, 8.3f, 8.4f))
            {
                level.Use(Palette.Plain(0x46585A, 0.5f)).Box(default, new(0.25f, 0.35f, 15.4f));
                level.Box(new(0, 1.1f, 0), new(0.2f, 0.2f, 15.4f));
                // Struts start at -7 and every 1.8 after that, the last at 5.6, which makes eight.
                // Each leans 0.9 along the truss and so ends at 6.5 at the most, within the
                // chords' 7.7.
                for (var z = -7f; z < 7; z += 1.8f)
                    level.Beam(new(0, 0, z), new(0, 1.1f, z + 0.9f), new(0.08f, 0.08f));
            }
        }

        // The board's face is at -0.1 and the glowing letters are set at -0.11, just clear of it.
        using (level.OnWall(room, Side.North, 23.5f))
        {
            level.Use(Palette.Plain(0x1A1E22, 0.5f)).Block(new(-3.6f, 4.3f, -0.1f), new(3.6f, 5.6f, 0), 0.03f);
            using (level.At(0, 4.62f, -0.11f))
                level.Use(Palette.Glow(0xFFD8A0, 1.8f)).Text("THE DEEP", 0.66f, 0.03f, spacing: 0.4f);
            using (level.At(0, 7.2f, 0))
                SawBlade(level, 1.5f);
        }

        using (level.OnWall(room, Side.West, 4, 2.4f))
            level.Notice(2, Palette.Plain(0x1C2C24), Palette.Paper, "DAYS WITHOUT A FALL", "211");
        // The rails lie 0.7 to either side of x = 23.5, the middle line that the stairs in Throat
        // follow too.
        foreach (var x in (float[])[22.8f, 24.2f])
            level.Use(Palette.Steel).Box(new(x, room.Floor + 0.02f, 8.3f), new(0.08f, 0.05f, 15.4f));
        foreach (var x in Paths.Spread(10.3f, 36.3f, 8))
            using (level.OnWall(room, Side.South, x, 5.6f))
                level.NightPanes(new Rect(-1.15f, 0, 2.3f, 2.2f), 0x34507C, 4, 3, Palette.DarkSteel);
        foreach (
            var (side, along, radius) in (List<(Side, float, float)>)
                [
                    (Side.West, 11.4f, 1.1f),
                    (Side.West, 8.4f, 0.8f),
                    (Side.North, 14.2f, 1.2f),
                    (Side.North, 17.4f, 0.9f),
                    (Side.East, 4.4f, 1),
                ]
        )
            using (level.OnWall(room, side, along, 4.4f))
                SawBlade(level, radius);
        Gantry(level, room);
    }

    /// <summary>Riveted steel that carries a truss, on a corbel over everybody's head.</summary>
    private static void Stanchion(LevelBuilder level)
    {
        // Three blocks make an I: a flange on the wall, a web, and a flange towards the room. The
        // inner flange stands on the corbel's top at 3.3, and nothing is drawn below 2.9, so the
        // wall stays free at head height.
        level.Use(Palette.Plain(0x46585A, 0.5f)).Block(new(-0.22f, 3.4f, -0.08f), new(0.22f, 8.3f, 0), 0.01f);
        level.Block(new(-0.05f, 3.4f, -0.34f), new(0.05f, 8.3f, 0));
        level.Block(new(-0.18f, 3.3f, -0.4f), new(0.18f, 8.3f, -0.34f), 0.01f);
        level.Use(Palette.Limestone.Shaded(0.6f)).Block(new(-0.35f, 2.9f, -0.46f), new(0.35f, 3.3f, 0), 0.03f);
    }

    /// <summary>A granite block hangs over the wagon that it was meant for.</summary>
    private static void Gantry(LevelBuilder level, PlanRoom room)
    {
        // Everything down to the paint is measured from the crane's own height, 7.4 above the
        // floor, so the load has negative heights.
        var steel = Palette.Plain(0x665850, 0.5f);
        using var bridge = level.In(room, 28.6f, 6.6f, 7.4f);
        foreach (var z in (float[])[-7.2f, 8])
            level.Use(steel).Box(new(-5.4f, 0, z), new(25, 0.4f, 0.3f), 0.02f);
        foreach (var x in (float[])[-0.6f, 0.6f])
        {
            // The two girders are centred at z = 0.4, midway between the runways at -7.2 and 8,
            // and are 15 long, so they end above them.
            level.Use(steel).Box(new(x, 0.5f, 0.4f), new(0.24f, 0.5f, 15), 0.02f);
            // The ropes run in from 0.6 to 0.12, a fifth of that, to meet at the hook's block.
            level.Use(Palette.Iron).Tube([new(x, 0.3f, 0), new(x * 0.2f, -1.6f, 0)], 0.025f, 4);
        }

        level.Use(Palette.Plain(0x46585A, 0.5f)).Box(new(0, 0.9f, 0), new(1.8f, 0.6f, 1.3f), 0.05f);
        level.Use(Palette.Iron).Box(new(0, -1.75f, 0), new(0.4f, 0.4f, 0.3f), 0.05f);
        foreach (var x in (float[])[-0.9f, 0.9f])
        {
            // The slings end at -2.7, the top of the granite, which is 1.2 high round -3.3. The
            // straps are 0.06 larger than the stone in height and depth and so show 3 cm outside
            // it. Its underside hangs 3.5 above the floor.
            level.Tube([new(0, -1.9f, 0), new(x, -2.7f, 0)], 0.025f, 4);
            level.Box(new(x, -3.3f, 0), new(0.09f, 1.26f, 1.46f));
        }

        level.Use(Palette.Granite.Shaded(1.15f)).Box(new(0, -3.3f, 0), new(2.6f, 1.2f, 1.4f), 0.05f);
        // The direction undoes the lamp's own offset: from (3.4, 0.2, -4.6) it leads to (0, -3.4,
        // 0), about the middle of the hanging block. If the lamp is moved, the direction has to
        // follow.
        level.Light(
            new(3.4f, 0.2f, -4.6f),
            0xFFE0B4,
            75,
            range: 13,
            radius: 0.2f,
            towards: new(-3.4f, -3.6f, 4.6f),
            cone: 56,
            beam: 4
        );

        // And one for whoever loads the wagon.
        level.Light(
            new(0, -0.4f, -0.9f),
            0xFFDCA8,
            60,
            range: 10,
            radius: 0.2f,
            towards: new(0, -1, 0.05f),
            cone: 75,
            halo: 0.8f,
            beam: 3
        );

        // Whoever is not in a hurry walks round it.
        using var floor = level.At(0, -7.4f + 0.004f, 0);
        // Each turn paints one long and one short strip, and the sign of side picks which end the
        // short one takes. Together they frame 6.4 by 4.8 round the block: the strips start at
        // -2.4 and 2.3 because a rectangle is given by its lower corner and is 0.1 wide.
        foreach (var side in (float[])[-2.4f, 2.3f])
        {
            level.RoadPaint(new Rect(-3.2f, side, 6.4f, 0.1f), 0xD8A028);
            level.RoadPaint(new Rect(side > 0 ? 3.1f : -3.2f, -2.4f, 0.1f, 4.8f), 0xD8A028);
        }

        // The pitch of 90 lays the words on the floor. They are placed inside the floor's shift
        // and so end up 6 mm above it, outside the frame.
        using var words = level.At(0, 0.002f, -2.95f, pitch: 90);
        level.Use(Palette.Plain(0xB88C30, 0.8f)).Text("NOT UNDER THIS", 0.42f, 0.002f, Typeface.Sans, 0.1f);
    }

    /// <summary>
    /// Of every four points on the rim, two stay out and two are drawn in to 0.94 of the radius, so
    /// the 72 points make 18 teeth. The hole is 0.18 of the radius and the hub 0.2, which hides its
    /// edge: at a radius of 1.5 that is 0.27 under 0.3.
    /// </summary>
    private static void SawBlade(LevelBuilder level, float radius)
    {
        using var _ = level.At(0, 0, -0.05f);
        level
            .Use(Palette.DarkSteel)
            .Flat(
                [.. Outlines.Circle(radius, 72).Select((point, i) => point * (i % 4 < 2 ? 1 : 0.94f))],
                0,
                Outlines.Circle(radius * 0.18f, 16)
            );
        level.Use(Palette.Iron).Cylinder(default, new(0, 0, -0.05f), radius * 0.2f, 12);
    }

    /// <summary>The mine an arm long, under a lamp of its own.</summary>
    public static void Model(LevelBuilder level, Fit fit)
    {
        // The counter is built 0.2 lower than the space it is given, and the model stands on its
        // top, where the next shift puts the origin.
        level.Counter(fit with { Height = fit.Height - 0.2f }, Palette.Walnut, Palette.Cloth.Tinted(0x2C6A48));
        using var top = level.At(0, fit.Height - 0.2f, 0);
        // Three terraces on either side rise outwards to 0.07, 0.14 and 0.21. The outermost would
        // reach x = 1.015 and is cut off 2 cm before the edge of the counter if that comes sooner.
        foreach (var side in level.BothSides())
        foreach (var (i, x) in ((float[])[0.74f, 0.85f, 0.96f]).Index())
            level
                .Use(Palette.Granite.Shaded(1 - 0.1f * i))
                .Block(
                    new(x - 0.055f, 0, -0.54f),
                    new(MathF.Min(x + 0.055f, fit.Max.X - 0.02f), 0.07f + 0.07f * i, 0.54f)
                );

        // The nave, a twenty-sixth of its size, with its three thin walls in the colours of what lies behind them.
        level.Use(Palette.Granite.Shaded(0.6f)).Block(new(-0.62f, 0, -0.34f), new(0.62f, 0.012f, 0.34f));
        // Face 0 is skipped, so the model has walls on three sides and can be looked into from the
        // fourth.
        foreach (var (width, face) in level.Flanks(1.24f, 0.68f))
            if (face != 0)
                level
                    .Use(Palette.Granite.Shaded(1.1f))
                    .Block(new(-width / 2, 0, -0.03f), new(width / 2, 0.1f, 0.03f), 0.006f);
        // Colours and places repeat those of the words in Nave. The nave's middle is at (26,
        // 45.3), so the west wall's 49.4 becomes 4.1 / 26 = 0.158 and the east wall's 50 becomes
        // 0.18. Change them together, or the model misleads the players.
        foreach (
            var (x, z, color) in (List<(float, float, uint)>)
                [(-0.615f, 0.158f, 0x3A8890), (0, 0.335f, 0x9CC4FF), (0.615f, 0.18f, 0xFFB060)]
        )
            level.Use(Palette.Glow(color, 2.2f)).Box(new(x, 0.055f, z), new(0.09f, 0.1f, 0.09f), 0.008f);
        // The heaps of GranitevaultStory.LayOutGold at the same scale: the third, at (26.1, 50.3),
        // is 5 from the middle and comes out at 0.19.
        foreach (var (x, z) in (List<(float, float)>)[(-0.1f, 0), (0.1f, 0), (0, 0.19f)])
            level.Use(Palette.Gold).Box(new(x, 0.03f, z), new(0.08f, 0.04f, 0.05f), 0.004f);
        level.Light(new(0, 1.1f, 0), 0xFFE0B0, 2.4f, range: 3.5f, towards: -Vector3.UnitY, cone: 110);
    }

    /// <summary>The lamps grow warmer towards its foot.</summary>
    public static void Throat(LevelBuilder level, PlanRoom room)
    {
        // The list also sets how many lamps there are on each wall, so a colour added here adds a
        // pair of lamps.
        uint[] colors = [0xD8E4F8, 0xE8E4DC, 0xFFE6C8, 0xFFD8AC, 0xFFD09A, 0xFFC480, 0xFFB868, 0xFFB868];
        foreach (var (i, z) in Paths.Spread(18.4f, 35.6f, colors.Length).Index())
        {
            // The height of the stairs at z: 0.2 up to z = 18, -7 from z = 35 on, and -3.4 halfway
            // at 26.5. The clamp keeps a lamp beyond the last step from sinking below the foot.
            var floor = float.Lerp(0.2f, -7, Math.Clamp((z - 18) / 17, 0, 1));
            // OnWall wants a height above the room's floor, while the stairs' height is in level
            // coordinates, so the room's floor is taken off.
            foreach (var side in (Side[])[Side.West, Side.East])
                using (level.OnWall(room, side, z, floor + 2.5f - room.Floor))
                using (level.Shadowless())
                {
                    level.Use(Palette.Iron).Box(new(0, 0, -0.06f), new(0.16f, 0.3f, 0.12f), 0.02f);
                    level.Use(Palette.Glow(colors[i], 6)).Ellipsoid(new(0, 0, -0.15f), new(0.06f, 0.1f, 0.06f), 8);
                    // The lower lamps are stronger as well as warmer, from 5 at the top to 8.5 at
                    // the foot.
                    level.Light(new(0, 0, -0.4f), colors[i], 5 + 0.5f * i, range: 8, halo: 0.4f);
                }

            // Every second pair of lamps has a beam overhead. It is placed with At, so the height
            // here is the level's and needs no correction.
            if (i % 2 == 1)
                using (level.At(23.5f, floor + 4.6f, z))
                    level.Use(Palette.Plain(0x343C42, 0.5f)).Box(default, new(7, 0.24f, 0.24f));
        }

        // Rails for the carts and a rail for hands follow the stairs down.
        var (top, foot) = (new Vector3(0, 0.28f, 17.8f), new Vector3(0, -6.94f, 35));
        // Top and foot differ in x alone from rail to rail. The rails start 8 cm above the upper
        // floor and end 6 cm above the lower one, following the slope worked out for the lamps.
        foreach (var x in (float[])[22.9f, 24.1f])
            level.Use(Palette.DarkSteel).Beam(top with { X = x }, foot with { X = x }, new(0.09f, 0.12f));
        // Each row pairs a wall with the handrail 0.16 before it. The rail is 1 m above the floor
        // at both ends, at 1.2 and at -6.
        foreach (var (wall, x) in (List<(float, float)>)[(20, 20.16f), (27, 26.84f)])
        {
            level.Use(Palette.Iron).Tube([new(x, 1.2f, 17.8f), new(x, -6, 35)], 0.03f, 6);
            // Bracket and rail are cut at the same share of their length, so the brackets meet the
            // rail wherever they fall. On the wall they sit 0.1 lower.
            foreach (var way in Paths.Spread(0, 1, 9))
                level.Tube(
                    [
                        Vector3.Lerp(new(x, 1.2f, 17.8f), new(x, -6, 35), way),
                        Vector3.Lerp(new(wall, 1.1f, 17.8f), new(wall, -6.1f, 35), way),
                    ],
                    0.018f,
                    5
                );
        }

        using (level.In(room, 23.5f, 34.4f, 3.4f))
            level.Light(default, 0xFFC070, 40, range: 12, radius: 0.5f, towards: new(0, -1, 0.2f), cone: 150);
        using (level.OnWall(room, Side.North, 23.5f, 4.1f))
            level.Notice(3.4f, Palette.Plain(0x1C2024), Palette.Plain(0xE8D8B0), "PLUG DOWN SINCE 18.40");
    }

    public static void Nave(LevelBuilder level, PlanRoom room)
    {
        // The lamps hang over the three heaps that GranitevaultStory.LayOutGold sets out, at the
        // same coordinates.
        foreach (var (x, z) in (List<(float, float)>)[(23.5f, 45.1f), (28.7f, 45.1f), (26.1f, 50.3f)])
            using (level.In(room, x, z, 12))
                level.Pendant(6.6f, 0xFFDCAC, 75);
        // Eight lamps shine up from the floor, one on each of two sides of the four pillars. They
        // stand 1.3 from the pillar's middle and lean back towards it. The arches below span 18.2,
        // which is the distance from 16.9 to 35.1, so pillars, lamps and arches have to be moved
        // together.
        foreach (var x in (float[])[16.9f, 35.1f])
        foreach (var z in (float[])[41.9f, 48.5f])
        foreach (var side in (float[])[-1.3f, 1.3f])
            using (level.In(room, x + side, z, 0.1f))
                level.Light(
                    default,
                    0xFFC080,
                    34,
                    range: 15,
                    radius: 0.1f,
                    towards: new(-side * 0.12f, 1, 0),
                    cone: 70
                );

        // Flat arches from pillar to pillar, and walls that lean in course by course.
        using (level.In(room, 26, 0, 8.4f))
            foreach (var z in (float[])[41.9f, 48.5f])
                level
                    .Use(Palette.Granite.Shaded(1.05f))
                    .Sweep(Outlines.Standing(Structure.Arch(18.2f, 2.6f, 12), z), _ => Outlines.Rectangle(0.9f, 0.7f));
        // Each row is a wall with its middle and length. The courses and lights are then measured
        // from that middle, from -length / 2 to length / 2.
        foreach (
            var (side, along, length) in (List<(Side, float, float)>)
                [(Side.North, 26, 32), (Side.South, 26, 32), (Side.West, 45.3f, 17.4f), (Side.East, 45.3f, 17.4f)]
        )
            using (level.OnWall(room, side, along))
            {
                // Each wall has its own seed, so the four differ but look the same in every game.
                var random = new SeededRandom(30 + (int)side);
                // Below 4.6 the stones fill only the stretches that openings leave free; a course
                // drawn right across would wall up the doors. ToList reads all the stretches
                // before the first stone is drawn.
                foreach (var free in level.PanelAt(new Rect(-length / 2, 0.3f, length, 4)).Stretches().ToList())
                {
                    GranitevaultStone.Course(level, free, (0, 2.1f), 0.02f, random);
                    GranitevaultStone.Course(level, free, (2.1f, 4.6f), 0.01f, random);
                }

                // Above the openings the courses run the whole length. They stand out by 0.3, 0.6
                // and 0.9, and each is 2.42 high where the next starts after 2.4, so no slit shows
                // between them.
                foreach (var (course, y) in ((float[])[4.6f, 7, 9.4f]).Index())
                    GranitevaultStone.Course(
                        level,
                        (-length / 2, length / 2),
                        (y, y + 2.42f),
                        0.3f + 0.3f * course,
                        random
                    );
                // One light for every full 6 m: five on the walls of 32 and two on those of 17.4,
                // as the cast drops the remainder. They stand 1.7 off the wall and shine back at
                // it.
                foreach (var x in Paths.Spread(-length / 2, length / 2, (int)(length / 6)))
                    level.Light(
                        new(x, 2.7f, -1.7f),
                        0xE8D0B4,
                        side == Side.North ? 11 : 16,
                        range: 15,
                        radius: 0.8f,
                        towards: new(0, 0.35f, 1),
                        cone: 165
                    );
            }

        // The places are those of the charges in GranitevaultStory.Wire: z = 49.4 in the west, x =
        // 26 in the north, z = 50 in the east. Word and colour tell the players what a blast will
        // open, so a wall that is moved there has to be moved here.
        foreach (
            var (side, along, height, word, color) in (List<(Side, float, float, string, uint)>)
                [
                    (Side.West, 49.4f, 3.35f, "WET", 0x3A8890),
                    (Side.North, 26, 3.75f, "SKY", 0x9CC4FF),
                    (Side.East, 50, 3.55f, "ROAD", 0xFFB060),
                ]
        )
            using (level.OnWall(room, side, along, height))
            {
                // Before the stones, which stand out by as much.
                using (level.At(0, 0, -0.08f))
                    level.Use(Palette.Glow(color, 2)).Text(word, 0.5f, typeface: Typeface.Sans, spacing: 0.2f);
                // Measured from the word, this is 1.9 to 2.3 above the floor, in front of the wall
                // itself.
                level.Light(new(0, -1.45f, -0.7f), color, 2, range: 5, radius: 0.6f);
            }
    }

    /// <summary>Offices and pumps above, tunnels below.</summary>
    public static void Room(LevelBuilder level, PlanRoom room)
    {
        // The dressing that all the small rooms share comes first, then what the id asks for. An
        // id that no test knows still gets its lamps and desks, but no notice.
        var (area, isDeep) = (room.Area, room.Floor < 0);
        // The first arm that fits wins, so drain and culvert have to come before the test for
        // depth, or they could get the warm light of the tunnels.
        var color = room.Id switch
        {
            "drain" or "culvert" => 0xB8E0DCu,
            _ when isDeep => 0xFFA858u,
            _ => 0xFFE0B8u,
        };
        // Three rooms get an empty list and so no pendants, because Sewer and TimberProps hang
        // lamps of their own. Elsewhere there is one for about every 4.2 m, and at least one: a
        // width of 10 gives 2. A lamp hangs 3.6 above the ground below it, or at the ceiling if
        // that is lower. Pump rooms get 2 and not 5, as PumpRoom adds a strong lamp over the pump.
        foreach (
            var x in room.Id is "powderway" or "drain" or "culvert"
                ? []
                : Paths.Spread(area.X, area.Max.X, Math.Max(1, (int)MathF.Round(area.Width / 4.2f)))
        )
        foreach (var z in Paths.Spread(area.Y, area.Max.Y, Math.Max(1, (int)MathF.Round(area.Height / 4.2f))))
            using (level.At(x, MathF.Min(room.Bounds.Max.Y, room.GroundAt(new(x, room.Floor, z)) + 3.6f), z))
                level.Pendant(0.4f, color, room.Id.StartsWith("pump") ? 2 : 5);
        // The last arm returns no lines, and its side and place are then not used.
        var (side, along, lines) = room.Id switch
        {
            "pumpwest" => (Side.West, 11f, (string[])["WEST PUMP", "THE PLUG WEIGHS 90 TONS"]),
            "pumpeast" => (Side.East, 4f, ["EAST PUMP", "BOTH, OR NOTHING"]),
            "powder" => (Side.East, 13f, ["POWDER", "NO FLAME"]),
            "shift" => (Side.East, 3f, ["WATER IN THE DRAIN", "0.9 M"]),
            "gatehouse" => (Side.West, 3f, ["ALL VISITORS", "ARE COUNTED TWICE"]),
            _ => (Side.North, 0f, []),
        };
        if (room.Id.StartsWith("pump"))
            PumpRoom(level, room);
        if (room.Id is "drain" or "culvert")
            Sewer(level, room);
        if (room.Id == "liftfoot")
            LiftFoot(level, room);
        if (room.Id is "gatehouse" or "shift" or "lockers")
            Offices(level, room);
        if (room.Id == "powderway")
            TimberProps(level, room);
        // The index turns chair and papers a little differently at each desk: the first chair
        // stands at -10 degrees, the second at 15.
        foreach (var (i, desk) in room.Solids.Where(solid => solid.Kind == "desk").Index())
        {
            var at = desk.Bounds.Center;
            using (level.In(room, at.X, desk.Bounds.Max.Z + 0.5f, yaw: 25 * i - 10))
                level.SwivelChair(Palette.Leather.Tinted(0x3A4A44));
            // From here on things are placed from the middle of the desk's top, taken from its
            // bounds, so a higher desk carries them up with it.
            using var top = level.At(at.X, desk.Bounds.Max.Y, at.Z);
            using (level.At(0.6f, 0, 0, yaw: 170))
                level.DeskLamp(0.7f);
            using (level.At(-0.1f, 0.004f, 0, yaw: 12 - 30 * i))
                level.Papers();
            using (level.At(-0.6f, 0, 0.1f, yaw: 190))
                level.Telephone();
        }

        if (lines is not [])
            using (level.OnWall(room, side, along, 2))
                level.Notice(1.7f, Palette.Paper, Palette.Plain(0x3C4A54), lines);
    }

    /// <summary>Brick that widens to carry the roof, dark as high as the water has stood.</summary>
    public static void SewerPier(LevelBuilder level, Fit fit)
    {
        // The brick is split at 0.9, the depth that the notice in the shift office and the number
        // painted on the pier give. All three have to agree.
        var brick = Palette.Brick.Tinted(0x9A9C90);
        level.Use(brick.Shaded(0.5f)).Block(fit.Min, fit.Max with { Y = 0.9f });
        level.Use(brick).Block(fit.Min with { Y = 0.9f }, fit.Max);
        level
            .Use(Palette.Limestone.Shaded(0.6f))
            .Box(new(0, 0.06f, 0), new(fit.Width + 0.16f, 0.12f, fit.Depth + 0.16f), 0.02f);
        // Three courses under the roof, each 0.1 wider than the one below. They start 0.48, 0.32
        // and 0.14 below the top; the first overlaps the second by 2 cm, the second ends where the
        // third starts, and the last goes right up to the roof.
        foreach (var (i, y) in ((float[])[0.46f, 0.3f, 0.12f]).Index())
            level
                .Use(brick.Shaded(0.9f))
                .Block(
                    new(fit.Min.X - 0.1f * (i + 1), fit.Height - y - 0.02f, fit.Min.Z - 0.1f * (i + 1)),
                    new(fit.Max.X + 0.1f * (i + 1), fit.Height - (i == 2 ? 0 : y - 0.16f), fit.Max.Z + 0.1f * (i + 1))
                );
        // Flanks visits all sides, but the gauge is painted on face 0 alone. The shift taken
        // before the test is given back by its using on continue as well.
        foreach (var (width, face) in level.Flanks(fit.Width, fit.Depth))
        {
            using var scale = level.At(0, 0, -0.004f);
            if (face != 0)
                continue;

            // Fifteen marks, of which the first, sixth and eleventh are twice as long.
            foreach (var (i, y) in Paths.Spread(0.4f, 1.9f, 15).Index())
                level.Use(Palette.Paper).Picture(new(-width / 2 + 0.16f, y, 0), new(i % 5 == 0 ? 0.2f : 0.1f, 0.014f));
            using var mark = level.At(0.12f, 1.14f, 0);
            level.Use(Palette.Paper).Text("0.9", 0.16f, 0.002f, Typeface.Sans);
        }
    }

    /// <summary>Everything greenish, and lamps in cages on both long walls: from one side only, half of it would be black.</summary>
    private static void Sewer(LevelBuilder level, PlanRoom room)
    {
        // Lamps are shared out by the wall's length, one for about 3.4 m: 14 m get four. They are
        // shadowless, so their own cages throw no bars across the room.
        foreach (var (side, _, width) in room.Walls.Where(wall => wall.Side is Side.West or Side.East))
        foreach (var z in Paths.Spread(room.Bounds.Min.Z, room.Bounds.Max.Z, (int)MathF.Round(width / 3.4f)))
            using (level.OnWall(room, side, z, 2.05f))
            using (level.Shadowless())
            {
                level.Use(Palette.Iron).Box(new(0, 0.12f, -0.08f), new(0.2f, 0.05f, 0.18f), 0.01f);
                level.Use(Palette.Glow(0xC8F0E4, 6)).Ellipsoid(new(0, 0, -0.1f), new(0.055f, 0.1f, 0.055f), 10);
                // The bulb has just changed the material, so iron has to be set again for the
                // cage.
                level.Use(Palette.Iron);
                // Each wire goes down beside the bulb and crosses to the other side beneath it, at
                // -0.12, clear of the bulb's lower end at -0.1.
                foreach (var x in (float[])[-0.075f, 0.075f])
                    level.Tube([new(x, 0.12f, -0.15f), new(x, -0.12f, -0.15f), new(-x, -0.12f, -0.05f)], 0.006f, 4);
                level.Light(new(0, 0, -0.45f), 0xB8E0DC, 4.5f, range: 8, radius: 0.15f, halo: 0.5f);
            }

        // Above the grate, and above the wall that may be blown open.
        foreach (var (y, radius) in (List<(float, float)>)[(2.86f, 0.11f), (2.68f, 0.06f)])
            level
                .Use(Palette.Plain(y > 2.8f ? 0x6A4A3Cu : 0x4A5A5Cu, 0.45f))
                .Cylinder(
                    new(room.Bounds.Max.X - 0.25f, room.Floor + y, room.Bounds.Min.Z),
                    new(room.Bounds.Max.X - 0.25f, room.Floor + y, room.Bounds.Max.Z),
                    radius,
                    10
                );
        // The drain ends here with its own return. What follows is for the culvert, the one other
        // room that is sent to this method.
        if (room.Id == "drain")
        {
            // A gutter that never runs dry, and the way up.
            using (level.In(room, 3, 37, 0.006f))
                level
                    .Use(Palette.Water.Tinted(0x1C3634))
                    .Face(Vector3.UnitY, new(-0.45f, 0, -7), new(0.45f, 0, -7), new(0.45f, 0, 7), new(-0.45f, 0, 7));
            foreach (var x in (float[])[2.5f, 3.5f])
                using (level.In(room, x, 37))
                    level.Use(Palette.Limestone.Shaded(0.5f)).Block(new(-0.06f, 0, -7), new(0.06f, 0.045f, 7), 0.012f);
            using (level.OnWall(room, Side.South, 4.6f))
                GranitevaultStone.Rungs(level, 0, room.Height);
            using (level.OnWall(room, Side.South, 6.4f, 1.7f))
                level.Notice(1.2f, Palette.Paper, Palette.Plain(0x3C4A54), "PUMPS", "11 METRES UP");
            return;
        }

        // The stream leaves through low arches, and takes along what floats.
        foreach (var z in (float[])[47.8f, 51.2f])
            using (level.OnWall(room, Side.West, z))
            {
                // Pairs of x and y, from the lower left corner round to the left springing: 2.2
                // wide and 1.8 high. The black face, the stone frame and its hole are all made
                // from this one outline.
                var arch = Outlines.Of(
                    -1.1f,
                    0,
                    1.1f,
                    0,
                    1.1f,
                    0.9f,
                    0.85f,
                    1.45f,
                    0.4f,
                    1.72f,
                    0,
                    1.8f,
                    -0.4f,
                    1.72f,
                    -0.85f,
                    1.45f,
                    -1.1f,
                    0.9f
                );
                level.Use(Palette.Plain(0x04080A)).Flat(arch, -0.012f);
                // The frame is the arch enlarged by 1.18 and 1.1. Its hole is made smaller by 0.85
                // and 0.91 first, which the scale brings back to about 1, so the stone ends where
                // the black begins.
                using (level.Scaled(new Vector3(1.18f, 1.1f, 1)))
                    level
                        .Use(Palette.Limestone.Tinted(0x7C8884))
                        .Extrude(arch, 0.3f, 0.02f, [.. arch.Select(point => point * new Vector2(0.85f, 0.91f))]);
                // The bars follow the curve of the arch: 1.75 high in the middle and 1.05 at the
                // sides.
                foreach (var x in Paths.Spread(-1, 1, 6))
                    level
                        .Use(Palette.DarkSteel)
                        .Tube([new(x, 0.3f, -0.05f), new(x, 1.75f - 0.7f * x * x, -0.05f)], 0.016f, 5);
            }

        using (level.OnWall(room, Side.South, 6.6f, 1.7f))
            level.Notice(1.5f, Palette.Paper, Palette.Plain(0x3C4A54), "WHAT GOES IN HERE", "COMES OUT AT THE HARBOUR");
    }

    /// <summary>Rails lead from the cage to the tubs.</summary>
    private static void LiftFoot(LevelBuilder level, PlanRoom room)
    {
        // The cage and the heap take their materials from a style inside their Fit, not from Use,
        // so an iron one is made up for them.
        var iron = new RoomStyle(Palette.Iron, Surface.Metal, Palette.Iron, Palette.Iron, Palette.Iron);
        using (level.In(room, 45, 40.5f, yaw: 180))
        {
            level.LiftCage(new Fit(1.9f, room.Height, 1.4f, iron, new SeededRandom(2)));
            // The cage is solid through its whole width and depth and up to the ceiling, so nobody
            // can stand in it.
            level.Solid(new(-0.95f, 0, -0.7f), new(0.95f, room.Height, 0.7f), Surface.Metal);
            level.Light(new(0, 2.6f, -1), 0xD8E8FF, 9, range: 7, radius: 0.2f, towards: new(0, -1, -0.3f), cone: 130);
        }

        foreach (var x in Paths.Spread(43.4f, 51.6f, 14))
            using (level.In(room, x, 42.3f))
                level.Use(Palette.Oak.Shaded(0.45f)).Box(new(0, 0.012f, 0), new(0.2f, 0.03f, 1.3f));
        // The rails lie 0.4 to either side of the sleepers' line at z = 42.3 and run from 43.3 to
        // 51.7, a little past the ends of their row.
        foreach (var z in (float[])[41.9f, 42.7f])
            using (level.In(room, 47.5f, z))
                level.Use(Palette.Steel).Box(new(0, 0.045f, 0), new(8.4f, 0.05f, 0.06f));
        foreach (var x in Paths.Spread(43, 51.6f, 4))
        foreach (var z in (float[])[38.15f, 45.85f])
            using (level.In(room, x, z))
                level
                    .Use(Palette.Oak.Shaded(0.6f))
                    .Box(new(0, room.Height / 2, 0), new(0.22f, room.Height, 0.22f), 0.02f);
        // The same spread as for the posts puts a beam over each pair. At 7.9 long round z = 42 it
        // covers both posts, at 38.15 and 45.85.
        foreach (var x in Paths.Spread(43, 51.6f, 4))
            using (level.In(room, x, 42, room.Height - 0.16f))
                level.Use(Palette.Oak.Shaded(0.5f)).Box(default, new(0.24f, 0.26f, 7.9f), 0.02f);
        using (level.In(room, 51, 38.9f))
            level.Heap(new Fit(1.6f, 0.9f, 1.4f, iron, new SeededRandom(4)), Palette.Granite);
        using (level.OnWall(room, Side.East, 43.6f, 1.8f))
            level.Notice(
                1.5f,
                Palette.Plain(0xD8A830, 0.5f),
                Palette.Rubber,
                "ORE LIFT",
                "NOT FOR PERSONS, GOLD OR PERSONS WITH GOLD"
            );
    }

    /// <summary>A stove, a kettle and whatever keeps a night shift awake.</summary>
    private static void Offices(LevelBuilder level, PlanRoom room)
    {
        // Where the stove stands in each of the three rooms that Room sends here; the last arm is
        // the lockers.
        var (x, z) = room.Id switch
        {
            "gatehouse" => (8.8f, 1.3f),
            "shift" => (37.3f, 1.1f),
            _ => (47.3f, 8.5f),
        };
        using (level.In(room, x, z))
        {
            // The outline gives radius and height by turns and is spun round the middle: a drum of
            // radius 0.3 with its top at 0.97. The kettle further down starts at 0.98 and so
            // stands on it.
            level
                .Use(Palette.Iron)
                .Lathe(Outlines.Of(0, 0.12f, 0.26f, 0.12f, 0.3f, 0.3f, 0.3f, 0.85f, 0.22f, 0.95f, 0, 0.97f), 14);
            level.Tube([new(0, 0.95f, 0), new(0, room.Height, 0)], 0.075f, 10, caps: false);
            level.Solid(new(-0.3f, 0, -0.3f), new(0.3f, 1, 0.3f), Surface.Metal);
            // Each turn of Around rotates the space by a quarter, so one box drawn off the middle
            // becomes four feet.
            foreach (var _ in level.Around(4))
                level.Box(new(0.18f, 0.06f, 0.18f), new(0.05f, 0.12f, 0.05f));
            // Fire door and glow are turned towards the room, one way in the gatehouse and the
            // other way elsewhere. The door sits at -0.306, just outside the drum.
            using var front = level.At(0, 0, 0, yaw: room.Id == "gatehouse" ? -40 : 40);
            level.Use(Palette.Glow(0xFF8A30, 5)).Picture(new(0, 0.5f, -0.306f), new(0.24f, 0.14f));
            level.Light(new(0, 0.6f, -0.75f), 0xFF9040, 5, range: 5, radius: 0.2f);
            level
                .Use(Palette.Plain(0x3C5A6A, 0.3f))
                .Lathe(Outlines.Of(0, 0.98f, 0.11f, 0.98f, 0.1f, 1.1f, 0.03f, 1.16f, 0, 1.18f), 12);
        }

        var cloth = Palette.Cloth.Tinted(0x4A4A3C);
        foreach (var desk in room.Solids.Where(solid => solid.Kind == "desk"))
            using (level.In(room, desk.Bounds.Center.X, desk.Bounds.Center.Z + 0.3f))
                level.Runner(3, 2.8f, cloth, Palette.Cloth.Tinted(0x7A6C50));
    }

    /// <summary>Timber frames that follow the stairs up to the night, a lamp on every second.</summary>
    private static void TimberProps(LevelBuilder level, PlanRoom room)
    {
        var wood = Palette.Oak.Shaded(0.7f);
        foreach (var (i, x) in Paths.Spread(room.Bounds.Min.X, room.Bounds.Max.X, 8).Index())
        {
            // The ground is asked for at each frame's x, so the frames climb with the stairs and
            // everything in them is measured from the step below.
            using var frame = level.At(
                x,
                room.GroundAt(new(x, room.Floor, room.Bounds.Center.Z)),
                room.Bounds.Center.Z
            );
            foreach (var side in (float[])[-2.36f, 2.36f])
            {
                // The posts run from 1 m below the ground to 3.2. The part below keeps their feet
                // from hanging in the air where the stairs fall away, and the top ends inside the
                // cross beam.
                level.Use(wood).Box(new(0, 1.1f, side), new(0.24f, 4.2f, 0.24f), 0.03f);
                // The brace leans in to 0.72 of the post's distance, from 2.36 to about 1.7, and
                // meets the beam from below.
                level.Beam(new(0, 2.5f, side), new(0, 3.15f, side * 0.72f), new(0.14f, 0.14f), 0.02f);
            }

            level.Use(wood.Shaded(0.85f)).Box(new(0, 3.25f, 0), new(0.28f, 0.28f, 5), 0.03f);
            // Frames 0, 2, 4 and 6 carry lamps. On continue the frame's shift is given back as
            // usual.
            if (i % 2 == 1)
                continue;

            foreach (var side in (float[])[-2.2f, 2.2f])
                using (level.Shadowless())
                {
                    level.Use(Palette.Glow(0xFFA858, 6)).Ellipsoid(new(0, 2.2f, side), new(0.06f, 0.1f, 0.06f), 8);
                    level.Use(Palette.Iron).Cylinder(new(0, 2.3f, side), new(0, 2.36f, side), 0.08f, 8);
                    level.Light(new(0, 2.2f, side * 0.82f), 0xFFA858, 7, range: 8, radius: 0.15f, halo: 0.45f);
                }
        }
    }

    /// <summary>A dial as large as a door reads the weight on the plug, and a white line leads round each pump.</summary>
    private static void PumpRoom(LevelBuilder level, PlanRoom room)
    {
        using (level.OnWall(room, Side.North, room.Bounds.Center.X + 1.6f, 2.5f))
        {
            level.Use(Palette.Brass).Cylinder(default, new(0, 0, -0.1f), 0.78f, 28, 0.03f);
            // The dial is built in thin layers before the brass, whose face is at -0.1: paper at
            // -0.105, ticks and letters 4 mm before it, the hand 1 cm. Layers at the same depth
            // would flicker through each other.
            using var dial = level.At(0, 0, -0.105f);
            level.Use(Palette.Paper).Flat(Outlines.Circle(0.7f, 28));
            level.Use(Palette.Iron);
            // One tick is drawn upright at 0.6 from the middle, and the roll carries it round the
            // dial.
            foreach (var tick in Paths.Spread(-130, 130, 11))
                using (level.At(0, 0, -0.004f, roll: tick))
                    level.Picture(new(0, 0.6f, 0), new(0.025f, 0.12f));
            using (level.At(0, -0.32f, -0.004f))
                level.Text("PLUG  90 T", 0.12f, typeface: Typeface.Sans);
            // The hand is drawn at a fixed angle; nothing here ties it to the valves.
            using (level.At(0, 0, -0.01f, roll: -62))
                level.Use(Palette.Plain(0x8A1C14)).Flat(Outlines.Of(-0.03f, -0.12f, 0.03f, -0.12f, 0, 0.58f));
        }

        if (room.Id == "pumpwest")
        {
            // The old way down.
            using (level.OnWall(room, Side.North, 4))
            {
                // The hole is a black box 8 mm high with a painted frame round it, so the floor
                // beneath stays closed and can be walked on.
                GranitevaultStone.Rungs(level, 0, 1.5f);
                level.Use(Palette.Plain(0x020304)).Box(new(0, 0.004f, -0.4f), new(0.8f, 0.008f, 0.64f));
                using (level.At(0, 0.02f, -0.4f, pitch: 90))
                    level.Use(Palette.Plain(0xD8A028, 0.5f)).Frame(new Rect(-0.45f, -0.37f, 0.9f, 0.74f), 0.07f);
            }

            using (level.OnWall(room, Side.North, 5.05f, 1.7f))
                level.Notice(0.9f, Palette.Paper, Palette.Plain(0x3C4A54), "OLD DRAIN", "MIND YOUR HEAD");
        }

        foreach (var pump in room.Solids.Where(solid => solid.Kind == "pump"))
            using (level.Under(room, pump.Bounds.Center.X, pump.Bounds.Center.Z))
                level.Pendant(0.9f, 0xFFDCA8, 15);

        // The shift to (0, 0) changes the height alone: x and z stay those of the level, which
        // lets the bounds of pumps and room be used as they are. It lasts to the end of the
        // method.
        using var floor = level.In(room, 0, 0, 0.004f);
        foreach (var pump in room.Solids.Where(solid => solid.Kind == "pump"))
        {
            // The line runs 0.45 outside the pump. Its four strips are 0.1 wide and lie inwards
            // from that edge; they share the corners, which does not show as they have one colour.
            var box = pump.Bounds.Expanded(0.45f);
            level.RoadPaint(Rect.Between(new(box.Min.X, box.Min.Z), new(box.Max.X, box.Min.Z + 0.1f)), 0xD8DCE0);
            level.RoadPaint(Rect.Between(new(box.Min.X, box.Max.Z - 0.1f), new(box.Max.X, box.Max.Z)), 0xD8DCE0);
            level.RoadPaint(Rect.Between(new(box.Min.X, box.Min.Z), new(box.Min.X + 0.1f, box.Max.Z)), 0xD8DCE0);
            level.RoadPaint(Rect.Between(new(box.Max.X - 0.1f, box.Min.Z), new(box.Max.X, box.Max.Z)), 0xD8DCE0);
        }

        // Two pipes run the length of the room near the wall at its lowest z. Their height is
        // given without the room's floor, because the shift above already starts from it.
        foreach (var (z, radius) in (List<(float, float)>)[(0.35f, 0.16f), (0.75f, 0.11f)])
            level
                .Use(Palette.Plain(0x5A7078, 0.4f))
                .Cylinder(
                    new(room.Bounds.Min.X, room.Height - 0.5f, room.Bounds.Min.Z + z),
                    new(room.Bounds.Max.X, room.Height - 0.5f, room.Bounds.Min.Z + z),
                    radius,
                    12
                );
    }
}
