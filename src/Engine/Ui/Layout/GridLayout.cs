/*
 * Asks for and hands out space in equal cells. Measure and Arrange both turn the child count into
 * columns and rows through Cells, and Length turns those into a size. With the flexible constraint
 * the columns follow from the current width, so the width must be set before the height is
 * measured or arranged.
 */
using Engine.Content;

namespace Engine.Ui;

public enum GridConstraint
{
    /// <summary>As many columns as fit.</summary>
    Flexible,
    FixedColumns,
    FixedRows,
}

/// <summary>Children in cells of one size, row by row; with fixed rows, column by column.</summary>
public sealed class GridLayout : LayoutGroup
{
    [field: Serialized]
    public Vector2 CellSize
    {
        get;
        set => SetLayout(ref field, value);
    } = new(100);

    [field: Serialized]
    public Vector2 Spacing
    {
        get;
        set => SetLayout(ref field, value);
    }

    [field: Serialized]
    public GridConstraint Constraint
    {
        get;
        set => SetLayout(ref field, value);
    }

    [field: Serialized]
    public int ConstraintCount
    {
        get;
        // At least 1, because Cells divides by it.
        set => SetLayout(ref field, Math.Max(1, value));
    } = 2;

    /// <summary>Widens the cells until each row is full. It needs a width of its own, and no fixed rows.</summary>
    [field: Serialized]
    public bool FillsRows
    {
        get;
        set => SetLayout(ref field, value);
    }

    public override LayoutSize Measure(Axis axis)
    {
        var count = CollectChildren().Count;
        if (axis == Axis.Horizontal && Constraint == GridConstraint.Flexible)
        {
            // The least is one column, the preferred a near square: 10 children ask for 4 columns.
            var square = (int)Math.Ceiling(Math.Sqrt(count));
            return new LayoutSize(Length(axis, 1) + Padding.Along(axis), Length(axis, square) + Padding.Along(axis));
        }

        var (columns, rows) = Cells(count);
        return new LayoutSize(Length(axis, axis == Axis.Horizontal ? columns : rows) + Padding.Along(axis));
    }

    public override void Arrange(Axis axis)
    {
        var children = CollectChildren();
        var (columns, rows) = Cells(children.Count);
        var start = AlignedStart(axis, Length(axis, axis == Axis.Horizontal ? columns : rows));
        var size = CellSize[(int)axis];
        // With a room of 350, cells of 100 and gaps of 10, three columns fit and each widens to
        // 360 / 3 - 10 = 110. Alignment is dropped, as full rows leave nothing to spare.
        if (FillsRows && axis == Axis.Horizontal)
        {
            // A short last row, or a single one, keeps the width of full ones.
            var full = Constraint == GridConstraint.Flexible ? Math.Max(columns, FittingColumns) : columns;
            (size, start) = ((Room(axis) + Spacing.X) / full - Spacing.X, Padding.Left);
        }

        var step = size + Spacing[(int)axis];
        for (var i = 0; i < children.Count; i++)
        {
            var (column, row) =
                Constraint == GridConstraint.FixedRows ? (i / rows, i % rows) : (i % columns, i / columns);
            Place(children[i], axis, start + step * (axis == Axis.Horizontal ? column : row), size);
        }
    }

    private int FittingColumns
    {
        get
        {
            // A row of n cells has n - 1 gaps, so one gap is added to the room before dividing.
            // This small allowance keeps a column that float error would drop.
            const float Rounding = 0.01f;
            return (int)((Room(Axis.Horizontal) + Spacing.X + Rounding) / (CellSize.X + Spacing.X));
        }
    }

    private (int Columns, int Rows) Cells(int count)
    {
        // The upper bound stays at 1 without children, as Math.Clamp throws when it is below the
        // lower one.
        var given =
            Constraint == GridConstraint.Flexible ? Math.Clamp(FittingColumns, 1, Math.Max(1, count)) : ConstraintCount;
        // Rounds up: 7 children in 3 columns need 3 rows.
        var needed = (count + given - 1) / given;
        return Constraint == GridConstraint.FixedRows ? (needed, given) : (given, needed);
    }

    /// <summary>
    /// Zero cells would come to minus one gap, hence the floor of 0.
    /// </summary>
    private float Length(Axis axis, int cells) => Math.Max(0, (cells * (CellSize + Spacing) - Spacing)[(int)axis]);
}
