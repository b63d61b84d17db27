using System.Buffers.Binary;

namespace Engine.Net;

/// <summary>Packs numbers into a buffer, lowest bit first. What does not fit is left out and noted.</summary>
internal ref struct BitWriter(Span<byte> buffer)
{
    private readonly Span<byte> _buffer = buffer;
    private ulong _pending;
    private int _pendingBits;
    private int _length;

    /// <summary>The bits that each of the eight sizes of a difference takes.</summary>
    public static ReadOnlySpan<byte> DifferenceWidths => [1, 3, 5, 7, 9, 12, 20, 32];

    public bool HasOverflowed { get; private set; }

    private static ReadOnlySpan<byte> SizeByWidth =>
        [0, 0, 1, 1, 2, 2, 3, 3, 4, 4, 5, 5, 5, 6, 6, 6, 6, 6, 6, 6, 6, 7, 7, 7, 7, 7, 7, 7, 7, 7, 7, 7, 7];

    /// <summary>Writes up to 32 bits; <paramref name="value"/> must have no others.</summary>
    public void Write(uint value, int bits)
    {
        _pending |= (ulong)value << _pendingBits;
        _pendingBits += bits;
        if (_pendingBits >= 32)
        {
            Spill(4);
        }
    }

    public void Write(bool value) => Write(value ? 1u : 0, 1);

    /// <summary>A number that is usually small: 0 takes one bit, 1 and 2 take three, up to 6 five.</summary>
    public void WriteCount(uint value)
    {
        var width = BitOperations.Log2(value + 1);
        Write(1u << width, width + 1);
        Write(value + 1 - (1u << width), width);
    }

    /// <summary>A signed number other than 0, in four bits for ±1 and in 35 at most.</summary>
    public void WriteDifference(int value)
    {
        var folded = (uint)((value << 1) ^ (value >> 31)) - 1;
        var size = SizeByWidth[32 - BitOperations.LeadingZeroCount(folded)];
        Write(size, 3);
        Write(folded, DifferenceWidths[size]);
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
    public ReadOnlySpan<byte> Finish()
    {
        Spill((_pendingBits + 7) / 8);
        return _buffer[.._length];
    }

    private void Spill(int bytes)
    {
        if (BinaryPrimitives.TryWriteUInt32LittleEndian(_buffer[_length..], (uint)_pending))
        {
            _length += bytes;
        }
        else
        {
            HasOverflowed = true;
        }

        _pending >>= 32;
        _pendingBits -= 32;
    }
}
