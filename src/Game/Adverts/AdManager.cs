/*
 * Plays one rewarded video at a time and turns every way an attempt can end into an AdResult.
 * TryToShowRewardVideo waits until no attempt is running, and Play then creates a request that the
 * timeout, a cap, a cancellation or the requester may settle. PlayAdWhenReady waits for a video
 * and hands over to the requester. The playing state serves as the lock between callers, so it
 * must return to NoVideo after each attempt. Availability and caps are mirrored from the agent
 * into reactive properties.
 */
using Engine.Async;
using Engine.Reactive;
using Microsoft.Extensions.Logging;
using RadazUvodarIderezi.Scripts.Analytics;
using RadazUvodarIderezi.Scripts.Content;
using RadazUvodarIderezi.Scripts.Localisation;
using RadazUvodarIderezi.Scripts.UI.HUD;

namespace RadazUvodarIderezi.Scripts.Adverts;

/// <summary>
/// Waiting and Playing both count as busy: the next caller is held back until NoVideo.
/// </summary>
public enum VideoPlayingState
{
    NoVideo = 0,
    Waiting = 1,
    Playing = 2,
}

/// <summary>Plays videos for a reward, one at a time. What a result is worth is the caller's to claim.</summary>
public sealed partial class AdManager : IDisposable
{
    /// <summary>
    /// Limits the wait for a video to become available, not the time it plays.
    /// </summary>
    private static readonly TimeSpan MaxWaitTimeForReady = TimeSpan.FromSeconds(30);

    /// <summary>
    /// Filled as placements are first asked for; only those are refreshed later.
    /// </summary>
    private readonly Dictionary<PlacementType, ReactiveProperty<bool>> _placementCapObservables = [];
    private readonly IRewardedVideoAgent _agent;
    private readonly MenuPopups _popups;
    private readonly AnalyticsFacade _analytics;
    private readonly ILogger _logger;
    private readonly AdRequester _requester;
    /// <summary>
    /// Set only while Play awaits its outcome, so a cancel at any other time does nothing.
    /// </summary>
    private TaskCompletionSource<AdResult>? _pendingRequest;

    public AdManager(IRewardedVideoAgent agent, MenuPopups popups, AnalyticsFacade analytics, ILogger logger)
    {
        (_agent, _popups, _analytics, _logger) = (agent, popups, analytics, logger);
        _requester = new(agent, this, analytics, logger);
        // Subscribed before Initialize starts the agent, so its completion is not missed.
        _agent.SdkInitializationCompleted += InitializationCompletedEvent;
    }

    public ReactiveProperty<bool> VideoAdReady { get; } = new(false);

    public ReactiveProperty<VideoPlayingState> CurrentVideoPlayingState { get; } = new(VideoPlayingState.NoVideo);

    /// <summary>
    /// Reports completion as soon as Init returns. Whether a video is available is learnt later,
    /// from the completion event.
    /// </summary>
    public Task Initialize(TaskProgress taskProgress)
    {
        _agent.Init();
        taskProgress.ReportComplete();
        return Task.CompletedTask;
    }

    /// <summary>Whether no more videos are rewarded there for now, as far as is known.</summary>
    public IReadOnlyReactiveProperty<bool> GetPlacementCapObservable(PlacementType placement)
    {
        if (!_placementCapObservables.TryGetValue(placement, out var isCapped))
        {
            // Stored before the refresh, which looks the property up in this dictionary and would
            // otherwise find nothing.
            _placementCapObservables[placement] = isCapped = new(false);
            PopulatePlacementCappedObservable(placement);
        }

        return isCapped;
    }

    /// <param name="waitForReady">Whether to wait half a minute for a video if there is none.</param>
    /// <param name="placement">What it is watched for.</param>
    public async Task<AdResult> TryToShowRewardVideo(bool waitForReady, PlacementType placement)
    {
        // Nothing awaits between the end of this loop and Play setting Waiting, so callers resumed
        // in turn on one thread cannot both get through.
        while (CurrentVideoPlayingState.Value != VideoPlayingState.NoVideo)
        {
            await Frame.Next();
        }

        _logger.LogDebug("AdManager TryShow reward ad, once ready");
        AdResult result;
        if (waitForReady || VideoAdReady.Value)
        {
            result = await Play(placement);
            // The video just watched may have used up the placement, so the cap is renewed before
            // the state lets the next caller in.
            PopulatePlacementCappedObservable(placement);
            CurrentVideoPlayingState.Value = VideoPlayingState.NoVideo;
        }
        else
        {
            result = new(AdResultType.NotReady);
            _analytics.WriteLocalPlayerEventAsync("AdNotReady", "Placement", GetPlacementName(placement));
        }

        // The lock is already free here, so another attempt may begin while this caller still
        // waits for the notice.
        await ShowRewardVideoFailedMessage(result);
        return result;
    }

    /// <summary>Ends the attempt under way as if the player had left.</summary>
    public void CancelShowVideo() =>
        _pendingRequest?.TrySetException(
            new AdException(
                new(AdResultType.Skipped) { Exception = new OperationCanceledException("Show Ad Cancelled") }
            )
        );

    public void Dispose()
    {
        _agent.SdkInitializationCompleted -= InitializationCompletedEvent;
        _requester.Dispose();
        foreach (var isCapped in _placementCapObservables.Values)
        {
            isCapped.Dispose();
        }
    }

    internal void OnAvailabilityChanged(bool isAvailable)
    {
        VideoAdReady.Value = isAvailable;
        // A change of availability is also taken as the moment to ask about caps again.
        foreach (var placement in _placementCapObservables.Keys)
        {
            PopulatePlacementCappedObservable(placement);
        }
    }

    private void InitializationCompletedEvent()
    {
        _logger.LogDebug("Iron Source initialization complete.");
        VideoAdReady.Value = _agent.IsRewardedVideoAvailable;
        _logger.LogDebug("AdManager Initialize Video Ad available: {0}", VideoAdReady.Value);
    }

    /// <summary>
    /// For a placement nobody has asked about, the conditional assignment skips its right side too,
    /// so the agent is not queried.
    /// </summary>
    private void PopulatePlacementCappedObservable(PlacementType placement) =>
        _placementCapObservables
            .GetValueOrDefault(placement)
            ?.Value = _agent.IsRewardedVideoPlacementCapped(GetPlacementName(placement));

    private async Task<AdResult> Play(PlacementType placement)
    {
        var request = _pendingRequest = new();
        try
        {
            // Not awaited, since the request alone decides when the attempt ends: a cancel returns
            // at once even if the loop inside has yet to notice.
            PlayAdWhenReady(placement, request).Forget();
            return await request.Task;
        }
        catch (AdException exception)
        {
            _logger.LogDebug("AdManager TryToShowRewardVideo finished due to (AdException): {0}", exception.Message);
            // An AdException brings its own result, such as Skipped after a cancel; any other
            // exception becomes FailedRewardGranted for this placement.
            return exception.Result;
        }
        catch (Exception exception)
        {
            _logger.LogDebug("AdManager TryToShowRewardVideo finished due to: {0}", exception.Message);
            return new(AdResultType.FailedRewardGranted, GetIronSourcePlacement(placement)) { Exception = exception };
        }
        finally
        {
            _pendingRequest = null;
        }
    }

    /// <summary>
    /// Takes the request as an argument, so that a late step settles its own attempt and not
    /// whichever one the field holds by then.
    /// </summary>
    private async Task PlayAdWhenReady(PlacementType placement, TaskCompletionSource<AdResult> request)
    {
        _logger.LogDebug("AdManager WaitForAdReady, waiting for video ad to be ready to start ad");
        CurrentVideoPlayingState.Value = VideoPlayingState.Waiting;
        // The timer ends with the wait, so a video that starts after 29 seconds is not cut off at
        // 30. It uses TrySetResult because a cancel may have settled the request first.
        using (Streams.Timer(MaxWaitTimeForReady).Subscribe(_ => request.TrySetResult(new(AdResultType.NotReady))))
        {
            while (!VideoAdReady.Value && !request.Task.IsCompleted)
            {
                await Frame.Next();
            }
        }

        // After a timeout or a cancel, no video may start, even if one has just become available.
        if (!request.Task.IsCompleted)
        {
            StartVideoAd(placement, request);
        }
    }

    private void StartVideoAd(PlacementType placement, TaskCompletionSource<AdResult> request)
    {
        _logger.LogDebug("AdManager StartVideoAd");
        // Asks the agent directly, as the cap may have been reached during the wait or never been
        // mirrored.
        if (_agent.IsRewardedVideoPlacementCapped(GetPlacementName(placement)))
        {
            request.SetResult(new(AdResultType.PlacementCapped));
            _analytics.WriteLocalPlayerEventAsync("AdPlacementCap", "Placement", GetPlacementName(placement));
            return;
        }

        CurrentVideoPlayingState.Value = VideoPlayingState.Playing;
        _requester.StartVideoAd(placement, request);
    }

    /// <summary>
    /// Results without a case, such as Skipped, bring no notice. A failure with an exception shows
    /// its message and the result type, one without only the type.
    /// </summary>
    private Task ShowRewardVideoFailedMessage(AdResult result) =>
        result.ResultType switch
        {
            AdResultType.NotReady => _popups.Notify(
                "VIDEO_AD_TITLE_UNAVAILABLE",
                "VIDEO_AD_POPUP_DESC_UNAVAILABLE".Localise()
            ),
            AdResultType.PlacementCapped => _popups.Notify(
                "VIDEO_AD_TITLE_CAPPED",
                "VIDEO_AD_POPUP_DESC_CAPPED".Localise()
            ),
            AdResultType.FailedRewardGranted => _popups.Notify(
                "VIDEO_AD_POPUP_TITLE_FAILURE",
                "VIDEO_AD_POPUP_DESC_FAILURE".LocaliseFormat(
                    result.Exception is { } exception
                        ? "VIDEO_AD_POPUP_DESC_FAILURE_ARG2".LocaliseFormat(exception.Message, $"{result.ResultType}")
                        : "VIDEO_AD_POPUP_DESC_FAILURE_ARG1".LocaliseFormat($"{result.ResultType}")
                )
            ),
            _ => Task.CompletedTask,
        };
}
