using Crews;
using RadazUvodarIderezi.Shared.Progression;

namespace Game.Tests.Heist;

/// <summary>Small samples of what the program "Crews" does with all houses.</summary>
public sealed class CrewTests
{
    [Fact]
    public void A_player_empties_the_quarry_unseen_among_its_guards() =>
        Job
            .All.Single(job => job.Queue == "TidewaterHeist")
            .Do(isUnseen: true, Difficulty.Easy, seed: 1)
            .Falls.ShouldBe(0);

    [Fact]
    public void Whatever_the_night_has_drawn_can_be_reached()
    {
        using var match = TestMatch.Start("MarketrowHeist");

        Survey.FaultsOf(match, Difficulty.Easy, seeds: 20).ShouldBeEmpty();
    }
}
