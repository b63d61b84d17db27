namespace Engine.Rendering;

public enum TextureFormat
{
    None,
    Rgba8,

    /// <summary>Floating point, in 11, 11 and 10 bits.</summary>
    Rgb111110Float,
    RgbaHalf,
}

/// <summary>A flat texture without depth, with one sample for each pixel.</summary>
public readonly record struct TextureDescription(int Width, int Height, TextureFormat Format);

/// <summary>What the graphics card does for an image effect.</summary>
public interface IBlitter
{
    /// <summary>Lends a texture, one pixel wide and high at least.</summary>
    RenderTexture GetTemporary(TextureDescription description);

    void ReleaseTemporary(RenderTexture texture);

    /// <summary>Fills the destination from the source by a pass of <see cref="Shaders.ImageEffect"/>.</summary>
    void Blit(RenderTexture source, RenderTexture destination, Material material, int pass);
}
