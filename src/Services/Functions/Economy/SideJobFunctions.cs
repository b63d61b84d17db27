using BackendData;
using RadazUvodarIderezi.Shared.DataTransferObjects;
using RadazUvodarIderezi.Shared.Inventory;
using RadazUvodarIderezi.Shared.SideJobs;
using RadazUvodarIderezi.Shared.Utils;

namespace Services.Functions;

/// <summary>Side jobs. A finished one is paid at once, and keeps its slot until it expires.</summary>
public static class SideJobFunctions
{
    /// <summary>What a job pays for each point of experience that the player can no longer use.</summary>
    public const int CashForExperience = 20;

    public static RefreshSideJobsResult RefreshSideJobs(this PlayerEconomy player, RefreshSideJobsRequest request)
    {
        var track = player.GetTrack(request.ProgressionTrackId);
        var jobs = player
            .GetItems(InventoryConfigConstants.DefaultSideJobId)
            .Where(job => job.Find<ParentSideJobSlotComponent>()?.ProgressionTrackId.Value == track.Config.Id)
            .ToLookup(job => job.IsExpired(player.Now));
        foreach (var expired in jobs[true])
        {
            player.Remove(expired);
        }

        var taken = jobs[false].Select(job => job.Require<ParentSideJobSlotComponent>().SlotIndex.Value).ToList();
        var running = jobs[false].Select(job => job.Require<SideJobComponent>().SideJobConfigId.Value).ToList();
        foreach (
            var slot in track
                .Config.GetActiveSideJobSlots(player.Now, track.ProgressionState.Value.Level)
                .Where(slot => !taken.Contains(slot.Index))
        )
        {
            var choices = player
                .Rules.SideJobs.Entries.Where(job =>
                    job.Id.StartsWith($"{slot.SourceId}_", StringComparison.Ordinal)
                    && !running.Contains(job.Id)
                    && player.CanReach(job)
                )
                .ToList();
            if (choices is not [])
            {
                var job = choices[player.Random.Next() % choices.Count];
                running.Add(job.Id);
                player.Assign(job, slot, track.Config);
            }
        }

        player.PayJobsInCash(track);
        return new() { InventoryUpdate = player.Commit() };
    }

    /// <summary>Once a track is complete, its jobs that pay experience pay cash.</summary>
    internal static void PayJobsInCash(this PlayerEconomy player, ProgressionTrackComponent track)
    {
        if (!track.IsComplete)
        {
            return;
        }

        foreach (var job in player.GetItems(InventoryConfigConstants.DefaultSideJobId))
        {
            var terms = job.Require<SideJobComponent>();
            if (terms.RewardId.Value == track.Config.XpCurrencySymbol && !job.Require<TrackerComponent>().IsComplete)
            {
                terms.RewardId.Value = nameof(CurrencyCode.CA);
                terms.RewardCount.Value *= CashForExperience;
                player.Change(job);
            }
        }
    }

    public static ExpireSideJobsResult ExpireSideJobs(this PlayerEconomy player, ExpireSideJobsRequest request)
    {
        foreach (var job in (request.ItemInstanceIds ?? []).Select(player.GetItem))
        {
            Refuse.Unless(job.IsExpired(player.Now), PlayFabErrorCode.InvalidRequest, "The side job is still running.");
            player.Remove(job);
        }

        return new() { InventoryUpdate = player.Commit() };
    }

    /// <summary>
    /// Counts a match, once. A job that was still running when the match began counts to its end, unless the player has
    /// been back in the menus and has another in its place.
    /// </summary>
    public static GrantSideJobsProgressResult GrantSideJobsProgress(
        this PlayerEconomy player,
        GrantSideJobsProgressRequest request
    )
    {
        var (contract, queue) = player.Settle(contract => contract.AreSideJobsCounted);
        contract.AreSideJobsCounted = true;
        var entries = request.Entries ?? [];
        Refuse.If(
            entries.DistinctBy(entry => entry.InventoryInstanceId).Count() < entries.Length
                || entries.Any(entry => entry.Progress < 0),
            PlayFabErrorCode.InvalidParams,
            "A side job is named twice, or goes backwards."
        );
        foreach (var (id, progress) in entries.Where(entry => entry.Progress > 0))
        {
            if (player.FindItem(id) is not { } job)
            {
                continue;
            }

            var (terms, tracker) = (job.Require<SideJobComponent>(), job.Require<TrackerComponent>());
            if (
                tracker.IsComplete
                || job.IsExpired(contract.SignedAt)
                || !player.Rules.SideJobs.TryGetSideJob(terms.SideJobConfigId.Value, out var config)
            )
            {
                continue;
            }

            Refuse.If(
                progress > MostProgress(config, contract, queue),
                PlayFabErrorCode.NotAuthorized,
                $"This match cannot have counted {progress} for {config.Id}."
            );
            tracker.Count.Value += Math.Min(progress, tracker.Required.Value - tracker.Count.Value);
            player.Change(job);
            if (tracker.IsComplete)
            {
                player.Grant(terms.RewardId.Value, terms.RewardCount.Value);
            }
        }

        return new() { InventoryUpdate = player.Commit() };
    }

    private static int MostProgress(SideJobConfig job, SignedContract contract, MatchQueue queue)
    {
        var counts =
            Allows(job.Difficulties, contract.Difficulty)
            && Allows(job.Districts, queue.District)
            && Allows(job.MatchModeCategories, queue.Mode)
            && Allows(job.MatchConfigShortIds, queue.MatchConfigId);
        return !counts ? 0
            : job.SideJobCategory == SideJobCategory.Match ? 1
            : int.MaxValue;

        static bool Allows<T>(IReadOnlyList<T> filter, T value) => filter.Count == 0 || filter.Contains(value);
    }

    /// <summary>Nobody is given a job for contracts that they cannot take yet.</summary>
    private static bool CanReach(this PlayerEconomy player, SideJobConfig job) =>
        (job.Difficulties.Count == 0 || job.Difficulties.Any(player.Reputation.IsDifficultyUnlocked))
        && (job.Districts.Count == 0 || job.Districts.Any(player.Reputation.IsDistrictUnlocked));

    private static bool IsExpired(this InventoryInstance job, DateTime time) =>
        job.Require<ExpirableComponent>().ExpireTime.Value < time;

    private static void Assign(
        this PlayerEconomy player,
        SideJobConfig job,
        SideJobSlot slot,
        ProgressionTrackInventoryConfig track
    )
    {
        var item = player.Create(player.Configure(InventoryConfigConstants.DefaultSideJobId));
        var terms = item.Ensure<SideJobComponent>();
        (terms.SideJobConfigId.Value, terms.RewardId.Value, terms.RewardCount.Value) = (
            job.Id,
            slot.RewardId!,
            job.RewardCount
        );
        var parent = item.Ensure<ParentSideJobSlotComponent>();
        (parent.ProgressionTrackId.Value, parent.SlotIndex.Value) = (track.Id, slot.Index);
        item.Ensure<TrackerComponent>().Required.Value = job.RequiredEvents;
        item.Ensure<ExpirableComponent>().ExpireTime.Value = slot.GetSideJobExpiryTime(
            player.Now,
            track.SeasonStartTime,
            track.SeasonEndTime
        );
    }
}
