using System.Runtime.InteropServices;
using System.Text;

namespace Engine.Net;

/// <summary>Hands the arguments of a remote call to generated code.</summary>
public ref struct RpcReader(ReadOnlySpan<int> words, NetworkRunner runner)
{
    private ReadOnlySpan<int> _words = words;

    public readonly NetworkRunner Runner => runner;

    public T Read<T>(WordCodec<T> codec) => codec.Read(Take(codec.Size), runner);

    public string ReadString()
    {
        var length = Take(1)[0];
        return Encoding.UTF8.GetString(MemoryMarshal.AsBytes(Take(((uint)length + 3L) / 4))[..length]);
    }

    private ReadOnlySpan<int> Take(long count)
    {
        if (count > _words.Length)
        {
            throw new MalformedCallException();
        }

        var taken = _words[..(int)count];
        _words = _words[(int)count..];
        return taken;
    }
}

/// <summary>A call has fewer arguments than its method.</summary>
internal sealed class MalformedCallException : Exception;
