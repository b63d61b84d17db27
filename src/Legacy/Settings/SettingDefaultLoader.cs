/*
 * Maps the platform to a quality tier and the tier to the name of a resource, so that iOS gives
 * Medium and then "MediumSettings".
 */
namespace Legacy.Settings;

/// <summary>Chooses the settings with which a device starts.</summary>
public static class SettingDefaultLoader
{
    public enum Quality
    {
        Low = 0,
        Medium = 1,
        High = 2,
        Ultra = 3,
    }

    /// <summary>
    /// Worked out at each read. Platforms not named here, the desktop and the consoles, get High.
    /// </summary>
    public static Quality QualitySettings =>
        SystemInformation.Platform switch
        {
            DevicePlatform.Ios => SettingDefaultLoader_iOS.GetQuality(),
            DevicePlatform.Android or DevicePlatform.Tizen => Quality.Low,
            _ => Quality.High,
        };

    /// <summary>The resource that holds them.</summary>
    public static string Filename => NameOf(QualitySettings);

    /// <summary>
    /// Low, and any number outside the enum, ends at "LowSettings".
    /// </summary>
    internal static string NameOf(Quality quality) =>
        quality switch
        {
            Quality.Medium => "MediumSettings",
            Quality.High => "HighSettings",
            Quality.Ultra => "UltraSettings",
            _ => "LowSettings",
        };
}
