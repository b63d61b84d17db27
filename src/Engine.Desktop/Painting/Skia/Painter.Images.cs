/*
 * Paints images, textures and triangle meshes onto the current canvas, with y pointing down from
 * the rectangle's upper left corner. PaintImage first clips to the filled part, then chooses by
 * the kind of sprite; pictures end in PaintTexture, which meshes bypass. Parsed paths, converted
 * textures and tint filters are costly to make and come from caches. An object taken from a cache
 * is good only until the next request, which may empty it.
 */
using Engine.Mathematics;
using Engine.Rendering;
using Engine.Scenes;
using Engine.Ui;
using SkiaSharp;

namespace Engine.Desktop.Painting;

internal sealed partial class Painter
{
    private static readonly SKSamplingOptions Smooth = new(SKFilterMode.Linear, SKMipmapMode.Nearest);

    private readonly NativeCache<string, SKPath> _vectors = new(1024, Outlines.Parse);
    /// <summary>
    /// The version is part of the key, so a texture whose version changes is converted again. The
    /// old picture stays until the cache is emptied.
    /// </summary>
    private readonly NativeCache<(Texture Texture, int Version), SKImage> _pictures = new(
        128,
        key => ToImage(key.Texture)
    );
    private readonly NativeCache<Color32, SKColorFilter> _tints = new(
        256,
        tint => SKColorFilter.CreateBlendMode(ToSkia(tint), SKBlendMode.Modulate)
    );

    /// <summary>
    /// Turns straight RGBA into premultiplied BGRA once, the format that the layers have too.
    /// </summary>
    private static unsafe SKImage ToImage(Texture texture)
    {
        var format = new SKImageInfo(texture.Width, texture.Height, SKColorType.Rgba8888, SKAlphaType.Unpremul);
        using var premultiplied = new SKBitmap(
            format.WithColorType(SKColorType.Bgra8888).WithAlphaType(SKAlphaType.Premul)
        );
        fixed (Color32* pixels = texture.Pixels)
        {
            // The pixmap only points at the pinned array, so it must not outlive this block.
            using var straight = new SKPixmap(format, (nint)pixels);
            straight.ReadPixels(premultiplied.Info, premultiplied.GetPixels(), premultiplied.RowBytes);
        }

        // An immutable bitmap lets the image share its pixels instead of copying them.
        premultiplied.SetImmutable();
        return SKImage.FromBitmap(premultiplied);
    }

    private void PaintImage(Image image)
    {
        if (image.FillAmount < 1)
        {
            ClipToFill(image);
        }

        switch (image.Sprite.OrNull())
        {
            case Shape shape:
                PaintShape(shape);
                break;
            case VectorSprite sprite:
                // The canvas stays moved and scaled afterwards, so path data and stroke widths are
                // both in units of the grid.
                EnterGrid(sprite);
                foreach (var path in sprite.Paths)
                {
                    _canvas.DrawPath(_vectors[path.Data], Stroked(Solid(path.Color * _tint), path.StrokeWidth));
                }

                break;
            case PictureSprite sprite:
                PaintTexture(sprite.Texture, new Rect(0, 0, 1, 1), image.PreserveAspect ? Fitted(sprite.Size) : Whole);
                break;
            default:
                _canvas.DrawRect(Whole, Solid(_tint));
                break;
        }
    }

    private SKRect Fitted(Vector2 size) => Whole.AspectFit(new SKSize(size.X, size.Y));

    /// <summary>
    /// One scale serves both axes because the fit keeps the proportions: a 24 by 24 grid in 100 by
    /// 50 becomes 50 by 50 at left 25, scaled by about 2.08.
    /// </summary>
    private void EnterGrid(VectorSprite sprite)
    {
        var place = Fitted(sprite.Grid);
        _canvas.Translate(place.Left, place.Top);
        _canvas.Scale(place.Width / sprite.Grid.X);
    }

    private void ClipToFill(Image image)
    {
        // What a sprite draws beyond its rectangle stays visible, except on the side where the
        // fill ends.
        var reach = image.Sprite?.Reach ?? 0;
        var shown = SKRect.Inflate(Whole, reach, reach);
        var filled = _size * image.FillAmount;
        // Of a width of 200 filled by a quarter, 0 to 50 is shown, or 150 to 200 when reversed.
        // Vertical fill rises from the bottom, so it moves the top edge.
        switch (image.FillMethod, image.IsFillReversed)
        {
            case (FillMethod.Horizontal, false):
                shown.Right = filled.X;
                break;
            case (FillMethod.Horizontal, true):
                shown.Left = _size.X - filled.X;
                break;
            case (FillMethod.Vertical, false):
                shown.Top = _size.Y - filled.Y;
                break;
            case (FillMethod.Vertical, true):
                shown.Bottom = filled.Y;
                break;
            default:
                // The full diagonal reaches past every corner from the centre.
                var radius = _size.Length() + reach;
                // Scales the unit sector and moves it to the centre; a negative x scale mirrors it
                // to run anticlockwise.
                SetMatrix(
                    new Matrix3x2(image.IsFillReversed ? -radius : radius, 0, 0, radius, _size.X / 2, _size.Y / 2)
                        * _matrix
                );
                // The fraction is cut down to whole steps, so few distinct sectors are needed:
                // 0.25 gives step 180 of 720, a quarter turn.
                _canvas.ClipPath(_sectors[(int)(image.FillAmount * Outlines.SectorSteps)], antialias: true);
                // The clip keeps its place on the screen, so the matrix can go back for the
                // drawing that follows.
                SetMatrix(_matrix);
                break;
        }

        _canvas.ClipRect(shown);
    }

    private void PaintTexture(Texture texture, Rect crop, SKRect place)
    {
        if (texture.IsDestroyed || texture.Pixels.Length == 0)
        {
            return;
        }

        // The crop counts from the bottom and the picture from the top: Y 0.5 with height 0.5
        // starts at row 0, the upper half.
        var source = SKRect.Create(
            crop.X * texture.Width,
            (1 - crop.Max.Y) * texture.Height,
            crop.Width * texture.Width,
            crop.Height * texture.Height
        );
        // Opacity goes into the paint and only the opaque tint into the filter, so a fade does not
        // ask for a new filter at each step.
        var paint = Solid(Color.White.WithAlpha(_tint.A));
        paint.ColorFilter = _tint.WithAlpha(1) == Color.White ? null : _tints[_tint.WithAlpha(1)];
        _canvas.DrawImage(_pictures[(texture, texture.Version)], source, place, Smooth, paint);
    }

    private void PaintMesh(MeshGraphic mesh)
    {
        var (vertices, rect) = (mesh.Triangles, mesh.RectTransform.Rect);
        // Makes positions relative to the rectangle's upper left corner and turns y down.
        var points = vertices
            .Select(vertex => new SKPoint(vertex.Position.X - rect.X, rect.Max.Y - vertex.Position.Y))
            .ToArray();
        if (mesh.Texture is { IsDestroyed: false, Pixels.Length: > 0 } texture)
        {
            var size = new Vector2(texture.Width, texture.Height);
            var places = vertices
                .Select(vertex => new SKPoint(vertex.Uv.X * size.X, (1 - vertex.Uv.Y) * size.Y))
                .ToArray();
            // Modulate multiplies these colours with the texture, so tint and opacity travel in
            // the vertices.
            var colors = vertices.Select(vertex => ToSkia(vertex.Color * _tint)).ToArray();
            using var triangles = SKVertices.CreateCopy(SKVertexMode.Triangles, points, places, colors);
            using var picture = _pictures[(texture, texture.Version)]
                .ToShader(SKShaderTileMode.Clamp, SKShaderTileMode.Clamp, Smooth);
            using var paint = new SKPaint { Shader = picture, IsAntialias = true };
            _canvas.DrawVertices(triangles, SKBlendMode.Modulate, paint);
        }
        else if (vertices.Exists(vertex => vertex.Color != vertices[0].Color))
        {
            var colors = vertices.Select(vertex => ToSkia(vertex.Color * _tint)).ToArray();
            using var triangles = SKVertices.CreateCopy(SKVertexMode.Triangles, points, colors);
            // Dst takes the vertex colours alone, and the paint's white does not show.
            _canvas.DrawVertices(triangles, SKBlendMode.Dst, Solid(Color.White));
        }
        else if (points.Length > 0)
        {
            // Skia smooths the edges of paths only.
            using var path = Outlines.Triangles(points);
            // All vertices have the same colour here, so the first speaks for them.
            _canvas.DrawPath(path, Solid(vertices[0].Color * _tint));
        }
    }
}
