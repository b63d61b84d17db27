using Content.Ui;
using RadazUvodarIderezi.Scripts.App;
using RadazUvodarIderezi.Scripts.Core;
using RadazUvodarIderezi.Scripts.Localisation;
using RadazUvodarIderezi.Scripts.UI.HUD;

namespace Game.Tests.Screens;

public sealed class MenuPopupTests
{
    [Fact]
    public void What_the_store_says_goes_with_the_menus_and_does_not_come_along_into_a_match()
    {
        using var game = new TestApplication();
        var screen = new TestCanvas(game);
        using var root = PopupScope.Build();
        var (states, popups) = (root.Resolve<LazyResolver>(), root.Resolve<MenuPopups>());

        var early = Tell("Early");
        game.Pass(1);
        screen.ShownTexts.ShouldContain("Early");
        screen.Click("OK");
        game.Await(early);

        var menus = root.BuildChild("Menus", _ => { });
        states.NotifyStateLoaded<MainMenusLauncher>(menus);
        var inMenus = Tell("Bought");
        game.Pass(1);
        screen.ShownTexts.ShouldContain("Bought");

        states.NotifyStateDisposed<MainMenusLauncher>();
        menus.Dispose();
        game.Await(inMenus);
        game.Await(Tell("Late"));
        game.Pass(1);
        screen.ShownTexts.ShouldBeEmpty();

        Task Tell(string message) => popups.Notify("MENU_STORE", Localiser.Verbatim(message));
    }
}
