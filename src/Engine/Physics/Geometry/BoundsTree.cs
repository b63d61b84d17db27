/*
 * Sorts boxes into a binary tree once, in the constructor, and does not change it afterwards.
 * Build cuts the items in two again and again, with Split choosing the cut, and each node keeps
 * the boxes of both its children. A Walk then goes down the tree with its own small stack: call
 * Begin first, then Next until it returns -1.
 */
using System.Runtime.CompilerServices;
using Engine.Mathematics;

namespace Engine.Physics;

/// <summary>A hierarchy over boxes that stand still, to find those that a <see cref="Probe"/> meets.</summary>
internal sealed class BoundsTree
{
    /// <summary>
    /// Also the size of a walk's stack, which gains at most one entry for each level it goes down.
    /// </summary>
    private const int MaxDepth = 64;

    // Keeps flat boxes from being missed by a ray along their edge.
    private const float Margin = 1e-3f;

    private readonly Node[] _nodes;
    private readonly int _root;
    private int _count;

    public BoundsTree(ReadOnlySpan<Bounds> items)
    {
        _nodes = new Node[Math.Max(0, items.Length - 1)];
        IsEmpty = items.IsEmpty;
        if (!IsEmpty)
        {
            (_root, Bounds) = Build(items, [.. Enumerable.Range(0, items.Length)], depth: 0);
        }
    }

    public bool IsEmpty { get; }
    public Bounds Bounds { get; }

    private static Bounds Join(in Bounds one, in Bounds other) =>
        new(Vector3.MinNative(one.Min, other.Min), Vector3.MaxNative(one.Max, other.Max));

    /// <summary>
    /// Half the surface: a box of 2 by 3 by 4 gives 6 + 12 + 8 = 26. Only comparisons use it, so
    /// the factor of two does not matter.
    /// </summary>
    private static float Area(in Bounds bounds) =>
        Vector3.Dot(bounds.Size, new Vector3(bounds.Size.Y, bounds.Size.Z, bounds.Size.X));

    /// <summary>Moves one group to the front and returns its length: the cut after which a probe meets the least.</summary>
    private static int Split(ReadOnlySpan<Bounds> items, Span<int> order)
    {
        const int Bins = 8;
        var centers = Bounds.Empty;
        foreach (var item in order)
        {
            centers = Join(centers, new Bounds(items[item].Center, items[item].Center));
        }

        // The added parts avoid a division by zero when the centres coincide, and keep the
        // farthest one below 8. With centres 4 apart the scale is 8 / 4.005, which puts the last
        // at 7.99, in bin 7.
        var scale = new Vector3(Bins) / (centers.Size * 1.001f + new Vector3(Margin));
        Span<Bounds> bins = stackalloc Bounds[3 * Bins];
        Span<int> counts = stackalloc int[3 * Bins];
        bins.Fill(Bounds.Empty);
        foreach (var item in order)
        {
            var place = (items[item].Center - centers.Min) * scale;
            for (var axis = 0; axis < 3; axis++)
            {
                var bin = axis * Bins + Math.Clamp((int)place[axis], 0, Bins - 1);
                bins[bin] = Join(bins[bin], items[item]);
                counts[bin]++;
            }
        }

        var best = (Cost: float.MaxValue, Axis: 0, Bin: 0);
        Span<float> costAbove = stackalloc float[Bins];
        for (var axis = 0; axis < 3; axis++)
        {
            var (bounds, count) = (Bounds.Empty, 0);
            for (var bin = Bins - 1; bin > 0; bin--)
            {
                (bounds, count) = (Join(bounds, bins[axis * Bins + bin]), count + counts[axis * Bins + bin]);
                // Holds the cost of everything from this bin upwards, so that the next loop can
                // price each cut in one pass.
                costAbove[bin] = Area(bounds) * count;
            }

            (bounds, count) = (Bounds.Empty, 0);
            for (var bin = 1; bin < Bins; bin++)
            {
                (bounds, count) = (Join(bounds, bins[axis * Bins + bin - 1]), count + counts[axis * Bins + bin - 1]);
                var cost = Area(bounds) * count + costAbove[bin];
                // A cut that leaves one side empty is no cut, and the area of an empty box must
                // not decide.
                if (count > 0 && count < order.Length && cost < best.Cost)
                {
                    best = (cost, axis, bin);
                }
            }
        }

        var front = 0;
        for (var index = 0; index < order.Length; index++)
        {
            // Must use the same scale as the binning, or the groups would differ from those that
            // were priced.
            if (((items[order[index]].Center - centers.Min) * scale)[best.Axis] < best.Bin)
            {
                (order[front], order[index]) = (order[index], order[front]);
                front++;
            }
        }

        // If the centres coincide, no cut was found and the front is empty; halving still gives
        // both sides an item.
        return front > 0 && front < order.Length ? front : order.Length / 2;
    }

    private (int Link, Bounds Bounds) Build(ReadOnlySpan<Bounds> items, Span<int> order, int depth)
    {
        if (order.Length == 1)
        {
            // The complement makes item 0 into -1, so a negative link is an item and any other a
            // node.
            return (~order[0], items[order[0]].Expanded(Margin));
        }

        // Taken before the children are built, so a parent comes before them and the root of
        // several items is node 0.
        var index = _count++;
        // From depth 32 on the items are just halved. That takes at most 31 more levels for any
        // int count, so the depth stays below 64.
        var cut = order.Length > 2 && depth < MaxDepth / 2 ? Split(items, order) : order.Length / 2;
        var (left, right) = (Build(items, order[..cut], depth + 1), Build(items, order[cut..], depth + 1));
        _nodes[index] = new Node(left.Bounds, left.Link, right.Bounds, right.Link);
        return (index, Join(left.Bounds, right.Bounds));
    }

    /// <summary>Goes through the items that a probe meets, the nearer ones first where it can tell.</summary>
    public struct Walk
    {
        private Node[] _nodes;
        private Stack _waiting;
        private int _count;

        public void Begin(BoundsTree tree)
        {
            _nodes = tree._nodes;
            _waiting[0] = (tree._root, 0);
            _count = tree.IsEmpty ? 0 : 1;
        }

        /// <summary>The next item within <paramref name="reach"/>, or -1.</summary>
        public int Next(in Probe probe, float reach)
        {
            // The reach may shrink from call to call, as waiting entries are checked against it
            // again. It must not grow, because what was dropped does not come back.
            while (_count > 0)
            {
                var (link, distance) = _waiting[--_count];
                while (distance <= reach)
                {
                    if (link < 0)
                    {
                        return ~link;
                    }

                    ref readonly var node = ref _nodes[link];
                    var (left, right) = (probe.DistanceTo(node.LeftBounds), probe.DistanceTo(node.RightBounds));
                    (link, distance, var later, var laterDistance) =
                        left <= right ? (node.Left, left, node.Right, right) : (node.Right, right, node.Left, left);
                    if (laterDistance <= reach)
                    {
                        // Only the farther child waits; the loop goes straight on into the nearer
                        // one.
                        _waiting[_count++] = (later, laterDistance);
                    }
                }
            }

            return -1;
        }
    }

    /// <summary>A link is the index of a node, or the complement of an item's.</summary>
    private readonly record struct Node(Bounds LeftBounds, int Left, Bounds RightBounds, int Right);

    [InlineArray(MaxDepth)]
    private struct Stack
    {
        private (int Link, float Distance) _first;
    }
}
