namespace Engine.Navigation;

/// <summary>A question to the navigation graphs and, once it is done, its answer. Costs are thousandths of a metre.</summary>
public abstract class NavigationSearch
{
    public const int CostPerMetre = 1000;

    private protected NavigationSearch(Vector3 start) => Start = start;

    public Vector3 Start { get; }

    /// <summary>Given when it is started; never 0, and not again for 65,535 searches.</summary>
    public ushort Id { get; internal set; }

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

    /// <summary>Finds its ends on the graphs; on the main thread.</summary>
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

    private protected abstract void Search(GraphWalker walker);

    private protected abstract void Report();
}
