/*
 * Arranges children in cells, one axis at a time. Each Arrange first has CountCells settle rows
 * and columns for the present number of children, then sizes the cell along that axis if it is
 * fitted, and places the children. The results are written back to the serialized fields, so
 * authored values may be overwritten.
 */
using Engine.Content;
using Engine.Ui;

namespace RadazUvodarIderezi.Scripts.UI;

/// <summary>A grid whose cells share out its rectangle. The children fill it row by row.</summary>
public sealed class FlexibleGridLayout : LayoutGroup
{
    public enum FitType
    {
        Uniform = 0,
        Width = 1,
        Height = 2,
        FixedRows = 3,
        FixedColumns = 4,
    }

    [Serialized]
    internal FitType fitType;

    [Serialized]
    internal int rows = 1;

    [Serialized]
    internal int columns = 1;

    /// <summary>The size of a cell, along each axis that is not fitted to the parent.</summary>
    [Serialized]
    internal Vector2 cellSize;

    [Serialized]
    internal Vector2 spacing;

    [Serialized]
    internal bool fitX;

    [Serialized]
    internal bool fitY;

    public override void Arrange(Axis axis)
    {
        var children = CollectChildren();
        if (children.Count == 0)
        {
            return;
        }

        CountCells(children.Count);
        var (index, isAcross) = ((int)axis, axis == Axis.Horizontal);
        var count = isAcross ? columns : rows;
        if (isAcross ? fitX : fitY)
        {
            // The gaps are taken off before sharing: a room of 320 with three columns and a
            // spacing of 10 gives (320 - 20) / 3 = 100.
            cellSize[index] = (Room(axis) - spacing[index] * (count - 1)) / count;
        }

        for (var i = 0; i < children.Count; i++)
        {
            // With three columns, child 4 lands in column 4 % 3 = 1 and row 4 / 3 = 1.
            var cell = isAcross ? i % columns : i / columns;
            Place(children[i], axis, Padding.Before(axis) + cell * (cellSize[index] + spacing[index]), cellSize[index]);
        }
    }

    private void CountCells(int children)
    {
        if (fitType is FitType.Uniform or FitType.Width or FitType.Height)
        {
            fitX = fitY = true;
            // The smallest square that holds them all: five children give 3 by 3. Uniform keeps
            // that, while Width and Height trim one side below.
            rows = columns = (int)Math.Ceiling(Math.Sqrt(children));
        }

        (rows, columns) = (Math.Max(1, rows), Math.Max(1, columns));
        // Division rounded up, with both counts at least 1 by now. Five children in three columns
        // need (5 + 3 - 1) / 3 = 2 rows.
        if (fitType is FitType.Width or FitType.FixedColumns)
        {
            rows = (children + columns - 1) / columns;
        }
        else if (fitType is FitType.Height or FitType.FixedRows)
        {
            columns = (children + rows - 1) / rows;
        }
    }
}
