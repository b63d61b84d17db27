/*
 * Builds a TestApplication around a described device and checks what the settings code derives
 * from it: the file of defaults, the graphics level, the tier of a phone's chip and the
 * translation of keys. The device has to be in place before the static settings classes are asked,
 * so each test makes an application of its own and disposes it at the end.
 */
using Engine.Device;
using Engine.Input;
using Legacy.Settings;

namespace Legacy.Tests.Settings;

public sealed class DeviceTests
{
    [Theory]
    [InlineData("Linux 6.1", "HighSettings")]
    [InlineData("iOS 10.2", "MediumSettings")]
    [InlineData("Android 7 (tablet)", "LowSettings")]
    public void A_device_starts_with_settings_that_suit_it(string system, string file)
    {
        using var test = new TestApplication(new() { Device = new DeviceInfo { OperatingSystem = system } });
        SettingDefaultLoader.Filename.ShouldBe(file);
        // The level carries the name of the file without its ending, so HighSettings has to give
        // High.
        VideoSettings.Current.m_Graphics.Value.ToString().ShouldBe(file.Replace("Settings", ""));
    }

    [Theory]
    [InlineData("Adreno (TM) 330", "OpenGL ES 3.0", SettingDefaultLoader.Quality.Medium, true)]
    [InlineData("Adreno (TM) 320", "OpenGL ES 3.0", SettingDefaultLoader.Quality.Low, true)]
    [InlineData("Mali-T760 MP8", "OpenGL ES 3.1", SettingDefaultLoader.Quality.Medium, true)]
    [InlineData("Mali-G72 MP12", "OpenGL ES 3.2", SettingDefaultLoader.Quality.Low, true)]
    [InlineData("Mali-400 MP", "OpenGL ES 2.0", SettingDefaultLoader.Quality.Low, false)]
    public void Phones_are_told_apart_by_their_chips(
        string chip,
        string api,
        SettingDefaultLoader.Quality tier,
        bool isDecided
    )
    {
        using var test = new TestApplication(
            new()
            {
                Device = new DeviceInfo { GraphicsName = chip, GraphicsApi = api },
            }
        );
        // No row expects Ultra, so a method that left the argument untouched would be noticed. The
        // tier alone does not tell whether the chip was decided on: Mali-400 gives Low as well,
        // but with false.
        var quality = SettingDefaultLoader.Quality.Ultra;
        SettingDefaultLoader_Android.HandleGLES30Device(ref quality).ShouldBe(isDecided);
        quality.ShouldBe(tier);
    }

    [Fact]
    public void A_console_has_no_mouse_and_one_kind_of_joystick()
    {
        using var test = new TestApplication(new() { Device = new DeviceInfo { OperatingSystem = "Xbox One" } });
        GameControlDescriptor.TranslateCode(Key.Mouse0).ShouldBe(Key.None);
        // Buttons are numbered in blocks of 20 for each joystick, so 44 = 2 * 20 + 4 is button 4
        // of one certain joystick. On a console it becomes button 4 of any joystick.
        GameControlDescriptor.TranslateCode(Key.JoystickButton0 + 44).ShouldBe(Key.JoystickButton0 + 4);
        GameControlDescriptor.TranslateCode(Key.W).ShouldBe(Key.W);
    }
}
