using Engine.Input;
using Engine.Rendering;
using Engine.Ui;
using RadazUvodarIderezi.Scripts.App;

namespace Game.Tests.App;

public sealed class CoveredScreenTests
{
    [Fact]
    public void Keys_pressed_before_the_menus_are_in_sight_begin_nothing_there()
    {
        using var game = new TestGame();
        var (screen, rendering) = (game.Screen, game.Application.Rendering);
        GraphController? menus = null;

        game.Until(() =>
        {
            menus = game.Application.Scenes.FindFirst<UiGraphRoot>()?.GraphController;
            if (menus is not null)
            {
                screen.Feed.Tap(Key.DownArrow);
                screen.Feed.Tap(Key.Return);
            }

            return menus?.ActiveNode is not null && !rendering.IsScreenCovered;
        });

        menus!.ActiveNode!.Name.ShouldBe("MainMenu");
        screen.Ui.Focus.Selected.ShouldBeNull();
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
