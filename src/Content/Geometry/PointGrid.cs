/*
 * Turns a grid of points into quads that look smooth or creased. The area vectors of the quads are
 * worked out once, on construction; AddTo then visits each quad, and Corner blends the areas
 * around a corner into a normal and reuses a vertex where place and normal agree. The first row
 * sets the number of columns, so no other may be shorter.
 */
namespace Content.Geometry;

/// <summary>Turns rows of points into quads, with normals weighted by area and coordinates by length.</summary>
internal sealed class PointGrid(IReadOnlyList<Vector3[]> rows, bool wraps, bool flipped)
{
    private readonly int _points = rows[0].Length;
    /// <summary>
    /// A row that wraps has as many quads as points, the last leading back to the first; an open
    /// one has one fewer.
    /// </summary>
    private readonly Vector3[,] _areas = AreasBetween(rows, wraps ? rows[0].Length : rows[0].Length - 1);

    private int Columns => _areas.GetLength(1);

    /// <summary>The normal of the quad between two rows, twice as long as its area.</summary>
    public static Vector3 Area(Vector3[] low, Vector3[] high, int left, int right) =>
        Vector3.Cross(high[left] - low[right], high[right] - low[left]);

    public void AddTo(MeshBuilder mesh, float creaseAlongRows, float creaseBetweenRows)
    {
        // Cosines, as Joins compares dot products: X is the limit for the neighbour in the same
        // row, Y for the one in the next.
        var limits = Vector2.Cos(Vector2.DegreesToRadians(new Vector2(creaseAlongRows, creaseBetweenRows)));
        var us = Lengths(Columns, i => rows.Max(row => Vector3.Distance(row[i], row[(i + 1) % _points])));
        var vs = Lengths(rows.Count - 1, i => rows[i].Zip(rows[i + 1], Vector3.Distance).Average());
        var shared = new Dictionary<(int, int, Vector3), int>();

        for (var row = 0; row < rows.Count - 1; row++)
        for (var column = 0; column < Columns; column++)
            if (AreaAt(row, column) != Vector3.Zero)
                mesh.Quad(
                    Corner(row, column, 0, 0),
                    Corner(row, column, 1, 0),
                    Corner(row, column, 1, 1),
                    Corner(row, column, 0, 1)
                );

        int Corner(int row, int column, int up, int right)
        {
            var normal = Normal(row, column, 2 * up - 1, 2 * right - 1, limits);
            // The column is not wrapped here, so the seam of a closed row keeps two vertices in
            // one place, one with u at 0 and one at the full length.
            var key = (row + up, column + right, Vector3.Round(normal * 200));
            if (!shared.TryGetValue(key, out var index))
                shared[key] = index = mesh.Vertex(
                    rows[row + up][(column + right) % _points],
                    normal,
                    new Vector2(us[column + right], vs[row + up])
                );
            return index;
        }
    }

    /// <summary>That of each quad, and zero for one which is only a line.</summary>
    private static Vector3[,] AreasBetween(IReadOnlyList<Vector3[]> rows, int columns)
    {
        var areas = new Vector3[rows.Count - 1, columns];
        for (var row = 0; row < rows.Count - 1; row++)
        for (var column = 0; column < columns; column++)
            if (
                Area(rows[row], rows[row + 1], column, (column + 1) % rows[0].Length) is var area
                && area.LengthSquared() >= 1e-22f
            )
                areas[row, column] = area;
        return areas;
    }

    private static float[] Lengths(int count, Func<int, float> step)
    {
        // One entry more than there are steps: 1, 2 and 0.5 give 0, 1, 3 and 3.5.
        var sums = new float[count + 1];
        for (var i = 0; i < count; i++)
            sums[i + 1] = sums[i] + step(i);
        return sums;
    }

    /// <summary>
    /// A zero area passes, as 0 &gt;= 0, and adds nothing to the sum.
    /// </summary>
    private static bool Joins(Vector3 area, Vector3 other, float limit) =>
        Vector3.Dot(area, other) >= limit * area.Length() * other.Length();

    private Vector3 Normal(int row, int column, int rowStep, int columnStep, Vector2 limits)
    {
        var own = AreaAt(row, column);
        var (beside, above) = (AreaAt(row, column + columnStep), AreaAt(row + rowStep, column));
        var (joinsBeside, joinsAbove) = (Joins(own, beside, limits.X), Joins(own, above, limits.Y));
        var sum = own + (joinsBeside ? beside : default) + (joinsAbove ? above : default);
        // The quad diagonally across counts only if no crease lies on either side of the corner.
        if (joinsBeside && joinsAbove)
            sum += AreaAt(row + rowStep, column + columnStep);
        // Areas that cancel out leave no direction, so the quad's own is taken.
        return Vector3.Normalize(sum == Vector3.Zero ? own : sum) * (flipped ? -1 : 1);
    }

    private Vector3 AreaAt(int row, int column)
    {
        // Brings -1 round to the last column, and one past the end to the first.
        column = wraps ? (column + _points) % _points : column;
        return row < 0 || row >= rows.Count - 1 || column < 0 || column >= Columns ? default : _areas[row, column];
    }
}
