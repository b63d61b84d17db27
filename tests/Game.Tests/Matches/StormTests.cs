namespace Game.Tests.Matches;

public sealed class StormTests
{
    /// <summary>`Crews storm` has them rage for longer, in every kind of match and with any seed.</summary>
    [Theory]
    [InlineData("MarketrowHeist", Storm.Ending.AllFall, 1)]
    [InlineData("OrionCashGrab", Storm.Ending.TimeIsUp, 2)]
    public void Players_who_do_everything_at_the_wrong_moment_agree_in_the_end_and_come_home(
        string queue,
        Storm.Ending ending,
        int seed
    )
    {
        using var match = TestMatch.Start(queue, players: 2, new() { HasBots = true, Line = new(0.04, 0.04, 0.04) });
        var storm = new Storm(match, seed);

        storm.Rage(25);
        storm.Calm();
        storm.Rage(5);
        storm.Finish(ending);

        storm.Faults.ShouldBeEmpty(string.Join('\n', storm.Diary));
    }
}
