/*
 * Makes a CultureInfo by name and writes the symbols, separators, patterns and month names of
 * en-US and ru-RU into it by hand. TextBase starts with en-US and, when the language changes,
 * takes the culture that the new texts name. Any other name that CultureInfo accepts comes back as
 * the platform made it.
 */
using System.Globalization;

namespace Legacy.Texts;

/// <summary>How numbers and dates are written. The program brings no culture but the invariant one, so this is its own.</summary>
public static class Cultures
{
    private static readonly (string Name, string OfIt)[] Months =
    [
        ("январь", "января"),
        ("февраль", "февраля"),
        ("март", "марта"),
        ("апрель", "апреля"),
        ("май", "мая"),
        ("июнь", "июня"),
        ("июль", "июля"),
        ("август", "августа"),
        ("сентябрь", "сентября"),
        ("октябрь", "октября"),
        ("ноябрь", "ноября"),
        ("декабрь", "декабря"),
    ];

    /// <summary>Throws for a name that is no culture's.</summary>
    public static CultureInfo Create(string name)
    {
        // The constructor gives an instance that can be changed; the shared one from
        // GetCultureInfo is read-only, and the assignments below would throw.
        var culture = new CultureInfo(name);
        var (numbers, dates) = (culture.NumberFormat, culture.DateTimeFormat);
        switch (name)
        {
            case "en-US":
                numbers.CurrencySymbol = "$";
                (dates.ShortDatePattern, dates.LongDatePattern) = ("M/d/yyyy", "dddd, MMMM d, yyyy");
                (dates.ShortTimePattern, dates.LongTimePattern) = ("h:mm tt", "h:mm:ss tt");
                break;
            case "ru-RU":
                const string Comma = ",";
                // A no-break space keeps a number on one line: 1234.5 is written as 1 234,5.
                const string Space = "\u00A0";
                numbers.NumberDecimalSeparator = numbers.PercentDecimalSeparator = Comma;
                numbers.NumberGroupSeparator = numbers.PercentGroupSeparator = Space;
                (numbers.CurrencyDecimalSeparator, numbers.CurrencyGroupSeparator) = (Comma, Space);
                (numbers.CurrencySymbol, numbers.CurrencyPositivePattern) = ("₽", 3);
                (numbers.CurrencyNegativePattern, numbers.PercentPositivePattern) = (8, 0);
                (dates.DateSeparator, dates.FirstDayOfWeek) = (".", DayOfWeek.Monday);
                (dates.ShortDatePattern, dates.LongDatePattern) = ("dd.MM.yyyy", "d MMMM yyyy 'г.'");
                (dates.ShortTimePattern, dates.LongTimePattern) = ("HH:mm", "HH:mm:ss");
                // Both arrays need thirteen entries, the last for calendars with a thirteenth
                // month; the setters throw on any other length. The genitive is used beside a day,
                // as in "5 января".
                dates.MonthNames = [.. Months.Select(month => month.Name), ""];
                dates.MonthGenitiveNames = [.. Months.Select(month => month.OfIt), ""];
                break;
        }

        return culture;
    }
}
