using System.Runtime.InteropServices;

namespace Engine.Net;

internal sealed partial class AuthorityPeer : IGatewayListener
{
    private const int MostKnownPlayers = 65536;
    private const double SecondsToSayFarewell = 1;

    private readonly List<Guest> _guests = [];
    private readonly List<Connection> _leaving = [];
    private readonly Dictionary<Guid, PlayerRef> _knownPlayers = [];
    private int _lastPlayer;
    private bool _isClosing;

    public override bool IsConnected => _guests.Count > 0;

    public override bool IsClosed => _guests.Count == 0 && _leaving.Count == 0;

    public PlayerRef NewPlayer() => new(++_lastPlayer);

    public override NetworkInput? InputOf(PlayerRef player) =>
        Find(player)?.Inputs.Find(Runner.Tick) ?? base.InputOf(player);

    public override Connection? ConnectionOf(PlayerRef player) => Find(player)?.Connection;

    public override double RoundTripOf(PlayerRef player) => Find(player)?.RoundTrip ?? 0;

    public override double SilenceOf(PlayerRef player) => Find(player)?.Silence ?? 0;

    public void SendCall(RemoteCall call, ReadOnlySpan<int> arguments, PlayerRef? target)
    {
        foreach (var guest in _guests)
        {
            // What all are told while one of them is still loading is no concern of that one.
            var isMeant = target is null ? guest.HasBeenReady : target == guest.Player;
            if (isMeant && !guest.IsLeaving && !guest.Calls.TryAdd(ComingTick, call, arguments))
            {
                Runner.Application.Log.Warning(
                    $"{guest.Player} is too far behind with remote calls and is disconnected.",
                    Runner
                );
                guest.Dismiss(ShutdownReason.ConnectionTimeout, ComingTick, _gateway!.Now);
            }
        }
    }

    public void SendData(ReadOnlySpan<byte> data)
    {
        foreach (var guest in _guests)
        {
            guest.Connection.Send(MessageKind.Data, data);
        }
    }

    public void Dismiss(PlayerRef player, ShutdownReason reason) =>
        Find(player)?.Dismiss(reason, ComingTick, _gateway!.Now);

    public override void Close()
    {
        _isClosing = true;
        _guests.ForEach(guest => Dismiss(guest.Player, ShutdownReason.GameClosed));
    }

    void IGatewayListener.OnSecured(Connection connection) { }

    void IGatewayListener.OnMessage(Connection connection, ReadOnlySpan<byte> message, bool isReliable)
    {
        var guest = Find(connection);
        var body = message[1..];
        switch ((MessageKind)message[0])
        {
            case MessageKind.Input when guest is not null && guest.TryTakeInput(body, Runner.Tick):
                break;
            case MessageKind.Data when guest is not null && isReliable:
                Runner.TellData(guest.Player, body);
                break;
            case MessageKind.Join
                when !connection.IsAdmitted
                    && connection.ClosesAt is null
                    && body.Length is >= PlayerKey.Bytes and <= PlayerKey.Bytes + PlayerKey.MostTokenBytes:
                Receive(connection, MemoryMarshal.Read<Guid>(body), body[PlayerKey.Bytes..].ToArray());
                break;
            case var _ when connection.ClosesAt is null:
                connection.Report(Offence.Malformed);
                break;
        }
    }

    void IGatewayListener.OnClosed(Connection? connection, bool isFalseHost)
    {
        _leaving.Remove(connection!);
        if (Find(connection!) is { } guest)
        {
            Remove(guest);
        }
    }

    private void Receive(Connection connection, Guid key, byte[] token)
    {
        // One who comes back may find the own seat taken by a connection that has died unnoticed.
        var formerSelf = _knownPlayers.TryGetValue(key, out var player) ? Find(player) : null;
        if (ObjectionTo(connection, key, token, player.IsValid, formerSelf is not null) is { } objection)
        {
            SayFarewell(connection, objection);
            return;
        }

        if (formerSelf is not null)
        {
            SayFarewell(formerSelf.Connection, ShutdownReason.DisconnectedByHost);
            Remove(formerSelf);
        }

        player = _knownPlayers[key] = player.IsValid ? player : NewPlayer();
        _guests.ForEach(other => other.Connection.Send(MessageKind.PlayerJoined, player.Raw));
        _guests.Add(new Guest(connection, player, Runner.Tick));
        connection.IsAdmitted = true;
        connection.Send(
            MessageKind.Welcome,
            new Welcome(player, Runner.Tick, Runner.CurrentScene, [.. Runner.ActivePlayers, player]).ToBytes()
        );
        Runner.AddPlayer(player);
    }

    private ShutdownReason? ObjectionTo(Connection connection, Guid key, byte[] token, bool isKnown, bool hasSeat)
    {
        if (_isClosing)
        {
            return ShutdownReason.GameClosed;
        }

        if (_args.ExpectedPlayers?.Contains(key) == false)
        {
            return ShutdownReason.ConnectionRefused;
        }

        var isFull = Runner.ActivePlayers.Length >= Math.Min(_args.PlayerCount, Welcome.MostPlayers);
        if ((isFull && !hasSeat) || (!isKnown && _knownPlayers.Count >= MostKnownPlayers))
        {
            return ShutdownReason.GameIsFull;
        }

        var request = new ConnectRequest(connection.Address);
        Runner.Tell(
            (request, token),
            static (listener, runner, asked) => listener.OnConnectRequest(runner, asked.request, asked.token)
        );
        return request.IsAccepted ? null : ShutdownReason.ConnectionRefused;
    }

    private void SeeOffLeavers()
    {
        for (var index = _guests.Count - 1; index >= 0; index--)
        {
            var guest = _guests[index];
            if (guest.ReasonToLeaveAt(_gateway!.Now) is { } reason)
            {
                SayFarewell(guest.Connection, reason);
                Remove(guest);
            }
        }
    }

    /// <summary>The client hangs up when it has heard; closing here at once could overtake the message.</summary>
    private void SayFarewell(Connection connection, ShutdownReason reason)
    {
        connection.Send(MessageKind.Farewell, (int)reason);
        connection.ClosesAt = _gateway!.Now + SecondsToSayFarewell;
        _leaving.Add(connection);
    }

    private void Remove(Guest guest)
    {
        _guests.Remove(guest);
        _guests.ForEach(other => other.Connection.Send(MessageKind.PlayerLeft, guest.Player.Raw));
        Runner.RemovePlayer(guest.Player);
    }

    private Guest? Find(PlayerRef player)
    {
        foreach (var guest in _guests)
        {
            if (guest.Player == player)
            {
                return guest;
            }
        }

        return null;
    }

    private Guest? Find(Connection connection)
    {
        foreach (var guest in _guests)
        {
            if (guest.Connection == connection)
            {
                return guest;
            }
        }

        return null;
    }
}
