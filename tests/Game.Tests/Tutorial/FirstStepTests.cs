/*
 * Plays the main menu of a whole game and reads the hints on its screen. One test follows both
 * ways to the contracts and back, the other grants an item to see which hint comes next.
 */
using Game.Tests.App;
using RadazUvodarIderezi.Scripts.PlayFab;
using RadazUvodarIderezi.Scripts.UI;

namespace Game.Tests.Tutorial;

public sealed class FirstStepTests
{
    [Theory]
    [InlineData("See who else is hiring")]
    [InlineData("Other contract")]
    public void Whoever_has_seen_the_contracts_is_no_longer_sent_there(string way)
    {
        using var game = new TestGame();
        game.AwaitMainMenu();
        game.AwaitText("See who else is hiring");

        game.Screen.Click(way);
        // Without this wait, the text awaited below could be found on the menu that is just being
        // left.
        game.Until(() => !game.Screen.ShownTexts.Contains("Other contract"));
        game.Screen.Click("Crew");

        game.AwaitText("Other contract");
        game.Screen.ShownTexts.ShouldNotContain("See who else is hiring");
    }

    [Fact]
    public void Nobody_is_told_to_open_a_safe_before_he_has_brought_one_home()
    {
        using var game = new TestGame();
        var menus = game.AwaitMainMenu();
        game.AwaitText("See who else is hiring");
        game.Screen.ShownTexts.ShouldNotContain("Open a safe");
        game.Screen.ShownTexts.ShouldNotContain("Upgrade your gear");

        var account = menus.Resolve<GlobalModel>().LocalPlayerProfileModel.Value!.Entity.Id!;
        game.Services.Grant(account, ("PvE_WestEnd_Easy", 1));
        // The grant happens at the services only, so the game has to fetch its inventory again to
        // know of it.
        game.Await(menus.Resolve<PlayFabInventoryFacade>().RefreshInventory());

        game.AwaitText("Open a safe");
    }
}
