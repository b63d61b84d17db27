/*
 * Runs the walker without a goal, so the estimate is the cost alone and Nodes fills by rising
 * cost, beginning with the origin's node.
 */
namespace Engine.Navigation;

/// <summary>Finds all nodes that can be reached for no more than a cost.</summary>
public sealed class NavigationFlood : NavigationSearch
{
    private uint _maxCost;
    private Action<NavigationFlood>? _completed;

    public NavigationFlood() { }

    public NavigationFlood(Vector3 start, uint maxCost, Action<NavigationFlood>? completed = null) =>
        Setup(start, maxCost, completed);

    public void Setup(Vector3 start, uint maxCost, Action<NavigationFlood>? completed = null)
    {
        Ask(start);
        (_maxCost, _completed) = (maxCost, completed);
    }

    internal override void Forget()
    {
        base.Forget();
        _completed = null;
    }

    private protected override void Search(GraphWalker walker)
    {
        walker.Begin(this, Origin, goal: null);
        // No later node can be cheaper, so the first above the limit ends the flood: with 2000,
        // costs of 0, 1500 and 2100 give two nodes.
        while (walker.Next() is { } node && walker.CostOf(node) <= _maxCost)
        {
            Nodes.Add(node);
            walker.Expand(node);
        }
    }

    private protected override void Report() => _completed?.Invoke(this);
}
