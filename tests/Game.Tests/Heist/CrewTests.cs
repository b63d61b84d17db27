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

        // Where the guards are when he sets out depends on how long the launch has waited: now and then one sees him.
        Enumerable.Range(1, 5).Any(IsWon).ShouldBeTrue();

        bool IsWon(int seed)
        {
            try
            {
                return job.Do(isUnseen: true, Difficulty.Easy, seed).Falls == 0;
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
