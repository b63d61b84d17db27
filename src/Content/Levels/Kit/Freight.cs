/*
 * Draws the goods and furniture of stores and yards, each to the measures of a Fit, taken as
 * centred on the origin in x and z with its floor at y = 0. Stack cuts a box into smaller Fits and
 * hands them to any drawing method of this shape, as Workbench does with Carton. Copies made with
 * "with" keep the Fit's random source, so pieces vary and the order of draws matters. Nothing here
 * calls Solid or SolidBlock. Many parts are set a few thousandths apart so that no two faces share
 * a plane.
 */
using Content.Geometry;
using Content.Materials;
using Engine.Mathematics;

namespace Content.Levels;

/// <summary>What stands about in stores and yards, each fitted to a box.</summary>
internal static class Freight
{
    extension(LevelBuilder level)
    {
        /// <summary>Divides a box into cells of about this size, and draws in each.</summary>
        public void Stack(Fit fit, Vector3 cell, Action<Fit> draw)
        {
            var size = new Vector3(fit.Width, fit.Height, fit.Depth);
            // Rounds to whole cells, at least one each way, and then stretches them to fill the
            // box: a width of 1.9 with cells of 0.6 gives 3 cells of 0.633.
            var counts = Vector3.Max(Vector3.One, Vector3.Round(size / cell));
            var each = size / counts;
            // Each cell is drawn about its own origin with a slight turn. The 0.03 taken from
            // width and depth leaves a gap for that turn, while the height stays whole so that the
            // layers rest on each other.
            foreach (var x in Paths.Spread(fit.Min.X, fit.Max.X, (int)counts.X))
            foreach (var z in Paths.Spread(fit.Min.Z, fit.Max.Z, (int)counts.Z))
                for (var layer = 0; layer < counts.Y; layer++)
                    using (level.At(x, layer * each.Y, z, yaw: fit.Random.Range(-2.5f, 2.5f)))
                        draw(fit with { Width = each.X - 0.03f, Height = each.Y, Depth = each.Z - 0.03f });
        }

        public void Crate(Fit fit)
        {
            var wood = Palette.Oak.Shaded(fit.Random.Range(0.75f, 1.05f));
            // The core is set in by the thickness of the boards, 0.025, and ends a little below
            // their upper edge.
            level
                .Use(wood.Shaded(0.82f))
                .Block(fit.Min + new Vector3(0.025f, 0, 0.025f), fit.Max - new Vector3(0.025f, 0.004f, 0.025f));
            // Works on one side at a time as if it were the front; the face number tells the sides
            // apart.
            foreach (var (width, face) in level.Flanks(fit.Width - 0.025f, fit.Depth - 0.025f))
            {
                var inner = Outlines.Rectangle(0.08f - width / 2, 0.08f, width / 2 - 0.08f, fit.Height - 0.08f);
                // Each side ends 0.002 lower than the one before, so that the frames' upper edges
                // do not coincide at the corners.
                level
                    .Use(wood)
                    .Extrude(
                        Outlines.Rectangle(-width / 2, 0, width / 2, fit.Height - 0.002f * face),
                        0.025f,
                        0,
                        inner
                    );
                // Odd sides get a brace between opposite corners of the frame's hole, the other
                // two a number, shrunk on narrow crates so that it fits.
                if (face % 2 == 1)
                    level.Beam(new(inner[0], 0.002f), new(inner[2], 0.002f), new(0.02f, 0.08f));
                else
                    using (level.At(0, fit.Height * 0.44f, 0.01f))
                        level
                            .Use(Palette.Plain(0x30261E))
                            .Text(
                                $"No {fit.Random.Range(11, 99)}",
                                MathF.Min(0.11f, width / 7),
                                typeface: Typeface.Sans
                            );
            }
        }

        public void Carton(Fit fit)
        {
            var card = Palette.Plain(0xA8824E).Shaded(fit.Random.Range(0.8f, 1.1f));
            level.Use(card).Block(fit.Min, fit.Max - new Vector3(0, 0.003f, 0), 0.008f);
            // A strip of tape, drawn as a slab right through the carton: it shows only where it
            // stands out, 0.003 on top and 0.002 at front and back, down to 0.7 of the height.
            level
                .Use(card.Shaded(1.2f))
                .Block(new(-0.03f, fit.Height * 0.7f, fit.Min.Z - 0.002f), new(0.03f, fit.Height, fit.Max.Z + 0.002f));
            level
                .Use(Palette.Paper)
                .Picture(
                    new(fit.Width * 0.22f, fit.Height * 0.4f, fit.Min.Z - 0.002f),
                    new(fit.Width * 0.3f, fit.Height * 0.22f)
                );
        }

        /// <summary>Parcels along x, for a shelf.</summary>
        public void ParcelRow(float width, Fit like)
        {
            // One slot for each full 0.36, so a shelf of 1.2 holds 3. Parcels are at most 0.33
            // wide, which leaves room to turn them. The size of the given Fit is replaced; what
            // counts is its random source.
            foreach (var x in Paths.Spread(-width / 2, width / 2, (int)(width / 0.36f)))
                using (level.At(x, 0, 0, yaw: like.Random.Range(-8f, 8f)))
                    level.Carton(
                        like with
                        {
                            Width = like.Random.Range(0.22f, 0.33f),
                            Height = like.Random.Range(0.16f, 0.38f),
                            Depth = 0.28f,
                        }
                    );
        }

        public void PalletPile(Fit fit)
        {
            // Layers of about 0.14, at least one: a height of 1 gives 7.
            var layers = Math.Max(1, (int)MathF.Round(fit.Height / 0.14f));
            for (var layer = 0; layer < layers; layer++)
            {
                using var turned = level.At(0, fit.Height * layer / layers, 0, yaw: fit.Random.Range(-3f, 3f));
                // Stretches a pallet taken as 1.22 by 0.14 by 0.9 to its share of the box, here 1
                // / 7 / 0.14 = 1.02 upwards. Scaling inside the turned frame keeps the pallet's
                // corners square.
                using var stretched = level.Scaled(
                    new Vector3(fit.Width / 1.22f, fit.Height / layers / 0.14f, fit.Depth / 0.9f)
                );
                level.Pallet();
            }
        }

        public void WheeledBin(Fit fit)
        {
            // The upper 0.12 belongs to the lid, which brings the bin to the full height of its
            // box.
            var (paint, top) = (
                Palette.Plain(fit.Random.Pick([0x35604Au, 0x3A5474u, 0x62666Au]), 0.45f),
                fit.Height - 0.12f
            );
            // Tapers towards the foot, from 0.02 inside the box on each side at the top to 0.07 at
            // the bottom. The rim drawn next takes the full measure.
            level
                .Use(paint)
                .Loft([
                    Outlines.Lying(Outlines.Rectangle(fit.Width - 0.14f, fit.Depth - 0.14f), 0.12f),
                    Outlines.Lying(Outlines.Rectangle(fit.Width - 0.04f, fit.Depth - 0.04f), top),
                ]);
            level.Block(fit.Min with { Y = top - 0.07f }, fit.Max with { Y = top }, 0.015f);
            level
                .Use(Palette.Plain(0x2A2E32, 0.35f))
                .Box(new(0, top + 0.06f, 0), new(fit.Width - 0.03f, 0.12f, fit.Depth - 0.03f), 0.05f);
            level.Use(Palette.Paper).Picture(new(0, top - 0.25f, fit.Min.Z + 0.02f), new(0.3f, 0.16f));
            // Drawn for +x and repeated by BothSides; centre height and radius are both 0.08, so
            // the wheels touch the floor.
            foreach (var side in level.BothSides())
            foreach (var z in (float[])[fit.Min.Z + 0.16f, fit.Max.Z - 0.16f])
                level
                    .Use(Palette.Rubber)
                    .Cylinder(new(fit.Max.X - 0.2f, 0.08f, z), new(fit.Max.X - 0.14f, 0.08f, z), 0.08f, 8);
        }

        /// <summary>Full of sacks and planks.</summary>
        public void Skip(Fit fit)
        {
            // Here x is half the width. The foot is 0.3 narrower on each side, so the box must be
            // wider than 0.6.
            var (x, top, paint) = (fit.Max.X, fit.Height - 0.12f, Palette.Concrete.Tinted(0xC88A30));
            level
                .Use(paint)
                .Extrude(
                    Outlines.Of(
                        0.3f - x,
                        0,
                        x - 0.3f,
                        0,
                        x,
                        top * 0.7f,
                        x,
                        top - 0.05f,
                        -x,
                        top - 0.05f,
                        -x,
                        top * 0.7f
                    ),
                    fit.Depth - 0.12f
                );
            // The body is a filled prism that ends at top - 0.05; this raised rim with its hole
            // makes it look hollow.
            level.ExtrudeUp(
                Outlines.Rectangle(fit.Width + 0.02f, fit.Depth),
                top - 0.08f,
                top + 0.04f,
                0.015f,
                Outlines.Rectangle(fit.Width - 0.2f, fit.Depth - 0.24f)
            );
            foreach (var rib in Paths.Spread(0.2f - x, x - 0.2f, 4))
                level
                    .Use(paint.Shaded(0.85f))
                    .Box(new(rib, top / 2 - 0.02f, 0), new(0.09f, top - 0.04f, fit.Depth - 0.02f));
            // Seven heaps, each a sack with a plank, lie at the level of the filling, so only
            // their upper halves show. They are shifted by up to a quarter of the depth and turned
            // at random to hide the regular spacing.
            foreach (var along in Paths.Spread(0.2f - x, x - 0.2f, 7))
            {
                using var _ = level.At(
                    along,
                    top - 0.04f,
                    fit.Random.Range(-0.25f, 0.25f) * fit.Depth,
                    yaw: fit.Random.Range(0f, 180f)
                );
                level.Use(Palette.Plain(0x1E2226, 0.3f)).Ellipsoid(default, new(0.32f, 0.17f, 0.26f), 7);
                level.Use(Palette.Oak).Beam(new(-0.3f, 0, 0.2f), new(0.3f, 0.16f, 0.3f), new(0.14f, 0.025f));
            }
        }

        /// <summary>A thick top over a shelf of cartons, so that it hides whoever crouches.</summary>
        public void Workbench(Fit fit)
        {
            level.Use(Palette.Oak).Block(fit.Min with { Y = fit.Height - 0.07f }, fit.Max, 0.012f);
            // Its upper side is at 0.16, where the cartons are put below. The legs keep this
            // darker paint.
            level.Use(Palette.Oak.Shaded(0.7f)).Box(new(0, 0.14f, 0), new(fit.Width - 0.1f, 0.04f, fit.Depth - 0.1f));
            foreach (var side in level.BothSides())
            foreach (var z in (float[])[fit.Min.Z + 0.07f, fit.Max.Z - 0.07f])
                level.Box(new(fit.Max.X - 0.07f, fit.Height / 2 - 0.035f, z), new(0.09f, fit.Height - 0.07f, 0.09f));
            using var _ = level.At(0, 0.16f, 0);
            // The cartons end 0.16 below the bench's height, which leaves 0.09 under the thick
            // top. A bench 0.9 high holds a stack of 0.58, divided into cells of about 0.6.
            level.Stack(
                fit with
                {
                    Width = fit.Width - 0.26f,
                    Height = fit.Height - 0.32f,
                    Depth = fit.Depth - 0.16f,
                },
                new(0.6f, 0.6f, 0.5f),
                level.Carton
            );
        }

        /// <summary>A drum of cable or rope that stands on its rims, as wide as its box.</summary>
        public void Spool(Fit fit, Paint wound)
        {
            // The axis runs along z and the rims touch the floor. The Fit's width is not read, so
            // the box should be as wide as it is high.
            var radius = fit.Height / 2;
            foreach (var z in (float[])[fit.Min.Z, fit.Max.Z - 0.1f])
            {
                level.Use(Palette.Oak.Shaded(0.8f)).Cylinder(new(0, radius, z), new(0, radius, z + 0.1f), radius, 18);
                // The hub goes through the rim and stands out 0.01 on both sides.
                level
                    .Use(Palette.Iron)
                    .Cylinder(new(0, radius, z - 0.01f), new(0, radius, z + 0.11f), radius * 0.16f, 10);
            }

            level
                .Use(wound)
                .Cylinder(new(0, radius, fit.Min.Z + 0.1f), new(0, radius, fit.Max.Z - 0.1f), radius * 0.76f, 16);
            // Pitched so that the rings lie around the axis. Their middle is just outside the
            // wound drum, which makes them show as turns of the cable, one for each full 0.16 of
            // depth.
            foreach (var z in Paths.Spread(fit.Min.Z + 0.1f, fit.Max.Z - 0.1f, (int)(fit.Depth / 0.16f)))
                using (level.At(0, radius, z, pitch: 90))
                    level.Use(wound.Shaded(0.8f)).Torus(default, radius * 0.77f, 0.035f, 16, 4);
        }

        /// <summary>Loose lumps that lie as high as their box allows.</summary>
        public void Heap(Fit fit, Paint paint)
        {
            for (var i = 0; i < 110; i++)
            {
                var (x, z) = (fit.Random.Range(-0.95f, 0.95f), fit.Random.Range(-0.95f, 0.95f));
                // A dome over a square base: full height in the middle, 0.75 of it halfway out,
                // and never under 0.12, so that the edge still has lumps.
                var top = fit.Height * MathF.Max(0.12f, 1 - MathF.Max(x * x, z * z));
                // Heaps lower than 1 get smaller lumps in proportion.
                var size = fit.Random.Range(0.28f, 0.6f) * MathF.Min(1, fit.Height);
                // A lump is 0.8 of its size high, so sinking its middle by 0.4 puts its upper side
                // at the dome's surface when it is not tilted. Half a size is kept free at the
                // sides.
                using var lump = level.At(
                    x * (fit.Width / 2 - size / 2),
                    top - size * 0.4f,
                    z * (fit.Depth / 2 - size / 2),
                    yaw: fit.Random.Range(0f, 90f),
                    pitch: fit.Random.Range(-30f, 30f)
                );
                level.Use(paint.Shaded(fit.Random.Range(0.7f, 1.2f))).Box(default, new(size, size * 0.8f, size * 1.1f));
            }

            // The lumps form only a shell; this dark core closes the view through the gaps. It is
            // set in by 0.5 all round, so the box should measure more than 1 each way.
            level
                .Use(paint.Shaded(0.6f))
                .Block(fit.Min + new Vector3(0.5f, 0, 0.5f), fit.Max - new Vector3(0.5f, fit.Height * 0.5f, 0.5f));
        }

        /// <summary>Steel doors on both long sides.</summary>
        public void Lockers(Fit fit)
        {
            // One door for each full 0.4, at least one: a row 1.8 wide gets 4 doors of 0.45 less
            // the gaps.
            var (paint, count) = (Palette.Plain(0x56747A, 0.4f), Math.Max(1, (int)(fit.Width / 0.4f)));
            level.Use(paint.Shaded(0.8f)).Block(fit.Min, fit.Max, 0.01f);
            // The box looks the same after a half turn, so its front edge serves for both long
            // sides.
            foreach (var side in level.Around(2))
            foreach (var x in Paths.Spread(fit.Min.X, fit.Max.X, count))
            {
                using var _ = level.At(x, 0, fit.Min.Z);
                level
                    .Use(paint)
                    .Field(
                        new Rect(0.02f - fit.Width / count / 2, 0.1f, fit.Width / count - 0.04f, fit.Height - 0.16f),
                        0.012f,
                        0.008f
                    );
                level.Use(Palette.Chrome).Box(new(0.12f, fit.Height * 0.55f, -0.02f), new(0.02f, 0.12f, 0.02f));
                foreach (var y in Paths.Spread(fit.Height - 0.36f, fit.Height - 0.18f, 4))
                    level.Use(Palette.Rubber).Picture(new(0, y, -0.014f), new(0.2f, 0.015f));
            }
        }

        /// <summary>Stands for any machine: a casing with hatches, on a plinth.</summary>
        public void Machine(Fit fit)
        {
            level.Use(Palette.Concrete).Block(fit.Min, fit.Max with { Y = 0.12f }, 0.015f);
            level
                .Use(Palette.Plain(0x46625A, 0.4f))
                .Block(fit.Min + new Vector3(0.03f, 0.12f, 0.03f), fit.Max - new Vector3(0.03f, 0, 0.03f), 0.05f);
            // The flanks are those of the casing, which is set in by 0.03, so the hatches lie on
            // its faces and not on the plinth's.
            foreach (var (width, _) in level.Flanks(fit.Width - 0.06f, fit.Depth - 0.06f))
                level.Use(Palette.DarkSteel).Fields(new Rect(-width / 2, 0.2f, width, fit.Height - 0.3f), 0.8f, 0.1f);
        }

        /// <summary>Masonry under a coping.</summary>
        public void FreeWall(Fit fit)
        {
            // Stops where the coping begins. That reaches the full height but stands out beyond
            // the box by 0.03 at the ends and 0.04 at the faces, so leave that much room beside
            // the wall.
            level.Use(fit.Style.Wall).Block(fit.Min, fit.Max with { Y = fit.Height - 0.1f });
            level
                .Use(fit.Style.Trim)
                .Box(new(0, fit.Height - 0.05f, 0), new(fit.Width + 0.06f, 0.1f, fit.Depth + 0.08f), 0.02f);
        }
    }
}
