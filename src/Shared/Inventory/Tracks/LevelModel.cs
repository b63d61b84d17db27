/*
 * Pairs one entry of a track's ladder with the track itself, so that a screen can show the level,
 * its rewards and the experience still missing. The fixed numbers come from the entry. The live
 * ones go through Follow, which works them out again when the track's state changes.
 */
using static RadazUvodarIderezi.Shared.Inventory.ProgressionTrackInventoryConfig;

namespace RadazUvodarIderezi.Shared.Inventory;

/// <summary>A level of a track as screens show it. The live values are meant for the level being worked on.</summary>
public sealed class LevelModel(ProgressionTrackComponent track, LevelEntry levelEntry, LevelEntry? nextLevelEntry)
    : IComparable<LevelModel>
{
    public ProgressionTrackComponent ProgressionTrackComponent { get; } = track;
    public LevelEntry LevelEntry { get; } = levelEntry;
    public LevelEntry? NextLevelEntry { get; } = nextLevelEntry;

    /// <summary>In the order of the tiers.</summary>
    public ReactiveCollection<RewardModel> Rewards { get; } =
        new(
            levelEntry.TierRewardIndices.Select(
                (index, tier) => new RewardModel(track.Config.Rewards[index], track, tier)
            )
        );

    public int UserFacingLevel => LevelEntry.LevelIndex + 1;
    public bool HasNextLevel => NextLevelEntry is not null;
    public int CumulativeXP => LevelEntry.CumulativeXP;

    public IReadOnlyReactiveProperty<int> TotalCumulativeXp => field ??= Follow(xp => CumulativeXP + xp);

    /// <summary>
    /// With a threshold of 300 and 120 earned it is 180. The track's Xp is used whichever level
    /// this is.
    /// </summary>
    public IReadOnlyReactiveProperty<int> OutstandingXp => field ??= Follow(xp => LevelEntry.XpThreshold - xp);

    public IReadOnlyReactiveProperty<int> OutstandingXpCostInGold =>
        field ??= Follow(xp => ProgressionTrackComponent.Config.GetCostInGoldToSkip(LevelEntry.XpThreshold - xp));

    public int CompareTo(LevelModel? other) => LevelEntry.CompareTo(other?.LevelEntry);

    /// <summary>
    /// Each live property calls this on its first read and keeps the result, so later readers share
    /// it.
    /// </summary>
    private ReadOnlyReactiveProperty<int> Follow(Func<int, int> fromXp) =>
        ProgressionTrackComponent.ProgressionState.Select(state => fromXp(state.Xp)).ToReadOnlyReactiveProperty();
}
