/*
 * Ties each advert placement to the name and amount of its reward, and checks a claimed pair of
 * names against that table; a new placement needs its constants, an entry in the list and one in
 * the map, since none is derived from another.
 */
namespace RadazUvodarIderezi.Shared.Utils;

/// <summary>The places where an advert can be watched, and what each pays.</summary>
public static class IronSourcePlacementConfig
{
    public const string kPlacementName_SafeTimerReductionVideo = "SafeTimerReductionVideo";
    public const string kPlacementReward_SafeTimerReductionVideo = "DrillTime";
    public const int kPlacementAmount_SafeTimerReductionVideo = 30;
    public const string kPlacementName_FreeCashVideo = "FreeCashVideo";
    public const string kPlacementReward_FreeCashVideo = "FreeCashReward";
    public const int kPlacementAmount_FreeCashVideo = 1000;

    /// <summary>For each placement, by the services' day.</summary>
    public const int RewardsPerDay = 5;

    public static IReadOnlyList<string> ValidPlacements { get; } =
    [kPlacementName_SafeTimerReductionVideo, kPlacementName_FreeCashVideo];

    public static IReadOnlyDictionary<string, string> PlacementRewards { get; } =
        new Dictionary<string, string>
        {
            [kPlacementName_SafeTimerReductionVideo] = kPlacementReward_SafeTimerReductionVideo,
            [kPlacementName_FreeCashVideo] = kPlacementReward_FreeCashVideo,
        };

    /// <summary>
    /// Null becomes empty text because TryGetValue throws on a null key. The reward must match
    /// exactly: "FreeCashVideo" pairs with "FreeCashReward" but not with "freecashreward".
    /// </summary>
    public static bool DoesRewardMatch(string? placementName, string? rewardName) =>
        PlacementRewards.TryGetValue(placementName ?? "", out var reward) && reward == rewardName;
}
