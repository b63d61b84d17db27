/*
 * Stores X and Y in one word each as rounded thousandths, so (1.5, -2) becomes 1500 and -2000, and
 * finer differences are lost.
 */
namespace Engine.Net;

public sealed class Vector2Codec : WordCodec<Vector2>
{
    public override int Size => 2;

    public override Vector2 Read(ReadOnlySpan<int> words, NetworkRunner? runner) =>
        new(Thousandths.ToFloat(words[0]), Thousandths.ToFloat(words[1]));

    public override void Write(Span<int> words, Vector2 value)
    {
        words[1] = Thousandths.From(value.Y);
        words[0] = Thousandths.From(value.X);
    }
}
