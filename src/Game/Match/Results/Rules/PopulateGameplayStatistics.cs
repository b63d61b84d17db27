using Engine.Injection;
using Engine.Scenes;
using Microsoft.Extensions.Logging;
using RadazUvodarIderezi.Scripts.Core;
using RadazUvodarIderezi.Shared.Inventory;

namespace RadazUvodarIderezi.Scripts.Match;

/// <summary>Wins, losses, profit, kills and deaths of a match that is on the map. A tie counts neither way.</summary>
public sealed class PopulateGameplayStatistics : Component, IPopulateMatchResults
{
    private static readonly (string Header, GameplayStatistic Statistic)[] Columns =
    [
        ("SCOREBOARD_HEADER_DEATHS", GameplayStatistic.Death),
        ("SCOREBOARD_HEADER_KILLS", GameplayStatistic.Kill),
    ];

    [Inject]
    private Locator<MatchConfig> _matchConfigLocator = null!;

    [Inject]
    private MatchInput _matchInput = null!;

    [Inject]
    private HeistPayoutCalculator _payoutCalculator = null!;

    [Inject]
    private ScoreboardFacade _scoreboardFacade = null!;

    [Inject]
    private ILogger _logger = null!;

    public int ExecutionOrder => 1;

    public async Task PopulateMatchResults(MatchResults results)
    {
        var config = await _matchConfigLocator.ToTask();
        if (_matchInput.MatchmakingQueueEntry.District != District.None)
        {
            AddOutcomes(results, config);
            AddColumns(results, config);
        }
    }

    private void AddOutcomes(MatchResults results, MatchConfig config)
    {
        foreach (var (player, account) in results.EntityKeyToPlayFabIdLookup)
        {
            if (results.GetMatchOutcome(player) is not MatchOutcome.Tie and var outcome)
            {
                var statistic = outcome == MatchOutcome.Victory ? GameplayStatistic.Win : GameplayStatistic.Loss;
                results.PlayFabStatisticsContainer.AddMany(account, 1, statistic, config);
            }

            var payout = _payoutCalculator.GetPayout(player, results);
            _logger.LogDebug("{0} Payout: {1}", player, payout);
            if (payout.TotalProfit != 0)
            {
                results.PlayFabStatisticsContainer.AddMany(
                    account,
                    payout.TotalProfit,
                    GameplayStatistic.Profit,
                    config
                );
            }
        }
    }

    private void AddColumns(MatchResults results, MatchConfig config)
    {
        foreach (var board in results.TeamToEntityKeyLookup.Keys.Select(_scoreboardFacade.GetScoreboard))
        {
            foreach (var (header, statistic) in Columns)
            {
                foreach (var (account, value) in board.GetScores<int>(header, results.EntityKeyToPlayFabIdLookup))
                {
                    results.PlayFabStatisticsContainer.AddMany(account, value, statistic, config);
                }
            }
        }
    }
}
