/*
 * Robs the same house under three contracts and expects that StoryWalk gets the crew home each
 * time. The Orders properties turn the permitted orders of the steps into strings, which Rob
 * splits again and does one by one with a single player. Another test has four players do several
 * things at once. Both ways end in Walk, which prepares the players, launches, runs the steps and
 * goes home.
 */
using RadazUvodarIderezi.Shared.Progression;

namespace Game.Tests.Heist;

/// <summary>Whichever way a crew goes through its evening at Verrin's, the HUD leads it home.</summary>
public sealed class VerrinsStoryTests
{
    /// <summary>The second way to open its case may be tried while the first is at work, or when it is open already.</summary>
    public static TheoryData<string> TiarasOrders =>
        Orders(
            StoryWalk.OrdersOf(
                ["sale room", "case release", "main switch", "Tiara", "delivery"],
                ("main switch", "Tiara"),
                ("Tiara", "delivery")
            )
        );

    /// <summary>
    /// Four steps have 24 orders, and the 12 in which the cash is taken before its delivery are
    /// permitted.
    /// </summary>
    public static TheoryData<string> MoneysOrders =>
        Orders(StoryWalk.OrdersOf(["sale room", "alarm", "Cash", "delivery"], ("Cash", "delivery")));

    public static TheoryData<string> StocksOrders =>
        Orders(StoryWalk.OrdersOf(["alarm", "podium", "Jewellery", "delivery"], ("Jewellery", "delivery")));

    [Theory]
    [MemberData(nameof(TiarasOrders))]
    public void The_tiara_gets_home(string steps) => Rob("GiltStreetHeist", steps);

    [Theory]
    [MemberData(nameof(MoneysOrders))]
    public void The_buyers_money_gets_home(string steps) => Rob("ApronNineHeist", steps);

    [Theory]
    [MemberData(nameof(StocksOrders))]
    public void The_arcades_stock_gets_home(string steps) => Rob("LanternArcadeHeist", steps);

    [Theory]
    [InlineData("GiltStreetHeist", "Tiara")]
    [InlineData("ApronNineHeist", "Cash")]
    [InlineData("LanternArcadeHeist", "Jewellery")]
    public void Four_who_do_everything_at_once_get_home(string queue, string wanted) =>
        Walk(
            queue,
            players: 4,
            story =>
            {
                // The things named in one call are done together, and the next call waits for
                // them. The wanted loot therefore comes after the switches and before the four
                // deliveries.
                story.Do("podium", "case release", "main switch", "gate winch");
                story.Do(wanted, "sculpture", "portrait", "kept lot");
                story.Do("delivery", "delivery", "delivery", "delivery");
            }
        );

    private static TheoryData<string> Orders(IEnumerable<string[]> orders) =>
        [.. orders.Select(static steps => string.Join(", ", steps))];

    /// <summary>
    /// The night is the sum of the squared character codes, so a case meets the same night on each
    /// run. For "ab" it would be 9409 + 9604 = 19013.
    /// </summary>
    private static void Rob(string queue, string steps) =>
        Walk(
            queue,
            players: 1,
            story => Array.ForEach(steps.Split(", "), step => story.Do(step)),
            night: steps.Sum(static letter => letter * letter)
        );

    /// <summary>
    /// Contracts and night have to be set for each player before the launch.
    /// </summary>
    private static void Walk(string queue, int players, Action<StoryWalk> steps, int night = 1)
    {
        using var match = TestMatch.Gather(queue, players, new() { Difficulty = Difficulty.Normal });
        foreach (var player in match.Players)
        {
            match.OpenContracts(player);
            player.ChooseNight(night);
        }

        match.Launch();
        var story = new StoryWalk(match);
        steps(story);
        story.GoHome();
    }
}
