namespace Engine.Navigation;

/// <summary>Drops the thin rectangles that trace slanted borders: they would be half of all nodes, and lead nowhere.</summary>
internal static class Slivers
{
    private const int Thickest = 3;

    public static List<Rectangle> Drop(CellField field, List<Rectangle> rectangles)
    {
        var thin = rectangles
            .Where(rectangle => Math.Min(rectangle.Width, rectangle.Depth) <= Thickest)
            .OrderBy(rectangle => rectangle.Cells.Length)
            .ToList();

        // Not until nothing is left to drop: that would eat a narrow, slanted blind alley from its end.
        for (var round = 0; round < 2; round++)
        {
            thin.RemoveAll(rectangle => TryDrop(field, rectangle));
        }

        return rectangles.FindAll(rectangle => !field.Cells[rectangle.Cells[0]].IsGone);
    }

    /// <summary>One may go if it lies along a border and the ground round it is in one piece, so that no way is cut.</summary>
    private static bool TryDrop(CellField field, Rectangle rectangle)
    {
        var (pieces, border) = (0, 0);
        var before = field.Step(rectangle.CellAt(Side.South, rectangle.Width - 1), Side.South);
        for (var side = Side.East; side <= Side.South; side++)
        {
            var (length, along) = (rectangle.LengthOf(side), (Side)(((int)side + 1) % 4));
            for (var count = 0; count < length; count++)
            {
                var cell = field.Step(
                    rectangle.CellAt(side, along is Side.North or Side.East ? count : length - 1 - count),
                    side
                );
                var expected = field.Step(count == 0 ? field.Step(before, side) : before, along);
                border += cell == Cell.None ? 1 : 0;
                pieces += cell != Cell.None && cell != expected ? 1 : 0;
                before = cell;
            }
        }

        // Ground that is marked, or all there is of a passage's end, stays.
        var longest = Math.Max(rectangle.Width, rectangle.Depth);
        if (
            pieces != 1
            || border < longest
            || border > rectangle.Width + rectangle.Depth + Thickest
            || field.Cells[rectangle.Cells[0]].Zone != 0
        )
        {
            return false;
        }

        foreach (var cell in rectangle.Cells)
        {
            field.Cells[cell].IsGone = true;
        }

        return true;
    }
}
