namespace Content.Geometry;

/// <summary>Flat shapes for extrusions, sweeps and lofts. Angles are degrees, counter-clockwise from +x.</summary>
internal static class Outlines
{
    /// <summary>Points from a run of numbers: x, y, x, y.</summary>
    public static Vector2[] Of(params float[] coordinates) =>
        [.. coordinates.Chunk(2).Select(pair => new Vector2(pair[0], pair[1]))];

    public static Vector2 Direction(float degrees) => new(float.CosPi(degrees / 180), float.SinPi(degrees / 180));

    public static Vector2[] Circle(float radius, int sides = 16) => Arc(Vector2.Zero, radius, 0, 360, sides)[..^1];

    /// <summary>An arc with both of its ends.</summary>
    public static Vector2[] Arc(Vector2 center, float radius, float from, float to, int steps) =>
        Paths.Sample(steps, way => center + radius * Direction(float.Lerp(from, to, way)));

    public static Vector2[] Rectangle(float width, float height) =>
        Rectangle(-width / 2, -height / 2, width / 2, height / 2);

    public static Vector2[] Rectangle(float left, float bottom, float right, float top) =>
        Of(left, bottom, right, bottom, right, top, left, top);

    /// <summary>An ellipse at squareness 2 that swells towards a rectangle above it.</summary>
    public static Vector2[] Oval(float width, float height, int sides = 16, float squareness = 2) =>
        Array.ConvertAll(
            Circle(1, sides),
            way =>
                Vector2.CopySign(
                    new(MathF.Pow(MathF.Abs(way.X), 2 / squareness), MathF.Pow(MathF.Abs(way.Y), 2 / squareness)),
                    way
                ) * new Vector2(width / 2, height / 2)
        );

    /// <summary>The same polygon with each corner rounded off, starting this far before it.</summary>
    public static Vector2[] Rounded(Vector2[] corners, float reach, int steps = 3) =>
        [
            .. corners.SelectMany(
                (corner, i) =>
                {
                    var from = Towards(corner, corners[(i + corners.Length - 1) % corners.Length], reach);
                    var to = Towards(corner, corners[(i + 1) % corners.Length], reach);
                    return Paths.Sample(
                        steps,
                        t => Vector2.Lerp(Vector2.Lerp(from, corner, t), Vector2.Lerp(corner, to, t), t)
                    );
                }
            ),
        ];

    public static Vector2[] Moved(Vector2[] outline, float x, float y) =>
        Array.ConvertAll(outline, point => point + new Vector2(x, y));

    /// <summary>An outline laid flat at a height, its y running forward: a ring for a loft.</summary>
    public static Vector3[] Lying(Vector2[] outline, float y) =>
        Array.ConvertAll(outline, p => new Vector3(p.X, y, p.Y));

    /// <summary>An outline stood upright at a depth: a ring for a loft.</summary>
    public static Vector3[] Standing(Vector2[] outline, float z) => Array.ConvertAll(outline, p => new Vector3(p, z));

    /// <summary>Moves every edge to its left, which shrinks a counter-clockwise outline.</summary>
    public static Vector2[] Inset(Vector2[] outline, float distance) =>
        [
            .. outline.Select(
                (point, i) =>
                {
                    var before = RightOf(point - outline[(i + outline.Length - 1) % outline.Length]);
                    var after = RightOf(outline[(i + 1) % outline.Length] - point);
                    return point - (before + after) * distance / MathF.Max(0.4f, 1 + Vector2.Dot(before, after));
                }
            ),
        ];

    /// <summary>The enclosed area; negative if the outline runs clockwise.</summary>
    public static float Area(Vector2[] outline) =>
        outline.Zip([.. outline[1..], outline[0]], (a, b) => a.X * b.Y - a.Y * b.X).Sum() / 2;

    /// <summary>The outline running the given way round, without points that repeat the next.</summary>
    public static Vector2[] Wound(Vector2[] outline, bool counterClockwise)
    {
        Vector2[] points = [.. outline.Where((p, i) => Vector2.Distance(p, outline[(i + 1) % outline.Length]) > 1e-6f)];
        if (Area(points) > 0 != counterClockwise)
            Array.Reverse(points);
        return points;
    }

    public static Vector2 RightOf(Vector2 edge) => Vector2.Normalize(new Vector2(edge.Y, -edge.X));

    private static Vector2 Towards(Vector2 from, Vector2 to, float reach) =>
        Vector2.Lerp(from, to, MathF.Min(0.48f, reach / Vector2.Distance(from, to)));
}
