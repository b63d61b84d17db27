namespace RadazUvodarIderezi.Shared.DataTransferObjects;

/// <summary>Buys an item of a store for cash or gold, at the price that the player saw.</summary>
public sealed class PurchaseVirtualItemRequest
{
    public string? CatalogVersion { get; set; }
    public string? CharacterId { get; set; }
    public Dictionary<string, string>? CustomTags { get; set; }
    public string? ItemId { get; set; }
    public int Price { get; set; }
    public string? StoreId { get; set; }
    public string? VirtualCurrency { get; set; }
}

public sealed class PurchaseVirtualItemResult : IInventoryResult
{
    public bool Success { get; set; }
    public string? ErrorMessage { get; set; }
    public InventoryUpdate InventoryUpdate { get; set; }

    public PurchaseItemResult AsPurchaseItemResult() => new() { Items = [.. InventoryUpdate.ItemInstances] };
}
