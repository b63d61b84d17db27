/*
 * Walks crews through five heists with StoryWalk and expects that they get home, whichever order
 * the steps are done in. An order travels as one string, with "; " between steps and ", " between
 * the things within a step, so that each order is a test case of its own. One test lets a single
 * player do the steps one by one, and the other hands four players all of them at once.
 */
using RadazUvodarIderezi.Shared.Progression;
using static Support.StoryWalk;

namespace Game.Tests.Heist;

/// <summary>Whatever a crew does first in the bank and in the quarry, the HUD leads it on from there, and home.</summary>
public sealed class VaultStoryTests
{
    private const string Files = "FileBox, FileBox, FileBox, FileBox, FileBox, delivery";
    private const string Cards = "Keycard, CardReader, manager's card, StandingReader";
    private const string Drill = "vault door drill";
    private const string Cage = "cage lock";
    private const string Pumps = "west pump, east pump";
    private const string Nave = "in the nave";
    private const string Blast = "Charge, blind wall north charge";
    private const string Load = "gold, gold, gold, d lorry";
    private const string Press = "StampingPress";

    /// <summary>
    /// Each pair at the end names a step and one that must come after it. Three steps have six
    /// orders, and three of these put the drill before the cage. With four steps and the nave
    /// before both blast and load, 8 of 24 remain.
    /// </summary>
    public static IEnumerable<TheoryDataRow<string, string>> Orders =>
        [
            .. In("MarketrowHeist", [Drill, Cards, Cage, Alarm], (Drill, Cage)),
            .. In("OrreryHouseHeist", ["Necklace", Drill, Cage], (Drill, Cage)),
            .. In("QuarterArchiveHeist", [Files, Drill, Cage], (Drill, Cage)),
            .. In("TidewaterHeist", [Pumps, Nave, Blast, Load], (Nave, Blast), (Nave, Load)),
            .. In("StampWorksHeist", [Press, "StampedGold", Nave, Load], (Press, "StampedGold"), (Nave, Load)),
        ];

    [Theory]
    [MemberData(nameof(Orders))]
    public void Every_order_of_its_steps_leads_home(string contract, string order)
    {
        using var match = TestMatch.Gather(contract, options: new() { Difficulty = Difficulty.Normal });
        match.OpenContracts(match.Host);
        match.Launch();
        var story = new StoryWalk(match);

        foreach (var step in order.Split("; "))
        {
            story.Do(step.Split(", "));
        }

        story.GoHome();
    }

    [Theory]
    [InlineData("MarketrowHeist", Drill, Cards, Cage, "gold, jewels, counted, till")]
    [InlineData("OrreryHouseHeist", Drill, Cage, "Necklace, gold, jewels, counted")]
    [InlineData("QuarterArchiveHeist", Drill, Files, Cage, "gold, gold, gold, gold")]
    [InlineData("TidewaterHeist", Pumps, Nave, Blast, "gold, gold, gold, gold")]
    [InlineData("StampWorksHeist", Pumps, Press, "StampedGold, in the nave, gold, gold")]
    public void Four_who_do_everything_at_once_under_fire_get_home(string contract, params string[] steps)
    {
        // Unlike above, the steps are flattened into a single call with the alarm in front, so
        // they are not worked off one after another.
        using var match = TestMatch.Gather(contract, players: 4, new() { Difficulty = Difficulty.Normal });
        match.Players.ToList().ForEach(match.OpenContracts);
        match.Launch();
        var story = new StoryWalk(match);
        story.Do([Alarm, .. steps.SelectMany(static step => step.Split(", "))]);
        story.GoHome();
    }

    private static IEnumerable<TheoryDataRow<string, string>> In(
        string contract,
        string[] steps,
        params (string First, string Then)[] needs
    ) => OrdersOf(steps, needs).Select(order => new TheoryDataRow<string, string>(contract, string.Join("; ", order)));
}
