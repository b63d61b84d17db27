/*
 * Draws the stone, snow, vehicles and stores of the level as static helpers on a LevelBuilder.
 * Block, Face, Rocks and Course are built from a few private shapes: Chipped gives a ragged
 * outline, Broken a blasted block, DrillHoles the marks on it, and Settled the snow on top.
 * Methods with a Fit draw in its local space with the floor at y = 0, and those for walls draw
 * against z = 0 with the room towards negative z. Chance comes from the fit's generator or from a
 * seed, so the order of the draws is part of the look: one draw more changes what comes after it.
 * A using around level.At holds for its scope and has to end before other things are placed.
 */
using Content.Geometry;
using Content.Materials;
using Engine.Mathematics;

namespace Content.Levels;

/// <summary>What the quarry is made of, and what lies under it.</summary>
internal static class GranitevaultStone
{
    public static readonly Paint Snow = Palette.Plain(0xC4D0E4, 0.95f);

    /// <summary>Frozen, thawed and frozen again, until it has a grain.</summary>
    private static readonly Paint OldSnow = Palette.Granite.Tinted(0xF2F8FF);

    /// <summary>
    /// Drift makes copies with a lower alpha, to let the snow thin out over the floor.
    /// </summary>
    private static readonly Paint Dusting = new(Stock.Film.Value, Color.Hex(0xB4C0D4), new(0.95f, 0));

    /// <summary>Of a face, up to where it may hang over.</summary>
    private const float Foot = 2.6f;

    /// <summary>Between two holes of a row.</summary>
    private const float DrillSpacing = 0.21f;

    /// <summary>Quite metallic gold goes brown in a dark room.</summary>
    private static readonly Paint Bullion = new(
        Stock.Bullion.Value,
        Color.Hex(0xFFE49C),
        new(0.3f, 0.7f, glow: 0.06f / Stock.FullGlow)
    );

    /// <summary>Split off the rock and brought here on two timbers, with its number; snow lies on those outside.</summary>
    public static void Block(LevelBuilder level, Fit fit, bool isSnowed)
    {
        const float Rind = 0.12f;
        // The number needs this much room on the front. A numbered front gets no drill holes,
        // which would run through the writing.
        var isNumbered = fit.Width >= 1.6f && fit.Height >= 1;
        var (paint, random) = (Palette.Granite.Shaded(fit.Random.Range(0.95f, 1.15f)), fit.Random);
        // Too thin for a separate rind: a plain block, without timbers, snow or number even if the
        // other sides are long.
        if (MathF.Min(fit.Width, fit.Depth) < 0.8f)
        {
            level.Use(paint).Block(fit.Min, fit.Max, 0.05f);
            return;
        }

        // The core is 0.06 smaller on the four sides, half the thickness of the plates that cover
        // it. Where a corner of a plate is missing one sees the core and not a hole.
        var rind = new Vector3(Rind / 2, 0, Rind / 2);
        level.Use(paint).Block(fit.Min + rind, fit.Max - rind - new Vector3(0, 0.01f, 0), 0.02f);
        foreach (var side in level.Around(4))
        {
            // The builder is turned by a quarter for each side, so on the odd ones the block's
            // depth runs along x and its width away from the viewer.
            var (width, depth) = side % 2 == 0 ? (fit.Width, fit.Depth) : (fit.Depth, fit.Width);
            using var face = level.At(0, fit.Height / 2, -depth / 2);
            using (level.At(0, 0, Rind / 2))
                level
                    .Use(paint.Shaded(random.Range(0.92f, 1.04f)))
                    .Extrude(Chipped(width / 2, fit.Height / 2, random, most: 0.35f), Rind, 0.03f);
            if (side > 0 || !isNumbered)
                DrillHoles(level, paint, new(-width / 2, -fit.Height / 2), new(width / 2, fit.Height / 2), random);
        }

        // Two timbers under the block, 0.3 of its width to the left and right of the middle. They
        // are 0.26 longer than its depth, so that 0.13 shows at either end.
        foreach (var x in (float[])[-0.3f, 0.3f])
            level
                .Use(Palette.Oak.Shaded(0.55f))
                .Box(new(x * fit.Width, 0.05f, 0), new(0.16f, 0.1f, fit.Depth + 0.26f), 0.01f);
        if (isSnowed)
            using (level.At(0, fit.Height, 0))
                Settled(level, new(fit.Min.X, fit.Min.Z), new(fit.Max.X, fit.Max.Z), 0.14f, random);
        if (!isNumbered)
            return;

        // Set 0.004 before the front, or the writing would flicker in the stone. The usings above
        // have ended, so this is measured from the middle of the block again.
        using var _ = level.At(-fit.Width * 0.2f, fit.Height * 0.24f, fit.Min.Z - 0.004f);
        level.Use(Palette.Plain(0xD8DCE4)).Text($"K {random.Range(11, 98)}", 0.42f, typeface: Typeface.Sans);
    }

    /// <summary>Snow on something flat at y = 0: deep in the middle, and torn at its edges.</summary>
    private static void Settled(LevelBuilder level, Vector2 from, Vector2 to, float depth, SeededRandom random)
    {
        // The seed is drawn once and used by the whole sheet. A draw inside the lambda would give
        // points that have nothing to do with their neighbours.
        var (size, seed) = (to - from, random.Range(0, 1000));
        // About one cell for 0.45 of length within fixed limits: 3 long gives 6 columns, and a
        // very long ledge no more than 9, which keeps the many patches of snow cheap.
        level
            .Use(OldSnow)
            .Sheet(
                Math.Clamp((int)(size.X / 0.45f), 4, 9),
                Math.Clamp((int)(size.Y / 0.45f), 4, 7),
                (u, v) =>
                {
                    var torn = 0.12f * Noise.Blotches(new(u, v), 5, 5, seed);
                    var (across, along) = (2 * u - 1, 2 * v - 1);
                    // Flat in the middle and steep at the rim: 0.98 at half the way out, about
                    // 0.47 at 0.9, and 0 at the edge.
                    var rise = (1 - MathF.Pow(across, 6)) * (1 - MathF.Pow(along, 6));
                    // The noise pulls the rim inwards in x and z, and the whole lies 0.01 lower.
                    // The rim thus ends under the surface it rests on, and no edge floats.
                    return new(
                        float.Lerp(from.X, to.X, u) - across * torn,
                        rise * depth * (0.5f + Noise.Blotches(new(u, v), 3, 3, seed + 1)) - 0.01f,
                        float.Lerp(from.Y, to.Y, v) - along * torn
                    );
                }
            );
    }

    /// <summary>
    /// A block that was blasted and wedged out of the rock, before the wall that it is part of: broken at its edges, and with
    /// a row of half drill holes along the one that it came off.
    /// </summary>
    private static void Broken(LevelBuilder level, Vector3 from, Vector3 to, SeededRandom random)
    {
        var paint = Palette.Granite.Shaded(random.Range(0.74f, 1.1f));
        // The chipped plate in front is at most 0.5 thick and takes no more than half the block:
        // 0.05 for a block 0.1 deep, 0.5 for one that is 4 deep.
        var (size, slab) = (to - from, MathF.Min(0.5f, (to.Z - from.Z) / 2));
        // The darker core begins at 0.6 of the plate's thickness, so the two overlap. Missing
        // corners of the plate show shadowed stone behind them.
        level.Use(paint.Shaded(0.9f)).Block(from + new Vector3(0, 0, slab * 0.6f), to);
        // The plate is 0.01 smaller on all its edges, which leaves a dark joint of 0.02 between
        // two neighbours.
        using (level.At((from.X + to.X) / 2, (from.Y + to.Y) / 2, from.Z + slab / 2))
            level.Use(paint).Extrude(Chipped(size.X / 2 - 0.01f, size.Y / 2 - 0.01f, random), slab, 0.05f);
        if (random.Value() < 0.8f)
            using (level.At(0, 0, from.Z))
                DrillHoles(level, paint, from.AsVector2(), to.AsVector2(), random);
    }

    /// <summary>The halves that are left of a row of them, from the upper edge of a face at z = 0 down.</summary>
    private static void DrillHoles(LevelBuilder level, Paint paint, Vector2 from, Vector2 to, SeededRandom random)
    {
        var size = to - from;
        // Leaves before the first draw, so a narrow face takes nothing from the generator.
        if (size.X < 1)
            return;

        // Not every row goes from end to end.
        var start = from.X + random.Range(0.2f, 0.5f) * MathF.Min(2, size.X / 2);
        // The share of what fits, rounded down. On a face from 0 to 3 with a start at 0.5, 2.3 /
        // 0.21 gives almost 11 places, of which 5 to 10 are used. A start too near to the end
        // gives 0 or less, and the loop draws nothing.
        var count = (int)((to.X - 0.2f - start) / DrillSpacing * random.Range(0.5f, 1));
        // No more than 0.7 of the face's height, so a low block isn't drilled through from top to
        // bottom.
        var length = MathF.Min(size.Y * 0.7f, random.Range(0.4f, 1.5f));
        for (var i = 0; i < count; i++)
        {
            var reach = length * random.Range(0.6f, 1);
            var middle = new Vector3(start + i * DrillSpacing, to.Y - 0.1f - reach / 2, -0.004f);
            level.Use(paint.Shaded(0.45f)).Picture(middle, new(0.024f, reach));

            // The side that catches the light.
            level.Use(paint.Shaded(1.25f)).Picture(middle + new Vector3(0.018f, 0, 0), new(0.012f, reach));
        }
    }

    /// <param name="most">Of a corner that is missing, against one of a wall.</param>
    private static Vector2[] Chipped(float x, float y, SeededRandom random, float most = 1)
    {
        var corners = new List<Vector2>();
        // Counterclockwise from the lower left. A corner gives two points, one on its upright edge
        // and one on its level edge, and the line between them cuts it off.
        foreach (var (right, up) in (List<(int, int)>)[(-1, -1), (1, -1), (1, 1), (-1, 1)])
        {
            // Now and then a whole corner is missing.
            var (along, above) =
                random.Value() < 0.25f
                    ? (
                        most * random.Range(0.2f, 0.45f) * MathF.Min(1, x),
                        most * random.Range(0.2f, 0.5f) * MathF.Min(1, y)
                    )
                    : (random.Range(0.03f, 0.12f), random.Range(0.03f, 0.12f));
            var (side, edge) = (new Vector2(right * x, up * (y - above)), new Vector2(right * (x - along), up * y));
            // The two points change places from corner to corner to keep the outline going round.
            // At the lower left it comes down the side and leaves along the bottom; at the lower
            // right it is the other way about. In a fixed order the outline would cross itself.
            corners.AddRange(right * up > 0 ? [side, edge] : [edge, side]);
        }

        // A bite out of the upper edge.
        var bite = random.Range(-0.4f, 0.4f) * x;
        // Three corners have given six points, so index 6 lies between the upper right and the
        // upper left corner. The place for it must be changed with the list of corners.
        corners.Insert(6, new(bite, y - most * random.Range(0.03f, 0.14f)));
        return [.. corners];
    }

    /// <summary>What they broke it out with, and left against the wall at z = 0.</summary>
    public static void Tools(LevelBuilder level, int seed)
    {
        var random = new SeededRandom(seed);
        var (wood, steel) = (Palette.Oak.Shaded(0.75f), Palette.DarkSteel);
        foreach (var x in (float[])[-0.24f, 0.24f])
            level.Use(wood).Beam(new(x, 0, -1.05f), new(x, 4.3f, -0.12f), new(0.05f, 0.08f), 0.008f);
        // Twelve rungs, 0.33 apart. The 0.0714 is the lean of the two rails over one rung: 0.93 in
        // z over a height of 4.3, times 0.33. Whoever changes the rails has to change it too, or
        // the rungs leave them.
        for (var rung = 1; rung < 13; rung++)
            level.Tube(
                [new(-0.24f, 0.33f * rung, -1.05f + 0.0714f * rung), new(0.24f, 0.33f * rung, -1.05f + 0.0714f * rung)],
                0.017f,
                5
            );
        foreach (var x in (float[])[0.75f, 0.87f, 1.02f])
            level
                .Use(steel)
                .Tube([new(x, 0, -0.4f), new(x + random.Range(-0.1f, 0.1f), random.Range(1.4f, 2), -0.06f)], 0.017f, 6);
        using (level.At(1.5f, 0, -0.5f, yaw: random.Range(-30f, 30f)))
        {
            level.Use(wood).Beam(new(-0.4f, 0.03f, 0), new(0.4f, 0.03f, 0.1f), new(0.04f, 0.04f), 0.008f);
            level.Use(steel).Box(new(0.42f, 0.07f, 0.1f), new(0.09f, 0.11f, 0.24f), 0.015f);
        }

        foreach (var x in Paths.Spread(-1.9f, -0.7f, 5))
            using (level.At(x, 0.07f, random.Range(-0.8f, -0.4f), yaw: random.Range(0f, 180)))
                level
                    .Use(Palette.Granite.Shaded(random.Range(0.8f, 1.1f)))
                    .Box(default, new(random.Range(0.2f, 0.4f), 0.16f, 0.22f), 0.04f);
    }

    /// <summary>Somebody has walked through snow on a floor at y = 0, along these points.</summary>
    public static void Footprints(LevelBuilder level, params Vector2[] way)
    {
        const float Stride = 0.62f;
        var shade = Snow.Shaded(0.62f);
        // Kept outside both loops, so that left and right go on alternating round a corner of the
        // way.
        var left = false;
        for (var i = 1; i < way.Length; i++)
        {
            var (from, step) = (way[i - 1], way[i] - way[i - 1]);
            // In degrees from positive z towards positive x: a step of (1, 0) gives 90, and (0, 1)
            // gives 0.
            var heading = MathF.Atan2(step.X, step.Y) * 180 / MathF.PI;
            // Starts afresh at each point of the way, so the stride is shorter at corners. Two
            // equal points give a length of 0, and the loop is left before Normalize would divide
            // by it.
            for (var along = 0f; along < step.Length(); along += Stride, left = !left)
            {
                var place = from + Vector2.Normalize(step) * along;
                using var foot = level.At(place.X, 0, place.Y, yaw: heading);
                // Each foot is 0.11 beside the line. The outline is turned down to lie on the
                // floor, 0.004 above it so that it stays visible.
                using var sole = level.At(left ? -0.11f : 0.11f, 0.004f, 0, pitch: 90);
                level.Use(shade).Flat(Outlines.Oval(0.12f, 0.29f));
            }
        }
    }

    /// <summary>Rough blocks, each a little turned, with a ledge between them.</summary>
    public static void Pillar(LevelBuilder level, Fit fit)
    {
        // The height is split into equal courses of about 1.9, and at least one: a height of 5
        // gives 3 of 1.67.
        var courses = Math.Max(1, (int)MathF.Round(fit.Height / 1.9f));
        var each = fit.Height / courses;
        // A course is turned by itself and ends 0.02 below the next, which makes the ledge. The
        // stones are drawn around the pillar's axis, so the turns don't shift them.
        for (var i = 0; i < courses; i++)
            using (level.At(0, i * each, 0, yaw: fit.Random.Range(-1.5f, 1.5f)))
                level
                    .Use(Palette.Granite.Shaded(fit.Random.Range(1.05f, 1.25f)))
                    .Block(fit.Min, fit.Max with { Y = each - 0.02f }, 0.06f);
    }

    /// <summary>Thousands of bars under a net, in steps.</summary>
    public static void Hoard(LevelBuilder level, Fit fit)
    {
        level.Use(Palette.Walnut).Block(fit.Min, fit.Max with { Y = 0.12f }, 0.02f);
        // Four steps of equal height on top of the board. The inset grows by 0.1 on all sides,
        // from 0.06 to 0.36, so the fit has to be wider and deeper than 0.72 for the last one to
        // have any size.
        for (var i = 0; i < 4; i++)
        {
            var inset = new Vector3(0.06f + 0.1f * i, 0, 0.06f + 0.1f * i);
            var (low, high) = (0.12f + (fit.Height - 0.12f) * i / 4, 0.12f + (fit.Height - 0.12f) * (i + 1) / 4);
            level.Use(Bullion).Block(fit.Min with { Y = low } + inset, fit.Max with { Y = high } - inset);
        }
    }

    /// <summary>Iron-bound chests in a steel rack, sealed by somebody who has retired since.</summary>
    public static void Chests(LevelBuilder level, Fit fit)
    {
        var steel = Palette.Plain(0x4A5258, 0.45f);
        foreach (var x in Paths.Spread(fit.Min.X, fit.Max.X, 3))
        {
            // Half of one of three equal bays. The chests, shelves and uprights are all measured
            // by it.
            var reach = fit.Width / 6;
            foreach (var (y, isLast) in (List<(float, bool)>)[(0.12f, false), (1.1f, true)])
            {
                level.Use(steel).Block(new(x - reach, y - 0.07f, fit.Min.Z), new(x + reach, y, fit.Max.Z), 0.008f);
                // Comes after the shelf, so an empty place still has its board. The generator is
                // asked for the upper shelf alone, where about one place in five stays empty.
                if (isLast && fit.Random.Value() < 0.2f)
                    continue;

                using var chest = level.At(x, y, fit.Random.Range(-0.06f, 0.06f), yaw: fit.Random.Range(-4f, 4f));
                // Smaller than the bay by 0.2 and 0.45, which leaves room for the small shift and
                // turn above without touching the uprights.
                var (width, depth) = (2 * reach - 0.2f, fit.Depth - 0.45f);
                level
                    .Use(Palette.Oak.Shaded(fit.Random.Range(0.45f, 0.65f)))
                    .Block(new(-width / 2, 0, -depth / 2), new(width / 2, 0.46f, depth / 2), 0.012f);
                // The lid is half a circle over the chest, pressed to 0.55 of its height. The
                // squeeze is measured from 0.46, the upper edge of the chest, so the lid still
                // closes with it.
                level
                    .Use(Palette.Oak.Shaded(0.6f))
                    .ExtrudeAcross(
                        [
                            .. Outlines
                                .Arc(new(0, 0.46f), depth / 2, 0, 180, 8)
                                .Select(point => new Vector2(point.X, 0.46f + (point.Y - 0.46f) * 0.55f)),
                        ],
                        width,
                        0.01f
                    );
                foreach (var band in (float[])[-width * 0.36f, 0, width * 0.36f])
                    level
                        .Use(Palette.DarkSteel)
                        .Block(
                            new(band - 0.035f, 0, -depth / 2 - 0.015f),
                            new(band + 0.035f, 0.5f, depth / 2 + 0.015f),
                            0.005f
                        );
                level.Use(Palette.Brass).Box(new(0, 0.4f, -depth / 2 - 0.03f), new(0.11f, 0.14f, 0.03f), 0.008f);
            }
        }

        // The range is widened by half a bay at both ends. The middles of its four parts then fall
        // on the two ends of the rack and on the borders between the bays.
        foreach (var x in Paths.Spread(fit.Min.X - fit.Width / 6, fit.Max.X + fit.Width / 6, 4))
        foreach (var z in (float[])[fit.Min.Z + 0.04f, fit.Max.Z - 0.04f])
            level.Use(steel).Box(new(x, fit.Height / 2, z), new(0.07f, fit.Height, 0.07f), 0.006f);
        level.Use(steel).Block(fit.Min with { Y = fit.Height - 0.06f }, fit.Max, 0.008f);
    }

    /// <summary>An iron hopper full of stone, on wheels.</summary>
    public static void Tub(LevelBuilder level, Fit fit)
    {
        var (x, z, rim) = (fit.Width / 2, fit.Depth / 2, MathF.Min(fit.Height, 1.5f));
        var iron = Palette.Plain(0x4A4E54, 0.5f);
        // One skin through five rings: up the outside, over the rim, and 0.25 down the inside. The
        // hopper has no floor inside, since the load hides that.
        level
            .Use(iron)
            .Loft([
                Ring(x * 0.66f, z * 0.7f, 0.34f),
                Ring(x * 0.98f, z * 0.98f, rim - 0.1f),
                Ring(x * 0.98f, z * 0.98f, rim),
                Ring(x * 0.9f, z * 0.88f, rim),
                Ring(x * 0.84f, z * 0.8f, rim - 0.25f),
            ]);
        level.Use(iron.Shaded(0.7f));
        foreach (var along in (float[])[-0.5f, 0.5f])
            level.Box(new(along * x * 1.2f, (rim + 0.3f) / 2, 0), new(0.07f, rim - 0.36f, fit.Depth * 0.96f), 0.01f);
        foreach (var side in level.Around(2))
        foreach (var along in (float[])[-0.45f, 0.45f])
            level
                .Use(Palette.Iron)
                .Cylinder(new(along * x, 0.2f, z * 0.62f), new(along * x, 0.2f, z * 0.75f), 0.2f, 12, 0.02f);
        // The heap starts 0.42 below the rim, deeper than the inner skin reaches, and rises to
        // 0.18 above it. A higher start would show the open end of the skin.
        using var load = level.At(0, rim - 0.42f, 0);
        level.Heap(fit with { Width = fit.Width * 0.84f, Depth = fit.Depth * 0.8f, Height = 0.6f }, Palette.Granite);

        static Vector3[] Ring(float x, float z, float y) => Outlines.Lying(Outlines.Rectangle(2 * x, 2 * z), y);
    }

    /// <summary>The state's own, with its name on both sides of the load.</summary>
    public static void Lorry(LevelBuilder level, Fit fit, uint color)
    {
        level.Lorry(fit, color);
        // The middle of the load and not of the lorry: 1.9 at the positive end of x is left out
        // for the cab.
        var middle = (fit.Min.X + fit.Max.X - 1.9f) / 2;
        // On the second side the builder is turned by half, which changes the sign of x. Without
        // the minus the writing there would sit towards the cab.
        foreach (var face in level.Around(2))
            using (level.At(face == 0 ? middle : -middle, 1.7f, -fit.Depth / 2 - 0.008f))
                level.Use(Palette.Paper).Text("STATE GRANITE", 0.34f, typeface: Typeface.Italic, spacing: 0.05f);
    }

    /// <summary>Round at the edges, and dark but for the driver's lamp: everybody has gone down.</summary>
    public static void Bus(LevelBuilder level, Fit fit)
    {
        var (x, z, roof) = (fit.Width / 2, fit.Depth / 2, fit.Height);
        var (paint, cream) = (Palette.Plain(0x2E4A44, 0.35f), Palette.Plain(0xD0C8B0, 0.4f));
        level.Use(paint).Block(new(-x, 0.42f, -z), new(x, 1.45f, z), 0.1f);
        level.Use(cream).Block(new(-x + 0.02f, 1.42f, -z + 0.02f), new(x - 0.02f, roof, z - 0.02f), 0.16f);
        level.Use(Snow).Block(new(-x + 0.25f, roof - 0.03f, -z + 0.2f), new(x - 0.2f, roof + 0.09f, z - 0.2f), 0.06f);
        foreach (var _ in level.Around(2))
        {
            // About one window for 1.05 of length. The range leaves more free at one end than at
            // the other, and panes of 0.86 fit between the middles.
            foreach (var (i, along) in Paths.Spread(-x + 0.5f, x - 0.4f, (int)(fit.Width / 1.05f)).Index())
            {
                var isLit = i == 0;
                level
                    .Use(isLit ? Palette.Glow(0xFFD8A0, 1.5f) : Palette.DarkGlass)
                    .Picture(new(along, 2.05f, -z + 0.012f), new(0.86f, 0.78f));
                using (level.At(along, 2.05f, -z + 0.015f))
                    level.Use(Palette.Iron).Frame(new Rect(-0.43f, -0.39f, 0.86f, 0.78f), 0.04f);
            }

            level.Use(cream).Block(new(-x + 0.1f, 0.98f, -z - 0.008f), new(x - 0.1f, 1.06f, -z + 0.01f));
            foreach (var wheel in (float[])[-x + 1.7f, x - 1.9f])
            {
                // Arch, tyre and hub lie over each other, and each comes 0.015 farther out than
                // the one before, so that none hides the next or flickers in it.
                level.Use(Palette.Iron).Cylinder(new(wheel, 0.5f, -z - 0.005f), new(wheel, 0.5f, -z + 0.3f), 0.56f, 20);
                level
                    .Use(Palette.Rubber)
                    .Cylinder(new(wheel, 0.48f, -z - 0.02f), new(wheel, 0.48f, -z + 0.25f), 0.48f, 20, 0.04f);
                level
                    .Use(Palette.Steel)
                    .Cylinder(new(wheel, 0.48f, -z - 0.035f), new(wheel, 0.48f, -z), 0.22f, 14, 0.02f);
            }
        }

        foreach (var end in level.Around(2))
        {
            // Turned by 90 degrees, so that x runs across the bus, and what has a negative z lies
            // before its end wall.
            using var face = level.At(-x, 0, 0, yaw: 90);
            level.Use(Palette.DarkGlass).Picture(new(0, 2, -0.005f), new(fit.Depth - 0.5f, 0.95f));
            level.Use(Palette.Iron).Box(new(0, 2, -0.01f), new(0.05f, 0.95f, 0.02f));
            level.Box(new(0, 0.5f, -0.04f), new(fit.Depth - 0.2f, 0.16f, 0.1f), 0.03f);
            // Pale lamps at the first end and red ones at the other. One lamp is written down, and
            // BothSides gives the second.
            foreach (var _ in level.BothSides())
                level
                    .Use(end == 0 ? Palette.Plain(0xD8DCE0, 0.1f) : Palette.Plain(0x6A1410, 0.2f))
                    .Cylinder(new(z - 0.4f, 0.85f, -0.03f), new(z - 0.4f, 0.85f, 0), 0.13f, 14);
            using var board = level.At(0, 2.62f, -0.012f);
            level.Use(Palette.Iron).Box(default, new(1.3f, 0.26f, 0.02f));
            using var letters = level.At(0, -0.075f, -0.014f);
            level.Use(Palette.Glow(0xFFE0B0, 1.6f)).Text("STAFF", 0.16f, typeface: Typeface.Sans, spacing: 0.2f);
        }
    }

    /// <summary>Planks on a steel frame and two bogies, with a few crates that nobody has unloaded.</summary>
    public static void Wagon(LevelBuilder level, Fit fit)
    {
        // The bed is at 0.8, or at 0.66 of a low wagon's height, so something is left for the
        // crates: with a height of 1 the bed is at 0.66 and the load 0.34 high.
        var bed = MathF.Min(0.8f, fit.Height * 0.66f);
        level.Use(Palette.Oak).Block(fit.Min with { Y = bed - 0.09f }, fit.Max with { Y = bed }, 0.01f);
        level
            .Use(Palette.Plain(0x4E463E, 0.5f))
            .Block(fit.Min with { Y = bed - 0.36f }, fit.Max with { Y = bed - 0.08f }, 0.02f);
        foreach (var side in level.Around(2))
        foreach (var x in (float[])[fit.Min.X + 0.6f, fit.Min.X + 1.3f, fit.Max.X - 1.3f, fit.Max.X - 0.6f])
            level
                .Use(Palette.Iron)
                .Cylinder(new(x, 0.26f, fit.Max.Z - 0.3f), new(x, 0.26f, fit.Max.Z - 0.12f), 0.26f, 14, 0.02f);
        // The load is moved by a tenth of the width and takes 0.6 of it, so it ends at 0.4 from
        // the middle and stays on the bed.
        using var load = level.At(fit.Width * 0.1f, bed, 0);
        level.Stack(
            fit with
            {
                Width = fit.Width * 0.6f,
                Depth = fit.Depth * 0.7f,
                Height = fit.Height - bed,
            },
            new(0.9f, 0.45f, 0.7f),
            level.Crate
        );
    }

    /// <summary>Rough courses over the face of a wall; snow lies where one juts out.</summary>
    public static void Face(LevelBuilder level, float width, float height, int seed)
    {
        var random = new SeededRandom(seed);

        // Where people walk it juts out by no more than a hand.
        foreach (var (from, to) in level.PanelAt(new Rect(-width / 2, 0.3f, width, Foot - 0.4f)).Stretches().ToList())
            for (var x = from; x < to - 0.1f; )
            {
                // When less than 3 is left the block takes all of it, so the row ends exactly at
                // the opening or the end of the wall.
                var end = to - x < 3 ? to : x + random.Range(1.4f, 2.9f);
                var joint = Foot * random.Range(0.35f, 0.65f);
                // Two stones over each other with a joint between 0.91 and 1.69. It is drawn anew
                // for each pair, so no line goes through the wall. They jut out by 0.12 at most,
                // for people pass here.
                foreach (var (low, high) in (List<(float, float)>)[(0, joint), (joint, Foot)])
                    Broken(level, new(x, low, -random.Range(0.02f, 0.12f)), new(end, high, 0.05f), random);
                x = end;
            }

        // Above the foot the courses cover the full width without asking for openings, so an
        // opening has to end below 2.6. They stop when less than 1 is left to the top.
        for (var y = Foot; y < height - 1; )
        {
            var course = MathF.Min(height - y, random.Range(1.5f, 3.2f));
            for (var x = -width / 2; x < width / 2 - 0.1f; )
            {
                var (end, reach) = (MathF.Min(width / 2, x + random.Range(1.4f, 4.2f)), random.Range(0.04f, 0.55f));
                // Higher up nobody sees chips and drill holes, so plain blocks do from 9 on.
                if (y < 9)
                    Broken(level, new(x, y, -reach), new(end, y + course, 0.05f), random);
                else
                    level
                        .Use(Palette.Granite.Shaded(random.Range(0.8f, 1.05f)))
                        .Block(new(x, y, -reach), new(end, y + course, 0.05f), 0.03f);
                // A ledge of 0.2 or less is too narrow to hold snow.
                if (reach > 0.2f)
                    using (level.At(0, y + course, 0))
                        Settled(level, new(x, -reach), new(end, 0.1f), 0.12f, random);
                x = end;
            }

            y += course;
        }
    }

    /// <summary>Dressed blocks side by side along a wall at z = 0, no two of one shade.</summary>
    /// <param name="reach">How far the course juts out.</param>
    public static void Course(
        LevelBuilder level,
        (float From, float To) along,
        (float From, float To) height,
        float reach,
        SeededRandom random
    )
    {
        for (var x = along.From; x < along.To - 0.1f; )
        {
            // Under 4 the rest becomes one block, so a course doesn't end with a sliver after a
            // stone of up to 3.6.
            var end = along.To - x < 4 ? along.To : x + random.Range(1.8f, 3.6f);
            var (paint, front) = (Palette.Granite.Shaded(random.Range(0.76f, 1.02f)), -reach - random.Range(0, 0.05f));
            // Each block gives up 0.008 at its edges, which makes joints of 0.016. The fronts
            // differ by up to 0.05, so the light breaks on them.
            level
                .Use(paint)
                .Block(
                    new(x + 0.008f, height.From + 0.008f, front),
                    new(end - 0.008f, height.To - 0.008f, 0.02f),
                    0.03f
                );
            if (random.Value() < 0.4f)
                using (level.At(0, 0, front))
                    DrillHoles(level, paint, new(x, height.From), new(end, height.To), random);
            x = end;
        }
    }

    /// <summary>Squared blocks round a wall that has been opened before, and closed in a hurry.</summary>
    public static void LooseEdge(LevelBuilder level, Opening hole)
    {
        level.Reveal(hole, Palette.Granite.Shaded(0.8f), Surface.Concrete);
        using var sill = level.At(hole.Sill);
        // The seed comes from where the hole is, so the same hole gets the same stones on every
        // build. Moving it by 1 or more in x changes them.
        var random = new SeededRandom((int)hole.Bounds.Center.X);
        var (half, height) = (hole.Width / 2, hole.Height);
        foreach (var _ in level.Around(2))
        {
            using var face = level.At(0, 0, -hole.Depth / 2);
            // Stones up both sides until the height is reached; the last may go beyond it and
            // meets the row above the hole. The draws happen anew for either side, so the two
            // don't mirror each other.
            for (var y = 0f; y < height; )
            {
                var course = random.Range(0.3f, 0.55f);
                foreach (var side in level.BothSides())
                    Stone(
                        new(half - random.Range(-0.02f, 0.12f), y),
                        new(half + random.Range(0.2f, 0.6f), y + course - 0.02f)
                    );
                y += course;
            }

            // The row over the opening. It starts at its left edge, and its last stone may reach
            // past the right one, where it lies over the side stones.
            for (var x = -half; x < half; )
            {
                var length = random.Range(0.4f, 0.8f);
                Stone(
                    new(x, height - random.Range(-0.02f, 0.12f)),
                    new(x + length - 0.02f, height + random.Range(0.25f, 0.6f))
                );
                x += length;
            }
        }

        // Points are in the plane of the face. The stone stands out by 0.04 to 0.16 and goes 0.05
        // into the wall, so there is no gap behind it.
        void Stone(Vector2 from, Vector2 to) =>
            level
                .Use(Palette.Granite.Shaded(random.Range(1, 1.25f)))
                .Block(new(from, -random.Range(0.04f, 0.16f)), new(to, 0.05f), 0.025f);
    }

    /// <summary>Cast pieces end to end, broad at the foot, with a stripe for whoever backs a lorry.</summary>
    public static void Barrier(LevelBuilder level, Fit fit)
    {
        var (pieces, foot) = (Math.Max(1, (int)(fit.Width / 1.9f)), fit.Depth / 2);
        // Half a piece without the gap: a barrier of 6 has 3 pieces of 2, so this is 0.98, and
        // 0.04 stays free between two.
        var half = fit.Width / pieces / 2 - 0.02f;
        foreach (var x in Paths.Spread(fit.Min.X, fit.Max.X, pieces))
            using (level.At(x, 0, fit.Random.Range(-0.02f, 0.02f), yaw: fit.Random.Range(-1f, 1)))
            {
                // The cross-section as pairs of depth and height: full depth up to 0.12, half of
                // it at 0.4 of the height, and 0.36 at the top. The stripe and the snow below use
                // the same shares and have to follow a change.
                level
                    .Use(Palette.Concrete.Tinted(0xB4B4B0).Shaded(fit.Random.Range(0.85f, 1)))
                    .ExtrudeAcross(
                        Outlines.Of(
                            -foot,
                            0,
                            -foot,
                            0.12f,
                            -foot * 0.5f,
                            fit.Height * 0.4f,
                            -foot * 0.36f,
                            fit.Height,
                            foot * 0.36f,
                            fit.Height,
                            foot * 0.5f,
                            fit.Height * 0.4f,
                            foot,
                            0.12f,
                            foot,
                            0
                        ),
                        2 * half,
                        0.02f
                    );
                level
                    .Use(Palette.Plain(0x8A1C14, 0.5f))
                    .Box(new(0, fit.Height - 0.16f, 0), new(half * 1.5f, 0.12f, foot * 0.78f));
                using (level.At(0, fit.Height - 0.01f, 0))
                    Settled(level, new(-half, -foot * 0.36f), new(half, foot * 0.36f), 0.07f, fit.Random);
            }
    }

    /// <summary>It stands a hand below the rim of its channel.</summary>
    public static void Channel(LevelBuilder level, Fit fit)
    {
        const float Rim = 0.2f;
        // One wall of the channel for each turn, and the stain that belongs on the opposite wall's
        // inner face. The widths change places on the odd sides, as for a block.
        foreach (var side in level.Around(4))
        {
            var (width, depth) = side % 2 == 0 ? (fit.Width, fit.Depth) : (fit.Depth, fit.Width);
            level
                .Use(Palette.Granite.Shaded(0.7f))
                .Block(new(-width / 2, 0, -depth / 2), new(width / 2, fit.Height, Rim - depth / 2), 0.02f);

            // What the water has left where it stood yesterday.
            level
                .Use(Palette.Plain(0x2C3A30, 0.3f))
                .Box(new(0, fit.Height - 0.12f, depth / 2 - Rim - 0.002f), new(width - 2 * Rim, 0.07f, 0.004f));
        }

        // The surface is 0.18 below the rim, and the stain lies 0.025 to 0.095 above it. A change
        // of one height needs the other. The water stops at the inner faces of the walls.
        level
            .Use(Palette.Water.Tinted(0x14282C))
            .Block(
                fit.Min with { Y = 0.05f } + new Vector3(Rim, 0, Rim),
                fit.Max with { Y = fit.Height - 0.18f } - new Vector3(Rim, 0, Rim)
            );
    }

    /// <summary>Laid like bricks, and slumped a little.</summary>
    public static void Sandbags(LevelBuilder level, Fit fit)
    {
        var rows = (int)(fit.Height / 0.22f);
        // Odd rows have one bag less, which moves the joints as in brickwork, but no row has fewer
        // than two. With a width of 3.3 the rows have 6 and 5 bags. They are a little larger than
        // their spacing, so they press into each other.
        foreach (var (row, y) in Paths.Spread(0, fit.Height, rows).Index())
        foreach (var z in Paths.Spread(fit.Min.Z, fit.Max.Z, Math.Max(1, (int)(fit.Depth / 0.4f))))
        foreach (var x in Paths.Spread(fit.Min.X, fit.Max.X, Math.Max(2, (int)(fit.Width / 0.55f) - row % 2)))
            level
                .Use(Palette.Cloth.Tinted(0x8A8268).Shaded(fit.Random.Range(0.8f, 1.05f)))
                .Box(new(x, y, z), new(0.58f, 0.235f, 0.4f), 0.09f);
    }

    /// <summary>Brickwork between concrete piers on a wall at z = 0, with coping, windows and snow: people built this, and not the rock.</summary>
    public static void WorksWall(LevelBuilder level, float from, float to, float height, int seed)
    {
        var random = new SeededRandom(seed);
        var concrete = Palette.Concrete.Tinted(0xA8ACB4);
        var wall = level.PanelAt(new Rect(from, 0, to - from, height));
        // The brick skin stands 0.025 before the wall, or the two surfaces would flicker. It is
        // drawn from the panel, which leaves the openings out.
        using (level.At(0, 0, -0.025f))
            wall.Draw(level.Use(Palette.Brick.Tinted(0x8C929E)));
        // The stretches without an opening between 0.3 and 3.3 above the floor. Piers, windows and
        // the plinth ask these, so nothing is put before a door.
        var free = level.PanelAt(new Rect(from, 0.3f, to - from, 3)).Stretches().ToList();
        var bays = Math.Max(1, (int)MathF.Round((to - from) / 4.2f));
        var half = (to - from) / bays / 2;
        foreach (var x in Paths.Spread(from, to, bays))
        {
            // The pier stands at the right border of its bay. At the last bay that is the end of
            // the wall, where 0.25 beyond it isn't free, so piers come between bays: a wall of
            // 12.6 has 3 bays and 2 piers.
            if (IsFree(x + half, 0.25f))
                level.Use(concrete).Block(new(x + half - 0.2f, 0, -0.18f), new(x + half + 0.2f, height, 0), 0.02f);
            // The sill reaches 0.85 to either side, so 0.9 must be free. A bay with a door in its
            // middle keeps its pier but gets no window.
            if (!IsFree(x, 0.9f))
                continue;

            using var window = level.At(x, 1.5f, -0.02f);
            level.FalseWindow(1.4f, 1.5f, random, litShare: 0.45f);
            level.Use(Snow).Block(new(-0.85f, -0.1f, -0.2f), new(0.85f, -0.02f, 0), 0.03f);
        }

        level.Use(concrete.Shaded(0.8f)).Block(new(from, height - 0.3f, -0.26f), new(to, height + 0.05f, 0.3f), 0.03f);
        level.Use(Snow).Block(new(from, height + 0.03f, -0.2f), new(to, height + 0.14f, 0.3f), 0.04f);
        foreach (var (a, b) in free)
            level.Use(concrete.Shaded(0.6f)).Block(new(a, 0, -0.08f), new(b, 0.35f, 0), 0.015f);

        bool IsFree(float x, float reach) => free.Exists(each => x - reach > each.From && x + reach < each.To);
    }

    /// <summary>Iron rungs on a wall at z = 0, and the shaft that they lead into.</summary>
    public static void Rungs(LevelBuilder level, float from, float to)
    {
        level.Use(Palette.DarkSteel);
        foreach (var side in level.BothSides())
            level.Tube([new(0.22f, from, -0.14f), new(0.22f, to, -0.14f)], 0.02f, 6);
        // Starts 0.2 above the lower end, with 0.3 from rung to rung. The paint set at the top
        // holds for these too.
        for (var y = from + 0.2f; y < to; y += 0.3f)
            level.Tube([new(-0.22f, y, -0.14f), new(0.22f, y, -0.14f)], 0.014f, 5);
    }

    /// <summary>Snow that the wind has left at the foot of a wall at z = 0, here more and there less.</summary>
    public static void Drift(LevelBuilder level, float from, float to, int seed)
    {
        var length = to - from;
        var columns = Math.Max(8, (int)(length / 0.35f));
        // u runs along the wall, and v from the open floor to the wall. The height grows faster
        // than v: at v = 0.5 it is about a third of that at the wall. The outer rim begins 0.01
        // under the floor, so it has no visible edge.
        level
            .Use(OldSnow)
            .Sheet(
                columns,
                6,
                (u, v) =>
                    new(
                        float.Lerp(from, to, u),
                        0.6f * ShareAt(u) * v * v * (1.6f - 0.6f * v) - 0.01f,
                        // Its last row reaches to those blocks that stand back.
                        v < 1
                            ? 0.12f - 1.2f * ShareAt(u) * (1 - v)
                            : 0.6f
                    )
            );

        // Before it lies what has blown off, less and less of it.
        int[] inner = [];
        foreach (var (way, opacity) in (List<(float, float)>)[(0, 1), (0.45f, 0.75f), (0.7f, 0.3f), (1, 0)])
        {
            // The alpha is set before Strewn adds the row's vertices. The four rows go from full
            // to nothing, and the film fades out between them.
            level.Use(Dusting with { Tint = Dusting.Tint with { A = opacity } });
            int[] outer = [.. Enumerable.Range(0, columns + 1).Select(column => Strewn((float)column / columns, way))];
            for (var i = 1; i < inner.Length; i++)
            {
                level.Triangle(inner[i - 1], inner[i], outer[i]);
                level.Triangle(inner[i - 1], outer[i], outer[i - 1]);
            }

            inner = outer;
        }

        // How much snow lies at a point along the wall. The last factor is 1 in the middle and 0
        // at both ends, so the drift runs out instead of breaking off. The heap and the film both
        // ask it and therefore swell at the same places.
        float ShareAt(float u)
        {
            var blown = Noise.Clouds(new(u, 0.3f), Math.Max(2, (int)(length / 3)), 3, seed);
            return (0.3f + 0.9f * blown * blown) * (1 - MathF.Pow(2 * u - 1, 8));
        }

        int Strewn(float u, float way)
        {
            var share = ShareAt(u);
            // Depends on the column and the seed and not on the row, so the four points of a
            // column share one reach and keep their order outwards.
            var reach = share * (0.8f + 0.9f * Noise.Hash((int)(u * columns), seed, 2));
            // At way 0 the film starts at 0.85 of the share, while the heap goes out to 1.2 of it.
            // It thus begins under the heap, and no gap shows between them.
            var place = new Vector2(float.Lerp(from, to, u), 0.12f - 0.85f * share - way * reach);
            return level.Vertex(new(place.X, 0.005f, place.Y), Vector3.UnitY, place);
        }
    }

    public static void Scales(LevelBuilder level, Fit fit)
    {
        level.Counter(fit, Palette.Walnut, Palette.Cloth.Tinted(0x2C6A48));
        // From here y = 0 is the top of the counter, so the heights of the balance and the lamp
        // don't depend on the fit.
        using var onTop = level.At(0, fit.Height, 0.1f);
        level.Use(Palette.Brass).Lathe(Outlines.Of(0.14f, 0, 0.12f, 0.03f, 0.02f, 0.06f, 0.02f, 0.5f, 0, 0.54f), 12);
        level.Tube([new(-0.45f, 0.48f, 0), new(0.45f, 0.48f, 0)], 0.012f, 5);
        foreach (var side in level.BothSides())
        {
            level.Cylinder(new(0.43f, 0.12f, 0), new(0.43f, 0.14f, 0), 0.15f, 14);
            // The threads go from the beam at 0.48 down to the upper face of the pan at 0.14. They
            // are so thin that the ends are left open.
            level.Tube([new(0.43f, 0.48f, 0), new(0.43f, 0.14f, 0)], 0.004f, 3, caps: false);
        }

        using (level.At(-0.9f, 0, -0.1f))
            level.DeskLamp(0.6f);
    }

    /// <summary>Four legs and their braces.</summary>
    public static void Lattice(LevelBuilder level, Fit fit)
    {
        level.Use(Palette.Plain(0x665850, 0.5f));
        // A turn draws one leg in one corner and the braces of one face, so four turns give four
        // legs without doubles. The half is taken from the width alone, which calls for a square
        // fit.
        foreach (var face in level.Around(4))
        {
            var half = fit.Width / 2 - 0.05f;
            level.Beam(new(half, 0, half), new(half, fit.Height, half), new(0.12f, 0.12f));
            // A brace climbs as far as the tower is wide. The last is cut off at the top, and a
            // rest of less than 0.5 gets none.
            for (var y = 0f; y < fit.Height - 0.5f; y += fit.Width)
                level.Beam(
                    new(-half, y, half),
                    new(half, MathF.Min(fit.Height, y + fit.Width), half),
                    new(0.05f, 0.05f)
                );
        }
    }

    /// <summary>A quarry's face along x at z = 0: benches that step back as they rise, with snow on each.</summary>
    public static void Rocks(LevelBuilder level, float from, float to, int benches, int seed)
    {
        var random = new SeededRandom(seed);
        // One plain box to a height of 6 is what is solid here. The blocks drawn below are
        // separate from it, so their ragged fronts don't shape what people walk against.
        level.Solid(new(from, 0, 0.05f), new(to, 6, 2), Surface.Concrete);

        // The ground, up to those blocks that stand back.
        level
            .Use(Snow)
            .Face(
                Vector3.UnitY,
                new(from, -0.004f, 0),
                new(to, -0.004f, 0),
                new(to, -0.004f, 0.8f),
                new(from, -0.004f, 0.8f)
            );
        for (var bench = 0; bench < benches; bench++)
        for (var x = from; x < to; )
        {
            // Bench 1 stands 1.7 farther back than bench 0 and goes from y = 5 to between 10.3 and
            // 11.2. The draws give each pile a front and a top of its own, so that no long edge is
            // straight.
            var (width, depth, top) = (
                random.Range(2.6f, 5.4f),
                bench * 1.7f + random.Range(0.05f, 0.5f),
                (bench + 1) * 5.4f + random.Range(-0.5f, 0.4f)
            );
            var end = MathF.Min(to, x + width);
            // Piles blocks up to the top. One that would end less than 1 below it, or beyond, is
            // drawn right to the top, which avoids a thin slab as the last. The reach begins at 0
            // for each pile.
            for (var (y, reach) = (bench * 5f, 0f); y < top - 0.1f; )
            {
                // The lower ones jut out, and carry snow.
                var next = y + random.Range(1.4f, 3.2f) is var above && above > top - 1 ? top : above;
                var front = depth - 0.04f + reach;
                // The lowest bench is seen from near and gets chipped edges and drill holes; those
                // above are plain blocks. Either way they go 4 behind the pile's front, so no gap
                // opens behind a ledge.
                if (bench == 0)
                    Broken(level, new(x, y, front), new(end, next, depth + 4), random);
                else
                    level
                        .Use(Palette.Granite.Shaded(random.Range(0.72f, 1.08f)))
                        .Block(new(x, y, front), new(end, next, depth + 4), 0.05f);
                reach += random.Range(0.08f, 0.45f);
                // The snow goes from the block's front back to 1.2 behind the pile's front, under
                // the next block, which stands farther back by the reach just added. What shows is
                // the strip on the ledge.
                using (level.At(0, next, 0))
                    Settled(level, new(x, front), new(end, depth + 1.2f), 0.16f, random);
                y = next;
            }

            x = end;
        }
    }
}
