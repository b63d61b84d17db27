using System.Runtime.InteropServices;
using Engine.Mathematics;
using Engine.Ui;
using SkiaSharp;

namespace Engine.Desktop.Painting;

/// <summary>
/// A gradient as a small dithered picture. Skia copies from one some fifteen times as fast as it works out its own
/// gradients, and those show bands in dark panels.
/// </summary>
/// <param name="Size">Of the picture; along a strip, one texel for each pixel of the screen.</param>
/// <param name="Texel">In the units of the rectangle.</param>
/// <param name="Along">The direction of a gradient that is repeated from a strip; null if it is stretched.</param>
internal readonly record struct GradientImage(Brush Brush, Vector2 Size, Vector2 Texel, Axis? Along)
{
    private const int StripWidth = 16;
    private const int LongestStrip = 8192;
    private const int LargestStretched = 256;

    /// <summary>Texels beyond each edge, where a smoothed outline reaches.</summary>
    private const int Margin = 2;

    private static ReadOnlySpan<byte> Dither => [0, 8, 2, 10, 12, 4, 14, 6, 3, 11, 1, 9, 15, 7, 13, 5];

    public static GradientImage For(in Brush brush, Vector2 size, float pixelsPerUnit)
    {
        var pixels = Vector2.Clamp(Vector2.Round(size * pixelsPerUnit), Vector2.One, new Vector2(LongestStrip));
        Axis? along =
            brush.IsRadial ? null
            : brush.Start.X == brush.End.X ? Axis.Vertical
            : brush.Start.Y == brush.End.Y ? Axis.Horizontal
            : null;
        if ((int?)along is { } index)
        {
            var strip = new Vector2(StripWidth - 2 * Margin).WithElement(index, pixels[index]);
            return new GradientImage(brush, strip, new Vector2(size[index] / pixels[index]), along);
        }

        pixels = Vector2.Min(pixels, new Vector2(LargestStretched));
        return new GradientImage(brush, pixels, size / pixels, null);
    }

    public SKShader ToShader()
    {
        var (width, height) = ((int)Size.X + 2 * Margin, (int)Size.Y + 2 * Margin);
        using var bitmap = new SKBitmap(new SKImageInfo(width, height, SKColorType.Bgra8888, SKAlphaType.Premul));
        var texels = MemoryMarshal.Cast<byte, uint>(bitmap.GetPixelSpan());
        var (from, to) = (Premultiplied(Brush.From), Premultiplied(Brush.To));
        for (var i = 0; i < texels.Length; i++)
        {
            var (y, x) = Math.DivRem(i, width);
            var place = new Vector2(x - Margin + 0.5f, Size.Y - (y - Margin + 0.5f)) / Size;
            var color = Vector4.Lerp(from, to, Progress(place)) + new Vector4((Dither[y % 4 * 4 + x % 4] + 0.5f) / 16);
            texels[i] = (uint)color.W << 24 | (uint)color.X << 16 | (uint)color.Y << 8 | (uint)color.Z;
        }

        bitmap.SetImmutable();
        var (tiling, filter) = Along is null
            ? (SKShaderTileMode.Clamp, SKFilterMode.Linear)
            : (SKShaderTileMode.Repeat, SKFilterMode.Nearest);
        var toUnits = SKMatrix.CreateScaleTranslation(Texel.X, Texel.Y, -Margin * Texel.X, -Margin * Texel.Y);
        using var image = SKImage.FromBitmap(bitmap);
        return image.ToShader(tiling, tiling, new SKSamplingOptions(filter), toUnits);
    }

    private static Vector4 Premultiplied(Color color) =>
        Vector4.Clamp(color.WithAlpha(1).ToVector(), Vector4.Zero, Vector4.One)
        * Scalars.Clamp01(color.A)
        * byte.MaxValue;

    private float Progress(Vector2 place)
    {
        var (way, offset) = (Brush.End - Brush.Start, place - Brush.Start);
        return way == Vector2.Zero
            ? 1
            : Scalars.Clamp01(
                Brush.IsRadial ? offset.Length() / way.Length() : Vector2.Dot(offset, way) / way.LengthSquared()
            );
    }
}
