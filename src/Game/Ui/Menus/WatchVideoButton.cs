/*
 * Ties a button to a rewarded video of one ad placement, from the click to the message about the
 * outcome. PostInject binds the click, keeps the button's look in step with the ad manager and
 * fills in default handlers. A click runs StartVideoAndProcessReward, which shows the video, sorts
 * the result by _successTypes and awaits either the success or the failure handler. The default
 * success handler claims the reward from the inventory, queues its animation and then shows a
 * popup; the default failure handler picks a message by result type. PostInject must have run
 * before a click can be handled.
 */
using System.Globalization;
using System.Reactive.Linq;
using Engine.Content;
using Engine.Injection;
using Engine.Scenes;
using Microsoft.Extensions.Logging;
using RadazUvodarIderezi.Scripts.Localisation;
using RadazUvodarIderezi.Scripts.PlayFab;
using RadazUvodarIderezi.Scripts.UI;
using RadazUvodarIderezi.Scripts.UI.HUD;
using RadazUvodarIderezi.Shared.DataTransferObjects;
using RadazUvodarIderezi.Shared.Inventory;
using RadazUvodarIderezi.Shared.Utils;

namespace RadazUvodarIderezi.Scripts.Adverts;

/// <summary>Plays a video for a reward. By itself it claims what the services pay for it; a screen can claim something else.</summary>
public sealed class WatchVideoButton : Component, IPostInject
{
    [AutoGet]
    internal AsyncButton _asyncButton = null!;

    /// <summary>
    /// Decides which cap is watched, which video is asked for and which boost category is sent with
    /// the claim.
    /// </summary>
    [Serialized]
    internal PlacementType _adPlacementType;

    /// <summary>The results that are worth the reward.</summary>
    [Serialized]
    internal AdResultType[] _successTypes = [AdResultType.FailedRewardGranted, AdResultType.RewardGranted];

    [Serialized]
    internal bool _hideButtonWhenNoVideo;

    /// <summary>Lies over the button while there is no video; a click still says why.</summary>
    [Serialized]
    internal SceneObject? _disabledVideoButtonCover;

    [Inject]
    private AdManager _adManager = null!;

    [Inject]
    private AsyncPopupUtils _asyncPopupUtils = null!;

    [Inject]
    private LocalisationFacade _localisation = null!;

    [Inject]
    private PlayFabInventoryFacade _inventory = null!;

    [Inject]
    private GlobalTweenQueue _tweenQueue = null!;

    [Inject]
    private ILogger _logger = null!;

    /// <summary>
    /// Read at each click, so a screen may assign its own handler before or after injection.
    /// PostInject sets the default only where this is still null.
    /// </summary>
    public Func<AdResult, Task>? OnVideoSuccess { get; set; }
    public Func<AdResult, Task>? OnVideoFailed { get; set; }

    public void PostInject()
    {
        _asyncButton.BindClick(StartVideoAndProcessReward).AddTo(SceneObject);
        // CombineLatest gives nothing until both sources have produced a value, then recomputes on
        // each new value of either. A loaded video with a capped placement counts as no video.
        _adManager
            .VideoAdReady.CombineLatest(
                _adManager.GetPlacementCapObservable(_adPlacementType),
                (isReady, isCapped) => isReady && !isCapped
            )
            .Subscribe(UpdateButtonLook)
            .AddTo(SceneObject);
        OnVideoSuccess ??= DefaultAdWatchCompleteSuccess;
        OnVideoFailed ??= DefaultAdWatchCompleteFailed;
    }

    /// <summary>
    /// With a video the button shows without its cover. Without one it disappears if
    /// _hideButtonWhenNoVideo is set, and otherwise stays active under the cover.
    /// </summary>
    private void UpdateButtonLook(bool videoReady)
    {
        SceneObject.IsActive = videoReady || !_hideButtonWhenNoVideo;
        _disabledVideoButtonCover.OrNull()?.IsActive = !videoReady;
    }

    private async Task StartVideoAndProcessReward()
    {
        // What it is watched for is settled before it starts, whatever the screen shows afterwards.
        var (succeed, fail) = (OnVideoSuccess!, OnVideoFailed!);
        // The try spans the handlers as well as the video, so an exception thrown by the success
        // handler also ends in the failure handler, as a NotReady result that carries the
        // exception. Once the component is being destroyed the filter lets the exception through,
        // and no popup is raised for a screen that has gone.
        try
        {
            var result = await _adManager.TryToShowRewardVideo(waitForReady: false, _adPlacementType);
            var isSuccess = _successTypes.Contains(result.ResultType);
            _logger.LogDebug(
                "WatchVideoButton ProcessVideoComplete {0} {1}",
                isSuccess ? "success" : "failed",
                result.ResultType
            );
            await (isSuccess ? succeed(result) : fail(result));
        }
        catch (Exception exception) when (!DestroyToken.IsCancellationRequested)
        {
            _logger.LogDebug("WatchVideoButton ProcessVideoComplete failed with exception {0}", exception.Message);
            await fail(new(AdResultType.NotReady) { Exception = exception });
        }
    }

    private async Task DefaultAdWatchCompleteSuccess(AdResult adResult)
    {
        _logger.LogDebug("WatchVideoButton DefaultAdWatchCompleteSuccess adResult {0}", adResult);
        try
        {
            // The claim is made by placement name, so a result without a placement, or with an
            // empty name, cannot be paid. The throw lands in the catch below and becomes an error
            // popup.
            if (adResult.Placement is not { PlacementName.Length: > 0 } placement)
            {
                throw new InvalidOperationException("Video watch succeeded, but no ad placement set.");
            }

            var (animation, grant) = await _inventory.GrantAdReward(
                new()
                {
                    PlacementName = placement.PlacementName,
                    RewardName = placement.RewardName,
                    RewardAmount = placement.RewardAmount,
                    RewardTimedBoostCategory = $"{AdManager.GetPlacementTimedBoostCategory(_adPlacementType)}",
                }
            );
            // The animation is only queued here and not awaited, so the success message does not
            // wait for it to finish.
            _tweenQueue.AddToQueue(animation);
            await ShowSuccessMessage(placement, grant);
        }
        catch (Exception exception) when (!DestroyToken.IsCancellationRequested)
        {
            // Handled here rather than passed on, because the caller would report a failed claim
            // as a video that was not available, although the player has watched it.
            _logger.LogDebug("DefaultAdWatchCompleteSuccess but grant reward failed with {0}", exception.Message);
            await _asyncPopupUtils.ShowExceptionPopupAfterCheckingInternet(
                exception,
                alwaysShow: true,
                includeTryAgain: false,
                includeSupport: true
            );
        }
    }

    private Task DefaultAdWatchCompleteFailed(AdResult adResult)
    {
        _logger.LogDebug("AdWatchCompleteFailed {0}", adResult.Exception?.Message);
        // Skipped closes quietly, since the player chose it. RewardGranted gets here only if
        // _successTypes leaves it out, and is silent too. Types not named, such as
        // FailedRewardGranted when it is left out, take the last message.
        return adResult.ResultType switch
        {
            AdResultType.Skipped or AdResultType.RewardGranted => Task.CompletedTask,
            AdResultType.NotReady or AdResultType.PlacementCapped => Show("ADWATCH_FAILED_AD_NOT_AVAILABLE"),
            AdResultType.ClientError => Show("ADWATCH_FAILED_CLIENT_ERROR"),
            AdResultType.ErrorNoReward => Show("ADWATCH_FAILED_REWARD_NOT_AVAILABLE"),
            _ => Show("ADWATCH_FAILED_REWARD_GRANTED"),
        };

        Task Show(string key) => ShowMessage("ADWATCH_FAILED_TITLE", key.Localise(), "ADWATCH_FAILED_OK");
    }

    private Task ShowSuccessMessage(IronSourcePlacement placement, GrantAdRewardResult grant)
    {
        // A multiplier of null or 1 gives the plain message. With 1.5 the bonus message is used,
        // and the invariant culture writes it as "1.5" in every language.
        var amount = GetPlacementMessage(placement, grant.BonusMultiplier);
        return ShowMessage(
            "ADWATCH_SUCCESS_TITLE",
            grant.BonusMultiplier is { } bonus and not 1
                ? "ADWATCH_SUCCESS_BONUS_MESSAGE".LocaliseFormat(bonus.ToString(CultureInfo.InvariantCulture), amount)
                : "ADWATCH_SUCCESS_MESSAGE".LocaliseFormat(amount),
            "ADWATCH_SUCCESS_OK"
        );
    }

    private string GetPlacementMessage(IronSourcePlacement placement, float? bonus)
    {
        // Only the free cash placement has an amount to name; for others the message is formatted
        // with an empty text.
        if (placement.PlacementName != IronSourcePlacementConfig.kPlacementName_FreeCashVideo)
        {
            return "";
        }

        // The cast drops the fraction: a bonus factor of 1.5 on a reward of 25 gives 37.5, shown
        // as 37.
        var amount = (int)(TimedBoostInventoryConfig.CalculateGrantRewardBonus(bonus) * placement.RewardAmount);
        LocalisationKey cash = PlayFabStoreConfig.GetCurrencyCodeLocalisationKey(CurrencyCode.CA);
        return $"{amount} {_localisation.Localise(cash.Localise())}";
    }

    private Task ShowMessage(LocalisationKey title, ILocaliser message, LocalisationKey button) =>
        _asyncPopupUtils.ShowChoicePopup(
            new AsyncPopupConfig(title.Localise(), message, [(ButtonType.Confirm, button)])
        );
}
