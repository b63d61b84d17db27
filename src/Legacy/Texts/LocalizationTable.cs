/*
 * Loads a table of texts, a header row with KEYID and the languages and then a row for each key,
 * and keeps one text per key for the current language. The factory methods note the kind of
 * source, and the constructor calls Reload, which picks a loader; those for resources and files
 * end in LoadFromString, which checks the header and hands each row to AddRow. The language is
 * read while loading, so a change of language shows only after another Reload. A missing source or
 * a bad header is logged, and no texts are taken from it.
 */
using Engine;
using Legacy.Data;

namespace Legacy.Texts;

/// <summary>The texts of one table in the current language.</summary>
public sealed class LocalizationTable
{
    public const string KeyColumnId = "KEYID";

    private readonly SourceTableType m_SourceType;
    private readonly string m_Source;

    private LocalizationTable(SourceTableType sourceType, string source)
    {
        (m_SourceType, m_Source) = (sourceType, source);
        Reload();
    }

    public Dictionary<string, string> Values { get; } = [];

    public string SourceErrorString =>
        m_SourceType switch
        {
            SourceTableType.CsvResource => $"Resource {m_Source}",
            SourceTableType.CsvFile => $"File {m_Source}",
            _ => "String",
        };

    public string? this[string? key] => string.IsNullOrEmpty(key) ? null : Values.GetValueOrDefault(key);

    public static LocalizationTable FromAsset(string assetname) => new(SourceTableType.CsvResource, assetname);

    public static LocalizationTable FromFile(string fileName) => new(SourceTableType.CsvFile, fileName);

    public static LocalizationTable FromString(string fileString) => new(SourceTableType.TsvString, fileString);

    public bool KeyExists(string? key) => this[key] is not null;

    public void Reload()
    {
        // AddRow ignores a key that is already there, so without this the texts of the former
        // language would stay.
        Values.Clear();
        switch (m_SourceType)
        {
            case SourceTableType.CsvResource:
                LoadFromAsset(m_Source);
                break;
            case SourceTableType.CsvFile:
                LoadFromFile(m_Source);
                break;
            default:
                LoadFromString(m_Source);
                break;
        }
    }

    public void LoadFromAsset(string assetName)
    {
        if (Resources.Current.LoadText(assetName) is { } text)
        {
            LoadFromString(text);
        }
        else
        {
            Application.Current.Log.Error($"Localization resource table not found! - {assetName}");
        }
    }

    public void LoadFromFile(string fileName)
    {
        string text;
        try
        {
            text = File.ReadAllText(fileName);
        }
        catch (Exception exception) when (exception is IOException or UnauthorizedAccessException)
        {
            // Only input and access failures end here; other exceptions, such as the one for an
            // empty path, reach the caller.
            Application.Current.Log.Error($"Localization loading from file {fileName} failed: {exception.Message}");
            return;
        }

        LoadFromString(text);
    }

    public void LoadFromString(string sourceString)
    {
        // TextBase loads its tables in its own constructor, so loading reads only those of its
        // members that do not go through Instance.
        var (log, source, language) = (Application.Current.Log, SourceErrorString, TextBase.CurrentLanguage);
        // A header alone passes and gives an empty table; no rows at all do not.
        if (CsvParser.ParseString(sourceString) is not [var header, .. var rows])
        {
            log.Error($"Localization table load failed, null data {source}");
            return;
        }

        if (header[0] != KeyColumnId)
        {
            log.Error($"Localization table load failed, header possibly wrong {source}");
            return;
        }

        var (column, defaultColumn) = (header.IndexOf(language), header.IndexOf(TextBase.DefaultLanguage));
        if (column < 0)
        {
            log.Error($"Current language {language} not found during the localization {source}");
        }

        if (column < 0 && defaultColumn < 0)
        {
            log.Error($"{source} contain neither default language nor selected language {language}");
            return;
        }

        if (defaultColumn < 0)
        {
            log.Warning($"{source} no default language!");
        }

        foreach (var row in rows)
        {
            // A column of -1, or one beyond a short row, gives null. With the header KEYID,
            // English, Russian and Russian chosen, the row OK, Yes has no third cell, so text is
            // null and Yes is stored.
            AddRow(row[0].Trim(), row.ElementAtOrDefault(column), row.ElementAtOrDefault(defaultColumn));
        }
    }

    /// <summary>Stores a text with its typographic marks made plain and its line breaks real.</summary>
    public void AddValue(string key, string value) =>
        Values[key] = value
            .Replace("…", "...")
            .Replace("\\n", "\n")
            .Replace('”', '"')
            .Replace('“', '"')
            .Replace('’', '\'');

    private void AddRow(string key, string? text, string? fallback)
    {
        var (log, source, language) = (Application.Current.Log, SourceErrorString, TextBase.CurrentLanguage);
        if (key.Length == 0)
        {
            return;
        }

        // Within one table the first row of a key counts, whereas between tables
        // LocalizationTableList lets the last one win.
        if (Values.ContainsKey(key))
        {
            log.Warning($"{source} duplicated id {key}! Ignoring!");
        }
        else if (text is null && fallback is null)
        {
            log.Warning($"{source} no current language {language} or default value for id {key}");
        }
        else if (text is null)
        {
            ReportFallback($"{source} using default language value for id {key}");
            AddValue(key, fallback!);
        }
        else if (text.Length == 0 && fallback is { Length: > 0 })
        {
            ReportFallback(
                $"{source} default language nonnull text, localized is null, using default language value for id {key}"
            );
            AddValue(key, fallback);
        }
        else
        {
            // An empty text arrives here if the fallback is empty or null too. KeyExists then
            // finds the key, but TextBase.GetRaw still treats it as missing.
            AddValue(key, text);
        }
    }

    private static void ReportFallback(string message)
    {
        if (TextBase.ReportLoadingErrors)
        {
            Application.Current.Log.Warning(message);
        }
    }
}
