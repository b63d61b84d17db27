using System.Runtime.CompilerServices;

namespace Engine.Net;

/// <summary>
/// Says how the objects of one snapshot depart from their trends. Both sides know which words were moving, so each of
/// those gets a difference and no address, or one bit if it has leapt once and stayed; then follows a list of the resting
/// words that have changed.
/// </summary>
internal sealed class TrendDelta
{
    private const int Block = 64;
    private const int UsualSkipWidth = 4;

    // Objects of a kind err alike, so a difference is expected to be as wide as the last ones at the same place.
    // These are running means, in quarters of a bit.
    private const int Places = 256;
    private const int Quarters = 4;
    private const byte FirstWidth = 7 * Quarters;

    // A resting word may be a flag or a time stamp, so the first to stir at a place says its own width.
    private const byte NoWidth = byte.MaxValue;

    private readonly byte[] _movingWidths = new byte[Places];
    private readonly byte[] _restingWidths = new byte[Places];

    // They also stir alike: how many words the list last skipped from each place.
    private readonly uint[] _skips = new uint[Places];
    private readonly ulong[] _stirred = new ulong[WordDelta.MostWords / Block];

    /// <summary>Before each snapshot: any may be lost, so none learns from another.</summary>
    public void Reset()
    {
        _movingWidths.AsSpan().Fill(FirstWidth);
        _restingWidths.AsSpan().Fill(NoWidth);
        _skips.AsSpan().Clear();
    }

    public void Write(ref BitWriter bits, scoped ReadOnlySpan<int> actual, scoped in Trend trend)
    {
        var anyStirred = 0UL;
        for (var start = 0; start < actual.Length; start += Block)
        {
            if (trend.IsAtRest(start / Block))
            {
                _stirred[start / Block] = 0;
                continue;
            }

            var moving = WordDelta.Differing(trend.Known[start..], trend.Earlier[start..]);
            anyStirred |= _stirred[start / Block] =
                WordDelta.Differing(trend.Known[start..], actual[start..]) & ~moving;
            WriteMoving(ref bits, actual, trend, start, moving);
        }

        if (anyStirred != 0)
        {
            WriteStirred(ref bits, actual, trend.Known);
        }

        bits.Write(false);
    }

    public void Read(ref BitReader bits, scoped Span<int> words, scoped in Trend trend)
    {
        var reader = bits;
        trend.Known.CopyTo(words);
        for (var start = 0; start < words.Length; start += Block)
        {
            if (trend.IsAtRest(start / Block))
            {
                continue;
            }

            var moving = WordDelta.Differing(trend.Known[start..], trend.Earlier[start..]);
            for (; moving != 0; moving &= moving - 1)
            {
                var index = start + BitOperations.TrailingZeroCount(moving);
                if (!trend.HasLeapt(index) || reader.ReadBool())
                {
                    words[index] =
                        trend.Expect(index) + Unfold(Read(ref reader, ref _movingWidths[index & (Places - 1)]));
                }
            }
        }

        for (var index = 0; reader.ReadBool(); index++)
        {
            ref var skipped = ref _skips[index & (Places - 1)];
            skipped = reader.ReadBool() ? reader.ReadAround(UsualSkipWidth) : skipped;
            if (index + skipped >= words.Length)
            {
                reader.Spoil();
                break;
            }

            index += (int)skipped;
            words[index] += ReadStir(ref reader, ref _restingWidths[index & (Places - 1)]);
        }

        bits = reader;
    }

    // By itself, the loop and its copy of the writer live in registers.
    [MethodImpl(MethodImplOptions.NoInlining)]
    private void WriteMoving(
        ref BitWriter bits,
        scoped ReadOnlySpan<int> actual,
        scoped in Trend trend,
        int start,
        ulong moving
    )
    {
        var writer = bits;
        for (; moving != 0; moving &= moving - 1)
        {
            var index = start + BitOperations.TrailingZeroCount(moving);
            var departure = Fold(actual[index] - trend.Expect(index));
            if (trend.HasLeapt(index))
            {
                writer.Write(departure != 0);
                if (departure == 0)
                {
                    continue;
                }
            }

            Write(ref writer, departure, ref _movingWidths[index & (Places - 1)]);
        }

        bits = writer;
    }

    private void WriteStirred(ref BitWriter bits, scoped ReadOnlySpan<int> actual, scoped ReadOnlySpan<int> known)
    {
        for (int start = 0, next = 0; start < actual.Length; start += Block)
        {
            for (var stirred = _stirred[start / Block]; stirred != 0; stirred &= stirred - 1)
            {
                var index = start + BitOperations.TrailingZeroCount(stirred);
                bits.Write(true);
                WriteSkip(ref bits, (uint)(index - next), ref _skips[next & (Places - 1)]);
                WriteStir(ref bits, actual[index] - known[index], ref _restingWidths[index & (Places - 1)]);
                next = index + 1;
            }
        }
    }

    private static void WriteSkip(ref BitWriter bits, uint skipped, scoped ref uint usual)
    {
        bits.Write(skipped != usual);
        if (skipped != usual)
        {
            bits.WriteAround(usual = skipped, UsualSkipWidth);
        }
    }

    private static void WriteStir(ref BitWriter bits, int difference, scoped ref byte width)
    {
        if (width != NoWidth)
        {
            Write(ref bits, Fold(difference) - 1, ref width);
            return;
        }

        bits.WriteDifference(difference);
        width = WidthOf(Fold(difference) - 1);
    }

    private static int ReadStir(ref BitReader bits, scoped ref byte width)
    {
        if (width != NoWidth)
        {
            return Unfold(Read(ref bits, ref width) + 1);
        }

        var difference = bits.ReadDifference();
        width = WidthOf(Fold(difference) - 1);
        return difference;
    }

    [MethodImpl(MethodImplOptions.AggressiveInlining)]
    private static void Write(ref BitWriter bits, uint value, scoped ref byte width)
    {
        bits.WriteAround(value, (int)((uint)width / Quarters));
        Learn(value, ref width);
    }

    [MethodImpl(MethodImplOptions.AggressiveInlining)]
    private static uint Read(ref BitReader bits, scoped ref byte width)
    {
        var value = bits.ReadAround((int)((uint)width / Quarters));
        Learn(value, ref width);
        return value;
    }

    private static void Learn(uint value, ref byte width) => width = (byte)((width + WidthOf(value)) >> 1);

    private static byte WidthOf(uint value) => (byte)(Quarters * (32 - BitOperations.LeadingZeroCount(value)));

    private static uint Fold(int value) => (uint)((value << 1) ^ (value >> 31));

    private static int Unfold(uint value) => (int)(value >> 1) ^ -(int)(value & 1);
}
