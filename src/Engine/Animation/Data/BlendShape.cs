/*
 * Joins points into edges and triangles once, on construction, and later turns a parameter into
 * one weight for each point. Weigh takes a triangle that contains the parameter, or else the
 * nearest edge, which is how shapes with all points on one line work. Edges have to be found
 * before triangles, which are read off them. Both refer to points by index, so the order of the
 * points is the order of the weights.
 */
using Engine.Content;
using Engine.Mathematics;

namespace Engine.Animation;

/// <summary>
/// Where the motions of a blend stand. The points are joined into triangles, so at most three motions play at once
/// and their weighted mean is the parameter itself: a blend of velocities walks at the velocity asked for.
/// </summary>
public sealed class BlendShape : DataAsset
{
    private const float Tolerance = 1e-5f;

    [Serialized]
    internal Vector2[] _points = [];

    /// <summary>
    /// A is less than B in each, which the search for triangles relies on.
    /// </summary>
    [Serialized]
    internal Edge[] _edges = [];

    [Serialized]
    internal Triangle[] _triangles = [];

    public BlendShape() { }

    public BlendShape(string name, params IEnumerable<Vector2> points)
    {
        (Name, _points) = (name, [.. points]);
        if (Count == 0 || _points.Distinct().Count() != Count)
        {
            throw new ArgumentException($"The blend shape {name} needs points, and no two of them in one place.");
        }

        _edges = ShortestEdgesThatDoNotCross();
        _triangles = [.. EmptyTriangles()];
    }

    internal readonly record struct Edge(int A, int B);

    internal readonly record struct Triangle(int A, int B, int C);

    public int Count => _points.Length;

    /// <summary>A shape of one dimension.</summary>
    public static BlendShape Line(string name, params float[] thresholds) =>
        new(name, thresholds.Select(threshold => new Vector2(threshold, 0)));

    /// <summary>Writes each point's weight; they add up to 1. Outside the shape its nearest edge holds.</summary>
    public void Weigh(Vector2 parameter, Span<float> weights)
    {
        weights.Clear();
        foreach (var triangle in _triangles)
        {
            if (SharesIn(triangle, parameter) is { } shares)
            {
                (weights[triangle.A], weights[triangle.B], weights[triangle.C]) = (shares.X, shares.Y, shares.Z);
                return;
            }
        }

        // A shape of one point has no edges, so the edge from 0 to 0 stays; B is written before A
        // below, which leaves point 0 with weight 1.
        var (nearest, along, least) = (new Edge(0, 0), 0f, float.MaxValue);
        foreach (var edge in _edges)
        {
            var distance = DistanceTo(edge, parameter, out var share);
            if (distance < least)
            {
                (nearest, along, least) = (edge, share, distance);
            }
        }

        weights[nearest.B] = along;
        weights[nearest.A] = 1 - along;
    }

    private Edge[] ShortestEdgesThatDoNotCross()
    {
        // False sorts before true, so pairs in line with the origin come first, and shorter pairs
        // before longer ones within each group. An earlier edge keeps out later ones that would
        // cross it.
        var candidates =
            from a in Enumerable.Range(0, Count)
            from b in Enumerable.Range(a + 1, Count - a - 1)
            // Faster in the same direction is the same motion: what lies between two such points is a blend of them alone.
            orderby Math.Abs(Vector2.Cross(_points[a], _points[b])) > Tolerance, Vector2.Distance(
                _points[a],
                _points[b]
            )
            select new Edge(a, b);
        var edges = new List<Edge>();
        foreach (var edge in candidates)
        {
            // On a line with points at 0, 1 and 2, this rejects the edge from 0 to 2, so only
            // neighbours are mixed.
            var passesPoint = PointsBut(edge.A, edge.B).Any(point => DistanceTo(edge, point, out _) < Tolerance);
            if (!passesPoint && !edges.Any(other => Straddles(edge, other) && Straddles(other, edge)))
            {
                edges.Add(edge);
            }
        }

        return [.. edges];
    }

    /// <summary>
    /// Ascending indices make each triangle turn up once: 0-1 and 1-2 give 0-1-2 if 0-2 is an edge
    /// too.
    /// </summary>
    private IEnumerable<Triangle> EmptyTriangles() =>
        from first in _edges
        from second in _edges
        where first.B == second.A && _edges.Contains(new Edge(first.A, second.B))
        let triangle = new Triangle(first.A, first.B, second.B)
        where PointsBut(triangle.A, triangle.B, triangle.C).All(point => SharesIn(triangle, point) is null)
        select triangle;

    private IEnumerable<Vector2> PointsBut(params int[] left) => _points.Where((_, i) => !left.Contains(i));

    /// <summary>
    /// Edges that share an end do not count as crossing, because that end is on side 0 and the
    /// product is 0.
    /// </summary>
    private bool Straddles(Edge edge, Edge line) => SideOf(line, _points[edge.A]) * SideOf(line, _points[edge.B]) < 0;

    private int SideOf(Edge line, Vector2 point) =>
        Vector2.Cross(_points[line.B] - _points[line.A], point - _points[line.A]) switch
        {
            > Tolerance => 1,
            < -Tolerance => -1,
            _ => 0,
        };

    private Vector3? SharesIn(Triangle triangle, Vector2 point)
    {
        var (a, b, c) = (_points[triangle.A] - point, _points[triangle.B] - point, _points[triangle.C] - point);
        // Each share is the area opposite its corner; dividing by the sum cancels the winding. For
        // corners (0,0), (1,0), (0,1) and the point (0.25,0.25) they are 0.5, 0.25 and 0.25.
        var shares = new Vector3(Vector2.Cross(b, c), Vector2.Cross(c, a), Vector2.Cross(a, b));
        shares /= Vector3.Sum(shares);
        return Vector3.GreaterThanOrEqualAll(shares, Vector3.Zero) ? shares : null;
    }

    private float DistanceTo(Edge edge, Vector2 point, out float along)
    {
        var (from, span) = (_points[edge.A], _points[edge.B] - _points[edge.A]);
        // The division needs a span that is not zero, which the constructor's check for distinct
        // points ensures. Clamping makes an end hold for whatever lies beyond it.
        along = Scalars.Clamp01(Vector2.Dot(point - from, span) / span.LengthSquared());
        return Vector2.Distance(from + span * along, point);
    }
}
