using System.Globalization;
using Engine;
using Engine.Ui;

namespace RadazUvodarIderezi.Scripts.Localisation;

/// <summary>Writes amounts of cash and scores, with the separators of the interface's language.</summary>
public static class CashValueConverter
{
    /// <summary>The suffixes for thousands, millions and so on. An amount shows as many decimals as its suffix's index.</summary>
    private static readonly string[] CashSizeSuffixes = ["", "K", "M", "B", "T"];

    private static CultureInfo Culture =>
        Cultures.Of(Application.CurrentOrNull?.Ui.Language ?? LocalisationFacade.BuiltInLanguage);

    /// <summary>Shortens an amount to whole units: 1500 is "1 K".</summary>
    public static string FormatAutoSuffix(long value)
    {
        var step = 0;
        for (; value is >= 1000 or <= -1000 && step < CashSizeSuffixes.Length - 1; step++)
        {
            value /= 1000;
        }

        return $"{value} {CashSizeSuffixes[step]}";
    }

    /// <summary>Shortens an amount and keeps decimals: 1500 is "1.5 K".</summary>
    public static string FormatAutoSuffixDecimal(float value)
    {
        var step = 0;
        for (; Math.Round(value, 2) >= 1000 && step < CashSizeSuffixes.Length - 1; step++)
        {
            value /= 1000;
        }

        return $"{value.ToString($"F{step}", Culture)} {CashSizeSuffixes[step]}";
    }

    public static string ConvertToDollars(float thousands) => Whole(thousands * 1000);

    public static string ConvertToMillions(float thousands, bool appendSuffix) =>
        (thousands / 1000).ToString("N2", Culture) + (appendSuffix ? "M" : "");

    public static string FormatThousands(float thousands, bool appendSuffix) =>
        Whole(thousands) + (appendSuffix ? "K" : "");

    public static string FormatAny(float thousands, bool appendSuffix) => FormatThousands(thousands, appendSuffix);

    private static string Whole(float amount) => ((long)MathF.Round(amount)).ToString("N0", Culture);
}
