/*
 * Tells whether one reward can be claimed, from the track's level, tier and claim bits.
 * GetRewardState keeps one live property for the model, while GetRewardStateObservable builds a
 * new stream at each call.
 */
using static RadazUvodarIderezi.Shared.Inventory.ProgressionTrackInventoryConfig;

namespace RadazUvodarIderezi.Shared.Inventory;

/// <summary>One tier's reward of a level, and whether it can be claimed.</summary>
public sealed class RewardModel(RewardEntry rewardEntry, ProgressionTrackComponent track, int tierIndex)
    : IComparable<RewardModel>
{
    private ReadOnlyReactiveProperty<ProgressionTrackRewardState>? _state;

    public RewardEntry RewardEntry { get; } = rewardEntry;
    public ProgressionTrackComponent ProgressionTrackComponent { get; } = track;
    /// <summary>
    /// Sets the sort order; the reward's state takes the tier from the config's index instead.
    /// </summary>
    public int TierIndex { get; set; } = tierIndex;

    public IReadOnlyReactiveProperty<ProgressionTrackRewardState> GetRewardState() =>
        _state ??= GetRewardStateObservable().ToReadOnlyReactiveProperty();

    public IObservable<ProgressionTrackRewardState> GetRewardStateObservable()
    {
        var owner = ProgressionTrackComponent;
        if (!owner.Config.TryGetRewardUnlockLevelTierIndex(RewardEntry.RewardIndex, out var place))
        {
            // A reward that no level lists has no place to reach.
            return Observable.Return(ProgressionTrackRewardState.Locked);
        }

        // The order of the cases matters, as a claim outweighs level and tier. An unclaimed reward
        // on Levels[4] and tier 1 is locked at Level 4; at Level 5 it needs an upgrade on tier 0
        // and is claimable on tier 1.
        return owner.ProgressionState.CombineLatest(
            owner.ClaimedRewards,
            owner.UnlockedTier,
            (state, claims, tier) =>
                claims.Get(RewardEntry.RewardIndex) ? ProgressionTrackRewardState.Claimed
                : state.Level < place.LevelIndex ? ProgressionTrackRewardState.Locked
                : tier < place.TierIndex ? ProgressionTrackRewardState.ClaimableAfterTierUpgrade
                : ProgressionTrackRewardState.Claimable
        );
    }

    public int CompareTo(RewardModel? other) => other is null ? 1 : TierIndex.CompareTo(other.TierIndex);
}
