using System.Net;
using Engine;
using Engine.Net;
using Engine.Scenes;
using Engine.Time;
using Legacy.Schema;

namespace Legacy.Network;

/// <summary>
/// An application's part in a match of the older kind: one server, and clients that talk to it alone. What a client
/// says is checked by the rules that bound it when it spoke, and dropped if it broke them.
/// </summary>
public sealed partial class Session : IDisposable
{
    /// <summary>The server's number among the peers; clients count from 1.</summary>
    public const int Server = 0;

    private const int Nobody = -1;
    private const int KindBits = 4;

    private readonly List<Guest> _guests = [];
    private readonly Stack<IDisposable> _steps = [];
    private readonly byte[] _packet = new byte[ITransport.MostReliableBytes];
    private GlobalListener[] _listeners = [];
    private ITransport? _transport;
    private int _serverConnection;
    private int _lastPeer;

    public static Session Current => Application.Current.Facility<Session>();

    public bool IsRunning => _transport is not null;

    public bool IsServer => Peer == Server;

    /// <summary>This peer's number, or -1 until the server has let it in.</summary>
    public int Peer { get; private set; } = Nobody;

    /// <summary>Packets of others that were dropped because they broke a rule or made no sense.</summary>
    public int Refused { get; private set; }

    /// <summary>Opens a match; port 0 takes a free one.</summary>
    public IPEndPoint StartServer(INetwork network, int port = 0)
    {
        Start(network.Listen(port), Server);
        return _transport!.LocalAddress;
    }

    public void StartClient(INetwork network, IPEndPoint server) => Start(network.Connect(server), Nobody);

    /// <summary>Leaves the match, or ends it for all if this peer is its server.</summary>
    public void Shutdown()
    {
        if (_transport is null)
        {
            return;
        }

        Application.Current.Ticks.PhysicsStep -= Simulate;
        while (_steps.TryPop(out var step))
        {
            step.Dispose();
        }

        ForgetEntities();
        _nextScene = null;
        _transport.Dispose();
        _transport = null;
        Peer = Nobody;
        _guests.Clear();
        Tell(static listener => listener.SessionEnded());
        LegacyNetNetworkInternal_User.EnvironmentReset();
    }

    public void Dispose() => Shutdown();

    /// <summary>
    /// On the server: from now on a client's events may say that this player sent them. False if it has gone meanwhile.
    /// </summary>
    public bool TryIdentify(int peer, string player)
    {
        if (_guests.Find(guest => guest.Peer == peer) is not { } known)
        {
            return false;
        }

        known.Player = player;
        return true;
    }

    /// <summary>On the server: sends a client away. Whatever it should know has to be on its way by then.</summary>
    public void Dismiss(int peer)
    {
        if (IsServer && _guests.Find(guest => guest.Peer == peer) is { } guest)
        {
            _transport!.Disconnect(guest.Connection);
            Lose(guest);
        }
    }

    internal void Add(GlobalListener listener) => _listeners = [.. _listeners, listener];

    internal void Remove(GlobalListener listener) => _listeners = [.. _listeners.Where(other => other != listener)];

    private void Start(ITransport transport, int peer)
    {
        Shutdown();
        LegacyNetNetworkInternal_User.EnvironmentSetup();
        (_transport, Peer) = (transport, peer);
        var application = Application.Current;
        _steps.Push(application.Loop.On(FramePhase.Continuations, Receive));
        _steps.Push(application.Loop.On(FramePhase.NetworkRender, ShowStates));
        _steps.Push(application.Loop.On(FramePhase.EndOfFrame, SendAll));
        application.Ticks.PhysicsStep += Simulate;
        Tell(static listener => listener.SessionStarted());
    }

    private void Receive()
    {
        while (_departed.TryDequeue(out var state))
        {
            state.Dispose();
        }

        // What follows the news of a scene is about what stands in it.
        while (IsInScene() && _transport is { } transport && transport.TryReceive(out var happening))
        {
            switch (happening.Kind)
            {
                case TransportEventKind.Connected when !IsServer:
                    _serverConnection = happening.Connection;
                    var hello = Begin(Message.Hello);
                    hello.WriteBytes(Factory.Current.Hash.ToByteArray());
                    Post(_serverConnection, hello.Finish());
                    break;
                case TransportEventKind.Disconnected when !IsServer:
                    Application.Current.Log.Info("The server of the match is gone.");
                    if (Peer != Nobody)
                    {
                        Tell(static listener => listener.Disconnected(Server));
                    }

                    Shutdown();
                    break;
                case TransportEventKind.Disconnected when GuestAt(happening.Connection) is { } guest:
                    Lose(guest);
                    break;
                case TransportEventKind.Received:
                    Take(happening.Connection, happening.Packet.Span);
                    break;
            }
        }
    }

    private void Take(int connection, ReadOnlySpan<byte> packet)
    {
        var reader = new BitReader(packet);
        var kind = (Message)reader.Read(KindBits);
        var fault =
            !IsServer ? TakeFromServer(kind, ref reader)
            : GuestAt(connection) is { } guest ? TakeFrom(guest, kind, ref reader)
            : LetIn(connection, kind, ref reader);
        if (fault is not null)
        {
            Refuse(GuestAt(connection), $"{kind}: {fault}");
        }
    }

    private string? TakeFrom(Guest guest, Message kind, ref BitReader reader) =>
        kind switch
        {
            Message.Event => TakeEvent(guest, ref reader),
            Message.Command => TakeCommand(guest, ref reader),
            _ => "not a client's to say",
        };

    private string? TakeFromServer(Message kind, ref BitReader reader)
    {
        switch (kind)
        {
            case Message.Welcome:
                Peer = reader.ReadCount(int.MaxValue);
                Tell(static listener => listener.Connected(Server));
                return null;
            case Message.Scene:
                Approach(LegacyNetScenes_Internal.GetSceneName(reader.ReadCount(int.MaxValue)));
                return null;
            case Message.Attach:
                return TakeEntity(ref reader);
            case Message.Event:
                return TakeEvent(null, ref reader);
        }

        // What follows is about an entity, of which this peer may lack the template.
        if (Find(reader.ReadCount(Entity.LastNumber)) is not { } entity)
        {
            return "no such entity";
        }

        switch (kind)
        {
            case Message.Detach:
                Detach(entity);
                return null;
            case Message.Control:
                ChangeController(entity, reader.ReadCount(int.MaxValue));
                return null;
            case Message.State:
                StateFeed.Read(ref reader, entity.State);
                entity.BlendOver(SecondsBetweenStates);
                return reader.IsSpoiled ? "cut short" : null;
            case Message.Result:
                return TakeResult(entity, ref reader);
            default:
                return "not a server's to say";
        }
    }

    /// <summary>A client whose schema is another would misread everything, so it has to stay outside.</summary>
    private string? LetIn(int connection, Message kind, ref BitReader reader)
    {
        Span<byte> hash = stackalloc byte[16];
        reader.ReadBytes(hash);
        if (kind != Message.Hello || reader.IsSpoiled || new Guid(hash) != Factory.Current.Hash)
        {
            _transport!.Disconnect(connection);
            return "another network schema";
        }

        var guest = new Guest(++_lastPeer, connection);
        _guests.Add(guest);
        var welcome = Begin(Message.Welcome);
        welcome.WriteCount((uint)guest.Peer);
        Post(connection, welcome.Finish());
        if (_scene is { } scene)
        {
            SendScene(guest, scene);
        }

        foreach (var entity in _attached)
        {
            SendEntity(guest, entity);
        }

        Tell(listener => listener.Connected(guest.Peer));
        return null;
    }

    private void Lose(Guest guest)
    {
        _guests.Remove(guest);
        foreach (var entity in _attached.Where(entity => entity.Controller == guest.Peer))
        {
            SetController(entity, Server);
        }

        Tell(listener => listener.Disconnected(guest.Peer));
    }

    private void Refuse(Guest? guest, string why)
    {
        Refused++;
        if (guest is null or { WasRefused: false })
        {
            Application.Current.Log.Warning(
                $"Dropped what {(guest is null ? "a peer" : $"peer {guest.Peer}")} sent: {why}."
            );
        }

        if (guest is not null)
        {
            guest.WasRefused = true;
        }
    }

    private Guest? GuestAt(int connection) => _guests.Find(guest => guest.Connection == connection);

    private BitWriter Begin(Message kind)
    {
        var writer = new BitWriter(_packet);
        writer.Write((uint)kind, KindBits);
        return writer;
    }

    private void Post(int connection, ReadOnlySpan<byte> packet, bool isReliable = true) =>
        _transport?.Send(connection, packet, isReliable || packet.Length > ITransport.MostUnreliableBytes);

    private void SendAll()
    {
        if (IsServer)
        {
            SendStates();
        }

        _transport?.Flush();
    }

    /// <summary>Those that are added meanwhile hear of the next thing.</summary>
    private void Tell(Action<GlobalListener> what)
    {
        foreach (var listener in _listeners)
        {
            Guarded(listener, what);
        }
    }

    private static void Tell(Entity entity, Action<EntityListener> what)
    {
        foreach (var listener in entity.Listeners)
        {
            Guarded(listener, what);
        }
    }

    private static void Guarded<T>(T listener, Action<T> what)
        where T : Component
    {
        try
        {
            what(listener);
        }
        catch (Exception exception)
        {
            Application.Current.Log.Exception(exception, listener);
        }
    }
}
