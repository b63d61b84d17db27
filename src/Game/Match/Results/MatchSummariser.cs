using Engine.Async;
using Engine.Injection;
using Microsoft.Extensions.Logging;
using Newtonsoft.Json;
using RadazUvodarIderezi.Scripts.Content;
using RadazUvodarIderezi.Scripts.Core;
using RadazUvodarIderezi.Scripts.Heist;
using RadazUvodarIderezi.Scripts.PlayFab;
using RadazUvodarIderezi.Scripts.Simulation.Character;
using RadazUvodarIderezi.Scripts.UI.HUD;
using RadazUvodarIderezi.Shared.DataTransferObjects;
using RadazUvodarIderezi.Shared.Inventory;
using RadazUvodarIderezi.Shared.Utils;

namespace RadazUvodarIderezi.Scripts.Match;

/// <summary>Works out what a match has come to for this peer, by the result rules on its mode.</summary>
internal sealed class MatchSummariser(
    MatchInput matchInput,
    Locator<MatchConfig> matchConfigLocator,
    Locator<MatchInstanceData> matchInstanceDataLocator,
    HeistPayoutCalculator payoutCalculator,
    GrantMatchRewards grantMatchRewards,
    MatchContract contract,
    ScoreboardFacade scoreboardFacade,
    SafeCatalogue safeCatalogue,
    ProgressionTrackCatalogue trackCatalogue,
    AuthFacade authFacade,
    AsyncPopupUtils popups,
    JsonSerializer jsonSerializer,
    Scope scope,
    ILogger logger
)
{
    private static readonly TimeSpan RetryDelay = TimeSpan.FromSeconds(3);

    private bool HasPlayer => matchInput.GameMode.IsClientMode();
    private CommonEntityKey LocalPlayer => (CommonEntityKey)matchInput.LocalPlayerEntityKey;

    /// <summary>A failure is shown and tried again; a player who declines gets what was filled in until then.</summary>
    public async Task<MatchOutput> GetMatchOutput(MatchMode matchMode)
    {
        var config = await matchConfigLocator.ToTask(scope.Ending);
        var instance = await matchInstanceDataLocator.ToTask(scope.Ending);
        var summary = new MatchSummaryModel
        {
            MatchConfig = config,
            LevelConfig = config.GetLevelConfig(instance.Difficulty),
            Scoreboards = scoreboardFacade.GetModel().Scoreboards,
        };
        while (!await TryFill(summary, matchMode))
        {
            await Frame.DelayUnscaled(RetryDelay, scope.Ending);
        }

        return new(summary);
    }

    /// <summary>Has the backend pay this peer's player, if it has one. It never fails: the result stands without it.</summary>
    public async Task Pay(MatchOutput output)
    {
        try
        {
            if (HasPlayer && output.MatchSummaryModel is { } summary)
            {
                if (await grantMatchRewards.GrantRewards(summary.MatchResults) is { } paidInstead)
                {
                    Correct(summary, paidInstead);
                }
            }
        }
        catch (Exception exception) when (exception is not OperationCanceledException)
        {
            logger.LogError(exception, "Failed to grant the rewards of the match");
        }
    }

    private async Task<bool> TryFill(MatchSummaryModel summary, MatchMode matchMode)
    {
        try
        {
            await PopulateMatchResults(summary.MatchResults, matchMode);
            if (HasPlayer)
            {
                FillForLocalPlayer(summary);
                summary.HasRunOutOfTime =
                    matchMode.SceneObject.Get<MatchTimer>() is { MatchTimeInSeconds: > 0 and var limit } timer
                    && timer.CurrentTime >= limit;
                summary.HasLeftCrewBehind =
                    matchMode.SceneObject.Get<NoHeisterRemainingMatchEndCondition>()?.IsAnybodyStanding() == true;
            }

            return true;
        }
        catch (Exception exception) when (HasPlayer && !scope.Ending.IsCancellationRequested)
        {
            var answer = await popups.ShowExceptionPopupAfterCheckingInternet(
                exception,
                alwaysShow: false,
                includeTryAgain: false,
                includeSupport: true
            );
            return answer is { HasOutput: true, Output: not 0 };
        }
    }

    private async Task PopulateMatchResults(MatchResults results, MatchMode matchMode)
    {
        var rules = matchMode.SceneObject;
        results.Clear();
        results.Duration = matchMode.Duration;
        if (rules.Get<GlobalHeistAlertness>() is { } alertness)
        {
            // A heist that starts loud has its assaults without anybody having been alerted.
            results.StealthCompletion = !alertness.LoudMode && rules.Get<PhaseManager>()?.LoudModeStarted != true;
        }

        foreach (var player in matchMode.Runner.GetAllBehaviours(new List<PlayFabDataBehaviour>()))
        {
            AddPlayer(results, player);
        }

        if (HasPlayer && results.EntityKeyToTeamLookup.ContainsKey(LocalPlayer))
        {
            // Only the authority is told the players' ids, and without his own a player would report no statistics.
            results.EntityKeyToPlayFabIdLookup[LocalPlayer] = new((await authFacade.EnsureAuthenticated()).PlayFabId);
        }

        foreach (var rule in rules.GetAll<IPopulateMatchResults>().OrderBy(rule => rule.ExecutionOrder))
        {
            await rule.PopulateMatchResults(results);
        }
    }

    private void AddPlayer(MatchResults results, PlayFabDataBehaviour player)
    {
        if (!player.IsRealPlayer)
        {
            return;
        }

        if (player.SceneObject.Get<TeamOwner>() is not { Team: var team })
        {
            logger.LogWarning("Found a real player without a {0}", nameof(TeamOwner));
        }
        else if (results.EntityKeyToTeamLookup.TryAdd(player.EntityKey, team))
        {
            results.TeamToEntityKeyLookup.AddToMultiDict(team, player.EntityKey);
            results.EntityKeyToPlayFabIdLookup[player.EntityKey] = new(player.PlayFabId);
        }
    }

    private static GrantItemsRequestEntry[] EntriesFor(CommonEntityKey player, MatchResults results) =>
        GrantMatchRewards.EntriesOf(results.RewardsLookup.GetValueOrDefault(player) ?? []);

    private static int AmountOf(CurrencyCode currency, GrantItemsRequestEntry[] entries) =>
        entries.Where(entry => entry.ItemId == currency.ToString()).Sum(static entry => entry.Count);

    /// <summary>None past the last level, where it is of no use.</summary>
    private int ReputationIn(GrantItemsRequestEntry[] entries) =>
        trackCatalogue.TryGetInstance(InventoryConfigConstants.PrimaryProgressionTrackId, out var instance)
        && instance.TryGetOrCreateComponent<ProgressionTrackComponent>(jsonSerializer, out var track)
        && track.IsComplete
            ? 0
            : AmountOf(CurrencyCode.XP, entries);

    /// <summary>The menus must not promise what the backend has refused. A stake that was put is gone all the same.</summary>
    private void Correct(MatchSummaryModel summary, GrantItemsRequestEntry[] paid)
    {
        summary.IsUnpaid = true;
        summary.Payout = new(contract.IsSigned ? summary.Payout.ContractCost : 0, 0, 0, 0, 0);
        summary.Consolation = AmountOf(CurrencyCode.CA, paid);
        summary.Reputation = ReputationIn(paid);
    }

    private void FillForLocalPlayer(MatchSummaryModel summary)
    {
        var results = summary.MatchResults;

        // Contests pay fixed prizes, to the losers too.
        var cash = AmountOf(CurrencyCode.CA, EntriesFor(LocalPlayer, results));
        summary.Payout = summary.LevelConfig.IsPvp
            ? new(0, cash, 0, 0, 0)
            : payoutCalculator.GetPayout(LocalPlayer, results);
        summary.Consolation = cash - summary.Payout.TotalPayout;
        summary.Reputation = ReputationIn(EntriesFor(LocalPlayer, results));
        summary.LocalPlayerMatchOutcome = results.GetMatchOutcome(LocalPlayer);
        summary.LocalPlayerTeam = results.TeamOf(LocalPlayer);
        summary.PvPSafeSlotsFull =
            safeCatalogue.TryGetFirstInstance(SafeCategory.PVP, out var pile)
            && pile.TryGetOrCreateComponent<MinimumUsesToOpenComponent>(jsonSerializer, out var uses)
            && uses.CanOpen();
        var heistSafes = safeCatalogue
            .AllInstances.Where(safe => safe.Config.MaxAmountKey == nameof(SafeCategory.PVE))
            .ToList();
        summary.PvESafeSlotsFull = heistSafes.Exists(safe => heistSafes.Count >= safe.Config.MaxAmount);
    }
}
