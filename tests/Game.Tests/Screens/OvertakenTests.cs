using Engine.Input;
using Game.Tests.App;
using RadazUvodarIderezi.Scripts.Content;
using RadazUvodarIderezi.Scripts.PlayFab;
using RadazUvodarIderezi.Scripts.UI;

namespace Game.Tests.Screens;

/// <summary>The player is offered what has stopped being possible since he last looked.</summary>
public sealed class OvertakenTests
{
    private const string Told = "This has changed meanwhile";

    [Theory]
    [InlineData("Drill")]
    [InlineData("Open")]
    public void A_safe_that_has_been_opened_on_another_machine_is_gone_once_he_touches_it(string touch)
    {
        using var game = new TestGame();
        var menus = game.AwaitMainMenu();
        var (inventory, safes) = (menus.Resolve<PlayFabInventoryFacade>(), menus.Resolve<SafeCatalogue>());
        var account = menus.Resolve<GlobalModel>().LocalPlayerProfileModel.Value!.Entity.Id!;
        game.Services.Grant(account, [("PvE_WestEnd_Easy", 1)]);
        game.Await(inventory.RefreshInventory());
        var safe = safes.AllInstances.Single(each => each.Config.Id.Value == "PvE_WestEnd_Easy");
        var id = safe.ItemInstance.ItemInstanceId!;
        if (touch == "Open")
        {
            game.Await(inventory.DrillSafe(new() { InstanceId = id }));
            game.Services.Pass(TimeSpan.FromMinutes(5));
            menus.Resolve<PlayFabTimeFacade>().ForceRefreshServerTime();
        }

        game.Services.Inside(account, call => call.Player.Items.Remove(id));

        game.Screen.Press(Key.Alpha3);
        game.AwaitCalm(touch);
        game.Screen.Click(touch);

        game.AwaitText(Told);
        game.Until(() => !safes.AllInstances.Contains(safe));
        game.Frames.TakeErrors();
    }

    [Fact]
    public void A_season_that_ends_while_he_is_asked_sells_nothing_any_more()
    {
        using var services = new TestServices();
        services.Now = BackendData.Tracks.Pass.SeasonEndTime.AddMinutes(-5);
        using var game = new TestGame(new() { Services = services });
        var menus = game.AwaitMainMenu();
        var account = menus.Resolve<GlobalModel>().LocalPlayerProfileModel.Value!.Entity.Id!;
        services.Grant(account, [("GO", 1000)]);
        game.Await(menus.Resolve<PlayFabInventoryFacade>().RefreshInventory());
        game.Screen.Press(Key.Alpha5);
        game.AwaitCalm("Next level");
        game.Screen.Click("Next level");
        game.AwaitCalm("Buy this?");
        services.Pass(TimeSpan.FromMinutes(10));

        game.Answer("Buy this?", "Buy");

        game.Answer(Told, "OK");
        menus.Resolve<PlayFabTimeFacade>().ForceRefreshServerTime();
        game.Until(() => !game.Screen.ShownTexts.Contains("Next level"));
        game.Screen.ShownTexts.ShouldNotContain("Get the pass");
        services.Inside(account, call => call.Player.Balances["GO"]).ShouldBe(1000);
        game.Frames.TakeErrors();
    }
}
