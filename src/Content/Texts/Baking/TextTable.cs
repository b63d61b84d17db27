using RadazUvodarIderezi.Scripts.Localisation;

namespace Content.Texts;

/// <summary>The texts of one area of the game, added by its constructor. Every class derived from this one is baked.</summary>
internal abstract class TextTable
{
    public List<TextRow> Rows { get; } = [];

    /// <summary>Write quotation marks as each language prints them: the straight one belongs to the file format.</summary>
    protected void Add(
        LocalisationKey key,
        string en,
        string fr,
        string de,
        string es,
        string pt,
        string ru,
        string zh,
        string ja,
        string ko
    ) => Rows.Add(new(key.Value, [en, fr, de, es, pt, ru, zh, ja, ko], GetType().Name));

    /// <summary>For a name or a pattern that is the same in all languages.</summary>
    protected void Same(LocalisationKey key, string text) =>
        Add(key, text, text, text, text, text, text, text, text, text);
}
