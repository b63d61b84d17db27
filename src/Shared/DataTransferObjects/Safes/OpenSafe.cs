namespace RadazUvodarIderezi.Shared.DataTransferObjects;

/// <summary>Opens a safe that is ready.</summary>
public sealed class OpenSafeRequest : IHaveInstanceId
{
    public string? InstanceId { get; set; }
}

public sealed class OpenSafeResult : IInventoryResult
{
    /// <summary>Item id and count of all that the safe gave.</summary>
    public Dictionary<string, int>? SafeDropResults { get; set; }
    public InventoryUpdate InventoryUpdate { get; set; }
}
