using Engine;

namespace RadazUvodarIderezi.Scripts.PlayerSettings;

/// <summary>Which of the languages holds, before and after the player's settings are known.</summary>
internal static class LanguageChoice
{
    private const string PrefsKey = "Language";

    /// <summary>The language of the screens that come before any setting is loaded.</summary>
    public static string CodeAtStart => GeneralSettingsModel.Languages[InEffect(OfThisMachine)].LanguageCode;

    /// <summary>The index of the language last chosen here; at a first start the command line's or the system's.</summary>
    public static int OfThisMachine =>
        IndexOf(Application.Current.Preferences.GetText(PrefsKey))
        ?? IndexOf(Application.Current.Device.ForcedLanguage)
        ?? IndexOf(Application.Current.Device.SystemLanguage)
        ?? 0;

    /// <summary>The command line's language beats the setting, until the player chooses one.</summary>
    public static int InEffect(int chosen) => IndexOf(Application.Current.Device.ForcedLanguage) ?? chosen;

    public static void Remember(int index)
    {
        var preferences = Application.Current.Preferences;
        preferences.SetText(PrefsKey, GeneralSettingsModel.Languages[index].LanguageCode);
        preferences.Save();
    }

    private static int? IndexOf(string? code) =>
        Array.FindIndex(GeneralSettingsModel.Languages, option => option.LanguageCode == code) is >= 0 and var index
            ? index
            : null;
}
