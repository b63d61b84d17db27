using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;

namespace Engine.Net;

/// <summary>Integers, enumerations, raw floats and structures, bit for bit and filled up to whole words.</summary>
public sealed class RawCodec<T> : WordCodec<T>
    where T : unmanaged
{
    public override int Size => (Unsafe.SizeOf<T>() + 3) / 4;

    public override T Read(ReadOnlySpan<int> words, NetworkRunner? runner) =>
        MemoryMarshal.Read<T>(MemoryMarshal.AsBytes(words[..Size]));

    public override void Write(Span<int> words, T value)
    {
        words = words[..Size];
        MemoryMarshal.Write(MemoryMarshal.AsBytes(words), in value);

        // What lies between and behind the fields is arbitrary, and would look like a change.
        if (StructShape<T>.UsedBits is { } used)
        {
            for (var i = 0; i < words.Length; i++)
            {
                words[i] &= used[i];
            }
        }
    }
}
