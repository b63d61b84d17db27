/*
 * Builds, once and in the constructor, the tree of boxes that rays are traced through. BuildNode
 * cuts a set of triangles into at most eight groups with Split, which uses the cheapest cut that
 * CheapestCut finds over sixteen bins on each axis. Groups of eight or fewer become leaves; larger
 * ones go through BuildNode again. The groups are slices of one array that Split reorders in
 * place, so siblings never overlap and may be built at the same time.
 */
using Engine.Mathematics;

namespace Content.Lighting;

internal sealed partial class RayTree
{
    private const int Bins = 16;
    private const int WorthAThread = 20_000;

    public RayTree(LevelGeometry geometry, Func<LevelTriangle, bool> includes)
    {
        // Each entry keeps the triangle's index in the whole geometry, so a hit needs no
        // translation back after the filter. Growing the box gives some depth to that of a flat
        // triangle along an axis.
        Boxed[] triangles =
        [
            .. Enumerable
                .Range(0, geometry.Triangles.Length)
                .Where(index => includes(geometry.Triangles[index]))
                .Select(index => new Boxed(index, geometry.BoundsOf(index).Expanded(1e-4f))),
        ];
        // The root is a node even for a handful of triangles, which then hang under it as a single
        // leaf, so Visit needs no special start.
        _root = BuildNode(geometry, Group.Of(triangles));
    }

    private static Node BuildNode(LevelGeometry geometry, Group whole)
    {
        List<Group> groups = [whole];
        // The group with the largest surface is opened first, as rays are likeliest to meet it.
        // MaxBy gives null once no group has more than eight members, and that ends the loop
        // early.
        while (
            groups.Count < Width
            && groups.Where(group => group.Members.Length > Width).MaxBy(group => Surface(group.Bounds)) is { } largest
        )
        {
            var cut = Split(largest.Members.Span);
            groups.Remove(largest);
            groups.AddRange(Group.Of(largest.Members[..cut]), Group.Of(largest.Members[cut..]));
        }

        var children = new object[groups.Count];
        void Build(int i) =>
            children[i] =
                groups[i].Members.Length > Width ? BuildNode(geometry, groups[i]) : BuildLeaf(geometry, groups[i]);
        if (whole.Members.Length > WorthAThread)
        {
            Parallel.For(0, groups.Count, Build);
        }
        else
        {
            for (var i = 0; i < groups.Count; i++)
            {
                Build(i);
            }
        }

        return new Node
        {
            Min = Points.Of(groups.Count, i => groups[i].Bounds.Min),
            Max = Points.Of(groups.Count, i => groups[i].Bounds.Max),
            Children = children,
        };
    }

    private static Leaf BuildLeaf(LevelGeometry geometry, Group group)
    {
        var triangles = Array.ConvertAll(group.Members.ToArray(), member => member.Triangle);
        Points Corners(int corner) => Points.Of(triangles.Length, i => geometry.Corner(triangles[i], corner));
        var first = Corners(0);
        return new Leaf
        {
            First = first,
            ToSecond = Corners(1) - first,
            ToThird = Corners(2) - first,
            Triangles = triangles,
        };
    }

    /// <summary>Reorders into two parts whose boxes rays meet least often, and answers where the second starts.</summary>
    private static int Split(Span<Boxed> members)
    {
        var centers = Bounds.Empty;
        foreach (var member in members)
        {
            centers = centers.Including(member.Bounds.Center);
        }

        // The 0.999 keeps the farthest centre in the last bin: centres spread over 4 give a scale
        // of 3.996, so the far one lands at 15.98, in bin 15 and not 16. The lower limit prevents
        // a division by zero where all centres share a coordinate.
        var scale = new Vector3(Bins * 0.999f) / Vector3.Max(centers.Size, new Vector3(1e-6f));
        int BinOf(in Boxed member, int axis) => (int)((member.Bounds.Center - centers.Min) * scale)[axis];

        var best = (Cost: float.MaxValue, Axis: 0, Bin: 0);
        Span<Bounds> boxes = stackalloc Bounds[Bins];
        Span<int> counts = stackalloc int[Bins];
        for (var axis = 0; axis < 3; axis++)
        {
            boxes.Fill(Bounds.Empty);
            counts.Clear();
            foreach (var member in members)
            {
                var bin = BinOf(member, axis);
                boxes[bin] = boxes[bin].Including(member.Bounds);
                counts[bin]++;
            }

            var (cost, cut) = CheapestCut(boxes, counts, members.Length);
            best = cost < best.Cost ? (cost, axis, cut) : best;
        }

        var front = 0;
        for (var i = 0; i < members.Length; i++)
        {
            if (BinOf(members[i], best.Axis) < best.Bin)
            {
                (members[front], members[i]) = (members[i], members[front]);
                front++;
            }
        }

        // Without a usable cut, as when all centres coincide, front stays 0. Halving still leaves
        // two parts with members in them, which BuildNode needs to come to an end.
        return front > 0 ? front : members.Length / 2;
    }

    /// <summary>
    /// A cut at bin 5 puts bins 0 to 4 in front. Its cost is each side's surface times its members,
    /// such as 3 * 10 + 5 * 6 = 60. Cuts with an empty side are refused; if none is left, the cost
    /// stays at float.MaxValue and Split passes over the axis.
    /// </summary>
    private static (float Cost, int Bin) CheapestCut(Span<Bounds> boxes, Span<int> counts, int total)
    {
        Span<float> surfaceFrom = stackalloc float[Bins];
        var box = Bounds.Empty;
        for (var bin = Bins - 1; bin > 0; bin--)
        {
            surfaceFrom[bin] = Surface(box = box.Including(boxes[bin]));
        }

        var (best, before) = ((Cost: float.MaxValue, Bin: 0), 0);
        box = Bounds.Empty;
        for (var bin = 1; bin < Bins; bin++)
        {
            (box, before) = (box.Including(boxes[bin - 1]), before + counts[bin - 1]);
            var cost = Surface(box) * before + surfaceFrom[bin] * (total - before);
            best = before > 0 && before < total && cost < best.Cost ? (cost, bin) : best;
        }

        return best;
    }

    /// <summary>
    /// Half the real surface, which is enough because costs are only compared: a box of 1 by 2 by 3
    /// gives 11, not 22.
    /// </summary>
    private static float Surface(Bounds box) =>
        box.Size.X * box.Size.Y + box.Size.Y * box.Size.Z + box.Size.Z * box.Size.X;

    private readonly record struct Boxed(int Triangle, Bounds Bounds);

    private sealed record Group(Memory<Boxed> Members, Bounds Bounds)
    {
        public static Group Of(Memory<Boxed> members)
        {
            var bounds = Bounds.Empty;
            foreach (var member in members.Span)
            {
                bounds = bounds.Including(member.Bounds);
            }

            return new Group(members, bounds);
        }
    }
}
