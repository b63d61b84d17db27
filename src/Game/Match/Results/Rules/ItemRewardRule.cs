using Engine.Content;
using Engine.Injection;
using RadazUvodarIderezi.Scripts.Content;
using RadazUvodarIderezi.Shared.Serialization;
using RadazUvodarIderezi.Shared.Utils;

namespace RadazUvodarIderezi.Scripts.Match;

/// <summary>Owes the local player so many of an item for winning, and so many for losing.</summary>
public abstract class ItemRewardRule : ResultsRule
{
    [Serialized]
    internal int _winAmount;

    [Serialized]
    internal int _loseAmount;

    [Inject]
    protected MatchInput MatchInput { get; private set; } = null!;

    protected abstract ShortId ItemId { get; }

    protected override void Populate(MatchResults results)
    {
        foreach (var (player, team) in results.EntityKeyToTeamLookup)
        {
            var amount = results.WinningTeams.Contains(team) ? _winAmount : _loseAmount;
            if (amount != 0 && player.Id == MatchInput.LocalPlayerEntityKey?.Id)
            {
                results.RewardsLookup.AddToMultiDict(player, new RewardConfig(CurrencyCode.Invalid, ItemId, amount));
            }
        }
    }
}
