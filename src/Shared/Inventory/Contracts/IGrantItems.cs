namespace RadazUvodarIderezi.Shared.Inventory;

/// <summary>Something that gives items when it is claimed.</summary>
public interface IGrantItems
{
    IReadOnlyList<GrantItemsRequestEntry> GrantItemRequestEntries { get; }
    bool IsClaimed { get; }
}
