using Engine.Physics;

namespace Engine.Net;

/// <summary>A character's state with all its floats in thousandths, which makes steady walking cheap to send.</summary>
internal sealed class CharacterStateCodec : WordCodec<CharacterState>
{
    private readonly RawCodec<CharacterState> _raw = new();

    public override int Size => _raw.Size;

    public override CharacterState Read(ReadOnlySpan<int> words, NetworkRunner? runner)
    {
        Span<int> bits = stackalloc int[Size];
        words[..Size].CopyTo(bits);
        foreach (var index in StructShape<CharacterState>.FloatWords)
        {
            bits[index] = BitConverter.SingleToInt32Bits(Thousandths.ToFloat(bits[index]));
        }

        return _raw.Read(bits, runner);
    }

    public override void Write(Span<int> words, CharacterState value)
    {
        _raw.Write(words, value);
        foreach (var index in StructShape<CharacterState>.FloatWords)
        {
            words[index] = Thousandths.From(BitConverter.Int32BitsToSingle(words[index]));
        }
    }
}
