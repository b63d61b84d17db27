using Content.Geometry;
using Content.Levels;
using Content.Materials;
using Engine.Mathematics;
using Engine.Rendering;
using Engine.Scenes;
using Legacy.Arcade;

namespace Gallery.Arcade;

/// <summary>Draws things of the arcade that deserve more than a box, by their name.</summary>
internal static class ArcadeProps
{
    /// <summary>Each draws about the middle of the box whose size it is given, to be seen from -z.</summary>
    private static readonly Dictionary<string, Action<LevelBuilder, Vector3>> Drawings = new()
    {
        ["ArcadeCabinet"] = DrawCabinet,
        ["ClawCase"] = DrawClawCase,
        ["Counter"] = (mesh, size) =>
        {
            mesh.Use(Palette.Walnut).Box(default, size - new Vector3(0.08f, 0.06f, 0.08f), 0.02f);
            mesh.Use(Palette.Brass).Box(new(0, size.Y / 2 - 0.02f, 0), size with { Y = 0.04f }, 0.01f);
        },
        ["Prize"] = (mesh, size) => mesh.Use(Palette.Glow(0xFFB050, 1.2f)).Sphere(default, size.X / 2, sides: 12),
        ["PriceBoard"] = (mesh, size) =>
        {
            mesh.Use(Palette.Rubber).Box(default, size, 0.01f);
            using var front = mesh.At(0, 0, -size.Z / 2);
            mesh.Use(Palette.Brass).Frame(new Rect(-size.X / 2, -size.Y / 2, size.X, size.Y), 0.06f);
        },
        ["Workbench"] = (level, size) =>
        {
            using (level.At(0, -size.Y / 2, 0))
                level.Workbench(new Fit(size.X, size.Y, size.Z, ArcadeHouse.Bare, new SeededRandom(3)));
        },
        ["WorkbenchBoard"] = (mesh, size) =>
        {
            mesh.Use(Palette.Plain(0x26343E, 0.6f)).Box(default, size, 0.01f);
            using var front = mesh.At(0, 0, -size.Z / 2);
            mesh.Use(Palette.DarkSteel).Frame(new Rect(-size.X / 2, -size.Y / 2, size.X, size.Y), 0.04f);
        },
        ["Barrel"] = (mesh, size) =>
            mesh.Use(Palette.DarkSteel).Cylinder(new(-size.X / 2, 0, 0), new(size.X / 2, 0, 0), size.Y / 2),
        ["Silencer"] = (mesh, size) =>
            mesh.Use(Palette.Rubber).Cylinder(new(-size.X / 2, 0, 0), new(size.X / 2, 0, 0), size.Y / 2),
        ["Receiver"] = (mesh, size) => DrawReceiver(mesh, size),
        ["Sight"] = (mesh, size) =>
        {
            mesh.Use(Palette.Iron).Box(default, size, 0.01f);
            mesh.Use(Palette.Glow(0xFF4030, 4))
                .Cylinder(new(size.X / 2, 0, 0), new(size.X / 2 + 0.004f, 0, 0), size.Y * 0.3f);
        },
        ["Magazine"] = (mesh, size) =>
        {
            using (mesh.At(0, 0, 0, roll: -8))
                mesh.Use(Palette.Plain(0x2C3034, 0.45f)).Box(default, size, 0.008f);
        },
        ["Stock"] = (mesh, size) =>
            mesh.Use(Palette.Walnut)
                .Extrude(
                    Outlines.Of(
                        -size.X / 2,
                        -0.2f * size.Y,
                        size.X / 2,
                        -size.Y / 2,
                        size.X / 2,
                        size.Y / 2,
                        -size.X / 2,
                        size.Y / 2
                    ),
                    size.Z,
                    0.008f
                ),
        ["StrikerTower"] = DrawTower,
        ["StrikerPad"] = (mesh, size) =>
        {
            mesh.Use(Palette.Iron).Box(default, size, 0.03f);
            mesh.Use(Palette.Brass).Cylinder(new(0, size.Y / 2, 0), new(0, size.Y / 2 + 0.06f, 0), 0.2f);
        },
        ["StrikerSign"] = (mesh, size) =>
        {
            mesh.Use(Palette.Plain(0x141A30, 0.3f)).Box(default, size, 0.02f);
            Write(mesh, size, "STRIKE!", 0x38D8FF);
        },
    };

    public static void Dress(SceneObject level)
    {
        foreach (var renderer in level.GetAllInChildren<MeshRenderer>(includeInactive: true))
        {
            if (Drawings.TryGetValue(renderer.Name, out var draw))
            {
                var mesh = new LevelBuilder(renderer.Name);
                draw(mesh, renderer.Mesh!.Bounds.Size);
                (renderer.Mesh, renderer.SharedMaterials) = mesh.Build(renderer.Name);
            }
        }

        foreach (var sign in level.GetAllInChildren<Sign>(includeInactive: true))
        {
            sign.SceneObject.Add<SignWriter>();
        }
    }

    /// <summary>Words that glow on the front of a box, as large as fits.</summary>
    private static void Write(MeshBuilder mesh, Vector3 size, string words, uint color)
    {
        var height = MathF.Min(size.Y * 0.5f, size.X / words.Length * 1.1f);
        using (mesh.At(0, -height / 2, -size.Z / 2 - 0.005f))
            mesh.Use(Palette.Glow(color, 5)).Text(words, height, typeface: Typeface.Sans);
    }

    private static void DrawTower(MeshBuilder mesh, Vector3 size)
    {
        mesh.Use(Palette.Plain(0xB83A30, 0.35f)).Box(default, size, 0.03f);
        mesh.Use(Palette.Brass).Frame(new Rect(-size.X / 2, -size.Y / 2, size.X, size.Y), 0.04f);
        for (var mark = 0; mark <= 10; mark++)
        {
            var color =
                mark < 4 ? 0x40E080u
                : mark < 8 ? 0xFFD040u
                : 0xFF5040u;
            mesh.Use(Palette.Glow(color, 3))
                .Box(new(0, -size.Y / 2 + 0.4f + mark * 0.22f, -size.Z / 2), new(0.3f, 0.02f, 0.01f));
        }
    }

    private static void DrawCabinet(MeshBuilder mesh, Vector3 size)
    {
        var (front, side, top) = (-size.Z / 2, size.X / 2, size.Y / 2);
        mesh.Use(Palette.Plain(0x1C1A2C, 0.35f)).Box(default, size, 0.03f);
        foreach (var x in (float[])[-side, side])
        {
            mesh.Use(Palette.Plain(0x5A3AA8, 0.35f))
                .Box(new(x, 0, 0), new(0.05f, size.Y + 0.02f, size.Z + 0.1f), 0.015f);
            mesh.Use(Palette.Glow(0xFF3C9C, 4)).Box(new(x, 0.25f, front - 0.05f), new(0.02f, size.Y * 0.7f, 0.01f));
        }

        // The screen behind its bezel, the name above it, the stick and buttons below.
        var (screen, height) = (size.X - 0.16f, size.Y * 0.36f);
        mesh.Use(Palette.Plain(0x04060C, 0.1f)).Box(new(0, top * 0.35f, front), new(screen, height, 0.015f));
        mesh.Use(Palette.Plain(0x2A1440, 0.3f))
            .Box(new(0, top * 0.83f, front), new(size.X - 0.06f, size.Y * 0.12f, 0.016f));
        using var deck = mesh.At(0, -0.02f, front - 0.1f, pitch: -12);
        mesh.Use(Palette.Plain(0x2C2C3A, 0.4f)).Box(default, new(size.X - 0.06f, 0.08f, 0.3f), 0.02f);
        mesh.Use(Palette.Iron).Cylinder(new(-0.2f, 0.04f, 0), new(-0.2f, 0.13f, 0), 0.01f);
        mesh.Use(Palette.Plain(0xD02030, 0.2f)).Sphere(new(-0.2f, 0.14f, 0), 0.025f);
        foreach (var (i, x) in ((float[])[0.05f, 0.13f, 0.21f]).Index())
            mesh.Use(Palette.Glow(i == 1 ? 0xFFD040u : 0x38D8FFu, 2))
                .Cylinder(new(x, 0.04f, 0.02f * i), new(x, 0.055f, 0.02f * i), 0.024f);
    }

    /// <summary>Glass on a painted base, under a lit roof, open to look into.</summary>
    private static void DrawClawCase(MeshBuilder mesh, Vector3 size)
    {
        var (half, foot) = (size / 2, size.Y * 0.38f);
        mesh.Use(Palette.Plain(0xB02868, 0.35f)).Box(new(0, foot / 2 - half.Y, 0), size with { Y = foot }, 0.03f);
        mesh.Use(Palette.Plain(0x2A1440, 0.35f)).Box(new(0, half.Y - 0.13f, 0), size with { Y = 0.26f }, 0.03f);
        mesh.Use(Palette.Glow(0xFFF0D0, 4)).Box(new(0, half.Y - 0.27f, 0), new(size.X - 0.2f, 0.02f, size.Z - 0.2f));
        foreach (var x in (float[])[-half.X + 0.03f, half.X - 0.03f])
        foreach (var z in (float[])[-half.Z + 0.03f, half.Z - 0.03f])
            mesh.Use(Palette.Chrome).Box(new(x, foot / 2 - 0.1f, z), new(0.05f, size.Y - foot - 0.2f, 0.05f), 0.01f);
        mesh.Use(Palette.Iron)
            .Cylinder(
                new(0.25f, foot - half.Y, -half.Z - 0.05f),
                new(0.25f, foot - half.Y + 0.12f, -half.Z - 0.05f),
                0.012f
            );
        mesh.Use(Palette.Plain(0xD02030, 0.2f)).Sphere(new(0.25f, foot - half.Y + 0.14f, -half.Z - 0.05f), 0.035f);
    }

    private static void DrawReceiver(MeshBuilder mesh, Vector3 size)
    {
        mesh.Use(Palette.DarkSteel).Box(new(0, size.Y / 4, 0), size with { Y = size.Y / 2 }, 0.008f);
        mesh.Use(Palette.Iron).Box(new(0, -size.Y * 0.1f, 0), new(size.X * 0.8f, size.Y * 0.3f, size.Z * 0.9f), 0.008f);
        mesh.Use(Palette.Walnut)
            .Box(new(-size.X * 0.62f, size.Y * 0.05f, 0), new(size.X * 0.36f, size.Y * 0.5f, size.Z), 0.012f);
        using (mesh.At(size.X * 0.33f, -size.Y * 0.7f, 0, roll: 14))
            mesh.Use(Palette.Walnut).Box(default, new(0.07f, size.Y * 1.1f, size.Z * 0.9f), 0.012f);
    }
}
