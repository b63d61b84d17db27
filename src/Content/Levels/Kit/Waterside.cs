/*
 * Builds rope props for a quay as extension methods on LevelBuilder. Bollards and Coils spread
 * copies along the width of a Fit box, while Net and Hanks take a width and a seed and build out
 * from a wall at z = 0 towards negative z. Use sets the material for the shapes that follow until
 * the next Use, so the order of calls matters inside each method. At opens a local frame that
 * lasts until it is disposed.
 */
using Content.Geometry;
using Content.Materials;
using Engine.Mathematics;

namespace Content.Levels;

/// <summary>What ships are tied with, each fitted to a box.</summary>
internal static class Waterside
{
    private static Paint Hemp => Palette.Cloth.Tinted(0xA88C5C);

    extension(LevelBuilder level)
    {
        /// <summary>Cast iron, with a rope that somebody has left on it.</summary>
        public void Bollards(Fit fit)
        {
            // One bollard to about 1.1 of width, and at least one: 3.5 gives 3, while 0.5 would
            // round to 0.
            var count = Math.Max(1, (int)MathF.Round(fit.Width / 1.1f));
            foreach (var (i, x) in Paths.Spread(fit.Min.X, fit.Max.X, count).Index())
            {
                using var bollard = level.At(x, 0, 0);
                // The outline is pairs of radius and height. Foot heights are fixed and head
                // heights are measured down from the top, so only the neck stretches. Height must
                // exceed 0.42, or the neck's upper end at top - 0.26 drops below its lower end at
                // 0.16.
                var top = fit.Height;
                level
                    .Use(Palette.Plain(0x2A2E34, 0.4f))
                    .Lathe(
                        Outlines.Of(
                            0.3f,
                            0,
                            0.28f,
                            0.08f,
                            0.17f,
                            0.16f,
                            0.15f,
                            top - 0.26f,
                            0.25f,
                            top - 0.14f,
                            0.24f,
                            top - 0.04f,
                            0,
                            top
                        ),
                        16
                    );
                if (i > 0)
                    continue;

                // Only the first bollard gets this far. The rings' inner edge, 0.19 - 0.036 =
                // 0.154, hugs the neck, which narrows from 0.17 to 0.15.
                level.Use(Hemp);
                foreach (var y in (float[])[0.26f, 0.33f, 0.4f])
                    level.Torus(new(0, y, 0), 0.19f, 0.036f, 16, 6);
                // The loose end leaves from among the rings and finishes at 0.04, so a rope of
                // radius 0.036 lies just above the ground.
                level.Tube(
                    Paths.Smooth(Paths.Through(0.19f, 0.3f, 0, 0.3f, 0.16f, 0.1f, 0.34f, 0.04f, 0.34f), 3),
                    0.036f,
                    6
                );
            }
        }

        /// <summary>Hawsers in coils on a pallet.</summary>
        public void Coils(Fit fit)
        {
            level.PalletPile(fit with { Height = 0.16f });
            // Half of what one coil may take up, less a margin. Width 2.4 and depth 1.2 give 0.54,
            // which makes room for two coils.
            var radius = MathF.Min(fit.Depth, fit.Width / 2) / 2 - 0.06f;
            // Rings start at 0.22 so that the lowest, 0.055 thick either way, clears the pallet's
            // 0.16. Each coil stops 0.14 lower than the one before: at Height 0.8 the first has 6
            // rings and the second 4.
            foreach (
                var (i, x) in Paths.Spread(fit.Min.X, fit.Max.X, Math.Max(1, (int)(fit.Width / (2 * radius)))).Index()
            )
                for (var y = 0.22f; y < fit.Height - 0.14f * i - 0.05f; y += 0.1f)
                    level
                        .Use(Hemp.Shaded(fit.Random.Range(0.8f, 1.05f)))
                        .Torus(new(x + fit.Random.Range(-0.02f, 0.02f), y, 0), radius - 0.05f, 0.055f, 18, 6);
        }

        /// <summary>A net hung up to dry on a wall at z = 0, with its corks, and glass floats below.</summary>
        public void Net(float width, float height, int seed)
        {
            const float Mesh = 0.24f;
            var random = new SeededRandom(seed);
            var top = height + 0.5f;
            // Only whole meshes count, and Knot divides by both numbers, so width and height must
            // each be at least one Mesh.
            var (columns, rows) = ((int)(width / Mesh), (int)(height / Mesh));
            level.Use(Palette.Cloth.Tinted(0xB8A880));
            // Two mirrored zigzags to a column, one from i to i + 1 and back, the other from i + 1
            // to i. They cross halfway between rows and meet their neighbours at whole columns,
            // which closes the diamonds.
            for (var i = 0; i < columns; i++)
                foreach (var lean in (float[])[-1, 1])
                    level.Tube(
                        [.. Enumerable.Range(0, rows + 1).Select(row => Knot(i + 0.5f + lean * (row % 2 - 0.5f), row))],
                        0.011f,
                        3,
                        caps: false
                    );
            level
                .Use(Hemp)
                .Tube([.. Enumerable.Range(0, columns + 1).Select(column => Knot(column, 0))], 0.018f, 5, caps: false);
            foreach (var column in Enumerable.Range(0, columns + 1))
                level
                    .Use(column % 4 == 0 ? Palette.Iron : Palette.Oak.Shaded(0.8f))
                    .Ellipsoid(Knot(column, 0), new(0.06f, 0.045f, 0.045f), 7);
            // The radius doubles as the height of the centre, so each float rests on the ground
            // whatever its size.
            foreach (var x in Paths.Spread(-width / 2, width / 2, 3))
            {
                var size = random.Range(0.1f, 0.17f);
                level
                    .Use(Palette.Plain(random.Pick([0x2C6458u, 0x3A6A7Au, 0x4A5E34u]), 0.06f))
                    .Sphere(new(x + random.Range(-0.2f, 0.2f), size, -0.24f), size, 12);
            }

            // It sags between the pegs, and stands off the wall where it is gathered.
            Vector3 Knot(float column, int row)
            {
                var way = column / columns;
                // Zero at way 0, 1/3, 2/3 and 1, where the pegs would be. Midway between them it
                // is 0.16 in the top row and 0.08 in the last.
                var sag = 0.16f * MathF.Abs(MathF.Sin(way * MathF.PI * 3)) * (1 - 0.5f * row / rows);
                return new(
                    (way - 0.5f) * width * (1 - 0.12f * row / rows),
                    top - row * Mesh - sag,
                    -0.05f - 0.07f * MathF.Abs(MathF.Sin(way * MathF.PI * 6)) * row / rows
                );
            }
        }

        /// <summary>Ropes of every thickness, each over its peg on a rail at a wall at z = 0.</summary>
        public void Hanks(float width, int seed)
        {
            var random = new SeededRandom(seed);
            level.Use(Palette.Oak.Shaded(0.6f)).Box(new(0, 2.05f, -0.03f), new(width, 0.14f, 0.06f), 0.01f);
            // The count is rounded down with no minimum, so a width below 0.42 asks for zero
            // hanks.
            foreach (var x in Paths.Spread(-width / 2, width / 2, (int)(width / 0.42f)))
            {
                level.Use(Palette.Iron).Tube([new(x, 2.05f, 0), new(x, 2.09f, -0.2f)], 0.014f, 5);
                var (drop, thickness) = (random.Range(0.5f, 0.95f), random.Range(0.014f, 0.03f));
                level.Use(Hemp.Tinted(random.Pick([0xA88C5Cu, 0xC0A878u, 0x6E5A40u, 0x8A4A34u])));
                // Three loops side by side between the rail's face at -0.06 and the peg's tip at
                // -0.2. Each path ends at the point where it began, so it needs no caps.
                foreach (var z in (float[])[-0.07f, -0.12f, -0.17f])
                    level.Tube(
                        Paths.Smooth(
                            Paths.Through(
                                x,
                                2.1f,
                                z,
                                x - 0.1f,
                                2.05f - drop * 0.5f,
                                z,
                                x,
                                2.05f - drop,
                                z,
                                x + 0.1f,
                                2.05f - drop * 0.5f,
                                z,
                                x,
                                2.1f,
                                z
                            ),
                            3
                        ),
                        thickness,
                        5,
                        caps: false
                    );
                // Binds the three loops together, centred on the middle one and 30% of the way
                // down.
                level.Torus(new(x, 2.05f - drop * 0.3f, -0.12f), 0.085f, thickness, 8, 4);
            }
        }
    }
}
