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
        if (name.EnumerateRunes().Any(MayDeceive))
        {
            throw Refusal.Invalid("A name has whole, visible characters and plain blanks only.");
        }

        // Together too, since a bad word is as easily read with gaps.
        return BadWords.Censor(name) != name || BadWords.Match(string.Concat(name.Where(char.IsLetterOrDigit)))
            ? throw new Refusal(PlayFabErrorCode.ProfaneDisplayName, "This name is not allowed.")
            : name;
    }

    /// <summary>Names that fold alike count as the same.</summary>
    public static string Fold(string name) => name.ToUpperInvariant();

    /// <summary>With what is unseen, looks like a blank or is put upon another letter, one name can look like another.</summary>
    private static bool MayDeceive(Rune rune) =>
        rune == Rune.ReplacementChar
        || (rune.Value != ' ' && Rune.IsWhiteSpace(rune))
        || Rune.GetUnicodeCategory(rune)
            is UnicodeCategory.Control
                or UnicodeCategory.Format
                or UnicodeCategory.NonSpacingMark
                or UnicodeCategory.SpacingCombiningMark
                or UnicodeCategory.EnclosingMark;
}
