using System.Globalization;
using System.Reactive.Linq;
using Engine;
using Engine.Reactive;
using RadazUvodarIderezi.Scripts.Analytics;
using RadazUvodarIderezi.Scripts.PlayFab;
using RadazUvodarIderezi.Scripts.UI.HUD;
using RadazUvodarIderezi.Shared.Utils;

namespace RadazUvodarIderezi.Scripts.Adverts;

/// <summary>
/// Videos that are rewarded. They are short pictures of the game's own: nothing is fetched, and nobody hears who watches.
/// </summary>
public sealed class AdManager(AsyncPopupManager popups, AnalyticsFacade analytics, PlayFabTimeFacade time)
{
    private readonly Application _application = Application.Current;
    private readonly ReactiveProperty<int> _watched = new();

    public static string GetPlacementName(PlacementType placement) =>
        placement switch
        {
            PlacementType.SafeTimer => IronSourcePlacementConfig.kPlacementName_SafeTimerReductionVideo,
            PlacementType.FreeCash => IronSourcePlacementConfig.kPlacementName_FreeCashVideo,
            _ => throw new ArgumentOutOfRangeException(nameof(placement), placement, null),
        };

    /// <summary>Whether one would still be rewarded today, by the services' day.</summary>
    public IObservable<bool> GetVideoAdReady(PlacementType placement) =>
        time
            .CurrentTime.CombineLatest(
                _watched,
                (now, _) => CountOn(placement, now) < IronSourcePlacementConfig.RewardsPerDay
            )
            .DistinctUntilChanged();

    /// <summary>Shows a video. What it is worth is the caller's to claim.</summary>
    public async Task<AdResult> TryToShowRewardVideo(PlacementType placement)
    {
        var (name, now) = (GetPlacementName(placement), time.CurrentTime.Value);
        var count = CountOn(placement, now);
        if (count >= IronSourcePlacementConfig.RewardsPerDay)
        {
            analytics.WriteLocalPlayerEventAsync("AdPlacementCap", "Placement", name);
            return new(AdResultType.PlacementCapped, placement);
        }

        analytics.WriteLocalPlayerEventAsync("AdOpened", "Placement", name);
        var answer = await popups.AddToQueue<AsyncAdvertPopup, AsyncAdvertPopup.Input, bool>(new(name));
        analytics.WriteLocalPlayerEventAsync("AdClosed", "Placement", name);
        if (answer is not { HasOutput: true, Output: true })
        {
            return new(AdResultType.Skipped, placement);
        }

        _application.Preferences.SetText(KeyOf(placement), $"{DayOf(now)} {count + 1}");
        _watched.Value++;
        analytics.WriteLocalPlayerEventAsync("AdRewarded", "Placement", name);
        return new(AdResultType.RewardGranted, placement);
    }

    private static string KeyOf(PlacementType placement) => $"Adverts.{placement}";

    private static string DayOf(DateTime now) => now.ToString("yyyy-MM-dd", CultureInfo.InvariantCulture);

    private int CountOn(PlacementType placement, DateTime now) =>
        _application.Preferences.GetText(KeyOf(placement)).Split(' ') is [var day, var text]
        && day == DayOf(now)
        && int.TryParse(text, CultureInfo.InvariantCulture, out var count)
            ? count
            : 0;
}
