namespace Engine.Navigation;

/// <summary>
/// A question to the navigation graphs and, once it is done, its answer. Costs are thousandths of a metre. Whoever asks
/// often takes his searches from <see cref="NavigationWorld.Rent"/>, and releases them when he has done with the answer.
/// </summary>
public abstract class NavigationSearch
{
    public const int CostPerMetre = 1000;

    private NavigationWorld? _world;

    private protected NavigationSearch() { }

    public Vector3 Start { get; private set; }

    /// <summary>Given when it is started; never 0, and not again for 65,535 searches.</summary>
    public ushort Id { get; private set; }

    /// <summary>One bit for each tag that it may enter.</summary>
    public int AllowedTags { get; set; } = -1;

    /// <summary>By tag; may be shorter than 32.</summary>
    public uint[] TagPenalties { get; set; } = [];

    public ITraversalProvider? TraversalProvider { get; set; }

    /// <summary>While it runs, the node whose neighbours are being priced.</summary>
    public NavigationNode? CurrentNode { get; internal set; }

    /// <summary>Of a path from start to end, of a flood by rising cost.</summary>
    public List<NavigationNode> Nodes { get; } = [];

    public bool IsDone { get; private set; }
    public bool IsCancelled { get; private set; }

    /// <summary>Why there is no answer; null if there is one.</summary>
    public string? Error { get; private protected set; }

    public bool HasError => Error is not null;

    /// <summary>What its provider threw.</summary>
    internal Exception? Fault { get; private set; }

    /// <summary>Nodes that it has looked at, as a measure of its work.</summary>
    internal int Effort { get; private set; }

    internal bool IsIdle { get; set; }

    private protected NavigationPoint Origin { get; private set; }

    /// <summary>The rule without a provider: the node is walkable and its tag allowed.</summary>
    public bool Allows(NavigationNode node) => node.IsWalkable && (AllowedTags >> node.Tag & 1) != 0;

    /// <summary>The cost without a provider: the node's penalty and that of its tag.</summary>
    public uint PenaltyOf(NavigationNode node) =>
        node.Penalty + (node.Tag < TagPenalties.Length ? TagPenalties[node.Tag] : 0);

    /// <summary>Its callback will not be called.</summary>
    public void Cancel()
    {
        if (!IsDone)
        {
            (IsCancelled, IsDone, Error) = (true, true, "The search was cancelled.");
        }
    }

    /// <summary>Lets it serve another question. Nobody may look at it any more.</summary>
    public void Release()
    {
        if (!IsDone)
        {
            throw new InvalidOperationException($"Search {Id} is not done yet.");
        }

        // One that was cancelled may still be in the queue.
        if (!IsCancelled)
        {
            _world!.TakeBack(this);
        }
    }

    internal void BeginIn(NavigationWorld world, ushort id)
    {
        if (Id != 0)
        {
            throw new InvalidOperationException($"Search {Id} has been started before; make a new one.");
        }

        (_world, Id) = (world, id);
    }

    /// <summary>Finds its ends on the graphs.</summary>
    internal virtual void Locate(NavigationWorld world)
    {
        if (world.FindNearest(Start) is { } origin)
        {
            Origin = origin;
            return;
        }

        Error = "There is no navigation mesh near the start.";
    }

    internal void Execute(GraphWalker walker)
    {
        try
        {
            if (!HasError)
            {
                Search(walker);
                Effort = walker.Expanded;
            }
        }
        catch (Exception exception)
        {
            (Fault, Error) = (exception, exception.Message);
        }

        CurrentNode = null;
    }

    internal void Finish()
    {
        if (!IsCancelled)
        {
            IsDone = true;
            Report();
        }
    }

    /// <summary>Lets go of whoever asked and of the graph: in its pool it outlives the match that they belong to.</summary>
    internal virtual void Forget()
    {
        (TraversalProvider, Origin, Fault) = (null, default, null);
        Nodes.Clear();
    }

    /// <summary>Forgets the last answer, but keeps its memory.</summary>
    private protected void Ask(Vector3 start)
    {
        (Start, Id, AllowedTags, TagPenalties, TraversalProvider) = (start, 0, -1, [], null);
        (IsDone, IsCancelled, Error, Fault, Effort) = (false, false, null, null, 0);
        Nodes.Clear();
    }

    private protected abstract void Search(GraphWalker walker);

    private protected abstract void Report();
}
