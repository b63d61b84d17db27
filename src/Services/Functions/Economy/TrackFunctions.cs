using RadazUvodarIderezi.Shared.DataTransferObjects;
using RadazUvodarIderezi.Shared.Inventory;
using RadazUvodarIderezi.Shared.Serialization;
using RadazUvodarIderezi.Shared.Utils;

namespace Services.Functions;

/// <summary>Climbing a track. What was earned can be consumed and claimed at any time; buying ends with the season.</summary>
public static class TrackFunctions
{
    public static ConsumeProgressionTrackXpResult ConsumeProgressionTrackXp(
        this PlayerEconomy player,
        ConsumeProgressionTrackXpRequest request
    )
    {
        var track = player.GetTrack(request.ProgressionTrackId);
        var levels = track.Config.Levels;
        var earned = player.GetBalance(track.Config.XpCurrencySymbol);
        player.Charge(track.Config.XpCurrencySymbol, earned);

        List<ProgressionState> states = [];
        var (level, xp) = (track.ProgressionState.Value.Level, (long)track.ProgressionState.Value.Xp + earned);
        while (level < levels.Length && xp >= levels[level].XpThreshold)
        {
            xp -= levels[level].XpThreshold;
            states.Add(new(++level, 0));
        }

        track.ProgressionState.Value = new(level, level < levels.Length ? (int)xp : 0);
        if (states is [] || states[^1] != track.ProgressionState.Value)
        {
            states.Add(track.ProgressionState.Value);
        }

        player.Change(track.Instance);
        player.PayJobsInCash(track);
        return new() { ProgressionStates = [.. states], InventoryUpdate = player.Commit() };
    }

    /// <summary>A reward that is claimed already is passed over: a double click sends the request twice.</summary>
    public static ClaimProgressionTrackRewardsResult ClaimProgressionTrackRewards(
        this PlayerEconomy player,
        ClaimProgressionTrackRewardsRequest request
    )
    {
        var track = player.GetTrack(request.ProgressionTrackId);
        foreach (var index in request.RewardIndices ?? [])
        {
            Refuse.Unless(
                track.Config.TryGetRewardUnlockLevelTierIndex(index, out var place),
                PlayFabErrorCode.InvalidParams,
                $"The track has no reward {index}."
            );
            Refuse.If(
                track.ProgressionState.Value.Level < place.LevelIndex || track.UnlockedTier.Value < place.TierIndex,
                PlayFabErrorCode.NotAuthorized,
                $"Reward {index} needs level {place.LevelIndex} and tier {place.TierIndex}."
            );
            if (
                !track.ClaimedRewards.Get(index)
                && track.Config.Rewards[index] is { UnlockType: UnlockType.Item } reward
            )
            {
                var entry = JsonSerializerFactory.Default.DeserializeFromString<GrantItemsRequestEntry>(
                    reward.SerializedUnlock!
                );
                player.Grant(entry.ItemId, entry.Count);
            }

            track.ClaimedRewards.SetTrue(index);
        }

        player.Change(track.Instance);
        return new() { InventoryUpdate = player.Commit() };
    }

    /// <summary>
    /// The experience comes as a balance: the game consumes it next, and only that road is animated. What is still there,
    /// as when the answer to the last purchase was lost, is not sold again.
    /// </summary>
    public static ProgressionTrackSkipLevelResult ProgressionTrackSkipLevel(
        this PlayerEconomy player,
        ProgressionTrackSkipLevelRequest request
    )
    {
        var track = player.GetTrackInSeason(request);
        Refuse.If(
            track.Config.SetProfileData,
            PlayFabErrorCode.NotAuthorized,
            "A player's own levels hold gear, and are not for sale."
        );
        Refuse.If(
            request.TargetLevel <= track.ProgressionState.Value.Level
                || request.TargetLevel > track.Config.Levels.Length,
            PlayFabErrorCode.InvalidParams,
            "There is no such level ahead."
        );

        var (level, xp) = track.ProgressionState.Value;
        var held = player.GetBalance(track.Config.XpCurrencySymbol);
        var missing = Math.Max(0, XpOfNext(track, request.TargetLevel - level) - xp - held);
        player.Charge(CurrencyCode.GO, track.Config.GetCostInGoldToSkip(missing));
        player.Credit(track.Config.XpCurrencySymbol, missing);
        return new() { InventoryUpdate = player.Commit() };
    }

    public static ProgressionTrackUnlockNextTierResult ProgressionTrackUnlockTier(
        this PlayerEconomy player,
        ProgressionTrackUnlockNextTierRequest request
    )
    {
        var track = player.GetTrackInSeason(request);
        var (owned, wanted) = (track.UnlockedTier.Value, request.TargetTier);
        Refuse.Unless(
            wanted > owned && track.IsTierValid(wanted),
            PlayFabErrorCode.InvalidParams,
            "There is no such tier above the player's."
        );

        player.Charge(CurrencyCode.GO, track.Config.GetCostToUpgradeTier(owned, wanted));
        track.UnlockedTier.Value = wanted;
        player.Credit(
            track.Config.XpCurrencySymbol,
            XpOfNext(track, track.Config.TierDefintion[(owned + 1)..(wanted + 1)].Sum(tier => tier.InitialLevelSkip))
        );
        player.Change(track.Instance);
        return new() { InventoryUpdate = player.Commit() };
    }

    private static ProgressionTrackComponent GetTrackInSeason(
        this PlayerEconomy player,
        ProgressionTrackRequest request
    )
    {
        var track = player.GetTrack(request.ProgressionTrackId);
        Refuse.Unless(
            track.Config.IsSeasonActive(player.Now),
            PlayFabErrorCode.InvalidRequest,
            "The season is not open."
        );
        return track;
    }

    private static int XpOfNext(ProgressionTrackComponent track, int levels) =>
        track.Config.Levels.Skip(track.ProgressionState.Value.Level).Take(levels).Sum(level => level.XpThreshold);
}
