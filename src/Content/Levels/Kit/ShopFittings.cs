/*
 * Furnishes shops with counters, glass cases, shelves, a clock, a till and lettered boards. Those
 * fitted to a Fit count on a box centred on the origin in x and z and standing on y = 0. GlassCase
 * builds on Counter, and PledgeShelves hands Shelves a callback that fills one bay at a time.
 * Flanks turns the frame to the four upright faces of a box, so that a face is drawn once as if it
 * were a wall at z = 0. Paint set with Use stays in force until the next Use, which is why loops
 * set it again.
 */
using Content.Geometry;
using Content.Materials;
using Engine.Mathematics;

namespace Content.Levels;

/// <summary>Counters, cases and shelves, each fitted to a box.</summary>
internal static class ShopFittings
{
    /// <summary>
    /// From shelf to shelf; Shelves takes 0.015 off, which makes its step 0.465.
    /// </summary>
    private const float ShelfPitch = 0.48f;

    extension(LevelBuilder level)
    {
        /// <summary>Panelled on all sides, under a top that stands out.</summary>
        public void Counter(Fit fit, Paint body, Paint top)
        {
            // The body keeps 0.04 inside the box all round and 0.05 below its top; the slab drawn
            // last fills that height and so overhangs by 0.04.
            var (min, max) = (fit.Min + new Vector3(0.04f, 0, 0.04f), fit.Max - new Vector3(0.04f, 0.05f, 0.04f));
            level.Use(body).Block(min, max);
            foreach (var (width, _) in level.Flanks(max.X * 2, max.Z * 2))
            {
                // Panels run from 0.14 up to 0.06 under the slab, above the brass strip at the
                // foot. A face narrower than 0.75 gets panels of its own width.
                level.Use(body).Fields(new Rect(-width / 2, 0.14f, width, max.Y - 0.2f), MathF.Min(0.75f, width));
                level.Use(Palette.Brass).Picture(new(0, 0.05f, -0.004f), new(width, 0.1f));
            }

            level.Use(top).Block(fit.Min with { Y = max.Y }, fit.Max, 0.015f);
        }

        /// <summary>Rings and watches under lit glass.</summary>
        public void GlassCase(Fit fit)
        {
            // The glass takes the top 0.3 of the box, and the counter ends where it begins.
            var bed = fit.Height - 0.3f;
            level.Counter(fit with { Height = bed }, Palette.Walnut, Palette.Cloth.Tinted(0xC8B890));
            // Counts are cut down to whole trays: a case 2 wide and 0.6 deep has four along x and
            // one along z. Under 0.45 wide or 0.38 deep the count is zero.
            foreach (var x in Paths.Spread(fit.Min.X + 0.05f, fit.Max.X - 0.05f, (int)(fit.Width / 0.45f)))
            foreach (var z in Paths.Spread(fit.Min.Z + 0.04f, fit.Max.Z - 0.04f, (int)(fit.Depth / 0.38f)))
                using (level.At(x, bed, z, yaw: fit.Random.Range(-5f, 5f)))
                    level.RingTray(fit.Random);

            // Holds to the end of the method, so the glass and brass cast no shadow on the trays,
            // while the counter and trays, drawn before it, are not affected.
            using var clear = level.Shadowless();
            foreach (var (width, _) in level.Flanks(fit.Width - 0.04f, fit.Depth - 0.04f))
            {
                level.Pane(new Rect(-width / 2, bed, width, 0.3f));
                level.Use(Palette.Brass).Box(new(0, fit.Height - 0.01f, 0), new(width - 0.025f, 0.02f, 0.02f));
                // One post at one end of each face is enough: four faces make four corners. The
                // rail is shorter by a post's thickness to fit between them.
                level.Box(new(width / 2, bed + 0.15f, 0), new(0.025f, 0.304f, 0.025f));
            }

            // Laid flat, the pane's y runs along z. Drawing it in by 0.02 brings it in line with
            // the upright glass.
            using (level.At(0, fit.Height - 0.005f, 0, pitch: 90))
                level.Pane(new Rect(fit.Min.X, fit.Min.Z, fit.Width, fit.Depth).Expanded(-0.02f));
            // Rounded up, so that even a narrow case has a light; one 2 wide has two.
            foreach (var x in Paths.Spread(fit.Min.X, fit.Max.X, (int)MathF.Ceiling(fit.Width / 1.1f)))
                level.Light(
                    new(x, fit.Height + 0.25f, 0),
                    0xFFF0D8,
                    0.22f,
                    range: 1.6f,
                    towards: new(0, -1, 0),
                    cone: 160
                );
        }

        /// <summary>Wooden shelves, open to both sides if they are deep; each bay of each is filled along x.</summary>
        public void Shelves(Fit fit, Paint wood, Action<float> fill)
        {
            // Bays come out near 1.25 wide, and there is at least one. A width of 3 gives
            // round(2.4) = 2 bays of 2.95 / 2 = 1.475. The 0.05 left out is an upright's
            // thickness, which puts the outer faces of the end uprights on the box. The back panel
            // stands in the middle of double shelves, and at the rear of single ones.
            var (bays, isDouble) = (Math.Max(1, (int)MathF.Round(fit.Width / 1.25f)), fit.Depth > 0.65f);
            var (bay, back) = ((fit.Width - 0.05f) / bays, isDouble ? 0 : fit.Max.Z - 0.02f);
            level
                .Use(wood.Shaded(0.7f))
                .Box(new(0, fit.Height / 2 - 0.02f, back), new(fit.Width - 0.02f, fit.Height - 0.04f, 0.02f));
            level.Use(wood).Block(fit.Min with { Y = fit.Height - 0.05f }, fit.Max, 0.01f);
            for (var i = 0; i <= bays; i++)
                level.Box(
                    new((i - bays / 2f) * bay, fit.Height / 2 - 0.025f, 0),
                    new(0.05f, fit.Height - 0.05f, fit.Depth - 0.01f)
                );
            // y is a shelf's upper face. A height of 2 gives shelves at 0.07, 0.535, 1 and 1.465;
            // the next, at 1.93, would pass the limit of 1.54. A height of 0.53 or less gives
            // none.
            for (var y = 0.07f; y < fit.Height - 0.46f; y += ShelfPitch - 0.015f)
            {
                // The wood is set anew for each shelf, since fill may have changed the paint.
                level.Use(wood).Box(new(0, y - 0.02f, 0), new(fit.Width - 0.04f, 0.04f, fit.Depth - 0.03f));
                // A second turn fills the far side of double shelves. fill draws about the middle
                // of its bay, on the shelf, and is told a length 0.1 short of the bay to keep off
                // the uprights.
                foreach (var side in level.Around(isDouble ? 2 : 1))
                foreach (var x in Paths.Spread(-bay * bays / 2, bay * bays / 2, bays))
                    using (level.At(x, y, fit.Min.Z + 0.18f))
                        fill(bay - 0.1f);
            }
        }

        /// <summary>Solid shelves of pledges before a wall at z = 0.</summary>
        public void PledgeShelves(float width, float height, Paint wood, RoomStyle style, int seed)
        {
            // A depth of 0.38 is under the limit for double shelves. The rows share one random
            // sequence, so they differ, yet the same seed repeats them all.
            var fit = new Fit(width, height, 0.38f, style, new SeededRandom(seed));
            // Leaves 0.03 between the shelves and the wall, and holds for the solid as well.
            using var _ = level.At(0, 0, -0.22f);
            level.Shelves(fit, wood, length => level.PledgeRow(length, fit.Random));
            level.Solid(fit.Min, fit.Max, Surface.Wood);
        }

        /// <summary>A case clock that stands before a wall at z = 0.</summary>
        public void LongcaseClock(SeededRandom random)
        {
            level.Use(Palette.Walnut).Block(new(-0.26f, 0, -0.36f), new(0.26f, 0.5f, -0.03f), 0.02f);
            level.Block(new(-0.19f, 0.5f, -0.32f), new(0.19f, 1.6f, -0.03f), 0.01f);
            using (level.At(0, 0, -0.2f))
                level.Extrude(
                    [new(-0.26f, 1.6f), new(0.26f, 1.6f), .. Outlines.Arc(new(0, 1.98f), 0.26f, 0, 180, 8)],
                    0.32f,
                    0.02f
                );
            // Glass, rod and bob lie in steps before the case's front at -0.32, so that none is
            // hidden in another.
            level.Use(Palette.DarkGlass).Picture(new(0, 1.07f, -0.322f), new(0.24f, 0.9f));
            level.Use(Palette.Brass).Picture(new(0, 1.17f, -0.325f), new(0.016f, 0.7f));
            level.Cylinder(new(0, 0.8f, -0.32f), new(0, 0.8f, -0.335f), 0.085f);
            using (level.At(0, 1.9f, -0.36f))
                level.Dial(0.17f, random);
            // Reaches back to the wall, closing the gap of 0.03 behind the case.
            level.Solid(new(-0.26f, 0, -0.36f), new(0.26f, 2.2f, 0), Surface.Wood);
        }

        /// <summary>A brass till whose keys face +z.</summary>
        public void Till()
        {
            level.Use(Palette.Walnut).Box(new(0, 0.05f, 0), new(0.46f, 0.1f, 0.42f), 0.01f);
            // The profile is in (z, y): a quarter circle of radius 0.27 slopes towards the keys,
            // and the upright part behind it carries the sign.
            level
                .Use(Palette.Brass)
                .ExtrudeAcross(
                    [
                        new(-0.18f, 0.1f),
                        .. Outlines.Arc(new(-0.08f, 0.1f), 0.27f, 0, 90, 5),
                        new(-0.08f, 0.47f),
                        new(-0.18f, 0.47f),
                    ],
                    0.4f,
                    0.012f
                );
            // The keys follow the same circle, 0.015 outside it. At 20 degrees that is y = 0.197,
            // z = 0.188.
            foreach (var x in Paths.Spread(-0.16f, 0.16f, 6))
            foreach (var angle in (float[])[20, 38, 56])
                level
                    .Use(Palette.Paper)
                    .Sphere(
                        new(
                            x,
                            0.1f + 0.285f * Outlines.Direction(angle).Y,
                            -0.08f + 0.285f * Outlines.Direction(angle).X
                        ),
                        0.014f,
                        4
                    );
            // The sign faces -z, away from the keys, and keeps their paper paint.
            level.Picture(new(0, 0.41f, -0.182f), new(0.3f, 0.07f));
            using (level.At(0, 0.39f, -0.184f))
                level.Use(Palette.Rubber).Text("NO SALE", 0.04f, typeface: Typeface.Sans);
        }

        /// <summary>A framed board on a wall at z = 0, about the origin; its first line is the largest.</summary>
        public void Notice(float width, Paint board, Paint ink, params string[] lines)
        {
            // A line is as large as its length allows, up to a cap that is higher for the first
            // line. On a board 0.6 wide "BUS" gets 0.096 and "5.10" gets 0.042. An empty line
            // divides to infinity and takes the cap. There must be at least one line, as sizes[0]
            // is read below.
            var sizes = lines
                .Select((line, i) => MathF.Min(width / line.Length * 0.88f, width * (i == 0 ? 0.16f : 0.07f)))
                .ToArray();
            var height = sizes.Sum() * 1.6f + sizes[0] * 0.7f;
            level.Use(board).Box(new(0, 0, -0.01f), new(width, height, 0.02f));
            level
                .Use(ink)
                .Flat(
                    Outlines.Rectangle(width - 0.03f, height - 0.03f),
                    -0.023f,
                    Outlines.Rectangle(width - 0.05f, height - 0.05f)
                );
            // y steps down by 1.6 sizes before a line is drawn. What is left under the last line
            // is 0.65 of the first size.
            var y = height / 2 - sizes[0] * 0.05f;
            foreach (var (line, size) in lines.Zip(sizes))
                using (level.At(0, y -= size * 1.6f, -0.023f))
                    level.Text(line, size);
        }
    }

    /// <summary>Runs a loop's body on each upright face of a box about the origin: at z = 0, seen from -z.</summary>
    public static IEnumerable<(float Width, int Face)> Flanks(this MeshBuilder mesh, float width, float depth)
    {
        // The frame stays open while the caller's loop body runs and closes when the loop moves on
        // or is left, so use this directly in a foreach; a list made of it would outlive its
        // frames. For a box 2 by 0.6, even faces are 2 wide at 0.3 from the middle, odd ones 0.6
        // wide at 1.
        foreach (var face in mesh.Around(4))
        {
            using var _ = mesh.At(0, 0, -(face % 2 == 0 ? depth : width) / 2);
            yield return (face % 2 == 0 ? width : depth, face);
        }
    }
}
