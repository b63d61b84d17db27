/*
 * Checks what the settings file brings back after a restart, and which values apply when the file,
 * its version or a single entry is no good. A restart is played by disposing one TestApplication
 * and starting another over the same temporary folder, which Start hands to the device as its data
 * folder. The file is read while the application starts, so a test with a text of its own writes
 * it before calling Start.
 */
using Engine.Device;
using Engine.Input;
using Legacy.Settings;
using Legacy.Texts;

namespace Legacy.Tests.Settings;

public sealed class SettingsFileTests : IDisposable
{
    private readonly TemporaryFolder _folder = new();

    private string SettingsFile => _folder["settings.data"];

    public void Dispose() => _folder.Dispose();

    [Fact]
    public void Every_group_outlasts_a_restart()
    {
        // This application is gone at the end of the block, so the second one has to learn the
        // values from the file.
        using (Start())
        {
            AudioSettings.Current.m_MusicVolume.Value = 0.25f;
            // Zero is not kept for the main volume: after the restart it is 1 again, while the
            // 0.25 of the music comes back as it was.
            AudioSettings.Current.m_MainVolume.Value = 0;
            GameSettings.Current.m_EnemyBars.Value = EnemyHpBarType.AlwaysOff;
            // Set through GameSettings but looked up below in Controlls.Current, as the value
            // belongs to the controls.
            GameSettings.AutoAds = true;
            VideoSettings.Current.m_Vsync.Value = 3;
            // With 20 buttons for each joystick, 47 = 2 * 20 + 7, which is why the binding is
            // later printed as Joystick2Button7. Space beside it is the built-in second key.
            Controlls.GetControl(ActionControlType.Jump)!.KeyCode1 = Key.JoystickButton0 + 47;
            Controlls.GetTouchControl(ActionControlType.Fire)!.Position = new(0.1f, 0.2f);
            TextBase.CurrentLanguage = "Russian";
            SettingsManager.Save();
        }

        // The version comes first and is written as a string, like the versions in the
        // hand-written files below.
        File.ReadAllText(SettingsFile)
            .ShouldStartWith("""{"settings":{"SettingsVersion":"15","Controls":{"m_ShootMode":""");
        using (Start())
        {
            AudioSettings.Current.m_MusicVolume.Value.ShouldBe(0.25f);
            AudioSettings.Current.m_MainVolume.Value.ShouldBe(1);
            GameSettings.Current.m_EnemyBars.Value.ShouldBe(EnemyHpBarType.AlwaysOff);
            Controlls.Current.m_AutoAds.Value.ShouldBeTrue();
            VideoSettings.Current.m_Vsync.Value.ShouldBe(3);
            Controlls.GetControl(ActionControlType.Jump)!.ToString().ShouldBe("Jump:Joystick2Button7,Space,,");
            Controlls.GetTouchControl(ActionControlType.Fire)!.Position.ShouldBe(new(0.1f, 0.2f));
            Controlls.Current.ControlsChanged.ShouldBeTrue();
            TextBase.CurrentLanguage.ShouldBe("Russian");
            // Russian writes a decimal comma, so this shows that the culture came back along with
            // the name of the language.
            1.5f.ToString(TextBase.CurrentCultureInfo).ShouldBe("1,5");
        }
    }

    [Theory]
    [InlineData("")]
    [InlineData("}{")]
    [InlineData("""{"settings":{"Audio":{"m_MusicVolume":"0.1}}}""")]
    public void An_unreadable_file_leaves_what_is_built_in(string text)
    {
        File.WriteAllText(SettingsFile, text);
        using var test = Start();

        // The built-in volume is 1, while the device defaults would give 0.8 as in the next test.
        // So 1 also proves that no defaults were applied here.
        AudioSettings.Current.m_MusicVolume.Value.ShouldBe(1);
        Controlls.GetControl(ActionControlType.Crouch)!.KeyCode2.ShouldBe(Key.C);
        // Only the last error is compared, which leaves room for others before it.
        test.TakeErrors()[^1].ShouldBe("Settings DataNode == null");
    }

    /// <summary>
    /// The version has to be exactly 15. An older one is refused, and a file that names none counts
    /// as version -1.
    /// </summary>
    [Theory]
    [InlineData("""{"settings":{"SettingsVersion":"14","Audio":{"m_MusicVolume":"0.1"}}}""", 14)]
    [InlineData("""{"settings":{"Audio":{"m_MusicVolume":"0.1"},"Game":""}}""", -1)]
    public void A_file_of_another_version_gives_way_to_the_device_defaults(string text, int version)
    {
        File.WriteAllText(SettingsFile, text);
        using var test = Start();

        // 0.8 is neither the 0.1 of the file nor the built-in 1, so the whole file was passed over
        // and the device defaults took its place.
        AudioSettings.Current.m_MusicVolume.Value.ShouldBe(0.8f);
        test.Log.Select(line => line.Message)
            .ShouldContain($"Settings version check failed, expected version == 15 version found == {version}");
    }

    [Fact]
    public void What_cannot_be_read_keeps_its_value()
    {
        // Names and most values stand without quotes, so the parser has to accept a looser
        // notation than the one that is saved. Bad entries sit beside good ones, to show that one
        // bad entry does not spoil its group.
        File.WriteAllText(
            SettingsFile,
            """
            { settings: { SettingsVersion: 15, Language: Klingon, Unknown: [1, 2],
              Audio: { m_MusicVolume: loud, m_MusicEnabled: "False" },
              Game: { m_EnemyBars: alwaysoff },
              Video: { m_Vsync: 7, m_Textures: Quarter },
              Controls: { m_AimSensitivity: 0.9,
                TouchControls: { Fire9: { m_Size: 1 }, MoveForward: { m_Size: 1 }, Jump: { m_Size: 0.3, m_Position: { X: 1, Y: 1, Z: 1 } } },
                GameControls: { Fire: { m_KeyCode2: NoSuchKey }, Dance: { m_KeyCode2: X } } } } }
            """
        );
        using var test = Start();

        (AudioSettings.Current.m_MusicVolume.Value, AudioSettings.Current.m_MusicEnabled.Value).ShouldBe((1, false));
        // The file says alwaysoff, which differs from AlwaysOff only in case. Names are compared
        // exactly, so the bars stay as they were.
        GameSettings.Current.m_EnemyBars.Value.ShouldBe(EnemyHpBarType.Targeted);
        (VideoSettings.Current.m_Vsync.Value, VideoSettings.Current.m_Textures.Value).ShouldBe(
            (2, TextureQuality.Quarter)
        );
        Controlls.Current.m_AimSensitivity.Value.ShouldBe(0.9f);
        // The size of 0.3 is taken over as it stands, but the X of 1 is not: the control is found
        // at 0.95.
        var jump = Controlls.GetTouchControl(ActionControlType.Jump)!;
        (jump.Size, jump.Position.X).ShouldBe((0.3f, 0.95f));
        Controlls.GetControl(ActionControlType.Fire)!.KeyCode2.ShouldBe(Key.None);
        // Only these three are reported. The volume "loud", the Vsync of 7, NoSuchKey and Fire9
        // are passed over in silence. The order shows that the controls are read before the game
        // group, and the language after both.
        test.TakeErrors()
            .ShouldBe([
                "Unknown game control type Dance",
                "Can't parse alwaysoff as Legacy.Settings.EnemyHpBarType",
                "Unsupported language Klingon",
            ]);
    }

    [Fact]
    public void A_gamepad_brings_its_own_bindings_until_the_player_has_some()
    {
        using var test = Start();
        var controls = Controlls.Current;
        var jump = Controlls.GetControl(ActionControlType.Jump)!;
        jump.KeyCode1.ShouldBe(Key.JoystickButton0);

        var feed = test.Application.Input.Feed;
        feed.Connect("uinput-fpc");
        var pad = feed.Connect("NVIDIA Corporation NVIDIA Controller v01.04");
        test.Step();
        // The step lets the input take in the new devices first. The updater, called by hand here,
        // then swaps the bindings, and the jump moves from button 0 to button 1.
        controls.JoystickUpdater();
        jump.KeyCode1.ShouldBe(Key.JoystickButton0 + 1);

        // Switching controllers off only hides their buttons: the property KeyCode1 gives None,
        // while the field m_KeyCode1 keeps the button for later. Space is a key of the keyboard
        // and stays.
        controls.m_EnableControllers.Value = false;
        (jump.KeyCode1, jump.m_KeyCode1, jump.KeyCode2).ShouldBe((Key.None, Key.JoystickButton0 + 1, Key.Space));

        // With this flag the bindings count as the player's own, so the loss of the pad must not
        // bring button 0 back. The field is compared below because controllers are still off and
        // the property would give None.
        controls.ControlsChanged = true;
        feed.Disconnect(pad);
        test.Step();
        controls.JoystickUpdater();
        jump.m_KeyCode1.ShouldBe(Key.JoystickButton0 + 1);
        (controls.DetectJoystick(), controls.DetectJoystick()).ShouldBe((true, false));
    }

    [Fact]
    public void A_changed_detail_makes_the_level_custom()
    {
        using var test = Start();
        var video = VideoSettings.Current;
        video.m_Graphics.Value = BasicVideoQuality.Ultra;
        // This spreads the level over the single details, so the first check finds them in
        // agreement and leaves Ultra alone. After the bloom has been changed, the same check has
        // to answer with Custom.
        VideoSettings.UpdateGraphicsSettings();
        (video.m_Shadows.Value, video.m_MotionBlur.Value).ShouldBe((ShadowQuality.High, true));

        VideoSettings.CheckCustomGraphicsLevel();
        video.m_Graphics.Value.ShouldBe(BasicVideoQuality.Ultra);
        video.m_Bloom.Value = BloomQuality.Low;
        VideoSettings.CheckCustomGraphicsLevel();
        video.m_Graphics.Value.ShouldBe(BasicVideoQuality.Custom);
    }

    private TestApplication Start() => new(new() { Device = new DeviceInfo { DataFolder = _folder.Path } });
}
