/*
 * Gives the fixed tier High without looking at the device.
 */
namespace Legacy.Settings;

public static class SettingDefaultLoader_WindowsPhone
{
    public static SettingDefaultLoader.Quality GetQuality() => SettingDefaultLoader.Quality.High;
}
