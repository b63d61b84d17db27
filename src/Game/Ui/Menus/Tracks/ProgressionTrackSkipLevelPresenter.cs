using Engine.Content;
using Engine.Injection;
using Engine.Scenes;
using RadazUvodarIderezi.Scripts.Localisation;
using RadazUvodarIderezi.Scripts.UI;
using RadazUvodarIderezi.Scripts.UI.HUD;
using RadazUvodarIderezi.Shared.Inventory;
using RadazUvodarIderezi.Shared.Serialization;
using RadazUvodarIderezi.Shared.Utils;

namespace RadazUvodarIderezi.Scripts.Progression;

/// <summary>Sells what is missing to the next level of a track, if it has one.</summary>
public sealed class ProgressionTrackSkipLevelPresenter : ComponentPresenter<ProgressionTrackComponent>
{
    [Serialized]
    internal PurchaseButton _purchaseButton = null!;

    [Serialized]
    internal LocaliseText? _levelText;

    [Serialized]
    internal LocaliseText? _xpNeededText;

    /// <summary>Shows what the level brings on the tiers that the player has.</summary>
    [Serialized]
    internal ProgressionTrackRewardModelCollectionPresenter? _rewards;

    /// <summary>Its false object says that it brings nothing.</summary>
    [Serialized]
    internal BoolActivateSceneObjectPresenter? _hasRewards;

    /// <summary>Hidden once all levels are complete.</summary>
    [Serialized]
    internal SceneObject _skipArea = null!;

    /// <summary>Whether a click only asks; what it opens then sells.</summary>
    [Serialized]
    internal bool _showSkipConfirmation;

    [Inject]
    private ProgressionTrackFacade _progressionTrackFacade = null!;

    [Inject]
    private GlobalTweenQueue _globalTweenQueue = null!;

    [Inject]
    private AsyncPopupUtils _asyncPopupUtils = null!;

    public AsyncButton Button => _purchaseButton.AsyncButton;

    public override IEnumerable<IDisposable> BindInternal(ProgressionTrackComponent model) =>
        [
            model.ProgressionState.Subscribe(state => Show(model, state)),
            Button.BindClick(() => PurchaseSkipLevelOnClick(model)),
        ];

    private Task PurchaseSkipLevelOnClick(ProgressionTrackComponent track) =>
        _showSkipConfirmation ? _asyncPopupUtils.ShowPurchaseConfirmationPopup(track) : SkipLevelAsync(track.ShortId);

    private async Task SkipLevelAsync(ShortId track)
    {
        try
        {
            _globalTweenQueue.AddToQueue(await _progressionTrackFacade.ProgressionTrackSkipLevel(track));
        }
        finally
        {
            // Also after a failure: the level may have been bought although the answer was lost.
            _globalTweenQueue.AddToQueue(await _progressionTrackFacade.RefreshProgressionTrack(track));
        }
    }

    private void Show(ProgressionTrackComponent track, ProgressionState state)
    {
        _skipArea.IsActive = track.TryGetLevelModel(state.Level, out var next);
        if (next is not null)
        {
            // The level's own figures hear of the change later than this does.
            var missing = next.LevelEntry.XpThreshold - state.Xp;
            _purchaseButton.GetModel().CurrencyGroup.Value = new(
                CurrencyCode.GO,
                track.Config.GetCostInGoldToSkip(missing)
            );
            _levelText.OrNull()?.SetLocaliser("SKIP_LEVEL".LocaliseFormat(next.UserFacingLevel));
            _xpNeededText.OrNull()?.SetLocaliser("SKIP_XP_NEEDED".LocaliseFormat(missing));
            RewardModel[] rewards = [.. next.Rewards.Where(reward => reward.TierIndex <= track.UnlockedTier.Value)];
            _rewards.OrNull()?.Bind(rewards);
            _hasRewards.OrNull()?.Bind(rewards is not []);
        }
    }
}
