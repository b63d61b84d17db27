namespace Engine.Navigation;

/// <summary>Finds all nodes that can be reached for no more than a cost.</summary>
public sealed class NavigationFlood(Vector3 start, uint maxCost, Action<NavigationFlood>? completed = null)
    : NavigationSearch(start)
{
    private protected override void Search(GraphWalker walker)
    {
        walker.Begin(this, Origin, goal: null);
        while (walker.Next() is { } node && walker.CostOf(node) <= maxCost)
        {
            Nodes.Add(node);
            walker.Expand(node);
        }
    }

    private protected override void Report() => completed?.Invoke(this);
}
