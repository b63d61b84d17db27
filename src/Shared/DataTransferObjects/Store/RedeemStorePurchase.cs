namespace RadazUvodarIderezi.Shared.DataTransferObjects;

/// <summary>Asks for what a completed purchase of the app store bought. A transaction is delivered once, however often it comes.</summary>
public sealed class RedeemStorePurchaseRequest
{
    public string? ProductId { get; set; }
    public string? TransactionId { get; set; }
}

public sealed class RedeemStorePurchaseResult : IInventoryResult
{
    public InventoryUpdate InventoryUpdate { get; set; }
}
