using RadazUvodarIderezi.Scripts.Localisation;

namespace Content.Texts;

/// <summary>A key, its texts in the order of <see cref="LanguageFiles.Languages"/>, and the table that lists it.</summary>
internal sealed record TextRow(string Key, string[] Texts, string Table)
{
    public IEnumerable<string> Faults()
    {
        if (Key.Length == 0 || Key.Any(char.IsControl))
        {
            yield return $"{Table}: '{Key}' is no key.";
        }

        foreach (var (language, text) in LanguageFiles.Languages.Zip(Texts))
        {
            if (FaultOf(text) is { } fault)
            {
                yield return $"{Table}: the '{language}' text of {Key} {fault}.";
            }
        }
    }

    /// <summary>The distinct placeholders in order; null if a brace is astray.</summary>
    private static string? PlaceholdersOf(string text)
    {
        SortedSet<string> found = new(StringComparer.Ordinal);
        try
        {
            for (var reader = new FormatReader(text); reader.MoveNext(); )
            {
                if (reader.Argument is { } index)
                {
                    // With forms for more and less than nothing a language also says where its signs stand.
                    var isSigned = reader.Style.Contains(';');
                    found.Add(
                        reader.Style.IsEmpty ? $"{{{index}}}"
                        : isSigned ? $"{{{index}:signed}}"
                        : $"{{{index}:{reader.Style}}}"
                    );
                }
            }
        }
        catch (FormatException)
        {
            return null;
        }

        return string.Join(' ', found);
    }

    private string? FaultOf(string text) =>
        (PlaceholdersOf(text), PlaceholdersOf(Texts[0])) switch
        {
            _ when string.IsNullOrWhiteSpace(text) => "is missing",
            _ when text.Contains('"') => "has a straight quotation mark; use “ ”, « » or 「 」",
            (null, _) => "has a brace that belongs to no placeholder",
            ({ } own, { } english) when own != english =>
                $"has the placeholders [{own}], but the English has [{english}]",
            _ => null,
        };
}
