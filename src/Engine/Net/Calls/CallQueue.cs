/*
 * Holds calls in one list and their arguments end to end in another. A call stores only its
 * length, so its arguments are found by adding up the lengths before it, and both lists must
 * change together. Calls are added at the back and forgotten from the front, which needs them in
 * rising order of tick.
 */
using System.Runtime.InteropServices;

namespace Engine.Net;

/// <summary>Remote calls with their ticks and arguments, in the order in which they were made.</summary>
internal sealed class CallQueue
{
    private const int MostWords = 16 * 1024;
    private const int WordsPerCall = 5;

    private readonly List<(int Tick, RemoteCall Call, int Length)> _calls = [];
    private readonly List<int> _arguments = [];

    public delegate void Receiver(RemoteCall call, ReadOnlySpan<int> arguments);

    /// <summary>False if the queue is full.</summary>
    public bool TryAdd(int tick, RemoteCall call, ReadOnlySpan<int> arguments)
    {
        // The new call's own five words are not counted yet: without arguments the 3277th still
        // fits at 16,380, and the next is refused at 16,385.
        if (_calls.Count * WordsPerCall + _arguments.Count + arguments.Length > MostWords)
        {
            return false;
        }

        _calls.Add((tick, call, arguments.Length));
        _arguments.AddRange(arguments);
        return true;
    }

    public void ForgetUpTo(int tick)
    {
        var (calls, words) = (0, 0);
        // Stops at the first later tick: of ticks 5, 5 and 7, forgetting up to 6 drops two calls
        // and their words.
        for (; calls < _calls.Count && _calls[calls].Tick <= tick; calls++)
        {
            words += _calls[calls].Length;
        }

        _calls.RemoveRange(0, calls);
        _arguments.RemoveRange(0, words);
    }

    public void Deliver(Receiver receiver)
    {
        var start = 0;
        foreach (var (_, call, length) in _calls)
        {
            // The span looks into the list's own memory, so a receiver must not keep it, nor add
            // calls here meanwhile.
            receiver(call, CollectionsMarshal.AsSpan(_arguments).Slice(start, length));
            start += length;
        }
    }

    public void Write(ref BitWriter bits, int snapshotTick)
    {
        bits.WriteCount((uint)_calls.Count);
        var start = 0;
        foreach (var (tick, call, length) in _calls)
        {
            // Sent as the distance back, 3 for tick 97 in snapshot 100, so no call may be later
            // than the snapshot.
            bits.WriteCount((uint)(snapshotTick - tick));
            bits.WriteCount(call.Object.Raw);
            bits.WriteCount((uint)call.Behaviour);
            bits.Write(call.Method, 32);
            bits.WriteCount((uint)length);
            WordDelta.Write(
                ref bits,
                CollectionsMarshal.AsSpan(_arguments).Slice(start, length),
                WordDelta.Zeros(length)
            );
            start += length;
        }
    }

    /// <summary>Replaces the content with what was written; false if that makes no sense.</summary>
    public bool TryRead(ref BitReader bits, int snapshotTick)
    {
        _calls.Clear();
        _arguments.Clear();
        Span<int> buffer = stackalloc int[RemoteCall.MostArgumentWords];
        for (var left = bits.ReadCount(MostWords); left > 0 && !bits.IsSpoiled; left--)
        {
            var tick = snapshotTick - bits.ReadCount(snapshotTick);
            var call = new RemoteCall(
                new NetworkId((uint)bits.ReadCount(int.MaxValue)),
                bits.ReadCount(ushort.MaxValue),
                bits.Read(32)
            );
            var arguments = buffer[..bits.ReadCount(buffer.Length)];
            // The words were written against zeros, and the buffer still holds the previous
            // call's.
            arguments.Clear();
            WordDelta.Read(ref bits, arguments);
            if (!TryAdd(tick, call, arguments))
            {
                return false;
            }
        }

        // After a false, the calls read so far remain in the queue.
        return !bits.IsSpoiled;
    }
}
