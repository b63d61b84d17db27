/*
 * Furnishes the rooms behind the sale: dock, back stair, lift, service way, kitchen, studio,
 * auctioneer's office and catalogue room. Draw hangs the lamps and then branches on the room's id
 * to a method for that room or to a few lines of its own, while OpenCrate is drawn by itself from
 * a Fit. Things are placed by frames: In, OnWall, Under and At move the builder's origin until
 * they are disposed, and nested frames add up. A paint chosen with Use stays in force for the
 * shapes that follow, so the order of calls matters. Random details come from seeded generators or
 * from the Fit's own, and adding a draw changes all that come after it.
 */
using Content.Geometry;
using Content.Materials;
using Engine.Mathematics;

namespace Content.Levels;

/// <summary>Where lots are carried, packed, described and photographed, and nobody bids.</summary>
internal static class CornerholdBackRooms
{
    /// <summary>
    /// The same colour as Cornerhold.StaffDoors, but written out again: change both to keep signs
    /// and doors alike.
    /// </summary>
    private static readonly Paint PlumPaint = Palette.Plain(0x5A3450, 0.6f);

    /// <summary>
    /// A room whose id has no case below still gets its lamps, and nothing else.
    /// </summary>
    public static void Draw(LevelBuilder level, PlanRoom room)
    {
        // The back stair and the lift are left out because BackStair and Packing hang lights of
        // their own.
        if (room.Id is not ("backstair" or "lift"))
            CornerholdSale.Lamps(
                level,
                room,
                room.Id switch
                {
                    "records" => 1.1f,
                    "loading" => 7,
                    _ => 2.8f,
                },
                isWarm: false
            );
        switch (room.Id)
        {
            case "loading":
                using (level.OnWall(room, Side.North, 29, 2.1f))
                    level.Notice(1.8f, Palette.Paper, Palette.Plain(0x5A3450), "GOODS IN", "NO BIDDING HERE");
                Dock(level, room);
                break;
            case "backstair":
                BackStair(level, room);
                break;
            case "lift":
                Packing(level, room);
                break;
            case "service":
                ServiceWay(level, room);
                break;
            case "kitchen":
                Caterers(level, room);
                break;
            case "records":
                Studio(level, room);
                break;
            case "auctioneer":
                using (level.In(room, 31, 3.1f))
                    level.Rug(3.6f, 2.8f);
                using (level.In(room, 31.6f, 3.1f, 0.85f))
                    level.DeskLamp(0.45f);
                using (level.In(room, 31, 4.5f, yaw: 12))
                    level.SwivelChair(Palette.Leather);
                // Index counts from 0, so the east wall gets pictures 1 and 2, and the south wall
                // below takes 0.
                foreach (var (i, z) in ((float[])[2.2f, 5]).Index())
                    CornerholdSale.Picture(level, room, Side.East, z, i + 1);
                CornerholdSale.Picture(level, room, Side.South, 30.6f, 0);
                break;
            case "catalogue":
                Catalogue(level, room);
                foreach (var x in (float[])[13.9f, 18.9f])
                {
                    using (level.In(room, x + 0.62f, 23.1f, 0.85f))
                        level.DeskLamp(0.45f);
                    // The x coordinate doubles as the angle, so the two chairs stand turned by
                    // 13.9 and 18.9 degrees and do not look copied.
                    using (level.In(room, x, 24.5f, yaw: x))
                        level.SwivelChair(Palette.Leather);
                }

                break;
        }
    }

    /// <summary>A porter's hoist hangs in the well: what is too good for the steps goes up on a rope.</summary>
    private static void BackStair(LevelBuilder level, PlanRoom room)
    {
        var ground = 0.3f;
        // These heights are the level's own, while OnWall counts from the room's floor, so the
        // floor is taken off.
        foreach (var (height, x) in (List<(float, float)>)[(-1.2f, 34.6f), (2.6f, 32.4f), (7.2f, 31)])
            using (level.OnWall(room, Side.North, x, height - room.Floor))
                level.YardLamp(0xFFC890, 8);
        foreach (var (height, x) in (List<(float, float)>)[(2.5f, 33.2f), (6.3f, 32.6f)])
            using (level.OnWall(room, Side.South, x, height))
                level.YardLamp(0xFFC890, 8);
        foreach (var (y, z) in (List<(float, float)>)[(5.4f, 9.6f), (5.4f, 12)])
            using (level.OnWall(room, Side.East, z, y - room.Floor))
            {
                level.NightPanes(new Rect(-0.75f, 0, 1.5f, 2), 0x2C4674, 3, 4, Palette.Walnut);
                // Stands for the night sky in the window: halfway up the 2 metre pane, half a
                // metre into the room, and aimed inwards and a little down.
                level.Light(
                    new(0, 1, -0.5f),
                    0x88A8E8,
                    7,
                    range: 8,
                    radius: 0.5f,
                    towards: new(0, -0.4f, -1),
                    cone: 120
                );
            }

        foreach (
            var (words, y, x) in (List<(string, float, float)>)
                [("CELLAR", -1.8f, 32.95f), ("SALE", 1.6f, 32.7f), ("GALLERIES", 6.4f, 32.4f)]
        )
            using (level.OnWall(room, Side.South, x, y - room.Floor))
                level.Use(Palette.Plain(0xE6D8B8)).Text(words, 0.3f, 0.012f, Typeface.Sans, 0.2f);

        Unsold(level, room);

        // Rails round the well; one that slopes would cut the stairs off for whoever walks by the navigation mesh.
        level.Railing(new(33.24f, ground, 9.4f), new(33.24f, ground, 12.6f));
        level.Railing(new(31.5f, ground, 12.64f), new(33.2f, ground, 12.64f));
        // The first of these falls from 0.3 to -3.5 over 5 metres, the second climbs to 4.75 over
        // 5.35. They are drawn without becoming solid, unlike the level rails above.
        using (level.Intangible())
        {
            level.Railing(new(33.86f, ground, 7.9f), new(33.86f, -3.5f, 12.9f));
            level.Railing(new(31.46f, ground, 7.95f), new(31.46f, 4.75f, 13.3f));
        }

        // This frame and the load's below last to the end of the method, so whatever is added
        // after them is placed relative to the hoist.
        using var well = level.At(33.56f, 0, 11.4f);
        level.Use(Palette.DarkSteel).Box(new(0, 7.7f, 0), new(0.14f, 0.2f, 4.6f), 0.01f);
        level.Use(Palette.Iron).Cylinder(new(-0.04f, 7.4f, 0), new(0.04f, 7.4f, 0), 0.16f, 14);
        level.Use(Palette.Cloth.Tinted(0xA88C5C));
        // The ropes leave the drum 0.3 apart and close to 0.06 at the bottom, where the sling
        // spreads out again.
        foreach (var z in (float[])[-0.15f, 0.15f])
            level.Tube([new(0, 7.4f, z), new(0, 2.45f, z * 0.2f)], 0.012f, 5, caps: false);
        foreach (var z in (float[])[-0.62f, 0.62f])
            level.Tube([new(0, 2.45f, 0), new(0, 1.75f, z)], 0.01f, 5, caps: false);
        // Everything meets by number: the crate's underside at 1.05 plus its height of 0.7 gives
        // 1.75, where the sling ends. The quarter turn lays its 1.25 width along z, so the sling's
        // ends at 0.62 reach its edges. Change the crate's size and the sling must follow.
        using var load = level.At(0, 1.05f, 0, yaw: 90);
        level.Crate(
            new Fit(
                1.25f,
                0.7f,
                0.6f,
                new(Palette.Oak, Surface.Wood, Palette.Oak, Palette.Oak, Palette.Oak),
                new SeededRandom(7)
            )
        );
    }

    /// <summary>What nobody bid for hangs where only porters see it, as high as a ladder reached.</summary>
    private static void Unsold(LevelBuilder level, PlanRoom room)
    {
        // The first number picks the picture and also its tilt: those that leave 2 when divided by
        // 3 hang 2.5 degrees askew (2 and 5), other odd ones -0.8 (1, 3, 7 and 21), and the rest
        // straight.
        foreach (
            var (which, z, y, width, height) in (List<(int, float, float, float, float)>)
                [
                    (4, 11.9f, 1.7f, 1.1f, 1.5f),
                    (1, 10.5f, 1.45f, 1.2f, 0.85f),
                    (6, 9.1f, 1.75f, 0.95f, 1.3f),
                    (5, 10.5f, 2.6f, 0.85f, 1.1f),
                    (2, 11.85f, 3.05f, 1.3f, 0.9f),
                    (0, 9.2f, 3.15f, 1.2f, 0.85f),
                    (3, 10.5f, 3.85f, 0.95f, 0.75f),
                    (7, 8.1f, 2.3f, 0.6f, 0.8f),
                    (21, 13, 2.4f, 0.6f, 0.8f),
                ]
        )
            using (level.OnWall(room, Side.East, z, y - room.Floor))
            using (level.At(default, roll: which % 3 == 2 ? 2.5f : -0.8f * (which % 2)))
                level.Painting(width, height, which);
        // The picture lamp hangs above the highest picture. It casts no shadow, or its bar and
        // brackets would darken the wall that it lights.
        using (level.OnWall(room, Side.East, 10.5f, 4.75f - room.Floor))
        using (level.Shadowless())
        {
            level.Use(Palette.Brass).Cylinder(new(-1.1f, 0, -0.55f), new(1.1f, 0, -0.55f), 0.045f, 10);
            foreach (var x in (float[])[-0.9f, 0.9f])
                level.Tube([new(x, 0.1f, 0), new(x, 0, -0.55f)], 0.014f, 5);
            level.Use(Palette.Glow(0xFFDCA8, 5)).Box(new(0, -0.045f, -0.53f), new(2, 0.02f, 0.05f));
            // The light itself sits 1.3 out from the wall, well beyond the bar at 0.55, so that
            // its downward cone of 130 degrees spreads over the whole group.
            level.Light(
                new(0, -0.1f, -1.3f),
                0xFFD8A4,
                15,
                range: 9,
                radius: 0.3f,
                towards: new(0, -1, 0.1f),
                cone: 130,
                halo: 0.5f
            );
        }
    }

    private static void Packing(LevelBuilder level, PlanRoom room)
    {
        // One pendant on either side of the packing table's middle at x 32.7.
        foreach (var (x, strength) in (List<(float, float)>)[(32.1f, 3.6f), (33.4f, 3.6f)])
            using (level.Under(room, x, 16.9f))
                level.Pendant(1, 0xFFDDB0, strength);
        using (level.Under(room, 31, 15.2f))
            level.Pendant(0.4f, 0xFFDDB0, 2);
        // The frame is raised to the table's top, 1 metre above the floor, so heights inside it
        // count from there.
        using (level.In(room, 32.7f, 16.9f, 1))
        {
            // Pitched by 90 degrees, the painting lies flat on the table.
            using (level.At(-0.5f, 0.04f, 0.05f, yaw: 12, pitch: 90))
                level.Painting(0.9f, 0.6f, 1);
            level.Use(Palette.Plain(0x9C7A50, 0.8f)).Tube([new(0.75f, 0.1f, -0.4f), new(0.75f, 0.1f, 0.4f)], 0.09f, 12);
            level.Use(Palette.Paper).Lathe(Outlines.Of(0, 0, 0.06f, 0, 0.03f, 0.12f, 0, 0.12f), 10);
            using (level.At(0.25f, 0, 0.28f))
                level.Vase(0.34f, 0xE4E0D4, 0x2C4A7A);
        }

        using (level.In(room, 32.7f, 15.8f))
            level.Straw(1.5f, 4);
        using (level.OnWall(room, Side.South, 33.3f))
            level.LeaningPictures(4, 3);
        using (level.OnWall(room, Side.East, 18.6f))
            level.RolledCarpets(4, 2);
        using (level.OnWall(room, Side.North, 33.2f))
            level.Barrow();
        using (level.OnWall(room, Side.East, 16.6f, 2))
            level.Notice(1.3f, Palette.Paper, PlumPaint, "THIS WAY UP", "IF IN DOUBT, ASK IT");
    }

    private static void ServiceWay(LevelBuilder level, PlanRoom room)
    {
        using (level.In(room, 27.9f, 13.5f))
            level.Runner(1.2f, 11.4f, Palette.Cloth.Tinted(0x3A3038), Palette.Cloth.Tinted(0x6A5A4C));
        // The signs point opposite ways: the dock's things stand from about z 21 on, past the DOCK
        // sign at 17.4.
        using (level.OnWall(room, Side.West, 11.6f, 2))
            level.Signpost("SALE", pointsLeft: true, PlumPaint, 0.22f);
        using (level.OnWall(room, Side.West, 17.4f, 2))
            level.Signpost("DOCK", pointsLeft: false, PlumPaint, 0.22f);
        using (level.OnWall(room, Side.West, 14.4f))
            level.LeaningPictures(3, 8);
        // No frame is open here, so the pipes use the level's own coordinates and must add the
        // room's floor themselves. Their centres are 0.2 apart and their radii add up to 0.115, so
        // they do not touch.
        foreach (var (x, radius) in (List<(float, float)>)[(29.1f, 0.07f), (28.9f, 0.045f)])
            level
                .Use(Palette.Plain(0x7A6A58, 0.45f))
                .Cylinder(new(x, room.Floor + 2.95f, 7.3f), new(x, room.Floor + 2.95f, 19.7f), radius, 9);
    }

    private static void Caterers(LevelBuilder level, PlanRoom room)
    {
        // The pans hang midway between the two pendants at 24.9 and 26.7.
        using (level.Under(room, 25.8f, 3.4f))
            level.Pans(3, 0.75f, 5);
        level.Light(new(31.2f, room.Floor + 1.5f, 1.5f), 0xFF9C50, 6, range: 6, radius: 0.4f);
        foreach (var x in (float[])[24.9f, 26.7f])
            using (level.Under(room, x, 3.4f))
                level.Pendant(0.9f, 0xFFE4C0, 4);
        using (level.OnWall(room, Side.North, 21.9f))
            CornerholdCellar.Hatch(level);
        using (level.OnWall(room, Side.North, 25.2f, 2))
            level.Notice(
                1.4f,
                Palette.Paper,
                PlumPaint,
                "TRAYS GO OUT FULL",
                "AND COME BACK THAT WAY IF IT IS THE EEL"
            );
    }

    private static void Dock(LevelBuilder level, PlanRoom room)
    {
        using (level.OnWall(room, Side.South, 31.4f))
            level.LeaningPictures(5, 11);
        using (level.OnWall(room, Side.West, 22.4f))
            level.Barrow(0x7A2C50);
        using (level.OnWall(room, Side.North, 30.9f))
            level.RolledCarpets(3, 6);
        // A frame at x 0 and z 0 keeps the level's own coordinates and only lifts the paint 4
        // millimetres, so that it does not flicker against the floor.
        using (level.In(room, 0, 0, 0.004f))
            foreach (var z in (float[])[21.7f, 24.3f])
                level.RoadPaint(new Rect(31.2f, z, 4.2f, 0.1f), 0xD8A028);
        using (level.In(room, 31, 23.4f))
            level.Straw(1.6f, 9);
        level.Light(new(34.4f, room.Floor + 2.9f, 23), 0xFFDDB0, 9, range: 7, towards: new(-0.25f, -1, 0), cone: 120);
    }

    /// <summary>One side is off, and a marble lady looks out of her straw to see where she has been sold to.</summary>
    public static void OpenCrate(LevelBuilder level, Fit fit)
    {
        // The crate's sides rise to 0.62 of the height it may fill; the rest is left for the
        // figure that looks out.
        var (rim, boards) = (fit.Height * 0.62f, Palette.Oak);
        level.Use(boards.Shaded(0.7f)).Block(fit.Min, fit.Max with { Y = 0.14f }, 0.01f);
        foreach (var (width, face) in level.Flanks(fit.Width - 0.04f, fit.Depth - 0.04f))
        {
            // Face 0 is the open side: two boards up to half the rim, where the other faces have
            // four up to the whole of it.
            foreach (var y in Paths.Spread(0.14f, face == 0 ? rim * 0.5f : rim, face == 0 ? 2 : 4))
                level
                    .Use(boards.Shaded(fit.Random.Range(0.8f, 1.05f)))
                    .Box(new(0, y, 0), new(width, rim / 4 - 0.04f, 0.035f), 0.006f);
            // BothSides mirrors the frame itself, so the loop variable goes unread; one post is
            // described and two are drawn.
            foreach (var side in level.BothSides())
                level.Use(boards.Shaded(0.85f)).Box(new(width / 2 - 0.06f, rim / 2, -0.03f), new(0.1f, rim, 0.03f));
        }

        level
            .Use(Palette.Cloth.Tinted(0x9A7C44))
            .Ellipsoid(new(0, rim * 0.3f, 0), new(fit.Width * 0.47f, rim * 0.36f, fit.Depth * 0.46f), 14);
        for (var i = 0; i < 60; i++)
        {
            // Stalks lie in a ring between 0.25 and 0.42 of the crate's size from its middle,
            // within its walls at 0.5 and clear of the figure.
            var way = Outlines.Direction(fit.Random.Range(0f, 360)) * fit.Random.Range(0.25f, 0.42f);
            using var stalk = level.At(
                way.X * fit.Width,
                rim * 0.52f,
                way.Y * fit.Depth,
                yaw: fit.Random.Range(0f, 360),
                pitch: fit.Random.Range(10f, 80)
            );
            level
                .Use(Palette.Plain(fit.Random.Pick([0xC8A860u, 0xB08C48u, 0xD8C084u])))
                .Box(default, new(0.014f, 0.01f, 0.3f));
        }

        // Her foot, at 0.4 of the rim, is lower than the stalks at 0.52, so she seems to stand in
        // the straw.
        using (level.At(0, rim * 0.4f, 0, yaw: 20))
            CornerholdSale.Figure(level.Use(Palette.WhiteMarble), 1.5f, 1);
        // Aimed at the figure: 2 metres down, the beam has moved 0.4 along x and 1.2 along z,
        // which brings it almost over the crate's middle at a height of 0.9.
        level.Light(
            new(-0.4f, 2.9f, -1.3f),
            0xFFF0DC,
            20,
            range: 6,
            radius: 0.1f,
            towards: new(0.2f, -1, 0.6f),
            cone: 46,
            beam: 2.4f
        );
    }

    private static void Catalogue(LevelBuilder level, PlanRoom room)
    {
        using (level.In(room, 16.4f, 23.6f, yaw: 90))
            level.Runner(3, 9, Palette.Cloth.Tinted(0x5A2C44), Palette.Cloth.Tinted(0xA88C5C));
        // The last number counts the volumes in a stack. Each is 0.02 thick and lies 0.022 above
        // the one below, and the remainder by 7 turns them by 0, 4, 1, 5, 2 degrees and so on, an
        // uneven pile without a random generator.
        foreach (
            var (x, z, height) in (List<(float, float, int)>)[(13.3f, 23.5f, 7), (14.4f, 23, 4), (18.3f, 23.4f, 9)]
        )
            for (var i = 0; i < height; i++)
                using (level.In(room, x, z, 0.85f + 0.022f * i, yaw: 11 * i % 7))
                    level
                        .Use(Palette.Plain(i % 3 == 0 ? 0xE2D6C2u : 0x7A2C50u, 0.6f))
                        .Box(new(0, 0.011f, 0), new(0.2f, 0.02f, 0.28f));
        using (level.OnWall(room, Side.North, 19.4f))
        using (level.At(0, 0, -0.6f))
            level.Ladder(2.7f);
        using (level.OnWall(room, Side.South, 13.6f, 2))
            level.Notice(1.7f, Palette.Paper, PlumPaint, "EVERYTHING IS", "ATTRIBUTED TO SOMEBODY");
        using (level.OnWall(room, Side.South, 16.6f))
            level.LeaningPictures(3, 15);
    }

    /// <summary>A plate camera under its black cloth, looking along -z.</summary>
    private static void Tripod(LevelBuilder level)
    {
        foreach (var _ in level.Around(3))
            level.Use(Palette.Walnut).Beam(new(0, 0, 0.38f), new(0, 1.2f, 0.04f), new(0.035f, 0.05f));
        // Back, bellows, front and lens follow each other towards -z and overlap slightly, so no
        // gap shows: the back begins at 0.04 and the bellows reach 0.06. Move one and its
        // neighbours must move too.
        level.Use(Palette.Walnut.Shaded(0.8f)).Box(new(0, 1.38f, 0.1f), new(0.3f, 0.32f, 0.12f), 0.012f);
        level.Use(Palette.Velvet.Tinted(0x1A1A20)).Box(new(0, 1.38f, -0.04f), new(0.22f, 0.24f, 0.2f), 0.02f);
        level.Use(Palette.Walnut).Box(new(0, 1.38f, -0.16f), new(0.26f, 0.28f, 0.05f), 0.01f);
        level.Use(Palette.Brass).Cylinder(new(0, 1.38f, -0.16f), new(0, 1.38f, -0.28f), 0.06f, 14);
        level.Use(Palette.Cloth.Tinted(0x16161A)).Box(new(0, 1.42f, 0.26f), new(0.34f, 0.34f, 0.24f), 0.1f);
    }

    /// <summary>Lots wait on the table for their portraits, and yesterday's dry on a line.</summary>
    private static void Studio(LevelBuilder level, PlanRoom room)
    {
        using (level.In(room, 32.35f, 23.8f))
        {
            level
                .Use(CornerholdDressing.Ivory)
                .SolidBlock(new(-0.22f, 0, -0.22f), new(0.22f, 0.95f, 0.22f), Surface.Wood, 0.02f);
            // The vase stands on top of the pedestal, whose height is the same 0.95.
            using var subject = level.At(0, 0.95f, 0);
            level.Vase(0.6f, 0x2C5A6A, 0xD8B870);
        }

        using (level.In(room, 31.2f, 22.4f, yaw: 70))
            Tripod(level);
        // The lamps stand 2.3 before and behind the pedestal at z 23.8; the test on z picks the
        // angle that turns each back towards it.
        foreach (var z in (float[])[21.5f, 26.1f])
            using (level.In(room, 31.8f, z, yaw: z < 23 ? 35 : 125))
                StudioLamp(level);

        using (level.In(room, 29.5f, 23.9f, 0.85f))
        {
            level.Use(Palette.Cloth.Tinted(0x2A2E38)).Block(new(-0.8f, 0, -0.4f), new(0.8f, 0.005f, 0.4f));
            using (level.At(-0.55f, 0, 0.1f))
                level.Vase(0.38f, 0xE4E0D4, 0x2C4A7A);
            using (level.At(-0.15f, 0, -0.12f))
                level.Vase(0.24f, 0x3C6A50, 0xD8C084);
            // Each print lies 3 millimetres above the last, the first just over the cloth's 5, so
            // overlapping prints never share a plane. The remainder by 40 fans them by 0, 23, 6,
            // 29 and 12 degrees.
            for (var i = 0; i < 5; i++)
                using (level.At(0.28f + 0.02f * i, 0.006f + 0.003f * i, -0.18f, yaw: 23 * i % 40, pitch: 90))
                    level.Use(i % 2 == 0 ? Palette.Paper : Palette.Plain(0x4A4844)).Picture(default, new(0.24f, 0.18f));
        }

        // One generator serves both lines, so the second line's prints depend on how many numbers
        // the first has drawn.
        var random = new SeededRandom(17);
        foreach (var x in (float[])[27.2f, 28.6f])
        {
            // The line sags from 2.95 at its ends to 2.8 in the middle.
            level
                .Use(Palette.Iron)
                .Tube(
                    [
                        new(x, room.Floor + 2.95f, 20.5f),
                        new(x, room.Floor + 2.8f, 23.7f),
                        new(x, room.Floor + 2.95f, 26.9f),
                    ],
                    0.005f,
                    3
                );
            foreach (var z in Paths.Spread(21, 26.5f, 9))
            {
                // A quarter turn sets the print along the line, and up to 14 degrees either way
                // makes it seem to sway.
                using var print = level.In(room, x, z, 2.66f, yaw: 90 + random.Range(-14f, 14f));
                foreach (var _ in level.Around(2))
                {
                    // Paper, photograph and sitter are flat layers 2 millimetres apart, which
                    // keeps their order plain; Around draws them again on the back.
                    level.Use(Palette.Paper).Picture(new(0, 0, -0.002f), new(0.26f, 0.34f));
                    level
                        .Use(Palette.Plain(random.Pick([0x3A3834u, 0x5A544Cu, 0x2A2C34u])))
                        .Picture(new(0, 0.02f, -0.004f), new(0.21f, 0.25f));
                    level
                        .Use(Palette.Plain(0xA89C8C))
                        .Picture(new(0, 0, -0.006f), new(random.Range(0.05f, 0.12f), 0.16f));
                }

                // The peg sits at 2.66 + 0.18 = 2.84, within the heights between which the line
                // sags.
                level.Use(Palette.Oak).Box(new(0, 0.18f, 0), new(0.015f, 0.06f, 0.02f));
            }
        }
    }

    private static void StudioLamp(LevelBuilder level)
    {
        foreach (var _ in level.Around(3))
            level.Use(Palette.Iron).Tube([new(0, 0.02f, 0.4f), new(0, 0.5f, 0)], 0.014f, 5);
        level.Tube([new(0, 0.4f, 0), new(0, 1.95f, 0)], 0.018f, 5);
        // Head and shadow setting both last until the method returns and are then undone, so the
        // caller's frame is as it was.
        using var head = level.At(0, 1.95f, 0, pitch: 12);
        using var body = level.Shadowless();
        // The housing widens from 0.16 to 0.72 and ends at z 0.2; the glowing face lies 0.01 in
        // front of it and the light further out still, at 0.4.
        level
            .Use(Palette.Iron)
            .Loft([
                Outlines.Standing(Outlines.Rectangle(0.16f, 0.16f), -0.12f),
                Outlines.Standing(Outlines.Rectangle(0.72f, 0.72f), 0.2f),
            ]);
        level
            .Use(Palette.Glow(0xFFFAF0, 4))
            .Face(
                Vector3.UnitZ,
                new(-0.34f, -0.34f, 0.21f),
                new(0.34f, -0.34f, 0.21f),
                new(0.34f, 0.34f, 0.21f),
                new(-0.34f, 0.34f, 0.21f)
            );
        level.Light(new(0, 0, 0.4f), 0xFFFAF0, 3.4f, range: 7, radius: 0.3f, towards: Vector3.UnitZ, cone: 110);
    }
}
