namespace RadazUvodarIderezi.Shared.Inventory;

/// <summary>Something that gives items when it is claimed.</summary>
public interface IGrantItems
{
    GrantItemsRequestEntry[] GrantItemRequestEntries { get; }
    IReadOnlyReactiveProperty<bool> IsClaimed { get; }
}
