/*
 * Carries packets between ends inside one process, timed by the network's clock. Send hands a
 * packet to the connection's link, and Expect queues what will happen at this end with its arrival
 * time. TryReceive gives out one event at a time, once network.Time has reached its arrival. A
 * packet is good only until the next TryReceive, which puts its buffer back for reuse.
 */
using System.Net;

namespace Engine.Net;

/// <summary>One end of connections inside the process.</summary>
internal sealed class MemoryTransport(MemoryNetwork network, IPEndPoint address, string? password = null) : ITransport
{
    // Frames are added up in single precision, and a delay of three ticks must not turn into four.
    private const double Tolerance = 1e-6;

    /// <summary>
    /// Equal arrivals come out by Order, as the queue itself keeps no order among equals.
    /// </summary>
    private readonly PriorityQueue<(TransportEvent Happening, byte[] Buffer), (double Arrival, int Order)> _coming =
        new();
    private byte[]? _lent;

    public IPEndPoint LocalAddress => address;

    /// <summary>A listener's.</summary>
    public string? Password => password;

    public Dictionary<int, MemoryLink> Links { get; } = [];

    public void Send(int connection, ReadOnlySpan<byte> packet, bool isReliable)
    {
        ArgumentOutOfRangeException.ThrowIfGreaterThan(
            packet.Length,
            isReliable ? ITransport.MostReliableBytes : ITransport.MostUnreliableBytes
        );
        Links.GetValueOrDefault(connection)?.Send(this, packet, isReliable);
    }

    public void Flush() { }

    public void Disconnect(int connection) => Links.GetValueOrDefault(connection)?.Close();

    public void Expect(TransportEvent happening, ReadOnlySpan<byte> packet, double arrival)
    {
        // Buffers made here hold at least MostUnreliableBytes, so a spare one fits up to that
        // size; a longer packet gets a new array.
        if (packet.Length > ITransport.MostUnreliableBytes || !network.SpareBuffers.TryPop(out var buffer))
        {
            buffer = new byte[Math.Max(packet.Length, ITransport.MostUnreliableBytes)];
        }

        packet.CopyTo(buffer);
        _coming.Enqueue(
            (happening with { Packet = buffer.AsMemory(0, packet.Length) }, buffer),
            (arrival, network.NextNumber())
        );
    }

    public bool TryReceive(out TransportEvent happening)
    {
        if (_lent is not null)
        {
            network.SpareBuffers.Push(_lent);
        }

        var isDue = _coming.TryPeek(out _, out var next) && next.Arrival <= network.Time + Tolerance;
        (happening, _lent) = isDue ? _coming.Dequeue() : default;
        return isDue;
    }

    public void Dispose()
    {
        network.Listeners.Remove(address);
        // The list is a copy, so that closing a link may change Links during the loop.
        foreach (var link in Links.Values.ToList())
        {
            link.Close();
        }
    }
}
