namespace RadazUvodarIderezi.Shared.DataTransferObjects;

/// <summary>Removes side jobs whose time is over.</summary>
public sealed class ExpireSideJobsRequest
{
    public string[]? ItemInstanceIds { get; set; }
}

public sealed class ExpireSideJobsResult : IInventoryResult
{
    public InventoryUpdate InventoryUpdate { get; set; }
}
