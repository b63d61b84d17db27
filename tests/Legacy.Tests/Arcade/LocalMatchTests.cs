using Legacy.Arcade.Match;

namespace Legacy.Tests.Arcade;

public sealed class LocalMatchTests
{
    [Fact]
    public void Two_brains_play_until_a_bag_is_in_the_van_or_somebody_has_fallen()
    {
        using var test = new TestApplication();
        var match = test.Application.Scenes.Persistent.Add(LocalMatch.Build());
        test.Step();
        var guest = match.GetInChildren<ArcadeEyes>()!.Guest!;

        test.StepUntil(() => guest.News.Any(news => news.Contains('×')), 120);
        guest.Avatar.ShouldNotBeNull();
    }
}
