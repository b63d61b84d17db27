/*
 * Works through the settings screen of the main menu and restarts the game to see what was kept. A
 * table names the tab, the row, the click, where the effect is read and the value expected there;
 * one test clicks through it and then reads the effects again in a second game. The others cover
 * the choice of language at the start and stored values that make no sense. All starts within a
 * test share the services and the folder of the test class, and so act as one machine.
 */
using Engine.Audio;
using Engine.Device;
using Engine.Input;
using Engine.Rendering;
using Engine.Ui;
using RadazUvodarIderezi.Scripts.App;
using RadazUvodarIderezi.Scripts.PlayerSettings;
using RadazUvodarIderezi.Scripts.PlayFab;
using static Game.Tests.PlayerSettings.SettingsHands;

namespace Game.Tests.PlayerSettings;

public sealed class SettingsScreenTests : IDisposable
{
    /// <summary>What only a match or the walk through the bank reads is looked up in the model.</summary>
    private static readonly (
        string Tab,
        string Row,
        string Clicked,
        Func<TestGame, object?> Effect,
        object? Expected
    )[] Changes =
    [
        ("Graphics", "Full screen", Switch, game => game.Application.Window.IsFullScreen, true),
        ("Graphics", "Quality", "High", game => Quality(game).Level, QualityLevel.High),
        ("Graphics", "Frame rate", "90", game => game.Application.Device.TargetFrameRate, 90),
        ("Graphics", "Anti-aliasing", "4×", game => Quality(game).Multisampling, 4),
        ("Graphics", "Anisotropic filtering", Switch, game => Quality(game).IsAnisotropic, false),
        ("Graphics", "Ragdolls", Switch, game => Model(game).GraphicsSettings.RagdollSetting.Value.Value, false),
        ("Graphics", "Particles", Switch, game => Model(game).GraphicsSettings.ParticleSettings.Value.Value, false),
        (
            "Graphics",
            "Vertical field of view",
            Most,
            game => Model(game).GraphicsSettings.FieldOfView.Value.Value,
            120f
        ),
        ("Sound", "Overall", Most, game => Decibels(game, "Master"), 0f),
        ("Sound", "Effects", Least, game => Decibels(game, "Effects") + Decibels(game, "FlashGrenade"), -160f),
        ("Sound", "Menus", Least, game => Decibels(game, "Menu"), -80f),
        ("Sound", "Music", Least, game => Decibels(game, "Music"), -80f),
        ("Sound", "Voices", Most, game => Decibels(game, "Speech"), 0f),
        (
            "Aiming",
            "Mouse sensitivity",
            Most,
            game => Model(game).FloatControlSettings.AimSensitivityNew.Value.Value,
            2f
        ),
        (
            "Aiming",
            "Sensitivity when aiming",
            Least,
            game => Model(game).FloatControlSettings.AimDownSightsSensitivity.Value.Value,
            0.1f
        ),
        ("Aiming", "Firing", "Down the sights", game => Model(game).ShootModeSettings.ShootMode.Value.Value, 1),
        ("Aiming", "Sights", "Double press", game => Model(game).ShootModeSettings.AimOptions.Value.Value, 2),
        ("Aiming", "Aim assist", Switch, game => Model(game).ControlSettings.AimAssistEnabled.Value.Value, true),
        (
            "Aiming",
            "Sprinting cancels a reload",
            Switch,
            game => Model(game).ControlSettings.SprintReloadCancel.Value.Value,
            false
        ),
        ("Aiming", "Quick turn", Switch, game => Model(game).ControlSettings.FastTurn.Value.Value, true),
        (
            "Aiming",
            "Invert vertical look",
            Switch,
            game => Model(game).ControlSettings.InvertLookEnabled.Value.Value,
            true
        ),
        ("Gamepad", "Look sensitivity", Most, game => game.Global.Resolve<ControllerMapModel>().Sensitivity.Value, 10f),
        (
            "General",
            "Profanity filter",
            Switch,
            game => Model(game).GeneralSettings.ProfanityFilterEnabled.Value.Value,
            false
        ),
    ];

    private readonly TestServices _services = new();
    private readonly TemporaryFolder _folder = new();

    [Fact]
    public void Each_setting_acts_at_once_and_is_the_same_after_a_restart()
    {
        // The gamepad is connected before the start because the table also changes a row on the
        // Gamepad tab.
        using (var game = Start(application => application.Input.Feed.Connect()))
        {
            Open(game, "Settings");
            foreach (var (tab, row, clicked, effect, expected) in Changes)
            {
                // Guards the table itself: if a setting already had the expected value, the check
                // after the click would prove nothing.
                effect(game).ShouldNotBe(expected, row);
                // The tab is chosen for each row, even when it is already open, so rows do not
                // depend on their neighbours.
                Choose(game, tab);
                Click(game, row, clicked);
                // Checked right after the click, without further frames, so the effect has to be
                // immediate.
                effect(game).ShouldBe(expected, row);
            }

            game.Screen.ShownTexts.ShouldNotContain("Download over mobile data");
            Choose(game, "Aiming");
            // The row for the gyroscope depends on the gamepad at hand: the one connected at the
            // start brings none, and a second one with a gyroscope makes it appear while the tab
            // stays open.
            game.Screen.ShownTexts.ShouldNotContain("Gyroscope, vertical");
            game.Application.Input.Feed.Connect(hasGyroscope: true);
            game.Frames.Pass(0.4f);
            game.Screen.ShownTexts.ShouldContain("Gyroscope, vertical");
            // The language comes last, because the table and the checks above look for English
            // labels.
            Choose(game, "General");
            Choose(game, "English");
            Choose(game, "Deutsch");
            game.AwaitText("Sprache");
        }

        using var again = Start();
        // Nothing is clicked here and no label is looked up, so the loop works although this game
        // starts in German. The row name serves as the message of a failed check.
        foreach (var (_, row, _, effect, expected) in Changes)
        {
            effect(again).ShouldBe(expected, row);
        }

        again.AwaitText("Einstellungen");
    }

    [Fact]
    public void A_first_start_speaks_the_systems_language_and_the_command_line_beats_it_until_the_player_chooses()
    {
        // Built directly and not through Start, which would wait for the main menus, while this
        // game is to stop at its first questions.
        using (
            var first = new TestGame(
                Options(application => application.Device.SystemLanguage = "de") with
                {
                    AsksFirstQuestions = true,
                }
            )
        )
        {
            first.AwaitText("Ablehnen und beenden");
        }

        // The system language is not passed in again, so the German seen here comes from what the
        // first start left behind.
        using (var second = Start())
        {
            second.AwaitText("Einstellungen");
        }

        // The forced language wins over the stored German, which is why the entry is called
        // “Settings” again. Choosing Deutsch in the running game then wins over the forced one.
        using var forced = Start(application => application.Device.ForcedLanguage = "en");
        Open(forced, "Settings");
        Choose(forced, "General");
        Choose(forced, "English");
        Choose(forced, "Deutsch");
        forced.AwaitText("Sprache");
    }

    [Fact]
    public void Stored_nonsense_neither_stops_the_start_nor_the_screen()
    {
        using (var game = Start())
        {
            var (settings, gamepad) = (Model(game), game.Global.Resolve<ControllerMapModel>());
            var graphics = settings.GraphicsSettings;
            // 77 lies above the choices offered and -3 below them, so both ends are tried.
            settings.ShootModeSettings.AimOptions.Value.Value = graphics.GraphicsSettingsV2.Value.Value = 77;
            graphics.FpsSettings.Value.Value = graphics.AntiAliasingSetting.Value.Value = -3;
            gamepad.Sensitivity.Value = 1e9f;
            gamepad.SetControllerMap("[no map");
            // Pushes at once, so that the values are stored before the game is disposed and no
            // delay has to be waited out.
            game.Global.Resolve<PlayFabEntityObjectsFacade>().PushAllGlobalEntityObjectModels();
        }

        // These go straight into the preferences before the game starts. Three kinds of damage are
        // covered: text that is not JSON, a JSON null, and a well-formed object whose value has
        // the wrong type.
        using var again = Start(application =>
        {
            string[] keys =
            [
                "Language",
                "Window.FullScreen",
                "VolumeControlSettings.MasterVolume",
                "Controls.Game.KeyboardAndMouse.Default.Default",
            ];
            Array.ForEach(keys, key => application.Preferences.SetText(key, "{]"));
            application.Preferences.SetText("VolumeControlSettings.MusicVolume", "null");
            application.Preferences.SetText("VolumeControlSettings.SfxVolume", """{"Value":"loud"}""");
        });
        again.Screen.Feed.Connect();
        Open(again, "Settings");
        Choose(again, "Aiming");

        // Each bad value ends as a usable one: 77 as the double press and as High, -3 as 60
        // frames. The sensitivity of a thousand million comes back as 4, not as the 10 at the
        // right end of its slider.
        again.Screen.ShownTexts.ShouldContain("Press twice to aim, and twice to stop");
        (Quality(again).Level, again.Application.Device.TargetFrameRate).ShouldBe((QualityLevel.High, 60));
        again.Global.Resolve<ControllerMapModel>().Sensitivity.Value.ShouldBe(4);
    }

    /// <summary>
    /// The games are disposed inside the tests, before the services and the folder they ran on.
    /// </summary>
    public void Dispose()
    {
        _services.Dispose();
        _folder.Dispose();
    }

    private static SettingsModel Model(TestGame game) => game.Global.Resolve<SettingsModel>();

    private static RenderQuality Quality(TestGame game) => game.Application.Rendering.Quality;

    /// <summary>
    /// Null takes part in the sum for the Effects row: if either group had no value, the sum would
    /// be null and not -160, which is -80 for each of the two groups.
    /// </summary>
    private static float? Decibels(TestGame game, string group) => game.Global.Resolve<AudioMixer>().GetFloat(group);

    /// <summary>
    /// Waits for the entry to appear and then one second more before clicking, so that the menu has
    /// come to rest.
    /// </summary>
    private static void Open(TestGame game, string entry)
    {
        game.AwaitText(entry);
        game.Frames.Pass(1);
        Choose(game, entry);
    }

    private static void Choose(TestGame game, string label)
    {
        game.Screen.Click(label);
        game.Frames.Pass(0.4f);
    }

    private static void Click(TestGame game, string name, string clicked)
    {
        // Looks for the row only among the texts of the Settings view. Change expects exactly one
        // active text with that name and throws when another view shows the same word.
        var view = game.AwaitState<MainMenusLauncher>().Resolve<UiGraphRoot>().GetUIView("Settings").SceneObject;
        game.Screen.Change(view.GetAllInChildren<Text>(), name, clicked);
    }

    private TestGameOptions Options(Action<Engine.Application>? prepare) =>
        new()
        {
            Services = _services,
            DataFolder = _folder.Path,
            Prepare = prepare,
        };

    /// <summary>
    /// Returns once the main menus are reached. The caller owns the game and has to dispose it
    /// before starting the next one on the same folder.
    /// </summary>
    private TestGame Start(Action<Engine.Application>? prepare = null)
    {
        var game = new TestGame(Options(prepare));
        game.AwaitState<MainMenusLauncher>();
        return game;
    }
}
