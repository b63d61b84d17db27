/*
 * Adds reward indices to the common track request; the result only inherits its inventory change.
 */
namespace RadazUvodarIderezi.Shared.DataTransferObjects;

/// <summary>Claims rewards of completed levels.</summary>
public sealed class ClaimProgressionTrackRewardsRequest : ProgressionTrackRequest
{
    public int[]? RewardIndices { get; set; }
}

public sealed class ClaimProgressionTrackRewardsResult : ProgressionTrackResult;
