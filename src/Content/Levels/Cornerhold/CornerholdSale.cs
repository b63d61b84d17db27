/*
 * Furnishes the rooms of the house in code, drawing lamps, carpets, pictures, cases and seats into
 * a LevelBuilder. Methods that take a PlanRoom place things by plan coordinates or along a wall,
 * while those that take a Fit fill a box around the current origin. They lean on the builder's
 * state: a using block moves the origin and moves it back at its end, and the paint of the last
 * Use holds until the next. GuestRoom serves several rooms and ends in a method chosen by room id.
 * CornerholdMoment sorts lamps by place, colour and range, so those numbers matter beyond their
 * looks.
 */
using Content.Geometry;
using Content.Materials;
using Engine.Mathematics;

namespace Content.Levels;

/// <summary>The rooms in which guests look at lots, and at each other.</summary>
internal static class CornerholdSale
{
    /// <summary>The painting of whoever opened the house.</summary>
    private const int Founder = 5;

    /// <summary>What stones lie on: dark, or the light that they need would burn it out.</summary>
    private static readonly Paint Velvet = Palette.Cloth.Tinted(0x220E26);

    /// <summary>
    /// Lamps, carpet and board stand at fixed plan coordinates and would not follow if the hall
    /// moved. The chairs of sitting guests are read from the plan.
    /// </summary>
    public static void Hall(LevelBuilder level, PlanRoom room)
    {
        foreach (var (x, z) in (List<(float, float)>)[(14, 10.4f), (22, 10.4f), (14, 16), (22, 16)])
            using (level.Under(room, x, z))
                level.Chandelier(1.8f, 0.5f, 9);
        // CornerholdMoment hangs its moonbeam at the same x and z, 18 and 13.2, so a roof window
        // that moves has to take the beam along.
        using (level.Under(room, 18, 13.2f))
        {
            // Panes are drawn upright, so the frame is tipped by 90 degrees to lay them flat under
            // the ceiling.
            using (level.At(default, pitch: -90))
                level.NightPanes(new Rect(-3.6f, -2, 7.2f, 4), 0x2C3E74, 8, 4, CornerholdDressing.Ivory);
            // More blue than red, which is how AfterHours knows light that comes through a window.
            // A warmer colour here could be put out with the lamps.
            level.Light(new(0, -0.4f, 0), 0x7C9CE0, 6, range: 12, radius: 1, towards: -Vector3.UnitY, cone: 170);
        }

        // Two spots fall on one place from two sides. The cone also tells them apart: 36 is the
        // strong one, at x + 0.4, and any other value lands at x - 0.6, so a changed 36 has to be
        // changed in the condition as well.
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

        // The carpet floats 0.012 above the floor and its gold edges 0.004 above the carpet, since
        // faces in one plane would flicker through each other.
        using (level.In(room, 18, 10.8f, 0.012f))
        {
            level
                .Use(CornerholdDressing.Plum)
                .Face(Vector3.UnitY, new(-1.1f, 0, -3.6f), new(1.1f, 0, -3.6f), new(1.1f, 0, 3), new(-1.1f, 0, 3));
            // Only the strip at positive x is written out, and the loop mirrors it to the other
            // edge. It covers the last 0.05 of the band between 0.95 and 1.
            foreach (var side in level.BothSides())
                level
                    .Use(Palette.Cloth.Tinted(0xB08C50))
                    .Face(
                        Vector3.UnitY,
                        new(0.95f, 0.004f, -3.6f),
                        new(1, 0.004f, -3.6f),
                        new(1, 0.004f, 3),
                        new(0.95f, 0.004f, 3)
                    );
        }

        // On a wall, x runs along it, y goes up and negative z comes out into the room. Hence the
        // drape at -0.25 and the board before it at -0.5.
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
            // The board is 0.1 thick, so its face lies at -0.05. It is 1.3 high about 0.42, so its
            // lower edge is at 0.42 - 0.65 = -0.23, where the frame starts. Change the three
            // together.
            using (level.At(0, 0, -0.05f))
                level.Use(Palette.Brass).Frame(new Rect(-1.7f, -0.23f, 3.4f, 1.3f), 0.07f);
            // Holds to the end of the block, so neither line of glowing text casts a shadow. Both
            // stand 0.005 in front of the board's face.
            using var lit = level.Shadowless();
            using (level.At(0, 0.45f, -0.055f))
                level.Use(Palette.Glow(0xFFF0DC, 1.8f)).Text("LOT 19", 0.45f, 0.01f, spacing: 0.25f);
            using (level.At(0, 0.02f, -0.055f))
                level.Use(Palette.Glow(0xFFF0DC, 1.4f)).Text("THE SUNFALL TIARA", 0.2f, 0.01f, spacing: 0.1f);
        }

        // These are taken, and so are no solids.
        foreach (var taken in Cornerhold.Plan.Civilians.Where(each => each.Work == "Sit"))
            using (level.In(room, taken.Pose.Position.X, taken.Pose.Position.Z, yaw: 180))
                Chair(level);

        // The numbers choose the paintings: 8 to 10 on this wall, 12 and 13 in the west, 14 and 15
        // in the east. No number comes twice in the hall.
        foreach (var (i, x) in ((float[])[11.9f, 13.9f, 23]).Index())
            Picture(level, room, Side.North, x, 8 + i);
        foreach (var (i, z) in ((float[])[16.6f, 18.4f]).Index())
        {
            // Both walls share one loop, but the east one hangs 3 further down the z axis: 13.6
            // and 15.4 against 16.6 and 18.4.
            Picture(level, room, Side.West, z, 12 + i);
            Picture(level, room, Side.East, z - 3, 14 + i);
        }

        foreach (var side in (Side[])[Side.West, Side.East])
        foreach (var z in (float[])[7.6f, 19.4f])
            using (level.OnWall(room, side, z))
                level.Use(CornerholdDressing.Ivory).Block(new(-0.25f, 0, -0.12f), new(0.25f, 8.7f, 0), 0.02f);
    }

    /// <summary>A gilt frame with a lamp of its own.</summary>
    public static void Picture(LevelBuilder level, PlanRoom room, Side side, float along, int which)
    {
        // The frame's origin becomes the middle of the picture, 2.1 above the floor, because Lit
        // draws around the origin.
        using var wall = level.OnWall(room, side, along, 2.1f);
        Lit(level, 1.4f, 0.95f, which);
    }

    /// <summary>
    /// Draws a painting about the current origin with a brass lamp over it. The light's range is
    /// 2.5 plus the height, so 3.45 for a height of 0.95 and 4.6 for the founder's 2.1. Relight
    /// switches off lamps with a range below 5 entirely, so a picture 2.5 high or more would keep a
    /// glimmer in the blackout.
    /// </summary>
    private static void Lit(LevelBuilder level, float width, float height, int which, float strength = 2.2f)
    {
        // Measured from the middle of the picture: half the height and 0.2 more, so 0.675 for a
        // height of 0.95.
        var top = height / 2 + 0.2f;
        level.Painting(width, height, which);
        using var lamp = level.Shadowless();
        level.Use(Palette.Brass).Box(new(0, top, -0.16f), new(width / 2, 0.04f, 0.05f), 0.01f);

        // A face is paler than a landscape.
        level.Light(
            new(0, top, -0.32f),
            0xFFE0B8,
            Ornaments.IsPortrait(which) ? 0.45f * strength : strength,
            range: 2.5f + height,
            towards: new(0, -0.8f, 0.5f),
            cone: 120
        );
    }

    /// <summary>
    /// The middle is lit by one chandelier, and the bowls hang at 4.15, below the level of 4.5 on
    /// which the railings stand.
    /// </summary>
    public static void Rotunda(LevelBuilder level, PlanRoom room)
    {
        using (level.Under(room, 4.8f, 4.8f))
            level.Chandelier(3.2f, 0.7f, 13);
        foreach (var (x, z) in (List<(float, float)>)[(8.7f, 8.7f), (8.7f, 2), (2, 8.7f)])
            using (level.In(room, x, z, 4.15f))
                level.CeilingBowl(2.6f);
        // An origin at 0, 0 lets the railings be written in plan coordinates, with only the height
        // taken off. They run at right angles and meet near 7.95, 7.95.
        using (level.In(room, 0, 0, 4.5f))
        {
            level.Railing(new(0.7f, 0, 7.95f), new(7.9f, 0, 7.95f));
            level.Railing(new(7.95f, 0, 0.7f), new(7.95f, 0, 7.9f));
        }

        using (level.In(room, 6, 8.8f, 1.1f, yaw: 180))
            level.Papers();
        using (level.In(room, 5.4f, 8.75f, 1.1f, yaw: 180))
            level.DeskLamp(0.9f);

        // A compass in the floor, whose needle points at the sale.
        using (level.In(room, 4.8f, 4.8f, 0.004f))
        using (level.At(default, pitch: 90))
        {
            // From the rim inwards: a black ring from 2.5 to 2.25, a thin brass one from 2.2 to
            // 2.16, and rays that end at 2.1 or 1.7. A longer ray would lie in the brass ring.
            level.Use(Palette.BlackMarble).Flat(Outlines.Circle(2.5f, 48), 0, Outlines.Circle(2.25f, 48));
            level.Use(Palette.Brass).Flat(Outlines.Circle(2.2f, 48), 0, Outlines.Circle(2.16f, 48));
            foreach (var ray in level.Around(8, Vector3.UnitZ))
                level
                    .Use(ray % 2 == 0 ? Palette.RedMarble.Shaded(0.7f) : Palette.BlackMarble)
                    .Flat(Outlines.Of(-0.3f, 0.9f, 0, ray % 2 == 0 ? 2.1f : 1.7f, 0.3f, 0.9f));
        }

        foreach (var (x, z) in (List<(float, float)>)[(9, 1.2f), (1.2f, 9)])
            using (level.In(room, x, z))
                level.Palm(2, (int)x);
        using (level.OnWall(room, Side.North, 6.4f, 2.5f))
            level.Notice(2.2f, Palette.Plain(0x3A1C2C), Palette.Brass, "TONIGHT", "SUNFALL", "THE TIARA, LOT 19");
    }

    /// <summary>A case on a walnut base, open at the top, with a light in each edge. It burns when all else is dark.</summary>
    public static void Showcase(LevelBuilder level, Fit fit)
    {
        // The glass takes the upper 0.5 of the height. In the blackout CornerholdMoment covers a
        // case from 0.52 below its top, so taller glass would show under that cover.
        var bed = fit.Height - 0.5f;
        // Only the base is solid. The glass above it is drawn but has no solid of its own.
        level.Solid(fit.Min, fit.Max with { Y = bed }, Surface.Wood);
        level.Counter(fit with { Height = bed }, Palette.Walnut, Velvet);
        using var clear = level.Shadowless();
        // The loop turns the frame to one side of the case after another and gives that side's
        // width, so what follows is written once, as seen from outside.
        foreach (var (width, _) in level.Flanks(fit.Width - 0.04f, fit.Depth - 0.04f))
        {
            level.Pane(new Rect(-width / 2, bed, width, 0.5f));
            level.Use(Palette.Brass).Box(new(0, fit.Height, 0), new(width, 0.03f, 0.03f));
            level
                .Use(Palette.Glow(0xFFF4E0, 1.6f))
                .Box(new(0, fit.Height - 0.02f, 0.02f), new(width - 0.06f, 0.015f, 0.02f));
            // Each side sets the post at one end only, as its neighbour brings the other. With
            // both ends here the posts would be doubled.
            level.Use(Palette.Brass).Box(new(width / 2, bed + 0.25f, 0), new(0.025f, 0.5f, 0.025f));
            // Shines outwards, on whoever bends over the case. Relight spares and strengthens
            // lamps within 0.75 of a case. This one hangs 0.35 before the glass and the one below
            // 0.1 above the top, so both burn on.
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

    /// <summary>
    /// One chair for each full 0.62 of width: a width of 4 gives 6.45, so 6 chairs. Each is turned
    /// by up to 5 degrees, so that the row does not look ruled.
    /// </summary>
    public static void Chairs(LevelBuilder level, Fit fit)
    {
        foreach (var x in Paths.Spread(fit.Min.X, fit.Max.X, (int)(fit.Width / 0.62f)))
            using (level.At(x, 0, 0, yaw: fit.Random.Range(-5f, 5f)))
                Chair(level);
    }

    /// <summary>
    /// The back is at positive z, so whoever sits looks towards negative z. Callers turn the frame
    /// first.
    /// </summary>
    private static void Chair(LevelBuilder level)
    {
        level.Use(CornerholdDressing.Plum).Box(new(0, 0.46f, 0), new(0.46f, 0.08f, 0.44f), 0.03f);
        level.Box(new(0, 0.72f, 0.22f), new(0.36f, 0.3f, 0.04f), 0.015f);
        level.Use(Palette.Bronze);
        foreach (var side in level.BothSides())
        {
            level.Box(new(0.2f, 0.42f, 0.23f), new(0.035f, 0.86f, 0.035f));
            // The front legs end at 0.42, just where the seat begins: its middle is at 0.46 and it
            // is 0.08 thick.
            level.Box(new(0.2f, 0.21f, -0.19f), new(0.035f, 0.42f, 0.035f));
        }

        level.Box(new(0, 0.88f, 0.23f), new(0.44f, 0.05f, 0.035f), 0.01f);
    }

    /// <summary>White marble on an ivory plinth: somebody who holds up the sun, spreads her wings, or sleeps as a bust.</summary>
    public static void Sculpture(LevelBuilder level, Fit fit)
    {
        // About a third is plinth, the last 0.06 of it a black slab. A height of 2 gives a foot of
        // 0.68 and leaves 2 - 0.68 - 0.02 = 1.3 for the figure.
        var foot = fit.Height * 0.34f;
        level.Use(CornerholdDressing.Ivory).Block(fit.Min, fit.Max with { Y = foot - 0.06f }, 0.02f);
        level
            .Use(Palette.BlackMarble)
            .Block(
                fit.Min with { Y = foot - 0.06f } - new Vector3(0.04f, 0, 0.04f),
                fit.Max with { Y = foot } + new Vector3(0.04f, 0, 0.04f),
                0.015f
            );
        // The turn is drawn before the pose. Both come from the same random source, so another
        // draw in between would change which figure stands here.
        using (level.At(0, foot, 0, yaw: fit.Random.Range(-30f, 30f)))
            Figure(level.Use(Palette.WhiteMarble), fit.Height - foot - 0.02f, fit.Random.Range(0, 3));
        level.Light(
            new(0.3f, fit.Height + 1.2f, -0.9f),
            0xFFF0DC,
            6,
            range: 4.5f,
            towards: new(-0.15f, -1, 0.45f),
            cone: 60
        );
    }

    /// <summary>Folded behind the right shoulder: three rows of feathers hang from an arm that bends at its wrist.</summary>
    private static void Wing(MeshBuilder mesh)
    {
        // Figure calls this inside its mirrored loop and its scaled frame, so one wing is enough
        // and lengths are shares of the figure's height.
        var arm = Paths.Smooth(
            Paths.Through(0.05f, 0.6f, 0.09f, 0.13f, 0.72f, 0.13f, 0.21f, 0.74f, 0.11f, 0.25f, 0.66f, 0.08f),
            4
        );
        mesh.Tube(arm, t => 0.024f - 0.01f * t, 7);
        // The shorter a row, the thicker its feathers, so that the short rows stand out over the
        // long ones instead of vanishing in them.
        foreach (
            var (length, count, depth) in (List<(float, int, float)>)
                [(0.46f, 8, 0.012f), (0.29f, 8, 0.026f), (0.14f, 9, 0.04f)]
        )
            for (var i = 0; i < count; i++)
            {
                // The middle of each feather's share of the arm: with 8 feathers from 0.0625 to
                // 0.9375. It stays below 1, so the index into arm below cannot run past the end.
                var along = (i + 0.5f) / count;
                // The sine makes the feathers longest about two thirds along, where 2.4 * along is
                // a quarter turn. In the first row they go from 0.31 over 0.46 to 0.42.
                var (reach, width) = (length * (0.62f + 0.38f * MathF.Sin(2.4f * along)), 0.024f);
                var root = arm[(int)(along * (arm.Length - 1))];
                // Fans the feathers out, from a roll of nearly 8 degrees at the shoulder to nearly
                // -10 at the tip.
                using var feather = mesh.At(root.X, root.Y, root.Z, roll: 9 - 20 * along);
                mesh.Extrude(
                    Outlines.Of(
                        0,
                        0.01f,
                        -width,
                        -0.3f * reach,
                        -0.8f * width,
                        -0.85f * reach,
                        0.2f * width,
                        -reach,
                        width,
                        -0.8f * reach,
                        width,
                        -0.2f * reach
                    ),
                    depth,
                    0.004f
                );
            }
    }

    /// <summary>
    /// Stands on the origin and looks towards negative z. Pose 0 lifts both arms to a sun, 1 bends
    /// them before the body and adds wings, and any other number holds them out to the sides.
    /// </summary>
    public static void Figure(MeshBuilder mesh, float height, int pose)
    {
        // All measures below are shares of the height. The head ends at 0.805, which leaves room
        // for raised arms.
        using var scaled = mesh.Scaled(height);
        (float Y, float Width, float Depth)[] body =
        [
            (0, 0.44f, 0.38f),
            (0.06f, 0.4f, 0.34f),
            (0.3f, 0.26f, 0.22f),
            (0.42f, 0.25f, 0.2f),
            (0.5f, 0.16f, 0.12f),
            (0.58f, 0.22f, 0.15f),
            (0.64f, 0.25f, 0.11f),
            (0.665f, 0.09f, 0.08f),
            (0.7f, 0.07f, 0.07f),
        ];
        // The rings are joined from the hem to the neck, so they have to stay in order of Y and
        // have equally many points. The first five, up to the waist at 0.5, are pleated, the rest
        // smooth.
        mesh.Loft([
            .. body.Select((ring, i) => Outlines.Lying(Pleated(ring.Width, ring.Depth, i < 5 ? 0.08f : 0), ring.Y)),
        ]);
        mesh.Ellipsoid(new(0, 0.745f, 0), new(0.044f, 0.06f, 0.05f), 14);
        mesh.Ellipsoid(new(0, 0.765f, 0.03f), new(0.05f, 0.045f, 0.045f), 12);
        foreach (var side in mesh.BothSides())
            switch (pose)
            {
                case 0:
                    mesh.Tube(
                        Paths.Smooth(Paths.Through(0.11f, 0.63f, 0, 0.19f, 0.74f, -0.01f, 0.13f, 0.86f, -0.02f), 3),
                        t => 0.026f - 0.009f * t,
                        7
                    );
                    break;
                case 1:
                    mesh.Tube(
                        Paths.Smooth(Paths.Through(0.11f, 0.63f, 0, 0.18f, 0.5f, -0.03f, 0.08f, 0.42f, -0.12f), 3),
                        t => 0.026f - 0.009f * t,
                        7
                    );
                    Wing(mesh);
                    break;
                default:
                    mesh.Tube(
                        Paths.Smooth(Paths.Through(0.11f, 0.63f, 0, 0.24f, 0.6f, -0.04f, 0.34f, 0.68f, -0.06f), 3),
                        t => 0.026f - 0.009f * t,
                        7
                    );
                    break;
            }

        // Outside the mirrored loop, since there is one sun and not one for each hand. The hands
        // end at 0.86, behind the lower half of a disc about 0.9.
        if (pose == 0)
            using (mesh.At(0, 0.9f, -0.02f))
            {
                mesh.Cylinder(new(0, 0, -0.015f), new(0, 0, 0.015f), 0.085f, 18, 0.006f);
                foreach (var ray in mesh.Around(12, Vector3.UnitZ))
                    mesh.Extrude(Outlines.Of(-0.012f, 0.09f, 0.012f, 0.09f, 0, ray % 2 == 0 ? 0.15f : 0.12f), 0.016f);
            }

        // Draws every third of 36 points inwards, which makes 12 folds. A fold of 0.08 leaves
        // those at 0.92 of their distance, and a fold of 0 leaves a plain oval.
        static Vector2[] Pleated(float width, float depth, float fold) =>
            [.. Outlines.Oval(width, depth, 36).Select((point, i) => point * (1 - fold * (i % 3 == 0 ? 1 : 0)))];
    }

    /// <summary>
    /// One coat for each full 0.2 of the rail, kept 0.1 from its ends. They are turned by 71 to 89
    /// degrees, so one sees them nearly edge on.
    /// </summary>
    public static void Coats(LevelBuilder level, Fit fit)
    {
        level.Use(Palette.Brass).Tube([new(fit.Min.X, fit.Height, 0), new(fit.Max.X, fit.Height, 0)], 0.02f, 6);
        foreach (var x in Paths.Spread(fit.Min.X + 0.1f, fit.Max.X - 0.1f, (int)(fit.Width / 0.2f)))
            using (level.At(x, fit.Height - 0.04f, 0, yaw: 80 + fit.Random.Range(-9f, 9f)))
                level.Coat(fit.Random.Pick([0x3A2A24u, 0x6A5040u, 0x2A2C34u, 0x8A7A68u, 0x5A2030u]));
    }

    public static void Workshop(LevelBuilder level, PlanRoom room)
    {
        // Three benches alike, each laid out from its x, with 0.95 as the height of the bench top.
        // The seeds come from x too, so trays and tools differ from bench to bench but are the
        // same in each build.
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
            using (level.In(room, x - 0.35f, 23.3f, 0.95f))
                JewellersTools(level, (int)(3 * x));
        }

        using (level.OnWall(room, Side.South, 12.6f, 1.9f))
            level.Notice(1.4f, Palette.Paper, Palette.Plain(0x5A3450), "QUILL'S POLISH", "MAKES OLD THINGS OLDER");
    }

    /// <summary>A magnifier on an arm over a leather mat, and files in a roll.</summary>
    private static void JewellersTools(LevelBuilder level, int seed)
    {
        // The origin has to be on the bench top, in the middle of the mat. The seed settles the
        // angles of the files and the loose beads.
        var random = new SeededRandom(seed);
        level.Use(Palette.Leather.Tinted(0x3A2A22)).Block(new(-0.28f, 0, -0.2f), new(0.28f, 0.006f, 0.22f));
        level.Use(Palette.Brass).Cylinder(new(-0.42f, 0, 0.2f), new(-0.42f, 0.03f, 0.2f), 0.07f, 14, 0.006f);
        level.Tube(
            [new(-0.42f, 0.02f, 0.2f), new(-0.4f, 0.34f, 0.16f), new(-0.16f, 0.46f, 0.06f), new(-0.04f, 0.34f, 0.02f)],
            0.011f,
            6
        );
        // The lens sits where the arm ends, and its glass of 0.08 fits into the ring of 0.085.
        using (level.At(0, 0.32f, 0, pitch: 18))
        {
            level.Torus(default, 0.085f, 0.012f, 20, 6);
            level.Use(Palette.Metal(0xC8DCE4, 0.05f)).Cylinder(new(0, -0.004f, 0), new(0, 0.004f, 0), 0.08f, 18);
        }

        foreach (var (i, x) in Paths.Spread(-0.24f, 0.02f, 6).Index())
        {
            using var tool = level.At(x, 0.014f, -0.08f, yaw: random.Range(-6f, 6f));
            level
                .Use(i % 2 == 0 ? Palette.Walnut : Palette.Plain(0x7A2630, 0.4f))
                .Box(new(0, 0, -0.05f), new(0.016f, 0.014f, 0.08f), 0.004f);
            level.Use(Palette.Steel).Box(new(0, 0, 0.04f), new(0.006f, 0.006f, 0.1f));
        }

        // The beads are strewn to the right of the files, which end at x = 0.02, and stay within
        // the mat.
        for (var i = 0; i < 5; i++)
            level
                .Use(
                    random.Pick([
                        Palette.Brass,
                        Palette.Chrome,
                        Palette.Plain(0x2C8A6A, 0.08f),
                        Palette.Plain(0x3A5AB8, 0.08f),
                    ])
                )
                .Sphere(new(random.Range(0.06f, 0.24f), 0.014f, random.Range(-0.12f, 0.14f)), 0.009f, 6);
    }

    /// <summary>A wall of small drawers, one of which nobody has shut.</summary>
    public static void Drawers(LevelBuilder level, Fit fit)
    {
        level.Use(Palette.Walnut.Shaded(0.7f)).Block(fit.Min, fit.Max, 0.012f);
        // Only whole drawers count: 2 wide and 1.9 high gives 5 columns and 9 rows.
        var (columns, rows) = ((int)(fit.Width / 0.34f), (int)(fit.Height / 0.21f));
        foreach (var x in Paths.Spread(fit.Min.X + 0.04f, fit.Max.X - 0.04f, columns))
        foreach (var y in Paths.Spread(0.1f, fit.Height - 0.05f, rows))
        {
            // Each drawer has a chance of 3 in 100 to stand 0.16 out. Among 45 that is one or two
            // on average, but there may be none.
            using var drawer = level.At(x, y, fit.Min.Z - (fit.Random.Value() < 0.03f ? 0.16f : 0));
            level
                .Use(Palette.Walnut.Shaded(fit.Random.Range(0.9f, 1.15f)))
                .Box(new(0, 0, 0.06f), new(0.3f, 0.17f, 0.16f));
            level.Use(Palette.Brass).Picture(new(0, 0, -0.024f), new(0.07f, 0.03f));
        }
    }

    /// <summary>
    /// Lights the room, hangs pictures on its free walls and then adds what only this room has.
    /// </summary>
    public static void GuestRoom(LevelBuilder level, PlanRoom room)
    {
        // The two places lie over the great stair. Another room higher than 5 would get its
        // chandeliers there too, so it would need places of its own.
        if (room.Height > 5)
            foreach (var (x, z) in (List<(float, float)>)[(3.4f, 23), (7.4f, 23)])
                using (level.Under(room, x, z))
                    level.Chandelier(2.6f, 0.45f, 11);
        else
        {
            Lamps(level, room, 2, isWarm: true);
            // The stucco gets the same grid that Lamps has just used, so that ceiling and lamps
            // agree.
            level.Stucco(room, CornerholdDressing.Ivory, [.. LampsOf(room)]);
        }

        if (room.Id == "greatstair")
        {
            // A sloping solid would cut these stairs off for whoever walks by the navigation mesh.
            using (level.Intangible())
                level.Railing(new(9, 0.3f, 24.62f), new(2.3f, 4.75f, 24.62f));
            // These two run level at 4.8 along the landing, so unlike the sloping one they may be
            // solid.
            level.Railing(new(2.18f, 4.8f, 24.5f), new(2.18f, 4.8f, 22.3f));
            level.Railing(new(2.3f, 4.8f, 22.18f), new(9.5f, 4.8f, 22.18f));
        }

        // None twice in a room: five steps lead once round all of them.
        var next = (int)MathF.Abs(room.Bounds.Min.X + room.Bounds.Min.Z + room.Floor);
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
            // What hangs there can be taken, or is a mirror.
            if ((room.Id, side) is ("portraits", Side.West) or ("foyer", Side.North))
                continue;

            // The frame stands in the middle of the wall, so the stretches below are counted from
            // minus half to plus half the width.
            using var wall = level.OnWall(room, side, (low + high) / 2);
            var width = high - low;
            // A picture for each full 2.6 of a stretch: 6 gives two, 1.1 and 1.4 wide in turn. The
            // number runs on from wall to wall, so a skipped wall uses none up. Steps of five
            // reach each painting before one returns only while Ornaments.Paintings is no multiple
            // of 5.
            foreach (var (a, b) in level.PanelAt(new Rect(-width / 2, 0.3f, width, 2.6f)).Stretches())
            foreach (var (i, x) in Paths.Spread(a + 0.3f, b - 0.3f, (int)((b - a) / 2.6f)).Index())
                using (level.At(x, 2.05f, 0))
                    Lit(level, 1.1f + 0.3f * (i % 2), 0.85f, (next += 5) % Ornaments.Paintings);
        }

        // The foyer and the portraits fill here the wall that was left out above, with a mirror
        // and with picture lamps. A room without an entry gets nothing more.
        Action<LevelBuilder, PlanRoom> extra = room.Id switch
        {
            "foyer" => Cloakroom,
            "salon" => Salon,
            "greatstair" => GreatStair,
            "portraits" => Portraits,
            "eastgallery" => (_, _) =>
            {
                using var middle = level.In(room, 27.7f, 13.5f);
                level.Runner(1.3f, 11, CornerholdDressing.Plum, Palette.Brass.Shaded(0.6f));
            },
            _ => (_, _) => { },
        };
        extra(level, room);
    }

    /// <summary>The carpet leads from the rotunda to the sale.</summary>
    private static void Cloakroom(LevelBuilder level, PlanRoom room)
    {
        using (level.In(room, 15, 5.1f))
            level.Runner(1.8f, 2.9f, CornerholdDressing.Plum, Palette.Brass.Shaded(0.6f));
        // Turned by 90 degrees, this runner reaches from x = 10.3 to 14.1, where the first one,
        // 1.8 wide about 15, begins. Move or widen them together, or they overlap or gape.
        using (level.In(room, 12.2f, 5.75f, yaw: 90))
            level.Runner(1.4f, 3.8f, CornerholdDressing.Plum, Palette.Brass.Shaded(0.6f));
        using (level.OnWall(room, Side.North, 17.6f))
            level.Mirror(1.1f, 2.1f);
        using (level.OnWall(room, Side.North, 18.9f))
            level.UmbrellaStand();
        using (level.In(room, 19.6f, 1.2f))
            level.Palm(1.9f, 13);
        using (level.In(room, 12.8f, 3.6f, 1.1f, yaw: 90))
        {
            using (level.At(-1.1f, 0, 0, yaw: 180))
                level.DeskLamp(0.9f);
            using (level.At(0.3f, 0.004f, 0.05f, yaw: 12))
                level.Papers();
            // Pairs of radius and height: the outline ends at radius 0, which closes the dome at
            // the top.
            level.Use(Palette.Brass).Lathe(Outlines.Of(0.06f, 0, 0.055f, 0.02f, 0.035f, 0.05f, 0, 0.06f), 12);
        }
    }

    private static void Salon(LevelBuilder level, PlanRoom room)
    {
        using (level.In(room, 5.1f, 15.1f, yaw: 90))
            level.Runner(3, 5.4f, CornerholdDressing.Plum, Palette.Brass.Shaded(0.6f));
        using (level.In(room, 7.5f, 17.9f, 1.2f))
            level.Vase(0.62f, 0xE4E0D4, 0x2C4A7A);
        using (level.In(room, 9, 19.2f))
            level.Palm(1.8f, 6);
        // The spots are points on the floor, so their Y is the plan's z. Place and height of the
        // stands come from CornerholdStory and are not to be repeated here.
        foreach (var spot in CornerholdStory.Bronzes)
            using (level.In(room, spot.X, spot.Y))
                level
                    .Use(CornerholdDressing.Ivory)
                    .SolidBlock(
                        new(-0.24f, 0, -0.24f),
                        new(0.24f, CornerholdStory.BronzeStand, 0.24f),
                        Surface.Wood,
                        0.02f
                    );
    }

    /// <summary>A carpet held by brass rods, and the founder, who sees who comes up.</summary>
    private static void GreatStair(LevelBuilder level, PlanRoom room)
    {
        // The frame is set to the foot of each ramp, so the carpet follows the plan's rise and
        // run.
        foreach (var ramp in room.Ramps)
            using (level.At(ramp.Foot))
                level.StairCarpet(1.5f, ramp.Rise, ramp.Run, CornerholdDressing.Plum);
        using (level.OnWall(room, Side.North, 5.6f, 5.6f))
            Lit(level, 1.7f, 2.1f, Founder, strength: 7);
        using (level.In(room, 1.3f, 21))
            level.Palm(2, 3);
        using (level.In(room, 6, 21.4f))
            level.Runner(1.8f, 1.9f, CornerholdDressing.Plum, Palette.Brass.Shaded(0.6f));
        level.Light(new(4, 2.9f, 23.4f), Palette.WarmLight, 3, range: 7, radius: 0.4f);
    }

    private static void Portraits(LevelBuilder level, PlanRoom room)
    {
        foreach (
            var (x, z, glaze) in (List<(float, float, uint)>)[(8.45f, 11.65f, 0x2C5A6A), (1.65f, 15.05f, 0xE4E0D4)]
        )
            using (level.In(room, x, z, 1.2f))
                level.Vase(0.6f, glaze, 0xC8A050);
        using (level.In(room, 2.4f, 14, 0))
            level.Runner(1.5f, 7, CornerholdDressing.Plum, Palette.Brass.Shaded(0.6f));

        // What hangs there can be taken, and is worth a light.
        foreach (var z in Paths.Spread(10.2f, 17.8f, 6))
            using (level.OnWall(room, Side.West, z, 2.95f))
            using (level.Shadowless())
            {
                // Only lamps are made here, no pictures. With a range of 3.5 they go out entirely
                // in the blackout, like those that Lit makes.
                level.Use(Palette.Brass).Box(new(0, 0, -0.2f), new(0.6f, 0.04f, 0.05f), 0.01f);
                level.Light(new(0, 0, -0.42f), 0xFFE0B8, 3, range: 3.5f, towards: new(0, -0.8f, 0.5f), cone: 110);
            }
    }

    /// <summary>
    /// A grid with one lamp for about 4.4 of each side, rounded, and at least one so that a narrow
    /// room is not left dark. An area of 12 by 9 gives 3 times 2 lamps. The Y of the area is the
    /// plan's z.
    /// </summary>
    private static IEnumerable<(float X, float Z)> LampsOf(PlanRoom room) =>
        from x in Paths.Spread(room.Area.X, room.Area.Max.X, Math.Max(1, (int)MathF.Round(room.Area.Width / 4.4f)))
        from z in Paths.Spread(room.Area.Y, room.Area.Max.Y, Math.Max(1, (int)MathF.Round(room.Area.Height / 4.4f)))
        select (x, z);

    /// <summary>
    /// Warm rooms get bowls close to the ceiling, others pendants, which hang 2 down instead of 0.5
    /// where the room is higher than 5.
    /// </summary>
    public static void Lamps(LevelBuilder level, PlanRoom room, float strength, bool isWarm)
    {
        foreach (var (x, z) in LampsOf(room))
            using (level.Under(room, x, z))
                if (isWarm)
                    level.CeilingBowl(strength, drop: 0.3f);
                else
                    level.Pendant(room.Height > 5 ? 2 : 0.5f, Palette.WarmLight, strength);
    }
}
