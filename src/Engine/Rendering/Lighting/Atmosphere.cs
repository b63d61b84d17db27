using Engine.Content;
using Engine.Mathematics;

namespace Engine.Rendering;

/// <summary>The sky and the air of a level. As it stands, a clear night over a city.</summary>
public sealed class Atmosphere
{
    [field: Serialized]
    public Color Zenith { get; set; } = Color.Hex(0x0B1430);

    [field: Serialized]
    public Color Horizon { get; set; } = Color.Hex(0x34426B);

    /// <summary>How much brighter the sky lights the level than it looks.</summary>
    [field: Serialized]
    public float SkyLight { get; set; } = 4;

    /// <summary>Towards the moon or the sun.</summary>
    [field: Serialized]
    public Vector3 MoonDirection { get; set; } = Vector3.Normalize(new Vector3(-0.45f, 0.7f, -0.55f));

    [field: Serialized]
    public Color MoonColor { get; set; } = Color.Hex(0xA9C0FF);

    [field: Serialized]
    public float MoonIntensity { get; set; } = 0.15f;

    /// <summary>0 to 1.</summary>
    [field: Serialized]
    public float Stars { get; set; } = 1;

    /// <summary>The share of the sky that clouds cover, 0 to 1.</summary>
    [field: Serialized]
    public float Clouds { get; set; } = 0.45f;

    [field: Serialized]
    public Color FogColor { get; set; } = Color.Hex(0x2B3859);

    /// <summary>The share of light that a metre of air swallows.</summary>
    [field: Serialized]
    public float FogDensity { get; set; } = 0.008f;
}
