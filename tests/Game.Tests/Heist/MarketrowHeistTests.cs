using Engine.Rendering;
using RadazUvodarIderezi.Scripts.Match;
using RadazUvodarIderezi.Shared.Progression;

namespace Game.Tests.Heist;

public sealed class MarketrowHeistTests
{
    [Fact]
    public void The_manager_s_card_opens_the_vault_and_three_loads_of_gold_win_an_easy_night()
    {
        using var match = TestMatch.Start("MarketrowHeist", options: new() { Difficulty = Difficulty.Easy });
        match.SendEverybodyHome();
        var bank = new NorvaneTrust(match, match.Host);

        bank.GoIn().TakeTheManagersCard().PickTheBars();
        bank.Asked.ShouldBe("OBJECTIVE_OPEN_VAULT");
        bank.GoTo(2, 26).Use(new(2.06f, 1.85f, 26.98f), "Use the keycard", 2);
        match.Until(() => bank.Door("vault door").IsWideOpen, seconds: 8);
        bank.Asked.ShouldBe("OBJECTIVE_FILL_VAN");
        match
            .Host.Application.Scenes.FindAll<LevelLighting>()
            .ShouldHaveSingleItem("one light has taken the other's place")
            .Name.ShouldBe("Golden light");
        bank.OpenTheCage().TakeGold().ClearTheWayOut().GoTo(-20.4f, 33.6f, 0.15f);
        bank.GoBack().TakeGold().Deliver();
        bank.GoBack().TakeGold().Deliver();
        bank.Asked.ShouldBe("OBJECTIVE_TELL_DRIVER");
        bank.TellTheDriver();
        bank.Asked.ShouldBe("OBJECTIVE_LAST_CALL");

        match.Until(() => match.Mode.CurrentState == MatchMode.State.DisplayingResults, seconds: 30);
    }
}
