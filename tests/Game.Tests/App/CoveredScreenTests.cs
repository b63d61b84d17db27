using Engine.Input;
using RadazUvodarIderezi.Scripts.App;
using RadazUvodarIderezi.Scripts.Social;
using RadazUvodarIderezi.Scripts.UI;

namespace Game.Tests.App;

public sealed class CoveredScreenTests
{
    [Fact]
    public void Keys_pressed_before_the_menus_are_in_sight_begin_nothing_there()
    {
        using var game = new TestGame();
        var menus = game.AwaitState<MainMenusLauncher>();
        var splash = menus.Resolve<LoadingPresenterManager>();

        while (splash.IsSplashShown)
        {
            game.Screen.Press(Key.Return);
            game.Screen.Press(GamepadButton.South);
        }

        game.Frames.Pass(1);
        menus.Resolve<PartyModel>().LocalPlayer.Value!.PartyStatusModel.IsReady.Value.ShouldBeFalse();
        game.Screen.ShownTexts.ShouldContain("Play");
    }

    [Fact]
    public void Whoever_logs_out_begins_nothing_more_and_is_asked_how_to_sign_in()
    {
        using var game = new TestGame();
        var menus = game.AwaitMainMenu();
        var graph = menus.Resolve<UiGraphRoot>();
        graph.SafeGoToNode("Settings");
        game.Frames.Pass(1);
        game.Screen.Click("Account");
        game.AwaitCalm("Log out");

        game.Screen.Click(game.Screen.CenterOf("Log out"));
        game.Screen.Press(GamepadButton.East);
        game.Screen.Press(Key.Escape);

        graph.GraphController.ActiveNode!.Name.ShouldBe("Settings");
        game.AwaitText("Play as guest");
        game.Frames.TakeErrors().ShouldAllBe(error => error.Contains("Logout Button"));
    }
}
