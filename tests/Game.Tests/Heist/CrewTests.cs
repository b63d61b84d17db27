using Crews;
using RadazUvodarIderezi.Shared.Progression;

namespace Game.Tests.Heist;

/// <summary>Small samples of what the program "Crews" does with all houses.</summary>
public sealed class CrewTests
{
    [Fact]
    public void A_player_empties_the_quarry_unseen_among_its_guards()
    {
        var job = Job.All.Single(job => job.Queue == "TidewaterHeist");

        // A seed gives the same night every time, but whoever changes the guards' ways may spoil one of them.
        Enumerable.Range(1, 3).Any(IsWon).ShouldBeTrue();

        bool IsWon(int seed)
        {
            try
            {
                return job.Do(Way.Unseen, Difficulty.Easy, seed).Pulse.Falls == 0;
            }
            catch (HeistFailed)
            {
                return false;
            }
        }
    }

    [Fact]
    public void Whatever_the_night_has_drawn_can_be_reached()
    {
        using var match = TestMatch.Start("MarketrowHeist");

        Survey.FaultsOf(match, Difficulty.Easy, seeds: 20).ShouldBeEmpty();
    }
}
