using Engine.Injection;
using RadazUvodarIderezi.Scripts.App;
using RadazUvodarIderezi.Scripts.UI;

namespace Game.Tests.App;

internal static class Playing
{
    extension(TestGame game)
    {
        /// <summary>Runs until the splash screen has given way to the menus.</summary>
        public Scope AwaitMainMenu()
        {
            var menus = game.AwaitState<MainMenusLauncher>();
            var splash = menus.Resolve<LoadingPresenterManager>();
            game.Until(() => !splash.IsSplashShown);
            game.Frames.Pass(0.5f);
            return menus;
        }

        /// <summary>Waits for a popup by its title, and presses one of its buttons.</summary>
        public void Answer(string title, string button)
        {
            game.Until(() => game.Screen.ShownTexts is var shown && shown.Contains(title) && shown.Contains(button));
            game.Frames.Pass(0.5f);
            game.Screen.Click(button);
            game.Frames.Pass(0.3f);
        }
    }
}
