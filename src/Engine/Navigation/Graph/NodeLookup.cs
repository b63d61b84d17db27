using Engine.Mathematics;

namespace Engine.Navigation;

/// <summary>Finds nodes by place: a coarse grid seen from above, with the nodes that reach into each square.</summary>
internal sealed class NodeLookup
{
    private const float SquareSize = 2;

    private readonly CellGrid _grid;
    private readonly int[] _starts;
    private readonly NavigationNode[] _entries;

    public NodeLookup(NavigationNode[] nodes)
    {
        var (min, max) = nodes.Length == 0 ? default : (nodes[0].Tile.Min, nodes[0].Tile.Max);
        foreach (var node in nodes)
        {
            (min, max) = (Vector2.MinNative(min, node.Tile.Min), Vector2.MaxNative(max, node.Tile.Max));
        }

        _grid = CellGrid.Over(new Bounds(new Vector3(min.X, 0, min.Y), new Vector3(max.X, 0, max.Y)), SquareSize);
        _starts = new int[_grid.Width * _grid.Depth + 1];
        ForEachSquare(nodes, (square, _) => _starts[square]++);
        for (var square = 1; square < _starts.Length; square++)
        {
            _starts[square] += _starts[square - 1];
        }

        _entries = new NavigationNode[_starts[^1]];
        ForEachSquare(nodes, (square, node) => _entries[--_starts[square]] = node);
    }

    public NavigationPoint? FindNearest(Vector3 point, float maxDistance, NavigationNode? reachableFrom)
    {
        NavigationPoint? nearest = null;
        var best = maxDistance * maxDistance;
        var (column, row) = (_grid.ColumnAt(point.X), _grid.RowAt(point.Z));
        var toEdge = Math.Max(
            0,
            Math.Min(
                Math.Min(point.X - _grid.X(column), _grid.X(column + 1) - point.X),
                Math.Min(point.Z - _grid.Z(row), _grid.Z(row + 1) - point.Z)
            )
        );
        for (var ring = 0; ring < Math.Max(_grid.Width, _grid.Depth); ring++)
        {
            for (var z = Math.Max(0, row - ring); z <= Math.Min(_grid.Depth - 1, row + ring); z++)
            {
                for (var x = column - ring; x <= column + ring; x += Math.Abs(z - row) == ring ? 1 : 2 * ring)
                {
                    foreach (var node in NodesIn(x, z))
                    {
                        var position = node.ClosestPoint(point);
                        var distance = Vector3.DistanceSquared(position, point);
                        if (distance < best && (reachableFrom?.CanReach(node) ?? node.IsWalkable))
                        {
                            (nearest, best) = (new NavigationPoint(node, position), distance);
                        }
                    }
                }
            }

            var searched = toEdge + ring * SquareSize;
            if (searched * searched >= best)
            {
                break;
            }
        }

        return nearest;
    }

    private ReadOnlySpan<NavigationNode> NodesIn(int column, int row)
    {
        var square = row * _grid.Width + column;
        return column >= 0 && column < _grid.Width ? _entries.AsSpan(_starts[square].._starts[square + 1]) : [];
    }

    private void ForEachSquare(NavigationNode[] nodes, Action<int, NavigationNode> visit)
    {
        foreach (var node in nodes)
        {
            var (first, last, lastRow) = (
                _grid.ColumnAt(node.Tile.Min.X),
                _grid.ColumnAt(node.Tile.Max.X),
                _grid.RowAt(node.Tile.Max.Y)
            );
            for (var row = _grid.RowAt(node.Tile.Min.Y); row <= lastRow; row++)
            {
                for (var column = first; column <= last; column++)
                {
                    visit(row * _grid.Width + column, node);
                }
            }
        }
    }
}
