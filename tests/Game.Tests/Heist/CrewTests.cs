using Crews;
using RadazUvodarIderezi.Shared.Progression;

namespace Game.Tests.Heist;

/// <summary>Small samples of what the program "Crews" does with all houses.</summary>
public sealed class CrewTests
{
    [Fact]
    public void One_player_and_three_bots_rob_the_auction_under_fire()
    {
        var outcome = Job
            .All.Single(job => job.Queue == "GiltStreetHeist")
            .Do(isUnseen: false, Difficulty.Easy, seed: 1);

        outcome.Minutes.ShouldBeGreaterThan(2, "the drill alone takes that long");
    }

    [Fact]
    public void Whatever_the_night_has_drawn_can_be_reached()
    {
        using var match = TestMatch.Start("MarketrowHeist");

        Survey.FaultsOf(match, Difficulty.Easy, seeds: 20).ShouldBeEmpty();
    }
}
