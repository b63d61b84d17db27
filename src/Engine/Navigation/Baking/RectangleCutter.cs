/*
 * Cuts the cells that are left into rectangles, in rounds with a falling minimum size. Each round
 * measures the free square at every cell, then grows a block from each corner that promises
 * enough, and Take turns the block into one or more rectangles. The rounds share _squares, where 0
 * means taken or gone, and _block, which holds just the block being grown. The last round accepts
 * single cells, so no free cell is left over.
 */
namespace Engine.Navigation;

/// <summary>Covers the cells with rectangles, the large ones first, each so even that its corners tell its heights.</summary>
internal sealed class RectangleCutter(CellField field)
{
    private readonly Cell[] _cells = field.Cells;
    /// <summary>
    /// In cells: 4 metres at the default cell size are 34. The upper limit keeps a square's side
    /// within a byte and a growing block within _block.
    /// </summary>
    private readonly int _longest = Math.Clamp(
        (int)(field.Measures.MaxNodeSize / field.Measures.Cell),
        1,
        byte.MaxValue - 1
    );
    private readonly List<Rectangle> _rectangles = [];

    /// <summary>For each cell, the side of the largest free square that has it as south-west corner; 0 if it is taken.</summary>
    private readonly byte[] _squares = new byte[field.Cells.Length];

    /// <summary>The cells of the rectangle that is growing, by row and column.</summary>
    private readonly int[,] _block = new int[byte.MaxValue, byte.MaxValue];

    public List<Rectangle> Cut()
    {
        var free = new List<int>(_cells.Length);
        for (var cell = 0; cell < _cells.Length; cell++)
        {
            if (!_cells[cell].IsGone)
            {
                _squares[cell] = 1;
                free.Add(cell);
            }
        }

        // With a longest side of 34 the rounds ask for at least 17, 4 and 1 cells.
        foreach (var smallest in (ReadOnlySpan<int>)[_longest / 2, _longest / 8, 1])
        {
            MeasureSquares(free);
            var row = 0;
            foreach (var cell in free)
            {
                // A loop and not a single step, since rows without cells have to be passed over.
                while (cell >= field.StartOf(row + 1))
                {
                    row++;
                }

                if (_squares[cell] >= Math.Max(1, smallest))
                {
                    Grow(cell, row, smallest);
                }
            }

            free.RemoveAll(cell => _squares[cell] == 0);
        }

        return _rectangles;
    }

    private void MeasureSquares(List<int> free)
    {
        // Backwards, because the cells to the east and north come later in the list and must be
        // measured first. Neighbours with squares of 2, 3 and 2 make one of 3 here.
        for (var index = free.Count - 1; index >= 0; index--)
        {
            var cell = free[index];
            var (east, north) = (Free(cell, Side.East), Free(cell, Side.North));
            var across = east == Cell.None || north == Cell.None ? Cell.None : Free(east, Side.North);
            var around =
                across == Cell.None ? 0 : Math.Min(_squares[across], Math.Min(_squares[east], _squares[north]));
            _squares[cell] = (byte)Math.Min(_longest, around + 1);
        }
    }

    /// <summary>
    /// Only a neighbour that is untaken and in the same zone counts, which keeps each rectangle
    /// within one area.
    /// </summary>
    private int Free(int cell, Side side) =>
        _cells[cell].Next[(int)side] is var next and not Cell.None
        && _squares[next] > 0
        && _cells[next].Zone == _cells[cell].Zone
            ? next
            : Cell.None;

    private void Grow(int corner, int row, int smallest)
    {
        _block[0, 0] = corner;
        var (width, depth, canWiden, canDeepen) = (1, 1, true, true);
        // Widening and deepening take turns, which keeps the block near a square. A direction that
        // has failed stays closed, as the cell that stopped it would still be in the way of a
        // larger block.
        while (canWiden || canDeepen)
        {
            canWiden = canWiden && width < _longest && TryWiden(width, depth);
            width += canWiden ? 1 : 0;
            canDeepen = canDeepen && depth < _longest && TryDeepen(width, depth);
            depth += canDeepen ? 1 : 0;
        }

        // An earlier rectangle of this round may have taken part of the square.
        if (Math.Min(width, depth) >= smallest)
        {
            Take(row, 0, 0, width, depth);
        }
    }

    private bool TryWiden(int width, int depth)
    {
        for (var z = 0; z < depth; z++)
        {
            // The new cell must also link back to the one south of it. Otherwise, where floors lie
            // above each other, a row could run on to another storey than the row before. A failed
            // try leaves entries only outside the block's size, where nobody reads them.
            var cell = _block[z, width] = Free(_block[z, width - 1], Side.East);
            if (cell == Cell.None || (z > 0 && _cells[cell].Next[(int)Side.South] != _block[z - 1, width]))
            {
                return false;
            }
        }

        return true;
    }

    private bool TryDeepen(int width, int depth)
    {
        for (var x = 0; x < width; x++)
        {
            var cell = _block[depth, x] = Free(_block[depth - 1, x], Side.North);
            if (cell == Cell.None || (x > 0 && _cells[cell].Next[(int)Side.West] != _block[depth, x - 1]))
            {
                return false;
            }
        }

        return true;
    }

    /// <summary>Makes a rectangle of a part of the block, or several if it is too uneven for one.</summary>
    private void Take(int row, int left, int near, int width, int depth)
    {
        var (right, far) = (left + width - 1, near + depth - 1);
        var heights = new Vector4(Height(left, near), Height(right, near), Height(left, far), Height(right, far));
        var (errorAlongX, errorAlongZ) = MeasureUnevenness(left, near, right, far);
        // The surface between the four corners misses a cell by no more than both errors together,
        // hence the sum. At a step of 0.3 the limit is 0.21.
        if (errorAlongX + errorAlongZ > field.Measures.Step * 0.7f)
        {
            // Halves the direction that bends more. A row of one or two cells has no error, so the
            // side that is cut has at least three and neither half is empty: 5 becomes 2 and 3.
            var (halfWidth, halfDepth) = errorAlongX > errorAlongZ ? (width / 2, 0) : (0, depth / 2);
            Take(row, left, near, halfWidth > 0 ? halfWidth : width, halfDepth > 0 ? halfDepth : depth);
            Take(row, left + halfWidth, near + halfDepth, width - halfWidth, depth - halfDepth);
            return;
        }

        var cells = new int[width * depth];
        for (var (z, index) = (near, 0); z <= far; z++)
        {
            for (var x = left; x <= right; x++)
            {
                // Zero marks the cell as taken for the rest of this round and for later ones. The
                // order, row by row, is the one Rectangle.CellAt counts on.
                _squares[cells[index++] = _block[z, x]] = 0;
            }
        }

        _rectangles.Add(new Rectangle(_cells[cells[0]].Column, row + near, width, depth, heights, cells));
    }

    /// <summary>How far its rows, and its columns, are at worst from being straight.</summary>
    private (float AlongX, float AlongZ) MeasureUnevenness(int left, int near, int right, int far)
    {
        var (alongX, alongZ) = (0f, 0f);
        // At least 1, so that a block one cell wide or deep does not divide by zero.
        var (perColumn, perRow) = (1f / Math.Max(1, right - left), 1f / Math.Max(1, far - near));
        for (var z = near; z <= far; z++)
        {
            var (west, east) = (Height(left, z), Height(right, z));
            for (var x = left; x <= right; x++)
            {
                var height = Height(x, z);
                alongX = float.MaxNative(alongX, Math.Abs(height - float.Lerp(west, east, (x - left) * perColumn)));
                alongZ = float.MaxNative(
                    alongZ,
                    Math.Abs(height - float.Lerp(Height(x, near), Height(x, far), (z - near) * perRow))
                );
            }
        }

        return (alongX, alongZ);
    }

    private float Height(int x, int z) => _cells[_block[z, x]].Height;
}
