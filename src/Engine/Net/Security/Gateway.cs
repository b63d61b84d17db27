/*
 * Turns the transport's raw events into calls on the listener, for a host or a client. Poll drives
 * it all: an opened connection is entered in the list, its first packet goes to the handshake, and
 * later ones are metered, opened and handed on. Whether a connection has a cipher decides which
 * path a packet takes and whether Send does anything. Handshake failures, floods on the reliable
 * stream, too many forgeries and timeouts all end in Close, which tells the listener.
 */
using Engine.Diagnostics;

namespace Engine.Net;

/// <summary>
/// Stands between a transport and a session: makes the handshakes, seals and opens packets, and sees to it that
/// nobody outside can cost more than a bounded share of time and memory.
/// </summary>
internal sealed class Gateway : IDisposable
{
    private const int MostEventsPerFrame = 8192;
    private const double SecondsToJoin = 20;

    private readonly Application _application;
    private readonly ITransport _transport;
    private readonly IGatewayListener _listener;
    /// <summary>
    /// Set on a host only, as the handshake below is on a client only; a null here is how the code
    /// tells that it is a client.
    /// </summary>
    private readonly HostIdentity? _identity;
    private readonly Handshake? _handshake;
    private readonly List<Connection> _connections = [];
    private readonly Newcomers _newcomers = new();
    private readonly byte[] _sealed = new byte[ITransport.MostReliableBytes];
    /// <summary>
    /// Shared by all connections. The listener gets a slice of it, which the next opened packet
    /// overwrites, so it must copy what it wants to keep.
    /// </summary>
    private readonly byte[] _opened = new byte[ITransport.MostReliableBytes];
    private bool _hasTurnedAway;
    private bool _isDisposed;

    /// <summary>A host's.</summary>
    public Gateway(Application application, ITransport transport, IGatewayListener listener, HostIdentity identity) =>
        (_application, _transport, _listener, _identity, HostKey) = (
            application,
            transport,
            listener,
            identity,
            identity.PublicKey
        );

    /// <summary>A client's, which talks only to the holder of <paramref name="expectedHost"/>.</summary>
    public Gateway(Application application, ITransport transport, IGatewayListener listener, byte[] expectedHost) =>
        (_application, _transport, _listener, _handshake, HostKey) = (
            application,
            transport,
            listener,
            new Handshake(),
            expectedHost
        );

    public byte[] HostKey { get; }

    public double Now => _application.Clock.UnscaledTime;

    public EngineLog Log => _application.Log;

    public void Poll()
    {
        // Listeners are called from inside this loop and may dispose the gateway, hence the check
        // before each event. Events beyond the limit are left for the next call.
        for (
            var left = MostEventsPerFrame;
            left > 0 && !_isDisposed && _transport.TryReceive(out var happening);
            left--
        )
        {
            var connection = Find(happening.Connection);
            switch (happening.Kind)
            {
                case TransportEventKind.Connected:
                    Open(happening);
                    break;
                case TransportEventKind.Received when connection is not null:
                    Receive(connection, happening.Packet.Span);
                    break;
                // A client is told even without a connection, since its attempt may have failed
                // before one opened. A host ignores the end of those it turned away or has already
                // closed.
                case TransportEventKind.Disconnected when connection is not null || _identity is null:
                    Close(connection);
                    break;
            }
        }

        // Runs backwards because Close removes the entry, which shifts only those already visited.
        for (var index = _connections.Count - 1; index >= 0 && !_isDisposed; index--)
        {
            var connection = _connections[index];
            // While ClosesAt is null the first comparison is false, so only the time to join
            // counts.
            if (Now >= connection.ClosesAt || (!connection.IsAdmitted && Now - connection.OpenedAt > SecondsToJoin))
            {
                Close(connection);
            }
        }
    }

    public void Send(Connection connection, ReadOnlySpan<byte> message, bool isReliable)
    {
        if (connection.Cipher is { } cipher)
        {
            _transport.Send(connection.Number, cipher.Seal(message, isReliable, _sealed), isReliable);
        }
    }

    public void Flush() => _transport.Flush();

    public void Dispose()
    {
        // Comes first, so that a Poll still under way stops before it touches the disposed
        // transport.
        _isDisposed = true;
        _connections.ForEach(DropKeys);
        _transport.Dispose();
        _identity?.Dispose();
        _handshake?.Dispose();
    }

    private static void DropKeys(Connection connection)
    {
        connection.Cipher?.Dispose();
        connection.Cipher = null;
    }

    private Connection? Find(int number)
    {
        foreach (var connection in _connections)
        {
            if (connection.Number == number)
            {
                return connection;
            }
        }

        return null;
    }

    private void Open(in TransportEvent happening)
    {
        // Counted by address without the port, so peers behind one address share an allowance.
        if (!_newcomers.TryAdmit(happening.Address.Address, Now))
        {
            _transport.Disconnect(happening.Connection);
            if (!_hasTurnedAway)
            {
                _hasTurnedAway = true;
                Log.Warning(
                    $"Too many connect at once; {happening.Address} is turned away. Further ones are not logged."
                );
            }

            return;
        }

        // A client sends a small packet each tick, which pile up while the host loads; a host may have a level to tell of.
        var allowance = _identity is null
            ? new Allowance(burst: 4096, perSecond: 4096)
            : new Allowance(burst: 1024, perSecond: 240);
        _connections.Add(new Connection(this, happening.Connection, happening.Address, allowance));
        if (_handshake is not null)
        {
            _transport.Send(happening.Connection, _handshake.Greeting, isReliable: true);
        }
    }

    private void Receive(Connection connection, ReadOnlySpan<byte> packet)
    {
        if (connection.Cipher is not { } cipher)
        {
            Secure(connection, packet);
            return;
        }

        var isReliable = PacketCipher.ClaimsToBeReliable(packet);
        // Paid before decryption, so that a flood is cheap to drop. A packet of 600 bytes costs 1
        // + 600 / 256 = 3, so a client can keep up 80 of these a second once its burst is spent.
        if (!connection.TryAfford(Math.Min(packet.Length, ITransport.MostReliableBytes), isReliable))
        {
            connection.Report(Offence.Flooding);

            // Nothing that follows a gap in that stream could ever be opened.
            if (isReliable)
            {
                Close(connection);
            }

            return;
        }

        // Null means that the packet was opened; its text is shorter than the packet by the
        // cipher's overhead.
        if (cipher.Open(packet, _opened) is not { } offence)
        {
            _listener.OnMessage(connection, _opened.AsSpan(0, packet.Length - PacketCipher.Overhead), isReliable);
            return;
        }

        connection.Report(offence);
        // Only forgeries use up this allowance; after other offences the packet is dropped and the
        // connection stays.
        if (offence == Offence.Forged && !connection.TryAffordForgery())
        {
            Close(connection);
        }
    }

    /// <summary>The first packet is the handshake, and nobody gets a second try.</summary>
    private void Secure(Connection connection, ReadOnlySpan<byte> packet)
    {
        if (_identity is not null && Handshake.Answer(packet, _identity) is var (answer, hostCipher))
        {
            connection.Cipher = hostCipher;
            // Goes out unsealed, past Send, because the client can derive its keys only from this
            // answer. It must precede OnSecured, where the listener may already send sealed
            // messages.
            _transport.Send(connection.Number, answer, isReliable: true);
        }
        else if (_handshake?.Accept(packet, HostKey) is { } clientCipher)
        {
            connection.Cipher = clientCipher;
        }
        else
        {
            connection.Report(_identity is null ? Offence.Forged : Offence.Malformed);
            Close(connection, isFalseHost: _identity is null);
            return;
        }

        _listener.OnSecured(connection);
    }

    private void Close(Connection? connection, bool isFalseHost = false)
    {
        if (connection is not null)
        {
            // The entry and its keys go before the listener hears of it, so a Send to this
            // connection from OnClosed does nothing.
            _connections.Remove(connection);
            _transport.Disconnect(connection.Number);
            DropKeys(connection);
        }

        _listener.OnClosed(connection, isFalseHost);
    }
}
