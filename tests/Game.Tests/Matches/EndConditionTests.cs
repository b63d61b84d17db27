/*
 * Checks what ends a match and what a crew is told about the time left. The first test builds a
 * bare match with a single end condition and four bots, and fells one team's members one after the
 * other through Kill, which deals damage directly from one hero to another. The second moves the
 * timer of a heist and watches the texts on the host's screen.
 */
using Engine.Net;
using Engine.Scenes;
using Game.Tests.Teams;
using RadazUvodarIderezi.Scripts.Match;
using RadazUvodarIderezi.Scripts.Simulation.Character;
using RadazUvodarIderezi.Scripts.Simulation.Firearm;

namespace Game.Tests.Matches;

public sealed class EndConditionTests
{
    [Theory]
    [InlineData(nameof(AllPlayersOnTeamAreInStateMatchEndCondition))]
    [InlineData(nameof(TeamHasEnoughKillsMatchEndCondition))]
    public void A_match_of_two_against_two_ends_when_the_second_of_a_team_falls(string condition)
    {
        // The same course of events runs against either condition: two kills by one team, or all
        // members of the other being down.
        using var match = new Proving(
            GameMode.Server,
            condition == nameof(TeamHasEnoughKillsMatchEndCondition)
                ? new TeamHasEnoughKillsMatchEndCondition { _minimumKills = 2 }
                : new AllPlayersOnTeamAreInStateMatchEndCondition
                {
                    _characterStatesThatEndMatch =
                    [
                        CharacterState.BleedingOut,
                        CharacterState.Dying,
                        CharacterState.Dead,
                    ],
                }
        );
        match.Open((3, 2), (4, 2));
        // Indices 0 and 1 are team 3, and 2 and 3 are team 4, so both kills below go from team 3
        // to team 4.
        var heroes = Array.ConvertAll([3, 3, 4, 4], team => match.SpawnBot(team).SceneObject);
        match.Pass(1);

        // Only now: a roster is empty in its first tick, and an empty one ends the match.
        match.Host.Mode.SceneObject.Get<AllPlayersOnTeamAreInStateMatchEndCondition>()?._teamId = 4;

        // The first kill must not be enough: one kill of two, and one member still standing.
        Kill(heroes[0], heroes[2]);
        match.Pass(2);
        match.Host.Mode.CurrentState.ShouldBe(MatchMode.State.InProgress);

        Kill(heroes[1], heroes[3]);
        match.Pass(2);
        match.Host.Mode.CurrentState.ShouldBe(MatchMode.State.DisplayingResults);
    }

    [Fact]
    public void A_crew_hears_that_time_is_running_out_and_a_newcomer_no_time_that_is_over()
    {
        using var match = TestMatch.Start("MarketrowHeist");
        var timer = match.Rule<MatchTimer>();

        // Just above two minutes to go, so that the timer passes the mark while running.
        timer.CurrentTime = timer.MatchTimeInSeconds - 121;
        match.Until(() => Hears("2 min left"), seconds: 5);
        // The old notice has to disappear first, or the loop below would mistake it for a new one.
        match.Until(() => !Hears("min left"), seconds: 10);
        // Jumps past the one-minute mark to 50 seconds left. For the next three seconds no notice
        // may appear for a mark that was skipped.
        timer.CurrentTime = timer.MatchTimeInSeconds - 50;
        for (var moment = 0; moment < 6; moment++)
        {
            match.Pass(0.5f);
            Hears("min left").ShouldBeFalse();
        }

        bool Hears(string text) =>
            match.Host.Game.Screen.ShownTexts.Any(shown => shown.Contains(text, StringComparison.OrdinalIgnoreCase));
    }

    private static void Kill(SceneObject killer, SceneObject victim)
    {
        // The victim's own position serves for both points of the hit, and the time comes from the
        // killer's runner.
        var (dealer, place) = (killer.Require<DamageDealer>(), victim.Transform.Position);
        var now = dealer.Runner.SimulationTime;
        dealer.DealDamage(
            new(victim.Require<DamageReceiver>(), place, place, now, 100_000, false, "Fist", false, false, default)
        );
    }
}
