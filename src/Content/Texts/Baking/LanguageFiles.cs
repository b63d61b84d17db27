using Content.Baking;
using Engine.Content;
using RadazUvodarIderezi.Scripts.App;
using RadazUvodarIderezi.Scripts.Localisation;

namespace Content.Texts;

/// <summary>All text tables as the game reads them: a list of keys, and for each language a file of the same lines.</summary>
[Package("Localisation")]
internal static class LanguageFiles
{
    private static readonly Lazy<TextRow[]> AllRows = new(Discover);

    public static string[] Languages { get; } = ["en", "fr", "de", "es", "pt", "ru", "zh", "ja", "ko"];

    public static Entry<TextAsset> Keys { get; } = File(LocalisationFacade.KeysFile, () => KeysOf(Checked(Rows)));

    public static Dictionary<string, Entry<TextAsset>> Values { get; } =
        Languages.ToDictionary(language => language, language => File(language, () => ValuesOf(Rows, language)));

    /// <summary>Empty, since each of the game's fonts writes all its languages.</summary>
    public static Entry<LocalisationFontConfig> FontConfig { get; } = new(() => new());

    public static TextRow[] Rows => AllRows.Value;

    /// <summary>A facade that speaks the language at once, with no packages: for tests and the gallery.</summary>
    public static LocalisationFacade Facade(string language = "en") =>
        new LocalisationFacade(SafeLog.GetSafeLogger(), FontConfig.Value).Speak(language);

    /// <summary>Changes the language at once, straight from the tables.</summary>
    public static LocalisationFacade Speak(this LocalisationFacade facade, string language)
    {
        TextRow[] rows = [.. Rows.DistinctBy(row => row.Key)];
        facade.LoadKeys(KeysOf(rows));
        facade.LoadValues(language, ValuesOf(rows, language));
        return facade;
    }

    /// <exception cref="ContentException">Lists every fault, one to a line.</exception>
    public static TextRow[] Checked(TextRow[] rows)
    {
        string[] faults =
        [
            .. rows.SelectMany(row => row.Faults()),
            .. from row in rows
            group row.Table by row.Key into tables
            where tables.Count() > 1
            select $"The key {tables.Key} is listed more than once: in {string.Join(" and ", tables)}.",
        ];
        return faults.Length == 0 ? rows : throw new ContentException(string.Join('\n', faults));
    }

    private static string KeysOf(TextRow[] rows) => string.Join('\n', rows.Select(row => row.Key));

    private static string ValuesOf(TextRow[] rows, string language)
    {
        var column = Array.IndexOf(Languages, language);
        return column >= 0
            ? string.Join(
                '\n',
                rows.Select(row => row.Texts[column].ReplaceLineEndings($"{LocalisationFacade.LineSeparator}"))
            )
            : throw new ContentException($"'{language}' is none of the languages {string.Join(", ", Languages)}.");
    }

    private static Entry<TextAsset> File(string name, Func<string> write) =>
        new(() => new TextAsset(write()), name) { Address = LocalisationFacade.AddressOf(name) };

    private static TextRow[] Discover() =>
        [
            .. typeof(TextTable)
                .Assembly.GetTypes()
                .Where(type => type.IsSubclassOf(typeof(TextTable)) && !type.IsAbstract)
                .SelectMany(type => ((TextTable)Activator.CreateInstance(type)!).Rows)
                .OrderBy(row => row.Key, StringComparer.Ordinal),
        ];
}
