/*
 * Helpers for cutting text, with and without copying. SplitToArraySegments copies the text once
 * and hands out views of that array, Trim narrows such a view, and ConstructString or AsString
 * copies one into a string of its own. One view that is still held keeps the whole array alive.
 */
using System.Diagnostics.CodeAnalysis;

namespace RadazUvodarIderezi.Scripts.Core;

public static class StringExtensions
{
    private const char ZeroWidthSpace = '\u200B';

    public static bool IsVowel(this char character) =>
        char.ToLowerInvariant(character) is 'a' or 'e' or 'i' or 'o' or 'u';

    /// <summary>
    /// Null becomes an empty string here, while Truncate passes it through.
    /// </summary>
    public static string Take(this string? text, int count) => text.Truncate(count) ?? "";

    /// <summary>
    /// For null the comparison is false, so null comes back. A negative maxLength makes the range
    /// throw.
    /// </summary>
    [return: NotNullIfNotNull(nameof(text))]
    public static string? Truncate(this string? text, int maxLength) =>
        text?.Length > maxLength ? text[..maxLength] : text;

    /// <summary>
    /// Cuts a text at the separators that stand outside double quotes, into views of one array. Empty fields and the
    /// quotes are kept; the second of two quotes within quotes becomes a space of no width.
    /// </summary>
    public static void SplitToArraySegments(
        this string text,
        ReadOnlySpan<char> separators,
        List<ArraySegment<char>> outSegments,
        StringSplitOptions stringSplitOptions = StringSplitOptions.None
    )
    {
        if (stringSplitOptions != StringSplitOptions.None)
        {
            throw stringSplitOptions == StringSplitOptions.RemoveEmptyEntries
                ? new NotImplementedException("Empty fields are always kept.")
                : new ArgumentOutOfRangeException(nameof(stringSplitOptions));
        }

        var characters = text.ToCharArray();
        var (start, isQuoted) = (0, false);
        for (var i = 0; i < characters.Length; i++)
        {
            // With a comma as separator, a,"b"",c",d gives three fields: the doubled quote leaves
            // isQuoted on, so the comma after it does not cut.
            if (isQuoted && characters.AsSpan(i) is ['"', '"', ..])
            {
                // The increment steps over the second quote, which would otherwise end the quoted
                // part. Overwriting it in place keeps the offsets of the views valid.
                characters[++i] = ZeroWidthSpace;
            }
            else if (characters[i] == '"')
            {
                isQuoted = !isQuoted;
            }
            else if (!isQuoted && separators.Contains(characters[i]))
            {
                outSegments.Add(new(characters, start, i - start));
                start = i + 1;
            }
        }

        // No separator follows the last field, so it is added here. An empty text therefore gives
        // one empty segment, and the list is added to, not cleared.
        outSegments.Add(new(characters, start, characters.Length - start));
    }

    public static ArraySegment<char> Trim(this ArraySegment<char> segment, Func<char, bool> predicate)
    {
        var (start, end) = (0, segment.Count);
        while (start < end && predicate(segment[start]))
        {
            start++;
        }

        // Bounded by start, so a segment in which every character matches ends up empty instead of
        // running past its front.
        while (end > start && predicate(segment[end - 1]))
        {
            end--;
        }

        return segment[start..end];
    }

    public static string ConstructString(this ArraySegment<char> segment) => new(segment);

    public static string AsString(this ArraySegment<char> segment) => new(segment);
}
