using Content.Geometry;
using Content.Materials;
using Engine.Mathematics;

namespace Content.Levels;

/// <summary>What lifts, heats and carries behind a house, each fitted to a box.</summary>
internal static class Machinery
{
    extension(LevelBuilder level)
    {
        /// <summary>Riveted, on its side along x, with a fire behind its door.</summary>
        public void Boiler(Fit fit)
        {
            var radius = MathF.Min(fit.Depth, fit.Height - 0.3f) / 2;
            var (axis, half) = (radius + 0.2f, fit.Width / 2 - 0.1f);
            level.Use(Palette.Concrete).Block(fit.Min, fit.Max with { Y = 0.16f }, 0.015f);
            level
                .Use(Palette.Plain(0x7A3A2C, 0.45f))
                .Cylinder(new(-half, axis, 0), new(half, axis, 0), radius, 20, 0.1f);
            foreach (var x in Paths.Spread(-half, half, 4))
            {
                using var _ = level.At(x, axis, 0, roll: 90);
                level.Use(Palette.Iron).Torus(default, radius + 0.01f, 0.03f, 20, 4);
            }

            foreach (var x in (float[])[-half * 0.6f, half * 0.6f])
                level.Use(Palette.Iron).Box(new(x, 0.25f, 0), new(0.3f, 0.5f, fit.Depth * 0.8f));
            level
                .Use(Palette.Steel)
                .Cylinder(new(half * 0.4f, 2 * radius, 0), new(half * 0.4f, fit.Height + 0.5f, 0), 0.16f, 10);
            using var atDoor = level.At(-half * 0.2f, axis * 0.8f, -radius);
            level.Use(Palette.Iron).Box(default, new(0.8f, 0.55f, 0.12f), 0.02f);
            level.Use(Palette.Glow(0xFF6A20, 4)).Picture(new(0, 0.02f, -0.065f), new(0.5f, 0.16f));
            level.Light(new(0, 0, -0.6f), 0xFF7A38, 3, range: 5, radius: 0.2f, halo: 0.5f);
            using (level.At(0.8f, 0.5f, 0.06f))
                level.Gauge(0.14f);
        }

        /// <summary>Upright and lagged, with a gauge.</summary>
        public void Tank(Fit fit)
        {
            var radius = MathF.Min(fit.Width, fit.Depth) / 2 - 0.03f;
            level
                .Use(Palette.Plain(0x8A9098, 0.45f))
                .Lathe(
                    Outlines.Of(
                        radius,
                        0.1f,
                        radius,
                        fit.Height - 0.35f,
                        radius * 0.7f,
                        fit.Height - 0.08f,
                        0,
                        fit.Height
                    ),
                    20,
                    crease: 40
                );
            level.Use(Palette.Iron).Cylinder(default, new(0, 0.12f, 0), radius + 0.03f, 20);
            foreach (var y in (float[])[0.7f, fit.Height - 0.6f])
                level.Use(Palette.Brass).Cylinder(new(0, y, 0), new(0, y + 0.05f, 0), radius + 0.012f, 20);
            using (level.At(0, 1.4f, -radius))
                level.Gauge(0.13f);
        }

        /// <summary>Pipes along x, one above the other, with a valve on each.</summary>
        public void Pipes(Fit fit)
        {
            foreach (var (i, y) in Paths.Spread(0.1f, fit.Height, 3).Index())
            {
                var (z, radius) = (fit.Max.Z - 0.2f - 0.12f * i, 0.14f - 0.03f * i);
                level
                    .Use(Palette.Plain(i == 1 ? 0x8A3A2Cu : 0x8A8478u, 0.4f))
                    .Cylinder(new(fit.Min.X, y, z), new(fit.Max.X, y, z), radius, 10);
                using var valve = level.At(
                    fit.Min.X + fit.Width * (0.25f + 0.25f * i),
                    y,
                    z - radius - 0.14f,
                    pitch: 90
                );
                level.Use(Palette.Brass).Torus(default, 0.13f, 0.016f, 12, 4);
                level.Cylinder(new(0, 0.14f, 0), new(0, -0.02f, 0), 0.02f, 6);
            }

            foreach (var x in Paths.Spread(fit.Min.X, fit.Max.X, 3))
                level
                    .Use(Palette.Iron)
                    .Block(new(x - 0.04f, 0, fit.Max.Z - 0.06f), new(x + 0.04f, fit.Height, fit.Max.Z));
        }

        /// <summary>A small electric one, its fork towards -z.</summary>
        public void Forklift(Fit fit)
        {
            var (half, yellow) = (fit.Width / 2 - 0.1f, Palette.Plain(0xD8A028, 0.35f));
            var (back, front) = (fit.Max.Z - 0.05f, fit.Min.Z + 0.75f);
            level.Use(yellow).Block(new(-half, 0.25f, front), new(half, 0.75f, back), 0.08f);
            level.Block(new(-half, 0.7f, back - 0.55f), new(half, 1.1f, back), 0.1f);
            level.Use(Palette.Leather.Tinted(0x22262C)).Box(new(0, 0.85f, 0.1f), new(half, 0.2f, 0.4f), 0.05f);
            foreach (var side in level.BothSides())
            {
                foreach (var z in (float[])[front + 0.15f, back - 0.3f])
                    level
                        .Use(Palette.Rubber)
                        .Cylinder(new(half - 0.12f, 0.24f, z), new(half + 0.06f, 0.24f, z), 0.24f, 14, 0.03f);
                level
                    .Use(Palette.Iron)
                    .Tube(
                        [
                            new(half - 0.06f, 0.9f, back - 0.1f),
                            new(half - 0.06f, fit.Height, back - 0.4f),
                            new(half - 0.06f, fit.Height, front),
                            new(half - 0.06f, 0.7f, front - 0.02f),
                        ],
                        0.025f,
                        5
                    );
                level
                    .Use(Palette.DarkSteel)
                    .Block(
                        new(half * 0.45f, 0.05f, front - 0.12f),
                        new(half * 0.45f + 0.1f, fit.Height, front - 0.02f)
                    );
                level
                    .Use(Palette.Steel)
                    .Block(new(half * 0.35f, 0.07f, fit.Min.Z), new(half * 0.35f + 0.12f, 0.11f, front - 0.1f));
            }

            level.Use(Palette.DarkSteel).Box(new(0, 0.35f, front - 0.13f), new(2 * half * 0.7f, 0.4f, 0.05f));
            level.Use(Palette.Iron).Tube([new(0, 0.75f, front + 0.1f), new(0, 1.1f, front + 0.25f)], 0.025f, 5);
        }

        /// <summary>A box body on wheels, its cab towards +x.</summary>
        public void Lorry(Fit fit, uint color, string firm)
        {
            var (half, cab) = (fit.Depth / 2, fit.Max.X - 1.9f);
            level
                .Use(Palette.Plain(color, 0.45f))
                .Block(new(fit.Min.X, 0.95f, -half), new(cab - 0.1f, fit.Height, half), 0.04f);
            level
                .Use(Palette.Plain(color, 0.3f).Shaded(0.7f))
                .Block(new(cab, 0.5f, -half + 0.08f), new(fit.Max.X - 0.5f, fit.Height - 0.5f, half - 0.08f), 0.12f);
            level.Block(new(cab + 0.6f, 0.5f, -half + 0.1f), new(fit.Max.X, 1.45f, half - 0.1f), 0.12f);
            level
                .Use(Palette.Iron)
                .Block(new(fit.Min.X + 0.1f, 0.55f, -half + 0.3f), new(fit.Max.X - 0.2f, 0.95f, half - 0.3f));
            foreach (var face in level.Around(2))
            {
                foreach (var x in (float[])[fit.Min.X + 1.1f, fit.Min.X + 2.1f, fit.Max.X - 1])
                    level
                        .Use(Palette.Rubber)
                        .Cylinder(
                            new(face == 0 ? x : -x, 0.45f, -half),
                            new(face == 0 ? x : -x, 0.45f, -half + 0.35f),
                            0.45f,
                            16,
                            0.04f
                        );
                using var _ = level.At((face == 0 ? 1 : -1) * (fit.Min.X + cab) / 2, 1.7f, -half);
                level.Use(Palette.Paper).Text(firm, 0.55f, typeface: Typeface.Italic, spacing: 0.05f);
            }

            using var atFront = level.At(fit.Max.X - 0.5f, 0, 0, yaw: -90);
            level.Use(Palette.DarkGlass).Picture(new(0, fit.Height - 1, -0.01f), new(fit.Depth - 0.5f, 0.75f));
        }

        /// <summary>A steel frame with canvas between, half full of letters.</summary>
        public void Trolley(Fit fit)
        {
            level
                .Use(Palette.Cloth.Tinted(0x8A8468))
                .Block(fit.Min + new Vector3(0.05f, 0.25f, 0.05f), fit.Max - new Vector3(0.05f, 0.12f, 0.05f), 0.04f);
            foreach (var (width, _) in level.Flanks(fit.Width - 0.04f, fit.Depth - 0.04f))
            foreach (var y in (float[])[0.2f, fit.Height - 0.1f])
                level.Use(Palette.Steel).Box(new(0, y, 0), new(width, 0.04f, 0.04f), 0.01f);
            foreach (var side in level.BothSides())
            foreach (var z in (float[])[fit.Min.Z + 0.1f, fit.Max.Z - 0.1f])
                level
                    .Use(Palette.Rubber)
                    .Cylinder(new(fit.Max.X - 0.12f, 0.08f, z), new(fit.Max.X - 0.07f, 0.08f, z), 0.08f, 10);
        }

        /// <summary>A glazed ridge on a kerb, lit from the room below.</summary>
        public void Skylight(Fit fit)
        {
            const float Ridge = 0.75f;
            level.Use(Palette.Limestone.Shaded(0.7f)).Block(fit.Min, fit.Max, 0.02f);
            foreach (var face in level.Around(2))
            {
                level
                    .Use(Palette.Glow(0xFFD8A0, 1.7f))
                    .Face(
                        new(0, 1, -1),
                        new(fit.Min.X + 0.05f, fit.Height, fit.Min.Z + 0.05f),
                        new(fit.Max.X - 0.05f, fit.Height, fit.Min.Z + 0.05f),
                        new(fit.Max.X - 0.35f, fit.Height + Ridge, 0),
                        new(fit.Min.X + 0.35f, fit.Height + Ridge, 0)
                    );
                level.Face(
                    Vector3.UnitX,
                    new(fit.Max.X - 0.05f, fit.Height, fit.Min.Z + 0.05f),
                    new(fit.Max.X - 0.05f, fit.Height, fit.Max.Z - 0.05f),
                    new(fit.Max.X - 0.35f, fit.Height + Ridge, 0)
                );
                foreach (var x in Paths.Spread(fit.Min.X + 0.1f, fit.Max.X - 0.1f, 6))
                    level
                        .Use(Palette.Iron)
                        .Beam(
                            new(x, fit.Height, fit.Min.Z + 0.04f),
                            new(x * 0.85f, fit.Height + Ridge + 0.01f, 0),
                            new(0.05f, 0.05f)
                        );
            }

            level.Use(Palette.Iron).Box(new(0, fit.Height + Ridge, 0), new(fit.Width - 0.6f, 0.07f, 0.1f));
            level.Light(new(0, fit.Height + Ridge + 0.5f, 0), 0xFFD8A0, 22, range: 14, radius: 0.8f);
        }

        /// <summary>Air plant: louvres all round and a fan on top.</summary>
        public void AirPlant(Fit fit)
        {
            level.Use(Palette.Plain(0x5A666E, 0.45f)).Block(fit.Min, fit.Max, 0.03f);
            foreach (var (width, _) in level.Flanks(fit.Width, fit.Depth))
            foreach (var x in Paths.Spread(-width / 2, width / 2, (int)MathF.Ceiling(width / 1.2f)))
            foreach (var y in Paths.Spread(0.25f, fit.Height - 0.2f, 9))
                using (level.At(x, y, 0, pitch: -35))
                    level.Use(Palette.DarkSteel).Picture(new(0, 0, -0.03f), new(0.9f, 0.15f));
            level
                .Use(Palette.Iron)
                .Cylinder(
                    new(0, fit.Height, 0),
                    new(0, fit.Height + 0.25f, 0),
                    MathF.Min(fit.Width, fit.Depth) * 0.35f,
                    16,
                    0.02f
                );
        }
    }

    /// <summary>A brass dial on a face at z = 0.</summary>
    private static void Gauge(this MeshBuilder mesh, float radius)
    {
        mesh.Use(Palette.Brass).Cylinder(default, new(0, 0, -0.06f), radius, 14, 0.01f);
        using var _ = mesh.At(0, 0, -0.062f);
        mesh.Use(Palette.Paper).Flat(Outlines.Circle(radius * 0.85f, 14));
        mesh.Use(Palette.Plain(0x8A1C14))
            .Box(new(radius * 0.2f, radius * 0.2f, -0.004f), new(radius * 0.9f, 0.012f, 0.004f));
    }
}
