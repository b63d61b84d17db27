namespace RadazUvodarIderezi.Shared.DataTransferObjects;

/// <summary>Adds what a player counted in a match to their side jobs.</summary>
public sealed class GrantSideJobsProgressRequest : ISimulateTimeChangeRequest
{
    public string? PlayFabId { get; set; }
    public GrantSideJobsProgressRequestEntry[]? Entries { get; set; }
    public string? SimulatedTimeChange { get; set; }
}

public record struct GrantSideJobsProgressRequestEntry(string? InventoryInstanceId, int Progress);

public sealed class GrantSideJobsProgressResult : IInventoryResult
{
    public InventoryUpdate InventoryUpdate { get; set; }
}
