using Content.Baking;
using Content.Geometry;
using Content.Materials;
using Engine.Mathematics;
using Engine.Rendering;
using Engine.Scenes;

namespace Content.Effects;

/// <summary>The marks that bullets leave. Each has light and dark in it, so that it shows on any paint.</summary>
[Package("Impacts")]
internal static class Holes
{
    public static Entry<MeshRenderer> Crater { get; } = new(() => Mark("Crater", 0.15f, CraterAt));
    public static Entry<MeshRenderer> Splintered { get; } = new(() => Mark("Splintered", 0.1f, SplinteredAt));
    public static Entry<MeshRenderer> Dent { get; } = new(() => Mark("Dent", 0.1f, DentAt));
    public static Entry<MeshRenderer> Cracks { get; } = new(() => Mark("Cracks", 0.26f, CracksAt));
    public static Entry<MeshRenderer> Scorch { get; } = new(() => Mark("Scorch", 0.1f, at => Core(Soot(at), at, 0.3f)));

    private static MeshRenderer Mark(string name, float metres, Func<Vector2, Color> colorAt)
    {
        var material = new Material(name, Shaders.Decal) { Albedo = Sprites.Draw(name, 96, colorAt), Roughness = 1 };
        var quad = new MeshBuilder().Use(material);
        using (quad.At(Vector3.Zero, yaw: 180))
        {
            quad.Picture(Vector3.Zero, new Vector2(metres));
        }

        return quad.Build(name).AddTo(new SceneObject(name));
    }

    private static Color CraterAt(Vector2 at)
    {
        var edge = 0.24f + 0.42f * Sprites.Ragged(at, 7);
        var facet = Sprites.Ragged(at, 11, seed: 3) * Scalars.SmoothStep(0.1f, edge, at.Length());
        var plaster = Color.Lerp(Color.Hex(0x4A463F), Color.Hex(0xE4DED2), facet + 0.3f * Noise.Clouds(at / 2, 16, 2));
        return Core(Color.Lerp(Soot(at), plaster, Inside(at, edge)), at, 0.19f);
    }

    private static Color SplinteredAt(Vector2 at)
    {
        var grain = Noise.Blotches(at / 2, 2, 40);
        var along = at * new Vector2(1, 1.9f);
        var raw = Color.Lerp(Color.Hex(0x5E3E20), Color.Hex(0xCFA870), grain);
        return Core(Color.Lerp(Soot(at), raw, Inside(along, 0.45f + 0.5f * grain)), at, 0.2f);
    }

    private static Color DentAt(Vector2 at)
    {
        var bare = Color.Lerp(Color.Hex(0x666A70), Color.Hex(0xE6E8EA), Sprites.Ragged(at, 4, seed: 5));
        return Core(Color.Lerp(Soot(at), bare, Inside(at, 0.38f + 0.2f * Sprites.Ragged(at, 9))), at, 0.25f);
    }

    private static Color CracksAt(Vector2 at)
    {
        var (reach, angle) = (at.Length(), MathF.Atan2(at.Y, at.X));
        var offRay = Math.Abs(MathF.Sin(5.5f * angle + 4 * Sprites.Ragged(at, 5))) * reach;
        var rays =
            Scalars.SmoothStep(0.1f, 0.02f, offRay)
            * Scalars.SmoothStep(0.4f + 0.6f * Sprites.Ragged(at, 8, 2), 0.2f, reach);
        var ring = Scalars.SmoothStep(0.025f, 0, Math.Abs(reach - 0.22f - 0.25f * Sprites.Ragged(at, 6, 4)));
        var frost = Math.Max(Math.Max(rays, 0.5f * ring), Scalars.SmoothStep(0.24f, 0.1f, reach));
        return Core(Color.Hex(0xEEF6F8, 0.9f * frost), at, 0.07f);
    }

    private static Color Soot(Vector2 at) =>
        Color.Hex(
            0x161412,
            0.6f * Scalars.SmoothStep(0.65f + 0.35f * Sprites.Ragged(at, 13, seed: 7), 0.15f, at.Length())
        );

    private static Color Core(Color around, Vector2 at, float radius) =>
        Color.Lerp(around, Color.Hex(0x050505), Inside(at, radius * (0.8f + 0.4f * Sprites.Ragged(at, 6, seed: 9))));

    private static float Inside(Vector2 at, float radius) =>
        Scalars.SmoothStep(radius + 0.03f, radius - 0.03f, at.Length());
}
