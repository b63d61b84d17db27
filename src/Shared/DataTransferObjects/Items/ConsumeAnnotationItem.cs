namespace RadazUvodarIderezi.Shared.DataTransferObjects;

/// <summary>Claims what a message of the inbox holds, which removes the message.</summary>
public sealed class ConsumeAnnotationItemRequest
{
    public string? ItemInstanceId { get; set; }
}

public sealed class ConsumeAnnotationItemResult : IInventoryResult
{
    public InventoryUpdate InventoryUpdate { get; set; }
}
