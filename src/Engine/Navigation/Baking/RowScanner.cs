/*
 * Works out the cells of one grid row at a time. Add cuts each facet to the row and then to its
 * columns, and Insert files each piece as a solid, a span of height, in its column's list from
 * below; FindCells then climbs each list and looks for gaps with enough headroom. The buffers are
 * cleared by Scan and used again, so a scanner must not serve two rows at once.
 */
using System.Runtime.InteropServices;
using Engine.Mathematics;

namespace Engine.Navigation;

/// <summary>Finds, for one row of columns, the heights at which somebody could stand.</summary>
internal sealed class RowScanner(CellGrid grid, BakeInput.Measures measures)
{
    /// <summary>
    /// A cut adds at most one corner to a convex polygon, so four corners grow to 8 at most after
    /// the four cuts for row and column.
    /// </summary>
    private const int MaxCorners = 12;

    private readonly List<Solid> _solids = [];
    /// <summary>
    /// For each column the index in _solids of its lowest solid, or -1; Next leads on from there.
    /// </summary>
    private readonly int[] _lowest = new int[grid.Width];
    private readonly List<Cell> _cells = [];

    /// <summary>The cells by column, and within a column from below.</summary>
    public Cell[] Scan(int row, List<BakeInput.Facet> facets)
    {
        _solids.Clear();
        _cells.Clear();
        Array.Fill(_lowest, -1);
        foreach (var facet in facets)
        {
            Add(facet, row);
        }

        for (var column = 0; column < grid.Width; column++)
        {
            FindCells(column);
        }

        return [.. _cells];
    }

    /// <summary>Keeps the part of a polygon between two planes across an axis.</summary>
    private static Span<Vector3> Slice(
        ReadOnlySpan<Vector3> polygon,
        int axis,
        float from,
        float to,
        Span<Vector3> result
    )
    {
        Span<Vector3> half = stackalloc Vector3[MaxCorners];
        return result[..Cut(half[..Cut(polygon, axis, from, 1, half)], axis, to, -1, result)];
    }

    private static int Cut(ReadOnlySpan<Vector3> polygon, int axis, float plane, int keptSide, Span<Vector3> result)
    {
        var count = 0;
        // Starts with the edge from the last corner to the first, so that the outline is closed.
        for (int index = 0, before = polygon.Length - 1; index < polygon.Length; before = index++)
        {
            var (from, to) = ((polygon[before][axis] - plane) * keptSide, (polygon[index][axis] - plane) * keptSide);
            if (from < 0 != to < 0)
            {
                // With the plane at 2, an edge from 1 to 5 has distances -1 and 3; the share is -1
                // / -4, a quarter of the way, which is 2.
                result[count++] = Vector3.Lerp(polygon[before], polygon[index], from / (from - to));
            }

            if (to >= 0)
            {
                result[count++] = polygon[index];
            }
        }

        return count;
    }

    private static Bounds Around(ReadOnlySpan<Vector3> polygon)
    {
        var bounds = Bounds.Empty;
        foreach (var corner in polygon)
        {
            bounds = bounds.Including(corner);
        }

        return bounds;
    }

    private void Add(in BakeInput.Facet facet, int row)
    {
        var strip = Slice(
            [facet.A, facet.B, facet.C, facet.D],
            2,
            grid.Z(row),
            grid.Z(row + 1),
            stackalloc Vector3[MaxCorners]
        );
        if (strip.IsEmpty)
        {
            return;
        }

        var bounds = Around(strip);
        Span<Vector3> piece = stackalloc Vector3[MaxCorners];
        var last = grid.ColumnAt(bounds.Max.X);
        for (var column = grid.ColumnAt(bounds.Min.X); column <= last; column++)
        {
            // A strip that is nearly level has the same heights in each column, so cutting it
            // again is spared.
            var here =
                bounds.Size.Y < 0.01f ? bounds : Around(Slice(strip, 0, grid.X(column), grid.X(column + 1), piece));
            if (!here.IsEmpty)
            {
                // A slope fills its column from its lowest to its highest point there, and one
                // stands at the highest.
                Insert(column, new Solid(here.Min.Y - facet.Depth, here.Max.Y, facet.IsGround));
            }
        }
    }

    /// <summary>Keeps a column's solids linked in the order of their bottoms.</summary>
    private void Insert(int column, Solid solid)
    {
        _solids.Add(solid);
        // Taken after the Add, which may move the list to a new array and leave an older span
        // behind.
        var solids = CollectionsMarshal.AsSpan(_solids);
        ref var link = ref _lowest[column];
        while (link >= 0 && solids[link].Bottom < solid.Bottom)
        {
            link = ref solids[link].Next;
        }

        // The link is a reference to the entry that is to change, be it in _lowest or in the solid
        // below. The new solid must take over its value before it is overwritten, or the rest of
        // the list is lost.
        solids[^1].Next = link;
        link = solids.Length - 1;
    }

    private void FindCells(int column)
    {
        var solids = CollectionsMarshal.AsSpan(_solids);
        // Until the first ground is met the lowest number stands for it, so obstacles alone fail
        // the step test and yield no cell.
        var (top, ground) = (float.MinValue, float.MinValue);
        for (var index = _lowest[column]; index >= 0; index = solids[index].Next)
        {
            var solid = solids[index];
            // The highest top so far counts, since a low solid may lie inside a taller one. With
            // ground at 0, an obstacle up to 0.2 gives a cell at 0.2, but one up to 0.8 gives none
            // at a step of 0.3.
            top = Math.Max(top, solid.Top);
            ground = solid.IsGround ? Math.Max(ground, solid.Top) : ground;
            var ceiling = solid.Next < 0 ? float.MaxValue : solids[solid.Next].Bottom;

            // Something low on the ground, such as a sill or the edge of a stair, is stepped over.
            if (ceiling - top >= measures.Height && top - ground <= measures.Step)
            {
                _cells.Add(
                    new Cell
                    {
                        Column = column,
                        Height = top,
                        Ceiling = ceiling,
                    }
                );
            }
        }
    }

    private record struct Solid(float Bottom, float Top, bool IsGround)
    {
        public int Next;
    }
}
