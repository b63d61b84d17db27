/*
 * Stores a truth value in one word as 1 or 0; any other word reads as false.
 */
namespace Engine.Net;

public sealed class BoolCodec : WordCodec<bool>
{
    public override int Size => 1;

    public override bool Read(ReadOnlySpan<int> words, NetworkRunner? runner) => words[0] == 1;

    public override void Write(Span<int> words, bool value) => words[0] = value ? 1 : 0;
}
