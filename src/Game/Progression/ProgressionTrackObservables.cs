using System.Reactive.Linq;
using RadazUvodarIderezi.Shared.Inventory;

namespace RadazUvodarIderezi.Scripts.Progression;

/// <summary>What screens follow of a track.</summary>
public static class ProgressionTrackObservables
{
    /// <summary>The rewards of completed levels and unlocked tiers that a claim would bring.</summary>
    public static IObservable<int> GetNumUnclaimedRewards(this ProgressionTrackComponent track) =>
        track.ProgressionState.CombineLatest(
            track.UnlockedTier,
            track.ClaimedRewards,
            (state, tier, claimed) =>
                Enumerable
                    .Range(0, Math.Max(0, state.Level))
                    .Sum(level =>
                        Enumerable
                            .Range(0, tier + 1)
                            .Count(each =>
                                track.Config.TryGetRewardEntry(level, each, out var reward)
                                && !claimed.Get(reward.RewardIndex)
                            )
                    )
        );
}
