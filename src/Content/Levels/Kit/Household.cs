/*
 * Draws small furnishings, from carpets and vases to mirrors and bunting, as extension methods
 * that add to a LevelBuilder's mesh in whatever frame the caller has set. Things that stand or
 * lean against the wall are moved to negative z, which is the room's side, and a positive pitch
 * tips their tops back towards the wall. Paint set by Use stays until the next Use, and frames
 * opened by At end with their using scope. LeaningPictures wraps its last picture with Parcel, and
 * Mirror fills its frame with BlindGlass. Methods with a seed draw from their own SeededRandom, so
 * adding or reordering draws changes how existing rooms look.
 */
using Content.Geometry;
using Content.Materials;
using Engine.Mathematics;

namespace Content.Levels;

/// <summary>What people put down and leave in rooms. None of it is solid, so keep it small or close to a wall, which is at z = 0.</summary>
internal static class Household
{
    /// <summary>
    /// Steps around the sheet's outline. The finer wave in Sheeted goes round 16 times, which
    /// leaves 3.5 points for each wave; with far fewer the folds would turn into noise.
    /// </summary>
    private const int Folds = 56;

    extension(LevelBuilder level)
    {
        /// <summary>A carpet with a border about the origin, its length along z.</summary>
        public void Runner(float width, float length, Paint cloth, Paint border)
        {
            // The pitch lays the drawing plane on the floor: its y becomes the room's z, and its
            // -z points up.
            using var lying = level.At(0, 0.008f, 0, pitch: 90);
            level.Use(border).Flat(Outlines.Rectangle(width, length));
            // Taking 0.14 off both measures leaves 0.07 of border on every side. The -0.003 lifts
            // the cloth above the border, which also runs beneath it.
            level.Use(cloth).Flat(Outlines.Rectangle(width - 0.14f, length - 0.14f), -0.003f);
        }

        /// <summary>Over the middle of a flight that climbs along +z from the origin.</summary>
        public void StairCarpet(float width, float rise, float run, Paint cloth)
        {
            // Steps come as near to 0.17 high as a whole number of them allows: a rise of 2.6
            // gives 15 steps of 0.173. The carpet lies on the treads only if the flight below is
            // divided the same way. Max keeps the divisor above zero for a very low rise.
            var steps = Math.Max(1, (int)MathF.Round(rise / 0.17f));
            var (up, forward) = (rise / steps, run / steps);
            for (var i = 0; i < steps; i++)
            {
                // Each block starts 0.045 before its riser and stops 0.02 short of the next one.
                // The next block therefore overlaps it by 0.025, and no gap shows in the corner.
                level
                    .Use(cloth)
                    .Block(
                        new(-width / 2, i * up, i * forward - 0.045f),
                        new(width / 2, (i + 1) * up + 0.008f, (i + 1) * forward - 0.02f),
                        0.012f
                    );
                // The rod's back is 0.001 before the cloth and its ends stand out 0.05 on either
                // side.
                level
                    .Use(Palette.Brass)
                    .Box(new(0, i * up + 0.022f, i * forward - 0.055f), new(width + 0.1f, 0.018f, 0.018f));
            }
        }

        /// <summary>A chest or a table under a dust sheet, on which things can be put.</summary>
        public void Sheeted(Fit fit)
        {
            // Shifts the folds so that two sheets differ. It is drawn before the shade from the
            // fit's own generator, so swapping the two lines changes both.
            var turn = fit.Random.Range(0f, 6);
            // The first five rings climb the sides at a reach of 0.9; the other six stay at full
            // height and draw in to 0.06, which makes the flat top.
            level
                .Use(Palette.Cloth.Tinted(0xA8A296).Shaded(fit.Random.Range(0.85f, 1.05f)))
                .Loft([
                    .. ((float[])[0, 0.12f, 0.35f, 0.65f, 0.9f]).Select(rise => Ring(0.9f, rise)),
                    .. ((float[])[0.84f, 0.7f, 0.54f, 0.38f, 0.22f, 0.06f]).Select(reach => Ring(reach, 1)),
                ]);

            // Cloth falls in folds, which are deepest at its hem.
            Vector3[] Ring(float reach, float rise) =>
                Paths.Sample(
                    Folds,
                    way =>
                    {
                        // Ring goes once around at a given height share: reach is the share of the
                        // half width, and rise runs from 0 at the hem to 1 at the top.
                        var angle = way * MathF.Tau;
                        var (x, z) = (MathF.Cos(angle), MathF.Sin(angle));
                        // The factors 9 and 16 must be whole numbers, or the waves would not meet
                        // after a full turn and the sheet would show a seam.
                        var fold = MathF.Sin(9 * angle + turn) + 0.6f * MathF.Sin(16 * angle + 2 * turn);
                        // The sixth powers turn the circle into a square with round corners: on an
                        // axis the divisor is 1, while at 45 degrees a point reaches 0.89 of both
                        // half sizes instead of 0.71. The term with 1 - rise fades the folds
                        // towards the top. With fold at most 1.6 either way, the hem reaches
                        // between 0.84 and 1.12, so it can spill a little out of the fit.
                        var spread =
                            (reach + (1 - rise) * (0.08f + 0.085f * fold))
                            / MathF.Pow(MathF.Pow(x, 6) + MathF.Pow(z, 6), 1 / 6f);
                        // At rise 1 the height is exactly fit.Height, so things can be put there;
                        // the hem hangs 0.01 above the floor.
                        return new Vector3(
                            x * spread * fit.Width / 2,
                            rise * (fit.Height - 0.01f) + 0.01f,
                            z * spread * fit.Depth / 2
                        );
                    }
                )[..^1];
        }

        /// <summary>Paintings that lean on the wall one before the other, the last one wrapped.</summary>
        public void LeaningPictures(int count, int seed)
        {
            var random = new SeededRandom(seed);
            for (var i = 0; i < count; i++)
            {
                // The size is drawn before the sideways shift below, and the sequence goes on from
                // picture to picture, so a higher count leaves the places of the earlier ones as
                // they were.
                var (width, height) = (random.Range(0.8f, 1.25f), random.Range(0.65f, 1));
                // The first picture is nearest the wall and each later one stands 0.09 further
                // into the room. Half the height lifts its centre, and 0.1 more leaves room for
                // the frame.
                using var leaning = level.At(
                    random.Range(-0.25f, 0.25f),
                    height / 2 + 0.1f,
                    -0.14f - 0.09f * i,
                    pitch: 9
                );
                // A single picture is never wrapped, or there would be no painting to see. The
                // seed picks where the round of eight starts: seed 6 with four pictures shows 6, 7
                // and 0, then the parcel.
                if (i < count - 1 || count == 1)
                    level.Painting(width, height, (i + seed) % 8);
                else
                    level.Parcel(width + 0.1f, height + 0.1f);
            }
        }

        /// <summary>A picture in brown paper, centred on the origin and seen from -z.</summary>
        public void Parcel(float width, float height)
        {
            level.Use(Palette.Plain(0x9C7A50, 0.8f)).Box(default, new(width, height, 0.07f), 0.012f);
            // The strings are 0.08 deep around a parcel of 0.07, so they stand out 0.005 before
            // and behind it.
            level.Use(Palette.Paper).Box(new(width * 0.12f, 0, 0), new(0.012f, height + 0.01f, 0.08f));
            level.Box(new(0, -height * 0.1f, 0), new(width + 0.01f, 0.012f, 0.08f));
            // The label keeps the strings' paint and lies 0.003 before the wrapping.
            level.Picture(new(-width * 0.25f, height * 0.25f, -0.038f), new(0.16f, 0.1f));
        }

        /// <summary>A sack barrow, tipped back against the wall.</summary>
        public void Barrow(uint color = 0x2C5A6A)
        {
            using var leaning = level.At(0, 0.02f, -0.34f, pitch: 14);
            foreach (var side in level.BothSides())
            {
                // Through reads its numbers in threes, as x, y and z; here the last point bends
                // the handle backwards.
                level
                    .Use(Palette.Plain(color, 0.45f))
                    .Tube(
                        Paths.Smooth(Paths.Through(0.17f, 0.06f, 0, 0.17f, 1.1f, 0, 0.14f, 1.3f, 0.1f), 3),
                        0.018f,
                        6
                    );
                level
                    .Use(Palette.Rubber)
                    .Cylinder(new(0.2f, 0.14f, 0.08f), new(0.25f, 0.14f, 0.08f), 0.14f, 14, 0.015f);
            }

            // The loop above ends on rubber, so the colour must be set again for the crossbars.
            level.Use(Palette.Plain(color, 0.45f));
            foreach (var y in (float[])[0.35f, 0.7f, 1.05f])
                level.Box(new(0, y, 0), new(0.34f, 0.035f, 0.02f));
            level.Use(Palette.Steel).Box(new(0, 0.04f, -0.13f), new(0.4f, 0.012f, 0.26f));
        }

        // The foot moves out by 0.12 for each unit of height, so a longer ladder gets more room to
        // lean: one of 2.5 stands 0.6 from the wall. Rungs start at 0.3 and stop 0.1 below the
        // top, which gives six at a height of 2 and none below 0.4.
        public void Ladder(float height)
        {
            using var leaning = level.At(0, 0, -0.3f - 0.12f * height, pitch: 9);
            foreach (var side in level.BothSides())
                level.Use(Palette.Oak.Shaded(0.85f)).Box(new(0.2f, height / 2, 0), new(0.035f, height, 0.07f), 0.006f);
            for (var y = 0.3f; y < height - 0.1f; y += 0.29f)
                level.Use(Palette.Oak).Tube([new(-0.2f, y, 0), new(0.2f, y, 0)], 0.016f, 6);
        }

        /// <summary>Rolled carpets that lean in a corner.</summary>
        public void RolledCarpets(int count, int seed)
        {
            var random = new SeededRandom(seed);
            for (var i = 0; i < count; i++)
            {
                // Carpets stand 0.24 apart, twice the greatest radius drawn below, so even the
                // thickest two only touch at the foot.
                var (x, height) = (0.24f * i, random.Range(1.6f, 2.3f));
                using var leaning = level.At(x, 0, -0.42f, pitch: 8, roll: random.Range(-4f, 4f));
                level
                    .Use(Palette.Cloth.Tinted(random.Pick([0x7A2630u, 0x2C4A5Au, 0x6A5A3Cu, 0x5A3450u])))
                    .Cylinder(default, new(0, height, 0), random.Range(0.09f, 0.12f), 12, 0.01f);
                // The band's radius of 0.124 is just over the thickest roll's 0.12, so it shows on
                // every one.
                level
                    .Use(Palette.Paper)
                    .Cylinder(new(0, height * 0.7f, 0), new(0, height * 0.7f + 0.02f, 0), 0.124f, 12);
            }
        }

        /// <summary>Glazed, with a painted band; it stands on the origin.</summary>
        public void Vase(float height, uint glaze, uint band)
        {
            // The outlines below are for a vase 1 high, and the scale changes width and height
            // together: its widest radius is 0.3, so a vase of 0.4 is 0.24 across.
            using var scaled = level.Scaled(height);
            // Numbers go in pairs of radius and height. The line runs up the outside to the lip at
            // 1 and then turns down inside to 0.85, so that the neck looks open.
            level
                .Use(Palette.Plain(glaze, 0.12f))
                .Lathe(
                    Outlines.Of(
                        0.16f,
                        0,
                        0.14f,
                        0.04f,
                        0.26f,
                        0.3f,
                        0.3f,
                        0.52f,
                        0.2f,
                        0.74f,
                        0.11f,
                        0.86f,
                        0.17f,
                        1,
                        0.13f,
                        0.99f,
                        0.08f,
                        0.85f
                    ),
                    18
                );
            // The band follows the belly but stays just outside it: at 0.42 the glaze has a radius
            // of about 0.282 and the band 0.283. Change the belly and these three points must
            // follow.
            level.Use(Palette.Plain(band, 0.15f)).Lathe(Outlines.Of(0.283f, 0.42f, 0.306f, 0.52f, 0.283f, 0.6f), 18);
        }

        /// <summary>A tall glass in a gilt frame, its foot on the floor. A wall's rail ends at its case.</summary>
        public void Mirror(float width, float height)
        {
            const float rim = 0.1f;
            const float depth = 0.07f;
            // The rim reaches 0.1 below the glass, so 0.12 leaves the case 0.02 off the floor.
            // Moving out by depth puts the back of the case on the wall.
            using var standing = level.At(0, height / 2 + 0.12f, -depth);
            // Z is 0 here, so the negated corner lies in the front plane, and the other corner
            // takes depth to reach the wall.
            var corner = new Vector3(width / 2 + rim, height / 2 + rim, 0);
            level.Use(Palette.Walnut).Block(-corner, corner with { Z = depth }, 0.01f);

            level.BlindGlass(width, height);
            level.Use(Palette.Brass.Shaded(0.55f)).Frame(new Rect(-width / 2, -height / 2, width, height), rim);
        }

        /// <summary>Old silver that has gone brown from its rim in, so that nobody looks for himself in it.</summary>
        private void BlindGlass(float width, float height)
        {
            // Smoother, it would show how coarse a room's reflection is.
            var silver = Palette.Metal(0xB4C0C0, 0.4f);
            // Cells are about 0.05 wide, fine enough for the stains to show, as colour is set at
            // the vertices. Both sides must be at least 0.05, or a count is zero and the share
            // below becomes 0 / 0.
            var (columns, rows) = ((int)(width / 0.05f), (int)(height / 0.05f));
            // The quads find their corners by counting from here, so nothing else may add a vertex
            // before the loops end.
            var first = level.VertexCount;
            for (var row = 0; row <= rows; row++)
            for (var column = 0; column <= columns; column++)
            {
                var share = new Vector2(column / (float)columns, row / (float)rows);
                // Shares are turned back into lengths, so the brown border is equally wide on all
                // sides of a tall glass.
                var fromRim = MathF.Min(
                    MathF.Min(share.X, 1 - share.X) * width,
                    MathF.Min(share.Y, 1 - share.Y) * height
                );
                var stains = Noise.Clouds(share, 5, 3, 3, down: 10);
                // With stains at 0.55 the glass is brown at the rim and clear from 0.16 inwards.
                // At 0.35 the sum drops by 0.1, and the brown reaches in to 0.26.
                var clear = Scalars.SmoothStep(0, 0.16f, fromRim + 0.5f * (stains - 0.55f));
                // The tint has to be set before each vertex; the colour then blends across the
                // cells.
                level.Use(silver with { Tint = Color.Lerp(Color.Hex(0x4A3E2C), silver.Tint, clear) });
                level.Vertex(new((share.X - 0.5f) * width, (share.Y - 0.5f) * height, -0.012f), -Vector3.UnitZ, share);
                // A quad closes backwards, to vertices that already exist, so the first row and
                // column only lay points. With 16 columns a row holds 17 vertices: at row 1,
                // column 1 the offset is 18, and the corners are 0, 1, 18 and 17.
                if (row > 0 && column > 0)
                {
                    var at = first + row * (columns + 1) + column;
                    level.Quad(at - columns - 2, at - columns - 1, at, at - 1);
                }
            }
        }

        /// <summary>Light that falls across a mirror from <paramref name="low"/> up, since there is no room in it.</summary>
        public void Glints(float width, float low)
        {
            var half = width / 2;
            // Two slanting strips, measured in widths. With low 0 and width 1 the first covers 0
            // to 0.25 on the left edge and the second 0.38 to 0.47. The upper one ends at 1.02 on
            // the right, so the glass must reach at least 1.02 widths above low.
            foreach (var (from, breadth) in (List<(float, float)>)[(low, 0.25f), (low + 0.38f * width, 0.09f)])
                level
                    .Use(Palette.Plain(0xC8DADF, 0.2f))
                    .Flat(
                        Outlines.Of(
                            -half,
                            from,
                            half,
                            from + 0.55f * width,
                            half,
                            from + (0.55f + breadth) * width,
                            -half,
                            from + breadth * width
                        ),
                        -0.014f
                    );
        }

        /// <summary>Somebody else's umbrellas.</summary>
        public void UmbrellaStand()
        {
            using var apart = level.At(0, 0, -0.2f);
            // The line goes out along the bottom, up the outside, over the rim and down to an
            // inner floor at 0.1, which makes an open pot. Its radius of 0.16 clears the wall, 0.2
            // away.
            level
                .Use(Palette.Brass)
                .Lathe(Outlines.Of(0, 0.01f, 0.14f, 0.01f, 0.16f, 0.55f, 0.15f, 0.55f, 0.13f, 0.1f, 0, 0.1f), 14);
            foreach (
                var (x, z, lean, color) in (List<(float, float, float, uint)>)
                    [(0.04f, 0.03f, 7, 0x1A1C22), (-0.05f, 0, -9, 0x5A2030), (0.01f, -0.06f, 3, 0x24384E)]
            )
            {
                // The tips start at 0.08, under the pot's inner floor, so no gap shows beneath
                // them.
                using var one = level.At(x, 0.08f, z, roll: lean);
                level
                    .Use(Palette.Cloth.Tinted(color))
                    .Lathe(Outlines.Of(0.008f, 0, 0.035f, 0.2f, 0.045f, 0.62f, 0.01f, 0.7f), 8);
                level
                    .Use(Palette.Walnut)
                    .Tube(
                        Paths.Smooth(Paths.Through(0, 0.68f, 0, 0, 0.84f, 0, 0.04f, 0.9f, 0, 0.08f, 0.86f, 0), 3),
                        0.011f,
                        6
                    );
            }
        }

        /// <summary>Copper on hooks, hanging from a rail along x that hangs from the ceiling at the origin.</summary>
        public void Pans(float width, float drop, int seed)
        {
            var random = new SeededRandom(seed);
            foreach (var side in level.BothSides())
                level.Use(Palette.Iron).Tube([new(width * 0.4f, 0, 0), new(width * 0.4f, -drop, 0)], 0.012f, 5);
            level.Use(Palette.Iron).Tube([new(-width / 2, -drop, 0), new(width / 2, -drop, 0)], 0.018f, 6);
            // One pan for each full 0.3 of rail: a width of 1.6 gives five.
            foreach (var x in Paths.Spread(-width / 2 + 0.1f, width / 2 - 0.1f, (int)(width / 0.3f)))
            {
                var (radius, handle) = (random.Range(0.07f, 0.14f), random.Range(0.2f, 0.3f));
                using var pan = level.At(x, -drop, 0, yaw: random.Range(-20f, 20f));
                level.Use(Palette.Iron).Box(new(0, -handle / 2 - 0.03f, 0), new(0.022f, handle, 0.01f));
                // The pitch turns the bowl's axis from upright to level. The bowl's upper edge
                // meets the end of the handle: with a handle of 0.25 and a radius of 0.1, the
                // handle ends at -0.28 and the bowl's centre is at -0.38.
                using var bowl = level.At(0, -handle - radius - 0.03f, 0, pitch: 90);
                level
                    .Use(Palette.Metal(0xC07A54, 0.25f))
                    .Lathe(
                        Outlines.Of(
                            0,
                            -0.05f,
                            radius * 0.92f,
                            -0.05f,
                            radius,
                            0.04f,
                            radius * 0.95f,
                            0.04f,
                            radius * 0.88f,
                            -0.035f,
                            0,
                            -0.035f
                        ),
                        14
                    );
            }
        }

        /// <summary>Little flags on a string, after somebody's birthday.</summary>
        public void Bunting(Vector3 from, Vector3 to, float sag = 0.3f)
        {
            uint[] colors = [0xC84A3C, 0xE0C068, 0x3A7A8A, 0xE4DCC8, 0x5A8A4C];
            // A parabola that is 0 at both ends and drops by the full sag at the middle, where 4 *
            // 0.5 * 0.5 is 1.
            Vector3 At(float way) => Vector3.Lerp(from, to, way) - new Vector3(0, 4 * sag * way * (1 - way), 0);
            var count = Math.Max(3, (int)(Vector3.Distance(from, to) / 0.24f));
            level.Use(Palette.Paper).Tube([.. Paths.Sample(12, At)], 0.004f, 3, caps: false);
            for (var i = 0; i < count; i++)
            {
                // A flag takes the middle 0.8 of its slot, which leaves a gap to its neighbours.
                var (a, b) = (At((i + 0.1f) / count), At((i + 0.9f) / count));
                var tip = (a + b) / 2 - new Vector3(0, 0.19f, 0);
                // Level and square to the string. The two ends must not be one above the other, as
                // the product would then be zero.
                var facing = Vector3.Cross(b - a, Vector3.UnitY);
                level.Use(Palette.Plain(colors[i % colors.Length], 0.7f));
                // A flag has no thickness, so it is laid twice, once for each side it can be seen
                // from.
                level.Face(facing, a, b, tip);
                level.Face(-facing, a, b, tip);
            }
        }

        /// <summary>A shelf of cups over a rail of hooks.</summary>
        public void CupShelf(float width, int seed)
        {
            var random = new SeededRandom(seed);
            level.Use(Palette.Walnut).Box(new(0, 0, -0.11f), new(width, 0.03f, 0.22f), 0.006f);
            foreach (var x in Paths.Spread(-width / 2 + 0.1f, width / 2 - 0.1f, (int)(width / 0.15f)))
            {
                var color = random.Pick([0xE4DCC8u, 0x2E5068u, 0xC8A050u, 0x7A2630u, 0x4A6A5Au]);
                // Half the cups stand on the shelf, whose top is at 0.015; the others hang below
                // it, from -0.14 up to -0.055.
                var y = random.Value() < 0.5f ? 0.015f : -0.14f;
                level
                    .Use(Palette.Plain(color, 0.2f))
                    .Cylinder(new(x, y, -0.11f), new(x, y + 0.085f, -0.11f), 0.038f, 10, endRadius: 0.042f);
            }
        }

        /// <summary>Straw, paper and string around where things are packed, within a radius.</summary>
        public void Straw(float radius, int seed)
        {
            var random = new SeededRandom(seed);
            for (var i = 0; i < 70; i++)
            {
                // The root spreads the straw evenly: a quarter of the draws fall within half the
                // radius, which is a quarter of the area. Without it the stalks would crowd the
                // middle. Their number is fixed, so a wider radius looks thinner.
                var way = Outlines.Direction(random.Range(0f, 360)) * radius * MathF.Sqrt(random.Value());
                using var stalk = level.At(way.X, 0.007f, way.Y, yaw: random.Range(0f, 180));
                level
                    .Use(Palette.Plain(random.Pick([0xC8A860u, 0xB08C48u, 0xD8C084u]), 0.9f))
                    .Box(default, new(random.Range(0.08f, 0.2f), 0.008f, 0.012f));
            }
        }

        /// <summary>A word with an arrow, painted on the wall.</summary>
        public void Signpost(string words, bool pointsLeft, Paint paint, float size = 0.2f)
        {
            level.Use(paint).Text(words, size, 0.004f, Typeface.Sans, 0.2f);
            // The text isn't measured; its room is guessed at 0.6 of the size for each letter and
            // two sizes more. Four letters at 0.2 put the arrow 0.88 from the origin.
            var reach = words.Length * size * 0.6f + size * 2;
            using var arrow = level.At(pointsLeft ? -reach : reach, size * 0.5f, -0.004f, roll: pointsLeft ? 180 : 0);
            // The outline is 2.5 sizes long and is moved back by 1.2, so it turns about its
            // middle; otherwise the half turn for the left would swing it away from its place. It
            // keeps the paint of the words.
            level.Flat(
                Outlines.Moved(
                    [
                        .. Outlines
                            .Of(0, -0.2f, 1.5f, -0.2f, 1.5f, -0.6f, 2.5f, 0, 1.5f, 0.6f, 1.5f, 0.2f, 0, 0.2f)
                            .Select(point => point * size),
                    ],
                    -1.2f * size,
                    0
                )
            );
        }
    }
}
