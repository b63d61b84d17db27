/*
 * Builds the number and date formats for a language code by laying a small table of separators and
 * date patterns over the invariant culture. Callers go through Of, which runs Create for a code
 * not seen before and afterwards hands out the stored culture. A code without a row in the table
 * gets the last one, with a comma for groups and a point for decimals.
 */
using System.Collections.Concurrent;
using System.Globalization;

namespace RadazUvodarIderezi.Scripts.Localisation;

/// <summary>How each language writes numbers and dates. The program carries no culture data of the system's.</summary>
internal static class Cultures
{
    private const string NoBreakSpace = "\u00A0";

    private static readonly ConcurrentDictionary<string, CultureInfo> Known = new();

    public static CultureInfo Of(string code) => Known.GetOrAdd(code, Create);

    private static CultureInfo Create(string code)
    {
        var (group, point, date) = code switch
        {
            "fr" => (NoBreakSpace, ",", "dd/MM/yyyy"),
            "de" => (".", ",", "dd.MM.yyyy"),
            "es" or "pt" => (".", ",", "dd/MM/yyyy"),
            "ru" => (NoBreakSpace, ",", "dd.MM.yyyy"),
            "zh" or "ja" => (",", ".", "yyyy/MM/dd"),
            "ko" => (",", ".", "yyyy.MM.dd"),
            _ => (",", ".", "d MMM yyyy"),
        };
        var culture = (CultureInfo)CultureInfo.InvariantCulture.Clone();
        var numbers = culture.NumberFormat;
        numbers.NumberGroupSeparator = numbers.PercentGroupSeparator = group;
        numbers.NumberDecimalSeparator = numbers.PercentDecimalSeparator = point;
        // Pattern 1 puts the symbol straight after the number, so a language that wants a gap
        // carries it in the symbol: 50 percent is "50%" in "ja", but has a no-break space before
        // the sign in "de".
        numbers.PercentPositivePattern = numbers.PercentNegativePattern = 1;
        numbers.PercentSymbol = code is "fr" or "de" or "es" or "ru" ? $"{NoBreakSpace}%" : "%";
        culture.DateTimeFormat.ShortDatePattern = date;
        // One instance is shared by all who ask for the code, so it must not be changed after
        // this.
        return CultureInfo.ReadOnly(culture);
    }
}
