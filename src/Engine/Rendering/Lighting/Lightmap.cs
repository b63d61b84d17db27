using Engine.Content;

namespace Engine.Rendering;

/// <summary>Baked light on surfaces.</summary>
public sealed class Lightmap
{
    /// <summary>As <see cref="PackedLight"/>.</summary>
    [field: Serialized]
    public Texture? Color { get; set; }

    /// <summary>Where most of it comes from, with 128 for 0. Without it, baked light gives no highlights.</summary>
    [field: Serialized]
    public Texture? Direction { get; set; }
}
