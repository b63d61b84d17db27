namespace Engine.Ui;

/// <summary>
/// Puts Hebrew and Arabic from right to left among words and figures that go the other way. Characters of an odd level go to
/// the left, those of a higher one lie within the others.
/// </summary>
internal static class WritingOrder
{
    private const byte ToTheLeft = 1;
    private const byte Within = 2;
    private const byte Open = byte.MaxValue;

    public static bool HasLeftward(ReadOnlySpan<char> text) =>
        text.IndexOfAnyInRange('\u0590', '\uFEFC') >= 0 && Any(text);

    /// <summary>Fills the levels of the characters. A paragraph goes the way of its first word.</summary>
    public static void Resolve(ReadOnlySpan<char> text, Span<byte> levels)
    {
        while (text.Length > 0)
        {
            var length = text.IndexOf('\n') is >= 0 and var end ? end + 1 : text.Length;
            ResolveParagraph(text[..length], levels[..length]);
            text = text[length..];
            levels = levels[length..];
        }
    }

    /// <summary>Turns the glyphs of one line round where they go to the left.</summary>
    public static void Arrange(Span<Glyph> line, ReadOnlySpan<byte> levels)
    {
        for (var level = Within; level >= ToTheLeft; level--)
        {
            for (int start = 0, end; start < line.Length; start = end + 1)
            {
                end = start;
                while (end < line.Length && levels[line[end].Character] >= level)
                {
                    end++;
                }

                line[start..end].Reverse();
            }
        }
    }

    private static bool Any(ReadOnlySpan<char> text)
    {
        foreach (var character in text)
        {
            if (IsLeftward(character))
            {
                return true;
            }
        }

        return false;
    }

    /// <summary>Hebrew, Arabic and their kin, and the forms that some programs write in their place.</summary>
    private static bool IsLeftward(char character) =>
        character is (>= '\u0590' and <= '\u08FF') or (>= '\uFB1D' and <= '\uFDFF') or (>= '\uFE70' and <= '\uFEFC')
        && !char.IsDigit(character);

    private static void ResolveParagraph(ReadOnlySpan<char> text, Span<byte> levels)
    {
        var whole = FirstWord(text);
        var isAmongLeftward = whole == ToTheLeft;
        for (var i = 0; i < text.Length; i++)
        {
            var isLeftward = IsLeftward(text[i]);
            if (isLeftward || char.IsLetter(text[i]))
            {
                isAmongLeftward = isLeftward;
                levels[i] = isLeftward ? ToTheLeft : LevelOfOthers(whole);
            }
            else
            {
                levels[i] =
                    !char.IsDigit(text[i]) ? Open
                    : isAmongLeftward ? Within
                    : LevelOfOthers(whole);
            }
        }

        FillOpen(levels, whole);
    }

    private static byte FirstWord(ReadOnlySpan<char> text)
    {
        foreach (var character in text)
        {
            if (char.IsLetter(character))
            {
                return IsLeftward(character) ? ToTheLeft : (byte)0;
            }
        }

        return 0;
    }

    private static byte LevelOfOthers(byte whole) => whole == 0 ? (byte)0 : Within;

    /// <summary>Spaces and signs go with what is on both sides of them, or else with the whole.</summary>
    private static void FillOpen(Span<byte> levels, byte whole)
    {
        for (int start = 0, end; start < levels.Length; start = end)
        {
            end = start + 1;
            if (levels[start] != Open)
            {
                continue;
            }

            while (end < levels.Length && levels[end] == Open)
            {
                end++;
            }

            var (before, after) = (start > 0 ? levels[start - 1] : whole, end < levels.Length ? levels[end] : whole);
            levels[start..end]
                .Fill(
                    before == after ? before
                    : Math.Min(before, after) == 0 ? whole
                    : ToTheLeft
                );
        }
    }
}
