/*
 * Builds desks, tables and counters around the origin of a LevelBuilder, out of boxes, extruded
 * outlines and turned profiles. Parts that come in pairs are written once and repeated by
 * BothSides or Around, which move the builder while their loop runs. Small things on a top are
 * placed by a nested At at the height of that top, so their own y starts at zero. Most collision
 * is a plain box that is simpler than the drawn shape.
 */
using Content.Geometry;
using Content.Materials;
using Engine.Mathematics;

namespace Content.Levels;

/// <summary>Desks, tables and counters, with their public side towards -z.</summary>
internal static class Tables
{
    public const float DeskHeight = 0.78f;
    public const float CounterHeight = 1.1f;

    extension(LevelBuilder level)
    {
        /// <summary>Two rounded pedestals under a top with a leather inlay.</summary>
        public void Desk(float width = 2)
        {
            // The width should be above 1.1, or the two pedestals run into each other.
            var top = Outlines.Rounded(Outlines.Rectangle(width, 0.95f), 0.14f);
            level.Use(Palette.Walnut).ExtrudeUp(top, DeskHeight - 0.05f, DeskHeight, 0.014f);
            // The panel on the public side runs between the pedestals. At width 2 it ends at 0.5,
            // inside a pedestal that starts at 0.45, so no gap shows.
            level.Block(new(-width / 2 + 0.5f, 0.2f, -0.36f), new(width / 2 - 0.5f, 0.73f, -0.32f));
            // Centred on the desk's surface, so half of its 0.008 is sunk in and 0.004 stands out.
            level
                .Use(Palette.Leather.Tinted(0x2A4436))
                .Box(new(0, DeskHeight, 0.08f), new(width * 0.45f, 0.008f, 0.55f));
            foreach (var side in level.BothSides())
            {
                using var _ = level.At(width / 2 - 0.3f, 0, 0);
                var plan = Outlines.Rounded(Outlines.Rectangle(0.5f, 0.84f), 0.1f);
                // Needs no caps, as the desk's top covers the upper end at 0.73 and the iron
                // plinth the lower one at 0.08.
                level.Use(Palette.Walnut).Loft([Outlines.Lying(plan, 0.08f), Outlines.Lying(plan, 0.73f)], caps: false);
                level.Use(Palette.Iron).ExtrudeUp(Outlines.Inset(plan, 0.02f), 0, 0.08f);
                // A negative inset makes the bands 0.004 larger than the pedestal, so that they
                // stand out from the wood.
                foreach (var y in (float[])[0.08f, 0.58f, 0.63f])
                    level.Use(Palette.Brass).ExtrudeUp(Outlines.Inset(plan, -0.004f), y, y + 0.012f);
                // Handles for the drawers sit on the +z side, where the clerk sits, and keep the
                // brass of the bands.
                foreach (var y in (float[])[0.22f, 0.45f, 0.68f])
                    level.Box(new(0, y, 0.43f), new(0.14f, 0.016f, 0.03f));
            }

            // One box for the whole desk, so the space for the knees is closed too.
            level.Solid(new(-width / 2, 0, -0.47f), new(width / 2, DeskHeight, 0.47f), Surface.Wood);
        }

        public void RoundTable(float radius, float height)
        {
            // The slab's underside is at height - 0.035, just where the brass foot's profile ends,
            // so it covers the open end.
            level.Use(Palette.BlackMarble).Cylinder(new(0, height - 0.035f, 0), new(0, height, 0), radius, 20, 0.01f);
            level
                .Use(Palette.Brass)
                .Lathe(
                    Outlines.Of(
                        radius * 0.6f,
                        0,
                        radius * 0.58f,
                        0.025f,
                        0.04f,
                        0.06f,
                        0.03f,
                        height - 0.1f,
                        0.12f,
                        height - 0.035f
                    ),
                    12
                );
            // A square for a round top: at radius 0.5 its sides lie at 0.4, inside the edge, and
            // its corners at 0.57, a little outside.
            level.Solid(
                new(-radius * 0.8f, 0, -radius * 0.8f),
                new(radius * 0.8f, height, radius * 0.8f),
                Surface.Marble
            );
        }

        /// <summary>Polished, with a leather pad, a glass and a pencil for each who has a say.</summary>
        public void BoardTable(Fit fit)
        {
            level
                .Use(Palette.Walnut)
                .ExtrudeUp(
                    Outlines.Rounded(Outlines.Rectangle(fit.Width, fit.Depth), 0.3f, 4),
                    fit.Height - 0.06f,
                    fit.Height,
                    0.014f
                );
            // A strip under the top, 0.015 smaller all round, so it shows as a thin line set back
            // below the wood.
            level
                .Use(Palette.Brass)
                .ExtrudeUp(
                    Outlines.Rounded(Outlines.Rectangle(fit.Width - 0.03f, fit.Depth - 0.03f), 0.3f, 4),
                    fit.Height - 0.075f,
                    fit.Height - 0.06f
                );
            // One foot for each full 2.2 of width, but never under two: width 6 gets 2, width 10
            // gets 4.
            foreach (var x in Paths.Spread(fit.Min.X, fit.Max.X, Math.Max(2, (int)(fit.Width / 2.2f))))
                level
                    .Use(Palette.Walnut.Shaded(0.8f))
                    .Block(
                        new(x - 0.35f, 0, -fit.Depth * 0.28f),
                        new(x + 0.35f, fit.Height - 0.07f, fit.Depth * 0.28f),
                        0.04f
                    );
            // One place for each full 1.1 of width on both long sides. Width 6 gives 5 a side, 10
            // in all, and the ends are kept free by 0.3.
            foreach (var _ in level.Around(2))
            foreach (var x in Paths.Spread(fit.Min.X + 0.3f, fit.Max.X - 0.3f, (int)(fit.Width / 1.1f)))
            {
                using var place = level.At(x, fit.Height, fit.Min.Z + 0.28f);
                level.Use(Palette.Leather.Tinted(0x24382E)).Box(new(0, 0.003f, 0), new(0.46f, 0.006f, 0.34f));
                // Lies from 0.006 to 0.01, right on top of the pad.
                level.Use(Palette.Paper).Box(new(0.02f, 0.008f, 0), new(0.2f, 0.004f, 0.28f));
                level
                    .Use(Palette.Plain(0xBCCCD0, 0.08f))
                    .Cylinder(new(0.3f, 0, 0.12f), new(0.3f, 0.1f, 0.12f), 0.032f, 8);
            }
        }

        public void SteelTable(float width, float depth, float height)
        {
            level.Use(Palette.DarkSteel).Box(new(0, height - 0.03f, 0), new(width, 0.06f, depth), 0.012f);
            level.Box(new(0, 0.22f, 0), new(width - 0.12f, 0.03f, depth - 0.12f), 0.006f);
            // Two sides times two depths give four legs, 0.07 in from the edges. They end at
            // height - 0.06, against the underside of the top.
            foreach (var side in level.BothSides())
            foreach (var z in (float[])[0.07f - depth / 2, depth / 2 - 0.07f])
                level
                    .Use(Palette.Steel)
                    .Box(new(width / 2 - 0.07f, height / 2 - 0.03f, z), new(0.055f, height - 0.06f, 0.055f), 0.008f);
            level.Solid(new(-width / 2, 0, -depth / 2), new(width / 2, height, depth / 2), Surface.Metal);
        }

        /// <summary>A high desk for filling in forms, with a lamp and slips on it.</summary>
        public void WritingDesk()
        {
            level
                .Use(Palette.BlackMarble)
                .ExtrudeUp(Outlines.Rounded(Outlines.Rectangle(1.9f, 0.8f), 0.3f, 4), 1, 1.05f, 0.015f);
            foreach (var side in level.BothSides())
            {
                using var _ = level.At(0.52f, 0, 0);
                level.Use(Palette.Walnut).Lathe(Outlines.Of(0.17f, 0.1f, 0.23f, 0.93f), 12, faceted: true);
                level.Use(Palette.Brass).Lathe(Outlines.Of(0.26f, 0, 0.26f, 0.05f, 0.19f, 0.07f, 0.17f, 0.12f), 12);
                level.Lathe(Outlines.Of(0.22f, 0.92f, 0.27f, 0.96f, 0.27f, 1), 12);
                // The factor side gives each pile another depth, so the papers do not look like
                // mirror images of each other.
                using var onTop = level.At(0, 1.05f, -0.08f * side, 14);
                level.Papers();
            }

            // Needs its own height, since the placement inside the loop ended with each pass.
            using (level.At(0, 1.05f, 0.1f))
                level.DeskLamp();
            level.Solid(new(-0.9f, 0, -0.38f), new(0.9f, 1.05f, 0.38f), Surface.Marble);
        }

        /// <summary>A counter with a brass screen, a wicket and its lit number.</summary>
        public void TellerCounter(float width, int number)
        {
            var half = width / 2;
            // Body and collision in one, up to the underside of the marble. The marble juts out on
            // both sides and is only drawn.
            level
                .Use(Palette.Walnut)
                .SolidBlock(new(-half, 0, -0.3f), new(half, CounterHeight - 0.06f, 0.35f), Surface.Wood);
            level.Use(Palette.BlackMarble).Block(new(-half, 0, -0.33f), new(half, 0.16f, 0.3f), 0.01f);
            level
                .Use(Palette.WhiteMarble)
                .Block(new(-half, CounterHeight - 0.06f, -0.42f), new(half, CounterHeight, 0.42f), 0.018f);
            using (level.At(0, 0, -0.3f))
            {
                // One reed for each full 0.13 of width, so a width of 2.4 gets 18.
                level.Use(Palette.Walnut).Reeds(new Rect(-half, 0.16f, width, 0.68f), (int)(width / 0.13f));
                foreach (var y in (float[])[0.86f, 0.93f])
                    level.Use(Palette.Brass).Box(new(0, y, -0.01f), new(width, 0.03f, 0.05f));
            }

            // From here to the end y is measured from the counter's top, the last solid included.
            using var onTop = level.At(0, CounterHeight, 0);
            foreach (var side in level.BothSides())
            {
                level.Use(Palette.Brass).Box(new(0.42f, 0.6f, 0), new(0.05f, 1.2f, 0.05f), 0.01f);
                level.Block(new(0.42f, 0.93f, -0.02f), new(half, 0.97f, 0.02f));
                // Fills the screen from the post to the counter's end, so the counter has to be
                // wider than 0.88.
                level.Pane(new Rect(0.44f, 0, half - 0.44f, 0.93f));
            }

            // The bars begin 0.26 above the top, which leaves the slot to pass things through. The
            // two boxes after them close their open ends.
            foreach (var x in Paths.Spread(-0.4f, 0.4f, 9))
                level.Use(Palette.Brass).Tube([new(x, 0.26f, 0), new(x, 1.1f, 0)], 0.007f, 4, caps: false);
            level.Box(new(0, 0.26f, 0), new(0.8f, 0.025f, 0.025f));
            level.Box(new(0, 1.12f, 0), new(0.84f, 0.04f, 0.04f));
            level.Cylinder(new(0, 1.28f, -0.03f), new(0, 1.28f, 0.03f), 0.16f, 16, 0.01f);
            // The lit disc lies 0.004 in front of the sign's face at -0.03 and the number in front
            // of that at -0.04, so no two faces share a plane.
            using (level.At(0, 1.28f, -0.034f))
                level.Use(Palette.Glow(Palette.WarmLight, 1.8f)).Flat(Outlines.Circle(0.13f));
            // Set 0.07 below the sign's middle, half the text size of 0.14, to centre the digits.
            using (level.At(0, 1.21f, -0.04f))
                level.Use(Palette.Iron).Text($"{number}", 0.14f);
            using (level.At(0.8f, 0, 0.22f))
                level.DeskLamp(0.4f);
            using (level.At(-0.85f, 0, 0.22f, 160))
                level.Monitor();
            // A thin wall over the full width, from the counter's top to 2.2 above the floor. It
            // also closes the slot and the wicket.
            level.Solid(new(-half, 0, -0.03f), new(half, 1.1f, 0.03f), Surface.Glass);
        }
    }
}
