namespace Engine.Rendering;

/// <summary>A material's properties, looked up and turned into amounts of light, ready for drawing or baking.</summary>
internal readonly record struct Surface(
    Vector4 Color,
    Vector3 Emission,
    Vector4 Tiling,
    float Roughness,
    float Metallic,
    float Bumpiness,
    float Mirror,
    Texture? Albedo,
    Texture? SurfaceMap
)
{
    private const float MatteRoughness = 0.7f;

    /// <summary>Whether it reflects enough to be worth working out.</summary>
    public static bool IsGlossy(float roughness, float metallic) => roughness < MatteRoughness || metallic > 0;

    public static Surface Of(Material material) =>
        new(
            new Vector4(material.Color.Linear, material.Color.A),
            material.EmissionColor.Linear * material.Emission,
            material.Tiling,
            material.Roughness,
            material.Metallic,
            material.Bumpiness,
            material.Mirror,
            material.Albedo,
            material.SurfaceMap
        );
}
