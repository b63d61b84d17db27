/*
 * Turns the delivered items of a bundle into a list of id and count entries beside the bundle's
 * own id, and brings back the inventory change.
 */
namespace RadazUvodarIderezi.Shared.DataTransferObjects;

/// <summary>Tells what a purchased bundle delivered, and asks for whatever is missing.</summary>
public sealed class RectifyPurchaseRequest
{
    /// <summary>
    /// Leaves both properties null until an initializer or a deserializer sets them.
    /// </summary>
    public RectifyPurchaseRequest() { }

    public RectifyPurchaseRequest(IEnumerable<KeyValuePair<string, uint>> fulfilledItems, string purchasedItemId)
    {
        PurchasedItemId = purchasedItemId;
        // The query runs here and fills a new array, so later changes to fulfilledItems do not
        // reach the request.
        Entries =
        [
            .. fulfilledItems.Select(item => new RectifyPurchaseRequestEntry
            {
                ItemId = item.Key,
                Count = (int)item.Value,
            }),
        ];
    }

    public string? PurchasedItemId { get; set; }
    public RectifyPurchaseRequestEntry[]? Entries { get; set; }
}

public sealed class RectifyPurchaseRequestEntry
{
    public string? ItemId { get; set; }
    public int Count { get; set; }

    public override string ToString() => $"RectifyPurchaseRequestEntry: {ItemId}({Count})";
}

public sealed class RectifyPurchaseResult : IInventoryResult
{
    public InventoryUpdate InventoryUpdate { get; set; }
}
