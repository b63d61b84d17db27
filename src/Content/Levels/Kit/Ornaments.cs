using Content.Geometry;
using Content.Materials;
using Engine.Mathematics;

namespace Content.Levels;

/// <summary>What makes a room look lived in. Things for a wall have it at z = 0 behind them.</summary>
internal static class Ornaments
{
    /// <summary>So many paintings there are; those from the ninth on hang only where pictures are sold.</summary>
    public const int Paintings = 24;

    /// <summary>Of those that <see cref="Painting"/> knows.</summary>
    public static bool IsPortrait(int which) => which % Paintings is >= 4 and < 12;

    extension(LevelBuilder level)
    {
        public void Palm(float height, int seed)
        {
            level
                .Use(Palette.BlackMarble)
                .Lathe(Outlines.Of(0.2f, 0, 0.2f, 0.06f, 0.15f, 0.1f, 0.3f, 0.56f), 8, faceted: true);
            level
                .Use(Palette.Brass)
                .Lathe(
                    Outlines.Of(0.3f, 0.56f, 0.32f, 0.57f, 0.32f, 0.62f, 0.27f, 0.62f, 0.27f, 0.55f),
                    8,
                    faceted: true
                );
            level.Use(Palette.Rubber).Lathe(Outlines.Of(0.28f, 0.56f, 0, 0.58f), 8);
            level.Solid(new(-0.28f, 0, -0.28f), new(0.28f, 0.9f, 0.28f), Surface.Marble);
            var random = new SeededRandom(seed);
            for (var i = 0; i < 11; i++)
            {
                using var _ = level.At(0, 0.55f, 0, yaw: i * 137.5f + seed * 40);
                level.Use(Palette.Leaves.Shaded(random.Range(0.8f, 1.2f)));
                Frond(level, (height - 0.55f) * (1 - 0.055f * i), height * (0.16f + 0.028f * i));
            }
        }

        /// <summary>Brass posts along x with ropes between them.</summary>
        public void Ropes(int spans, float span = 1.4f)
        {
            for (var i = 0; i <= spans; i++)
            {
                using var _ = level.At(i * span, 0, 0);
                level
                    .Use(Palette.Brass)
                    .Lathe(
                        Outlines.Of(
                            0.16f,
                            0,
                            0.15f,
                            0.025f,
                            0.022f,
                            0.06f,
                            0.022f,
                            0.88f,
                            0.045f,
                            0.93f,
                            0.035f,
                            0.97f,
                            0,
                            0.99f
                        ),
                        10
                    );
                if (i < spans)
                    level
                        .Use(Palette.Velvet)
                        .Tube(
                            Paths.Sample(8, t => new Vector3(t * span, 0.86f - 0.95f * t * (1 - t), 0)),
                            0.02f,
                            5,
                            caps: false
                        );
            }

            level.Solid(new(0, 0, -0.04f), new(spans * span, 0.9f, 0.04f), Surface.Carpet);
        }

        public void Rug(float width, float length)
        {
            using var _ = level.At(0, 0.012f, 0, pitch: 90);
            level.Use(Palette.Rug).Picture(default, new(width, length));
            level.Solid(new(-width / 2, -length / 2, 0), new(width / 2, length / 2, 0.05f), Surface.Carpet);
        }

        public void Globe()
        {
            level
                .Use(Palette.Walnut)
                .Lathe(Outlines.Of(0.22f, 0, 0.2f, 0.04f, 0.04f, 0.09f, 0.06f, 0.3f, 0.03f, 0.55f, 0.06f, 0.62f), 10);
            level.Solid(new(-0.25f, 0, -0.25f), new(0.25f, 1.1f, 0.25f), Surface.Wood);
            using var _ = level.At(0, 0.92f, 0, pitch: 90, roll: 23);
            level.Use(Palette.Brass).Torus(default, 0.3f, 0.012f, 20, 4);
            using var lands = level.Tinted(at =>
                Color.Hex(Noise.Clouds(new Vector2(at.X + at.Z, at.Y - at.Z), 4, 2) > 0.52f ? 0xC8A868u : 0x4A7078u)
            );
            level.Use(Palette.Plain(0xFFFFFF, 0.35f)).Sphere(default, 0.27f, 24);
        }
    }

    extension(MeshBuilder mesh)
    {
        /// <summary>One of the <see cref="Paintings"/> in a gilt frame, centred on the origin.</summary>
        public void Painting(float width, float height, int which)
        {
            which %= Paintings;
            var (paint, number, across) = which switch
            {
                < 4 => (Palette.Paintings, which, 2),
                < 8 => (Palette.Portraits, which - 4, 2),
                _ => (Palette.Collection, which - 8, 4),
            };
            var corner = new Vector2(number % across, number / across) / across;
            var shown = new Vector2(width, height) / MathF.Max(width, height) * 0.96f / across;

            // A face is above the middle of its picture.
            var middle = corner + new Vector2(0.5f, IsPortrait(which) && width > height ? 0.54f : 0.5f) / across;
            mesh.Use(paint).Picture(new(0, 0, -0.012f), new(width, height), middle - shown / 2, middle + shown / 2);
            mesh.Use(Palette.Brass).Frame(new Rect(-width / 2, -height / 2, width, height), 0.11f);
        }

        /// <summary>One of eight heads in sepia, without a frame.</summary>
        public void Sitter(Vector3 center, Vector2 size, int which)
        {
            var middle = new Vector2(which % 2, which / 2 % 2) / 2 + new Vector2(0.25f, 0.2f);
            var shown = size / size.Y * 0.32f * (which < 4 ? new Vector2(1, 1) : new Vector2(-1, 1));
            mesh.Use(Palette.Photographs).Picture(center, size, middle - shown / 2, middle + shown / 2);
        }

        /// <summary>A lit dial that shows eight minutes to midnight.</summary>
        public void Clock(float radius)
        {
            using var scaled = mesh.Scaled(radius);
            mesh.Use(Palette.Bronze).Cylinder(default, new(0, 0, -0.1f), 1.16f, 24, 0.04f);
            mesh.Use(Palette.Glow(0xFFEBC8, 1.3f)).Flat(Outlines.Circle(1, 24), -0.11f);
            mesh.Use(Palette.Rubber);
            foreach (var hour in mesh.Around(12, Vector3.UnitZ))
                mesh.Picture(new(0, 0.8f, -0.125f), new(hour % 3 == 0 ? 0.1f : 0.04f, 0.24f));
            foreach (var (angle, length) in (List<(float, float)>)[(48, 0.86f), (4, 0.56f)])
            {
                using var _ = mesh.At(0, 0, -0.14f, roll: angle);
                mesh.Flat(Outlines.Of(0, -0.2f, 0.06f, 0, 0, length, -0.06f, 0));
            }
        }

        /// <summary>A pair of curtains, drawn back from a window of this width, hanging from the origin.</summary>
        public void Curtains(float width, float drop)
        {
            mesh.Use(Palette.Brass)
                .Cylinder(new(-width / 2 - 0.45f, 0, -0.13f), new(width / 2 + 0.45f, 0, -0.13f), 0.02f, 6);
            foreach (var side in mesh.BothSides())
                mesh.Use(Palette.Velvet)
                    .Sheet(
                        24,
                        6,
                        (u, v) =>
                        {
                            var gathered = 0.36f + 0.42f * Texel.Ramp(0.33f, 1, v) + 0.1f * Texel.Ramp(0.33f, 0, v);
                            return new Vector3(
                                width / 2 + 0.38f - gathered * (1 - u),
                                (v - 1) * drop,
                                -0.13f + 0.05f * float.SinPi(u * 12)
                            );
                        }
                    );
        }

        public void Papers()
        {
            for (var i = 0; i < 3; i++)
            {
                using var _ = mesh.At(0.015f * i, 0.006f + 0.003f * i, 0, yaw: 11 * i - 8, pitch: 90);
                mesh.Use(Palette.Paper.Shaded(0.86f + 0.05f * i)).Picture(default, new(0.21f, 0.29f));
            }
        }

        /// <summary>A flat screen on its foot, read from -z.</summary>
        public void Monitor()
        {
            mesh.Use(Palette.Iron).Box(new(0, 0.008f, 0.02f), new(0.2f, 0.016f, 0.15f), 0.005f);
            mesh.Box(new(0, 0.1f, 0.035f), new(0.05f, 0.2f, 0.02f));
            mesh.Box(new(0, 0.27f, 0.01f), new(0.46f, 0.3f, 0.03f), 0.008f);
            mesh.Use(Palette.Screen(0x9CC8F0)).Picture(new(0, 0.272f, -0.007f), new(0.43f, 0.265f));
        }

        public void Telephone()
        {
            mesh.Use(Palette.Plain(0x121214, 0.2f))
                .ExtrudeAcross(Outlines.Of(-0.09f, 0, 0.08f, 0, 0.06f, 0.1f, 0, 0.1f, -0.09f, 0.03f), 0.15f, 0.015f);
            mesh.Tube(
                Paths.Through(
                    -0.1f,
                    0.08f,
                    0.03f,
                    -0.09f,
                    0.125f,
                    0.03f,
                    0,
                    0.135f,
                    0.03f,
                    0.09f,
                    0.125f,
                    0.03f,
                    0.1f,
                    0.08f,
                    0.03f
                ),
                t => 0.014f + 0.07f * (t - 0.5f) * (t - 0.5f),
                8
            );
            mesh.Use(Palette.Brass).Cylinder(new(0, 0.06f, -0.04f), new(0, 0.072f, -0.05f), 0.036f);
        }
    }

    private static void Frond(MeshBuilder mesh, float rise, float reach)
    {
        mesh.Tube(Paths.Sample(5, Spine), 0.007f, 3, caps: false);
        foreach (var side in mesh.BothSides())
        foreach (var t in Paths.Spread(0.36f, 1, 9))
        {
            var ahead = (Spine(t + 0.05f) - Spine(t)).Normalized;
            var tip = Spine(t) + (new Vector3(0.8f, -0.25f, 0) + ahead * t) * (0.3f - 0.12f * t);
            var middle = Vector3.Lerp(Spine(t), tip, 0.45f) + new Vector3(0, 0.02f, 0);
            Vector3[] leaf = [Spine(t), middle + ahead * 0.03f, tip, middle - ahead * 0.03f];
            mesh.Face(Vector3.UnitY, leaf);
            mesh.Face(-Vector3.UnitY, leaf);
        }

        Vector3 Spine(float t) => new(0, rise * t * (2.3f - 1.4f * t), 0.04f + reach * t * t * 1.2f);
    }
}
