namespace Engine.Navigation;

/// <summary>
/// The working memory of one search at a time, which takes nodes cheapest first. A way is measured between the points
/// at which it passes the gates, since the middles of rectangles of all sizes say little about its length.
/// </summary>
internal sealed class GraphWalker
{
    /// <summary>Overrating the rest of the way spares many nodes, and makes a path longer by this factor at the very worst.</summary>
    private const float Haste = 1.15f;

    private readonly PriorityQueue<int, float> _open = new();
    private Visit[] _visits = [];
    private NavigationSearch _search = null!;
    private NavigationPoint? _goal;
    private int _round;

    /// <summary>Nodes taken since the beginning.</summary>
    public int Expanded { get; private set; }

    public void Begin(NavigationSearch search, NavigationPoint origin, NavigationPoint? goal)
    {
        (_search, _goal, Expanded) = (search, goal, 0);
        if (_visits.Length < origin.Node.Graph.Capacity)
        {
            _visits = new Visit[origin.Node.Graph.Capacity];
        }

        _round++;
        _open.Clear();
        Offer(origin.Node, -1, origin.Position, 0);
    }

    /// <summary>Lets go of the last search and its graph, which may be those of a match that is over.</summary>
    public void Forget() => (_search, _goal, _visits) = (null!, null, []);

    public float CostOf(NavigationNode node) => _visits[node.Index].Cost;

    public NavigationNode? Next()
    {
        while (_open.TryDequeue(out var index, out _))
        {
            ref var visit = ref _visits[index];
            if (!visit.IsClosed)
            {
                visit.IsClosed = true;
                return visit.Node;
            }
        }

        return null;
    }

    public void Expand(NavigationNode node)
    {
        Expanded++;
        var search = _search;
        var provider = search.TraversalProvider;
        var (from, cost) = (_visits[node.Index].Entry, _visits[node.Index].Cost);
        search.CurrentNode = node;
        foreach (ref readonly var exit in node.Connections)
        {
            var next = exit.Target;
            ref var known = ref _visits[next.Index];
            if (
                (known.Round == _round && known.IsClosed)
                || !(provider?.CanTraverse(search, next) ?? search.Allows(next))
            )
            {
                continue;
            }

            var entry = Passage(exit, from);
            var extra = provider?.GetTraversalCost(search, next) ?? search.PenaltyOf(next);
            Offer(
                next,
                node.Index,
                entry,
                cost + Vector3.Distance(from, entry) * NavigationSearch.CostPerMetre + extra
            );
        }
    }

    public void TraceBack(NavigationNode last, List<NavigationNode> nodes)
    {
        for (var index = last.Index; index >= 0; index = _visits[index].Before)
        {
            nodes.Add(_visits[index].Node);
        }

        nodes.Reverse();
    }

    /// <summary>The point of a gate on the shortest way to the goal; without a goal, the nearest.</summary>
    private Vector3 Passage(in Connection gate, Vector3 from)
    {
        var along = gate.Right - gate.Left;
        var flat = new Vector2(along.X, along.Z);
        var start = new Vector2(from.X - gate.Left.X, from.Z - gate.Left.Z);
        var share = Vector2.Dot(start, flat);
        if (_goal is { Position: var goal })
        {
            var end = new Vector2(goal.X - gate.Left.X, goal.Z - gate.Left.Z);
            var (before, beyond) = (Math.Abs(Vector2.Cross(flat, start)), Math.Abs(Vector2.Cross(flat, end)));
            share = float.Lerp(share, Vector2.Dot(end, flat), before / (before + beyond + 1e-9f));
        }

        return gate.Left + along * float.ClampNative(share / (flat.LengthSquared() + 1e-9f), 0, 1);
    }

    private void Offer(NavigationNode node, int before, Vector3 entry, float cost)
    {
        var rest = _goal is { } goal ? Vector3.Distance(entry, goal.Position) * NavigationSearch.CostPerMetre : 0;
        var estimate = cost + rest * Haste;
        ref var visit = ref _visits[node.Index];
        if (visit.Round == _round && visit.Estimate <= estimate)
        {
            return;
        }

        (visit.Round, visit.IsClosed, visit.Node, visit.Before) = (_round, false, node, before);
        (visit.Entry, visit.Estimate, visit.Cost) = (entry, estimate, node == _goal?.Node ? cost + rest : cost);
        _open.Enqueue(node.Index, estimate);
    }

    private struct Visit
    {
        public NavigationNode Node;
        public int Round;
        public int Before;
        public Vector3 Entry;
        public float Cost;
        public float Estimate;
        public bool IsClosed;
    }
}
