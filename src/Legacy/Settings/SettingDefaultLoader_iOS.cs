/*
 * Gives the fixed tier Medium for any device and logs each call.
 */
namespace Legacy.Settings;

public static class SettingDefaultLoader_iOS
{
    public static SettingDefaultLoader.Quality GetQuality()
    {
        SettingsManager.DebugLog("------ IOS: Medium");
        return SettingDefaultLoader.Quality.Medium;
    }
}
