using Engine.Input;
using Engine.Ui;
using Game.Tests.App;
using RadazUvodarIderezi.Scripts.PlayFab;
using RadazUvodarIderezi.Scripts.UI;
using RadazUvodarIderezi.Shared.Utils;

namespace Game.Tests.Screens;

public sealed class PostRoadTests
{
    [Fact]
    public void A_gift_is_found_and_claimed_with_a_gamepad_and_then_the_news_are_read()
    {
        using var game = new TestGame();
        var menus = game.AwaitMainMenu();
        var model = menus.Resolve<GlobalModel>();
        var account = model.LocalPlayerProfileModel.Value!.Entity.Id!;
        game.Services.Send(account, "Sorry about Tuesday", "The drills stood still.", ("GO", 50), ("Drover", 2));
        game.Await(menus.Resolve<PlayFabInventoryFacade>().RefreshInventory());

        var post = game
            .Application.Views.Find("TopBar")!
            .SceneObject.GetAllInChildren<SmartButton>()
            .Single(button => button.SceneObject.Name == "Mail");
        for (var press = 0; press < 12 && game.Application.Ui.Focus.Selected != post.Button; press++)
        {
            game.Screen.Press(press < 6 ? GamepadButton.DpadUp : GamepadButton.DpadLeft);
        }

        game.Screen.Press(GamepadButton.South);
        game.AwaitText("Sorry about Tuesday");
        game.Frames.Pass(0.5f);
        game.Screen.Press(GamepadButton.South);
        game.AwaitText("You have this");
        model.PlayerCurrencyModel.GetBalance(CurrencyCode.GO).Value.ShouldBe(50);
        game.Services.Inside(
                account,
                call => (call.Player.Balances["GO"], call.Player.Items.AllOf("Drover").Single().RemainingUses)
            )
            .ShouldBe((50, 3));

        game.Screen.Press(GamepadButton.RightShoulder);
        game.AwaitText("Welcome to Vornak");
        game.Screen.Press(GamepadButton.East);
        game.AwaitText("Other contract");
    }
}
