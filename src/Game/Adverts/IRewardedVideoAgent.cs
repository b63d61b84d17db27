namespace RadazUvodarIderezi.Scripts.Adverts;

/// <summary>A place for videos and its reward, under the names that the services know.</summary>
public sealed record IronSourcePlacement(string PlacementName, string RewardName, int RewardAmount);

public sealed record IronSourceError(int Code, string Description);

/// <summary>
/// Where videos come from. Each one that is shown ends with a reward, a failure, or neither if the player leaves; the
/// reward may come before or after it closes.
/// </summary>
public interface IRewardedVideoAgent
{
    event Action? SdkInitializationCompleted;
    event Action? RewardedVideoAdOpened;
    event Action<IronSourcePlacement?>? RewardedVideoAdClicked;
    event Action? RewardedVideoAdClosed;

    /// <summary>There may be other videos now; false means that there is none.</summary>
    event Action<bool>? RewardedVideoAvailabilityChanged;
    event Action? RewardedVideoAdStarted;
    event Action? RewardedVideoAdEnded;
    event Action<IronSourcePlacement?>? RewardedVideoAdRewarded;
    event Action<IronSourceError?>? RewardedVideoAdShowFailed;

    bool IsRewardedVideoAvailable { get; }

    void Init();
    bool IsRewardedVideoPlacementCapped(string placementName);
    void ShowRewardedVideo(string placementName);
}
