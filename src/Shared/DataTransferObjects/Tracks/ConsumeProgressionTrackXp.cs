namespace RadazUvodarIderezi.Shared.DataTransferObjects;

/// <summary>Turns the whole balance of a track's currency into levels.</summary>
public sealed class ConsumeProgressionTrackXpRequest : ProgressionTrackRequest;

public sealed class ConsumeProgressionTrackXpResult : ProgressionTrackResult
{
    /// <summary>The states passed through, in order; the last is the new one.</summary>
    public ProgressionState[]? ProgressionStates { get; set; }
}
