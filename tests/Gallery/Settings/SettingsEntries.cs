/*
 * Opens the settings screen on a chosen tab, with no game behind it. Where an entry needs a
 * certain device or input, it sets that up first and then calls Open, which builds a service
 * scope, signs in, fills the settings with defaults, creates the menus and selects the tab. A
 * failure in an awaited step surfaces through the returned task.
 */
using Content.Ui;
using Engine.Async;
using Engine.Input;
using Engine.Scenes;
using Engine.Ui;
using RadazUvodarIderezi.Scripts.App;
using RadazUvodarIderezi.Scripts.Authentication;
using RadazUvodarIderezi.Scripts.Core;
using RadazUvodarIderezi.Scripts.PlayerSettings;
using RadazUvodarIderezi.Scripts.PlayFab;
using RadazUvodarIderezi.Scripts.UI;

namespace Gallery.Settings;

internal static class SettingsEntries
{
    [GalleryEntry(At = 2.5)]
    public static Task SettingsGraphics(Stage stage) => Open(stage, "SETTINGS_PICTURE");

    [GalleryEntry(At = 2.5)]
    public static Task SettingsSound(Stage stage) => Open(stage, "SETTINGS_SOUND");

    [GalleryEntry(At = 2.5)]
    public static Task SettingsAiming(Stage stage) => Open(stage, "SETTINGS_AIMING");

    [GalleryEntry(At = 2.5)]
    public static Task SettingsAimingOnATouchScreen(Stage stage)
    {
        // Touch screen and gyroscope are set before Open runs, so the screen finds them when it is
        // created.
        stage.Application.Device.HasTouchScreen = true;
        stage.Application.Input.Feed.Connect(hasGyroscope: true);
        return SettingsAiming(stage);
    }

    [GalleryEntry(At = 2.5)]
    public static Task SettingsKeyboard(Stage stage) => Open(stage, "SETTINGS_KEYBOARD");

    [GalleryEntry(At = 2.5)]
    public static Task SettingsWithoutGamepad(Stage stage) => Open(stage, "SETTINGS_GAMEPAD");

    [GalleryEntry(At = 2.5)]
    public static Task SettingsGamepad(Stage stage)
    {
        // Connecting a gamepad beforehand is the only difference from the entry called next; the
        // tab is the same.
        stage.Application.Input.Feed.Connect(labels: GamepadLabels.Shapes);
        return SettingsWithoutGamepad(stage);
    }

    [GalleryEntry(At = 2.5)]
    public static async Task SettingsGeneral(Stage stage)
    {
        var screen = await Open(stage, "SETTINGS_GENERAL");
        // Lets the screen run for 0.4 seconds before the first drop-down in it opens.
        await Frame.Delay(TimeSpan.FromSeconds(0.4));
        screen.GetInChildren<Dropdown>()!.Open();
    }

    [GalleryEntry(At = 2.5)]
    public static Task SettingsAccount(Stage stage) => Open(stage, "ACCOUNT");

    private static async Task<SceneObject> Open(Stage stage, string tab)
    {
        // A forced language wins and null falls back to English; the interface and the scope get
        // the same value.
        var language = stage.Application.Ui.Language = stage.Application.Device.ForcedLanguage ?? "en";
        var services = AccountScope.Build(
            language,
            builder =>
            {
                builder.Register<Locator<BackgroundParent>>();
                builder.Register<ControllerMapStore>();
                builder.Register<NoGame>().AsSelfAndInterfaces();
            }
        );
        services.Own(stage.StartServices());
        // Set before EnsureAuthenticated, so that the sign-in goes by device id.
        services.Resolve<AuthMethodSelector>().SetAuthMethodPref(AuthMethod.DeviceId);
        await services.Resolve<AuthFacade>().EnsureAuthenticated(passive: false);
        services.Resolve<SettingsModel>().FillWithDefaults();

        var menus = services.Instantiate(MenuGraph.Root.Value);
        var view = services.Instantiate(SettingsScreen.View.Value, menus.UIViewsParent.SceneObject);
        await Frame.Next();
        view.Show();
        // The tab string is the name of a child under Headers, so renaming a header there breaks
        // its entry.
        view.SceneObject.Find("Headers")!.Find(tab)!.Require<TabButton>().Select();
        return view.SceneObject;
    }

    /// <summary>
    /// Satisfies both interfaces with empty methods, so a restart or pushed models have no effect
    /// here.
    /// </summary>
    private sealed class NoGame : IRestartGame, IPushGlobalEntityObjectModels
    {
        public void RestartGame(string message) { }

        public void PushGlobalEntityObjectModels(params object[] models) { }
    }
}
