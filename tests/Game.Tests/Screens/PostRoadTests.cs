using Engine.Input;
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

        game.AwaitCalm("Other contract");
        PressAt("Mail", GamepadButton.DpadUp, GamepadButton.DpadLeft);
        game.AwaitCalm("Sorry about Tuesday");
        PressAt("CLAIM", GamepadButton.DpadDown, GamepadButton.DpadRight);
        game.AwaitText("You have this");
        model.PlayerCurrencyModel.GetBalance(CurrencyCode.GO).Value.ShouldBe(50);
        game.Services.Inside(
                account,
                call => (call.Player.Balances["GO"], call.Player.Items.AllOf("Drover").Single().RemainingUses)
            )
            .ShouldBe((50, 3));

        game.AwaitCalm("You have this");
        game.Screen.Press(GamepadButton.RightShoulder);
        game.AwaitCalm("Welcome to Vornak");
        game.Screen.Press(GamepadButton.East);
        game.AwaitText("Other contract");

        void PressAt(string button, params GamepadButton[] ways)
        {
            foreach (var way in ways.SelectMany(way => Enumerable.Repeat(way, 6)))
            {
                if (game.Screen.Ui.Focus.Selected?.SceneObject.Name == button)
                {
                    break;
                }

                game.Screen.Press(way);
            }

            game.Screen.Press(GamepadButton.South);
        }
    }
}
