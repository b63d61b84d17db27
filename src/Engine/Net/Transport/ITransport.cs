using System.Net;

namespace Engine.Net;

/// <summary>Carries packets between a host and its clients, and notices when the other side is gone. Trusted with nothing.</summary>
public interface ITransport : IDisposable
{
    /// <summary>Bytes in a packet that may be lost.</summary>
    const int MostUnreliableBytes = 1200;

    /// <summary>Bytes in a packet that arrives once and in order.</summary>
    const int MostReliableBytes = 16 * 1024 + 64;

    IPEndPoint LocalAddress { get; }

    void Send(int connection, ReadOnlySpan<byte> packet, bool isReliable);

    /// <summary>Puts what was sent on its way now.</summary>
    void Flush();

    void Disconnect(int connection);

    /// <summary>The next thing that has happened. Its packet is good until the next call.</summary>
    bool TryReceive(out TransportEvent happening);
}

/// <summary>Opens transports: real sockets, or a network inside the process.</summary>
public interface INetwork
{
    /// <summary>Waits for clients. Port 0 takes a free one; a port that is taken throws an <see cref="IOException"/>.</summary>
    /// <param name="password">Who does not name it gets no connection, and so takes no place and no time.</param>
    ITransport Listen(int port, string password = "");

    ITransport Connect(IPEndPoint host, string password = "");
}
