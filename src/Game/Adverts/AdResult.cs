using RadazUvodarIderezi.Shared.DataTransferObjects;
using static RadazUvodarIderezi.Shared.Utils.IronSourcePlacementConfig;

namespace RadazUvodarIderezi.Scripts.Adverts;

/// <summary>What a video is watched for.</summary>
public enum PlacementType
{
    /// <summary>Ends the drill of a safe.</summary>
    SafeTimer,
    FreeCash,
}

public enum AdResultType
{
    /// <summary>There is none, or the day's rewards are used up.</summary>
    PlacementCapped,

    /// <summary>The player has left before the end.</summary>
    Skipped,
    RewardGranted,
}

/// <summary>How the watching of a video ended.</summary>
public readonly record struct AdResult(AdResultType ResultType, PlacementType Placement)
{
    /// <summary>Names the video and its reward to the services.</summary>
    public T Claim<T>()
        where T : GrantAdRewardRequest, new()
    {
        var name = AdManager.GetPlacementName(Placement);
        return new() { PlacementName = name, RewardName = PlacementRewards[name] };
    }
}
