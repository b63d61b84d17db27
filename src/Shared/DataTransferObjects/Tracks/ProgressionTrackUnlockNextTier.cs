namespace RadazUvodarIderezi.Shared.DataTransferObjects;

/// <summary>Buys every tier up to the given one.</summary>
public sealed class ProgressionTrackUnlockNextTierRequest : ProgressionTrackRequest
{
    public int TargetTier { get; set; }
}

public sealed class ProgressionTrackUnlockNextTierResult : ProgressionTrackResult;
