using System.Net;

namespace Engine.Net;

public enum TransportEventKind
{
    Connected,
    Received,

    /// <summary>Also for a connection that never came about.</summary>
    Disconnected,
}

/// <summary>Something that happened on a connection; a transport never uses the number of one twice.</summary>
public readonly record struct TransportEvent(
    TransportEventKind Kind,
    int Connection,
    IPEndPoint Address,
    ReadOnlyMemory<byte> Packet = default
);
