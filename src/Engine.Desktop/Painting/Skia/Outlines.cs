using Engine.Ui;
using SkiaSharp;

namespace Engine.Desktop.Painting;

/// <summary>Skia's paths for the canvas's shapes, y down.</summary>
internal static class Outlines
{
    public const int SectorSteps = 720;

    /// <summary>A rectangle with rounded and cut corners, moved inwards so that its edge stays parallel.</summary>
    public static SKPath Plate(Vector4 corners, Vector2 size, float inset)
    {
        var box = SKRect.Inflate(SKRect.Create(size.X, size.Y), -inset, -inset);
        ReadOnlySpan<Vector2> points =
        [
            new(box.Left, box.Top),
            new(box.Right, box.Top),
            new(box.Right, box.Bottom),
            new(box.Left, box.Bottom),
        ];
        ReadOnlySpan<Vector2> headings = [new(0, -1), new(1, 0), new(0, 1), new(-1, 0)];
        using var path = new SKPathBuilder();
        for (var i = 0; i < 4; i++)
        {
            var isCut = corners[i] < 0;
            var reach = Math.Max(0, Math.Abs(corners[i]) - inset * (isCut ? 2 - MathF.Sqrt(2) : 1));
            var (from, to) = (points[i] - headings[i] * reach, points[i] + headings[(i + 1) % 4] * reach);
            if (i == 0)
            {
                path.MoveTo(from.X, from.Y);
            }
            else
            {
                path.LineTo(from.X, from.Y);
            }

            if (isCut || reach == 0)
            {
                path.LineTo(to.X, to.Y);
            }
            else
            {
                path.ConicTo(points[i].X, points[i].Y, to.X, to.Y, MathF.Sqrt(0.5f));
            }
        }

        path.Close();
        return path.Detach();
    }

    /// <summary>A slice of the unit circle, clockwise from the top.</summary>
    public static SKPath Sector(int steps)
    {
        using var path = new SKPathBuilder();
        path.MoveTo(0, 0);
        path.ArcTo(new SKRect(-1, -1, 1, 1), -90, 360f * steps / SectorSteps, forceMoveTo: false);
        path.Close();
        return path.Detach();
    }

    /// <summary>Data that cannot be read is reported and gives an empty path, so that the rest of the screen is painted.</summary>
    public static SKPath Parse(string data)
    {
        if (SKPath.ParseSvgPathData(data) is not { } path)
        {
            Application.Current.Log.Error($"A vector sprite's path data cannot be read and is left out: \"{data}\"");
            return new SKPath();
        }

        path.FillType = SKPathFillType.EvenOdd;
        return path;
    }

    public static SKPath Silhouette(VectorSprite sprite) =>
        Parse(
            string.Join(' ', sprite.Paths.Where(static path => path.StrokeWidth == 0).Select(static path => path.Data))
        );

    public static SKPath Triangles(ReadOnlySpan<SKPoint> corners)
    {
        using var path = new SKPathBuilder();
        for (; corners.Length >= 3; corners = corners[3..])
        {
            path.AddPoly(corners[..3], close: true);
        }

        return path.Detach();
    }
}
