/*
 * Stores a float in one word as rounded thousandths, so 1.8 becomes 1800 and reads back as 1.8.
 */
namespace Engine.Net;

public sealed class FloatCodec : WordCodec<float>
{
    public override int Size => 1;

    public override float Read(ReadOnlySpan<int> words, NetworkRunner? runner) => Thousandths.ToFloat(words[0]);

    public override void Write(Span<int> words, float value) => words[0] = Thousandths.From(value);
}
