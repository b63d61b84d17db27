using Engine.Physics;

namespace Engine.Net;

/// <summary>A character's state with all its floats in thousandths, which makes steady walking cheap to send.</summary>
internal sealed class MotionStateCodec : WordCodec<MotionState>
{
    private readonly RawCodec<MotionState> _raw = new();

    public override int Size => _raw.Size;

    public override MotionState Read(ReadOnlySpan<int> words, NetworkRunner? runner)
    {
        Span<int> bits = stackalloc int[Size];
        words[..Size].CopyTo(bits);
        foreach (var index in StructShape<MotionState>.FloatWords)
        {
            bits[index] = BitConverter.SingleToInt32Bits(Thousandths.ToFloat(bits[index]));
        }

        return _raw.Read(bits, runner);
    }

    public override void Write(Span<int> words, MotionState value)
    {
        _raw.Write(words, value);
        foreach (var index in StructShape<MotionState>.FloatWords)
        {
            words[index] = Thousandths.From(BitConverter.Int32BitsToSingle(words[index]));
        }
    }
}
