using System.Net;

namespace Engine.Net;

public enum Direction
{
    ToHost,
    ToClient,
}

/// <summary>One machine's line to a <see cref="MemoryNetwork"/>, where a test can count, listen, forge and cut.</summary>
public sealed class MemoryLine : INetwork
{
    /// <summary>Seconds until both ends give up a line that is cut.</summary>
    public const double Timeout = 5;

    private readonly IPAddress _address;
    private readonly long[] _bytes = new long[2];
    private MemoryLink? _link;

    internal MemoryLine(MemoryNetwork network, IPAddress address) => (Network, _address) = (network, address);

    public delegate void Tap(Direction direction, ReadOnlySpan<byte> packet);

    /// <summary>Raised for every packet that is sent over it, lost or not.</summary>
    public event Tap? Carrying;

    public LinkConditions Conditions { get; set; }

    internal MemoryNetwork Network { get; }

    public long BytesSent(Direction direction) => _bytes[(int)direction];

    public ITransport Listen(int port, string password = "")
    {
        var transport = new MemoryTransport(Network, AddressWith(port), password);
        return Network.Listeners.TryAdd(transport.LocalAddress, transport)
            ? transport
            : throw new IOException($"Port {port} is taken.");
    }

    public ITransport Connect(IPEndPoint host, string password = "")
    {
        var transport = new MemoryTransport(Network, AddressWith(0));
        var listener = Network.Listeners.GetValueOrDefault(host);
        _link = new MemoryLink(this, transport, listener ?? new MemoryTransport(Network, host));
        _link.Open(isAnswered: listener?.Password == password);
        return transport;
    }

    /// <summary>Makes a packet arrive now on the line's last connection, as if the other end had sent it.</summary>
    public void Forge(Direction direction, ReadOnlySpan<byte> packet) =>
        _link!.Post(direction, TransportEventKind.Received, Network.Time, packet);

    /// <summary>Lets the line's last connection, if it has had one, fall silent without a word to either end.</summary>
    public void Cut() => _link?.Close(Timeout);

    internal void Count(Direction direction, ReadOnlySpan<byte> packet)
    {
        _bytes[(int)direction] += packet.Length;
        Carrying?.Invoke(direction, packet);
    }

    private IPEndPoint AddressWith(int port) => new(_address, port == 0 ? 1024 + Network.NextNumber() % 60_000 : port);
}
