namespace RadazUvodarIderezi.Shared.DataTransferObjects;

/// <summary>Takes back the contract of a match that failed to start, and refunds it.</summary>
public sealed class CancelContractRequest
{
    public string? MatchId { get; set; }
}

public sealed class CancelContractResult : IInventoryResult
{
    public InventoryUpdate InventoryUpdate { get; set; }
}
