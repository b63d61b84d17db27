namespace RadazUvodarIderezi.Scripts.Ai;

/// <summary>Sorts places into square cells as seen from above: columns along x, rows along z.</summary>
public sealed class Grid
{
    private const float Epsilon = 0.01f;
    private const int None = -1;

    /// <summary>The last place in each cell, row by row; and for each place, the one before it in its cell.</summary>
    private int[] _cellListRoots = [];
    private int[] _cellListLinks = [];

    public int Columns { get; private set; }

    public int Rows { get; private set; }

    /// <summary>Begins anew with these, and keeps its memory.</summary>
    public void Fill(List<Position> positions, float spacing)
    {
        var (min, max) = (new Vector3(float.MaxValue), new Vector3(float.MinValue));
        foreach (var position in positions)
        {
            (min, max) = (Vector3.Min(min, position.Pos), Vector3.Max(max, position.Pos));
        }

        min -= new Vector3(Epsilon);
        var size = (max + new Vector3(Epsilon) - min) / spacing;
        (Columns, Rows) = positions.Count == 0 ? (0, 0) : ((int)MathF.Ceiling(size.X), (int)MathF.Ceiling(size.Z));
        Reserve(ref _cellListRoots, Rows * Columns);
        Reserve(ref _cellListLinks, positions.Count);
        _cellListRoots.AsSpan().Fill(None);
        for (var index = 0; index < positions.Count; index++)
        {
            var place = (positions[index].Pos - min) / spacing;
            var (row, column) = (Math.Clamp((int)place.Z, 0, Rows - 1), Math.Clamp((int)place.X, 0, Columns - 1));
            ref var root = ref _cellListRoots[row * Columns + column];
            (_cellListLinks[index], root) = (root, index);
        }
    }

    public bool ContainsCell(int row, int column) => row >= 0 && row < Rows && column >= 0 && column < Columns;

    public bool IsCellEmpty(int row, int column) => RootOf(row, column) == None;

    /// <summary>Fills the list with the indices of the places in a cell, the highest first.</summary>
    public void FillPositionLocalIndices(int row, int column, List<int> indices)
    {
        indices.Clear();
        for (var index = RootOf(row, column); index != None; index = _cellListLinks[index])
        {
            indices.Add(index);
        }
    }

    private static void Reserve(ref int[] array, int length) => array = array.Length < length ? new int[length] : array;

    private int RootOf(int row, int column) =>
        ContainsCell(row, column) ? _cellListRoots[row * Columns + column] : None;
}
