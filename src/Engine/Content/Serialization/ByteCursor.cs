using System.Text;

namespace Engine.Content.Serialization;

/// <summary>Reads what a <see cref="BinaryWriter"/> wrote, without copying and never past the end.</summary>
internal sealed class ByteCursor(ReadOnlyMemory<byte> bytes)
{
    public int Position { get; private set; }

    public int Remaining => bytes.Length - Position;

    public ReadOnlyMemory<byte> Take(int length)
    {
        if ((uint)length > (uint)Remaining)
        {
            throw new InvalidDataException("the data ends too early.");
        }

        Position += length;
        return bytes.Slice(Position - length, length);
    }

    public byte Byte() => Take(1).Span[0];

    public bool Flag() => Byte() != 0;

    public int Number()
    {
        var number = 0;
        for (var shift = 0; shift < 32; shift += 7)
        {
            var next = Byte();
            number |= (next & 0x7F) << shift;
            if (next < 0x80 && number >= 0)
            {
                return number;
            }
        }

        throw new InvalidDataException("a number is out of range.");
    }

    /// <summary>A number of things that follow, so that no more is allocated than the data can fill.</summary>
    public int Count(int leastSize = 1) =>
        Number() is var count && (long)count * leastSize <= Remaining
            ? count
            : throw new InvalidDataException("the data ends too early.");

    public string Text() => Encoding.UTF8.GetString(Take(Number()).Span);

    public Guid Guid() => new(Take(16).Span);
}
