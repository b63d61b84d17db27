using System.Globalization;
using System.Text;

namespace Services.Accounts;

/// <summary>What a player may be called.</summary>
internal static class DisplayNames
{
    /// <summary>Refused wherever they stand in a name.</summary>
    private static readonly string[] _badStems =
        "fuck nigger nigga faggot asshole bitch hitler arschloch hurensohn fotze connard encule vaffanculo stronzo gilipollas caralho хуй пизд сука 傻逼 操你".Split(
            ' '
        );

    /// <summary>Refused as whole words only, since harmless ones contain them.</summary>
    private static readonly string[] _badWords =
        "shit cunt cock dick whore slut nazi rape merde pute cazzo puta mierda porra".Split(' ');

    /// <summary>The name as it is kept, or a refusal.</summary>
    public static string Check(string? wish)
    {
        var name = Refusal.UnlessText(wish?.Trim(), "DisplayName", longest: 25, shortest: 3);
        if (name.EnumerateRunes().Any(IsInvisible))
        {
            throw Refusal.Invalid("A name has visible characters only.");
        }

        var words = new string([.. name.Select(Unmask)]).Split(' ', StringSplitOptions.RemoveEmptyEntries);
        var joined = string.Concat(words);
        return _badStems.Any(joined.Contains) || _badWords.Any(bad => bad == joined || words.Contains(bad))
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

    private static char Unmask(char character) =>
        "013457@$".IndexOf(character) is >= 0 and var index ? "oieastas"[index]
        : char.IsLetter(character) ? char.ToLowerInvariant(character)
        : ' ';
}
