using System.Runtime.InteropServices;
using System.Runtime.Intrinsics;

namespace Engine.Net;

/// <summary>Says how words differ from what the receiver expects them to be.</summary>
internal static class WordDelta
{
    public const int MostWords = 8192;

    // Before each difference stands how many words were skipped. The two shortest codes go to "none" and to the end.
    private const int Adjacent = 0;
    private const int End = 1;

    private static readonly int[] AllZeros = new int[MostWords];

    public static ReadOnlySpan<int> Zeros(int count) => AllZeros.AsSpan(0, count);

    public static void Write(ref BitWriter bits, scoped ReadOnlySpan<int> actual, scoped ReadOnlySpan<int> expected)
    {
        // A copy lives in registers.
        var writer = bits;
        var next = 0;
        for (var start = 0; start < actual.Length; start += 64)
        {
            for (var mask = Differing(actual[start..], expected[start..]); mask != 0; mask &= mask - 1)
            {
                var index = start + BitOperations.TrailingZeroCount(mask);
                writer.WriteCount((uint)(index == next ? Adjacent : End + index - next));
                writer.WriteDifference(actual[index] - expected[index]);
                next = index + 1;
            }
        }

        writer.WriteCount(End);
        bits = writer;
    }

    /// <summary>Turns the expected <paramref name="words"/> into the actual ones.</summary>
    public static void Read(ref BitReader bits, scoped Span<int> words)
    {
        var reader = bits;
        for (var index = 0; reader.ReadCount(MostWords + End) is var code and not End && !reader.IsSpoiled; index++)
        {
            index += code == Adjacent ? 0 : code - End;
            if (index >= words.Length)
            {
                reader.Spoil();
                break;
            }

            words[index] += reader.ReadDifference();
        }

        bits = reader;
    }

    /// <summary>
    /// Continues each word as it went from <paramref name="earlier"/> to <paramref name="later"/>, by
    /// <paramref name="stride"/> times that way. One product and one rounding, on which all machines agree.
    /// </summary>
    public static void Extrapolate(ReadOnlySpan<int> earlier, ReadOnlySpan<int> later, float stride, Span<int> into)
    {
        var from = MemoryMarshal.Cast<int, Vector<int>>(earlier);
        var to = MemoryMarshal.Cast<int, Vector<int>>(later);
        var onward = MemoryMarshal.Cast<int, Vector<int>>(into);
        for (var block = 0; block < onward.Length; block++)
        {
            onward[block] =
                to[block]
                + Vector.ConvertToInt32(Vector.Round(Vector.ConvertToSingle(to[block] - from[block]) * stride));
        }

        for (var index = onward.Length * Vector<int>.Count; index < into.Length; index++)
        {
            into[index] = later[index] + (int)MathF.Round((later[index] - earlier[index]) * stride);
        }
    }

    /// <summary>A bit for each of the first 64 words that differs.</summary>
    private static ulong Differing(ReadOnlySpan<int> left, ReadOnlySpan<int> right)
    {
        var (mask, count) = (0UL, Math.Min(left.Length, 64));
        var lefts = MemoryMarshal.Cast<int, Vector256<int>>(left[..count]);
        var rights = MemoryMarshal.Cast<int, Vector256<int>>(right[..count]);
        for (var block = 0; block < lefts.Length; block++)
        {
            mask |=
                (ulong)(Vector256.Equals(lefts[block], rights[block]).ExtractMostSignificantBits() ^ 0xFF)
                << (8 * block);
        }

        for (var index = 8 * lefts.Length; index < count; index++)
        {
            mask |= (left[index] == right[index] ? 0UL : 1UL) << index;
        }

        return mask;
    }
}
