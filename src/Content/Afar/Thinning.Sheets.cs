using Engine.Mathematics;

namespace Content.Afar;

/// <summary>What keeps solids true to their outlines: letters, frames and panels are mostly flat, so means would hide a loss.</summary>
internal sealed partial class Thinning
{
    /// <summary>The widest edge that may always be rounded off by a face of its own, in millimetres.</summary>
    private const float Bevel = 11;

    /// <summary>Of the cosine between two faces that meet in an edge which shows.</summary>
    private const float Sharp = 0.8f;

    /// <summary>For each point, how far from it may lie what it has taken the place of.</summary>
    private readonly float[] _drifts;

    private bool MayReplace(int kept, int lost, double deviation) =>
        DriftOf(kept, lost) <= 2 * deviation
        && !AreBackToBack(kept, lost)
        && (
            _sheetsAt![lost].IsSubsetOf(_sheetsAt[kept])
            || Vector3.Distance(_points[kept], _points[lost]) < Math.Max(Bevel, 2 * deviation)
        );

    /// <summary>Whether the edge between them is the thickness of a plate, which would sink into what it lies on.</summary>
    private bool AreBackToBack(int kept, int lost)
    {
        foreach (var triangle in _trianglesAt[kept])
        foreach (var other in _trianglesAt[lost])
        {
            if (Vector3.Dot(AreaOf(triangle).Normalized, AreaOf(other).Normalized) < -0.7f)
            {
                return true;
            }
        }

        return false;
    }

    /// <summary>How far from the surface, or from an edge that shows, the lost point would lie.</summary>
    private float DriftOf(int kept, int lost)
    {
        var (point, place) = (_points[lost], _points[kept]);
        var (surface, edges) = (float.MaxValue, 0f);
        foreach (var triangle in _trianglesAt[lost])
        {
            var second = After(triangle, lost);
            var third = After(triangle, second);
            surface = Math.Min(surface, DistanceFrom(point, place, _points[second], _points[third]));
            foreach (var neighbour in (ReadOnlySpan<int>)[second, third])
            {
                if (neighbour != kept && IsSharp(triangle, lost, neighbour))
                {
                    edges = Math.Max(edges, DistanceFrom(point, place, _points[neighbour]));
                }
            }
        }

        return _drifts[lost] + Math.Max(surface, edges);
    }

    private bool IsSharp(int triangle, int one, int other)
    {
        foreach (var second in _trianglesAt[one])
        {
            if (second != triangle && SlotOf(second, other) >= 0)
            {
                return Vector3.Dot(AreaOf(triangle).Normalized, AreaOf(second).Normalized) < Sharp;
            }
        }

        return true;
    }

    private static float DistanceFrom(Vector3 point, Vector3 start, Vector3 end)
    {
        var way = end - start;
        var share = Vector3.Dot(point - start, way) / Math.Max(way.LengthSquared(), 1e-6f);
        return Vector3.Distance(point, start + Math.Clamp(share, 0, 1) * way);
    }

    private static float DistanceFrom(Vector3 point, Vector3 a, Vector3 b, Vector3 c)
    {
        var normal = Vector3.Cross(b - a, c - a);
        var isAbove =
            normal.LengthSquared() > 1e-6f
            && Vector3.Dot(Vector3.Cross(b - a, point - a), normal) >= 0
            && Vector3.Dot(Vector3.Cross(c - b, point - b), normal) >= 0
            && Vector3.Dot(Vector3.Cross(a - c, point - c), normal) >= 0;
        return isAbove
            ? Math.Abs(Vector3.Dot(point - a, normal.Normalized))
            : Math.Min(DistanceFrom(point, a, b), Math.Min(DistanceFrom(point, b, c), DistanceFrom(point, c, a)));
    }
}
