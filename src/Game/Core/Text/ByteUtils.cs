/*
 * Writes a byte count in the largest binary unit that it reaches, with more decimals for larger
 * units; a count below 1024 stays in plain bytes.
 */
namespace RadazUvodarIderezi.Scripts.Core;

public static class ByteUtils
{
    /// <summary>
    /// Has to run from the largest unit to the smallest, because the first that fits is taken.
    /// </summary>
    private static readonly (int Bits, string Format, string Unit)[] Units =
    [
        (60, "N5", "EB"),
        (50, "N4", "PB"),
        (40, "N3", "TB"),
        (30, "N2", "GB"),
        (20, "N0", "MB"),
        (10, "N0", "KB"),
    ];

    public static string GetBytesReadable(long i)
    {
        foreach (var (bits, format, unit) in Units)
        {
            // Widened to Int128 because the smallest long has no positive counterpart among longs.
            if (Int128.Abs(i) >= 1L << bits)
            {
                // The shift leaves ten bits for the fraction: 1610612736 becomes 1536, and divided
                // by 1024 that is 1.5, shown as 1.50GB where a point marks decimals.
                return ((i >> (bits - 10)) / 1024.0).ToString(format) + unit;
            }
        }

        return $"{i} B";
    }
}
