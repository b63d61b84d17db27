using Content.Geometry;
using Engine.Mathematics;
using Engine.Rendering;

namespace Content.Characters;

/// <summary>What figures and firearms are made of. It is all one material, so each of their meshes is one draw call.</summary>
internal static class Surfaces
{
    public static Material Material { get; } =
        new("Figure")
        {
            Roughness = 1,
            Metallic = 1,
            Emission = 4,
        };

    public static Paint Brass => Metal(0xD9A94E, 0.32f);
    public static Paint Silver => Metal(0xC4C8CE, 0.3f);
    public static Paint Linen => Cloth(0xEEEAE0);
    public static Paint Hole => Cloth(0x050506);

    public static Paint Cloth(uint rgb) => Of(rgb, 1);

    public static Paint Satin(uint rgb) => Of(rgb, 0.48f);

    public static Paint Flesh(uint rgb) => Of(rgb, 0.62f);

    public static Paint Leather(uint rgb) => Of(rgb, 0.45f);

    public static Paint Gloss(uint rgb) => Of(rgb, 0.24f);

    public static Paint Metal(uint rgb, float roughness = 0.4f) => Of(rgb, roughness, metallic: 0.85f);

    public static Paint Glowing(uint rgb, float glow = 1) => Of(rgb, 0.8f, glow: glow);

    public static Paint Of(uint rgb, float roughness, float metallic = 0, float glow = 0) =>
        new(Material, Color.Hex(rgb), new VertexFinish(roughness, metallic, 1, glow));

    /// <summary>The same thing cast in gold. What is all but black stays so, such as the holes for the eyes.</summary>
    public static Paint InGold(Paint paint) => Recast(paint, Metal(0xF6C45C, 0.3f), 0.42f);

    /// <summary>The same thing cut in polished stone.</summary>
    public static Paint InMarble(Paint paint) => Recast(paint, Of(0xF4F1EA, 0.16f), 0.7f);

    public static Paint InJade(Paint paint) => Recast(paint, Of(0x3FA578, 0.14f, 0.12f), 0.55f);

    /// <param name="darkest">What is left of the new tint where the old one was black.</param>
    private static Paint Recast(Paint old, Paint cast, float darkest)
    {
        var light = Vector3.Dot(old.Tint.Linear, new(0.2126f, 0.7152f, 0.0722f));
        return light < 0.008f
            ? old
            : cast.Shaded(float.Lerp(darkest, 1, MathF.Sqrt(light))) with
            {
                Finish = new VertexFinish(cast.Finish.Roughness, cast.Finish.Metallic, old.Finish.Openness),
            };
    }

    /// <summary>Within the scope, lengths are millimetres from a place that is given in metres.</summary>
    public static MeshBuilder.Scope Millimetres(this MeshBuilder mesh, Pose? origin = null) =>
        mesh.Placed((origin ?? Pose.Identity).ToMatrix(new Vector3(0.001f)));

    /// <summary>Within the scope, lengths are the millimetres in which heads, hats and masks are made.</summary>
    public static MeshBuilder.Scope HeadSpace(this MeshBuilder mesh, Vector3 bone = default) =>
        mesh.Placed(new Pose(bone).ToMatrix(new Vector3(0.001f * Anatomy.HeadScale)));
}
