using System.Globalization;
using Engine;

namespace Legacy.Texts;

/// <summary>The texts that are shown, by key, in the language that the player has chosen.</summary>
public sealed class TextBase
{
    public const string DefaultLanguage = "English";

    private const string LanguagePreference = "Language";

    private LocalizationTableList m_MainTable = new();
    private LocalizationTableList? m_CdnTable;

    public TextBase() => Initialize();

    /// <summary>The player has chosen another language, whose texts are there already.</summary>
    public static event Action? LanguageChanged
    {
        add => Choice.Current.Changed += value;
        remove => Choice.Current.Changed -= value;
    }

    public static TextBase Instance => Application.Current.Facility<TextBase>();

    /// <summary>By which numbers and dates are written; the language's text "CultureCode" names it.</summary>
    public static CultureInfo CurrentCultureInfo
    {
        get => Choice.Current.Culture;
        set => Choice.Current.Culture = value;
    }

    /// <summary>Whether tables tell where they fall back on <see cref="DefaultLanguage"/>.</summary>
    public static bool ReportLoadingErrors
    {
        get => Choice.Current.ReportsFallbacks;
        set => Choice.Current.ReportsFallbacks = value;
    }

    public static string CurrentAudioLanguage => DefaultLanguage;

    public static bool UsePlayerPrefs => true;

    /// <summary>The language's id, which is also its column in the tables. It is kept in the preferences.</summary>
    public static string CurrentLanguage
    {
        get =>
            Choice.Current.m_SetLanguage is { Length: > 0 } chosen
                ? chosen
                : Choice.Current.m_SetLanguage = Application.Current.Preferences.GetText(
                    LanguagePreference,
                    GetSystemLanguage()
                );
        set
        {
            if (!IsvalidLanguageId(value))
            {
                Application.Current.Log.Error($"Unsupported language {value}");
                return;
            }

            if (value == CurrentLanguage)
            {
                return;
            }

            Choice.Current.m_SetLanguage = value;
            Application.Current.Preferences.SetText(LanguagePreference, value);
            Reload();
            CurrentCultureInfo = Cultures.Create(GetRaw("CultureCode"));
            Choice.Current.Changed?.Invoke();
        }
    }

    /// <summary>The language by the name that players read.</summary>
    public static string? CurrentLanguageName
    {
        get => GetLanguageName(CurrentLanguage);
        set
        {
            if (GetLanguageId(value) is { } id)
            {
                CurrentLanguage = id;
            }
            else
            {
                Application.Current.Log.Error($"Unsupported language {value}");
            }
        }
    }

    public static List<string> AvailableLanguageNames => Languages.ConvertAll(language => language.m_LanguageName);

    /// <summary>Null while the resource that holds them is missing; the next call looks again.</summary>
    public static TextBaseSettings? Settings => Choice.Current.m_Settings ??= TextBaseSettings.Load();

    private static List<LanguageInfo> Languages => Settings?.m_AvailableLanguages ?? [];

    /// <summary>Always a text: a key that has none gives itself, with a dollar sign before it.</summary>
    public static string GetRaw(string? inKey)
    {
        var instance = Instance;
        if (instance.m_CdnTable?[inKey] is { Length: > 0 } replacement)
        {
            return replacement;
        }

        if (instance.m_MainTable[inKey] is { Length: > 0 } text)
        {
            return text;
        }

        Application.Current.Log.Warning($"Localized strings for \"{inKey}\" missing");
        return "$" + inKey;
    }

    public static string Get(string? key, string? suffix = null) => GetRaw(key) + suffix;

    /// <summary>Whether the tables know the key, alone or with the suffix.</summary>
    public static bool KeyExists(string? key, string? suffix = null) =>
        (!string.IsNullOrEmpty(suffix) && Instance.m_MainTable.KeyExists(key + suffix))
        || Instance.m_MainTable.KeyExists(key);

    public static string GetSystemLanguage() =>
        Application.Current.Device.SystemLanguage == "ru" ? "Russian" : DefaultLanguage;

    public static string? GetLanguageName(string? languageId) =>
        Languages.Find(language => language.m_LanguageId == languageId)?.m_LanguageName;

    public static string? GetLanguageId(string? languageName) =>
        Languages.Find(language => language.m_LanguageName == languageName)?.m_LanguageId;

    public static bool IsvalidLanguageId(string? languageId) => GetLanguageName(languageId) is not null;

    public static void Reload() => Instance.m_MainTable.Reload();

    /// <summary>Takes a table whose texts win over all others, until the next one.</summary>
    public static void SetCdnText(string locText) => Instance.m_CdnTable = LocalizationTableList.FromStrings([locText]);

    private void Initialize()
    {
        if (Settings is { } settings)
        {
            m_MainTable = LocalizationTableList.FromAssets(settings.m_StandardTextFiles);
        }
        else
        {
            Application.Current.Log.Error("Texture database failure, no settings");
        }
    }

    /// <summary>What the tables ask for while the instance is still being made.</summary>
    private sealed class Choice
    {
        public string m_SetLanguage = "";
        public TextBaseSettings? m_Settings;
        public bool ReportsFallbacks;

        public static Choice Current => Application.Current.Facility<Choice>();

        public CultureInfo Culture { get; set; } = Cultures.Create("en-US");

        public Action? Changed { get; set; }
    }
}
