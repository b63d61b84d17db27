namespace RadazUvodarIderezi.Shared.DataTransferObjects;

/// <summary>Spends cash and spare copies on the next level of an item.</summary>
public sealed class UpgradeInventoryInstanceRequest
{
    public string? InstanceId { get; set; }
}

public sealed class UpgradeInventoryItemResult : IInventoryResult
{
    public InventoryUpdate InventoryUpdate { get; set; }
}
