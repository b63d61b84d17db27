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

    /// <summary>What is still to be earned until so many levels are complete; 0 once they are.</summary>
    public static int GetXpRequiredForLevel(this ProgressionTrackComponent track, int level)
    {
        var (current, earned) = track.ProgressionState.Value;
        return level <= current
            ? 0
            : track.Config.Levels.Skip(current).Take(level - current).Sum(entry => entry.XpThreshold) - earned;
    }
}
