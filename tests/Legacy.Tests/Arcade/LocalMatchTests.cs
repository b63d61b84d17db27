using Legacy.Arcade.Match;

namespace Legacy.Tests.Arcade;

public sealed class LocalMatchTests
{
    [Fact]
    public void Two_brains_fight_and_begin_another_round_on_each_others_sides()
    {
        using var test = new TestApplication();
        var match = test.Application.Scenes.Persistent.Add(LocalMatch.Build());
        test.Step();
        var guest = match.GetInChildren<ArcadeEyes>()!.Guest!;

        test.StepUntil(() => guest.News.Any(news => news.Contains('×')), 120);
        var side = guest.Side;
        test.StepUntil(() => guest.Side != side, 200);
        test.StepUntil(() => !guest.IsRoundOver);
    }
}
