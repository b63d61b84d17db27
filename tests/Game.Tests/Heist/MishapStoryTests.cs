using RadazUvodarIderezi.Scripts.Heist;
using RadazUvodarIderezi.Shared.Progression;

namespace Game.Tests.Heist;

/// <summary>Whatever becomes of him who has what a crew came for, all who are left are led home with it.</summary>
public sealed class MishapStoryTests
{
    [Theory]
    [InlineData("MarketrowHeist", "vault door drill, cage lock", "gold, gold")]
    [InlineData("GiltStreetHeist", "main switch", "Tiara, auctioneer's card")]
    [InlineData("LanternArcadeHeist", "alarm, podium", "Jewellery, Jewellery")]
    [InlineData("StampWorksHeist", "StampingPress", "StampedGold, Charge")]
    public void Whoever_dies_with_it_leaves_it_to_the_others(string contract, string ways, string loot) =>
        Rob(contract, ways, loot, static (story, thief) => story.Kill(thief));

    [Theory]
    [InlineData("OrreryHouseHeist", "alarm, vault door drill", "Necklace, jewels")]
    [InlineData("QuarterArchiveHeist", "cage lock", "FileBox, FileBox, FileBox, manager's card")]
    [InlineData("ApronNineHeist", "sale room", "Cash, Cash, Cash")]
    [InlineData("TidewaterHeist", "west pump, east pump, in the nave", "gold, gold, Charge")]
    public void Whoever_vanishes_with_it_finds_the_others_where_they_are_by_then(
        string contract,
        string ways,
        string loot
    ) =>
        Rob(
            contract,
            ways,
            loot,
            static (story, thief) =>
            {
                story.Lose(thief);
                story.TakeBack(thief);
            }
        );

    /// <summary>Whatever else lies open by then: a cage that nobody has needed, or a tiara that others have come for.</summary>
    [Theory]
    [InlineData("QuarterArchiveHeist", "vault door drill", "FileBox", 5)]
    [InlineData("ApronNineHeist", "sale room, main switch", "Cash", 10)]
    public void Whoever_has_enough_is_led_out_and_nowhere_else(string contract, string ways, string loot, int count)
    {
        using var match = TestMatch.Gather(contract);
        match.OpenContracts(match.Host);
        match.Launch();
        var story = new StoryWalk(match);
        story.Do(ways.Split(", "));
        story.Do([.. Enumerable.Repeat(loot, count), "delivery"]);

        match.Mode.SceneObject.Require<LootStash>().AddLootItem(LootItemType.Cash, 100);

        story.GoHome();
    }

    private static void Rob(string contract, string ways, string loot, Action<StoryWalk, MatchPlayer> mishap)
    {
        using var match = TestMatch.Gather(
            contract,
            players: 2,
            new() { Difficulty = Difficulty.Normal, HasBots = true }
        );
        match.Players.ToList().ForEach(match.OpenContracts);
        match.Launch();
        var (story, thief) = (new StoryWalk(match), match.Player(2));
        story.Do(ways.Split(", "));
        story.Do(thief, loot.Split(", "));

        mishap(story, thief);

        story.GoHome();
    }
}
