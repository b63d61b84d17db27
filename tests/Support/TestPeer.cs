using System.Net;
using Engine;
using Engine.Net;
using Engine.Time;

namespace Support;

/// <summary>One machine of a <see cref="TestSession"/>, and the player in front of it.</summary>
public sealed class TestPeer : ISessionCallbacks
{
    private readonly NetworkInput _held = new();
    private int _owedFrames;

    internal TestPeer(TestApplication game, MemoryLine line)
    {
        (Game, Line) = (game, line);
        var carrier = game.Create("Session");
        carrier.KeepAcrossScenes();
        Runner = carrier.Add<NetworkRunner>();
        Runner.AddCallbacks(this);
    }

    public TestApplication Game { get; }

    public Application Application => Game.Application;

    public NetworkRunner Runner { get; }

    public MemoryLine Line { get; }

    public PlayerRef Player => Runner.LocalPlayer;

    public Task<StartResult> Started { get; internal set; } = null!;

    /// <summary>What its session has told it, such as "joined 2" or "disconnected".</summary>
    public List<string> Heard { get; } = [];

    /// <summary>How many of the session's frames one of its own lasts: 2 for a slow machine, 300 for a hitch.</summary>
    public int FrameLength { get; set; } = 1;

    /// <summary>The player gives this input in every tick from now on.</summary>
    public void Hold<T>(in T input)
        where T : unmanaged => _held.Set(input);

    /// <summary>Acts with this peer's application as the current one.</summary>
    public void Do(Action act)
    {
        using var visit = Application.Enter();
        act();
    }

    public List<T> All<T>()
        where T : class => Runner.GetAllBehaviours(new List<T>());

    public T Only<T>()
        where T : class => All<T>().Single();

    /// <summary>What stands here for a behaviour of another peer.</summary>
    public T Twin<T>(T other)
        where T : SimulationBehaviour =>
        (T)
            (
                Runner.FindObject(other.Object.Id)
                ?? throw new InvalidOperationException($"{other} is not spawned on {Player}.")
            ).Behaviours[other.IndexInObject];

    /// <summary>Lets one of the session's frames pass for this peer alone.</summary>
    public void Step()
    {
        if (++_owedFrames >= FrameLength)
        {
            Application.Step(_owedFrames * TickLoop.Seconds);
            _owedFrames = 0;
        }
    }

    void ISessionCallbacks.OnInput(NetworkRunner runner, NetworkInput input)
    {
        if (_held.IsSet)
        {
            _held.Words.CopyTo(input.Words, 0);
        }
    }

    void ISessionCallbacks.OnPlayerJoined(NetworkRunner runner, PlayerRef player) => Heard.Add($"joined {player.Raw}");

    void ISessionCallbacks.OnPlayerLeft(NetworkRunner runner, PlayerRef player) => Heard.Add($"left {player.Raw}");

    void ISessionCallbacks.OnConnectedToServer(NetworkRunner runner) => Heard.Add("connected");

    void ISessionCallbacks.OnDisconnectedFromServer(NetworkRunner runner) => Heard.Add("disconnected");

    void ISessionCallbacks.OnConnectFailed(NetworkRunner runner, IPEndPoint remoteAddress, ShutdownReason reason) =>
        Heard.Add($"failed {reason}");

    void ISessionCallbacks.OnShutdown(NetworkRunner runner, ShutdownReason reason) => Heard.Add($"shut down {reason}");

    void ISessionCallbacks.OnReliableDataReceived(NetworkRunner runner, PlayerRef player, ArraySegment<byte> data) =>
        Heard.Add($"{data.Count} bytes from {player.Raw}");
}
