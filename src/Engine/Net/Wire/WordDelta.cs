using System.Runtime.CompilerServices;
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

    /// <summary>A bit for each of the first 64 words that differs.</summary>
    [MethodImpl(MethodImplOptions.AggressiveInlining)]
    public static ulong Differing(ReadOnlySpan<int> left, ReadOnlySpan<int> right)
    {
        var (mask, count) = (0UL, Math.Min(left.Length, 64));
        if (count < 8)
        {
            for (var index = 0; index < count; index++)
            {
                mask |= (left[index] == right[index] ? 0UL : 1UL) << index;
            }

            return mask;
        }

        ref var lefts = ref MemoryMarshal.GetReference(left);
        ref var rights = ref MemoryMarshal.GetReference(right[..count]);
        for (var start = 0; start < count - 8; start += 8)
        {
            mask |= EightAt(ref lefts, ref rights, start);
        }

        // The last eight may overlap those before.
        return mask | EightAt(ref lefts, ref rights, count - 8);
    }

    [MethodImpl(MethodImplOptions.AggressiveInlining)]
    private static ulong EightAt(ref int left, ref int right, int start)
    {
        var same = Vector256.Equals(
            Vector256.LoadUnsafe(ref left, (uint)start),
            Vector256.LoadUnsafe(ref right, (uint)start)
        );
        return (ulong)(same.ExtractMostSignificantBits() ^ 0xFF) << start;
    }
}
