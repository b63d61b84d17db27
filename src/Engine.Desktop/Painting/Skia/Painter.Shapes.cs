/*
 * Paints plates: a shadow outside the outline, then the fill, then the border over its edge.
 * PaintShape snaps the border to screen pixels and, where the clip lies wholly inside, skips
 * shadow, border and corners. PaintPlate draws equal round corners directly and takes other
 * outlines from a cache of paths. Brushed prepares the paint, with a cached shader for gradients.
 */
using Engine.Mathematics;
using Engine.Ui;
using SkiaSharp;

namespace Engine.Desktop.Painting;

internal sealed partial class Painter
{
    private readonly NativeCache<(Vector4 Corners, Vector2 Size, float Inset), SKPath> _plates = new(
        512,
        key => Outlines.Plate(key.Corners, key.Size, key.Inset)
    );

    /// <summary>
    /// The key holds the tinted brush and its size in pixels, so resizing or tinting leads to
    /// another shader.
    /// </summary>
    private readonly NativeCache<GradientImage, SKShader> _gradients = new(256, image => image.ToShader());

    private void PaintShape(Shape shape)
    {
        var corners = shape.Corners.Within(_size);
        // The size of one screen pixel in the shape's units.
        var pixel = 1 / _matrix.X.Length();
        // Rounds to whole pixels but never to none: with pixels of 0.5, a width of 1.3 becomes 1.5
        // and 0.2 becomes 0.5.
        var border = shape.BorderWidth > 0 ? Math.Max(pixel, MathF.Round(shape.BorderWidth / pixel) * pixel) : 0;

        // On a small screen, a thin line would be nothing but rim.
        border = 2 * border < Math.Min(_size.X, _size.Y) ? border : 0;

        // Most repaints lie well inside a large panel, where it has neither edge nor shadow.
        var rim = Math.Max(
            border,
            Math.Max(
                Math.Max(Math.Abs(corners.X), Math.Abs(corners.Y)),
                Math.Max(Math.Abs(corners.Z), Math.Abs(corners.W))
            )
        );
        var isInside = SKRect.Inflate(Whole, -rim, -rim).Contains(_canvas.LocalClipBounds);
        if (!isInside && shape.Shadow.Color.A > 0)
        {
            PaintShadow(shape.Shadow, corners);
        }

        if (!shape.Fill.IsClear)
        {
            // Away from the edges the corners cannot be seen, and zero corners take the quick way
            // through PaintPlate.
            PaintPlate(isInside ? default : corners, inset: 0, Brushed(shape.Fill));
        }

        if (!isInside && border > 0)
        {
            var paint = Brushed(shape.Border);
            (paint.IsStroke, paint.StrokeWidth) = (true, border);
            // A stroke lies half on either side of its path, so moving it in by half keeps its
            // outer edge on the plate's.
            PaintPlate(corners, border / 2, paint);
        }
    }

    private void PaintPlate(Vector4 corners, float inset, SKPaint paint)
    {
        // Negative corners are cut, not round, and need a path even when all are equal.
        if (corners.X >= 0 && corners == new Vector4(corners.X))
        {
            var radius = Math.Max(0, corners.X - inset);
            _canvas.DrawRoundRect(SKRect.Inflate(Whole, -inset, -inset), radius, radius, paint);
        }
        else
        {
            _canvas.DrawPath(_plates[(corners, _size, inset)], paint);
        }
    }

    private void PaintShadow(in Shadow shadow, Vector4 corners)
    {
        _canvas.Save();
        // Keeps the shadow out from under the plate, where a translucent fill would let it show.
        _canvas.ClipPath(_plates[(corners, _size, 0)], SKClipOperation.Difference, antialias: true);

        // Skia blurs a rounded rectangle by its corners alone, and any other outline pixel by pixel.
        var radius = Vector4.Dot(Vector4.Abs(corners), Vector4.One) / 4;
        // The corners' mean size stands for all four: 8, 8, 0 and 0 give 4. The offset counts
        // upwards, hence the sign.
        _canvas.DrawRoundRect(
            SKRect.Create(shadow.Offset.X, -shadow.Offset.Y, _size.X, _size.Y),
            radius,
            radius,
            Soft(shadow, _tint)
        );
        _canvas.Restore();
    }

    private SKPaint Brushed(in Brush brush)
    {
        if (brush.IsSolid)
        {
            return Solid(brush.From * _tint);
        }

        // Opacity stays in the paint, outside the gradient's key, so fading reuses the same
        // shader.
        var (paint, tint) = (Solid(Color.White.WithAlpha(_tint.A)), _tint.WithAlpha(1));
        var tinted = brush with { From = brush.From * tint, To = brush.To * tint };
        paint.Shader = _gradients[GradientImage.For(tinted, _size, _matrix.X.Length())];
        return paint;
    }
}
