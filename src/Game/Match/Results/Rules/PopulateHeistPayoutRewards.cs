using Engine.Injection;
using RadazUvodarIderezi.Scripts.Content;
using RadazUvodarIderezi.Shared.Utils;

namespace RadazUvodarIderezi.Scripts.Match;

/// <summary>Each player of a winning team is owed the team's whole payout.</summary>
public sealed class PopulateHeistPayoutRewards : ResultsRule
{
    [Inject]
    private HeistPayoutCalculator _payoutCalculator = null!;

    protected override void Populate(MatchResults results)
    {
        foreach (var (team, players) in results.TeamToEntityKeyLookup)
        {
            if (
                results.WinningTeams.Contains(team)
                && _payoutCalculator.GetPayout(team, results).TotalPayout is > 0 and var cash
            )
            {
                var reward = new RewardConfig(CurrencyCode.CA, ItemShortId: default, cash);
                players.ForEach(player => results.RewardsLookup.AddToMultiDict(player, reward));
            }
        }
    }
}
