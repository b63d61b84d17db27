namespace Engine.Navigation;

/// <summary>Prices the steps of a search, which runs in a later frame: it works with what it copied beforehand.</summary>
public interface ITraversalProvider
{
    bool CanTraverse(NavigationSearch search, NavigationNode node) => search.Allows(node);

    /// <summary>
    /// What the step from <see cref="NavigationSearch.CurrentNode"/> into <paramref name="node"/> costs besides its
    /// length, in thousandths of a metre.
    /// </summary>
    uint GetTraversalCost(NavigationSearch search, NavigationNode node);
}
