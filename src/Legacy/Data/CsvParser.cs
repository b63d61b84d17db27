/*
 * Reads delimited text into lists of cells and writes such lists as text. ParseString walks the
 * text once, and ReadCell moves the shared position to the delimiter, line break or end that
 * closed a cell; the callback gets each row when it is complete. The other overload and ParseFile
 * collect these rows in a list. ConvertToCsv is the way back, and quotes those cells that hold a
 * delimiter, a quote or a line break.
 */
using System.Text;

namespace Legacy.Data;

/// <summary>Splits tables into rows of cells, and joins them again.</summary>
public static class CsvParser
{
    public delegate void ParserCallback(List<string> dataRow);

    public enum DelimiterType
    {
        /// <summary>Whichever of the three comes first.</summary>
        Auto = 0,
        Comma = 1,
        Semicolon = 2,
        Tab = 3,
    }

    /// <param name="csvString">An empty line in it is a row with one empty cell.</param>
    /// <param name="dataHandler">Is given each row in turn.</param>
    /// <param name="delimiterType">What parts the cells.</param>
    /// <param name="ignoreEmptyLines">Leaves out rows without any cell.</param>
    public static void ParseString(
        string csvString,
        ParserCallback dataHandler,
        DelimiterType delimiterType,
        bool ignoreEmptyLines
    )
    {
        // Leaves '\n' as the only line end; carriage returns inside quoted cells go as well.
        var text = csvString.Replace("\r", "");
        var delimiter = delimiterType switch
        {
            DelimiterType.Auto => DetectDelimiter(text),
            DelimiterType.Semicolon => ';',
            DelimiterType.Tab => '\t',
            _ => ',',
        };
        List<string> row = [];
        for (var position = 0; position < text.Length; position++)
        {
            // ReadCell stops on the character that ends the cell and the loop's increment steps
            // over it: in a,b it stops at 1 and the next cell starts at 2.
            row.Add(ReadCell(text, delimiter, ref position));
            if (position == text.Length || text[position] == '\n')
            {
                HandOn();
            }
        }

        // A delimiter at the very end begins no cell.
        if (row.Count > 0)
        {
            HandOn();
        }

        void HandOn()
        {
            if (row.Count > 0 || !ignoreEmptyLines)
            {
                dataHandler(row);
                // A new list rather than a cleared one, because the callback may keep the old one,
                // as rows.Add does.
                row = [];
            }
        }
    }

    public static List<List<string>> ParseString(
        string csvString,
        DelimiterType delimiterType = DelimiterType.Auto,
        bool ignoreEmptyLines = true
    )
    {
        List<List<string>> rows = [];
        ParseString(csvString, rows.Add, delimiterType, ignoreEmptyLines);
        return rows;
    }

    public static List<List<string>> ParseFile(
        string fileName,
        DelimiterType delimiterType = DelimiterType.Auto,
        bool ignoreEmptyLines = true
    ) => ParseString(File.ReadAllText(fileName), delimiterType, ignoreEmptyLines);

    /// <summary>
    /// Looks at the whole text, quoted cells included, and throws if it finds none, so a table of
    /// one column needs an explicit type.
    /// </summary>
    public static char DetectDelimiter(string csv) =>
        csv.AsSpan().IndexOfAny(",;\t") is var first and >= 0
            ? csv[first]
            : throw new FormatException("CSV string doesn't contain any delimiter!");

    public static string ConvertToCsv(IEnumerable<IReadOnlyList<string?>> sourceData, DelimiterType delimiterType)
    {
        var delimiter = delimiterType switch
        {
            DelimiterType.Comma => ',',
            DelimiterType.Semicolon => ';',
            DelimiterType.Tab => '\t',
            _ => throw new ArgumentException(
                "Auto or unknown type of delimiter can't be used for export",
                nameof(delimiterType)
            ),
        };
        var text = new StringBuilder();
        foreach (var row in sourceData)
        {
            // Null is written like an empty cell. The line break after the last cell keeps it when
            // it is empty: "a,\n" reads as two cells, "a," as one.
            text.AppendJoin(delimiter, row.Select(cell => Quoted(cell ?? "", delimiter))).Append('\n');
        }

        return text.ToString();
    }

    private static string Quoted(string cell, char delimiter) =>
        cell.AsSpan().ContainsAny('\n', '"', delimiter) ? $"\"{cell.Replace("\"", "\"\"")}\"" : cell;

    /// <summary>Leaves the position at what ended the cell.</summary>
    private static string ReadCell(string text, char delimiter, ref int position)
    {
        var start = position;
        if (text[start] == '"' && FindClosingQuote(text, start) is var end and > 0)
        {
            position = end + 1;
            if (position == text.Length || text[position] == delimiter || text[position] == '\n')
            {
                return text[(start + 1)..end].Replace("\"\"", "\"");
            }
        }

        // Also reached when a quote isn't closed or more text follows it; the cell is then read as
        // plain text with its quotes, so "a"b stays "a"b.
        var length = text.AsSpan(start).IndexOfAny(delimiter, '\n');
        position = length < 0 ? text.Length : start + length;
        return text[start..position];
    }

    private static int FindClosingQuote(string text, int start)
    {
        for (var i = start + 1; i < text.Length; i++)
        {
            if (text[i] != '"')
            {
                continue;
            }

            if (i + 1 == text.Length || text[i + 1] != '"')
            {
                return i;
            }

            // A doubled quote stands for a literal one, so both are skipped: in "a""b" the search
            // ends at the last quote.
            i++;
        }

        return -1;
    }
}
