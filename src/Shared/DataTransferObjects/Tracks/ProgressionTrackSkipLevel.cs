namespace RadazUvodarIderezi.Shared.DataTransferObjects;

/// <summary>Buys the experience that is missing to a level, as a balance that is then consumed.</summary>
public sealed class ProgressionTrackSkipLevelRequest : ProgressionTrackRequest
{
    public int TargetLevel { get; set; }
}

public sealed class ProgressionTrackSkipLevelResult : ProgressionTrackResult;
