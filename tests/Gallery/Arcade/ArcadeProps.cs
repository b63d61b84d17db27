using Content.Geometry;
using Content.Levels;
using Content.Materials;
using Engine.Mathematics;
using Engine.Rendering;
using Engine.Scenes;

namespace Gallery.Arcade;

/// <summary>Draws things of the arcade that deserve more than a box, by their name.</summary>
internal static class ArcadeProps
{
    /// <summary>Each draws about the middle of the box whose size it is given, to be seen from -z.</summary>
    private static readonly Dictionary<string, Action<MeshBuilder, Vector3>> Drawings = new()
    {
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
                var mesh = new MeshBuilder();
                draw(mesh, renderer.Mesh!.Bounds.Size);
                (renderer.Mesh, renderer.SharedMaterials) = mesh.Build(renderer.Name);
            }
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
}
