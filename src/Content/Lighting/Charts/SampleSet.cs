/*
 * Chooses the points at which a level's light is measured and finds them again by texel, vertex or
 * ray hit. The constructor cuts the geometry into charts, places samples for each chart's texels,
 * and numbers them by their position in All; those numbers go into the chart's Samples, or into an
 * array by vertex for charts without texels. Both ways end in SampleAt, which blends the
 * triangle's corners and lifts the point off nearby surfaces by tracing the shadow casters. At and
 * OfVertex then only look numbers up.
 */
using Engine.Mathematics;

namespace Content.Lighting;

/// <summary>A point just above a surface at which light is measured.</summary>
internal readonly record struct Sample(Vector3 Position, Vector3 Normal, float Spacing, int Room, bool IsTwoSided);

/// <summary>The samples of a level: one for each texel in use, and one for each vertex that carries its own light.</summary>
internal sealed class SampleSet
{
    /// <summary>Metres by which a sample keeps off its surface and its triangle's edge.</summary>
    private const float Clearance = 0.004f;

    /// <summary>The cosine between two faces that lie on each other, with no room for a sample between them.</summary>
    private const float Touching = -0.95f;

    private readonly LevelGeometry _geometry;
    private readonly RayTree _casters;
    private readonly Chart[] _chartOfTriangle;
    /// <summary>
    /// Indices into All; -1 for a vertex that has no sample of its own.
    /// </summary>
    private readonly int[] _sampleOfVertex;

    public SampleSet(LevelGeometry geometry, RayTree casters)
    {
        (_geometry, _casters, Charts) = (geometry, casters, Charting.Cut(geometry));
        _chartOfTriangle = new Chart[geometry.Triangles.Length];
        _sampleOfVertex = new int[geometry.Vertices.Length];
        Array.Fill(_sampleOfVertex, -1);

        var samples = new List<Sample>();
        // Texels are placed in parallel, but the results arrive in chart order and are numbered on
        // one thread, so the same geometry always gives the same indices.
        foreach (var (chart, texels) in Charts.AsParallel().AsOrdered().Select(chart => (chart, PlaceTexels(chart))))
        {
            chart.Triangles.ForEach(triangle => _chartOfTriangle[triangle] = chart);
            for (var texel = 0; texel < texels.Length; texel++)
            {
                if (texels[texel] is { } sample)
                {
                    chart.Samples[texel] = samples.Count;
                    samples.Add(sample);
                }
            }

            if (!chart.HasTexels)
            {
                AddVertices(chart, samples);
            }
        }

        All = [.. samples];
    }

    public List<Chart> Charts { get; }
    public Sample[] All { get; }

    public Chart ChartOf(int triangle) => _chartOfTriangle[triangle];

    public int OfVertex(int vertex) => _sampleOfVertex[vertex];

    /// <summary>The one nearest to where a ray ended, or -1.</summary>
    public int At(in RayHit hit, Vector3 point)
    {
        var chart = _chartOfTriangle[hit.Triangle];
        if (!chart.HasTexels)
        {
            // The weights X and Y belong to corners 1 and 2. The first above 0.4 decides,
            // otherwise corner 0 is taken: 0.3 and 0.5 choose corner 2.
            return _sampleOfVertex[
                _geometry.Triangles[hit.Triangle][
                    hit.Weights.X > 0.4f ? 1
                    : hit.Weights.Y > 0.4f ? 2
                    : 0
                ]
            ];
        }

        // Adding a half before the cast rounds to the nearest texel: 2.6 becomes 3.1 and then 3.
        var texel = chart.TexelOf(point) + new Vector2(0.5f);
        return chart.Samples[(int)texel.Y * chart.Columns + (int)texel.X];
    }

    /// <summary>The weights of a flat triangle's corners at its point nearest to another.</summary>
    private static Vector3 NearestWeights(Vector2 point, ReadOnlySpan<Vector2> corners, out float squaredDistance)
    {
        var (a, b, c) = (corners[0] - point, corners[1] - point, corners[2] - point);
        // Each corner's weight is the area opposite it as a share of the whole; dividing by the
        // signed sum cancels the winding. For corners (0, 0), (4, 0) and (0, 4), the point (1, 1)
        // gives 8, 4 and 4, so 0.5, 0.25 and 0.25. If the sum is zero, the test below fails and
        // the edges decide.
        var areas = new Vector3(Vector2.Cross(b, c), Vector2.Cross(c, a), Vector2.Cross(a, b));
        var weights = areas / Vector3.Sum(areas);
        squaredDistance = 0;
        if (Vector3.GreaterThanOrEqualAll(weights, Vector3.Zero))
        {
            return weights;
        }

        squaredDistance = float.MaxValue;
        for (var from = 0; from < 3; from++)
        {
            var to = (from + 1) % 3;
            var edge = corners[to] - corners[from];
            // The clamp keeps the nearest point between the edge's ends, and the lower bound on
            // the divisor allows for an edge of no length.
            var share = Scalars.Clamp01(
                Vector2.Dot(point - corners[from], edge) / Math.Max(edge.LengthSquared(), 1e-12f)
            );
            if (
                Vector2.DistanceSquared(point, corners[from] + edge * share) is var distance
                && distance < squaredDistance
            )
            {
                (squaredDistance, weights) = (distance, Vector3.Zero);
                (weights[from], weights[to]) = (1 - share, share);
            }
        }

        return weights;
    }

    /// <summary>Each texel that filtering can reach is measured at the nearest point of the chart.</summary>
    private Sample?[] PlaceTexels(Chart chart)
    {
        if (!chart.HasTexels)
        {
            return [];
        }

        var (places, nearest) = (
            new (int Triangle, Vector3 Weights)?[chart.Samples.Length],
            new float[chart.Samples.Length]
        );
        // Squared distances, so a texel counts up to about 1.58 spacings away. Filtering reaches
        // one texel along both axes, which is 1.41 at the diagonal.
        Array.Fill(nearest, 2.5f * chart.Spacing * chart.Spacing);
        foreach (var triangle in chart.Triangles)
        {
            var (a, b, c) = (
                _geometry.Corner(triangle, 0),
                _geometry.Corner(triangle, 1),
                _geometry.Corner(triangle, 2)
            );
            ReadOnlySpan<Vector2> corners = [chart.Flatten(a), chart.Flatten(b), chart.Flatten(c)];
            var min = Vector2.Min(chart.TexelOf(a), Vector2.Min(chart.TexelOf(b), chart.TexelOf(c)));
            var max = Vector2.Max(chart.TexelOf(a), Vector2.Max(chart.TexelOf(b), chart.TexelOf(c)));
            // One texel beyond the triangle is included because filtering at its far edge blends
            // with the next row and column.
            for (var row = (int)min.Y; row <= Math.Min(max.Y + 1, chart.Rows - 1); row++)
            {
                for (var column = (int)min.X; column <= Math.Min(max.X + 1, chart.Columns - 1); column++)
                {
                    var weights = NearestWeights(chart.MiddleOf(column, row), corners, out var distance);
                    var texel = row * chart.Columns + column;
                    // In a tie the earlier triangle keeps the texel.
                    if (distance < nearest[texel])
                    {
                        (nearest[texel], places[texel]) = (distance, (triangle, weights));
                    }
                }
            }
        }

        return Array.ConvertAll(
            places,
            place => place is var (triangle, weights) ? SampleAt(chart, triangle, weights) : (Sample?)null
        );
    }

    private void AddVertices(Chart chart, List<Sample> samples)
    {
        foreach (var triangle in chart.Triangles)
        {
            for (var corner = 0; corner < 3; corner++)
            {
                // A reference into the array, so that the assignment below is stored and triangles
                // that share a vertex also share the sample made by the first of them.
                ref var sample = ref _sampleOfVertex[_geometry.Triangles[triangle][corner]];
                if (sample < 0)
                {
                    sample = samples.Count;
                    samples.Add(SampleAt(chart, triangle, Vector3.Zero.WithElement(corner, 1)));
                }
            }
        }
    }

    private Sample SampleAt(Chart chart, int index, Vector3 weights)
    {
        var triangle = _geometry.Triangles[index];
        var (a, b, c) = (
            _geometry.Vertices[triangle.A],
            _geometry.Vertices[triangle.B],
            _geometry.Vertices[triangle.C]
        );
        var point = a.Position * weights.X + b.Position * weights.Y + c.Position * weights.Z;
        var normal = (a.Normal * weights.X + b.Normal * weights.Y + c.Normal * weights.Z).Normalized;
        // A blended normal that leans about 84 degrees or more from the face gives way to the
        // face's own.
        normal = Vector3.Dot(normal, triangle.Normal) > 0.1f ? normal : triangle.Normal;
        // Moved up to 12 millimetres inwards before it is lifted, so that a sample at a corner
        // does not sit right on its neighbour's edge.
        point = Above(point.MovedTowards(_geometry.CenterOf(index), 3 * Clearance), triangle.Normal);
        return new Sample(point, normal, chart.Spacing, chart.Room, triangle.Material.IsDoubleSided);
    }

    /// <summary>
    /// Off a surface, and off whatever it stands on or leans against: else the bevel at a pillar's foot would be measured
    /// under the floor, and the one at its head above the ceiling.
    /// </summary>
    private Vector3 Above(Vector3 point, Vector3 normal)
    {
        var above = point + normal * Clearance;
        // Looks back from the lifted point to the surface: a hit there may be another face that
        // covers it.
        if (_casters.Trace(above, -normal, Clearance).Triangle is >= 0 and var nearest)
        {
            var other = _geometry.Triangles[nearest].Normal;
            // The sum of both normals, scaled this way, is exactly Clearance along each of them.
            // At a likeness of -0.5 the point moves 8 millimetres. Towards -1 the divisor nears
            // zero and the step would grow without limit, hence the bound.
            if (Vector3.Dot(normal, other) is < 0 and > Touching and var likeness)
            {
                return point + (normal + other) * (Clearance / (1 + likeness));
            }
        }

        return above;
    }
}
