using System.Runtime.InteropServices;
using Engine.Files;
using Engine.Rendering;
using SkiaSharp;

namespace Engine.Desktop;

/// <summary>A frame as the player saw it, row by row from the top left.</summary>
public sealed class Picture(int width, int height, Color32[] pixels)
{
    private const int QuickCompression = 3;

    public int Width => width;
    public int Height => height;
    public Color32[] Pixels => pixels;

    public Color32 this[int x, int y] => pixels[y * width + x];

    public void SavePng(string path)
    {
        var format = new SKImageInfo(width, height, SKColorType.Rgba8888, SKAlphaType.Opaque);
        using var image = SKImage.FromPixelCopy(format, MemoryMarshal.AsBytes(pixels.AsSpan()));
        using var view = image.PeekPixels();
        using var png = view.Encode(new SKPngEncoderOptions(SKPngEncoderFilterFlags.Sub, QuickCompression))!;
        AtomicFile.Write(path, png.AsSpan());
    }
}
