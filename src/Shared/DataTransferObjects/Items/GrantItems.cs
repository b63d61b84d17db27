namespace RadazUvodarIderezi.Shared.DataTransferObjects;

/// <summary>A list of rewards: what a match pays, or what a message holds.</summary>
public sealed class GrantItemsRequest : ISecureRequest
{
    public GrantItemsRequestEntry[] Entries
    {
        get;
        set => field = value ?? [];
    } = [];
    public string? DeveloperSecretKey { get; set; }

    public void ThrowIfNotValid()
    {
        if (Array.Find(Entries, entry => entry.Count < 1) is { } invalid)
        {
            throw new ArgumentException(
                $"GrantItemsRequest has invalid GrantItemsRequest {invalid.ItemId}:{invalid.Count}"
            );
        }
    }
}

/// <summary>So many of an item, or of a currency.</summary>
[Serializable]
public sealed class GrantItemsRequestEntry
{
    public GrantItemsRequestEntry() { }

    public GrantItemsRequestEntry(string itemId, int count) => (ItemId, Count) = (itemId, count);

    public string ItemId { get; set; } = "";
    public int Count { get; set; }

    public override string ToString() => $"[{ItemId}:{Count}]";
}

public sealed class GrantItemsResult : IInventoryResult
{
    public InventoryUpdate InventoryUpdate { get; set; }
}
