using System.Globalization;

namespace RadazUvodarIderezi.Scripts.Localisation;

/// <summary>The texts of one language, as views of a single buffer, and its way of writing numbers.</summary>
internal sealed class Language(string code, Dictionary<LocalisationKey, int> indices, List<ArraySegment<char>> values)
{
    public static Language None { get; } = new("", [], []);

    public CultureInfo Culture { get; } = Cultures.Of(code);

    public bool Has(LocalisationKey key) => indices.TryGetValue(key, out var index) && index < values.Count;

    /// <summary>The text of a key, or the key itself if it has none.</summary>
    public ReadOnlySpan<char> TextOf(LocalisationKey key) =>
        indices.TryGetValue(key, out var index) && index < values.Count ? values[index] : key.Value.AsSpan();
}
