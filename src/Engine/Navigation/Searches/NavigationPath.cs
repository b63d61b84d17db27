namespace Engine.Navigation;

/// <summary>Finds the cheapest way between the ground nearest to two points.</summary>
public class NavigationPath : NavigationSearch
{
    /// <summary>How much further from the target than the nearest ground the path may end if that cannot be reached.</summary>
    private const float Detour = 1.5f;

    private NavigationPoint _goal;
    private Action<NavigationPath>? _completed;

    public NavigationPath() { }

    public NavigationPath(Vector3 start, Vector3 target, Action<NavigationPath>? completed = null) =>
        Setup(start, target, completed);

    public Vector3 Target { get; private set; }

    /// <summary>From start to end, both included: through the middle of each gate, until a modifier has been over them.</summary>
    public List<Vector3> Points { get; } = [];

    /// <summary>Of the whole way, with penalties.</summary>
    public uint Cost { get; private set; }

    /// <summary>Metres along <see cref="Points"/>.</summary>
    public float Length
    {
        get
        {
            var length = 0f;
            for (var index = 1; index < Points.Count; index++)
            {
                length += Vector3.Distance(Points[index - 1], Points[index]);
            }

            return length;
        }
    }

    /// <summary>The links that it takes, in their order, each once.</summary>
    public IEnumerable<NavigationLink> Links =>
        Nodes.Select(node => node.Link).OfType<NavigationLink>().Where((_, index) => index % 2 == 0);

    /// <summary>The seeker that asked, which hears first.</summary>
    internal Seeker? Seeker { get; set; }

    internal Vector3 StartPoint => Origin.Position;
    internal Vector3 EndPoint => _goal.Position;

    public void Setup(Vector3 start, Vector3 target, Action<NavigationPath>? completed = null)
    {
        Ask(start);
        (Target, _completed, Seeker, Cost) = (target, completed, null, 0);
        Points.Clear();
    }

    /// <summary>The gate by which it enters the node at <paramref name="index"/>.</summary>
    internal Connection GateInto(int index)
    {
        foreach (var exit in Nodes[index - 1].Connections)
        {
            if (exit.Target == Nodes[index])
            {
                return exit;
            }
        }

        // A link that was switched off by an earlier callback of this frame.
        return new Connection(Nodes[index], Nodes[index].Position, Nodes[index].Position);
    }

    internal override void Forget()
    {
        base.Forget();
        (_goal, _completed, Seeker) = (default, null, null);
    }

    internal override void Locate(NavigationWorld world)
    {
        base.Locate(world);
        if (HasError)
        {
            return;
        }

        // Somebody on a table is reached at the table's foot.
        var goal = world.FindNearest(Target);
        if (goal is { } nearest && !Origin.Node.CanReach(nearest.Node))
        {
            goal = Origin.Node.Graph.FindNearest(
                Target,
                Vector3.Distance(nearest.Position, Target) + Detour,
                Origin.Node
            );
        }

        (_goal, Error) = goal is { } found
            ? (found, null)
            : (default(NavigationPoint), "No ground near the target is joined to the start.");
    }

    private protected override void Search(GraphWalker walker)
    {
        walker.Begin(this, Origin, _goal);
        while (walker.Next() is { } node)
        {
            if (node == _goal.Node)
            {
                Cost = uint.CreateSaturating(walker.CostOf(node));
                walker.TraceBack(node, Nodes);
                LayPoints();
                return;
            }

            walker.Expand(node);
        }

        Error = "Every way to the target is closed to this search.";
    }

    private protected override void Report()
    {
        // Who hears first may release it, and have it asked something else.
        var completed = _completed;
        Seeker?.Receive(this);
        completed?.Invoke(this);
    }

    private void LayPoints()
    {
        Points.EnsureCapacity(Nodes.Count + 1);
        Points.Add(StartPoint);
        for (var index = 1; index < Nodes.Count; index++)
        {
            var gate = GateInto(index);
            if ((gate.Left + gate.Right) / 2 is var middle && middle != Points[^1])
            {
                Points.Add(middle);
            }
        }

        Points.Add(EndPoint);
    }
}
