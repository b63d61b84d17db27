using System.Runtime.InteropServices;
using System.Text;

namespace Engine.Net;

/// <summary>Collects the arguments of a remote call for generated code.</summary>
public readonly struct RpcWriter
{
    private readonly NetworkRunner _runner;
    private readonly RemoteCall _call;

    internal RpcWriter(NetworkRunner runner, RemoteCall call)
    {
        (_runner, _call) = (runner, call);
        runner.CallArguments.Clear();
    }

    /// <summary>Begins a static call; false while ticks are repeated.</summary>
    public static bool TryBeginStatic(NetworkRunner runner, uint method, out RpcWriter call)
    {
        call = new RpcWriter(runner, new RemoteCall(NetworkId.None, 0, method));
        return !runner.IsResimulation;
    }

    public void Write<T>(WordCodec<T> codec, T value) => codec.Write(Reserve(codec.Size), value);

    public void Write(string? text)
    {
        var length = Encoding.UTF8.GetByteCount(text.AsSpan());
        var words = Reserve(1 + (length + 3) / 4);
        words[0] = length;
        Encoding.UTF8.GetBytes(text, MemoryMarshal.AsBytes(words[1..]));
    }

    /// <summary>Sends to every client; the caller runs the body here.</summary>
    public bool SendToAll()
    {
        _runner.SendCall(_call, null);
        return true;
    }

    /// <summary>Sends to one player; true if that is this peer's own, and the caller has to run the body.</summary>
    public bool SendTo(PlayerRef player)
    {
        _runner.SendCall(_call, player);
        return player.IsValid && player == _runner.LocalPlayer;
    }

    private Span<int> Reserve(int count)
    {
        var words = _runner.CallArguments;
        if (words.Count + count > RemoteCall.MostArgumentWords)
        {
            throw new ArgumentException(
                $"The arguments of a remote call may fill {RemoteCall.MostArgumentWords * 4} bytes; it was not made."
            );
        }

        CollectionsMarshal.SetCount(words, words.Count + count);
        var reserved = CollectionsMarshal.AsSpan(words)[^count..];
        reserved.Clear();
        return reserved;
    }
}
