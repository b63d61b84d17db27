/*
 * Keeps one bitmap of painted graphics and renews only its damaged tiles. The owner fills Items in
 * drawing order and adds to Damage, then calls Paint, which turns the damage into rectangles,
 * erases them and paints again the items that touch them. Small damage is painted straight into
 * the bitmap; large damage is recorded once and played back by several threads. Covered and
 * Repainted hold the results until a later Paint replaces them.
 */
using Engine.Ui;
using SkiaSharp;

namespace Engine.Desktop.Painting;

/// <summary>A picture of the screen's size that holds some of the graphics, and is painted only where they change.</summary>
internal sealed class Layer(int width, int height) : IDisposable
{
    /// <summary>Below this many pixels, waking other cores takes longer than painting.</summary>
    private const int ParallelFrom = 400_000;

    private static readonly int Bands = Math.Clamp(Environment.ProcessorCount, 1, 8);

    private readonly TileSet _coverage = new(width, height);
    private SKCanvas? _canvas;

    /// <summary>Null until something is painted. Opacity is multiplied in.</summary>
    public SKBitmap? Pixels { get; private set; }

    public List<ShownGraphic> Items { get; } = [];
    public List<Insert> InsertsAbove { get; } = [];
    public TileSet Damage { get; } = new(width, height);

    /// <summary>Where it has anything to show.</summary>
    public List<SKRectI> Covered { get; } = [];

    /// <summary>What the last <see cref="Paint"/> changed.</summary>
    public List<SKRectI> Repainted { get; } = [];

    /// <summary>Paints what is damaged, and tells how many pixels that were.</summary>
    public long Paint(Painter painter, GraphicList list)
    {
        // This also empties Damage, so the next round starts clean. Without damage, Covered stays
        // as it was.
        Damage.TakeInto(Repainted);
        if (Repainted.Count == 0)
        {
            return 0;
        }

        // Coverage is gathered from all items, not just the damaged ones, since Covered describes
        // the whole layer.
        foreach (var item in Items)
        {
            _coverage.Add(item.Bounds);
        }

        _coverage.TakeInto(Covered);
        var area = 0L;
        foreach (var rectangle in Repainted)
        {
            area += rectangle.Width * rectangle.Height;
        }

        Pixels ??= new SKBitmap(new SKImageInfo(width, height, SKColorType.Bgra8888, SKAlphaType.Premul));
        if (area < ParallelFrom)
        {
            PaintDamage(_canvas ??= new SKCanvas(Pixels), painter, list);
        }
        else
        {
            PaintInBands(painter, list);
        }

        return area;
    }

    public void Dispose()
    {
        _canvas?.Dispose();
        Pixels?.Dispose();
    }

    private void PaintInBands(Painter painter, GraphicList list)
    {
        // The painter works on this thread alone; the bands share only the finished recording.
        using var recorder = new SKPictureRecorder();
        PaintDamage(recorder.BeginRecording(SKRect.Create(width, height)), painter, list);
        using var recording = recorder.EndRecording();
        // TileSet finds its rectangles row by row from the top, so the first has the smallest Top,
        // while the largest Bottom may be anywhere.
        var (top, bottom) = (Repainted[0].Top, Repainted.Max(static rectangle => rectangle.Bottom));
        Parallel.For(
            0,
            Bands,
            band =>
            {
                using var canvas = new SKCanvas(Pixels);
                // Integer edges make the bands meet without overlap: from 0 to 1080 in 8 bands,
                // band 1 covers rows 135 to 270.
                canvas.ClipRect(
                    new SKRect(0, top + (bottom - top) * band / Bands, width, top + (bottom - top) * (band + 1) / Bands)
                );
                recording.Playback(canvas);
            }
        );
    }

    private void PaintDamage(SKCanvas canvas, Painter painter, GraphicList list)
    {
        foreach (var rectangle in Repainted)
        {
            // Item bounds count from the bottom: at height 1080, a rectangle whose Bottom is 160
            // starts at Y 920.
            var damage = new Mathematics.Rect(
                rectangle.Left,
                height - rectangle.Bottom,
                rectangle.Width,
                rectangle.Height
            );
            canvas.Save();
            canvas.ClipRect(rectangle);
            // The clip limits this to the rectangle. Without it, translucent items would build up
            // over their former pixels.
            canvas.Clear();
            foreach (var item in Items)
            {
                if (item.Bounds.Overlaps(damage))
                {
                    painter.Paint(canvas, item, list.Stencils, height);
                }
            }

            canvas.Restore();
        }
    }
}
