namespace Engine.Rendering;

/// <summary>
/// Factors of 0 to 1 on the material's roughness, metalness, ambient light and emission. With them and vertex colours,
/// cloth, skin and steel share one material and so one draw call.
/// </summary>
public readonly record struct VertexFinish(Color32 Packed)
{
    public VertexFinish(float roughness, float metallic, float openness = 1, float glow = 0)
        : this(Color32.From(new Vector4(roughness, metallic, openness, glow))) { }

    /// <summary>Leaves the material as it is.</summary>
    public static VertexFinish Neutral => new(Color32.White);

    public float Roughness => Packed.R / 255f;
    public float Metallic => Packed.G / 255f;

    /// <summary>1 in the open, less in a crease.</summary>
    public float Openness => Packed.B / 255f;
    public float Glow => Packed.A / 255f;
}
