namespace Content.Geometry;

/// <summary>Runs of points in space.</summary>
internal static class Paths
{
    /// <summary>Points from a run of numbers: x, y, z, x, y, z.</summary>
    public static Vector3[] Through(params float[] coordinates) =>
        [.. coordinates.Chunk(3).Select(point => new Vector3(point))];

    /// <summary>A function at even steps from 0 to 1, both ends included.</summary>
    public static T[] Sample<T>(int steps, Func<float, T> at) =>
        [.. Enumerable.Range(0, steps + 1).Select(step => at(step / (float)steps))];

    /// <summary>The middles of equal shares of a stretch: where to put posts, panels or lamps.</summary>
    public static float[] Spread(float from, float to, int count) =>
        [.. Enumerable.Range(0, count).Select(i => float.Lerp(from, to, (i + 0.5f) / count))];

    /// <summary>A spline through all the points, with this many steps from one to the next.</summary>
    public static Vector3[] Smooth(Vector3[] points, int steps = 4) =>
        Sample(
            (points.Length - 1) * steps,
            way =>
            {
                var along = way * (points.Length - 1);
                var i = Math.Min((int)along, points.Length - 2);
                var (from, to, t) = (points[i], points[i + 1], along - i);
                var leaving = (to - points[Math.Max(i - 1, 0)]) / 2;
                var arriving = (points[Math.Min(i + 2, points.Length - 1)] - from) / 2;
                return Vector3.Lerp(from, to, t * t * (3 - 2 * t)) + t * (1 - t) * (leaving * (1 - t) - arriving * t);
            }
        );
}
