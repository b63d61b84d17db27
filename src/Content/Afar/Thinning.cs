using Engine.Mathematics;

namespace Content.Afar;

/// <summary>Takes triangles out of a mesh by shrinking, again and again, the edge whose loss shows least.</summary>
internal sealed partial class Thinning
{
    /// <summary>A slight pull to where each vertex began keeps triangles even, which skin needs to bend well.</summary>
    private const double Evenness = 0.003;

    private readonly List<Vector3> _points;
    private readonly List<int> _corners;
    private readonly Func<Vector3, float> _care;
    private readonly Vector3[] _beginnings;
    private readonly int[] _nearest;
    private readonly HashSet<int>[]? _sheetsAt;
    private readonly Quadric[] _errors;
    private readonly List<int>[] _trianglesAt;
    private readonly int[] _changes;
    private readonly PriorityQueue<(int Kept, int Lost, int Changes), double> _edges = new();

    /// <param name="points">In millimetres; they are moved.</param>
    /// <param name="corners">Three points for each triangle, which become others.</param>
    /// <param name="care">How much an error counts at each place.</param>
    /// <param name="sheets">
    /// If given, points stay where they are: for each corner the sheet of paper, so to speak, that its triangle is glued on
    /// with. A point takes the place of another only if it is on all of its sheets, or very near.
    /// </param>
    public Thinning(
        List<Vector3> points,
        List<int> corners,
        Func<Vector3, float> care,
        IReadOnlyList<int>? sheets = null
    )
    {
        (_points, _corners, _care, _beginnings) = (points, corners, care, [.. points]);
        (_errors, _changes) = (new Quadric[points.Count], new int[points.Count]);
        _drifts = new float[points.Count];
        _nearest = [.. Enumerable.Range(0, points.Count)];
        _trianglesAt = [.. points.Select(_ => new List<int>(8))];
        _sheetsAt = sheets is null ? null : [.. points.Select(_ => new HashSet<int>())];
        for (var corner = 0; corner < _corners.Count; corner++)
        {
            var (vertex, area) = (_corners[corner], AreaOf(corner / 3));
            var (point, weight) = (_points[vertex], (area.Length() + 1e-3) * care(_points[vertex]));
            _errors[vertex] += Quadric.OfPlane(point, area.Normalized, weight);
            _errors[vertex] += Quadric.OfPoint(point, weight * (sheets is null ? Evenness : 0));
            _trianglesAt[vertex].Add(corner / 3);
            _sheetsAt?[vertex].Add(sheets![corner]);
        }

        for (var corner = 0; corner < _corners.Count; corner++)
        {
            if (IsRim(_corners[corner], After(corner / 3, _corners[corner])))
            {
                HoldRim(corner);
            }
        }

        for (var corner = 0; corner < _corners.Count; corner++)
        {
            var (from, to) = (_corners[corner], After(corner / 3, _corners[corner]));
            if (from < to || IsRim(from, to))
            {
                Offer(from, to);
            }
        }
    }

    /// <summary>Answers which triangles are left.</summary>
    /// <param name="triangles">As soon as there are no more, it is done.</param>
    /// <param name="deviation">No point comes to lie farther from the planes that it stands for.</param>
    public int[] DownTo(int triangles, double deviation = double.PositiveInfinity)
    {
        for (var left = _corners.Count / 3; left > triangles && _edges.TryDequeue(out var edge, out _); )
        {
            var (kept, lost, changes) = edge;
            if (changes != _changes[kept] + _changes[lost])
            {
                continue;
            }

            var (place, error) = PlaceOf(kept, lost);
            if (
                (
                    _sheetsAt is null
                        ? error * _care(place) <= deviation * deviation * (_errors[kept] + _errors[lost]).Weight
                        : MayReplace(kept, lost, deviation)
                )
                && SharedNeighbours(kept, lost) <= 2
                && !Folds(kept, lost, place)
                && !Folds(lost, kept, place)
            )
            {
                left -= Merge(kept, lost, place);
            }
        }

        return [.. _trianglesAt.SelectMany(at => at).Distinct().Order()];
    }

    /// <summary>Of the points that have become this one, that which began nearest to where it is now.</summary>
    public int NearestTo(int point) => _nearest[point];

    private bool IsRim(int from, int to) => !_trianglesAt[to].Exists(triangle => After(triangle, to) == from);

    /// <summary>Keeps the edge after a corner, which has a triangle on one side only, from receding.</summary>
    private void HoldRim(int corner)
    {
        var (from, to) = (_corners[corner], After(corner / 3, _corners[corner]));
        var edge = _points[to] - _points[from];
        var outwards = Vector3.Cross(edge, AreaOf(corner / 3)).Normalized;
        var plane = Quadric.OfPlane(_points[from], outwards, edge.LengthSquared());
        _errors[from] += plane;
        _errors[to] += plane;
    }

    private void Offer(int one, int other)
    {
        _edges.Enqueue((one, other, _changes[one] + _changes[other]), PlaceOf(one, other).Error);
        if (_sheetsAt is not null)
        {
            _edges.Enqueue((other, one, _changes[one] + _changes[other]), PlaceOf(other, one).Error);
        }
    }

    private (Vector3 Point, double Error) PlaceOf(int kept, int lost)
    {
        var errors = _errors[kept] + _errors[lost];
        return _sheetsAt is null ? errors.Least() : (_points[kept], errors.At(_points[kept]));
    }

    private int Merge(int kept, int lost, Vector3 place)
    {
        var (removed, drift) = (0, _sheetsAt is null ? 0 : DriftOf(kept, lost));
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
        _sheetsAt?[kept].UnionWith(_sheetsAt[lost]);
        _drifts[kept] = Math.Max(_drifts[kept], drift);
        if (DistanceFrom(lost) < DistanceFrom(kept))
        {
            _nearest[kept] = _nearest[lost];
        }

        (_points[kept], _errors[kept]) = (place, _errors[kept] + _errors[lost]);
        _changes[kept]++;
        _changes[lost]++;
        foreach (var triangle in _trianglesAt[kept])
        {
            Offer(kept, After(triangle, kept));
        }

        return removed;

        float DistanceFrom(int merged) => Vector3.DistanceSquared(_beginnings[_nearest[merged]], place);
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
