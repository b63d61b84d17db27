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

    /// <summary>Within the scope, lengths are millimetres from a place that is given in metres.</summary>
    public static MeshBuilder.Scope Millimetres(this MeshBuilder mesh, Pose? origin = null) =>
        mesh.Placed((origin ?? Pose.Identity).ToMatrix(new Vector3(0.001f)));

    /// <summary>Within the scope, lengths are the millimetres in which heads, hats and masks are made.</summary>
    public static MeshBuilder.Scope HeadSpace(this MeshBuilder mesh, Vector3 bone = default) =>
        mesh.Placed(new Pose(bone).ToMatrix(new Vector3(0.001f * Anatomy.HeadScale)));
}
