/*
 * Claims the waiting rewards of a track in one backend call and builds the animation that presents
 * them. ClaimUnclaimedRewards fixes the reward indices, calls the cloud function and strings
 * together one claim sequence per reward, then the inventory's tween and the opening of granted
 * safes. The page may vanish during the call, in which case only the inventory is updated. Screens
 * follow RewardClaimingInProgress, which covers the call and not the animation.
 */
using Engine.Reactive;
using Engine.Scenes;
using Engine.Tweening;
using Microsoft.Extensions.Logging;
using RadazUvodarIderezi.Scripts.App;
using RadazUvodarIderezi.Scripts.UI;
using RadazUvodarIderezi.Shared.DataTransferObjects;
using RadazUvodarIderezi.Shared.Inventory;

namespace RadazUvodarIderezi.Scripts.Progression;

// Claiming: all that waits on a track at once, each reward with a moment of its own.
public sealed partial class ProgressionTrackFacade
{
    public const string XpProgressionTrackNodeName = "XpProgressionTrack";
    public const string TesselPassProgressionTrackNodeName = "TesselPassRewards";
    public const string RewardNodeName = "XpProgressionReward";

    /// <summary>
    /// Written through SetClaiming, so that the change passes through the animation factory.
    /// </summary>
    private readonly ReactiveProperty<bool> _rewardClaimingInProgress = new();

    public IReadOnlyReactiveProperty<bool> RewardClaimingInProgress => _rewardClaimingInProgress;

    /// <summary>The page that shows a track.</summary>
    public static string GetNodeName(ProgressionTrackComponent track) =>
        track.ShortId == InventoryConfigConstants.PrimaryProgressionTrackId
            ? XpProgressionTrackNodeName
            : TesselPassProgressionTrackNodeName;

    /// <summary>The animation presents each reward on its own screen, and then opens the safes that were among them.</summary>
    public async Task<Tween> ClaimUnclaimedRewards(
        ProgressionTrackComponent progressionTrackComponent,
        UiGraphRoot uiGraphRoot
    )
    {
        // Copied to an array, because the query reads the track's claimed rewards anew each time
        // it is enumerated. The request and the presentation must use the same indices.
        int[] rewards = [.. progressionTrackComponent.GetUnclaimedRewards()];
        if (rewards is [])
        {
            return Tween.Sequence();
        }

        SetClaiming(true);
        try
        {
            var result = await inventory.Call<ClaimProgressionTrackRewardsResult>(
                CloudFunctionNames.ClaimProgressionTrackRewards,
                new ClaimProgressionTrackRewardsRequest
                {
                    ProgressionTrackId = progressionTrackComponent.ShortId.Value,
                    RewardIndices = rewards,
                }
            );
            // Checked after the await, since the views looked up below belong to the page. The
            // rewards are granted by now, so the update is merged in any case.
            if (!uiGraphRoot.IsAlive())
            {
                // The player has set out for a match meanwhile.
                return inventory.UpsertInventoryUpdate(result.InventoryUpdate);
            }

            var presentation = Tween.Sequence();
            foreach (var reward in rewards)
            {
                if (progressionTrackComponent.TryGetRewardModel(reward, out var model))
                {
                    presentation.Append(GetClaimSequence(model, uiGraphRoot));
                }
                else
                {
                    // Only the presentation is lost; the claim has already gone through, and the
                    // other rewards are still shown.
                    logger.LogError("Failed to get RewardModel for rewardIndex: {0}", reward);
                }
            }

            List<InventoryInstance> granted = [];
            // The merge happens here, while the sequence is being built; what waits for the
            // presentations is its tween. The models shown were therefore looked up before it.
            presentation.Append(inventory.UpsertInventoryUpdate(result.InventoryUpdate, granted));
            // The list is read when the callback runs, after all rewards have been shown.
            return presentation.AppendCallback(() => Open(granted)).SetTarget(uiGraphRoot);
        }
        finally
        {
            // Reached on success, on the early return and on failure alike, so a failed call does
            // not leave the rewards looking busy.
            SetClaiming(false);
        }
    }

    /// <summary>Shows one reward large, and returns to the screen from which it was claimed.</summary>
    public Sequence GetClaimSequence(RewardModel model, UiGraphRoot uiGraphRoot)
    {
        var presenter =
            uiGraphRoot.GetUIView(RewardNodeName).SceneObject.GetInChildren<ProgressionTrackRewardModelPresenter>(true)
            ?? throw new InvalidOperationException($"The view {RewardNodeName} shows no reward.");
        // Shared by the two callbacks below. Binding waits until the sequence plays, because the
        // sequences of several rewards use the same presenter: each must let go of it before the
        // next one binds.
        IDisposable? binding = null;
        return Tween
            .Sequence()
            .AppendCallback(() =>
            {
                uiGraphRoot.SafeGoToNode(RewardNodeName);
                binding = presenter.Bind(model);
            })
            .Append(Tween.Call(0.1f, static () => { }))
            .Append(presenter.GetClaimTween())
            .AppendCallback(() =>
            {
                // Looked up on return and not in advance. Without a previous progression page the
                // player lands on the primary track's page.
                uiGraphRoot.SafeGoToNode(
                    uiGraphRoot.PreviousProgressionNode
                        ?? uiGraphRoot.GetNode(XpProgressionTrackNodeName)
                        ?? throw new InvalidOperationException($"There is no node {XpProgressionTrackNodeName}.")
                );
                binding?.Dispose();
            });
    }

    /// <summary>The change shows at once, so that rewards look busy while the backend is asked.</summary>
    private void SetClaiming(bool isClaiming) => animations.Gather(() => _rewardClaimingInProgress.Value = isClaiming);

    private void Open(List<InventoryInstance> granted)
    {
        // Other rewards need no opening. A safe that is listed twice is queued once.
        foreach (var safe in granted.Where(item => item.Config is SafeInventoryConfig).Distinct())
        {
            globalModel.EnqueueSafeToOpen(safe.ItemInstance.ItemInstanceId!);
        }

        // Called once after all safes are queued, and also when none was granted.
        globalModel.RunSafeOpening();
    }
}
