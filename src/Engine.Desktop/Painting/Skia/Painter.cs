/*
 * Draws one UI graphic at a time onto a Skia canvas, turning y from up to down on the way. Paint
 * clips to the graphic's rectangle, then to its chain of stencils, and then hands the graphic to
 * the method for its kind. Enter sets _matrix and _size, on which Clip and Whole rely, so it has
 * to run before them. Solid and Soft hand out the same SKPaint, so what they return holds only
 * until the next such call.
 */
using Engine.Mathematics;
using Engine.Rendering;
using Engine.Ui;
using SkiaSharp;

namespace Engine.Desktop.Painting;

/// <summary>Paints graphics with Skia, each in a space that counts from its rectangle's upper left, y down.</summary>
internal sealed partial class Painter : IDisposable
{
    private readonly SKPaint _paint = new();
    private readonly NativeCache<float, SKMaskFilter> _blurs = new(
        64,
        sigma => SKMaskFilter.CreateBlur(SKBlurStyle.Normal, sigma)
    );
    private readonly NativeCache<int, SKPath> _sectors = new(1440, Outlines.Sector);
    private SKCanvas _canvas = null!;
    private Matrix3x2 _matrix;
    private Vector2 _size;
    private Color _tint;

    public void Paint(SKCanvas canvas, in ShownGraphic item, ReadOnlySpan<Stencil> stencils, int screenHeight)
    {
        _canvas = canvas;
        _tint = (item.Graphic.Color * item.Graphic.RenderedColor).WithAlpha(Math.Min(1, item.Opacity));
        canvas.Save();
        // Clip counts y from the bottom of the screen and Skia from the top: on a screen 600 high,
        // a clip from y 100 to 300 gets its top at 600 - 300 = 300.
        canvas.ClipRect(SKRect.Create(item.Clip.X, screenHeight - item.Clip.Max.Y, item.Clip.Width, item.Clip.Height));
        // Skia keeps a clip in canvas pixels, so the matrix set for the next stencil does not move
        // the earlier ones, and what remains is the area that passes the whole chain. A negative
        // index ends it.
        for (var index = item.Stencil; index >= 0; index = stencils[index].Outer)
        {
            Enter(stencils[index].Area, stencils[index].ToScreen, screenHeight, snaps: true);
            Clip(stencils[index]);
        }

        // Has to follow the stencils, since each of them overwrites _matrix and _size.
        Enter(item.Graphic.RectTransform.Rect, item.ToScreen, screenHeight, snaps: item.Graphic is Image or RawImage);
        // An image with nothing filled or without area, and a raw image without a texture, match
        // no case and draw nothing.
        switch (item.Graphic)
        {
            case Text text:
                PaintText(text);
                break;
            case Image { FillAmount: > 0 } image when _size is { X: > 0, Y: > 0 }:
                PaintImage(image);
                break;
            case RawImage { Texture: { } texture } image:
                PaintTexture(texture, image.Crop, Whole);
                break;
            case MeshGraphic mesh:
                PaintMesh(mesh);
                break;
        }

        canvas.Restore();
    }

    public void Dispose()
    {
        IDisposable[] owned =
        [
            _paint,
            _blurs,
            _sectors,
            _plates,
            _gradients,
            _vectors,
            _pictures,
            _tints,
            _fonts,
            _blobs,
        ];
        Array.ForEach(owned, static each => each.Dispose());
    }

    private SKRect Whole => SKRect.Create(_size.X, _size.Y);

    private static SKColor ToSkia(Color32 color) => new(color.R, color.G, color.B, color.A);

    /// <summary>Upright edges are put on whole pixels, where they are sharp; a hairline keeps one pixel.</summary>
    private void Enter(Rect rect, in Matrix3x2 toScreen, int screenHeight, bool snaps)
    {
        // Row vectors go through from left to right: out of the y-down space into the rectangle's,
        // to the screen, then y is turned again. With rect.X -50, rect.Max.Y 20, a shift of (100,
        // 100) and a height of 600, the origin goes to (-50, 20), (50, 120) and at last (50, 480).
        _matrix =
            new Matrix3x2(1, 0, 0, -1, rect.X, rect.Max.Y) * toScreen * new Matrix3x2(1, 0, 0, -1, 0, screenHeight);
        _size = rect.Size;
        if (snaps && !rect.IsEmpty && _matrix is { M12: 0, M21: 0, M11: > 0, M22: > 0 })
        {
            var scale = new Vector2(_matrix.M11, _matrix.M22);
            _matrix.Translation = Vector2.Round(_matrix.Translation);
            // The size is rounded in screen pixels and divided back into local units. At scale
            // 1.5, a width of 10.2 is 15.3 pixels, becomes 15 and so 10; a height of 0.2 is 0.3
            // pixels, is raised to 1 and becomes 0.67.
            _size = Vector2.Max(Vector2.One, Vector2.Round(_size * scale)) / scale;
        }

        SetMatrix(_matrix);
    }

    /// <summary>
    /// Replaces the canvas's matrix instead of adding to it. Skia multiplies column vectors, so M21
    /// and M12 change places.
    /// </summary>
    private void SetMatrix(in Matrix3x2 matrix) =>
        _canvas.SetMatrix(
            new SKMatrix(matrix.M11, matrix.M21, matrix.M31, matrix.M12, matrix.M22, matrix.M32, 0, 0, 1)
        );

    private void Clip(in Stencil stencil)
    {
        var operation = stencil.IsInverted ? SKClipOperation.Difference : SKClipOperation.Intersect;
        if (stencil.Outline is VectorSprite sprite)
        {
            EnterGrid(sprite);
            using var silhouette = Outlines.Silhouette(sprite);
            _canvas.ClipPath(silhouette, operation, antialias: true);
            return;
        }

        // An outline that is not a Shape gets default corners.
        var corners = (stencil.Outline as Shape)?.Corners.Within(_size) ?? default;
        _canvas.ClipPath(_plates[(corners, _size, 0)], operation, antialias: true);
    }

    /// <summary>The one paint, made ready for a plain fill in a colour as it stands.</summary>
    private SKPaint Solid(Color color)
    {
        // Without this, the blur or stroke of the last use would show in the next fill.
        _paint.Reset();
        (_paint.IsAntialias, _paint.Color) = (true, ToSkia(color));
        return _paint;
    }

    /// <summary>
    /// A width of zero leaves the paint filling, since Skia would draw a stroke of width zero as a
    /// hairline.
    /// </summary>
    private static SKPaint Stroked(SKPaint paint, float width)
    {
        (paint.IsStroke, paint.StrokeWidth, paint.StrokeCap, paint.StrokeJoin) = (
            width > 0,
            width,
            SKStrokeCap.Round,
            SKStrokeJoin.Round
        );
        return paint;
    }

    private SKPaint Soft(in Shadow shadow, Color tint)
    {
        const float SigmaPerBlur = 0.4f;
        var paint = Solid(shadow.Color * tint);
        // Blurs are cached by sigma: a blur of 10 gives 4. Without blur there is no filter and the
        // edge stays sharp.
        paint.MaskFilter = shadow.Blur > 0 ? _blurs[shadow.Blur * SigmaPerBlur] : null;
        return paint;
    }
}
