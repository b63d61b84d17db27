using System.Runtime.InteropServices;
using Engine.Rendering;
using Engine.Ui;
using SkiaSharp;

namespace Content.Baking;

/// <summary>Pictures that were taken of the game and are kept beside the code, since taking them asks for a graphics card.</summary>
internal static class StoredPictures
{
    /// <param name="file">From the repository's root.</param>
    public static PictureSprite Read(string file)
    {
        using var codec = SKCodec.Create(Repository.PathOf(file));
        using var bitmap = SKBitmap.Decode(codec, codec.Info.WithColorType(SKColorType.Rgba8888));
        var pixels = MemoryMarshal.Cast<byte, Color32>(bitmap.GetPixelSpan()).ToArray();
        return new()
        {
            Texture = new(bitmap.Width, bitmap.Height, pixels) { Repeats = false, HasMipmaps = false },
        };
    }
}
