using RadazUvodarIderezi.Scripts.Content;
using RadazUvodarIderezi.Scripts.Match;
using RadazUvodarIderezi.Scripts.PlayFab;
using RadazUvodarIderezi.Shared.Utils;

namespace Game.Tests.Matches;

public sealed class ResultsTests
{
    [Theory]
    [InlineData(100, 20, 30, 0.25f, 120, 80)]
    [InlineData(20, 0, 0, 0.125f, 22, -18)]
    [InlineData(28, 0, 0, 0.125f, 32, -8)]
    [InlineData(120, 30, 200, 0f, 0, -40)]
    [InlineData(0, 0, 30, 0f, 0, -40)]
    public void A_stealth_bonus_is_rounded_to_even_and_cleaning_never_costs_more_than_was_earned(
        int contract,
        int bonus,
        int cleaning,
        float stealth,
        int paid,
        int profit
    )
    {
        var payout = new HeistPayoutCalculator.Payout(ContractCost: 40, contract, bonus, cleaning, stealth);

        (payout.TotalPayout, payout.TotalProfit).ShouldBe((paid, profit));
    }

    [Fact]
    public void Items_are_asked_for_before_the_sum_of_each_currency()
    {
        List<RewardConfig> rewards =
        [
            new(CurrencyCode.CA, default, 50),
            new(CurrencyCode.Invalid, "Safe", 2),
            new(CurrencyCode.CA, default, 70),
        ];

        GrantMatchRewards.EntriesOf(rewards).Select(entry => entry.ToString()).ShouldBe(["[Safe:2]", "[CA:120]"]);
    }

    [Fact]
    public void A_player_reports_only_his_own_statistics_in_every_group_and_interval()
    {
        var (statistics, config) = (
            new PlayFabStatisticsContainer(),
            new MatchConfig { StatisticGroupIds = ["Heist", "All"] }
        );
        MasterPlayerAccountId own = new("own"),
            other = new("other");
        statistics.AddMany(own, 1, GameplayStatistic.Win, config);
        statistics.AddMany(other, 1, GameplayStatistic.Loss, config);

        statistics
            .ToClientUpdateStatisticsRequests(own)
            .ShouldHaveSingleItem()
            .Statistics.Select(update => update.StatisticName)
            .ShouldBe(["Heist_Never_Win", "All_Never_Win", "Heist_Week_Win", "All_Week_Win"]);
        statistics.ToClientUpdateStatisticsRequests(new("nobody")).ShouldBeEmpty();
    }
}
