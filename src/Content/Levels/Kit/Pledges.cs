using Content.Geometry;
using Content.Materials;
using Engine.Mathematics;

namespace Content.Levels;

/// <summary>What people pawn: small things for shelves, none higher than 0.42 m.</summary>
internal static class Pledges
{
    private static readonly uint[] Enamels = [0x2C5A6A, 0x8A3428, 0xD8C8A0, 0x35583C, 0x2A3450, 0xB87838];

    private static readonly (float Width, Action<MeshBuilder, SeededRandom> Draw)[] All =
    [
        (0.42f, MantelClock),
        (0.32f, CathedralRadio),
        (0.42f, TableRadio),
        (0.22f, Vase),
        (0.2f, Vase),
        (0.28f, Cup),
        (0.22f, Camera),
        (0.38f, Typewriter),
        (0.46f, Cases),
        (0.44f, Television),
        (0.26f, Candlesticks),
    ];

    extension(MeshBuilder mesh)
    {
        /// <summary>A row of them along x, each with its ticket.</summary>
        public void PledgeRow(float width, SeededRandom random)
        {
            var (x, which) = (-width / 2, random.Range(0, All.Length));
            for (var misfits = 0; misfits < 3; )
            {
                which = (which + random.Range(1, All.Length - 1)) % All.Length;
                var (wide, draw) = All[which];
                if (x + wide > width / 2)
                {
                    misfits++;
                    continue;
                }

                using var _ = mesh.At(x + wide / 2, 0, 0, yaw: random.Range(-12f, 12f));
                draw(mesh, random);
                using (mesh.At(wide * 0.25f, 0.035f, -0.15f, pitch: 20, roll: random.Range(-20f, 20f)))
                    mesh.Use(Palette.Paper).Picture(default, new(0.045f, 0.06f));
                x += wide + random.Range(0.02f, 0.08f);
            }
        }

        /// <summary>A clock's face about the origin; no two agree.</summary>
        public void Dial(float radius, SeededRandom random)
        {
            mesh.Use(Palette.Brass).Cylinder(default, new(0, 0, -0.012f), radius * 1.14f, 14);
            mesh.Use(Palette.Plain(0xF4ECD4, 0.3f)).Flat(Outlines.Circle(radius, 14), -0.014f);
            mesh.Use(Palette.Rubber);
            foreach (var hour in mesh.Around(12, Vector3.UnitZ))
                mesh.Picture(new(0, radius * 0.82f, -0.016f), new(radius * 0.07f, radius * 0.18f));
            foreach (var length in (float[])[0.5f, 0.75f])
                using (mesh.At(0, 0, -0.018f, roll: random.Range(0f, 360f)))
                    mesh.Picture(new(0, radius * length / 2, 0), new(radius * 0.08f, radius * length));
        }

        /// <summary>A regulator or a station clock that hangs on a wall at z = 0, its face at the origin.</summary>
        public void WallClock(SeededRandom random)
        {
            var radius = random.Range(0.11f, 0.19f);
            mesh.Use(random.Pick([Palette.Walnut, Palette.Oak, Palette.Walnut.Shaded(0.6f)]));
            using (mesh.At(0, 0, -0.04f))
                mesh.Extrude(Outlines.Circle(radius * 1.45f, random.Pick([8, 16])), 0.08f, 0.015f);
            if (radius < 0.16f)
            {
                mesh.Extrude(Outlines.Of(-0.11f, 0, -0.11f, -0.52f, 0, -0.62f, 0.11f, -0.52f, 0.11f, 0), 0.13f, 0.01f);
                mesh.Use(Palette.DarkGlass).Picture(new(0, -0.37f, -0.067f), new(0.15f, 0.28f));
                mesh.Use(Palette.Brass).Picture(new(0, -0.33f, -0.069f), new(0.012f, 0.2f));
                mesh.Cylinder(new(0, -0.44f, -0.06f), new(0, -0.44f, -0.075f), 0.045f, 10);
            }

            using (mesh.At(0, 0, -0.08f))
                mesh.Dial(radius, random);
        }

        /// <summary>A velvet tray of rings and watches, 0.36 by 0.3 m.</summary>
        public void RingTray(SeededRandom random)
        {
            mesh.Use(Palette.Velvet.Tinted(random.Pick([0x7A2630u, 0x1E3058u, 0x1E4A3Cu])))
                .Box(new(0, 0.015f, 0), new(0.36f, 0.03f, 0.3f));
            var holdsWatches = random.Value() < 0.35f;
            foreach (var x in Paths.Spread(-0.17f, 0.17f, 3))
            foreach (var z in Paths.Spread(-0.14f, 0.14f, holdsWatches ? 1 : 2))
            {
                mesh.Use(random.Value() < 0.7f ? Palette.Brass : Palette.Chrome);
                if (holdsWatches)
                {
                    mesh.Cylinder(new(x, 0.03f, z), new(x, 0.045f, z), 0.04f, 10);
                    mesh.Box(new(x, 0.033f, z), new(0.03f, 0.006f, 0.24f));
                    mesh.Use(Palette.Paper).Cylinder(new(x, 0.04f, z), new(x, 0.047f, z), 0.031f, 8);
                    continue;
                }

                mesh.Torus(new(x, 0.038f, z), 0.024f, 0.007f, 7, 3);
                mesh.Use(Palette.Glow(random.Pick([0xE0F0FFu, 0xE04060u, 0x50C878u, 0x5080F0u]), 1.5f))
                    .Sphere(new(x, 0.05f, z - 0.024f), 0.012f, 4);
            }
        }
    }

    private static void MantelClock(MeshBuilder mesh, SeededRandom random)
    {
        mesh.Use(Palette.Walnut)
            .Extrude(
                [
                    new(-0.2f, 0),
                    new(0.2f, 0),
                    new(0.2f, 0.05f),
                    new(0.12f, 0.09f),
                    .. Outlines.Arc(new(0, 0.15f), 0.11f, 0, 180, 6),
                    new(-0.12f, 0.09f),
                    new(-0.2f, 0.05f),
                ],
                0.12f
            );
        using var _ = mesh.At(0, 0.15f, -0.06f);
        mesh.Dial(0.075f, random);
    }

    public static void CathedralRadio(MeshBuilder mesh, SeededRandom random)
    {
        mesh.Use(random.Pick([Palette.Walnut, Palette.Oak]))
            .Extrude([new(-0.15f, 0), new(0.15f, 0), .. Outlines.Arc(new(0, 0.23f), 0.15f, 0, 180, 8)], 0.2f, 0.01f);
        mesh.Use(Palette.Cloth.Tinted(0xD0B880))
            .Flat([new(-0.11f, 0.15f), new(0.11f, 0.15f), .. Outlines.Arc(new(0, 0.23f), 0.11f, 0, 180, 6)], -0.102f);
        foreach (var x in (float[])[-0.05f, 0, 0.05f])
            mesh.Use(Palette.Walnut).Picture(new(x, 0.245f, -0.104f), new(0.016f, 0.19f));
        mesh.Use(Palette.Glow(0xFFB050, 1.4f)).Picture(new(0, 0.085f, -0.102f), new(0.07f, 0.04f));
        Knobs(mesh, 0.09f, 0.07f, -0.1f);
    }

    private static void TableRadio(MeshBuilder mesh, SeededRandom random)
    {
        mesh.Use(Palette.Plain(random.Pick(Enamels), 0.3f)).Box(new(0, 0.12f, 0), new(0.4f, 0.24f, 0.18f), 0.03f);
        foreach (var y in Paths.Spread(0.11f, 0.21f, 4))
            mesh.Use(Palette.Paper).Picture(new(0, y, -0.092f), new(0.32f, 0.014f));
        mesh.Use(Palette.Glow(0xFFC878, 1.2f)).Picture(new(0, 0.065f, -0.092f), new(0.18f, 0.035f));
        Knobs(mesh, 0.135f, 0.065f, -0.09f);
    }

    private static void Knobs(MeshBuilder mesh, float x, float y, float z)
    {
        foreach (var side in mesh.BothSides())
            mesh.Use(Palette.Brass).Cylinder(new(x, y, z), new(x, y, z - 0.02f), 0.018f, 6);
    }

    private static void Vase(MeshBuilder mesh, SeededRandom random)
    {
        var (height, belly) = (random.Range(0.24f, 0.4f), random.Range(0.3f, 0.6f));
        mesh.Use(Palette.Plain(random.Pick(Enamels), 0.15f))
            .Lathe(
                Outlines.Of(
                    0.05f,
                    0,
                    0.095f,
                    height * belly * 0.7f,
                    0.095f,
                    height * belly * 1.1f,
                    0.035f,
                    height * 0.85f,
                    0.055f,
                    height,
                    0,
                    height * 0.95f
                ),
                10
            );
        mesh.Use(Palette.Paper).Lathe(Outlines.Of(0.097f, height * belly * 0.8f, 0.097f, height * belly), 10);
    }

    private static void Cup(MeshBuilder mesh, SeededRandom random)
    {
        mesh.Use(Palette.Iron).Box(new(0, 0.03f, 0), new(0.13f, 0.06f, 0.13f));
        mesh.Use(random.Pick([Palette.Steel, Palette.Brass]))
            .Lathe(Outlines.Of(0.05f, 0.06f, 0.012f, 0.09f, 0.015f, 0.15f, 0.07f, 0.2f, 0.085f, 0.33f, 0, 0.28f), 10);
        foreach (var side in mesh.BothSides())
            mesh.Tube(
                Paths.Through(0.08f, 0.3f, 0, 0.13f, 0.31f, 0, 0.12f, 0.24f, 0, 0.07f, 0.21f, 0),
                0.007f,
                4,
                caps: false
            );
    }

    private static void Camera(MeshBuilder mesh, SeededRandom random)
    {
        mesh.Use(Palette.Leather.Tinted(random.Pick([0x26242Au, 0x5A3420u])))
            .Box(new(0, 0.05f, 0), new(0.19f, 0.1f, 0.07f));
        mesh.Use(Palette.Steel).Box(new(0, 0.115f, 0), new(0.19f, 0.03f, 0.07f));
        mesh.Cylinder(new(0, 0.06f, -0.03f), new(0, 0.06f, -0.1f), 0.042f, 10);
        mesh.Cylinder(new(0.05f, 0.2f, 0.02f), new(0.05f, 0.2f, -0.02f), 0.02f, 10, endRadius: 0.07f);
        mesh.Use(Palette.DarkGlass).Cylinder(new(0, 0.06f, -0.09f), new(0, 0.06f, -0.103f), 0.032f, 8);
    }

    private static void Typewriter(MeshBuilder mesh, SeededRandom random)
    {
        mesh.Use(Palette.Plain(random.Pick(Enamels), 0.3f).Shaded(0.7f))
            .ExtrudeAcross(Outlines.Of(-0.14f, 0, 0.12f, 0, 0.12f, 0.14f, 0, 0.14f, -0.14f, 0.03f), 0.3f);
        mesh.Use(Palette.Rubber).Cylinder(new(-0.18f, 0.16f, 0.07f), new(0.18f, 0.16f, 0.07f), 0.025f, 6);
        mesh.Use(Palette.Paper).Box(new(0, 0.24f, 0.09f), new(0.2f, 0.16f, 0.003f));
        using var _ = mesh.At(0, 0.085f, -0.07f, pitch: 52);
        foreach (var x in Paths.Spread(-0.13f, 0.13f, 7))
        foreach (var y in Paths.Spread(-0.07f, 0.05f, 3))
            mesh.Picture(new(x, y, -0.005f), new(0.022f));
    }

    private static void Cases(MeshBuilder mesh, SeededRandom random)
    {
        for (var i = random.Range(0, 3); i >= 0; i--)
        {
            mesh.Use(Palette.Leather.Tinted(random.Pick(Enamels)))
                .Box(new(0, 0.06f + 0.12f * i, 0), new(0.44f - 0.06f * i, 0.118f, 0.26f), 0.015f);
            foreach (var x in (float[])[-0.1f, 0.1f])
                mesh.Use(Palette.Brass).Picture(new(x, 0.07f + 0.12f * i, -0.132f), new(0.03f, 0.04f));
        }
    }

    private static void Television(MeshBuilder mesh, SeededRandom random)
    {
        mesh.Use(random.Pick([Palette.Walnut, Palette.Oak])).Box(new(0, 0.16f, 0), new(0.42f, 0.32f, 0.26f), 0.015f);
        mesh.Use(Palette.Paper).Picture(new(0, 0.16f, -0.132f), new(0.38f, 0.28f));
        mesh.Use(Palette.Plain(0x3C4C4A, 0.1f))
            .Flat(Outlines.Moved(Outlines.Oval(0.29f, 0.24f, 12, 4), -0.035f, 0.16f), -0.135f);
        foreach (var y in (float[])[0.16f, 0.24f])
            mesh.Use(Palette.Iron).Cylinder(new(0.15f, y, -0.13f), new(0.15f, y, -0.15f), 0.02f, 6);
    }

    private static void Candlesticks(MeshBuilder mesh, SeededRandom random)
    {
        var metal = random.Pick([Palette.Steel, Palette.Brass]);
        foreach (var side in mesh.BothSides())
        {
            using var _ = mesh.At(0.065f, 0, 0.02f * side);
            mesh.Use(metal)
                .Lathe(Outlines.Of(0.055f, 0, 0.012f, 0.04f, 0.025f, 0.11f, 0.01f, 0.18f, 0.032f, 0.23f, 0, 0.23f), 7);
            mesh.Use(Palette.Paper).Cylinder(new(0, 0.23f, 0), new(0, 0.37f, 0), 0.011f, 5);
        }
    }
}
