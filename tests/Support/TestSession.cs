using Engine;
using Engine.Net;
using Engine.Scenes;
using Engine.Time;

namespace Support;

/// <summary>
/// A host and its clients in one process, on a network with a clock of its own. The host is the thread's current
/// application; use <see cref="TestPeer.Do"/> to act as a client.
/// </summary>
public sealed class TestSession : IDisposable
{
    private readonly TestSessionOptions _options;
    private readonly List<TestPeer> _peers = [];
    private readonly Stack<IDisposable> _belongings = [];

    private TestSession(TestSessionOptions options) => _options = options;

    public MemoryNetwork Network { get; } = new();

    public LocalSessionDirectory Directory { get; } = new();

    /// <summary>The host first.</summary>
    public IReadOnlyList<TestPeer> Peers => _peers;

    public TestPeer Host => _peers[0];

    /// <summary>Counts from 1, in the order of coming.</summary>
    public TestPeer Client(int number = 1) => _peers[number];

    /// <summary>Starts the peers, and plays until every client has had its first snapshot.</summary>
    public static TestSession Start(TestSessionOptions options)
    {
        var session = new TestSession(options);
        session.Await(session.Add(options.Mode, default, null));
        for (var client = 0; client < options.Clients; client++)
        {
            session.Join();
        }

        return session;
    }

    /// <inheritdoc cref="Start(TestSessionOptions)"/>
    public static TestSession Start(int clients, LinkConditions conditions, params Component[] templates) =>
        Start(
            new TestSessionOptions
            {
                Clients = clients,
                Conditions = conditions,
                Templates = templates,
            }
        );

    /// <summary>One more client; plays until it has had its first snapshot, or has failed to get in.</summary>
    public TestPeer Join(LinkConditions? conditions = null, Func<SessionArgs, SessionArgs>? adjust = null) =>
        Await(Add(GameMode.Client, conditions ?? _options.Conditions, adjust));

    /// <summary>Lets every peer run frames of one tick each, the host first.</summary>
    public void Step(int frames = 1)
    {
        for (var frame = 0; frame < frames; frame++)
        {
            Network.Advance(TickLoop.Seconds);
            foreach (var peer in _peers)
            {
                peer.Step();
            }
        }
    }

    public void Pass(float seconds) => Step((int)MathF.Round(seconds * TickLoop.Rate));

    /// <summary>Steps until the condition holds; fails if it does not within so many seconds of the game's time.</summary>
    public void StepUntil(Func<bool> condition, float seconds = 60)
    {
        for (var frames = seconds * TickLoop.Rate; !condition(); frames--)
        {
            Step();
            if (frames < 0)
            {
                throw new TimeoutException(
                    $"Still waiting after {seconds} s. The logs:\n{string.Join('\n', _peers.SelectMany(peer => peer.Game.Log))}"
                );
            }
        }
    }

    public void Dispose()
    {
        // Each application fails for its own errors, and all have to give the thread back.
        if (_belongings.TryPop(out var last))
        {
            try
            {
                last.Dispose();
            }
            finally
            {
                Dispose();
            }
        }
    }

    private TestPeer Add(GameMode mode, LinkConditions conditions, Func<SessionArgs, SessionArgs>? adjust)
    {
        var game = new TestApplication(
            _options.Application?.Invoke() ?? new ApplicationOptions { RandomSeed = _peers.Count + 1 }
        );
        _belongings.Push(game);
        var peer = new TestPeer(game, Network.AddLine(conditions));
        _peers.Add(peer);
        var args = new SessionArgs
        {
            Mode = mode,
            SessionName = "Test",
            Directory = Directory,
            Network = peer.Line,
            Config = new NetworkConfig
            {
                Templates =
                [
                    .. _options.Templates.Select(template =>
                        ResidentTemplate.Of(template.SceneObject.Require<NetworkObject>())
                    ),
                ],
            },
        };
        args = _options.Prepare?.Invoke(peer, args) ?? args;
        peer.Started = peer.Runner.StartAsync(adjust?.Invoke(args) ?? args);
        if (_options.Level is { } level)
        {
            peer.Runner.RegisterSceneObjects(
                level.Instantiate().GetAllInChildren<NetworkObject>(includeInactive: true)
            );
        }

        _belongings.Push(Host.Application.Enter());
        return peer;
    }

    private TestPeer Await(TestPeer peer)
    {
        // Templates are unpacked on other threads, in real time; the game's time must not run away meanwhile.
        var patience = DateTime.UtcNow + Machine.Patience;
        while (peer.Runner.Templates.IsLoading && DateTime.UtcNow < patience)
        {
            Thread.Sleep(1);
            peer.Application.Step(0);
        }

        StepUntil(() => peer.Started.IsCompleted && peer.Runner.Peer is not ClientPeer { Mirror.Applied.Newest: 0 });
        return peer;
    }
}
