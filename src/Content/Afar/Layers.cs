/*
 * Answers, for a point and its normal, whether triangles cover it from outside and how many lie
 * closely beneath it. The constructor sorts triangles into a grid of cells; both questions then
 * send short straight ways through the grid, and PassedBy tests only triangles listed in the cells
 * that a way may touch. A triangle counts only where the way leaves through its front. The lists
 * are kept, not copied, so points and corners must stay unchanged until the last question is
 * asked.
 */
using Engine.Mathematics;

namespace Content.Afar;

/// <summary>Tells what lies on what where clothes, buttons and paint are worn over one another. Lengths are millimetres.</summary>
internal sealed class Layers
{
    private const float Thickest = 15;
    private const float ThickestBelow = 12;

    /// <summary>Nothing lies upon itself.</summary>
    private const float Gap = 0.2f;
    /// <summary>
    /// Only speed depends on this: a triangle is listed in each cell that its box touches, so a way
    /// that meets it finds it at any size.
    /// </summary>
    private const float Cell = 24;

    private readonly List<Vector3> _points;
    private readonly List<int> _corners;
    private readonly Func<int, int, bool> _belongTogether;
    private readonly Dictionary<(int, int, int), List<int>> _trianglesIn = [];

    /// <param name="points">Of the mesh.</param>
    /// <param name="corners">Three points for each triangle.</param>
    /// <param name="belongTogether">Whether one point can hide another for good.</param>
    public Layers(List<Vector3> points, List<int> corners, Func<int, int, bool> belongTogether)
    {
        (_points, _corners, _belongTogether) = (points, corners, belongTogether);
        for (var triangle = 0; triangle < corners.Count / 3; triangle++)
        {
            var (a, b, c) = CornersOf(triangle);
            foreach (var cell in CellsIn(Bounds.Empty.Including(a).Including(b).Including(c)))
            {
                if (!_trianglesIn.TryGetValue(cell, out var inside))
                {
                    _trianglesIn[cell] = inside = [];
                }

                inside.Add(triangle);
            }
        }
    }

    /// <summary>Whether a point, and a margin around it, is covered.</summary>
    public bool AreAbove(int point, Vector3 normal, float margin)
    {
        // A direction across the normal, found with the Y axis unless the normal nearly follows
        // it, as the cross product would then be close to zero.
        var aside =
            Vector3.Cross(normal, Math.Abs(normal.Y) < 0.9f ? Vector3.UnitY : Vector3.UnitX).Normalized * margin;
        ReadOnlySpan<Vector3> around =
        [
            Vector3.Zero,
            aside,
            Vector3.Transform(aside, Quaternion.AngleAxis(120, normal)),
            Vector3.Transform(aside, Quaternion.AngleAxis(240, normal)),
        ];
        foreach (var offset in around)
        {
            // Starts a gap outside the surface, so that the point's own triangles are not met, and
            // looks 15 mm further out. One uncovered way of the four is enough to call the point
            // uncovered, which keeps points near the rim of a cover.
            var passed = PassedBy(_points[point] + offset + normal * Gap, normal * Thickest);
            if (!passed.Any(triangle => _belongTogether(point, _corners[3 * triangle])))
            {
                return false;
            }
        }

        return true;
    }

    /// <summary>
    /// Counts triangles, whether worn together with the point or not, on the way from 12 mm beneath
    /// it to 0.2 mm beneath it.
    /// </summary>
    public int CountBelow(int point, Vector3 normal) =>
        PassedBy(_points[point] - normal * ThickestBelow, normal * (ThickestBelow - Gap)).Count();

    private static IEnumerable<(int, int, int)> CellsIn(Bounds box)
    {
        var (from, to) = (box.Min / Cell, box.Max / Cell);
        // Floor, not a bare cast, keeps negative places in their own cells: -10 mm is in cell -1.
        // A box from 20 to 50 mm gives cells 0, 1 and 2.
        for (var x = (int)MathF.Floor(from.X); x <= to.X; x++)
        for (var y = (int)MathF.Floor(from.Y); y <= to.Y; y++)
        for (var z = (int)MathF.Floor(from.Z); z <= to.Z; z++)
        {
            yield return (x, y, z);
        }
    }

    /// <summary>The triangles through whose backs a way leads out.</summary>
    private IEnumerable<int> PassedBy(Vector3 start, Vector3 way) =>
        CellsIn(Bounds.Empty.Including(start).Including(start + way))
            .SelectMany(cell => _trianglesIn.GetValueOrDefault(cell) ?? [])
            .Distinct()
            .Where(triangle => IsPassed(triangle, start, way));

    private bool IsPassed(int triangle, Vector3 start, Vector3 way)
    {
        var (a, b, c) = CornersOf(triangle);
        // Solves for where the way meets the triangle's plane: u and v are shares along two edges
        // from a, and the third quotient is the share of the way covered. A way parallel to the
        // plane makes the scale 0, but the last test refuses it, as the normal must lie within
        // about 72 degrees of the way.
        var (second, third, offset) = (b - a, c - a, start - a);
        var (across, along) = (Vector3.Cross(way, third), Vector3.Cross(offset, second));
        var scale = Vector3.Dot(second, across);
        var (u, v) = (Vector3.Dot(offset, across) / scale, Vector3.Dot(way, along) / scale);
        return u >= 0
            && v >= 0
            && u + v <= 1
            && Vector3.Dot(third, along) / scale is > 0 and < 1
            && Vector3.Dot(Vector3.Cross(second, third).Normalized, way.Normalized) > 0.3f;
    }

    private (Vector3 A, Vector3 B, Vector3 C) CornersOf(int triangle) =>
        (_points[_corners[3 * triangle]], _points[_corners[3 * triangle + 1]], _points[_corners[3 * triangle + 2]]);
}
