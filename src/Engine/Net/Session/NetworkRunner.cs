using Engine.Scenes;
using Engine.Time;

namespace Engine.Net;

/// <summary>
/// One peer's session. It is started once, then drives the application's ticks until it is shut down or destroyed.
/// </summary>
public sealed partial class NetworkRunner : Component
{
    private readonly HashSet<(string, Type)> _complaints = [];
    private ISessionCallbacks[] _listeners = [];
    private PlayerRef[] _players = [];
    private SessionArgs _args = null!;

    /// <summary>What it was started as; an automatic choice is replaced by its outcome.</summary>
    public GameMode Mode { get; private set; }

    /// <summary>Whether this peer is the authority.</summary>
    public bool IsServer { get; private set; }

    public bool IsClient => Mode == GameMode.Client;

    public bool IsSinglePlayer => Mode == GameMode.Single;

    /// <summary>Whether nobody else plays, though others may still join a host.</summary>
    public bool IsAlone => IsSinglePlayer || (Mode == GameMode.Host && !HasAnyConnection);

    /// <summary>Whether listeners are asked for the local player's input.</summary>
    public bool ProvidesInput { get; set; } = true;

    /// <summary>None on a server without a player, and on a client until it has joined.</summary>
    public PlayerRef LocalPlayer { get; internal set; }

    /// <summary>In the order of joining. It is replaced rather than changed, so players may leave while it is walked.</summary>
    public ReadOnlySpan<PlayerRef> ActivePlayers => _players;

    public bool HasAnyConnection => Peer is { IsConnected: true };

    public ConnectionType ConnectionType => HasAnyConnection ? ConnectionType.Direct : ConnectionType.None;

    public string SessionName => _args?.SessionName ?? "";

    public string Region => _args?.Region ?? "";

    public SceneRef CurrentScene { get; private set; }

    /// <summary>Null until it is started.</summary>
    public NetworkConfig Config => _args?.Config!;

    public NetworkTemplateTable Templates { get; } = new();

    /// <summary>Null until it is started.</summary>
    public HitboxManager Hitboxes { get; private set; } = null!;

    internal Peer? Peer { get; private set; }

    /// <summary>Whether this peer has its level and its templates.</summary>
    internal bool IsReady => !Templates.IsLoading && _args.SceneManager?.IsReady(this) != false;

    /// <summary>Add listeners before the start, or they miss the first news.</summary>
    public void AddCallbacks(ISessionCallbacks listener) => _listeners = [.. _listeners.Union([listener])];

    public void RemoveCallbacks(ISessionCallbacks listener) =>
        _listeners = Array.FindAll(_listeners, other => other != listener);

    /// <summary>Seconds to the host and back. A client knows only its own; the authority's own player has none.</summary>
    public double GetPlayerRtt(PlayerRef player) => (Peer?.RoundTripOf(player) ?? 0) * TickLoop.Seconds;

    /// <summary>For how many seconds a client has heard nothing from its host; 0 on the authority.</summary>
    public double HostSilence => (Peer?.HostSilence ?? 0) * TickLoop.Seconds;

    /// <summary>This tick's input of a player, with floats that are not finite set to 0. A client has only its own.</summary>
    public bool TryGetInput<T>(PlayerRef player, out T input)
        where T : unmanaged
    {
        if (Peer?.InputOf(player) is not { } found)
        {
            input = default;
            return false;
        }

        if (found.Mend<T>())
        {
            Peer.ConnectionOf(player)?.Report(Offence.NonFinite);
        }

        return found.TryGet(out input);
    }

    /// <summary>A player's input breaks the game's own limits. It counts as that peer's offence, of which one is logged.</summary>
    public void ReportIllegalInput(PlayerRef player) => Peer?.ConnectionOf(player)?.Report(Offence.IllegalInput);

    /// <summary>Sends up to 16 KB to the authority, once and in order. The authority itself hears of it at once.</summary>
    public void SendReliableDataToServer(ReadOnlySpan<byte> data)
    {
        ArgumentOutOfRangeException.ThrowIfGreaterThan(data.Length, Messages.MostDataBytes, nameof(data));
        if (IsServer)
        {
            TellData(LocalPlayer, data);
            return;
        }

        var connection =
            Peer?.ConnectionOf(LocalPlayer)
            ?? throw new InvalidOperationException("There is no connection to a host; nothing was sent.");
        connection.Send(MessageKind.Data, data);
    }

    /// <summary>Sends up to 16 KB from the authority to every client, once and in order. They have it from no player.</summary>
    public void SendReliableDataToClients(ReadOnlySpan<byte> data)
    {
        ArgumentOutOfRangeException.ThrowIfGreaterThan(data.Length, Messages.MostDataBytes, nameof(data));
        if (HasRightTo(nameof(SendReliableDataToClients), this))
        {
            Authority.SendData(data);
        }
    }

    /// <summary>
    /// Sends a player away once the state of this moment has arrived there; until then, a few seconds at most, the
    /// player stays active. A host's own player is only struck off the list.
    /// </summary>
    public void Disconnect(PlayerRef player)
    {
        if (!HasRightTo(nameof(Disconnect), this))
        {
            return;
        }

        if (player == LocalPlayer)
        {
            _players = Array.FindAll(_players, other => other != player);
        }

        Authority.Dismiss(player, ShutdownReason.DisconnectedByHost);
    }

    /// <summary>For the scene manager: tells the listeners.</summary>
    public void NotifySceneLoadStart() => Tell(0, static (listener, runner, _) => listener.OnSceneLoadStart(runner));

    /// <inheritdoc cref="NotifySceneLoadStart"/>
    public void NotifySceneLoadDone() => Tell(0, static (listener, runner, _) => listener.OnSceneLoadDone(runner));

    internal void AddPlayer(PlayerRef player)
    {
        if (player.IsValid && _players.Length < Welcome.MostPlayers && !_players.Contains(player))
        {
            _players = [.. _players, player];
            Tell(player, static (listener, runner, player) => listener.OnPlayerJoined(runner, player));
        }
    }

    internal void RemovePlayer(PlayerRef player)
    {
        if (_players.Contains(player))
        {
            _players = Array.FindAll(_players, other => other != player);
            Tell(player, static (listener, runner, player) => listener.OnPlayerLeft(runner, player));
        }
    }

    internal void TellData(PlayerRef sender, ReadOnlySpan<byte> data) =>
        Tell(
            (sender, Data: data.ToArray()),
            static (listener, runner, sent) => listener.OnReliableDataReceived(runner, sent.sender, sent.Data)
        );

    internal void Tell<T>(T news, Action<ISessionCallbacks, NetworkRunner, T> tell)
    {
        foreach (var listener in _listeners)
        {
            try
            {
                tell(listener, this, news);
            }
            catch (Exception exception)
            {
                Application.Log.Exception(exception, this);
            }
        }
    }

    /// <summary>True on the authority. A client is refused, with a line in the log for each kind of asker.</summary>
    internal bool HasRightTo(string deed, Component asker)
    {
        var hasRight = IsServer && Peer is not null;
        if (!hasRight && !IsResimulation && _complaints.Add((deed, asker.GetType())))
        {
            Application.Log.Warning(
                $"{deed} is for the authority of a running session, which this peer is not; nothing happens.",
                asker
            );
        }

        return hasRight;
    }

    internal void ComplainOnce(string message, Component about)
    {
        if (_complaints.Add((message, about.GetType())))
        {
            Application.Log.Error(message, about);
        }
    }
}
