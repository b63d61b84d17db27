/*
 * Makes the basic lumps from which larger solids are joined and carved. Each method returns a Clay
 * of two parts that must agree: a function for the distance, negative inside, and a box around the
 * solid. The box matters as much as the function, since Add skips a lump whose box is out of reach
 * and SurfaceNet lays its grid only around the box. Egg and Trunk estimate their distances, which
 * are exact at the surface and rougher away from it.
 */
using Content.Geometry;
using Engine.Mathematics;

namespace Content.Characters;

internal sealed partial class Clay
{
    /// <summary>
    /// A limb of no length, which works because Limb keeps its divisor above zero.
    /// </summary>
    public static Clay Ball(Vector3 center, float radius) => Limb(center, radius, center, radius);

    public static Clay Egg(Vector3 center, Vector3 radii) =>
        new(
            point =>
            {
                // The size is 1 on the surface; dividing by the slope turns the excess into a
                // length. With radii of 10, a point 15 from the center has size 1.5 and slope
                // 0.15, which gives 5. At the center the slope is 0, and a radius stands in.
                var unit = (point - center) / radii;
                var (size, slope) = (unit.Length(), (unit / radii).Length());
                return slope > 0 ? size * (size - 1) / slope : -radii.X;
            },
            Bounds.Around(center, 2 * radii)
        );

    /// <summary>A tapering rod with round ends.</summary>
    public static Clay Limb(Vector3 from, float fromRadius, Vector3 to, float toRadius)
    {
        var span = to - from;
        var perLength = span / Math.Max(span.LengthSquared(), 1e-6f);
        return new(
            point =>
            {
                // Clamping to the ends is what rounds them: beyond an end, the distance is to that
                // end point.
                var along = Scalars.Clamp01(Vector3.Dot(point - from, perLength));
                return Vector3.Distance(point, from + span * along) - float.Lerp(fromRadius, toRadius, along);
            },
            Bounds.Empty.Including(from).Including(to).Expanded(Math.Max(fromRadius, toRadius))
        );
    }

    /// <summary>Limbs from joint to joint, from a run of numbers: x, y, z, radius.</summary>
    public static Clay Chain(params float[] joints)
    {
        // Needs at least two joints of four numbers each. Neighbouring limbs share the ball at
        // their joint, so they meet without a blend.
        var points = joints.Chunk(4).Select(joint => (At: new Vector3(joint), Radius: joint[3])).ToArray();
        return points
            .Zip(points[1..], (from, to) => Limb(from.At, from.Radius, to.At, to.Radius))
            .Aggregate((chain, limb) => chain.Add(limb));
    }

    public static Clay Slab(Vector3 center, Vector3 size, float rounding) =>
        new(
            point =>
            {
                // How far the point lies beyond a box shrunk by the rounding; taking the rounding
                // off again at the end restores the size and rounds the edges.
                var beyond = Vector3.Abs(point - center) - size / 2 + new Vector3(rounding);
                var inside = Math.Min(0, Math.Max(beyond.X, Math.Max(beyond.Y, beyond.Z)));
                return Vector3.Max(beyond, Vector3.Zero).Length() + inside - rounding;
            },
            Bounds.Around(center, size)
        );

    /// <summary>An upright body with flat ends, smooth through its sections, which are given from the bottom up.</summary>
    /// <param name="squareness">0 for ellipses, up to 1 for rounded boxes.</param>
    /// <param name="sections">Height, half the width, and z of the front and of the back.</param>
    public static Clay Trunk(float squareness, params (float Y, float HalfWidth, float Front, float Back)[] sections)
    {
        var girths = Paths.Smooth([.. sections.Select(s => new Vector3(s.HalfWidth, s.Front, s.Back))], 6);
        // One height for each girth, since both are read by the same row, and rising, as the
        // binary search requires.
        var heights = Paths.Sample(girths.Length - 1, HeightAt);
        var (bottom, top) = (heights[0], heights[^1]);
        var (most, least) = (girths.Aggregate(Vector3.Max), girths.Aggregate(Vector3.Min));
        return new(
            point =>
            {
                // A height between two rows comes back as the complement of the upper one. The
                // clamp keeps a row below it, even for points under the bottom or over the top.
                var found = Array.BinarySearch(heights, point.Y);
                var row = Math.Clamp(found < 0 ? ~found : found, 1, heights.Length - 1);
                var (low, high) = (girths[row - 1], girths[row]);
                var girth = Vector3.Lerp(low, high, Scalars.InverseLerp(heights[row - 1], heights[row], point.Y));
                var radii = new Vector2(girth.X, (girth.Y - girth.Z) / 2);
                var unit = new Vector2(point.X, point.Z - (girth.Y + girth.Z) / 2) / radii;
                // Blends the ellipse with a fourth-power norm, which bulges into the corners: a
                // unit of (0.8, 0.8) has size 1.13 in the first, outside, but 0.95 in the second,
                // inside.
                var size = float.Lerp(unit.Length(), MathF.Sqrt((unit * unit).Length()), squareness);
                var radius = unit == Vector2.Zero ? radii.Y : unit.Length() / (unit / radii).Length();
                return Math.Max((size - 1) * radius, Math.Max(bottom - point.Y, point.Y - top));
            },
            new Bounds(new Vector3(-most.X, bottom, least.Z), new Vector3(most.X, top, most.Y))
        );

        // Every span between sections gets an equal part of the way, however tall it is. At way 1
        // the lower section stays the last but one, so that the upper one exists.
        float HeightAt(float way)
        {
            var place = way * (sections.Length - 1);
            var below = Math.Min((int)place, sections.Length - 2);
            return float.Lerp(sections[below].Y, sections[below + 1].Y, place - below);
        }
    }
}
