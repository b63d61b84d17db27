using Engine.Content;
using Engine.Mathematics;
using Engine.Scenes;

namespace Engine.Rendering;

public enum LightKind
{
    Point,
    Spot,
    Directional,
}

/// <summary>Light that is worked out in every frame. Spots and directional lights shine along their forward axis.</summary>
public sealed class Light : RigMember
{
    [field: Serialized]
    public LightKind Kind { get; set; }

    [field: Serialized]
    public Color Color { get; set; } = Color.White;

    /// <summary>At 1, white paper that faces it shows as 1: anywhere for a directional light, else a metre away.</summary>
    [field: Serialized]
    public float Intensity { get; set; } = 1;

    /// <summary>Metres at which it has faded out.</summary>
    [field: Serialized]
    public float Range { get; set; } = 6;

    /// <summary>Degrees from edge to edge of a spot's cone.</summary>
    [field: Serialized]
    public float SpotAngle { get; set; } = 60;

    /// <summary>The brightest directional light that asks for it is a view's key light and casts shadows.</summary>
    [field: Serialized]
    public bool CastsShadows { get; set; }

    /// <summary>The layers that it shines on.</summary>
    [field: Serialized]
    public LayerMask CullingMask { get; set; } = LayerMask.All;

    /// <summary>An important light is drawn even when the quality settings allow no more lights.</summary>
    [field: Serialized]
    public bool IsImportant { get; set; }

    /// <summary>Its light is in the lightmaps and probes already, so it is not drawn.</summary>
    [field: Serialized]
    public bool IsBaked { get; set; }

    protected override void OnEnable() => Application.Rendering.Lights.Add(this);

    protected override void OnDisable() => Application.Rendering.Lights.Remove(this);
}
