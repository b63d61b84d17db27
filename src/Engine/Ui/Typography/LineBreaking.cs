namespace Engine.Ui;

/// <summary>Where a line may end: after spaces and dashes, and between most Chinese and Japanese characters.</summary>
internal static class LineBreaking
{
    private const string NeverFirst =
        "、。，．・：；？！ー々ゝゞ…‥）］｝」』】〕〉》”’ぁぃぅぇぉっゃゅょゎァィゥェォッャュョヮヵヶ％,.:;!?)]}%\u00A0";
    private const string NeverLast = "（［｛「『【〔〈《“‘([{$￥\u00A0";

    /// <summary>Such a character may hang over the end of a line, and does not count there.</summary>
    public static bool IsSpace(char character) => character is ' ' or '\t' or '\n' or '\r' or '\u3000' or '\u200B';

    public static bool CanBreakBetween(char before, char after)
    {
        if (IsSpace(after) || NeverFirst.Contains(after) || NeverLast.Contains(before) || after == '»' || before == '«')
        {
            return false;
        }

        return IsSpace(before)
            || (before is '-' or '–' or '—' or '/' && char.IsLetter(after))
            || IsWrittenWithoutSpaces(before)
            || IsWrittenWithoutSpaces(after);
    }

    public static bool IsWrittenWithoutSpaces(char character) =>
        character
            is (>= '\u2E80' and <= '\u30FF')
                or (>= '\u3400' and <= '\u9FFF')
                or (>= '\uF900' and <= '\uFAFF')
                or (>= '\uFF00' and <= '\uFF9F');
}
