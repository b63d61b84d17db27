using System.Buffers;
using System.Net;
using LiteNetLib;
using LiteNetLib.Layers;

namespace Engine.Net;

/// <summary>
/// A UDP socket. Its own threads keep connections alive while the game is busy loading; what they receive meanwhile
/// waits in a queue of which each connection may fill only its share.
/// </summary>
internal sealed class UdpTransport : ITransport
{
    private const int MostConnections = 64;

    /// <summary>A household's friends share an address, and one who comes back may leave a dead connection behind.</summary>
    private const int MostConnectionsOfAnAddress = 16;
    private const int MostWaitingEvents = 32 * 1024;
    private const int MostWaitingBytesEach = 512 * 1024;
    private const int BytesPerWaitingEvent = 256;
    private const int Mtu = 1232;

    private readonly NetManager _manager;
    private readonly Lock _gate = new();
    private readonly Dictionary<int, Remote> _remotes = [];
    private readonly Queue<(TransportEventKind Kind, Remote From, byte[]? Buffer, int Length)> _waiting = [];
    private byte[]? _lent;
    private int _lastConnection;

    // The library would write a line to the console for each bad packet, as fast as a stranger can send them.
    static UdpTransport() => NetDebug.Logger = new Silence();

    /// <param name="password">What clients have to name; null accepts none.</param>
    public UdpTransport(int port, string? password)
    {
        var events = new EventBasedNetListener();
        _manager = new NetManager(events, password is null ? null : new StrangerFilter())
        {
            AutoRecycle = true,
            UnsyncedEvents = true,
            MtuOverride = Mtu,
            MaxFragmentsCount = ITransport.MostReliableBytes / ITransport.MostUnreliableBytes + 1,
            DisconnectTimeout = 10_000,
        };
        events.ConnectionRequestEvent += request => Answer(request, password);
        events.PeerConnectedEvent += peer => Report(TransportEventKind.Connected, peer);
        events.PeerDisconnectedEvent += (peer, _) => Report(TransportEventKind.Disconnected, peer);
        events.NetworkReceiveEvent += (peer, reader, _, method) => Keep(peer, reader.GetRemainingBytesSpan(), method);
        if (!_manager.Start(port))
        {
            throw new IOException($"UDP port {port} cannot be opened; another program may be using it.");
        }
    }

    public IPEndPoint LocalAddress => new(IPAddress.Any, _manager.LocalPort);

    public void Connect(IPEndPoint host, string password) => _manager.Connect(host, password);

    public void Send(int connection, ReadOnlySpan<byte> packet, bool isReliable) =>
        Find(connection)?.Send(packet, isReliable ? DeliveryMethod.ReliableOrdered : DeliveryMethod.Unreliable);

    public void Flush() => _manager.TriggerUpdate();

    public void Disconnect(int connection) => Find(connection)?.Disconnect();

    public bool TryReceive(out TransportEvent happening)
    {
        if (_lent is not null)
        {
            ArrayPool<byte>.Shared.Return(_lent);
        }

        lock (_gate)
        {
            var hasNext = _waiting.TryDequeue(out var next);
            _lent = next.Buffer;
            next.From?.WaitingBytes -= next.Length + BytesPerWaitingEvent;
            happening = hasNext
                ? new TransportEvent(next.Kind, next.From!.Connection, next.From.Peer, _lent.AsMemory(0, next.Length))
                : default;
            return hasNext;
        }
    }

    public void Dispose() => _manager.Stop();

    private NetPeer? Find(int connection)
    {
        lock (_gate)
        {
            return _remotes.GetValueOrDefault(connection)?.Peer;
        }
    }

    private void Answer(ConnectionRequest request, string? password)
    {
        bool hasRoom;
        lock (_gate)
        {
            hasRoom =
                _remotes.Count < MostConnections
                && _remotes.Values.Count(remote => remote.Peer.Address.Equals(request.RemoteEndPoint.Address))
                    < MostConnectionsOfAnAddress
                && _waiting.Count < MostWaitingEvents;
        }

        if (hasRoom && password is not null && request.Data.TryGetString(out var named) && named == password)
        {
            request.Accept();
        }
        else
        {
            request.RejectForce();
        }
    }

    private void Report(TransportEventKind kind, NetPeer peer)
    {
        lock (_gate)
        {
            var remote = (Remote)(peer.Tag ??= new Remote(++_lastConnection, peer));
            if (kind == TransportEventKind.Connected)
            {
                _remotes[remote.Connection] = remote;
            }
            else
            {
                _remotes.Remove(remote.Connection);
            }

            remote.WaitingBytes += BytesPerWaitingEvent;
            _waiting.Enqueue((kind, remote, null, 0));
        }
    }

    private void Keep(NetPeer peer, ReadOnlySpan<byte> packet, DeliveryMethod method)
    {
        // What may be lost gets half of the share, so that there is room left for what may not.
        var isReliable = method != DeliveryMethod.Unreliable;
        lock (_gate)
        {
            if (peer.Tag is Remote remote && remote.WaitingBytes < MostWaitingBytesEach / (isReliable ? 1 : 2))
            {
                var buffer = ArrayPool<byte>.Shared.Rent(packet.Length);
                packet.CopyTo(buffer);
                remote.WaitingBytes += packet.Length + BytesPerWaitingEvent;
                _waiting.Enqueue((TransportEventKind.Received, remote, buffer, packet.Length));
                return;
            }
        }

        if (isReliable)
        {
            peer.Disconnect();
        }
    }

    /// <summary>
    /// Drops what strangers send before the library makes anything of it, or their noise would keep the collector busy.
    /// Only asking for a connection and taking leave of one are for them, in the library's own numbers.
    /// </summary>
    private sealed class StrangerFilter() : PacketLayerBase(extraPacketSizeForLayer: 0)
    {
        private const int Kind = 0x1F;
        private const int ConnectRequest = 6;
        private const int Disconnect = 8;
        private const int ShutdownOk = 14;
        private const int LongestGreeting = 96;

        public override void ProcessInboundPacket(ref IPEndPoint endPoint, ref byte[] data, ref int length)
        {
            // A connected sender comes as the peer itself.
            if (
                endPoint is not NetPeer
                && (length > LongestGreeting || (data[0] & Kind) is not (ConnectRequest or Disconnect or ShutdownOk))
            )
            {
                length = 0;
            }
        }

        public override void ProcessOutBoundPacket(
            ref IPEndPoint endPoint,
            ref byte[] data,
            ref int offset,
            ref int length
        ) { }
    }

    private sealed class Silence : INetLogger
    {
        public void WriteNet(NetLogLevel level, string str, params object[] args) { }
    }

    private sealed class Remote(int connection, NetPeer peer)
    {
        public int Connection => connection;
        public NetPeer Peer => peer;
        public int WaitingBytes { get; set; }
    }
}
