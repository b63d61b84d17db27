using Engine.Content;

namespace Engine.Rendering;

/// <summary>
/// A picture of four bytes a pixel, rows from the top, opacity not multiplied in. What the bytes mean is decided by
/// the material property that it is given to. Call <see cref="MarkChanged"/> after changing one that has been used.
/// </summary>
public class Texture : DataAsset
{
    public Texture() { }

    public Texture(int width, int height, Color32[]? pixels = null) =>
        (Width, Height, Pixels) = (width, height, pixels ?? new Color32[width * height]);

    [field: Serialized]
    public int Width { get; protected set; }

    [field: Serialized]
    public int Height { get; protected set; }

    [field: Serialized]
    public Color32[] Pixels { get; private set; } = [];

    /// <summary>Whether it tiles; if not, its edge goes on for ever.</summary>
    [field: Serialized]
    public bool Repeats { get; set; } = true;

    /// <summary>Whether smaller copies are made for the distance.</summary>
    [field: Serialized]
    public bool HasMipmaps { get; set; } = true;

    public int Version { get; private set; }

    public ref Color32 this[int x, int y] => ref Pixels[y * Width + x];

    public void MarkChanged() => Version++;
}
