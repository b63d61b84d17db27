/*
 * Draws a switchboard and a transformer, each sized by the Fit it is given, with the front towards
 * the box's smaller z. Both methods nest At frames to work from the middle of a part, and divide
 * the width with Paths.Spread. The switchboard takes its variety from the Fit's random source, so
 * adding or reordering a draw changes the later ones, and it leaves its handles to Lever. Neither
 * calls Solid or SolidBlock.
 */
using Content.Geometry;
using Content.Materials;

namespace Content.Levels;

/// <summary>What hums in a cellar.</summary>
internal static class Electrics
{
    extension(LevelBuilder level)
    {
        /// <summary>Slate panels with dials, lamps and levers; the largest lever is the one to pull.</summary>
        public void Switchboard(Fit fit)
        {
            level.Use(Palette.DarkSteel).Block(fit.Min, fit.Max, 0.02f);
            // From here on z = 0 is the front face and everything mounted on it has a negative z.
            using var front = level.At(0, 0, fit.Min.Z);
            // One panel per full 0.9 of width, but at least two: a board 3 wide gets 3, one of 1.5
            // still gets 2.
            var panels = Math.Max(2, (int)(fit.Width / 0.9f));
            foreach (var (i, x) in Paths.Spread(fit.Min.X, fit.Max.X, panels).Index())
            {
                using var panel = level.At(x, 0, 0);
                // Half a panel less a margin of 0.05, so that neighbouring fields stay 0.1 apart.
                // Dials, lamps and levers are all placed by it.
                var half = fit.Width / panels / 2 - 0.05f;
                level
                    .Use(Palette.Plain(0x2C3238, 0.35f))
                    .Field(new(-half, 0.2f, 2 * half, fit.Height - 0.35f), 0.02f, 0.012f);
                foreach (var side in (float[])[-0.5f, 0.5f])
                {
                    using var dial = level.At(side * half, fit.Height - 0.42f, -0.022f);
                    level.Use(Palette.Brass).Cylinder(default, new(0, 0, -0.03f), 0.11f, 14);
                    level.Use(Palette.Paper).Flat(Outlines.Circle(0.09f, 14), -0.033f);
                    // A frame of its own, so that the needle, drawn off centre, swings about the
                    // middle of the dial.
                    using var needle = level.At(0, 0, -0.036f, roll: fit.Random.Range(-60f, 60f));
                    level.Use(Palette.Iron).Picture(new(0, 0.035f, 0), new(0.008f, 0.08f));
                }

                foreach (var lamp in Paths.Spread(-half, half, 4))
                    level
                        .Use(Palette.Glow(fit.Random.Value() < 0.75f ? 0xA8E8B0u : 0xFFD080u, 3))
                        .Box(new(lamp, fit.Height - 0.7f, -0.035f), new(0.035f, 0.035f, 0.02f), 0.006f);
                // Just one panel carries the large lever: index 1 of 3 is the middle one, while of
                // 2 it is the one at the larger x. The others get three small levers each.
                if (i == panels / 2)
                    Lever(level, 0.2f, 0x3C9C8C);
                else
                    foreach (var lever in Paths.Spread(-half, half, 3))
                        using (level.At(lever, 0, 0))
                            Lever(level, 0.09f, 0x1C1E22);
            }

            // The panel frames are closed but the front one is still open, so the light hangs 0.8
            // before the middle of the board.
            level.Light(new(0, fit.Height - 0.7f, -0.8f), 0xC8F0C8, 0.8f, range: 3, radius: 0.4f);
        }

        /// <summary>An oil tank with cooling ribs, and three porcelain horns on top.</summary>
        public void Transformer(Fit fit)
        {
            // The 0.42 kept free above the tank is taken up by the horns and their wires, which
            // reach 0.4 plus a radius of 0.018.
            var (top, paint) = (fit.Height - 0.42f, Palette.Plain(0x5C6A66, 0.45f));
            level.Use(Palette.Concrete).Block(fit.Min, fit.Max with { Y = 0.14f }, 0.02f);
            level
                .Use(paint)
                .Block(
                    fit.Min + new Vector3(0.22f, 0.14f, 0.22f),
                    fit.Max with { Y = top } - new Vector3(0.22f, 0, 0.22f),
                    0.04f
                );
            // The flanks match the tank, which is set in by 0.22. Ribs stand 0.16 out of it and so
            // stay inside the box; they run from 0.275 up to 0.075 below the tank's top.
            foreach (var (width, _) in level.Flanks(fit.Width - 0.44f, fit.Depth - 0.44f))
            foreach (var x in Paths.Spread(-width / 2 + 0.1f, width / 2 - 0.1f, (int)(width / 0.12f)))
                level.Use(paint).Box(new(x, (top + 0.2f) / 2, -0.08f), new(0.035f, top - 0.35f, 0.16f));
            // Nine rings of alternating radius give the ribbed profile up to 0.28 above the tank,
            // and the last point at radius 0 closes it.
            foreach (var x in Paths.Spread(fit.Min.X + 0.25f, fit.Max.X - 0.25f, 3))
            {
                using (level.At(x, 0, 0))
                    level
                        .Use(Palette.Plain(0x8A4A34, 0.2f))
                        .Lathe(
                            [
                                .. Enumerable
                                    .Range(0, 9)
                                    .Select(i => new Vector2(i % 2 == 0 ? 0.05f : 0.09f, top + 0.035f * i)),
                                new Vector2(0, top + 0.32f),
                            ],
                            10
                        );
                // Starts inside the horn's tip, rises, then runs back to the rear edge of the box.
                level
                    .Use(Palette.Metal(0xA86848, 0.4f))
                    .Tube([new(x, top + 0.3f, 0), new(x, top + 0.4f, 0), new(x, top + 0.4f, fit.Max.Z)], 0.018f, 5);
            }

            // The ribs end 0.06 behind the front of the box, so at 0.05 the sign just clears them.
            using var sign = level.At(0, top * 0.6f, fit.Min.Z + 0.05f);
            level.Use(Palette.Plain(0xD8A830, 0.6f)).Flat(Outlines.Of(-0.16f, -0.1f, 0.16f, -0.1f, 0, 0.18f));
            level
                .Use(Palette.Rubber)
                .Flat(Outlines.Of(-0.02f, 0, 0.03f, 0.09f, 0.01f, 0.02f, 0.03f, 0.02f, -0.02f, -0.07f, 0, 0), -0.004f);
        }
    }

    /// <summary>
    /// Everything but the mounting height of 0.95 scales with the length, and the caller's frame
    /// supplies x. A length of 0.2 puts the grip at a height of 1.15 and 0.2 out from the panel, on
    /// the end of the slanting beam.
    /// </summary>
    private static void Lever(MeshBuilder mesh, float length, uint color)
    {
        mesh.Use(Palette.Brass).Box(new(0, 0.95f, -0.03f), new(length * 0.6f, length * 2.4f, 0.02f), 0.005f);
        mesh.Use(Palette.Plain(color, 0.35f))
            .Beam(
                new(0, 0.95f, -0.04f),
                new(0, 0.95f + length, -0.05f - length * 0.7f),
                new(length * 0.16f, length * 0.16f),
                0.004f
            );
        mesh.Box(
            new(0, 0.95f + length, -0.06f - length * 0.7f),
            new(length * 0.7f, length * 0.22f, length * 0.22f),
            0.01f
        );
    }
}
