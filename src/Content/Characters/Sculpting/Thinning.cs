using Engine.Mathematics;

namespace Content.Characters;

/// <summary>Takes triangles out of a closed mesh by shrinking, again and again, the edge whose loss shows least.</summary>
internal sealed class Thinning
{
    /// <summary>A slight pull to where each vertex began keeps triangles even, which skin needs to bend well.</summary>
    private const double Evenness = 0.003;

    private readonly List<Vector3> _points;
    private readonly List<int> _corners;
    private readonly Quadric[] _errors;
    private readonly List<int>[] _trianglesAt;
    private readonly int[] _changes;
    private readonly PriorityQueue<(int Kept, int Lost, int Changes), double> _edges = new();

    /// <param name="net">Its points are moved.</param>
    /// <param name="care">How much an error counts at each place.</param>
    public Thinning(SurfaceNet net, Func<Vector3, float> care)
    {
        (_points, _corners) = (net.Points, net.Corners);
        (_errors, _changes) = (new Quadric[_points.Count], new int[_points.Count]);
        _trianglesAt = [.. _points.Select(_ => new List<int>(8))];
        for (var corner = 0; corner < _corners.Count; corner++)
        {
            var (vertex, area) = (_corners[corner], AreaOf(corner / 3));
            var (point, weight) = (_points[vertex], (area.Length() + 1e-3) * care(_points[vertex]));
            _errors[vertex] +=
                Quadric.OfPlane(point, area.Normalized, weight) + Quadric.OfPoint(point, weight * Evenness);
            _trianglesAt[vertex].Add(corner / 3);
        }

        for (var corner = 0; corner < _corners.Count; corner++)
        {
            var (from, to) = (_corners[corner], After(corner / 3, _corners[corner]));
            if (from < to)
            {
                Offer(from, to);
            }
        }
    }

    /// <summary>What is left with so many triangles: their corners, three by three, as indices of the net's points.</summary>
    public int[] DownTo(int triangles)
    {
        for (var left = _corners.Count / 3; left > triangles && _edges.TryDequeue(out var edge, out _); )
        {
            var (kept, lost, changes) = edge;
            if (changes != _changes[kept] + _changes[lost])
            {
                continue;
            }

            var place = (_errors[kept] + _errors[lost]).Least().Point;
            if (SharedNeighbours(kept, lost) <= 2 && !Folds(kept, lost, place) && !Folds(lost, kept, place))
            {
                left -= Merge(kept, lost, place);
            }
        }

        return [.. _trianglesAt.SelectMany(at => at).Distinct().Order().SelectMany(at => _corners.GetRange(3 * at, 3))];
    }

    private void Offer(int kept, int lost) =>
        _edges.Enqueue((kept, lost, _changes[kept] + _changes[lost]), (_errors[kept] + _errors[lost]).Least().Error);

    private int Merge(int kept, int lost, Vector3 place)
    {
        var removed = 0;
        foreach (var triangle in _trianglesAt[lost])
        {
            if (SlotOf(triangle, kept) < 0)
            {
                _corners[3 * triangle + SlotOf(triangle, lost)] = kept;
                _trianglesAt[kept].Add(triangle);
                continue;
            }

            var second = After(triangle, lost);
            _trianglesAt[second].Remove(triangle);
            _trianglesAt[After(triangle, second)].Remove(triangle);
            removed++;
        }

        _trianglesAt[lost].Clear();
        (_points[kept], _errors[kept]) = (place, _errors[kept] + _errors[lost]);
        _changes[kept]++;
        _changes[lost]++;
        foreach (var triangle in _trianglesAt[kept])
        {
            Offer(kept, After(triangle, kept));
        }

        return removed;
    }

    private int SharedNeighbours(int one, int other)
    {
        var shared = 0;
        foreach (var own in _trianglesAt[one])
        foreach (var others in _trianglesAt[other])
        {
            shared += After(own, one) == After(others, other) ? 1 : 0;
        }

        return shared;
    }

    private bool Folds(int moved, int partner, Vector3 place)
    {
        foreach (var triangle in _trianglesAt[moved])
        {
            var second = After(triangle, moved);
            var third = After(triangle, second);
            var area = Vector3.Cross(_points[second] - place, _points[third] - place);
            if (
                second != partner
                && third != partner
                && Vector3.Dot(area.Normalized, AreaOf(triangle).Normalized) < 0.2f
            )
            {
                return true;
            }
        }

        return false;
    }

    private int SlotOf(int triangle, int vertex) =>
        _corners[3 * triangle] == vertex ? 0
        : _corners[3 * triangle + 1] == vertex ? 1
        : _corners[3 * triangle + 2] == vertex ? 2
        : -1;

    private int After(int triangle, int vertex) => _corners[3 * triangle + (SlotOf(triangle, vertex) + 1) % 3];

    private Vector3 AreaOf(int triangle)
    {
        var first = _points[_corners[3 * triangle]];
        return Vector3.Cross(_points[_corners[3 * triangle + 1]] - first, _points[_corners[3 * triangle + 2]] - first);
    }
}
