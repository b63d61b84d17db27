/*
 * Follows one act of spotting through a match of three players with a delayed connection. Turning
 * a player's view starts and ends the spotting. The name on the screen, the mark on the hero and
 * the progress of the side jobs are then read separately, because each has its own audience and
 * its own duration.
 */
using Game.Tests.Abilities;
using Game.Tests.Matches;
using RadazUvodarIderezi.Scripts.Match;
using RadazUvodarIderezi.Scripts.Simulation.Firearm;

namespace Game.Tests.Combat;

public sealed class SpottingTests
{
    [Fact]
    public void Whoever_is_looked_at_is_named_to_that_player_marked_for_all_and_counted_once()
    {
        using var match = TestMatch.Gather("OrionTeamDeathMatch", players: 3, new() { Line = new(Delay: 0.05) });
        match.Players.ToList().ForEach(player => match.Give(player, ("Crew_Spot", 20)));
        match.Launch();
        // Three players make a team of one and a team of two. Sorted by size, the lone player
        // comes first and can be the one who is spotted.
        var crews = match.Players.GroupBy(player => player.Team).OrderBy(crew => crew.Count()).ToList();
        var (seen, mate, looker) = (crews[0].Single(), crews[1].First(), crews[1].Last());
        match.Place(seen, new(4, 0.35f, -2.5f));
        match.Place(looker, new(-4, 0.35f, -2.5f));
        match.Place(mate, new(-4, 0.35f, 7));
        var name = seen.Hero.Require<PlayFabDataBehaviour>().GetModel().DisplayName.Value;
        // Both look away from each other, and the long wait lets any mark from the start of the
        // match run out before the count is taken.
        seen.LookAt(seen.Position + 3 * Vector3.UnitX);
        looker.LookAt(looker.Position - Vector3.UnitX);
        match.Pass(9);
        match.Host.All<Spottable>().ShouldAllBe(hero => !hero.Spotted);
        var count = Spotted();

        looker.LookAt(seen);
        match.Pass(1.3f);

        looker.Game.Screen.ShownTexts.ShouldContain(name);
        mate.Game.Screen.ShownTexts.ShouldNotContain(name);
        match.Players.ShouldAllBe(player => player.Sees(seen).Require<Spottable>().Spotted);
        match.Host.Sees(looker).Require<Spottable>().Spotted.ShouldBeFalse();

        looker.LookAt(looker.Position - Vector3.UnitX);
        match.Pass(4);
        looker.Game.Screen.ShownTexts.ShouldNotContain(name);
        // The name goes soon after the looker turns away, but the mark lasts longer. Looking again
        // while it stands must not count a second time.
        match.Host.Sees(seen).Require<Spottable>().Spotted.ShouldBeTrue();
        looker.LookAt(seen);
        match.Pass(1);
        Spotted().ShouldBe(count + 1);

        looker.LookAt(looker.Position - Vector3.UnitX);
        match.Pass(9);
        looker.Sees(seen).Require<Spottable>().Spotted.ShouldBeFalse();

        // Sums the progress of all side jobs on the host, so only the difference from the earlier
        // count has a meaning.
        int Spotted() => match.Host.All<SideJobBehaviour>().Sum(job => job.GetProgress());
    }
}
