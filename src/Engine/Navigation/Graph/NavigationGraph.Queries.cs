using Engine.Mathematics;

namespace Engine.Navigation;

public sealed partial class NavigationGraph
{
    /// <summary>A line that ends further above or below the ground than this ends on another storey.</summary>
    private const float StoreyGap = 2.2f;
    private const float Hair = 1e-3f;

    private readonly NodeLookup _lookup;
    private float[]? _summedAreas;

    /// <summary>The nearest walkable ground; with <paramref name="reachableFrom"/>, the nearest on that node's island.</summary>
    public NavigationPoint? FindNearest(Vector3 point, float maxDistance = 100, NavigationNode? reachableFrom = null) =>
        point.IsAllFinite ? _lookup.FindNearest(point, maxDistance, reachableFrom) : null;

    /// <summary>Any point on the ground, each as likely.</summary>
    public NavigationPoint RandomPoint(SeededRandom random)
    {
        _summedAreas ??= SumAreas();
        var place = Array.BinarySearch(_summedAreas, random.Value() * _summedAreas[^1]);
        var node = _nodes[place < 0 ? ~place : place];
        return new NavigationPoint(node, node.RandomPoint(random));
    }

    /// <summary>Whether a straight walk leaves the ground before its end. It takes no links.</summary>
    /// <param name="from">Counts as the nearest point of the ground.</param>
    /// <param name="to">On or above the ground.</param>
    /// <param name="reached">How far the walk gets.</param>
    /// <param name="hint">The node that it starts on, if known; saves looking for it.</param>
    /// <param name="allowedTags">One bit for each tag that counts as ground.</param>
    public bool Linecast(
        Vector3 from,
        Vector3 to,
        out Vector3 reached,
        NavigationNode? hint = null,
        int allowedTags = -1
    )
    {
        reached = from;
        var isHintGood =
            hint is { Link: null }
            && hint.Graph == this
            && (hint.ClosestPoint(from) - from).Flat.LengthSquared() < Hair;
        if ((isHintGood ? hint : FindNearest(from)?.Node) is not { } node || !to.IsAllFinite)
        {
            return true;
        }

        var blocked = Walk(ref node, node.ClosestPoint(from), to, out reached, avoidMarked: false, allowedTags);
        return blocked || Math.Abs(reached.Y - to.Y) > StoreyGap;
    }

    /// <summary>Walks from node to node and leaves the last in <paramref name="node"/>; true if it is stopped.</summary>
    /// <remarks>With <paramref name="avoidMarked"/> it also stops before a tag or a penalty that it is not on already.</remarks>
    internal static bool Walk(
        ref NavigationNode node,
        Vector3 from,
        Vector3 to,
        out Vector3 reached,
        bool avoidMarked,
        int allowedTags = -1,
        List<Vector3>? crossings = null
    )
    {
        var (start, way) = (new Vector2(from.X, from.Z), new Vector2(to.X - from.X, to.Z - from.Z));
        while (true)
        {
            ref readonly var tile = ref node.Tile;
            var exitX = way.X == 0 ? float.MaxValue : ((way.X > 0 ? tile.Max.X : tile.Min.X) - start.X) / way.X;
            var exitZ = way.Y == 0 ? float.MaxValue : ((way.Y > 0 ? tile.Max.Y : tile.Min.Y) - start.Y) / way.Y;
            var share = Math.Min(1, Math.Min(exitX, exitZ));
            reached = tile.PointAt(start + way * share);
            if (share == 1 || (reached - to).Flat.LengthSquared() < Hair * Hair)
            {
                return false;
            }

            if (
                NextNode(node, reached, way) is not { } next
                || (allowedTags >> next.Tag & 1) == 0
                || (avoidMarked && next.Tag + next.Penalty > 0 && (next.Tag, next.Penalty) != (node.Tag, node.Penalty))
            )
            {
                return true;
            }

            if (crossings is not null && Vector3.Distance(crossings[^1], reached) > Hair)
            {
                crossings.Add(reached);
            }

            node = next;
        }
    }

    /// <summary>The node behind the gate that <paramref name="way"/> passes at a point. At a corner, the one least grazed.</summary>
    private static NavigationNode? NextNode(NavigationNode node, Vector3 point, Vector2 way)
    {
        var (best, nearest) = ((NavigationNode?)null, float.MaxValue);
        var place = new Vector2(point.X, point.Z);
        var ahead = place + Vector2.Normalize(way) * (10 * Hair);
        foreach (ref readonly var exit in node.Connections)
        {
            var (left, right) = (new Vector2(exit.Left.X, exit.Left.Z), new Vector2(exit.Right.X, exit.Right.Z));
            var (min, max) = (Vector2.MinNative(left, right), Vector2.MaxNative(left, right));
            if (
                Vector2.DistanceSquared(place, Vector2.ClampNative(place, min, max)) > Hair * Hair
                || Vector2.Cross(right - left, way) <= 0
                || !exit.Target.IsWalkable
            )
            {
                continue;
            }

            var distance = Vector2.DistanceSquared(
                ahead,
                Vector2.ClampNative(ahead, exit.Target.Tile.Min, exit.Target.Tile.Max)
            );
            if (distance < nearest)
            {
                (best, nearest) = (exit.Target, distance);
            }
        }

        return best;
    }

    private float[] SumAreas()
    {
        var sum = 0f;
        return Array.ConvertAll(_nodes, node => sum += node.Area);
    }
}
