namespace RadazUvodarIderezi.Scripts.Adverts;

public enum AdResultType
{
    NotReady = 0,

    /// <summary>The day's rewards for this placement are used up.</summary>
    PlacementCapped = 1,
    ClientError = 2,
    ErrorNoReward = 3,

    /// <summary>The player has left before the end.</summary>
    Skipped = 4,

    /// <summary>The video could not be shown, which is no fault of the player's: he is rewarded all the same.</summary>
    FailedRewardGranted = 5,
    RewardGranted = 6,
}

/// <summary>How an attempt to watch a video ended.</summary>
public sealed record AdResult(AdResultType ResultType, IronSourcePlacement? Placement = null)
{
    public IronSourceError? IronSourceError { get; init; }
    public Exception? Exception { get; init; }

    public override string ToString()
    {
        var placement = Placement is { } p ? $"Placement {p.PlacementName} : {p.RewardName} :{p.RewardAmount};" : "";
        var error = IronSourceError is { } e ? $"Error ({e.Code}) : {e.Description};" : "No Error;";
        var exception = Exception is null ? "No Exception;" : $"Exception ({Exception.Message};";
        return $"AdResult {ResultType}: {placement} {error} {exception}";
    }
}

/// <summary>Ends an attempt from outside, with this result.</summary>
public sealed class AdException(AdResult result) : Exception(result.Exception?.Message)
{
    public AdResult Result { get; } = result;
}
