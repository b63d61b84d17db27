namespace RadazUvodarIderezi.Shared.DataTransferObjects;

/// <summary>Starts a safe's drill; the track is the one whose tier allows several drills at once.</summary>
public sealed class DrillSafeRequest : IHaveInstanceId
{
    public string? InstanceId { get; set; }
    public string? ProgressionTrackId { get; set; }
}

public sealed class DrillSafeResult : IInventoryResult
{
    public InventoryUpdate InventoryUpdate { get; set; }
}
