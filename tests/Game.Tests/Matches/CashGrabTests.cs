using RadazUvodarIderezi.Scripts.Heist;
using RadazUvodarIderezi.Scripts.Match;
using RadazUvodarIderezi.Scripts.Simulation;
using static RadazUvodarIderezi.Scripts.Match.MatchOutcome;

namespace Game.Tests.Matches;

public sealed class CashGrabTests
{
    [Fact]
    public void Stolen_cash_counts_once_it_is_home_a_dead_thief_loses_it_and_the_fuller_safe_wins()
    {
        using var match = TestMatch.Start("OrionCashGrab", players: 2, new() { Line = new(Delay: 0.05, Loss: 0.05) });
        var (thief, victim) = (match.Player(2), match.Player(1));
        var (own, rival) = (SafeOf(thief), SafeOf(victim));
        var (thieves, victims) = (own.Team, rival.Team);
        Totals().ShouldBe((1500, 1500));

        thief.WalkTo(rival.PickupLocations[0].Transform.Position).LookAt(rival.AiAimPosition);
        thief.Hold(InputActionId.Action.InteractUp, 13.5f);
        Totals().ShouldBe((1500, 1250), "Five units fill the bag.");
        victim.Game.Screen.ShownTexts.ShouldContain("THEY ARE AT YOUR SAFE!");
        thief.Game.Screen.ShownTexts.ShouldNotContain("THEY ARE AT YOUR SAFE!");
        thief.WalkTo(own.PickupLocations[0].Transform.Position, within: 1);
        Totals().ShouldBe((1750, 1250));

        thief.WalkTo(rival.PickupLocations[0].Transform.Position).LookAt(rival.AiAimPosition);
        thief.Hold(InputActionId.Action.InteractUp, 3.3f);
        thief.Die();
        match.Until(() => match.Host.All<LootBag>().Count == 1, seconds: 3);
        match.Rule<MatchTimer>().CurrentTime = 8 * 60 - 2;

        var summaries = match.AwaitEnd();
        summaries.Select(summary => summary.LocalPlayerMatchOutcome).ShouldBe([Defeat, Victory]);
        summaries.ForEach(summary =>
            (summary.MatchResults.TeamScoreLookup[victims], summary.MatchResults.TeamScoreLookup[thieves]).ShouldBe(
                (1_200_000, 1_750_000)
            )
        );

        CashGrabSafe SafeOf(MatchPlayer player) =>
            match.Host.All<CashGrabSafe>().Single(safe => safe.Team.Id == player.Team);

        (int, int) Totals()
        {
            match.Pass(0.5f);
            thief.Twin(own).TotalCashValueInThousands.ShouldBe(own.TotalCashValueInThousands);
            return ((int)MathF.Round(own.TotalCashValueInThousands), (int)MathF.Round(rival.TotalCashValueInThousands));
        }
    }
}
