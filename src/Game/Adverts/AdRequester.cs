using Engine;
using Engine.Reactive;
using Microsoft.Extensions.Logging;
using RadazUvodarIderezi.Scripts.Analytics;

namespace RadazUvodarIderezi.Scripts.Adverts;

/// <summary>Turns what the source of videos reports into the result of the attempt under way, and into events.</summary>
public sealed class AdRequester : IDisposable
{
    /// <summary>How long after a video has closed its reward may come. Without one, the player has left early.</summary>
    private static readonly TimeSpan RewardDelay = TimeSpan.FromSeconds(0.5);

    private readonly IRewardedVideoAgent _agent;
    private readonly AdManager _adManager;
    private readonly AnalyticsFacade _analytics;
    private readonly ILogger _logger;
    private TaskCompletionSource<AdResult>? _pendingRequest;
    private bool _adOpened = true;
    private double _adOpenedAtSeconds;
    private IronSourcePlacement? _currentAdPlacement;
    private PlacementType _currentAdPlacementType = PlacementType.NotSet;

    public AdRequester(IRewardedVideoAgent agent, AdManager adManager, AnalyticsFacade analytics, ILogger logger)
    {
        (_agent, _adManager, _analytics, _logger) = (agent, adManager, analytics, logger);
        _agent.RewardedVideoAdOpened += OnOpened;
        _agent.RewardedVideoAdClicked += OnClicked;
        _agent.RewardedVideoAdClosed += OnClosed;
        _agent.RewardedVideoAvailabilityChanged += _adManager.OnAvailabilityChanged;
        _agent.RewardedVideoAdStarted += OnStarted;
        _agent.RewardedVideoAdEnded += OnEnded;
        _agent.RewardedVideoAdRewarded += OnRewarded;
        _agent.RewardedVideoAdShowFailed += OnShowFailed;
    }

    private static double Now => Application.Current.Clock.UnscaledTime;

    private string PlacementName => _currentAdPlacement?.PlacementName ?? "";

    public void StartVideoAd(PlacementType placement, TaskCompletionSource<AdResult> pendingRequest)
    {
        _logger.LogDebug("GameAds AdRequester Start, showing IronSource.Agent.showRewardedVideo");
        (_pendingRequest, _currentAdPlacementType) = (pendingRequest, placement);
        try
        {
            _agent.ShowRewardedVideo(AdManager.GetPlacementName(placement));
        }
        catch (Exception exception)
        {
            pendingRequest.TrySetException(exception);
        }
    }

    public void Dispose()
    {
        _pendingRequest = null;
        _agent.RewardedVideoAdOpened -= OnOpened;
        _agent.RewardedVideoAdClicked -= OnClicked;
        _agent.RewardedVideoAdClosed -= OnClosed;
        _agent.RewardedVideoAvailabilityChanged -= _adManager.OnAvailabilityChanged;
        _agent.RewardedVideoAdStarted -= OnStarted;
        _agent.RewardedVideoAdEnded -= OnEnded;
        _agent.RewardedVideoAdRewarded -= OnRewarded;
        _agent.RewardedVideoAdShowFailed -= OnShowFailed;
    }

    private void ClearPendingRequest()
    {
        (_currentAdPlacement, _pendingRequest) = (null, null);
        _currentAdPlacementType = PlacementType.NotSet;
    }

    private void OnOpened()
    {
        (_adOpened, _adOpenedAtSeconds) = (true, Now);
        Report("RewardedVideoAdOpenedEvent {0} adOpenedAtSeconds: {1}", PlacementName, _adOpenedAtSeconds);
        _analytics.WriteLocalPlayerEventAsync("AdOpened", "Placement", PlacementName);
    }

    private void OnClicked(IronSourcePlacement? placement)
    {
        _currentAdPlacement = placement;
        _analytics.WriteLocalPlayerEventAsync("AdClicked", "Placement", placement?.PlacementName ?? "Failed");
    }

    private void OnClosed()
    {
        _adOpened = false;
        Report("RewardedVideoAdClosedEvent {0} timeElapsed: {1}", PlacementName, Now - _adOpenedAtSeconds);
        _analytics.WriteLocalPlayerEventAsync("AdClosed", "Placement", PlacementName);
        if (_pendingRequest is { } closed)
        {
            Streams.Timer(RewardDelay).Subscribe(_ => GiveUp(closed));
        }
    }

    private void GiveUp(TaskCompletionSource<AdResult> closed)
    {
        if (_pendingRequest == closed)
        {
            ClearPendingRequest();
            _adManager.CancelShowVideo();
        }
    }

    private void OnStarted() =>
        Report("RewardedVideoAdStartedEvent {0} timeElapsed: {1}", PlacementName, Now - _adOpenedAtSeconds);

    private void OnEnded() =>
        Report("RewardedVideoAdEndedEvent {0} timeElapsed: {1}", PlacementName, Now - _adOpenedAtSeconds);

    private void OnRewarded(IronSourcePlacement? placement)
    {
        Report("RewardedVideoAdRewardedEvent {0}", placement);
        _analytics.WriteLocalPlayerEventAsync("AdRewarded", "Placement", placement?.PlacementName);
        NoteUnclosed("RewardedVideoAdRewardedEvent");
        End(new(AdResultType.RewardGranted, placement));
    }

    private void OnShowFailed(IronSourceError? error)
    {
        Report("RewardedVideoAdShowFailedEvent {0}", error);
        NoteUnclosed("RewardedVideoAdShowFailedEvent");
        _analytics.WriteLocalPlayerEventAsync(
            "AdError",
            "ErrorCode",
            error?.Code,
            "Error",
            error?.Description,
            "Placement",
            $"{_currentAdPlacementType}"
        );
        if (error is null)
        {
            _logger.LogWarning("AdManager AdRequester RewardedVideoAdShowFailedEvent Null Error");
            End(new(AdResultType.Skipped, AdManager.GetIronSourcePlacement(PlacementType.NotSet)));
            return;
        }

        var placement = _currentAdPlacement ?? AdManager.GetIronSourcePlacement(_currentAdPlacementType);
        End(new(AdResultType.FailedRewardGranted, placement) { IronSourceError = error });
    }

    private void End(AdResult result)
    {
        var request = _pendingRequest;
        ClearPendingRequest();
        request?.TrySetResult(result);
    }

    private void NoteUnclosed(string source)
    {
        if (_adOpened)
        {
            Report("{0} ad was never closed", source);
            _adOpened = false;
        }
    }

    private void Report(string message, params object?[] values) =>
        _logger.LogDebug($"AdManager AdRequester {message}", values);
}
