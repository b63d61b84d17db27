using Content.Geometry;
using Content.Materials;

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
            var count = Math.Max(1, (int)MathF.Round(fit.Width / 1.1f));
            foreach (var (i, x) in Paths.Spread(fit.Min.X, fit.Max.X, count).Index())
            {
                using var bollard = level.At(x, 0, 0);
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

                level.Use(Hemp);
                foreach (var y in (float[])[0.26f, 0.33f, 0.4f])
                    level.Torus(new(0, y, 0), 0.19f, 0.036f, 16, 6);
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
            var radius = MathF.Min(fit.Depth, fit.Width / 2) / 2 - 0.06f;
            foreach (
                var (i, x) in Paths.Spread(fit.Min.X, fit.Max.X, Math.Max(1, (int)(fit.Width / (2 * radius)))).Index()
            )
                for (var y = 0.22f; y < fit.Height - 0.14f * i - 0.05f; y += 0.1f)
                    level
                        .Use(Hemp.Shaded(fit.Random.Range(0.8f, 1.05f)))
                        .Torus(new(x + fit.Random.Range(-0.02f, 0.02f), y, 0), radius - 0.05f, 0.055f, 18, 6);
        }
    }
}
