using System.Buffers.Binary;
using System.Runtime.CompilerServices;

namespace Engine.Net;

/// <summary>Packs numbers into a buffer, lowest bit first. What does not fit, with eight bytes to spare, is left out and noted.</summary>
internal ref struct BitWriter(Span<byte> buffer)
{
    /// <summary>For each number of bits, the smallest size that holds it.</summary>
    private static readonly byte[] SizeByWidth =
    [
        .. Enumerable.Range(0, 33).Select(bits => (byte)DifferenceWidths.ToArray().Count(width => width < bits)),
    ];

    private readonly Span<byte> _buffer = buffer;
    private ulong _pending;
    private int _pendingBits;
    private int _length;

    /// <summary>The bits that each of the eight sizes of a difference takes.</summary>
    public static ReadOnlySpan<byte> DifferenceWidths => [1, 3, 5, 7, 9, 12, 20, 32];

    public bool HasOverflowed { get; private set; }

    /// <summary>Whole bytes so far.</summary>
    public readonly int Length => _length;

    /// <summary>Writes up to 56 bits; <paramref name="value"/> must have no others.</summary>
    [MethodImpl(MethodImplOptions.AggressiveInlining)]
    public void Write(ulong value, int bits)
    {
        var (pending, count) = (_pending | (value << _pendingBits), _pendingBits + bits);
        if (!BinaryPrimitives.TryWriteUInt64LittleEndian(_buffer[_length..], pending))
        {
            HasOverflowed = true;
            return;
        }

        (_length, _pending, _pendingBits) = (_length + (count >> 3), pending >> (count & ~7), count & 7);
    }

    public void Write(bool value) => Write(value ? 1u : 0, 1);

    /// <summary>A number that is usually small: 0 takes one bit, 1 and 2 take three, up to 6 five.</summary>
    [MethodImpl(MethodImplOptions.AggressiveInlining)]
    public void WriteCount(uint value)
    {
        var width = BitOperations.Log2(value + 1);
        var (marker, rest) = (1UL << width, value + 1 - (1UL << width));
        if (width < 28)
        {
            Write(marker | (rest << (width + 1)), 2 * width + 1);
            return;
        }

        Write(marker, width + 1);
        Write(rest, width);
    }

    /// <summary>A signed number other than 0, in four bits for ±1 and in 35 at most.</summary>
    [MethodImpl(MethodImplOptions.AggressiveInlining)]
    public void WriteDifference(int value)
    {
        var folded = (uint)((value << 1) ^ (value >> 31)) - 1;
        var size = SizeByWidth[32 - BitOperations.LeadingZeroCount(folded)];
        Write(size | ((ulong)folded << 3), 3 + DifferenceWidths[size]);
    }

    /// <summary>A number that is expected to fill <paramref name="width"/> bits: one more if it fits, two for each beyond.</summary>
    [MethodImpl(MethodImplOptions.AggressiveInlining)]
    public void WriteAround(uint value, int width)
    {
        // The highest bit of one that does not fit goes without saying.
        var beyond = 64 - BitOperations.LeadingZeroCount((ulong)value >> width);
        var restBits = width + BitOperations.Log2((ulong)value >> width);
        var (marker, rest) = (1UL << beyond, value & ((1UL << restBits) - 1));
        if (beyond < 24)
        {
            Write(marker | (rest << (beyond + 1)), beyond + 1 + restBits);
            return;
        }

        Write(marker, beyond + 1);
        Write(rest, restBits);
    }

    public void WriteSigned(int value)
    {
        Write(value != 0);
        if (value != 0)
        {
            WriteDifference(value);
        }
    }

    public void WriteBytes(scoped ReadOnlySpan<byte> bytes)
    {
        foreach (var value in bytes)
        {
            Write(value, 8);
        }
    }

    /// <summary>Everything written, filled up to a whole byte.</summary>
    public readonly ReadOnlySpan<byte> Finish() => _buffer[..(_length + (_pendingBits + 7) / 8)];
}
