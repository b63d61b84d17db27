namespace Engine.Rendering;

/// <summary>
/// A picture that a camera draws and the canvas or a material shows: sRGB, with opacity multiplied in. It lives on the
/// graphics card only, so its pixels are empty.
/// </summary>
public sealed class RenderTexture : Texture
{
    public RenderTexture()
        : this(256, 256) { }

    public RenderTexture(int width, int height)
    {
        (Repeats, HasMipmaps) = (false, false);
        Resize(width, height);
    }

    /// <summary>True from its first drawing until it is released.</summary>
    public bool IsCreated { get; private set; }

    /// <summary>How often it has been drawn; whoever shows it repaints when this changes.</summary>
    public int DrawCount { get; private set; }

    public void Resize(int width, int height)
    {
        (Width, Height) = (Math.Max(1, width), Math.Max(1, height));
        Release();
    }

    /// <summary>Gives its storage back. It stays usable: the next drawing makes it anew.</summary>
    public void Release()
    {
        IsCreated = false;
        MarkChanged();
    }

    internal void MarkDrawn()
    {
        IsCreated = true;
        DrawCount++;
    }
}
