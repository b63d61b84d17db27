/*
 * Walks the tree from the root to find the nearest triangle on a ray, or just whether there is
 * one. Trace and IsBlocked each put a Search on their own stack and hand it by reference to Visit,
 * which tests the boxes of a node's children, goes into the nearest first and calls Test at the
 * leaves. Each hit shortens the ray, so that boxes farther away drop out. The tree is only read
 * here, and all that changes is in the Search, which is why threads can share it.
 */
using System.Runtime.CompilerServices;
using System.Runtime.Intrinsics;
using Lanes = System.Runtime.Intrinsics.Vector256<float>;

namespace Content.Lighting;

/// <summary>Where a ray ends: the triangle, or -1, and the weights of its second and third corner there.</summary>
internal readonly record struct RayHit(int Triangle, float Distance, Vector2 Weights);

/// <summary>Finds what rays hit. Boxes and triangles are tested eight at a time; any number of threads may ask.</summary>
internal sealed partial class RayTree
{
    /// <summary>
    /// The number of floats in a Vector256, and so the most children of a node and triangles of a
    /// leaf. It cannot change without the vector type.
    /// </summary>
    private const int Width = 8;

    private readonly Node _root;

    /// <summary>
    /// Distances count in lengths of the direction, so they are true distances only if it is
    /// normalized. A miss gives triangle -1, the full length as distance, and zero weights.
    /// </summary>
    public RayHit Trace(Vector3 origin, Vector3 direction, float length = 1e4f)
    {
        var ray = new Search(origin, direction, length, stopsAtFirst: false);
        Visit(_root, ref ray);
        return new RayHit(ray.Triangle, ray.Length, ray.Weights);
    }

    /// <summary>
    /// Any hit will do, not the nearest, so the walk ends at the first leaf that has one. A
    /// triangle exactly at the given length does not block.
    /// </summary>
    public bool IsBlocked(Vector3 origin, Vector3 direction, float length)
    {
        var ray = new Search(origin, direction, length, stopsAtFirst: true);
        Visit(_root, ref ray);
        return ray.Triangle >= 0;
    }

    [MethodImpl(MethodImplOptions.AggressiveOptimization)]
    private static void Visit(Node node, ref Search ray)
    {
        var (low, high) = ((node.Min - ray.Origin) * ray.Inverse, (node.Max - ray.Origin) * ray.Inverse);
        // A ray is inside a box from the last of its three entries to the first of its three
        // exits. Entries are held at 0 or more, so a box around the origin counts as entered at 0
        // and one behind it fails, its exit being negative.
        var enters = Vector256.MaxNative(
            Vector256.MaxNative(Vector256.MinNative(low.X, high.X), Vector256.MinNative(low.Y, high.Y)),
            Vector256.MaxNative(Vector256.MinNative(low.Z, high.Z), Lanes.Zero)
        );
        var leaves = Vector256.MinNative(
            Vector256.MinNative(Vector256.MaxNative(low.X, high.X), Vector256.MaxNative(low.Y, high.Y)),
            Vector256.MinNative(Vector256.MaxNative(low.Z, high.Z), Vector256.Create(ray.Length))
        );
        // Lanes without a child hold a box of zeros that a ray could meet, so they are masked off:
        // three children leave the mask 7.
        var waiting =
            Vector256.LessThanOrEqual(enters, leaves).ExtractMostSignificantBits() & (1u << node.Children.Length) - 1;
        while (waiting != 0)
        {
            var lane = Nearest(enters, waiting);
            // The ray may have become shorter since the boxes were tested. If even the nearest one
            // left starts beyond its end, the others do too.
            if (enters[lane] > ray.Length)
            {
                return;
            }

            waiting &= ~(1u << lane);
            if (node.Children[lane] is Leaf leaf)
            {
                Test(leaf, ref ray);
            }
            else
            {
                Visit((Node)node.Children[lane], ref ray);
            }

            if (ray.StopsAtFirst && ray.Triangle >= 0)
            {
                return;
            }
        }
    }

    /// <summary>
    /// Solves for where the ray crosses each triangle's plane: u and v are the weights of the
    /// second and third corner. The sign of the divisor is not looked at, so both faces are hit. A
    /// divisor of zero, from a parallel ray or an unused lane, makes u and v infinite or NaN, which
    /// cannot pass all the comparisons below.
    /// </summary>
    [MethodImpl(MethodImplOptions.AggressiveOptimization)]
    private static void Test(Leaf leaf, ref Search ray)
    {
        var across = Points.Cross(ray.Direction, leaf.ToThird);
        var scale = Lanes.One / Points.Dot(leaf.ToSecond, across);
        var offset = ray.Origin - leaf.First;
        var along = Points.Cross(offset, leaf.ToSecond);
        var (u, v) = (Points.Dot(offset, across) * scale, Points.Dot(ray.Direction, along) * scale);
        var distance = Points.Dot(leaf.ToThird, along) * scale;

        // A little slack keeps rays from slipping between two triangles.
        var slack = Vector256.Create(-1e-5f);
        var inside =
            Vector256.GreaterThanOrEqual(u, slack)
            & Vector256.GreaterThanOrEqual(v, slack)
            & Vector256.GreaterThanOrEqual(Lanes.One - u - v, slack);
        var hits = (
            inside
            & Vector256.GreaterThan(distance, Lanes.Zero)
            & Vector256.LessThan(distance, Vector256.Create(ray.Length))
        ).ExtractMostSignificantBits();
        if (hits != 0)
        {
            var lane = Nearest(distance, hits);
            (ray.Triangle, ray.Length, ray.Weights) = (
                leaf.Triangles[lane],
                distance[lane],
                new Vector2(u[lane], v[lane])
            );
        }
    }

    /// <summary>
    /// Needs at least one candidate bit. Each step clears the lowest: 0b10110 visits lanes 1, 2 and
    /// 4. On a tie the lower lane wins.
    /// </summary>
    [MethodImpl(MethodImplOptions.AggressiveInlining)]
    private static int Nearest(Lanes distances, uint candidates)
    {
        var best = BitOperations.TrailingZeroCount(candidates);
        for (candidates &= candidates - 1; candidates != 0; candidates &= candidates - 1)
        {
            var lane = BitOperations.TrailingZeroCount(candidates);
            best = distances[lane] < distances[best] ? lane : best;
        }

        return best;
    }

    /// <summary>Eight vectors, axis by axis.</summary>
    private readonly struct Points(Lanes x, Lanes y, Lanes z)
    {
        public readonly Lanes X = x,
            Y = y,
            Z = z;

        [MethodImpl(MethodImplOptions.AggressiveInlining)]
        public static Points operator -(in Points a, in Points b) => new(a.X - b.X, a.Y - b.Y, a.Z - b.Z);

        [MethodImpl(MethodImplOptions.AggressiveInlining)]
        public static Points operator *(in Points a, in Points b) => new(a.X * b.X, a.Y * b.Y, a.Z * b.Z);

        [MethodImpl(MethodImplOptions.AggressiveInlining)]
        public static Lanes Dot(in Points a, in Points b) => a.X * b.X + a.Y * b.Y + a.Z * b.Z;

        [MethodImpl(MethodImplOptions.AggressiveInlining)]
        public static Points Cross(in Points a, in Points b) =>
            new(a.Y * b.Z - a.Z * b.Y, a.Z * b.X - a.X * b.Z, a.X * b.Y - a.Y * b.X);

        [MethodImpl(MethodImplOptions.AggressiveInlining)]
        public static Points All(Vector3 point) =>
            new(Vector256.Create(point.X), Vector256.Create(point.Y), Vector256.Create(point.Z));

        /// <summary>Lanes beyond the count stay zero.</summary>
        public static Points Of(int count, Func<int, Vector3> pointAt)
        {
            // The count may be 8 at most, as WithElement throws beyond the last lane.
            var (xs, ys, zs) = (Lanes.Zero, Lanes.Zero, Lanes.Zero);
            for (var lane = 0; lane < count; lane++)
            {
                var point = pointAt(lane);
                (xs, ys, zs) = (
                    xs.WithElement(lane, point.X),
                    ys.WithElement(lane, point.Y),
                    zs.WithElement(lane, point.Z)
                );
            }

            return new Points(xs, ys, zs);
        }
    }

    private struct Search(Vector3 origin, Vector3 direction, float length, bool stopsAtFirst)
    {
        public readonly Points Origin = Points.All(origin);
        public readonly Points Direction = Points.All(direction);
        /// <summary>
        /// The tiny addition turns a component of 0 into an inverse of 1e20 instead of infinity,
        /// which would give NaN when multiplied by 0 for an origin level with a box's face. It is
        /// lost in rounding for ordinary components.
        /// </summary>
        public readonly Points Inverse = Points.All(Vector3.One / (direction + new Vector3(1e-20f)));
        public readonly bool StopsAtFirst = stopsAtFirst;
        /// <summary>
        /// First the limit of the search, then the distance of the nearest hit so far.
        /// </summary>
        public float Length = length;
        public int Triangle = -1;
        public Vector2 Weights;
    }

    /// <summary>
    /// Lane i of Min and Max is the box of Children[i], so the three must keep the same order.
    /// </summary>
    private sealed class Node
    {
        public Points Min,
            Max;

        /// <summary>Nodes and leaves.</summary>
        public required object[] Children;
    }

    private sealed class Leaf
    {
        public Points First,
            ToSecond,
            ToThird;
        public required int[] Triangles;
    }
}
