using Engine.Content;
using Engine.Injection;
using Engine.Reactive;
using Engine.Scenes;
using RadazUvodarIderezi.Scripts.Localisation;
using RadazUvodarIderezi.Scripts.PlayFab;
using RadazUvodarIderezi.Scripts.UI;
using RadazUvodarIderezi.Scripts.UI.HUD;
using RadazUvodarIderezi.Shared.DataTransferObjects;
using RadazUvodarIderezi.Shared.Inventory;
using RadazUvodarIderezi.Shared.Utils;

namespace RadazUvodarIderezi.Scripts.Adverts;

/// <summary>Plays a video for its reward, and is there only while one would be rewarded.</summary>
public abstract class WatchVideoButton : Component, IPostInject
{
    [AutoGet]
    internal AsyncButton _asyncButton = null!;

    [Inject]
    private AdManager _adManager = null!;

    [Inject]
    protected PlayFabInventoryFacade Inventory { get; private set; } = null!;

    [Inject]
    protected GlobalTweenQueue TweenQueue { get; private set; } = null!;

    protected abstract PlacementType AdPlacementType { get; }

    public void PostInject()
    {
        _asyncButton.BindClick(StartVideoAndProcessReward).AddTo(SceneObject);
        _adManager
            .GetVideoAdReady(AdPlacementType)
            .Subscribe(isReady => SceneObject.IsActive = isReady)
            .AddTo(SceneObject);
    }

    /// <summary>Settles what the video is watched for, before it starts. The result claims that.</summary>
    protected abstract Func<AdResult, Task> OnVideoStarting();

    private async Task StartVideoAndProcessReward()
    {
        var claim = OnVideoStarting();
        if (await _adManager.TryToShowRewardVideo(AdPlacementType) is { ResultType: AdResultType.RewardGranted } result)
        {
            await claim(result);
        }
    }
}

/// <summary>Pays some cash for a video.</summary>
public sealed class FreeCashWatchVideoButton : WatchVideoButton
{
    [Inject]
    private AsyncPopupUtils _asyncPopupUtils = null!;

    protected override PlacementType AdPlacementType => PlacementType.FreeCash;

    protected override Func<AdResult, Task> OnVideoStarting() => GrantCash;

    private async Task GrantCash(AdResult result)
    {
        var (animation, grant) = await Inventory.GrantAdReward(result.Claim<GrantAdRewardRequest>());
        TweenQueue.AddToQueue(animation);
        var bonus = TimedBoostInventoryConfig.CalculateGrantRewardBonus(grant.BonusMultiplier);
        await _asyncPopupUtils.ShowNotice(
            "ADWATCH_SUCCESS_TITLE",
            "ADWATCH_SUCCESS_MESSAGE".LocaliseFormat(
                (int)(IronSourcePlacementConfig.kPlacementAmount_FreeCashVideo * bonus)
            )
        );
    }
}

/// <summary>Ends the drill of the safe in view for a video.</summary>
public sealed class SafeTimerWatchVideoButton : WatchVideoButton
{
    [Inject]
    private GlobalModel _globalModel = null!;

    [Inject]
    private AsyncPopupUtils _asyncPopupUtils = null!;

    protected override PlacementType AdPlacementType => PlacementType.SafeTimer;

    protected override Func<AdResult, Task> OnVideoStarting()
    {
        var safe = _globalModel.LoadoutPresetsModel.ViewedInventoryInstance.Value!;
        return result => SkipDrill(safe.ItemInstance.ItemInstanceId!, result);
    }

    private async Task SkipDrill(string safeId, AdResult result)
    {
        var request = result.Claim<SkipDrillSafeRequest>();
        request.InstanceId = safeId;
        try
        {
            TweenQueue.AddToQueue(await Inventory.SkipDrillSafe(request));
        }
        catch (PlayFabErrorException exception)
        {
            await _asyncPopupUtils.ShowNotice(
                "SKIP_DRILL_FAILED_TITLE",
                "SKIP_DRILL_FAILED_MESSAGE".LocaliseFormat(exception.Message)
            );
        }
    }
}
