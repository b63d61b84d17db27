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
        var next = 0;
        for (var start = 0; start < actual.Length; start += 64)
        {
            for (var mask = Differing(actual[start..], expected[start..]); mask != 0; mask &= mask - 1)
            {
                var index = start + BitOperations.TrailingZeroCount(mask);
                bits.WriteCount((uint)(index == next ? Adjacent : End + index - next));
                bits.WriteDifference(actual[index] - expected[index]);
                next = index + 1;
            }
        }

        bits.WriteCount(End);
    }

    /// <summary>Turns the expected <paramref name="words"/> into the actual ones.</summary>
    public static void Read(ref BitReader bits, scoped Span<int> words)
    {
        for (var index = 0; bits.ReadCount(MostWords + End) is var code and not End && !bits.IsSpoiled; index++)
        {
            index += code == Adjacent ? 0 : code - End;
            if (index >= words.Length)
            {
                bits.Spoil();
                return;
            }

            words[index] += bits.ReadDifference();
        }
    }

    /// <summary>
    /// Continues each word as it went from <paramref name="earlier"/> to <paramref name="later"/>, by
    /// <paramref name="stride"/> 65536ths of that way. Whole numbers only, so that all machines agree.
    /// </summary>
    public static void Extrapolate(ReadOnlySpan<int> earlier, ReadOnlySpan<int> later, int stride, Span<int> into)
    {
        later.CopyTo(into);
        for (var start = 0; start < earlier.Length; start += 64)
        {
            for (var mask = Differing(earlier[start..], later[start..]); mask != 0; mask &= mask - 1)
            {
                var index = start + BitOperations.TrailingZeroCount(mask);
                into[index] += (int)(((long)(later[index] - earlier[index]) * stride + 0x8000) >> 16);
            }
        }
    }

    /// <summary>A bit for each of the first 64 words that differs.</summary>
    private static ulong Differing(ReadOnlySpan<int> left, ReadOnlySpan<int> right)
    {
        var (mask, index, count) = (0UL, 0, Math.Min(left.Length, 64));
        for (; index + 4 <= count; index += 4)
        {
            var equal = Vector128.Equals(
                Vector128.Create(left.Slice(index, 4)),
                Vector128.Create(right.Slice(index, 4))
            );
            mask |= (ulong)(equal.ExtractMostSignificantBits() ^ 0xF) << index;
        }

        for (; index < count; index++)
        {
            mask |= (left[index] == right[index] ? 0UL : 1UL) << index;
        }

        return mask;
    }
}
