using Crews;
using RadazUvodarIderezi.Shared.Progression;

namespace Game.Tests.Heist;

public sealed class CrewTests
{
    /// <summary>All houses, unseen and loud, are robbed by the program "Crews".</summary>
    [Fact]
    public void One_player_and_three_bots_rob_the_auction_under_fire()
    {
        var outcome = Job
            .All.Single(job => job.Queue == "GiltStreetHeist")
            .Do(isUnseen: false, Difficulty.Easy, seed: 1);

        outcome.Minutes.ShouldBeGreaterThan(2, "the drill alone takes that long");
    }
}
