using System.Globalization;
using System.Text;
using RadazUvodarIderezi.Shared.Utils;

namespace Services.Accounts;

/// <summary>What a player may be called.</summary>
internal static class DisplayNames
{
    /// <summary>The name as it is kept, or a refusal.</summary>
    public static string Check(string? wish)
    {
        var name = Refusal.UnlessText(wish?.Trim(), "DisplayName", longest: 25, shortest: 3);
        if (name.EnumerateRunes().Any(IsInvisible))
        {
            throw Refusal.Invalid("A name has visible characters only.");
        }

        // Together too, since a bad word is as easily read with gaps.
        return BadWords.Censor(name) != name || BadWords.Match(string.Concat(name.Where(char.IsLetterOrDigit)))
            ? throw new Refusal(PlayFabErrorCode.ProfaneDisplayName, "This name is not allowed.")
            : name;
    }

    /// <summary>Names that fold alike count as the same.</summary>
    public static string Fold(string name) => name.ToUpperInvariant();

    private static bool IsInvisible(Rune rune) =>
        Rune.GetUnicodeCategory(rune)
            is UnicodeCategory.Control
                or UnicodeCategory.Format
                or UnicodeCategory.LineSeparator
                or UnicodeCategory.ParagraphSeparator;
}
