using Engine.Content;

namespace Legacy.Texts;

/// <summary>The texts of one language as an asset.</summary>
public sealed class Language : DataAsset
{
    public const string KeyColumnId = LocalizationTable.KeyColumnId;

    [Serialized]
    internal string languageKey = "";

    [Serialized]
    internal bool defaultLanguage;

    [Serialized]
    internal List<LocalizationText> items = [];

    private readonly Dictionary<string, string> _itemsDict = [];

    /// <summary>Of an unknown key, the key with a dollar sign before it, or an empty text.</summary>
    public string GetText(string key, bool fallbackIsEmpty)
    {
        if (_itemsDict.Count == 0)
        {
            items.ForEach(item => _itemsDict[item.key] = item.value);
        }

        return _itemsDict.GetValueOrDefault(key) ?? (fallbackIsEmpty ? "" : "$" + key);
    }

    public List<string> GetKeysAsList() => items.ConvertAll(item => item.key);
}
