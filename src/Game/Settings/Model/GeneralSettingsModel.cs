/*
 * Holds the general options and the table of languages that LanguageChoice and LanguageSetter look
 * up.
 */
namespace RadazUvodarIderezi.Scripts.PlayerSettings;

public sealed class GeneralSettingsModel
{
    /// <summary>
    /// The setting's value is a position here, so "de" is 2, and 0 is where LanguageChoice ends
    /// when no code matches. The machine remembers the code instead, which survives a new order.
    /// </summary>
    internal static readonly LanguageDropDownOption[] Languages =
    [
        new("ENGLISH_KEY", "en"),
        new("FRENCH_KEY", "fr"),
        new("GERMAN_KEY", "de"),
        new("SPANISH_KEY", "es"),
        new("PORTUGUESE_KEY", "pt"),
        new("RUSSIAN_KEY", "ru"),
        new("CHINESE_KEY", "zh"),
        new("JAPANESE_KEY", "ja"),
        new("KOREAN_KEY", "ko"),
    ];

    public BoolSetting NotificationsEnabled { get; } = new() { NameKey = "NOTIFICATIONS" };
    public BoolSetting ProfanityFilterEnabled { get; } = new() { NameKey = "PROFANITY_FILTER" };
    public BoolSetting DownloadOverCellularEnabled { get; } =
        new()
        {
            NameKey = "DOWNLOAD_OVER_CELLULAR",
            NeedsTouchScreen = true,
            AlsoStoreInLocalPreferences = true,
        };
    public DropDownSetting<LanguageDropDownOption> LanguageSetting { get; } =
        new() { NameKey = "LANGUAGE", Options = Languages };
}
