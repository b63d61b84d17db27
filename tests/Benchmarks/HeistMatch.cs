using BackendData;
using Engine.Content;
using RadazUvodarIderezi.Scripts.Content;
using RadazUvodarIderezi.Scripts.Match;
using RadazUvodarIderezi.Shared.Progression;
using Support;

namespace Benchmarks;

/// <summary>The bank with three bots, at a difficulty that a new player has not unlocked.</summary>
internal static class HeistMatch
{
    public static TestMatch Start(Difficulty difficulty) =>
        TestMatch.Start(
            Queues.OrionTeamDeathMatch,
            options: new()
            {
                HasBots = true,
                Difficulty = difficulty,
                Prepare = PlayTheHeist,
            }
        );

    /// <summary>In the place of a match that is open to everybody.</summary>
    private static void PlayTheHeist(MatchPlayer player)
    {
        var lookup = player.Global.Resolve<AssetLookup>();
        var heist = player
            .Application.Content.Load<MatchConfigAsset>(
                lookup.GetAssetReference<MatchConfigAsset>("MarketrowHeistMatch")
            )
            .Value.MatchConfig;
        player.ChangeConfig(
            Queues.Find(Queues.OrionTeamDeathMatch)!.MatchConfigId,
            usual => heist with { Id = usual.Id }
        );
    }
}
