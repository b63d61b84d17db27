/*
 * Lets three scripted duellists fight over a delayed line and compares what shooter and host
 * recorded. Every duellist is played on until all have a result, and then hits, deaths, scores and
 * outcomes are checked. Agreement on hits is the number of ticks both recorded divided by those
 * either recorded, so 9 shared of 10 gives 0.9 and passes.
 */
using RadazUvodarIderezi.Scripts.Match;
using static RadazUvodarIderezi.Scripts.Match.MatchOutcome;

namespace Game.Tests.Matches;

public sealed class DuelTests
{
    [Fact]
    public void At_100_ms_a_sprinter_is_hit_where_the_shooter_saw_him_and_all_see_the_same_kills_and_result()
    {
        using var match = TestMatch.Start("OrionDeathMatch", players: 3, new() { Line = new(Delay: 0.05) });
        match.Rule<PlayerHasEnoughKillsMatchEndCondition>()._minimumKills = 3;
        // Sorted by role, so the host comes first and the shooter second; the lists of scores and
        // outcomes follow this order.
        var all = match.Players.Select(player => new Duellist(player.Scope)).OrderBy(each => each.Role).ToList();
        var (host, shooter) = (all[0], all[1]);

        // Stops early when the shooter sees far more hits than the host counts, for example 21
        // against 5, instead of using up the 120 seconds.
        match.Until(
            () =>
            {
                all.ForEach(each => each.Play());
                return all.TrueForAll(each => each.Result is not null) || shooter.Hits.Count > 2 * host.Hits.Count + 10;
            },
            seconds: 120
        );

        // Each peer poses the limbs by itself, so the two may differ about a bullet that grazes an arm.
        var (seen, counted) = (shooter.Hits.Select(hit => hit.Tick), host.Hits.Select(hit => hit.Tick));
        (seen.Intersect(counted).Count() / (float)seen.Union(counted).Count()).ShouldBeGreaterThan(0.8f);
        host.Hits.Average(hit => hit.Lead).ShouldBeGreaterThan(0.5f, "he is further on than he is wide");
        all.ForEach(each => each.Deaths.ShouldBe([DuelRole.Runner, DuelRole.Runner, DuelRole.Runner]));
        all.ForEach(each => each.Result!.Scores.ShouldBe([0, 3, 0]));
        all.Select(each => each.Result!.Outcome).ShouldBe([Defeat, Victory, Defeat]);
    }
}
