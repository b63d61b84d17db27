using Engine.Mathematics;
using SkiaSharp;

namespace Engine.Desktop.Painting;

/// <summary>A part of the picture, in whole tiles. Its rectangles count from the upper left.</summary>
internal sealed class TileSet(int width, int height)
{
    private const int Size = 16;

    private readonly int _columns = TilesFor(width);
    private readonly bool[] _tiles = new bool[TilesFor(width) * TilesFor(height)];

    /// <summary>Adds pixels that count from the lower left, as the canvas has them.</summary>
    public void Add(Rect pixels)
    {
        pixels = pixels.Intersection(new Rect(0, 0, width, height));
        if (pixels.IsEmpty)
        {
            return;
        }

        var (left, right) = ((int)pixels.X / Size, TilesFor(Math.Min(width, pixels.Max.X)));
        for (var row = (int)(height - pixels.Max.Y) / Size; row < TilesFor(height - pixels.Y); row++)
        {
            _tiles.AsSpan(row * _columns + left, right - left).Fill(true);
        }
    }

    /// <summary>Empties the set into a few rectangles that do not overlap.</summary>
    public void TakeInto(List<SKRectI> rectangles)
    {
        rectangles.Clear();
        for (var start = Array.IndexOf(_tiles, true); start >= 0; start = Array.IndexOf(_tiles, true, start))
        {
            var (top, left) = Math.DivRem(start, _columns);
            var rest = _tiles.AsSpan(start, _columns - left);
            var length = rest.IndexOf(false) is >= 0 and var gap ? gap : rest.Length;
            var bottom = top;
            for (var row = start; row < _tiles.Length && !_tiles.AsSpan(row, length).Contains(false); row += _columns)
            {
                _tiles.AsSpan(row, length).Clear();
                bottom++;
            }

            rectangles.Add(
                new SKRectI(
                    left * Size,
                    top * Size,
                    Math.Min(width, (left + length) * Size),
                    Math.Min(height, bottom * Size)
                )
            );
        }
    }

    private static int TilesFor(float pixels) => (int)MathF.Ceiling(pixels / Size);
}
