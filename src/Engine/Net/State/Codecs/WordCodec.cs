namespace Engine.Net;

/// <summary>Turns values into 32-bit words and back. Equal values give equal words; zeros read as the default.</summary>
public abstract class WordCodec<T>
{
    /// <summary>Words that one value fills.</summary>
    public abstract int Size { get; }

    /// <summary>Reads from the start of <paramref name="words"/>; the runner resolves references.</summary>
    public abstract T Read(ReadOnlySpan<int> words, NetworkRunner? runner);

    public abstract void Write(Span<int> words, T value);
}
