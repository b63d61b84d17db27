/*
 * Unpacks numbers from bytes, lowest bit first. Most reads peek at the coming bits, work out how
 * many belong to the number and then move _position past them. Bits past the end count as zeros
 * while _position runs on, which is how the checks can tell afterwards. Reads must follow the
 * order and widths of the writes, as the bits do not say what they are.
 */
using System.Buffers.Binary;
using System.Runtime.CompilerServices;

namespace Engine.Net;

/// <summary>
/// Reads what a <see cref="BitWriter"/> wrote, or an enemy. It never throws: past the end or past a limit it is
/// spoiled and gives zeros, and the caller asks once, before it acts on anything.
/// </summary>
internal ref struct BitReader(ReadOnlySpan<byte> bytes)
{
    private readonly ReadOnlySpan<byte> _bytes = bytes;
    private int _position;

    public readonly bool IsSpoiled => _position > _bytes.Length * 8;

    /// <summary>Whether everything made sense and nothing but the filling of the last byte is left.</summary>
    public readonly bool IsFinished => (_position + 7) / 8 == _bytes.Length;

    /// <summary>Up to 32 bits.</summary>
    [MethodImpl(MethodImplOptions.AggressiveInlining)]
    public uint Read(int bits)
    {
        var value = Lowest(Peek(), bits);
        _position += bits;
        return value;
    }

    public bool ReadBool() => Read(1) != 0;

    /// <summary>
    /// Takes width zeros, a one, then width bits. 5 travels as 6: the bits 0, 0, 1 and a rest of 2,
    /// which gives 2 + 4 - 1 = 5.
    /// </summary>
    [MethodImpl(MethodImplOptions.AggressiveInlining)]
    public int ReadCount(int most)
    {
        var next = Peek();
        var width = BitOperations.TrailingZeroCount(next);
        if (width > 31)
        {
            return Spoil();
        }

        _position += width + 1;
        // Below 28, marker and rest take at most 55 bits, so one peek holds both.
        var value = Lowest(width < 28 ? next >> (width + 1) : Peek(), width) + (1L << width) - 1;
        _position += width;
        return value > most ? Spoil() : (int)value;
    }

    /// <summary>
    /// Three bits choose the width, and the folded number is stored less one, as 0 is not meant to
    /// come this way. A stored 0 becomes 1, whose lowest bit means negative: -1.
    /// </summary>
    [MethodImpl(MethodImplOptions.AggressiveInlining)]
    public int ReadDifference()
    {
        var next = Peek();
        var width = BitWriter.DifferenceWidths[(int)(next & 7)];
        var folded = Lowest(next >> 3, width) + 1;
        _position += 3 + width;
        return (int)(folded >> 1) ^ -(int)(folded & 1);
    }

    /// <summary>
    /// With width 4, a one and four bits give 5; 20 comes as 0, 1 and a rest of 4, and the unsent
    /// highest bit adds 16.
    /// </summary>
    [MethodImpl(MethodImplOptions.AggressiveInlining)]
    public uint ReadAround(int width)
    {
        var next = Peek();
        var beyond = BitOperations.TrailingZeroCount(next);
        if (width + beyond > 32)
        {
            return (uint)Spoil();
        }

        var highest = (int)(~next & 1);
        var restBits = width + beyond - highest;
        _position += beyond + 1;
        var rest = Lowest(beyond < 24 ? next >> (beyond + 1) : Peek(), restBits);
        _position += restBits;
        return rest | ((uint)highest << restBits);
    }

    public int ReadSigned() => ReadBool() ? ReadDifference() : 0;

    public void ReadBytes(scoped Span<byte> into)
    {
        foreach (ref var value in into)
        {
            value = (byte)Read(8);
        }
    }

    public int Spoil()
    {
        // One bit past the end is enough to fail both checks.
        _position = _bytes.Length * 8 + 1;
        return 0;
    }

    private static uint Lowest(ulong value, int bits) => (uint)(value & ((1UL << bits) - 1));

    private static ulong LastBytes(ReadOnlySpan<byte> bytes, int start)
    {
        var value = 0UL;
        for (var index = start; index < bytes.Length; index++)
        {
            value |= (ulong)bytes[index] << (8 * (index - start));
        }

        return value;
    }

    /// <summary>The next 57 bits at least.</summary>
    [MethodImpl(MethodImplOptions.AggressiveInlining)]
    private readonly ulong Peek()
    {
        // Up to seven of the 64 loaded bits are already used, which leaves 57.
        var start = _position >> 3;
        var next =
            start + sizeof(ulong) <= _bytes.Length
                ? BinaryPrimitives.ReadUInt64LittleEndian(_bytes[start..])
                : LastBytes(_bytes, start);
        return next >> (_position & 7);
    }
}
