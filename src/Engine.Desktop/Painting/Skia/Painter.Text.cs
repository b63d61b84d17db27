/*
 * Draws laid-out glyphs in three passes: shadow, outline, then faces with their underlines.
 * PaintText splits the faces into stretches of one style, and PaintGlyphs splits what it gets into
 * runs of one font face, collects them in a shared builder and draws them as a single blob. Native
 * calls handle the blob by its bare pointer, so it has to be released by hand.
 */
using System.Runtime.InteropServices;
using Engine.Mathematics;
using Engine.Ui;
using SkiaSharp;

namespace Engine.Desktop.Painting;

internal sealed partial class Painter
{
    private const string Skia = "libSkiaSharp";

    private readonly NativeCache<FontFace, SKFont> _fonts = new(32, Load);
    private readonly SKTextBlobBuilder _blobs = new();

    /// <summary>
    /// The native font holds its own reference to the typeface, so both helpers can be disposed
    /// here. The size is left to PaintGlyphs.
    /// </summary>
    private static SKFont Load(FontFace face)
    {
        using var data = SKData.CreateCopy(face.Data);
        using var typeface = SKTypeface.FromData(data, face.Index);
        return new SKFont(typeface)
        {
            Edging = SKFontEdging.Antialias,
            Hinting = SKFontHinting.None,
            Subpixel = true,
        };
    }

    // The binding would make an object of every run that is drawn.
    [LibraryImport(Skia)]
    private static partial nint sk_textblob_builder_make(nint builder);

    [LibraryImport(Skia)]
    private static partial void sk_canvas_draw_text_blob(nint canvas, nint blob, float x, float y, nint paint);

    [LibraryImport(Skia)]
    private static partial void sk_textblob_unref(nint blob);

    private void PaintText(Text text)
    {
        var glyphs = text.Glyphs;
        // White with the text's opacity: shadow and outline fade along with the text but do not
        // take on its colour.
        var opacity = Color.White.WithAlpha(_tint.A * text.FaceColor.A);
        if (text.Material is { Shadow: { Color.A: > 0 } shadow })
        {
            PaintGlyphs(glyphs, text.ShownFontSize, shadow.Offset with { Y = -shadow.Offset.Y }, Soft(shadow, opacity));
        }

        if (text.Material is { OutlineWidth: > 0 } material)
        {
            // Half of a stroke falls inside the glyph, where the face later covers it, so the
            // width is doubled.
            PaintGlyphs(
                glyphs,
                text.ShownFontSize,
                default,
                Stroked(Solid(material.OutlineColor * opacity), 2 * material.OutlineWidth)
            );
        }

        while (glyphs is [var first, ..])
        {
            var length = 1;
            while (length < glyphs.Length && glyphs[length].Style == first.Style)
            {
                length++;
            }

            // A style without a colour makes the whole product null, and the plain tint is used
            // instead.
            var color = first.Style.Color * text.RenderedColor.WithAlpha(_tint.A) ?? _tint;
            PaintGlyphs(glyphs[..length], text.ShownFontSize, default, Solid(color * text.FaceColor));
            if (first.Style.IsUnderlined)
            {
                Underline(glyphs[..length], text.ShownFontSize);
            }

            glyphs = glyphs[length..];
        }
    }

    /// <summary>
    /// Uses the paint as the face pass just left it, so it must follow that pass directly.
    /// </summary>
    private void Underline(ReadOnlySpan<PlacedGlyph> glyphs, float size)
    {
        // Hard edges keep neighbouring pieces from showing a seam where they meet.
        _paint.IsAntialias = false;
        foreach (var glyph in glyphs)
        {
            // At size 14 the line lies 2 below the glyph's position and is 1 thick, but never
            // thinner than a screen pixel.
            _canvas.DrawRect(
                glyph.Position.X,
                glyph.Position.Y + size / 7,
                glyph.Advance,
                Math.Max(size / 14, 1 / _matrix.Y.Length()),
                _paint
            );
        }
    }

    private void PaintGlyphs(ReadOnlySpan<PlacedGlyph> glyphs, float size, Vector2 offset, SKPaint paint)
    {
        for (int start = 0, end = 0; start < glyphs.Length; start = end)
        {
            while (end < glyphs.Length && glyphs[end].Face == glyphs[start].Face)
            {
                end++;
            }

            var font = _fonts[glyphs[start].Face];
            // The cached font serves texts of all sizes, so its size must be set before the run is
            // allocated.
            font.Size = size;
            var run = _blobs.AllocateRawPositionedRun(font, end - start);
            for (var i = start; i < end; i++)
            {
                run.Glyphs[i - start] = glyphs[i].Id;
                run.Positions[i - start] = new SKPoint(glyphs[i].Position.X, glyphs[i].Position.Y);
            }
        }

        // Making the blob also empties the builder for the next call. Without glyphs it gives
        // null, and nothing is drawn.
        if (sk_textblob_builder_make(_blobs.Handle) is not 0 and var blob)
        {
            sk_canvas_draw_text_blob(_canvas.Handle, blob, offset.X, offset.Y, paint.Handle);
            // Gives up this method's reference; a canvas that is recording holds its own.
            sk_textblob_unref(blob);
        }
    }
}
