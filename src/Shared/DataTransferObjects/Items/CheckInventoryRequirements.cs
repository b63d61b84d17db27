namespace RadazUvodarIderezi.Shared.DataTransferObjects;

/// <summary>Asks for whatever every player must own and this one lacks.</summary>
public sealed class CheckInventoryRequirementsRequest;

public sealed class CheckInventoryRequirementsResult : IInventoryResult
{
    public InventoryUpdate InventoryUpdate { get; set; }
}
