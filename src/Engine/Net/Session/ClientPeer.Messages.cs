namespace Engine.Net;

internal sealed partial class ClientPeer : IGatewayListener
{
    private Connection? _host;
    private Dictionary<uint, StaticRpcAttribute.Receive>? _staticCalls;
    private double _askedAt;
    private double _heardAt;
    private bool _isOver;

    /// <summary>An honest host makes some dozen in a second. Each may cost a good part of a frame.</summary>
    private Allowance _calls = new(burst: 256, perSecond: 128);

    void IGatewayListener.OnSecured(Connection connection)
    {
        (_host, _askedAt) = (connection, _clock.Now);
        var key =
            _listing.PlayerKey ?? Runner.Application.Facility<PlayerKey>().For(_listing.HostKey, _args.PlayerSecret);
        connection.Send(MessageKind.Join, [.. key, .. _args.ConnectionToken]);
    }

    void IGatewayListener.OnMessage(Connection connection, ReadOnlySpan<byte> message, bool isReliable)
    {
        _heardAt = _clock.Now;
        var body = message[1..];
        int? number = body.Length == sizeof(int) ? BitConverter.ToInt32(body) : null;
        switch ((MessageKind)message[0])
        {
            case MessageKind.Snapshot
            or MessageKind.SnapshotPiece when !connection.IsAdmitted || _inbox.TryAdd(message, _takenTick, _clock.Now):
                break;
            case MessageKind.Welcome when !connection.IsAdmitted && Welcome.Read(body) is { } welcome:
                connection.IsAdmitted = true;
                _clock.Start(welcome.Tick, _clock.Now - _askedAt);
                (_takenTick, Runner.Tick) = (welcome.Tick, _clock.DueTick - 1);
                Runner.Begin(welcome.Player, welcome.Scene, welcome.Players);
                break;
            case MessageKind.Data when connection.IsAdmitted && isReliable:
                Runner.TellData(PlayerRef.None, body);
                break;
            case MessageKind.PlayerJoined when connection.IsAdmitted && number is { } joined:
                Runner.AddPlayer(new PlayerRef(joined));
                break;
            case MessageKind.PlayerLeft when number is { } left:
                Runner.RemovePlayer(new PlayerRef(left));
                break;
            case MessageKind.Farewell
                when (ShutdownReason?)number is { } reason and not ShutdownReason.Ok && Enum.IsDefined(reason):
                Lose(reason);
                break;
            default:
                connection.Report(Offence.Malformed);
                break;
        }
    }

    void IGatewayListener.OnClosed(Connection? connection, bool isFalseHost) =>
        Lose(isFalseHost ? ShutdownReason.HostNotTrusted : ShutdownReason.ConnectionTimeout);

    private void Lose(ShutdownReason reason)
    {
        if (!IsConnected)
        {
            Runner.Tell(
                (_listing.Address, reason),
                static (listener, runner, failure) => listener.OnConnectFailed(runner, failure.Address, failure.reason)
            );
            Runner.End(reason);
            return;
        }

        Runner.Schedule.RestorePoses();
        while (_inbox.Count > 0)
        {
            TakeSnapshot();
        }

        Dispose();
        Runner.Tell(0, static (listener, runner, _) => listener.OnDisconnectedFromServer(runner));
    }

    private void ReceiveCall(RemoteCall call, ReadOnlySpan<int> words)
    {
        if (!_calls.TrySpend(1, _gateway.Now))
        {
            _host!.Report(Offence.Flooding);
            return;
        }

        var arguments = new RpcReader(words, Runner);
        var target = Runner.FindObject(call.Object);
        try
        {
            // An object that could not be made here has been complained of already.
            var isUnderstood = call.Object.IsValid
                ? target is null || target.BehaviourAt(call.Behaviour)?.Receive(call.Method, ref arguments) == true
                : TryReceiveStatic(call.Method, ref arguments);
            if (!isUnderstood)
            {
                _host!.Report(Offence.Malformed);
            }
        }
        catch (MalformedCallException)
        {
            _host!.Report(Offence.Malformed);
        }
        catch (Exception exception)
        {
            Runner.Application.Log.Exception(exception, target);
        }
    }

    private bool TryReceiveStatic(uint method, ref RpcReader arguments)
    {
        var receive = (_staticCalls ??= StaticRpcAttribute.FindAll()).GetValueOrDefault(method);
        receive?.Invoke(ref arguments);
        return receive is not null;
    }
}
