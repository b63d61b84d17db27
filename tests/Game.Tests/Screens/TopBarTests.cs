/*
 * Checks the tabs and doors of the menus against what the services say: a feature that is switched
 * off has no tab, and new gear is counted at each step on the way to it. Both tests start a whole
 * game, one with altered title data and one with items granted to the account.
 */
using BackendData;
using Engine.Input;
using Game.Tests.App;
using RadazUvodarIderezi.Scripts.PlayFab;
using RadazUvodarIderezi.Scripts.UI;
using Services.Titles;

namespace Game.Tests.Screens;

public sealed class TopBarTests
{
    [Fact]
    public void A_place_that_the_services_switch_off_has_no_tab()
    {
        // The standard title with one file replaced. It has to be ready before the game starts, as
        // the menus are built from it.
        var title = TitleFiles.Create(TitleContent.StandardId);
        title["TitleData/FeatureFacade.json"] = """{ "Whitelist": [0] }""";
        using var services = new TestServices(options => options with { Title = () => new TitleContent(title) });
        using var game = new TestGame(new() { Services = services });
        game.AwaitMainMenu();

        game.AwaitText("Loadout");

        game.Screen.ShownTexts.ShouldNotContain("Pass");
    }

    [Fact]
    public void What_is_new_counts_at_the_tab_and_again_at_each_door_that_leads_to_it()
    {
        using var game = new TestGame();
        var menus = game.AwaitMainMenu();
        var account = menus.Resolve<GlobalModel>().LocalPlayerProfileModel.Value!.Entity.Id!;
        // Four new things that belong behind four different doors: the tab shows 4 and each door
        // 1.
        game.Services.Grant(account, ("Oskel", 1), ("PaperFox", 1), ("CourierVest", 1), ("Weaver", 1));
        game.Await(menus.Resolve<PlayFabInventoryFacade>().RefreshInventory());
        game.Screen.Press(Key.Alpha2);
        game.AwaitCalm("Four sets");

        // Joined in order of appearance, so a count can be checked right behind its label. In
        // "Level 1 1" the first number is the level and the second the count.
        var shown = string.Join(' ', game.Screen.ShownTexts);

        shown.ShouldContain("Loadout 4 Safes");
        shown.ShouldContain("Heister 1 Skills Looks 1 Primary");
        shown.ShouldContain("Drover Level 1 1 Secondary");
        shown.ShouldContain("Harbour vest Level 1 1 Armour");
    }
}
