/*
 * Turns the results of a match into requests to the backend for the local player. GrantRewards
 * leads the way: an unsigned contract is settled and nothing else is asked for; otherwise side job
 * progress goes first, then the login, the rewards, and last the statistics. EntriesOf shapes the
 * rewards into entries, which OwedPay demands. The contract is closed once that demand is under
 * way.
 */
using Backend;
using Backend.ClientModels;
using Engine.Async;
using Microsoft.Extensions.Logging;
using Newtonsoft.Json;
using RadazUvodarIderezi.Scripts.Content;
using RadazUvodarIderezi.Scripts.PlayFab;
using RadazUvodarIderezi.Shared.DataTransferObjects;
using RadazUvodarIderezi.Shared.Serialization;
using RadazUvodarIderezi.Shared.Utils;

namespace RadazUvodarIderezi.Scripts.Match;

/// <summary>Asks the backend for what a match owes the local player, and reports his statistics. Each peer does so for itself.</summary>
public sealed class GrantMatchRewards(
    AuthFacade authFacade,
    SideJobsManager sideJobsManager,
    MatchContract contract,
    OwedPay owedPay,
    JsonSerializer jsonSerializer,
    ILogger logger
)
{
    /// <summary>Nobody waits longer before his results for what only leaderboards show.</summary>
    private static readonly TimeSpan PatienceWithStatistics = TimeSpan.FromSeconds(2);

    /// <summary>Side jobs, rewards and statistics each fail alone, into the log; only the lack of a login fails the whole.</summary>
    /// <returns>What the player gets in place of what the results say; null if he gets that, now or later.</returns>
    public async Task<GrantItemsRequestEntry[]?> GrantRewards(MatchResults results)
    {
        logger.LogInformation("MatchResults: {0}", jsonSerializer.SerializeToString(results));
        if (!contract.IsSigned)
        {
            logger.LogInformation(
                "The match was decided before the player was there, so it pays him no more than a loser"
            );
            return await contract.Settle();
        }

        try
        {
            await sideJobsManager.GrantAllSideJobsProgress();
        }
        catch (Exception exception) when (exception is not OperationCanceledException)
        {
            logger.LogError(exception, "Failed to grant side jobs progress");
        }

        // Outside the try blocks, so a failed login reaches the caller, before the contract is
        // closed.
        var login = await authFacade.EnsureAuthenticated(passive: true);
        var player = new CommonEntityKey(login.Entity.Id, login.Entity.Type);
        // Only an answer of false from the demand changes this; after a logged failure the method
        // still returns null.
        var isPaid = true;
        try
        {
            // Started but not yet awaited, so the contract is closed without waiting for the
            // backend's answer. A player missing from the lookup has no rewards.
            var rewards = GrantInventoryRewards(player, results.RewardsLookup.GetValueOrDefault(player) ?? []);
            contract.Close();
            isPaid = await rewards;
        }
        catch (Exception exception) when (exception is not OperationCanceledException)
        {
            logger.LogError(exception, "Failed to grant rewards to {0}", player);
        }

        // The statistics go on in the background if they outlast the two seconds, and log their
        // own failure.
        await Task.WhenAny(
            GrantGameplayStatistics(results.PlayFabStatisticsContainer, new(login.PlayFabId)),
            Frame.DelayUnscaled(PatienceWithStatistics)
        );
        // An empty array tells the caller that the player gets nothing, null that the results
        // hold.
        return isPaid ? null : [];
    }

    /// <summary>The items as they come, then one sum for each currency.</summary>
    internal static GrantItemsRequestEntry[] EntriesOf(List<RewardConfig> rewards)
    {
        // Rewards of 100 and 50 in one currency become a single entry of 150, while two rewards of
        // the same item stay two entries. A reward with neither a currency nor a valid item is
        // dropped.
        var currencies = new Dictionary<CurrencyCode, int>();
        foreach (var reward in rewards.Where(reward => reward.CurrencyCode != CurrencyCode.Invalid))
        {
            currencies.AddToCount(reward.CurrencyCode, reward.Amount);
        }

        return
        [
            .. rewards
                .Where(reward => reward.ItemShortId.IsValid)
                .Select(reward => new GrantItemsRequestEntry(reward.ItemShortId.Value!, reward.Amount)),
            .. currencies.Select(sum => new GrantItemsRequestEntry(sum.Key.ToString(), sum.Value)),
        ];
    }

    private async Task<bool> GrantInventoryRewards(CommonEntityKey player, List<RewardConfig> rewards)
    {
        var entries = EntriesOf(rewards);
        logger.LogDebug("Rewards: {0}, {1}", player, string.Join(", ", entries.AsEnumerable()));
        // With nothing to grant, the backend is not asked and the player counts as paid.
        return entries is []
            || await owedPay.Demand(
                CloudFunctionNames.GrantInventoryItems,
                new GrantItemsRequest { Entries = entries }
            );
    }

    private async Task GrantGameplayStatistics(PlayFabStatisticsContainer statistics, MasterPlayerAccountId player)
    {
        logger.LogDebug("{0}", statistics);
        try
        {
            // The requests run side by side and are all waited for even if one fails; the await
            // then throws a single exception, so one failure is logged.
            await Task.WhenAll(
                statistics
                    .ToClientUpdateStatisticsRequests(player)
                    .Select(request =>
                        authFacade.WrapAPICall<UpdatePlayerStatisticsRequest, UpdatePlayerStatisticsResult>(
                            PlayFabClientAPI.UpdatePlayerStatistics,
                            request
                        )
                    )
            );
        }
        catch (Exception exception) when (exception is not OperationCanceledException)
        {
            logger.LogError(exception, "Failed to update gameplay statistics");
        }
    }
}
