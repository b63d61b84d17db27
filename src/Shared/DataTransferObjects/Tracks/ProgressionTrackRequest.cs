namespace RadazUvodarIderezi.Shared.DataTransferObjects;

/// <summary>A request about the track whose item id it names.</summary>
public class ProgressionTrackRequest : ISimulateTimeChangeRequest
{
    public string? ProgressionTrackId { get; set; }
    public string? SimulatedTimeChange { get; set; }
}

public class ProgressionTrackResult : IInventoryResult
{
    public InventoryUpdate InventoryUpdate { get; set; }
}
