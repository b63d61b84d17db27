namespace RadazUvodarIderezi.Shared.DataTransferObjects;

/// <summary>Drops a track's expired side jobs and fills its open slots.</summary>
public sealed class RefreshSideJobsRequest : ProgressionTrackRequest;

public sealed class RefreshSideJobsResult : IInventoryResult
{
    public InventoryUpdate InventoryUpdate { get; set; }
}
