/*
 * Merges the texts of several tables into one dictionary, copied from them in the order in which
 * they were given. The tables themselves are kept so that Reload can read each source again, say
 * for another language, and rebuild the merge. Because m_Values is a copy, reloading a table on
 * its own changes nothing here.
 */
using Engine;

namespace Legacy.Texts;

/// <summary>Several tables as one; of a key in two of them, the later text counts.</summary>
public sealed class LocalizationTableList
{
    private readonly List<LocalizationTable> m_Tables = [];
    private readonly Dictionary<string, string> m_Values = [];

    public string? this[string? key] => string.IsNullOrEmpty(key) ? null : m_Values.GetValueOrDefault(key);

    public static LocalizationTableList FromAssets(IEnumerable<string> assets) =>
        Of(assets.Select(LocalizationTable.FromAsset));

    public static LocalizationTableList FromFiles(IEnumerable<string> fileNames) =>
        Of(fileNames.Select(LocalizationTable.FromFile));

    public static LocalizationTableList FromStrings(IEnumerable<string> fileString) =>
        Of(fileString.Select(LocalizationTable.FromString));

    public bool KeyExists(string? key) => this[key] is not null;

    public void Reload()
    {
        // Otherwise each key would be reported as a duplicate of its own former text.
        m_Values.Clear();
        foreach (var table in m_Tables)
        {
            table.Reload();
            AddValues(table.Values);
        }
    }

    /// <summary>
    /// Texts added from outside last only until Reload, which draws on m_Tables alone.
    /// </summary>
    public void AddValues(Dictionary<string, string> vals)
    {
        foreach (var (key, text) in vals)
        {
            if (m_Values.ContainsKey(key))
            {
                Application.Current.Log.Warning($"Duplicated text id {key}");
            }

            m_Values[key] = text;
        }
    }

    private static LocalizationTableList Of(IEnumerable<LocalizationTable> tables)
    {
        var list = new LocalizationTableList();
        foreach (var table in tables)
        {
            list.m_Tables.Add(table);
            list.AddValues(table.Values);
        }

        return list;
    }
}
