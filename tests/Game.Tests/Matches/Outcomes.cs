/*
 * Helpers with which the match tests bring about a result and look up its consequences. Kill and
 * Rule act on the running match, AwaitEnd collects the summaries, and CashOf, InventoryOf and
 * RecordOf query the services through Ask. Ask sends an empty request through the player's own
 * login and waits for the answer, so the tests can compare plain values before and after a match.
 */
using Backend;
using Backend.ClientModels;
using RadazUvodarIderezi.Scripts.Match;
using RadazUvodarIderezi.Scripts.PlayFab;
using RadazUvodarIderezi.Scripts.Simulation.Character;
using RadazUvodarIderezi.Scripts.Simulation.Firearm;

namespace Game.Tests.Matches;

/// <summary>Deciding a match, and asking the services what has come of it.</summary>
internal static class Outcomes
{
    extension(MatchPlayer player)
    {
        // Read from the hero, so he must have been spawned already.
        public int Team => player.Hero.Require<TeamOwner>().Team.Id;
    }

    extension(TestMatch match)
    {
        public T Rule<T>()
            where T : class => match.Mode.SceneObject.Require<T>();

        /// <summary>As soon as the victim can be hurt.</summary>
        public void Kill(MatchPlayer killer, MatchPlayer victim)
        {
            // Health is read from the host's view of the victim, not from the victim's own.
            var hitPoints = match.Host.Sees(victim).Require<HitPoints>();
            // Someone who has just come back is invulnerable for a while and a blow would be lost,
            // so repeated kills depend on this wait.
            match.Until(() => hitPoints is { IsAliveAndNotDowned: true, IsInvulnerable: false }, seconds: 10);
            victim.TakeDamage(100_000, from: killer);
            // Where heroes can bleed out, the first blow only downs him, and a second one is
            // needed to finish him. The method returns without waiting for the death to show.
            if (hitPoints.CanBleedOut)
            {
                match.Until(() => hitPoints.IsBleedingOut, seconds: 2);
                victim.TakeDamage(1_000_000, from: killer);
            }
        }

        /// <summary>What each of them, or of all, is handed when he has been paid.</summary>
        public List<MatchSummaryModel> AwaitEnd(params MatchPlayer[] players)
        {
            // No players named means all of them. The summaries keep the order of this array,
            // whoever finishes first.
            players = players is [] ? [.. match.Players] : players;
            var outputs = new MatchSummaryModel?[players.Length];
            foreach (var (index, player) in players.Index())
            {
                // A failed match is ignored here and leaves its place null, so it surfaces as a
                // timeout of the wait below. Some callers subscribe after a player has already
                // left the results, and still count on getting his summary.
                player.Mode.MatchEnded.Subscribe(output => outputs[index] = output.MatchSummaryModel, _ => { });
            }

            // Also waits until everyone is back in the menus, not just until the summaries have
            // arrived.
            match.Until(() => !outputs.Contains(null) && players.All(player => player.IsInMenus), seconds: 60);
            return [.. outputs.OfType<MatchSummaryModel>()];
        }

        public int CashOf(MatchPlayer player) => match.InventoryOf(player).VirtualCurrency.GetValueOrDefault("CA");

        public GetUserInventoryResult InventoryOf(MatchPlayer player) =>
            match.Ask<GetUserInventoryRequest, GetUserInventoryResult>(player, PlayFabClientAPI.GetUserInventory);

        /// <summary>Wins, losses, kills and deaths of all time.</summary>
        public int[] RecordOf(MatchPlayer player)
        {
            var all = match
                .Ask<GetPlayerStatisticsRequest, GetPlayerStatisticsResult>(
                    player,
                    PlayFabClientAPI.GetPlayerStatistics
                )
                .Statistics;
            // This order is the order of the returned numbers. A statistic that was never written
            // counts as 0, as for a new player.
            string[] names = ["Win", "Loss", "Kill", "Death"];
            return
            [
                .. names.Select(name => all.Find(each => each.StatisticName == $"Versus_Never_{name}")?.Value ?? 0),
            ];
        }

        private TResult Ask<TRequest, TResult>(MatchPlayer player, PlayFabAsync.APICallDelegate<TRequest, TResult> call)
            where TRequest : class, new() =>
            match.Await(player.Do(() => player.Global.Resolve<AuthFacade>().WrapAPICall(call, new TRequest())));
    }
}
