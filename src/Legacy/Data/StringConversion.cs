/*
 * Turns a whole number into Roman numerals by repeatedly taking off the largest table value that
 * still fits.
 */
using System.Text;
using Engine.Content;

namespace Legacy.Data;

public sealed class StringConversion : DataAsset
{
    /// <summary>
    /// Must stay in descending order; pairs such as CM are entries of their own.
    /// </summary>
    private static readonly (int Value, string Numeral)[] Numerals =
    [
        (1000, "M"),
        (900, "CM"),
        (500, "D"),
        (400, "CD"),
        (100, "C"),
        (90, "XC"),
        (50, "L"),
        (40, "XL"),
        (10, "X"),
        (9, "IX"),
        (5, "V"),
        (4, "IV"),
        (1, "I"),
    ];

    /// <summary>Empty for 0 and below.</summary>
    public static string ToRomanNumerals(int inNumber)
    {
        var text = new StringBuilder();
        foreach (var (value, numeral) in Numerals)
        {
            // 1994 gives M, CM, XC and IV.
            for (; inNumber >= value; inNumber -= value)
            {
                text.Append(numeral);
            }
        }

        return text.ToString();
    }
}
