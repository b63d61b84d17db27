namespace Engine.Net;

/// <summary>Hears what comes through a <see cref="Gateway"/>.</summary>
internal interface IGatewayListener
{
    /// <summary>The handshake is done.</summary>
    void OnSecured(Connection connection);

    /// <summary>A message that truly comes from that peer, and is not empty. It may still be nonsense.</summary>
    void OnMessage(Connection connection, ReadOnlySpan<byte> message, bool isReliable);

    /// <summary>A connection has ended; null if it never came about.</summary>
    void OnClosed(Connection? connection, bool isFalseHost);
}
