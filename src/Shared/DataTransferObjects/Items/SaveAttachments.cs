namespace RadazUvodarIderezi.Shared.DataTransferObjects;

/// <summary>Sets the attachments fitted to a firearm: one bit for each place in its list.</summary>
public sealed class SaveAttachmentsRequest
{
    public string? ItemInstanceId { get; set; }
    public ushort AttachmentEquipFlags { get; set; }
}

public sealed class SaveAttachmentsResult : IInventoryResult
{
    public InventoryUpdate InventoryUpdate { get; set; }
}
