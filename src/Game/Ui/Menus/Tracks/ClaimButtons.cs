/*
 * Offers two buttons that claim a track's waiting rewards through the progression track facade.
 * ClaimUnclaimedRewardsButton starts the claim from a click subscription and may complete a
 * tutorial milestone after it. AsyncClaimUnclaimedRewardsButton hands the claim's task to its
 * async button, and also controls when its object shows.
 */
using System.Reactive.Linq;
using Engine.Async;
using Engine.Content;
using Engine.Injection;
using Engine.Scenes;
using RadazUvodarIderezi.Scripts.App;
using RadazUvodarIderezi.Scripts.Lobby;
using RadazUvodarIderezi.Scripts.UI;
using RadazUvodarIderezi.Shared.Inventory;

namespace RadazUvodarIderezi.Scripts.Progression;

/// <summary>Claims all that waits on a track, and completes a step of the tutorial if one is named.</summary>
public sealed class ClaimUnclaimedRewardsButton : ComponentPresenter<ProgressionTrackComponent>
{
    [AutoGet]
    internal SmartButton _smartButton = null!;

    [Serialized]
    internal TutorialMilestoneListener? _tutorialMilestoneListener;

    [Inject]
    private ProgressionTrackFacade _progressionTrackFacade = null!;

    [Inject]
    private UiGraphRoot _uiGraphRoot = null!;

    [Inject]
    private TutorialMilestoneFacade _tutorialMilestoneFacade = null!;

    public override IEnumerable<IDisposable> BindInternal(ProgressionTrackComponent model) =>
        [_smartButton.OnClickAsObservable().Subscribe(_ => Claim(model).Forget())];

    private async Task Claim(ProgressionTrackComponent track)
    {
        // The milestone waits for this: if the claim throws, the step is not completed.
        await _progressionTrackFacade.ClaimUnclaimedRewards(track, _uiGraphRoot);
        // The listener is optional, and is checked after the await because it may have gone during
        // the claim.
        if (_tutorialMilestoneListener.IsAlive())
        {
            _tutorialMilestoneFacade.Complete(_tutorialMilestoneListener.Milestone, false);
        }
    }
}

/// <summary>Claims all that waits on a track, and is there only while something does.</summary>
public sealed class AsyncClaimUnclaimedRewardsButton : ComponentPresenter<ProgressionTrackComponent>
{
    [AutoGet]
    internal AsyncButton _asyncButton = null!;

    [Serialized]
    internal BoolActivateSceneObjectPresenter _hasUnclaimedRewards = null!;

    [Inject]
    private ProgressionTrackFacade _progressionTrackFacade = null!;

    [Inject]
    private UiGraphRoot _uiGraphRoot = null!;

    /// <summary>
    /// The flag has its first value once both streams have given one. Waiting rewards and no claim
    /// give true; a claim that starts turns it false even while rewards still wait, and it returns
    /// to true afterwards only if some are left.
    /// </summary>
    public override IEnumerable<IDisposable> BindInternal(ProgressionTrackComponent model) =>
        [
            _asyncButton.BindClick(() => _progressionTrackFacade.ClaimUnclaimedRewards(model, _uiGraphRoot)),
            _hasUnclaimedRewards.Bind(
                model
                    .GetHasUnclaimedRewards()
                    .CombineLatest(
                        _progressionTrackFacade.RewardClaimingInProgress,
                        (hasRewards, isClaiming) => hasRewards && !isClaiming
                    )
            ),
        ];
}
