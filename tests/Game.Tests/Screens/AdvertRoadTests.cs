using Engine.Input;
using Game.Tests.App;
using RadazUvodarIderezi.Scripts.PlayFab;
using RadazUvodarIderezi.Scripts.UI;

namespace Game.Tests.Screens;

public sealed class AdvertRoadTests
{
    private const string Watch = "Finish it for a video";

    [Fact]
    public void A_video_ends_a_drill_for_whoever_stays_to_its_end()
    {
        using var game = new TestGame();
        var menus = game.AwaitMainMenu();
        game.Services.Grant(
            menus.Resolve<GlobalModel>().LocalPlayerProfileModel.Value!.Entity.Id!,
            ("PvE_WestEnd_Easy", 1)
        );
        game.Await(menus.Resolve<PlayFabInventoryFacade>().RefreshInventory());
        Open("Drill");
        game.Screen.Click("Drill");
        game.Until(() =>
        {
            // The screen goes as it was.
            game.Screen.ShownTexts.ShouldNotContain(Watch);
            return game.Screen.ShownTexts.Contains("Other contract");
        });
        game.Frames.Pass(0.6f);

        Open(Watch);
        game.Screen.Click(Watch);
        game.AwaitText("A word from the neighbours");
        game.Frames.Pass(5);
        game.Screen.Press(Key.Escape);
        game.Frames.Pass(1);
        game.Screen.ShownTexts.ShouldContain(Watch);

        game.Screen.Click(Watch);
        game.AwaitText("A word from the neighbours");
        game.Frames.Pass(13);
        game.AwaitText("Other contract");
        Open("Open");

        void Open(string text)
        {
            game.Screen.Press(Key.Alpha3);
            game.AwaitText(text);
            game.Frames.Pass(0.6f);
        }
    }
}
