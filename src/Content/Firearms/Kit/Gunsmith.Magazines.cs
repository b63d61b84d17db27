/*
 * Draws what holds the ammunition: box magazines, belts, shell loops and revolver cylinders with
 * their rounds. Magazine picks its own bone and piece through scopes that restore the former ones
 * on return; the other methods draw wherever the caller has set the work to go. Cylinder and
 * Rounds share Chambers, so they line up only if given the same height and chamber radius.
 */
using Content.Geometry;
using static Content.Characters.Surfaces;

namespace Content.Firearms;

internal sealed partial class Gunsmith
{
    /// <summary>With its ribs, its foot and the topmost round.</summary>
    public void Magazine(BoxMagazine shape, Paint paint, Paint foot)
    {
        using var _ = Moving(Part.Magazine);
        Strip(paint, shape.Width, 2, 0, 1, -0.5f, 0.5f);
        // Fractions of the depth: the ribs cover -0.24 to -0.12 and 0.12 to 0.24, evenly about the
        // middle.
        foreach (var rib in _isClose ? (float[])[-0.24f, 0.12f] : [])
        {
            Strip(paint.Shaded(1.4f), shape.Width + 1.8f, 0.6f, 0.3f, 0.96f, rib, rib + 0.12f);
        }

        Rod(Brass, shape.Top + 3, shape.Z - 0.4f * shape.Depth, shape.Z + 0.4f * shape.Depth, 4.5f);
        using var __ = Removable(Piece.MagazineFoot);
        // Must come after Removable, since Mesh is looked up anew on each use: opened earlier,
        // this placement would go to another builder and miss the foot.
        using var ___ = Mesh.At(shape.Foot.Place, pitch: shape.Foot.Pitch);
        Mesh.Use(foot).Box(new(0, -3, 0), new(shape.Width + 4, 9, shape.Depth + 5), _isClose ? 2 : 0);

        void Strip(Paint strip, float width, float bevel, float from, float to, float back, float front)
        {
            Vector2[] Edge(float side) =>
                Paths.Sample(
                    _isClose && shape.Curve != 0 ? 6 : 1,
                    way =>
                    {
                        // From and to are shares of the magazine's length: for a rib from 0.3 to
                        // 0.96, halfway is 0.63.
                        var (at, along) = (float.Lerp(from, to, way), shape.Along(float.Lerp(from, to, way)));
                        // The direction turned by a quarter, so the depth is measured square to
                        // the curve.
                        return shape.At(at) + side * shape.Depth * new Vector2(-along.Y, along.X);
                    }
                );
            // The front edge is reversed so that the outline runs round without crossing itself.
            Mesh.Use(strip).ExtrudeAcross([.. Edge(back), .. Edge(front).Reverse()], width, _isClose ? bevel : 0);
        }
    }

    /// <summary>A row of rounds on their way into the feed, through a run of x and y.</summary>
    public void Belt(float z, float length, params float[] through)
    {
        var way = Outlines.Of(through);
        foreach (var at in Paths.Sample(_isClose ? 9 : 4, t => t * (way.Length - 1)))
        {
            // At the last point the index would leave no next one. With 4 points, 3 becomes
            // segment 2 and a share of 1. The run needs at least two points.
            var i = Math.Min((int)at, way.Length - 2);
            var place = Vector2.Lerp(way[i], way[i + 1], at - i);
            Mesh.Use(Brass).Cylinder(new(place, z - length / 2), new(place, z + 0.2f * length), 5, _isClose ? 10 : 4);
            Mesh.Use(Copper)
                .Cylinder(new(place, z + 0.2f * length), new(place, z + length / 2), 4, _isClose ? 10 : 4, 0, 1);
        }
    }

    /// <summary>Spare shells in loops on the left of a receiver.</summary>
    public void ShellHolder(Paint hull, int count)
    {
        // Each shell takes 24 along z, and the plate stands out 4 at either end: 6 shells give
        // 152.
        Block(Polymer, new(-20, 30, 108), new(6, 34, 24 * count + 8));
        foreach (var z in Paths.Spread(108 - 12 * count, 108 + 12 * count, count))
        {
            Wire(hull, 9.5f, -30, -4, z, -30, 44, z);
            Wire(Brass, 10.2f, -30, 44, z, -30, 55, z);
        }
    }

    /// <summary>A cylinder with a chamber and a flute for each of six rounds.</summary>
    public void Cylinder(Paint paint, float y, float from, float to, float radius, float chambers)
    {
        Rod(paint, y, from, to, radius);
        foreach (var place in _isClose ? Chambers(y, chambers) : [])
        {
            // Scaled about the axis, not about the origin, hence y is taken off and put back.
            var edge = new Vector2(0, y) + 1.62f * (place - new Vector2(0, y));
            Mesh.Use(paint.Shaded(0.5f))
                .Cylinder(new(edge, from + 0.35f * (to - from)), new(edge, to + 0.2f), 0.2f * radius, 8);
            Mesh.Use(Recess).Cylinder(new(place, to - 1), new(place, to + 0.4f), 0.26f * radius, 10);
        }
    }

    /// <summary>Six cartridges in a circle.</summary>
    public void Rounds(float y, float from, float to, float chambers)
    {
        foreach (var place in Chambers(y, chambers))
        {
            Mesh.Use(Brass).Cylinder(new(place, from), new(place, from + 2.4f), 6.2f, _isClose ? 12 : 5);
            // Keeps the brass chosen by the line above.
            Mesh.Cylinder(new(place, from + 2), new(place, to - 12), 5.2f, _isClose ? 12 : 5);
            Mesh.Use(Copper).Cylinder(new(place, to - 12), new(place, to), 5, _isClose ? 12 : 5, 0, 2);
        }
    }

    /// <summary>
    /// Swaps x and y: a place at (12, 0) lands at (0, y + 12), straight above the axis.
    /// </summary>
    private static IEnumerable<Vector2> Chambers(float y, float radius) =>
        Outlines.Circle(radius, 6).Select(place => new Vector2(place.Y, place.X + y));
}
