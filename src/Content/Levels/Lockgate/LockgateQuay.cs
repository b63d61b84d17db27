/*
 * Draws the outdoor and gallery scenery of a lock level straight into a LevelBuilder, without
 * returning anything. Draw places what lies at the quay (front, gallery roofs, masts, distant
 * houses) through private helpers; Container, SideYard, Gallery and Bulkhead are separate entry
 * points for single pieces or rooms. Placement works by nested scopes: a `using` on OnWall, In, At
 * or Under moves the origin until it is disposed, so the helpers work in local coordinates. The
 * material set by Use stays in force for later calls, so the order of statements matters. Random
 * choices come from the Fit or from fixed seeds.
 */
using Content.Geometry;
using Content.Materials;
using Engine.Mathematics;

namespace Content.Levels;

/// <summary>What lies between a house and the lock, and the long low galleries on both sides.</summary>
internal static class LockgateQuay
{
    /// <summary>
    /// Names for containers that aren't the house's own. Their length sets the size of the
    /// lettering, so a long one is painted smaller.
    /// </summary>
    private static readonly string[] Others = ["TIDE & CO", "PATIENCE LINE", "TOLLIVER"];

    /// <summary>
    /// The wall scope must be open before a helper runs, since Front and GalleryRoof measure from
    /// the wall's foot, with negative z standing out from the wall. GalleryRoof is centred on its
    /// origin, hence the room's centre X.
    /// </summary>
    public static void Draw(LevelBuilder level, PlanRoom room, LockgateHouse house)
    {
        using (level.OnWall(room, Side.West, 0))
            Front(level, house);
        foreach (var side in (Side[])[Side.North, Side.South])
            using (level.OnWall(room, side, room.Bounds.Center.X))
                GalleryRoof(level, room.Bounds.Size.X, 4.4f);
        foreach (var (x, z) in (List<(float, float)>)[(-18, 6.4f), (-12, -7.6f)])
            using (level.In(room, x, z))
                Mast(level, house.Lamp);
        // This scope lasts to the end of the method, so anything added below it is drawn under the
        // same setting as the distant houses.
        using var far = level.Detailed(0.2f);
        // The house at negative z is turned by 180 degrees, the other is left as it is. The last
        // argument comes to 14 for z = -26 and 67 for z = 27, so the two differ.
        foreach (var (z, width, storeys) in (List<(float, float, int)>)[(-26, 16, 2), (27, 14, 3)])
            using (level.At(-32, 0, z, yaw: z < 0 ? 180 : 0))
                level.House(width, 8, storeys, house.Wall.Shaded(0.7f), (int)z + 40);
    }

    /// <summary>Corrugated steel with a firm's name. Now and then it is somebody else's, and nobody has asked.</summary>
    public static void Container(LevelBuilder level, Fit fit, LockgateHouse house)
    {
        // One draw decides paint and name together: own steel goes with the house's name,
        // grey-green with one from Others. Further draws from fit.Random follow it, so moving this
        // line changes the outcome for a given seed.
        var isOwn = fit.Random.Value() < 0.6f;
        var paint = isOwn ? house.Steel : Palette.Plain(0x566058, 0.5f);
        // The body is held 0.05 inside the fit at the sides and top, and 0.1 above its bottom,
        // which leaves room for the reeds, rails and posts added on its faces.
        level.Use(paint).Block(fit.Min + new Vector3(0.05f, 0.1f, 0.05f), fit.Max - new Vector3(0.05f, 0.05f, 0.05f));
        // Flanks moves the origin to one face after another, so the body below is written for a
        // single face whose middle is x = 0 and whose surface is z = 0.
        foreach (var (width, face) in level.Flanks(fit.Width - 0.1f, fit.Depth - 0.1f))
        {
            // The number of reeds follows the width, rounded down: a face of 5.9 gets 5.9 / 0.28 =
            // 21. They stop 0.1 short of either edge, where the posts stand.
            level
                .Use(paint)
                .Reeds(
                    new Rect(-width / 2 + 0.1f, 0.2f, width - 0.2f, fit.Height - 0.35f),
                    (int)(width / 0.28f),
                    0.045f
                );
            // The darker paint set here also serves the corner post after the loop.
            level.Use(paint.Shaded(0.65f));
            foreach (var y in (float[])[0.1f, fit.Height - 0.1f])
                level.Box(new(0, y, 0), new(width + 0.1f, 0.16f, 0.12f), 0.01f);
            // A single post at the right-hand edge is enough, because the next face brings the
            // post for the other corner.
            level.Box(new(width / 2, fit.Height / 2, 0), new(0.14f, fit.Height, 0.14f), 0.01f);
            // Odd faces are the door ends: four upright rods at 0.3 and 0.12 of the width on
            // either side of the middle. The `continue` below keeps them free of lettering, which
            // goes on the even faces.
            if (face % 2 == 1)
            {
                foreach (var x in (float[])[-0.5f, -0.2f, 0.2f, 0.5f])
                    level
                        .Use(Palette.Steel)
                        .Tube(
                            [new(x * width * 0.6f, 0.2f, -0.07f), new(x * width * 0.6f, fit.Height - 0.2f, -0.07f)],
                            0.018f,
                            5
                        );
                continue;
            }

            var name = isOwn ? house.Name : fit.Random.Pick(Others);
            using var letters = level.At(0, fit.Height * 0.52f, -0.05f);
            // Letters are 0.4 high unless the name would then fill too much of the face. On a
            // width of 5.9, the 13 characters of PATIENCE LINE give 4.425 / 13 = 0.34, while the 8
            // of TOLLIVER would give 0.55 and are held to 0.4.
            level
                .Use(Palette.Plain(0xC8C0B0))
                .Text(name, MathF.Min(0.4f, width * 0.75f / name.Length), typeface: Typeface.Sans);
        }
    }

    /// <summary>One lamp, one thing: giant spools to the north, coal to the south.</summary>
    public static void SideYard(LevelBuilder level, PlanRoom room, LockgateHouse house)
    {
        // Anything not drawn as "rope yard" is treated as the coal yard. The flag then picks the
        // wall, the seed, the goods and the sign, so these stay in step.
        var isRope = room.DrawnAs == "rope yard";
        using (level.OnWall(room, isRope ? Side.North : Side.South, -30.4f, 4.3f))
            level.YardLamp(house.Lamp, 52);
        using (level.OnWall(room, Side.West, room.Bounds.Center.Z, 3.4f))
            level.YardLamp(house.Lamp, 12);
        // A fixed seed makes the yard come out the same on every build. The windows and the goods
        // below share this one sequence, so an added or removed draw shifts all that come after
        // it.
        var random = new SeededRandom(isRope ? 3 : 7);
        foreach (var x in (float[])[-36.4f, -30.2f, -27.4f])
            using (level.OnWall(room, isRope ? Side.North : Side.South, x, 2.9f))
                level.FalseWindow(1.1f, 1.5f, random, litShare: 0.75f);
        var (west, back) = (room.Bounds.Min.X, isRope ? Side.North : Side.South);
        using (level.OnWall(room, Side.West, room.Bounds.Center.Z - 2.2f))
        {
            level.Barrow();
            using (level.At(1.1f, 0, 0))
                level.Ladder(3.2f);
        }

        // The ropes are given in level coordinates, not in a room scope, which is why they start
        // from `west`. Their low points rise from 3.5 to 3.7 and 3.9 and their shade goes 0.8,
        // 0.9, 1, so that the three don't look alike.
        if (isRope)
        {
            // New rope dries from wall to wall.
            foreach (var (i, z) in ((float[])[9, 10.4f, 11.8f]).Index())
                level
                    .Use(Palette.Cloth.Tinted(0xB89C68).Shaded(0.8f + 0.1f * i))
                    .Tube(
                        Paths.Smooth(
                            Paths.Through(
                                west,
                                4.3f,
                                z,
                                west + 4,
                                3.5f + 0.2f * i,
                                z + 0.4f,
                                west + 8,
                                3.6f,
                                z,
                                west + 12,
                                4.4f,
                                z + 0.3f
                            ),
                            5
                        ),
                        0.035f,
                        6,
                        caps: false
                    );
            foreach (var (i, x) in ((float[])[-34.2f, -28.9f]).Index())
                using (level.OnWall(room, Side.North, x))
                    level.Net(3.2f, 2.2f, 4 + i);
            using (level.OnWall(room, Side.South, -32))
                level.Hanks(3.4f, 6);
            using (level.In(room, -36.6f, 14.1f))
                level.Coils(
                    new Fit(2, 0.9f, 1, new(Palette.Oak, Surface.Wood, Palette.Oak, Palette.Oak, Palette.Oak), random)
                );
        }
        else
        {
            // What has rolled off the heaps, and nobody has picked up.
            for (var i = 0; i < 60; i++)
            {
                // Tuple parts are evaluated from left to right, so a lump takes its direction
                // first, then its size, then the two distances and the yaw below.
                var (way, size) = (Outlines.Direction(random.Range(0f, 360)), random.Range(0.05f, 0.16f));
                // Every third lump, 20 of the 60, lies around the first point, and the other 40
                // around the second.
                var (x, z) = i % 3 == 0 ? (-36f, -9.6f) : (-31.5f, -11.5f);
                // The distances start at 1.4 and 1, which leaves the middle of the ring clear for
                // a heap. The centre sits at 0.3 of the size while half the lump's height is 0.35,
                // so it sinks slightly into the ground.
                using var lump = level.In(
                    room,
                    x + way.X * random.Range(1.4f, 3.2f),
                    z + way.Y * random.Range(1, 2.1f),
                    size * 0.3f,
                    yaw: random.Range(0f, 180)
                );
                level
                    .Use(Palette.Plain(0x1C1E22, 0.4f))
                    .Box(default, new(size * 1.3f, size * 0.7f, size), size * 0.12f);
            }

            // Nine sacks in two layers: i % 3 is the column, i / 3 % 2 the row, i / 6 the layer.
            // Sacks 0 to 5 make two rows on the ground; 6 to 8 lie on the first row, 0.3 higher
            // and 0.1 aside. Sack 7 thus lands at (0.65, 0.47, 0).
            using (level.In(room, -36.9f, -13.6f))
                for (var i = 0; i < 9; i++)
                    using (
                        level.At(
                            0.55f * (i % 3) + 0.1f * (i / 6),
                            0.17f + 0.3f * (i / 6),
                            0.42f * (i / 3 % 2),
                            yaw: random.Range(-14f, 14f)
                        )
                    )
                        level
                            .Use(Palette.Cloth.Tinted(0x5A4C3A).Shaded(random.Range(0.7f, 1)))
                            .Ellipsoid(default, new(0.32f, 0.19f, 0.24f), 12);
            // Stands close to the first of the two points that the lumps are strewn around, and in
            // the same colour, so the two have to be moved or repainted together.
            using (level.In(room, -36.2f, -9.4f))
                level.Heap(
                    new Fit(
                        2,
                        0.8f,
                        1.6f,
                        new(Palette.Oak, Surface.Wood, Palette.Oak, Palette.Oak, Palette.Oak),
                        random
                    ),
                    Palette.Plain(0x1C1E22, 0.4f)
                );
        }

        using var sign = level.OnWall(room, isRope ? Side.North : Side.South, isRope ? -32 : -32.4f, 3.2f);
        level.Notice(2.6f, Palette.Plain(0x1C2428, 0.5f), Palette.Paper, isRope ? "ROPE YARD" : "COAL YARD");
    }

    /// <summary>
    /// Tubes 1, 5 and 9 are left out. Even ones hang at z = 16.8 and odd ones at 19.4, so all the
    /// gaps fall in the second row. Positions are fixed numbers for a gallery about 50.8 long
    /// around x = 0, centred on z = 18.1.
    /// </summary>
    public static void Gallery(LevelBuilder level, PlanRoom room)
    {
        // Every fourth tube is dead: there the dusk in the roof is all there is.
        foreach (var (i, x) in Paths.Spread(-25.4f, 25.4f, 12).Index())
            if (i % 4 != 1)
                using (level.Under(room, x, i % 2 == 0 ? 16.8f : 19.4f))
                    level.StripLight(1.2f, 0xF0F2DC, 13);
        Gutter(level, room);

        // Thirteen steps over 50.8 are about 3.9 each, and 1.95 is half of one, so the beams fall
        // between the points that Spread gives. Changing the 13 means changing the 1.95 too.
        foreach (var x in Paths.Spread(-25.4f, 25.4f, 13))
            using (level.Under(room, x + 1.95f, room.Bounds.Center.Z))
                level.Use(Palette.Plain(0x2A3634, 0.5f)).Box(new(0, -0.12f, 0), new(0.22f, 0.24f, 5), 0.012f);

        // Whoever runs here with a bag reads whose side is which.
        foreach (var (x, isOwn) in (List<(float, bool)>)[(-14.1f, true), (-8.4f, false), (5.2f, true), (17.6f, false)])
            using (level.OnWall(room, Side.North, x, 1.75f))
            {
                // The flag is compared with IsTurned, so a turned gallery names the opposite house
                // at the same spot. The colour below repeats this comparison and must change with
                // it. The arrow follows isOwn alone, and the sign has room for the first word of
                // the name.
                var house = LockgateHouse.Of(isOwn == room.IsTurned);
                level.Signpost(
                    house.Name.Split(' ')[0],
                    pointsLeft: isOwn,
                    Palette.Plain(isOwn == room.IsTurned ? 0x24486Au : 0x7A4A2Cu, 0.5f),
                    0.3f
                );
            }

        // Dusk comes through the roof.
        foreach (var x in Paths.Spread(-25.4f, 25.4f, 6))
            using (level.Under(room, x, 18.1f))
            using (level.At(default, pitch: -90))
            {
                // Pitched by -90 degrees, this frame has its -z pointing down into the gallery.
                // The layers are therefore stacked downwards: pane at -0.01, bars at -0.03, light
                // at -0.1, with nothing of the window in front of the light.
                var glass = new Rect(-1.6f, -1.3f, 3.2f, 2.6f);
                level.Use(Palette.Glow(0x8CA4E0, 1.3f)).Picture(new(0, 0, -0.01f), glass.Size);
                level.Use(Palette.Iron).Frame(glass, 0.12f);
                using (level.At(0, 0, -0.03f))
                    level.GlazingBars(glass, 4, 2);
                level.Light(
                    new(0, 0, -0.1f),
                    0x88A4E8,
                    24,
                    range: 9,
                    radius: 0.9f,
                    towards: -Vector3.UnitZ,
                    cone: 85,
                    beam: 2.8f
                );
            }

        // No scope is open here, so the pipes are in level coordinates and room.Floor has to be
        // added by hand.
        foreach (
            var (z, y, radius, color) in (List<(float, float, float, uint)>)
                [(20.2f, 2.9f, 0.17f, 0x8A5A44), (19.75f, 3, 0.11f, 0x6A7276)]
        )
        {
            level
                .Use(Palette.Plain(color, 0.45f))
                .Cylinder(new(-25.3f, room.Floor + y, z), new(25.3f, room.Floor + y, z), radius, 12);
            // Brackets measure 2.4 radii across against the pipe's 2, so they show around it: 0.41
            // against 0.34 for the thicker pipe.
            foreach (var x in Paths.Spread(-25, 25, 14))
                level.Use(Palette.Iron).Box(new(x, room.Floor + y, z), new(0.06f, radius * 2.4f, radius * 2.4f), 0.01f);
        }
    }

    /// <summary>What the gates let through runs down the middle, and shows every lamp again.</summary>
    private static void Gutter(LevelBuilder level, PlanRoom room)
    {
        // Half the gutter's length, shared by water, kerbs and gratings so that they end together.
        const float Half = 25.3f;
        using var middle = level.In(room, 0, 18.1f);
        // The water lies 0.006 above the floor, so the two surfaces don't coincide. At 0.36 its
        // edge runs 0.01 under the kerbs, whose inner faces are at 0.35, and no gap shows.
        level
            .Use(Palette.Water.Tinted(0x16262A))
            .Face(
                Vector3.UnitY,
                new(-Half, 0.006f, -0.36f),
                new(Half, 0.006f, -0.36f),
                new(Half, 0.006f, 0.36f),
                new(-Half, 0.006f, 0.36f)
            );
        foreach (var z in (float[])[-0.42f, 0.42f])
            level
                .Use(Palette.Limestone.Shaded(0.55f))
                .Block(new(-Half, 0, z - 0.07f), new(Half, 0.03f, z + 0.07f), 0.01f);
        // Nine gratings of twelve bars. A bar reaches 0.4 to either side and so rests in both
        // kerbs, and its underside at 0.01 stays clear of the water.
        foreach (var x in Paths.Spread(-Half, Half, 9))
        foreach (var bar in Paths.Spread(x - 0.7f, x + 0.7f, 12))
            level.Use(Palette.Iron).Box(new(bar, 0.02f, 0), new(0.035f, 0.02f, 0.8f));
    }

    /// <summary>A wall across half the gallery, with the number that the keeper calls it by.</summary>
    public static void Bulkhead(LevelBuilder level, Fit fit)
    {
        // The dado is a height in the fit's own coordinates. Both tiled blocks and the steel strip
        // use it, so they meet without a gap.
        var (dado, steel) = (1.3f, Palette.Plain(0x2A3634, 0.5f));
        level.Use(Palette.GlazedTiles.Tinted(0x3E6656)).Block(fit.Min, fit.Max with { Y = dado });
        level.Use(Palette.GlazedTiles.Tinted(0xCCD4CC)).Block(fit.Min with { Y = dado }, fit.Max);
        foreach (var side in level.BothSides())
            level
                .Use(steel)
                .Box(new(fit.Max.X - 0.02f, fit.Height / 2, 0), new(0.1f, fit.Height, fit.Depth + 0.08f), 0.015f);
        level.Use(steel).Box(new(0, dado, 0), new(fit.Width, 0.07f, fit.Depth + 0.05f), 0.01f);
        // Drawn before the loop, so both faces carry the same number.
        var number = $"{fit.Random.Range(2, 9)}";
        // The second pass is turned round by half, so the offset from fit.Min.Z serves for both
        // faces, and the 0.004 keeps the paint off the tiles.
        foreach (var _ in level.Around(2))
        {
            using var face = level.At(0, 1.75f, fit.Min.Z - 0.004f);
            level.Use(Palette.Plain(0x2A4A40, 0.5f)).Text(number, 0.75f, 0.004f, Typeface.Sans);
            // About one slanted stripe for every 0.2 of width: a wall of 2.5 gets 12. Their height
            // of 1 counts from the number's origin, so they sit at 2.75.
            foreach (var x in Paths.Spread(fit.Min.X + 0.2f, fit.Max.X - 0.2f, (int)(fit.Width / 0.2f)))
                using (level.At(x, 1, 0, roll: 35))
                    level.Use(Palette.Plain(0xC8A440, 0.5f)).Picture(new(0, 0, -0.002f), new(0.07f, 0.34f));
        }
    }

    /// <summary>A gable with a hoist. A container hides its door from the lock, so the name in light has to lead home.</summary>
    private static void Front(LevelBuilder level, LockgateHouse house)
    {
        var stone = Palette.Limestone.Shaded(0.75f);
        // The gable is 14 wide and rises from 7 to 11.2. Its coping is given for one slope and
        // mirrored, and overhangs the foot by 0.3.
        using (level.At(0, 7, 0.3f))
        {
            level.Use(house.Wall).Extrude(Outlines.Of(-7, 0, 7, 0, 0, 4.2f), 0.6f);
            foreach (var side in level.BothSides())
                level.Use(stone).Beam(new(7.3f, -0.1f, 0), new(0, 4.3f, 0), new(0.8f, 0.24f), 0.02f);
        }

        // The cornice carries on where the gable ends, from 7 to 15 on either side. The second
        // block relies on the stone set here.
        level.Use(stone).Block(new(-15, 6.85f, -0.1f), new(-7, 7.05f, 0.3f), 0.02f);
        level.Block(new(7, 6.85f, -0.1f), new(15, 7.05f, 0.3f), 0.02f);
        level.Use(Palette.Plain(0x14181E, 0.4f)).Block(new(-3.6f, 4.25f, -0.16f), new(3.6f, 5.55f, 0), 0.03f);
        // The name is fitted to a length of 6 on a board of 7.2. Up to 10 characters keep the full
        // 0.62; 12 would give 6 / 11.4 = 0.53. The letters start 0.01 in front of the board's
        // face.
        using (level.At(0, 4.75f, -0.17f))
            level
                .Use(Palette.Glow(house.Lamp, 2.4f))
                .Text(house.Name, MathF.Min(0.62f, 6 / (house.Name.Length * 0.95f)), 0.03f, spacing: 0.16f);
        using (level.At(0, 4.4f, -0.17f))
            level.Use(Palette.Glow(house.Lamp, 1.2f)).Text(house.Trade, 0.16f, 0.01f, spacing: 0.5f);
        level.Light(new(0, 5.2f, -1.5f), house.Lamp, 9, range: 10, radius: 0.6f);
        foreach (var x in (float[])[-2.2f, 2.2f])
            using (level.At(x, 3.5f, 0))
                level.YardLamp(house.Lamp, 10);
        // With litShare at 0 the lower windows stay dark and with 1 the gable's is lit, so the
        // lamps and the name stand out.
        var random = new SeededRandom(5);
        foreach (var x in (float[])[-6, -4.4f, 4.4f, 6])
            using (level.At(x, 3.1f, 0))
                level.FalseWindow(0.9f, 1.2f, random, litShare: 0);
        using (level.At(0, 7.4f, 0))
            level.FalseWindow(1.3f, 1.9f, random, litShare: 1);
        // The hoist hangs together by its numbers: the beam ends at z = -1.6, the rope drops at
        // -1.5 from 9.8 to 8, and the ring of radius 0.1 around 7.9 touches the rope's end.
        level.Use(Palette.Oak.Shaded(0.6f)).Beam(new(0, 9.9f, 0.2f), new(0, 9.9f, -1.6f), new(0.2f, 0.24f), 0.02f);
        level.Use(Palette.Iron).Tube([new(0, 9.8f, -1.5f), new(0, 8, -1.5f)], 0.02f, 5);
        level.Torus(new(0, 7.9f, -1.5f), 0.1f, 0.025f, 12, 4);
    }

    /// <summary>Slate with panes in it, over a gallery's wall.</summary>
    private static void GalleryRoof(LevelBuilder level, float width, float eaves)
    {
        level
            .Use(Palette.Limestone.Shaded(0.7f))
            .Block(new(-width / 2, eaves - 0.15f, -0.14f), new(width / 2, eaves + 0.05f, 0.4f), 0.02f);
        // The tilt is about the eaves: the slab is 4 long and centred on 2, so its lower edge
        // stays at the wall whatever the pitch.
        using var slope = level.At(0, eaves, 0.1f, pitch: 62);
        level.Use(Palette.Plain(0x3A3E46, 0.7f)).Box(new(0, 2, 0.05f), new(width, 4, 0.1f));
        // One pane for every full 4.5 of width. Pane and bars are both centred on 2 and 1.7 by 1.6
        // in size, though one is given by its centre and the other by its corner, so they must be
        // changed together.
        foreach (var x in Paths.Spread(-width / 2, width / 2, (int)(width / 4.5f)))
        {
            level.Use(Palette.Glow(0xB8CCC8, 1.1f)).Picture(new(x, 2, -0.02f), new(1.7f, 1.6f));
            using (level.At(0, 0, -0.03f))
                level.Use(Palette.Iron).GlazingBars(new Rect(x - 0.85f, 1.2f, 1.7f, 1.6f), 3, 1);
        }
    }

    private static void Mast(LevelBuilder level, uint lamp)
    {
        // The outline is read as pairs of radius and height: a foot of 0.18, a shaft narrowing to
        // 0.06 at 6, then a small cap closing at 6.3.
        level
            .Use(Palette.Iron)
            .Lathe(Outlines.Of(0.18f, 0, 0.16f, 0.3f, 0.08f, 0.45f, 0.06f, 6, 0.1f, 6.1f, 0, 6.3f), 8);
        // The solid is a plain box 0.18 across, a little wider than the shaft and narrower than
        // the foot.
        level.Solid(new(-0.09f, 0, -0.09f), new(0.09f, 6.2f, 0.09f), Surface.Metal);
        // Two lamps back to back: the first pass has the house's colour, the second a warm white.
        foreach (var side in level.Around(2))
            using (level.At(0, 5.9f, 0))
                level.YardLamp(side == 0 ? lamp : 0xFFE0BC, 30);
    }
}
