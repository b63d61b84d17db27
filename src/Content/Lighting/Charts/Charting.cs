/*
 * Grows charts over each piece's triangles, so that each triangle ends in exactly one chart.
 * FindNeighbours pairs triangles across shared edges; Cut then starts from the largest triangle
 * still free and spreads to neighbours that Belongs accepts. Triangle numbers count through the
 * whole geometry, while the arrays here start at the piece's first triangle, hence the
 * subtractions.
 */
namespace Content.Lighting;

/// <summary>Cuts pieces into charts.</summary>
internal static class Charting
{
    /// <summary>The cosine of the widest angle between a chart's first triangle and any other.</summary>
    private const float LeastLikeness = 0.8f;

    public static List<Chart> Cut(LevelGeometry geometry) =>
        [.. geometry.Pieces.AsParallel().AsOrdered().SelectMany(piece => Cut(geometry, piece))];

    private static List<Chart> Cut(LevelGeometry geometry, LevelPiece piece)
    {
        var neighbours = FindNeighbours(geometry, piece);
        var isTaken = new bool[piece.TriangleCount];
        var charts = new List<Chart>();
        // The largest first, because Chart takes its plane and edges from the first triangle in
        // its list.
        foreach (
            var seed in Enumerable
                .Range(piece.FirstTriangle, piece.TriangleCount)
                .OrderByDescending(triangle => geometry.Triangles[triangle].Area)
        )
        {
            if (isTaken[seed - piece.FirstTriangle])
            {
                continue;
            }

            isTaken[seed - piece.FirstTriangle] = true;
            List<int> members = [seed];
            // The list is also the queue: it grows while it is walked, until no neighbour is left
            // to add.
            for (var next = 0; next < members.Count; next++)
            {
                foreach (var other in neighbours.AsSpan((members[next] - piece.FirstTriangle) * 3, 3))
                {
                    // Compared with the seed, not with the triangle just reached, or a chart could
                    // creep round a bend: at 20 degrees a facet, the second has a cosine of 0.77
                    // and stays out.
                    if (
                        other >= 0
                        && !isTaken[other - piece.FirstTriangle]
                        && Belongs(geometry.Triangles[seed], geometry.Triangles[other])
                    )
                    {
                        isTaken[other - piece.FirstTriangle] = true;
                        members.Add(other);
                    }
                }
            }

            charts.Add(new Chart(geometry, piece, members));
        }

        return charts;
    }

    private static bool Belongs(in LevelTriangle seed, in LevelTriangle other) =>
        Vector3.Dot(seed.Normal, other.Normal) > LeastLikeness
        && seed.Material.IsSeeThrough == other.Material.IsSeeThrough;

    /// <summary>For each edge the triangle beyond it, or -1. A crease parts them: the light differs on its two sides.</summary>
    private static int[] FindNeighbours(LevelGeometry geometry, LevelPiece piece)
    {
        // Vertices count as one if their positions round to the same half millimetre, as 1 and
        // 1.0001 both give 2000, and their normals round alike.
        var welded = new Dictionary<(Vector3, Vector3), int>();
        int Weld(int vertex)
        {
            // Adding 0 makes -0 and 0 one key.
            var key = (
                Vector3.Round(geometry.Vertices[vertex].Position * 2000) + Vector3.Zero,
                Vector3.Round(geometry.Vertices[vertex].Normal * 15.3f) + Vector3.Zero
            );
            return welded.TryAdd(key, vertex) ? vertex : welded[key];
        }

        var neighbours = new int[piece.TriangleCount * 3];
        Array.Fill(neighbours, -1);
        var openEdges = new Dictionary<(int From, int To), int>();
        for (var i = 0; i < piece.TriangleCount; i++)
        {
            var triangle = geometry.Triangles[piece.FirstTriangle + i];
            ReadOnlySpan<int> corners = [Weld(triangle.A), Weld(triangle.B), Weld(triangle.C)];
            for (var edge = 0; edge < 3; edge++)
            {
                var (from, to) = (corners[edge], corners[(edge + 1) % 3]);
                // Triangles wound alike run along a shared edge in opposite directions. The match
                // is removed, so a third triangle cannot pair with it again. Slot 7 is edge 1 of
                // the piece's triangle 2, hence the division by 3.
                if (openEdges.Remove((to, from), out var other))
                {
                    (neighbours[i * 3 + edge], neighbours[other]) = (
                        piece.FirstTriangle + other / 3,
                        piece.FirstTriangle + i
                    );
                }
                else
                {
                    openEdges[(from, to)] = i * 3 + edge;
                }
            }
        }

        return neighbours;
    }
}
