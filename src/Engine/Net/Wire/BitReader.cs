using System.Buffers.Binary;

namespace Engine.Net;

/// <summary>
/// Reads what a <see cref="BitWriter"/> wrote, or an enemy. It never throws: past the end or past a limit it is
/// spoiled and gives zeros, and the caller asks once, before it acts on anything.
/// </summary>
internal ref struct BitReader(ReadOnlySpan<byte> bytes)
{
    private readonly ReadOnlySpan<byte> _bytes = bytes;
    private int _position;

    public bool IsSpoiled { get; private set; }

    /// <summary>Whether everything made sense and nothing but the filling of the last byte is left.</summary>
    public readonly bool IsFinished => !IsSpoiled && (_position + 7) / 8 == _bytes.Length;

    public uint Read(int bits)
    {
        if (IsSpoiled || _position + bits > _bytes.Length * 8)
        {
            return (uint)Spoil();
        }

        var value = (uint)(Peek() & ((1UL << bits) - 1));
        _position += bits;
        return value;
    }

    public bool ReadBool() => Read(1) != 0;

    public int ReadCount(int most)
    {
        var width = BitOperations.TrailingZeroCount(Peek());
        if (width > 31)
        {
            return Spoil();
        }

        Read(width + 1);
        var value = Read(width) + (1L << width) - 1;
        return IsSpoiled || value > most ? Spoil() : (int)value;
    }

    public int ReadDifference()
    {
        var folded = Read(BitWriter.DifferenceWidths[(int)Read(3)]) + 1;
        return (int)(folded >> 1) ^ -(int)(folded & 1);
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
        IsSpoiled = true;
        return 0;
    }

    private readonly ulong Peek()
    {
        var rest = _bytes[(_position >> 3)..];
        if (!BinaryPrimitives.TryReadUInt64LittleEndian(rest, out var next))
        {
            for (var i = 0; i < rest.Length; i++)
            {
                next |= (ulong)rest[i] << (8 * i);
            }
        }

        return next >> (_position & 7);
    }
}
