/*
 * Draws the cellar rooms and several pieces that stand in them. Draw is the way in for a room: it
 * hands the strongroom to a method of its own, and gives any other room lamps and beams sized from
 * its area before adding what belongs to a single room id. PictureRack, Lots, Barrels and Skiff
 * work apart from that path: each gets a Fit and fills it around the piece's own origin. Positions
 * inside a using over In, Under, OnWall or At count from that frame, so each frame has to close
 * before the next is opened from the room.
 */
using Content.Geometry;
using Content.Materials;
using Engine.Mathematics;

namespace Content.Levels;

/// <summary>Brick, bare lamps and black water.</summary>
internal static class CornerholdCellar
{
    public static void Draw(LevelBuilder level, PlanRoom room)
    {
        if (room.Id == "strongroom")
        {
            Strongroom(level, room);
            return;
        }

        // The area is flat, so its Y and Height run along world z, while room.Height is the way
        // up.
        var area = room.Area;
        // About one lamp for every 4.6 by 5 of floor: a width of 12 gives 12 / 4.6 = 2.6, rounded
        // to 3. Math.Max keeps one lamp in a room so narrow that the division rounds to zero.
        foreach (var x in Paths.Spread(area.X, area.Max.X, Math.Max(1, (int)MathF.Round(area.Width / 4.6f))))
        foreach (var z in Paths.Spread(area.Y, area.Max.Y, Math.Max(1, (int)MathF.Round(area.Height / 5))))
            using (level.Under(room, x, z))
                level.Pendant(0.35f, 0xFFC88C, room.Id == "watergate" ? 9 : 7);
        // Beams span the depth, one for each whole 3.8 of width and at least one. The call asks
        // for one position more and Skip drops the first; a width of 12 asks for 4 and keeps 3.
        // Each is then moved back 1.9, half of 3.8. The box is 0.2 thick and centred 0.1 below the
        // ceiling, so its top just meets it.
        foreach (var x in Paths.Spread(area.X, area.Max.X, Math.Max(1, (int)(area.Width / 3.8f)) + 1).Skip(1))
            using (level.In(room, x - 1.9f, room.Bounds.Center.Z, room.Height - 0.1f))
                level.Use(Palette.Brick.Tinted(0x8A7468)).Box(default, new(0.34f, 0.2f, area.Height));
        // A room whose id has no case here keeps its lamps and beams and gets nothing else.
        switch (room.Id)
        {
            case "switch":
                Coal(level, room);
                using (level.OnWall(room, Side.North, 7.5f, 2.35f))
                    level.YardLamp(0xFFD8A4, 14);
                using (level.OnWall(room, Side.East, 12.6f, 1.8f))
                    level.Notice(1.2f, Palette.Plain(0xE0B040), Palette.Rubber, "MAIN SWITCH", "ASK FIRST");
                break;
            case "lots":
                Store(level, room);
                break;
            case "watergate":
                Gate(level, room);
                using (level.OnWall(room, Side.North, 21.1f, 2.45f))
                    level.YardLamp(0xFFD8A4, 16);
                using (level.OnWall(room, Side.South, 18.6f, 2))
                    level.Notice(1.4f, Palette.Paper, Palette.Plain(0x2E5068), "MIND THE TIDE", "IT DOES NOT MIND YOU");
                break;
        }
    }

    /// <summary>Small, white and bright, so that nothing can be overlooked.</summary>
    private static void Strongroom(LevelBuilder level, PlanRoom room)
    {
        // These are plan coordinates, like the area values in Draw, and not offsets from a corner
        // of the room. If the strongroom moves in the plan, the numbers in this method must move
        // with it.
        foreach (var x in (float[])[12, 16.4f])
        foreach (var z in (float[])[8.6f, 12])
            using (level.Under(room, x, z))
                level.StripLight(1.2f, 0xFFF6EA, 6.5f);
        foreach (var x in (float[])[11.6f, 14.2f, 16.8f])
            using (level.Under(room, x, room.Bounds.Center.Z))
                level.Use(Palette.DarkSteel).Box(new(0, -0.07f, 0), new(0.16f, 0.14f, room.Area.Height), 0.01f);

        // What is dearest lies under a light of its own.
        using (level.Under(room, 14.4f, 10.3f))
        {
            level.Pendant(0.75f, 0xFFEBD0, 6);
            // A cone straight down adds to the pendant's own glow. It starts 0.2 below the 0.75
            // given to the pendant.
            level.Light(new(0, -0.95f, 0), 0xFFEBD0, 7, range: 4, towards: -Vector3.UnitY, cone: 75);
        }

        using (level.OnWall(room, Side.East, 11.4f, 1.85f))
            level.Notice(1.3f, Palette.Plain(0x5E4458, 0.4f), Palette.Paper, "COUNT THE LOTS", "THEN THE VISITORS");
        using (level.OnWall(room, Side.West, 8, 1.3f))
            level.Clock(0.2f);
        using (level.In(room, 17.4f, 12.9f, yaw: 205))
            level.Vase(1.1f, 0xE4E0D4, 0x2C4A7A);
        using (level.In(room, 11.5f, 12.9f, yaw: 150))
            level.Vase(0.8f, 0x2C5A6A, 0xD8C084);
    }

    /// <summary>Paintings on edge, each in its slot.</summary>
    public static void PictureRack(LevelBuilder level, Fit fit)
    {
        // Whole slots only: a rack 2 wide has 2 / 0.17 = 11.8, so 11 on each of its two levels.
        var slots = (int)(fit.Width / 0.17f);
        foreach (var y in (float[])[0, fit.Height * 0.5f, fit.Height - 0.05f])
            level.Use(Palette.Steel).Block(fit.Min with { Y = y }, fit.Max with { Y = y + 0.05f }, 0.008f);
        // The spread is 0.5 wider than the rack at both ends, and Clamp pulls in any upright that
        // lands outside. At 0.03 from the end, an upright 0.05 wide stays 0.005 inside the fit.
        foreach (var x in Paths.Spread(fit.Min.X - 0.5f, fit.Max.X + 0.5f, 5))
            level
                .Use(Palette.Steel)
                .Box(
                    new(Math.Clamp(x, fit.Min.X + 0.03f, fit.Max.X - 0.03f), fit.Height / 2, 0),
                    new(0.05f, fit.Height, fit.Depth),
                    0.008f
                );
        // Both values are the tops of shelves drawn above, whose plates are 0.05 thick, so the
        // pictures stand on them.
        foreach (var foot in (float[])[0.05f, fit.Height * 0.5f + 0.05f])
        foreach (var x in Paths.Spread(fit.Min.X + 0.05f, fit.Max.X - 0.05f, slots))
        {
            // About one slot in five stays empty. An empty slot uses up one random draw and a
            // filled one several, so adding or reordering draws here changes every picture after
            // it.
            if (fit.Random.Value() < 0.2f)
                continue;

            // Measured against half the rack, because there are two levels: in a rack 2 high,
            // pictures are 0.55 to 0.95 tall.
            var height = fit.Random.Range(0.55f, 0.95f) * fit.Height * 0.5f;
            using var slot = level.At(x, foot, fit.Random.Range(-0.04f, 0.06f), roll: fit.Random.Range(-2.5f, 2.5f));
            level
                .Use(fit.Random.Pick([Palette.Bronze, Palette.Walnut, Palette.Brass.Shaded(0.7f), Palette.Oak]))
                .Block(new(-0.03f, 0, -fit.Depth * 0.42f), new(0.03f, height, fit.Depth * 0.4f), 0.008f);
            // The label sits 0.004 in front of the picture's front edge, so that the two surfaces
            // do not coincide.
            level.Use(Palette.Paper).Picture(new(0, height * 0.8f, -fit.Depth * 0.42f - 0.004f), new(0.045f, 0.07f));
        }
    }

    /// <summary>Whatever found no buyer, in no order.</summary>
    private static void Store(LevelBuilder level, PlanRoom room)
    {
        // Hatch opens no wall frame itself and draws in the current one, so the caller has to set
        // it on a wall first.
        using (level.OnWall(room, Side.South, 21))
            Hatch(level);
        using (level.OnWall(room, Side.South, 23.6f))
            level.LeaningPictures(5, 21);
        using (level.OnWall(room, Side.East, 10))
            level.LeaningPictures(4, 5);
        using (level.OnWall(room, Side.North, 28.3f))
            level.RolledCarpets(4, 12);
        using (level.In(room, 28.6f, 11.9f, yaw: 205))
            level.Sofa(1, Palette.Velvet);
        using (level.In(room, 22.4f, 8.2f))
            level.Vase(1.15f, 0x2C5A6A, 0xD8C084);
        using (level.In(room, 19.6f, 12.4f))
            level.Vase(0.9f, 0xE4E0D4, 0x2C4A7A);
        using (level.OnWall(room, Side.West, 12.2f, 1.9f))
            level.Notice(1.2f, Palette.Paper, Palette.Plain(0x5A3450), "UNSOLD", "SO FAR");
    }

    /// <summary>The caterers' lift in the wall, which takes whatever is no larger than a pudding for sixty.</summary>
    public static void Hatch(LevelBuilder level)
    {
        // The dark opening runs from 0.65 to 1.65 in height, and the frame's rectangle from 0.62
        // to 1.68, which leaves 0.03 all round.
        level.Use(Palette.Plain(0x0A0C0E)).Picture(new(0, 1.15f, -0.012f), new(0.94f, 1));
        level.Use(Palette.Steel).Frame(new Rect(-0.5f, 0.62f, 1, 1.06f), 0.08f);
        // Still in the steel chosen for the frame: a door pushed up, covering the opening from
        // 1.42.
        level.Block(new(-0.46f, 1.42f, -0.05f), new(0.46f, 1.68f, -0.015f), 0.008f);
        level.Use(Palette.Oak.Shaded(0.8f)).Block(new(-0.44f, 0.68f, -0.03f), new(0.44f, 0.72f, -0.012f));
        // The rope ends at 1.45, inside the door panel that begins at 1.42, so its upper end needs
        // no cap.
        level
            .Use(Palette.Cloth.Tinted(0xA88C5C))
            .Tube([new(0.3f, 0.7f, -0.03f), new(0.3f, 1.45f, -0.03f)], 0.014f, 5, caps: false);
        using var sign = level.At(0, 1.9f, 0);
        level.Notice(0.8f, Palette.Paper, Palette.Plain(0x5A3450), "DISHES ONLY", "BRAM, THAT MEANS YOU");
    }

    /// <summary>What falls down the chute from Hold Street.</summary>
    private static void Coal(LevelBuilder level, PlanRoom room)
    {
        using (level.OnWall(room, Side.West, 13.5f, 1.3f))
        {
            level.Use(Palette.Plain(0x050607)).Picture(new(0, 0.5f, -0.012f), new(1, 0.9f));
            level.Use(Palette.DarkSteel).Frame(new Rect(-0.52f, 0.04f, 1.04f, 0.94f), 0.08f);
            // The outline is the chute seen from the side: it leaves the wall between 0.12 and 0.2
            // and drops to its lip 0.42 out, at -0.24 to -0.18. At 0.96 wide it fits within the
            // opening of 1.
            level.ExtrudeAcross(Outlines.Of(0, 0.12f, -0.42f, -0.24f, -0.42f, -0.18f, 0, 0.2f), 0.96f, 0.006f);
        }

        // Placed from the room, so the wall frame had to be closed first. The heap has its own
        // generator with a fixed seed and so takes no draws from another piece.
        using var heap = level.In(room, 1.05f, 12.4f);
        level.Heap(
            new Fit(
                0.9f,
                0.6f,
                1,
                new(Palette.Oak, Surface.Wood, Palette.Oak, Palette.Oak, Palette.Oak),
                new SeededRandom(5)
            ),
            Palette.Plain(0x1C1E22, 0.4f)
        );
    }

    /// <summary>The night comes in through the bars, and shows the way.</summary>
    private static void Gate(LevelBuilder level, PlanRoom room)
    {
        // No frame is open here, so the position is in plan coordinates, and the room's floor has
        // to be added to the height. The light heads towards -z and falls 0.5 for each 1 forward,
        // about 27 degrees.
        level.Light(
            new(18, room.Floor + 2, 27.3f),
            0x8CACEC,
            22,
            range: 9,
            radius: 0.8f,
            towards: new(0, -0.5f, -1),
            cone: 130
        );
        using (level.OnWall(room, Side.North, 15.2f, 1.6f))
        {
            level.Use(Palette.Plain(0xE4DCC8, 0.5f));
            using (level.At(0, 0, -0.07f, pitch: 90))
                level.Torus(default, 0.3f, 0.075f, 24, 8);
            // The loop variable goes unread, because stepping through Around is what turns the
            // frame. Each band sits 0.3 from the centre, the radius of the ring, and its 0.17
            // wraps the ring's thickness of 0.15.
            foreach (var quarter in level.Around(4, Vector3.UnitZ))
                level.Use(Palette.Plain(0x7A2C50, 0.5f)).Box(new(0, 0.3f, -0.07f), new(0.12f, 0.17f, 0.17f), 0.03f);
        }

        // The roll comes from the position, 2.6 degrees at 11.4 and 2.3 at 11.7, so the two oars
        // do not stand quite parallel. Over a length of 2.5, a pitch of 6 degrees covers about
        // 0.26, which takes up the 0.25 between foot and wall.
        foreach (var x in (float[])[11.4f, 11.7f])
            using (level.OnWall(room, Side.South, x))
            using (level.At(0, 0, -0.25f, pitch: 6, roll: 14 - x))
            {
                level.Use(Palette.Oak).Tube([default, new(0, 1.9f, 0)], 0.022f, 6);
                // The blade starts at 1.85, 0.05 before the shaft ends, so no gap shows between
                // them.
                level.Extrude(Outlines.Of(-0.05f, 1.85f, 0.05f, 1.85f, 0.08f, 2.5f, -0.08f, 2.5f), 0.022f);
            }

        using (level.In(room, 11.6f, 22.2f))
            level.Coils(
                new Fit(
                    1,
                    0.5f,
                    0.8f,
                    new(Palette.Oak, Surface.Wood, Palette.Oak, Palette.Oak, Palette.Oak),
                    new SeededRandom(3)
                )
            );
    }

    /// <summary>Some things sleep in crates, and some under sheets.</summary>
    public static void Lots(LevelBuilder level, Fit fit) =>
        level.Stack(
            fit,
            new(1.15f, 1.3f, 1.2f),
            cell =>
            {
                // Roughly two cells in three become one sheeted shape. The others are stacked
                // again in smaller cells, whose 0.65 is half of the outer 1.3, so a full cell
                // takes two layers of crates.
                if (fit.Random.Value() < 0.65f)
                    level.Sheeted(cell);
                else
                    level.Stack(cell, new(1, 0.65f, 1), level.Crate);
            }
        );

    /// <summary>
    /// One barrel for each whole 0.75 of width, and at least one: 2.4 gives 3. The fit's height and
    /// depth are not read, as a barrel is 1 high and 0.78 across at its widest.
    /// </summary>
    public static void Barrels(LevelBuilder level, Fit fit)
    {
        foreach (var x in Paths.Spread(fit.Min.X, fit.Max.X, Math.Max(1, (int)(fit.Width / 0.75f))))
        {
            using var barrel = level.At(x, 0, fit.Random.Range(-0.08f, 0.08f));
            level
                .Use(Palette.Oak.Shaded(fit.Random.Range(0.7f, 0.95f)))
                .Lathe(
                    Outlines.Of(0, 0, 0.3f, 0, 0.37f, 0.3f, 0.39f, 0.5f, 0.37f, 0.7f, 0.3f, 1, 0, 1),
                    14,
                    crease: 40
                );
            // Hoop radii are tied to the profile above: at 0.2 the staves have a radius of 0.3 +
            // 0.07 × 2/3, about 0.347, so a hoop of 0.358 stands out by 0.011. A fatter profile
            // would swallow the hoops.
            foreach (var (y, radius) in (List<(float, float)>)[(0.2f, 0.358f), (0.8f, 0.358f)])
                level.Use(Palette.Iron).Cylinder(new(0, y, 0), new(0, y + 0.05f, 0), radius, 14);
        }
    }

    /// <summary>A rowing boat drawn up on land, its keel along x.</summary>
    public static void Skiff(LevelBuilder level, Fit fit)
    {
        // The hull takes 0.7 of the height and the seats sit at 0.5, so they lie below the rim.
        Hull(level, fit.Width, fit.Depth, fit.Height * 0.7f, Palette.Oak.Tinted(0x9A6A48));
        foreach (var x in (float[])[-0.35f, 0.35f])
            level.Use(Palette.Oak).Box(new(x, fit.Height * 0.5f, 0), new(0.22f, 0.04f, fit.Depth * 0.8f));
    }

    /// <summary>Open, pointed towards +x, standing on the origin.</summary>
    public static void Hull(LevelBuilder level, float length, float width, float height, Paint paint)
    {
        // The order of the rings makes the boat hollow: up the outside to the rim, inwards at the
        // same height for the thickness of the side, then down inside to 0.3 of the height.
        level
            .Use(paint)
            .Loft([
                Ring(length * 0.78f, width * 0.5f, 0),
                Ring(length * 0.92f, width * 0.85f, height * 0.5f),
                Ring(length, width, height),
                Ring(length * 0.96f, width * 0.88f, height),
                Ring(length * 0.8f, width * 0.6f, height * 0.3f),
            ]);

        // Five points in the same order for each ring, so that corner meets corner in the loft.
        // The stern is flat and the sides run straight to 0.2 of the length before closing on the
        // bow: a length of 3 gives x of -1.5, 0.6 and 1.5.
        static Vector3[] Ring(float length, float width, float y) =>
            Outlines.Lying(
                Outlines.Of(
                    -length / 2,
                    -width / 2,
                    length * 0.2f,
                    -width / 2,
                    length / 2,
                    0,
                    length * 0.2f,
                    width / 2,
                    -length / 2,
                    width / 2
                ),
                y
            );
    }
}
