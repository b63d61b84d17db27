/*
 * Turns facets into cells, one for each height in a grid column where somebody can stand, and
 * links each to those beside it. The constructor scans the rows in parallel, packs them into one
 * array and then links them; Link relies on the order by row, column and height. Erode and Mark
 * only set flags and zones: cells stay in the array and links are not rewritten, so Step is the
 * way to ask for a neighbour that still stands.
 */
using Engine.Mathematics;
using Engine.Physics;

namespace Engine.Navigation;

/// <summary>All cells of a level, row after row, each linked to those beside it.</summary>
internal sealed class CellField
{
    /// <summary>
    /// Three rows of 5, 0 and 2 cells give 0, 5, 5, 7, 7. The doubled end makes the row past the
    /// last an empty one, so linking the last row northwards finds nothing instead of leaving the
    /// array.
    /// </summary>
    private readonly int[] _rowStarts;

    public CellField(BakeInput input)
    {
        Measures = input._measures;
        var bounds = input._facets.Aggregate(Bounds.Empty, (all, facet) => all.Including(facet.Bounds));
        Grid = CellGrid.Over(bounds, Measures.Cell);
        var rows = ScanRows(input._facets);
        _rowStarts = new int[Grid.Depth + 2];
        for (var row = 0; row <= Grid.Depth; row++)
        {
            _rowStarts[row + 1] = _rowStarts[row] + (row < Grid.Depth ? rows[row].Length : 0);
        }

        Cells = GC.AllocateUninitializedArray<Cell>(_rowStarts[^1]);
        Parallel.For(0, Grid.Depth, row => rows[row].CopyTo(Cells, _rowStarts[row]));
        // Rows can be linked at the same time, as each writes only the links of its own cells and
        // reads columns, heights and ceilings that are already settled.
        Parallel.For(0, Grid.Depth, Link);
    }

    public BakeInput.Measures Measures { get; }
    public CellGrid Grid { get; }
    public Cell[] Cells { get; }

    public int StartOf(int row) => _rowStarts[row];

    /// <summary>The cell beside one, or none if there is none or it is gone.</summary>
    public int Step(int cell, Side side) =>
        cell != Cell.None && Cells[cell].Next[(int)side] is var next and not Cell.None && !Cells[next].IsGone
            ? next
            : Cell.None;

    /// <summary>Takes away the cells that are nearer to a wall or a drop than the radius, ring by ring.</summary>
    public void Erode()
    {
        // The default radius is 3 cells, so 3 rings go: the cells that lack a neighbour, then two
        // more inwards.
        var rings = (int)MathF.Round(Measures.Radius / Measures.Cell);
        var ring = new List<int>();
        for (var cell = 0; cell < Cells.Length && rings > 0; cell++)
        {
            ref var next = ref Cells[cell].Next;
            // None is -1, so the result is negative as soon as one of the four sides has no cell.
            if ((next[0] | next[1] | next[2] | next[3]) < 0)
            {
                Take(cell, ring);
            }
        }

        for (var count = 1; count < rings; count++)
        {
            var inner = new List<int>();
            foreach (var cell in ring)
            {
                for (var side = 0; side < 4; side++)
                {
                    var beside = Cells[cell].Next[side];
                    Take(beside, inner);
                    Take(beside == Cell.None ? Cell.None : Cells[beside].Next[(side + 1) % 4], inner);
                }
            }

            ring = inner;
        }
    }

    public void Mark(List<BakeInput.Zone> zones)
    {
        foreach (var (index, zone) in zones.Index())
        {
            // At least a cell wide, or a thin one could fall between two rows; and ground at its very bottom is in it.
            var halfSize = Vector3.Max(zone.HalfSize + new Vector3(0, Measures.Step, 0), new Vector3(Measures.Cell));
            var bounds = Shape.Box(zone.Pose.Position, 2 * halfSize, zone.Pose.Rotation).Bounds;
            for (var row = Grid.RowAt(bounds.Min.Z); row <= Grid.RowAt(bounds.Max.Z); row++)
            {
                foreach (ref var cell in Cells.AsSpan(StartOf(row)..StartOf(row + 1)))
                {
                    var place = new Vector3(Grid.X(cell.Column + 0.5f), cell.Height, Grid.Z(row + 0.5f));
                    if (Vector3.LessThanOrEqualAll(Vector3.Abs(zone.Pose.InverseTransformPoint(place)), halfSize))
                    {
                        // Where areas overlap the last one gives the zone, but ground blocked by
                        // an earlier one stays gone.
                        cell.Zone = (short)(index + 1);
                        cell.IsGone |= zone.IsBlocked;
                    }
                }
            }
        }
    }

    private Cell[][] ScanRows(List<BakeInput.Facet> facets)
    {
        var byRow = Enumerable.Range(0, Grid.Depth).Select(_ => new List<BakeInput.Facet>()).ToArray();
        foreach (var facet in facets)
        {
            var bounds = facet.Bounds;
            for (var row = Grid.RowAt(bounds.Min.Z); row <= Grid.RowAt(bounds.Max.Z); row++)
            {
                byRow[row].Add(facet);
            }
        }

        var rows = new Cell[Grid.Depth][];
        // A scanner reuses its buffers from row to row, so each worker gets its own, and each
        // result goes to its own slot.
        Parallel.For(
            0,
            Grid.Depth,
            () => new RowScanner(Grid, Measures),
            (row, _, scanner) =>
            {
                rows[row] = scanner.Scan(row, byRow[row]);
                return scanner;
            },
            _ => { }
        );
        return rows;
    }

    private void Link(int row)
    {
        Link(row, Side.East, row, 1);
        Link(row, Side.West, row, -1);
        Link(row, Side.North, row + 1, 0);
        Link(row, Side.South, Math.Max(0, row - 1), 0);
    }

    private void Link(int row, Side side, int otherRow, int shift)
    {
        var cells = Cells;
        var (first, end) = (StartOf(otherRow), StartOf(otherRow + 1));
        var (step, height) = (Measures.Step + 1e-3f, Measures.Height);
        foreach (ref var cell in cells.AsSpan(StartOf(row)..StartOf(row + 1)))
        {
            cell.Next[(int)side] = Cell.None;
            // Both rows are sorted by column, so first never has to go back. It stays at the
            // lowest cell of a column while several cells above each other are linked.
            while (first < end && cells[first].Column < cell.Column + shift)
            {
                first++;
            }

            for (var index = first; index < end && cells[index].Column == cell.Column + shift; index++)
            {
                ref var other = ref cells[index];
                // The gap common to both cells must be high enough: floors at 0 and 0.2 under
                // ceilings at 3 and 1.9 share only 1.7, too little for a height of 1.8. The lowest
                // fit wins, so a link need not be returned by the other cell.
                if (
                    Math.Abs(other.Height - cell.Height) <= step
                    && float.MinNative(other.Ceiling, cell.Ceiling) - float.MaxNative(other.Height, cell.Height)
                        >= height
                )
                {
                    cell.Next[(int)side] = index;
                    break;
                }
            }
        }
    }

    private void Take(int cell, List<int> ring)
    {
        if (cell != Cell.None && !Cells[cell].IsGone)
        {
            Cells[cell].IsGone = true;
            ring.Add(cell);
        }
    }
}
