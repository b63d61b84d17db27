/*
 * Finds nearest points by projecting onto lines and planes and clamping to their ends. The segment
 * and triangle methods return a pair, with the point on the first shape first, and build on
 * OnSegment and OfSegments. AlongSegmentToBox returns only a share of the way, and expects the
 * segment in the box's own axes.
 */
namespace Engine.Physics;

/// <summary>Where points, segments, boxes and triangles come nearest to each other.</summary>
internal static class ClosestPoints
{
    /// <summary>
    /// Compared with squared lengths, so a segment shorter than about 1e-6 counts as a point.
    /// </summary>
    private const float Tiny = 1e-12f;

    public static Vector3 OnSegment(Vector3 point, Vector3 from, Vector3 to) =>
        from + (to - from) * Share(Vector3.Dot(point - from, to - from), Vector3.DistanceSquared(from, to));

    public static (Vector3, Vector3) OfSegments(Vector3 from, Vector3 to, Vector3 otherFrom, Vector3 otherTo)
    {
        var (way, otherWay) = (to - from, otherTo - otherFrom);
        var across = Vector3.Cross(way, otherWay);
        // The share at which the two endless lines are nearest, clamped to the first segment.
        // Parallel lines give 0, which is as good a start as any, since the two projections below
        // correct it.
        var share = Share(Vector3.Dot(Vector3.Cross(otherFrom - from, otherWay), across), across.LengthSquared());
        var onOther = OnSegment(from + way * share, otherFrom, otherTo);
        return (OnSegment(onOther, from, to), onOther);
    }

    public static Vector3 OnTriangle(Vector3 point, Vector3 a, Vector3 b, Vector3 c) =>
        OfSegmentAndTriangle(point, point, a, b, c).Item2;

    public static (Vector3, Vector3) OfSegmentAndTriangle(Vector3 from, Vector3 to, Vector3 a, Vector3 b, Vector3 c)
    {
        var normal = Vector3.Cross(b - a, c - a);
        // The normal is not of unit length, but only the signs and ratios of these heights count.
        // Heights of 3 and -1 cross the plane at 3 / 4 of the way.
        var (fromHeight, toHeight) = (Vector3.Dot(from - a, normal), Vector3.Dot(to - a, normal));
        var nearest =
            fromHeight * toHeight < 0 ? Vector3.Lerp(from, to, fromHeight / (fromHeight - toHeight))
            : Math.Abs(fromHeight) <= Math.Abs(toHeight) ? from
            : to;

        // If the point nearest to the plane is not over the triangle, an edge is nearest.
        if (normal.LengthSquared() > Tiny && IsOver(nearest))
        {
            return (nearest, nearest - normal * (Vector3.Dot(nearest - a, normal) / normal.LengthSquared()));
        }

        return Nearer(Nearer(OfSegments(from, to, a, b), OfSegments(from, to, b, c)), OfSegments(from, to, c, a));

        bool IsOver(Vector3 point) =>
            Vector3.Dot(Vector3.Cross(b - a, point - a), normal) >= 0
            && Vector3.Dot(Vector3.Cross(c - b, point - b), normal) >= 0
            && Vector3.Dot(Vector3.Cross(a - c, point - c), normal) >= 0;
    }

    /// <summary>The share of <paramref name="way"/> at which a segment is nearest to a box around zero.</summary>
    public static float AlongSegmentToBox(Vector3 start, Vector3 way, Vector3 halfSize)
    {
        // The slope of the squared distance rises, in straight pieces that bend where a face's plane is crossed.
        var (low, lowSlope) = (0f, Slope(0));
        if (lowSlope >= 0)
        {
            return 0;
        }

        var (high, highSlope) = (1f, Slope(1));
        if (highSlope <= 0)
        {
            return 1;
        }

        var (near, far) = ((-halfSize - start) / way, (halfSize - start) / way);
        foreach (var bend in (ReadOnlySpan<float>)[near.X, near.Y, near.Z, far.X, far.Y, far.Z])
        {
            // A way without a part along some axis gives infinity or NaN here, and both fail this
            // test.
            if (bend > low && bend < high)
            {
                var slope = Slope(bend);
                (low, lowSlope, high, highSlope) =
                    slope < 0 ? (bend, slope, high, highSlope) : (low, lowSlope, bend, slope);
            }
        }

        // No bend is left between the two, so the slope is a straight line there and its zero is
        // exact. Slopes of -2 and 6 give a quarter of the way from low to high. The low slope is
        // below 0 and the high one is not, so the divisor is never 0.
        return float.Lerp(low, high, lowSlope / (lowSlope - highSlope));

        float Slope(float share)
        {
            var point = start + way * share;
            // Half the true slope, which has the same sign and the same zero.
            return Vector3.Dot(way, point - Vector3.ClampNative(point, -halfSize, halfSize));
        }
    }

    private static float Share(float part, float whole) => whole > Tiny ? Math.Clamp(part / whole, 0, 1) : 0;

    private static (Vector3, Vector3) Nearer((Vector3 A, Vector3 B) one, (Vector3 A, Vector3 B) other) =>
        Vector3.DistanceSquared(one.A, one.B) <= Vector3.DistanceSquared(other.A, other.B) ? one : other;
}
