/*
 * Dresses the staff's rooms. Draw is the way in: it hangs the general ceiling lamps, then picks
 * one method by the room's id and hands it the same builder and room. Some rooms are left out of
 * the general light and bring their own. Inside an open frame, coordinates are offsets from a spot
 * on the floor, wall or ceiling; without one they are the level's own, and heights have to start
 * from room.Floor. What looks like chance comes from fixed seeds, so it depends on the order in
 * which numbers are drawn.
 */
using Content.Geometry;
using Content.Materials;
using Engine.Mathematics;

namespace Content.Levels;

/// <summary>The rooms that no customer sees. They are plain, and each has one thing that somebody left there.</summary>
internal static class MarketrowStaff
{
    public static void Draw(LevelBuilder level, PlanRoom room)
    {
        Light(level, room);
        // The ids have to match those of the plan exactly. An id without an entry is no error: it
        // gets the empty method at the end, and the room keeps only its general light.
        Action<LevelBuilder, PlanRoom> dress = room.Id switch
        {
            "washroom" => Washroom,
            "stairhall" => StaffStair,
            "security" => CameraRoom,
            "staffpass" => MarketrowPassages.StaffWay,
            "passwest" => MarketrowPassages.West,
            "passeast" => MarketrowPassages.East,
            "archive" => Archive,
            "plant" => BoilerRoom,
            "kitchen" => Kitchen,
            "upper" => MarketrowPassages.Upper,
            "exchange" => Exchange,
            _ => (_, _) => { },
        };
        dress(level, room);
    }

    private static void Light(LevelBuilder level, PlanRoom room)
    {
        var (area, height) = (room.Area, room.Height);
        // These rooms and the passages hang their own lamps, and would be lit twice without this.
        // A room that gets lamps in its own method may have to join the list.
        if (room.Id is "security" or "plant" or "archive" or "washroom" || MarketrowDressing.IsPassage(room))
            return;

        // A grid with one lamp for about every 4.4 each way, and at least one: 8 by 5 gives two by
        // one. Area.Height is the depth along z, while the height taken above is that of the
        // ceiling and chooses the kind of lamp.
        foreach (var x in Paths.Spread(area.X, area.Max.X, Math.Max(1, (int)MathF.Round(area.Width / 4.4f))))
        foreach (var z in Paths.Spread(area.Y, area.Max.Y, Math.Max(1, (int)MathF.Round(area.Height / 4.4f))))
            using (level.Under(room, x, z))
                if (height > 5)
                    level.Pendant(2.6f, Palette.WarmLight, 9);
                else
                    level.CeilingBowl(room.Id == "exchange" ? 0.7f : 2.4f);
    }

    /// <summary>White light on whoever looks into the mirror; the rest of the room lives from it.</summary>
    private static void Washroom(LevelBuilder level, PlanRoom room)
    {
        using (level.OnWall(room, Side.North, -13.2f, 2.34f))
        {
            // Lasts to the end of this block, so the fitting throws no shadow from the two lights
            // close before it, while the things after the block are drawn as usual.
            using var body = level.Shadowless();
            level.Use(Palette.Chrome).Box(new(0, 0, -0.05f), new(2.2f, 0.08f, 0.1f), 0.015f);
            level.Use(Palette.Glow(0xF0F4F0, 3)).Tube([new(-1.05f, -0.02f, -0.12f), new(1.05f, -0.02f, -0.12f)], 0.03f);
            // Two lights stand for the long tube. They hang 0.38 in front of it, so that they do
            // not sit inside the fitting.
            foreach (var x in (float[])[-0.6f, 0.6f])
                level.Light(new(x, -0.1f, -0.5f), 0xF0F4F0, 2.1f, range: 7, radius: 0.5f);
        }

        using (level.Under(room, -16.2f, 3.4f))
            level.CeilingBowl(1.8f);
        // A light without a fitting, at the frame's own origin 2.9 above the floor; it only fills
        // in warmth.
        using (level.In(room, -13, 1.7f, 2.9f))
            level.Light(default, Palette.WarmLight, 1.6f, range: 4, radius: 0.4f);
        using (level.OnWall(room, Side.West, 1.4f, 1.7f))
            level.Notice(0.9f, Palette.Paper, Palette.Plain(0x2E5068), "WASH YOUR HANDS", "OF WHAT, IS YOUR AFFAIR");
        using (level.In(room, -10.4f, 4.3f))
            level.Palm(1.5f, 2);
        using (level.OnWall(room, Side.North, -15.1f, 1.55f))
            TowelRoll(level);

        // One tap drips, and somebody has put a bucket there instead of a washer.
        using (level.In(room, -13.9f, 3.95f))
        {
            // The puddle is 4 mm thick and 0.36 in radius, so it shows well beyond the bucket,
            // which is 0.15 at its widest.
            level.Use(Palette.Plain(0x9CB0B4, 0.05f)).Cylinder(default, new(0, 0.004f, 0), 0.36f, 20);
            // The outline is pairs of radius and height: from the middle of the bottom, up the
            // outside to the rim at 0.26, then in and down to 0.2. It closes there at the axis,
            // which leaves a level surface 6 cm below the rim.
            level
                .Use(Palette.Steel)
                .Lathe(Outlines.Of(0, 0.01f, 0.11f, 0.01f, 0.15f, 0.26f, 0.14f, 0.26f, 0.12f, 0.2f, 0, 0.2f), 16);
        }

        // This frame and the coat's inside it stay open to the end of the method, so anything
        // added after them would be placed from the hook. New things belong above.
        using var hook = level.OnWall(room, Side.North, -11.4f, 1.75f);
        level.Use(Palette.Brass).Box(new(0, 0, -0.05f), new(0.4f, 0.05f, 0.08f), 0.01f);
        using var coat = level.At(0, -0.02f, -0.1f);
        level.Coat(0x8A6A44);
    }

    private static void TowelRoll(LevelBuilder level)
    {
        level.Use(Palette.Plain(0xE8ECE8, 0.25f)).Box(new(0, 0, -0.1f), new(0.4f, 0.3f, 0.2f), 0.03f);
        // Across, u gives a width of 0.3; v rises from -0.62 to -0.12, and the top 3 cm hide in
        // the box, whose bottom is at -0.15. The first sine swells the loop 5 cm into the room
        // halfway up and is nothing at both ends; the second adds folds of 6 mm. It is two-sided
        // because cloth can be seen from behind.
        level
            .Use(Palette.Cloth.Tinted(0xE4E0D4))
            .Sheet(
                8,
                10,
                static (u, v) =>
                    new(
                        0.3f * (u - 0.5f),
                        -0.62f + 0.5f * v,
                        -0.13f - 0.05f * MathF.Sin(v * MathF.PI) + 0.006f * MathF.Sin(u * 20)
                    ),
                twoSided: true
            );
        level.Use(Palette.Plain(0x2E5068, 0.6f)).Picture(new(0, 0.02f, -0.203f), new(0.2f, 0.04f));
    }

    private static void StaffStair(LevelBuilder level, PlanRoom room)
    {
        // Both railings meet at this height, and no frame is open, so they are given in the
        // level's coordinates. The first climbs from 0.78 to 3.75 above the floor while x falls
        // from -11.8 to -15.9; the second runs level along z.
        var landing = room.Floor + 3.75f;
        level.Railing(new(-11.8f, room.Floor + 0.78f, 6.84f), new(-15.9f, landing, 6.84f));
        level.Railing(new(-15.86f, landing, 6.84f), new(-15.86f, landing, 11.4f));
        using (level.OnWall(room, Side.West, 8.8f, 4.7f))
            level.NightPanes(new Rect(-1.5f, 0, 3, 1.9f), 0x34507C, 5, 3, Palette.Walnut);
        using (level.In(room, -15.8f, 11.1f))
            level.Bicycle(0x2C5A44);
        using (level.OnWall(room, Side.North, -11.6f, 2.35f))
            level.Notice(0.8f, Palette.Paper, Palette.Iron, "ROTA", "MON  BRAM", "TUE  BRAM", "WED  NOT BRAM");
        using (level.OnWall(room, Side.East, 8, 2.06f))
            level.Poster(2);
        // The list goes the way the stairs climb, towards smaller x, because the index lifts each
        // picture by 1.02: they hang at 3, 4.02 and 5.04. In another order they would no longer
        // rise with the steps.
        foreach (var (i, x) in ((float[])[-10.9f, -12.5f, -14.1f]).Index())
            using (level.OnWall(room, Side.South, x, 3 + 1.02f * i))
                level.Painting(0.8f, 1.05f, 4 + i);
        using (level.OnWall(room, Side.North, -16.2f, 2.6f))
            level.Clock(0.26f);
        // Turned by 90, since a runner lies along z by itself; its 5 of length then follow x.
        using (level.In(room, -12.6f, 8.8f, yaw: 90))
            level.Runner(1.6f, 5, Palette.Cloth.Tinted(0x2A3A44), Palette.Cloth.Tinted(0x7A6A50));
    }

    private static void CameraRoom(LevelBuilder level, PlanRoom room)
    {
        using (level.In(room, -15, 13.4f))
            level.SwivelChair(Palette.Cloth, isTaken: true);
        using (level.OnWall(room, Side.North, -13, 1.8f))
            level.Notice(1, Palette.Plain(0x1C2430), Palette.Plain(0xB8C8D8), "OPENS WITH PATIENCE", "FIVE LETTERS");
        // The general light skips this room, so only this strip and the desk lamp below light it
        // from here.
        using (level.Under(room, -13.4f, 15.4f))
            level.StripLight(0.6f, 0x9CC8F0, 0.6f);

        // His supper, under the only warm lamp.
        using (level.In(room, -13.95f, 12.35f, 0.82f))
        {
            using (level.At(0, 0, 0.05f, yaw: 200))
                level.DeskLamp(1.1f);
            // The paper's underside is 1 mm above the desk frame, and the block on it starts 3 mm
            // above the paper, so no two faces share a plane.
            level.Use(Palette.Paper).Box(new(0.16f, 0.004f, -0.12f), new(0.2f, 0.006f, 0.16f));
            level.Use(Palette.Plain(0xC89A5C, 0.8f)).Box(new(0.16f, 0.03f, -0.12f), new(0.11f, 0.04f, 0.1f), 0.01f);
        }

        using (level.In(room, -14.8f, 14.4f))
            level.Runner(2.4f, 3, Palette.Cloth.Tinted(0x24303C), Palette.Cloth.Tinted(0x5A5A50));
        using (level.OnWall(room, Side.East, 13.6f))
            level.UmbrellaStand();
    }

    /// <summary>What has been kept since 1928, and what nobody dares to throw away.</summary>
    private static void Archive(LevelBuilder level, PlanRoom room)
    {
        // Six signs: each of the three rows has one at either end, 2.02 from the middle at z 23.4.
        // The far ones are turned by 180, so that each can be read by whoever comes from its own
        // end.
        foreach (var (letter, x) in (List<(string, float)>)[("A-F", 6.35f), ("G-N", 9.35f), ("O-Z", 12.35f)])
        foreach (var (z, yaw) in (List<(float, float)>)[(21.38f, 0), (25.42f, 180)])
            using (level.In(room, x, z, 1.75f, yaw))
                level.Notice(0.5f, Palette.Plain(0x1C2430), Palette.Plain(0xE8D8A8), letter);
        // The two runners lie at x 7.85 and 10.85, halfway between the rows at 6.35, 9.35 and
        // 12.35. If the rows move, the runners have to move too.
        using (level.In(room, 7.85f, 23.4f))
            level.Runner(1, 5.4f, Palette.Cloth.Tinted(0x2A3A44), Palette.Cloth.Tinted(0x7A6A50));
        using (level.In(room, 10.85f, 23.4f))
            level.Runner(1, 5.4f, Palette.Cloth.Tinted(0x2A3A44), Palette.Cloth.Tinted(0x7A6A50));
        using (level.In(room, 13.05f, 24.9f, yaw: 90))
        using (level.At(0, 0, -0.05f))
            level.Ladder(2.2f);
        using (level.OnWall(room, Side.North, 9.3f))
            level.LeaningPictures(4, 9);
        using (level.In(room, 15.6f, 22.6f, yaw: -12))
            level.SwivelChair(Palette.Leather.Tinted(0x2C4A3A));
        using (level.In(room, 15.2f, 21.6f, 0.85f))
            for (var i = 0; i < 6; i++)
                using (level.At(-0.1f, 0.05f * i, 0, yaw: 17 * i % 11))
                    level
                        .Use(Palette.Plain(i % 2 == 0 ? 0x6A2424u : 0x24384Eu, 0.6f))
                        .Box(new(0, 0.025f, 0), new(0.24f, 0.046f, 0.32f), 0.004f);
        // The general light skips the archive, so its light comes from these and the desk lamp.
        // The two in the middle hang over the aisles.
        foreach (var x in (float[])[4.6f, 7.9f, 10.9f, 14.6f])
            using (level.Under(room, x, 23.4f))
                level.Pendant(0.6f, 0xFFE4C0, 5);
        using (level.In(room, 15.6f, 21.6f, 0.85f))
            level.DeskLamp(0.5f);
        // The last number differs for each case, 30 to 32, so that three neighbours do not ask for
        // the same one.
        foreach (var (i, z) in ((float[])[21, 23.4f, 25.8f]).Index())
            using (level.OnWall(room, Side.East, z))
                level.Bookcase(2.2f, 2.5f, 30 + i);
        using (level.In(room, 4.2f, 26.3f))
        {
            // Drawn and made solid from one measure: the cartons are stacked inside it, and one
            // solid box spans its corners. A change of size here reaches both, as long as both
            // calls stay in this frame.
            var pile = new Fit(
                1.4f,
                1,
                0.9f,
                new(Palette.Oak, Surface.Wood, Palette.Oak, Palette.Oak, Palette.Oak),
                new SeededRandom(5)
            );
            level.Stack(pile, new(0.6f, 0.42f, 0.6f), level.Carton);
            level.Solid(pile.Min, pile.Max, Surface.Wood);
        }
    }

    private static void BoilerRoom(LevelBuilder level, PlanRoom room)
    {
        // Hung by hand, because the general light leaves this room out.
        foreach (var (x, z) in (List<(float, float)>)[(9.4f, 28.8f), (14.6f, 29), (14.6f, 35), (9, 34.4f)])
            using (level.Under(room, x, z))
                level.Pendant(0.4f, 0xFFB070, 9);
        // No frame is open, so the pipes take the level's coordinates and count their height from
        // the floor. The first two are 0.4 apart with radii of 0.14 and 0.1, which leaves 0.16
        // between them.
        foreach (var (z, radius) in (List<(float, float)>)[(29.2f, 0.14f), (29.6f, 0.1f), (34.6f, 0.12f)])
            level
                .Use(Palette.Plain(0x8A3A2C, 0.4f))
                .Cylinder(new(6.2f, room.Floor + 3, z), new(17.2f, room.Floor + 3, z), radius, 8);
        using (level.OnWall(room, Side.West, 33, 1.8f))
            level.Notice(1, Palette.Plain(0xE0B040), Palette.Rubber, "HOT", "ALL OF IT");
        using (level.OnWall(room, Side.West, 30.2f))
        using (level.At(0, 0, -0.7f))
            level.Heap(
                new Fit(
                    2.2f,
                    0.8f,
                    1.2f,
                    new(Palette.Oak, Surface.Wood, Palette.Oak, Palette.Oak, Palette.Oak),
                    new SeededRandom(3)
                ),
                Palette.Plain(0x1C1E22, 0.4f)
            );
    }

    private static void Kitchen(LevelBuilder level, PlanRoom room)
    {
        // The two strings cross over the table, in the middle at x -13.4, z 14.3. Their ends are
        // equally high, so the last number differs to keep them from running through each other
        // there.
        level.Bunting(new(-17, room.Floor + 2.7f, 12.4f), new(-9.8f, room.Floor + 2.7f, 16.2f), 0.35f);
        level.Bunting(new(-17, room.Floor + 2.7f, 16.2f), new(-9.8f, room.Floor + 2.7f, 12.4f), 0.3f);
        using (level.OnWall(room, Side.West, 15.3f, 1.6f))
            level.CupShelf(1.8f, 4);
        using (level.OnWall(room, Side.West, 13, 1.1f))
        {
            level.NightPanes(new Rect(-0.6f, 0, 1.2f, 1.3f), 0x34507C, 2, 2, Palette.Walnut);
            level.Light(new(0, 0.7f, -0.4f), 0x88A8E8, 2.4f, range: 5, radius: 0.4f);
        }

        // The cloth's frame is 1 cm above the 0.85 used for the table elsewhere, and the cloth is
        // 8 mm thick. Plates and cups therefore start at 0.008, on top of it.
        using (level.In(room, -13.4f, 14.2f, 0.86f))
        {
            level.Use(Palette.Cloth.Tinted(0xC8C0AC)).Block(new(-1.05f, 0, -0.62f), new(1.05f, 0.008f, 0.62f));
            foreach (
                var (x, z) in (List<(float, float)>)[(-0.6f, -0.3f), (0.55f, 0.3f), (0.6f, -0.35f), (-0.5f, 0.35f)]
            )
            {
                level.Use(Palette.Plain(0xE8E4D8, 0.2f)).Cylinder(new(x, 0.008f, z), new(x, 0.022f, z), 0.1f, 16);
                // The cup stands 0.16 to the side of its plate. With radii of 0.1 and 0.036 that
                // leaves about 2 cm between them.
                level
                    .Use(Palette.Plain(0x2E5068, 0.2f))
                    .Cylinder(new(x + 0.16f, 0.008f, z), new(x + 0.16f, 0.09f, z), 0.036f, 10);
            }
        }

        using (level.In(room, -13.4f, 14.2f))
            level.Runner(3.4f, 3, Palette.Cloth.Tinted(0x7A3A30), Palette.Cloth.Tinted(0xB89868));
        // This frame is 1 cm lower than the cloth's, so the foot of the cake sits in the cloth and
        // shows no gap.
        using (level.In(room, -13.4f, 14.2f, 0.85f))
        {
            level.Use(Palette.Plain(0xF0D8D0, 0.5f)).Cylinder(default, new(0, 0.12f, 0), 0.16f, 16, 0.02f);
            // The ring lies with its middle at the height of the cake's top, so half of it is sunk
            // in, and it stays inside the edge of 0.16.
            level.Use(Palette.Plain(0xC84A5A, 0.4f)).Torus(new(0, 0.12f, 0), 0.13f, 0.015f, 16, 5);
            level.Use(Palette.Glow(0xFFD080, 6)).Sphere(new(0, 0.2f, 0), 0.012f, 6);
        }

        foreach (var (x, z, yaw) in (List<(float, float, float)>)[(-14, 13.1f, 175), (-12.9f, 15.3f, 10)])
            using (level.In(room, x, z, yaw: yaw))
                level.SwivelChair(Palette.Cloth.Tinted(0x6A5A4A));
        using (level.OnWall(room, Side.East, 14.4f, 1.7f))
            level.Notice(1.1f, Palette.Paper, Palette.Iron, "YOUR MOTHER", "DOES NOT WORK HERE", "YOUR CUPS DO");
    }

    /// <summary>Relays behind small lamps: the lit ones are talking.</summary>
    private static void RelayFace(LevelBuilder level, int seed)
    {
        // Eleven rows of twenty relays, of which 0.28, about 62, are lit, and four in five of
        // those in the first colour. The seed fixes the pattern, so two faces with the same seed
        // would blink alike. A colour is drawn only for a lit lamp, so another chance changes the
        // whole pattern after it.
        var random = new SeededRandom(seed);
        foreach (var y in Paths.Spread(0.15f, 2.15f, 11))
        {
            level.Use(Palette.Plain(0x3A4448, 0.45f)).Box(new(0, y, -0.02f), new(3.8f, 0.15f, 0.03f));
            foreach (var x in Paths.Spread(-1.85f, 1.85f, 20))
            {
                level.Use(Palette.Plain(0xA8885C, 0.5f)).Box(new(x, y, -0.045f), new(0.09f, 0.07f, 0.03f));
                if (random.Value() < 0.28f)
                    level
                        .Use(Palette.Glow(random.Value() < 0.8f ? 0xFFB048u : 0x58E0A0u, 4))
                        .Picture(new(x, y + 0.052f, -0.062f), new(0.022f, 0.022f));
            }
        }

        // One soft light stands for all the small lamps of the face, in place of one for each.
        level.Light(new(0, 1.5f, -0.6f), 0xFFB868, 3, range: 5, radius: 0.8f);
    }

    /// <summary>Cords from line to line, on the long wall. Nobody has sat there since the dials came.</summary>
    private static void Switchboards(LevelBuilder level, PlanRoom room)
    {
        var random = new SeededRandom(12);
        // Open to the end of the method: board, cords and chairs are all offsets from this spot on
        // the west wall.
        using var wall = level.OnWall(room, Side.West, 23.6f);
        level.Use(Palette.Walnut).SolidBlock(new(-2.4f, 0, -0.45f), new(2.4f, 0.8f, 0), Surface.Wood, 0.015f);
        level.Block(new(-2.4f, 0.8f, -0.2f), new(2.4f, 1.9f, 0), 0.015f);
        // The layers go out from the board in steps of 5 mm: its front at -0.2, the dark field at
        // -0.205, the brass holes at -0.21. Moved together, they would flicker or hide each other.
        level.Use(Palette.Plain(0x16181A, 0.4f)).Picture(new(0, 1.35f, -0.205f), new(4.5f, 0.95f));
        foreach (var y in Paths.Spread(0.95f, 1.8f, 7))
        foreach (var x in Paths.Spread(-2.2f, 2.2f, 34))
            level.Use(Palette.Brass).Picture(new(x, y, -0.21f), new(0.03f, 0.03f));
        for (var i = 0; i < 13; i++)
        {
            // Four numbers are drawn for each cord, three here and one below. Their order fixes
            // the look, so an extra draw would rearrange all the cords that follow.
            var (from, high, low) = (random.Range(-2, 2f), random.Range(1.2f, 1.75f), random.Range(0.95f, 1.3f));
            // From 2, a shift of 0.9 would end at 2.9, beyond the field of holes; the limit brings
            // it back to 2.2.
            var end = Math.Clamp(from + random.Range(-0.9f, 0.9f), -2.2f, 2.2f);
            // Hangs 0.28 below the lower end, and either end can be the lower one: with high 1.2
            // and low 1.3 the cord sinks to 0.92.
            var sag = MathF.Min(high, low) - 0.28f;
            // The cord leaves the board at -0.21, comes out to -0.3, hangs at -0.33 halfway and
            // returns the same way, so it never runs flat along the holes. The colours go by turns
            // and draw no number. The ends need no caps, since they meet the board.
            level
                .Use(
                    Palette.Plain(
                        (i % 3) switch
                        {
                            0 => 0x8A2A24u,
                            1 => 0xC8B890u,
                            _ => 0x2E5068u,
                        },
                        0.5f
                    )
                )
                .Tube(
                    Paths.Smooth(
                        Paths.Through(
                            from,
                            high,
                            -0.21f,
                            from,
                            high - 0.02f,
                            -0.3f,
                            (from + end) / 2,
                            sag,
                            -0.33f,
                            end,
                            low - 0.02f,
                            -0.3f,
                            end,
                            low,
                            -0.21f
                        ),
                        5
                    ),
                    0.011f,
                    5,
                    caps: false
                );
        }

        // The chairs are turned by 8 times their place, -9.6 and 9.6 degrees, so they turn
        // opposite ways.
        foreach (var x in (float[])[-1.2f, 1.2f])
            using (level.At(x, 0, -0.95f, yaw: 8 * x))
                level.SwivelChair(Palette.Leather.Tinted(0x3A2C24));
    }

    private static void Exchange(LevelBuilder level, PlanRoom room)
    {
        // Two pairs of faces, a metre apart within a pair and turned opposite ways. The pattern
        // compares with the very numbers of the list, so whoever moves a face has to change both,
        // or it turns by 270. The seed is ten times the place, 79 for 7.9, and so differs for each
        // face.
        foreach (var x in (float[])[7.9f, 8.9f, 10.9f, 11.9f])
            using (level.In(room, x, 24, yaw: x is 7.9f or 10.9f ? 90 : 270))
                RelayFace(level, (int)(10 * x));
        // The trays hang halfway between the faces of each pair, 8.4 between 7.9 and 8.9. At 2.55
        // they clear the top row of relays, which ends below 2.3.
        foreach (var x in (float[])[8.4f, 11.4f])
            using (level.In(room, x, 23.4f, 2.55f))
            {
                level.Use(Palette.DarkSteel).Box(default, new(0.5f, 0.05f, 6.8f), 0.006f);
                // Five cables in three colours by turns. Their undersides are at 0.015 and the
                // tray's top at 0.025, so they sink in by 1 cm and leave no gap.
                foreach (var (i, lane) in Paths.Spread(-0.2f, 0.2f, 5).Index())
                    level
                        .Use(
                            Palette.Plain(
                                (i % 3) switch
                                {
                                    0 => 0x2A2C30u,
                                    1 => 0x6A2424u,
                                    _ => 0x3A5A6Au,
                                },
                                0.5f
                            )
                        )
                        .Tube([new(lane, 0.05f, -3.4f), new(lane, 0.05f, 3.4f)], 0.035f, 6);
            }

        Switchboards(level, room);
        using (level.In(room, 15.2f, 21.4f, 0.85f))
            level.Telephone();
        using (level.OnWall(room, Side.East, 24, 1.8f))
            level.Notice(1.1f, Palette.Plain(0x1C2430), Palette.Plain(0xB8C8D8), "LINE 4", "LISTENS");
    }
}
