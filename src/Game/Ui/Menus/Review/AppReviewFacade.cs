using Engine;
using Engine.Injection;
using Microsoft.Extensions.Logging;
using RadazUvodarIderezi.Scripts.UI;

namespace RadazUvodarIderezi.Scripts.App;

/// <summary>Decides when the player is asked for a rating, and has the store ask. Without a store it never is.</summary>
public sealed class AppReviewFacade(
    ILogger logger,
    GlobalModel globalModel,
    AppReviewConfigTitleData config,
    Scope scope
)
{
    public const string LastPresentedKey = "AppReviewLastPresented";

    private readonly Application _application = Application.Current;
    private readonly IReviewManager? _reviewManager = scope.TryResolve<IReviewManager>(out var store) ? store : null;
    private object? _promptInfo;

    private int? Level => globalModel.LocalPlayerProfileModel.Value?.ProfileData.Level.Value;

    private bool IsTooSoon =>
        long.TryParse(_application.Preferences.GetText(LastPresentedKey), out var stored)
        && DateTime.FromBinary(stored).ToUniversalTime().AddHours(GetMinInterval()) > _application.Clock.UtcNow;

    public bool ShouldShowReview() =>
        _reviewManager is not null && !IsTooSoon && Level >= config.MainMenuPromptLevel - 1;

    public bool ShouldShowReview(int playerLevel) => ShouldShowReview() && Level >= playerLevel;

    public bool ShouldShowReviewOnMainMenu() => ShouldShowReview(config.MainMenuPromptLevel);

    /// <summary>The least number of hours between two prompts.</summary>
    public float GetMinInterval() => config.MinIntervalHoursAndroid;

    public async Task PrepareReviewPrompt()
    {
        _promptInfo = _reviewManager is null ? null : await _reviewManager.RequestReviewFlow();
        if (_promptInfo is null)
        {
            logger.LogWarning("Review prompt not available");
        }
    }

    public async Task ShowReviewPrompt()
    {
        if (Interlocked.Exchange(ref _promptInfo, null) is not { } info)
        {
            logger.LogError("Attempted to show review prompt without prepared review prompt info.");
            return;
        }

        if (!await _reviewManager!.LaunchReviewFlow(info))
        {
            logger.LogWarning("Review flow failed");
            return;
        }

        logger.LogInformation("Review flow successful");
        StorePresented(_application.Clock.UtcNow);
    }

    /// <summary>Makes the next prompt due once <paramref name="span"/> has passed.</summary>
    public void DebugSetAvailableIn(TimeSpan span) =>
        StorePresented((_application.Clock.UtcNow + span).AddHours(-GetMinInterval()));

    public void ClearPresentedTimestamp() => _application.Preferences.Delete(LastPresentedKey);

    private void StorePresented(DateTime time) =>
        _application.Preferences.SetText(LastPresentedKey, $"{time.ToLocalTime().ToBinary()}");
}
