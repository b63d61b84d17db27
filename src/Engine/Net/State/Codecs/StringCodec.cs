using System.Runtime.InteropServices;

namespace Engine.Net;

/// <summary>A text of limited length; a longer one is cut, though not through a surrogate pair.</summary>
public sealed class StringCodec(int capacity) : WordCodec<string>
{
    public override int Size => 1 + (capacity + 1) / 2;

    public override string Read(ReadOnlySpan<int> words, NetworkRunner? runner) => Reread(words, null);

    /// <summary>Gives <paramref name="known"/> again if the words still say the same, which allocates nothing.</summary>
    public string Reread(ReadOnlySpan<int> words, string? known)
    {
        var text = MemoryMarshal.Cast<int, char>(words[1..Size])[..Math.Clamp(words[0], 0, capacity)];
        return known is not null && text.SequenceEqual(known) ? known : new string(text);
    }

    public override void Write(Span<int> words, string? value)
    {
        var text = value.AsSpan();
        if (text.Length > capacity)
        {
            text = text[..(char.IsHighSurrogate(text[capacity - 1]) ? capacity - 1 : capacity)];
        }

        words[..Size].Clear();
        words[0] = text.Length;
        text.CopyTo(MemoryMarshal.Cast<int, char>(words[1..]));
    }
}
