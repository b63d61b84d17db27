namespace Engine.Desktop;

/// <summary>The variants of the surface shader. Each draw call pays only for what it needs.</summary>
[Flags]
internal enum SurfaceFeatures
{
    None = 0,
    Skinned = 1 << 0,
    Baked = 1 << 1,
    Textured = 1 << 2,
    Mapped = 1 << 3,
    Glossy = 1 << 4,
    Mirror = 1 << 5,

    /// <summary>Its textures are layers of the <see cref="TextureStack"/>.</summary>
    Stacked = 1 << 6,
    Unlit = 1 << 7,
    Cutout = 1 << 8,
    Glass = 1 << 9,
    Faded = 1 << 10,
    Additive = 1 << 11,
    TwoSided = 1 << 12,
    Lamplit = 1 << 13,

    /// <summary>The first of its lights casts shadows.</summary>
    Shadowed = 1 << 14,

    /// <summary>Moving things darken it from above.</summary>
    Shaded = 1 << 15,

    /// <summary>It is drawn for a mirror floor's image.</summary>
    Reflected = 1 << 16,

    /// <summary>Only its shape and depth are drawn.</summary>
    Silhouette = 1 << 17,

    /// <summary>A silhouette that takes a projector's shade.</summary>
    Projected = 1 << 18,
}
