/*
 * Takes a session from start to end through a stage that only moves forward. StartAsync sets up
 * the world and the tick driver, then OpenAsync searches, joins or hosts; Begin marks success.
 * ShutdownAsync only notes the reason while a session is starting or running, and RunTicks calls
 * End once the peer is closed or absent. A failed start and the component's destruction reach End
 * directly. The start and end tasks are set with TrySetResult, so their first outcome stands.
 */
using Engine.Async;
using Engine.Time;

namespace Engine.Net;

public sealed partial class NetworkRunner
{
    private static readonly TimeSpan SearchPause = TimeSpan.FromSeconds(0.5);

    private readonly TaskCompletionSource<StartResult> _started = new();
    private readonly TaskCompletionSource _ended = new();
    private readonly CancellationTokenSource _ending = new();
    private Stage _stage;
    /// <summary>
    /// Null until a shutdown is asked for; RunTicks checks it after the peer's frame.
    /// </summary>
    private ShutdownReason? _wantedEnd;
    private bool _destroysObject;
    private IDisposable? _rendering;
    private IDisposable? _listing;

    private enum Stage
    {
        New,
        Starting,
        Running,
        Ended,
    }

    /// <summary>From a successful start to the end of the shutdown, also on a client that has lost its host.</summary>
    public bool IsRunning => _stage == Stage.Running;

    public bool IsShutDown => _stage == Stage.Ended;

    /// <summary>
    /// Valid only where HostAsync has made the peer; on a client the cast throws.
    /// </summary>
    private AuthorityPeer Authority => (AuthorityPeer)Peer!;

    /// <summary>Opens or joins a session. One that does not start is shut down, and the result says why.</summary>
    public Task<StartResult> StartAsync(SessionArgs args)
    {
        // A runner starts once, even after it has ended, and only one may drive the application's
        // ticks at a time.
        if (_stage != Stage.New || Application.Ticks.Driver is not null)
        {
            return Task.FromResult(new StartResult(ShutdownReason.AlreadyRunning));
        }

        (_args, _stage, Mode) = (args, Stage.Starting, args.Mode);
        World = new NetworkWorld(this, args.ObjectProvider);
        Hitboxes = SceneObject.Add<HitboxManager>();
        Hitboxes.Attach(this);
        Application.Ticks.Driver = this;
        _rendering = Application.Loop.On(FramePhase.NetworkRender, Render);
        // Runs synchronously up to its first real wait and may call End within it, so what
        // Dismantle takes down has to be set up before.
        OpenAsync().Forget();
        return _started.Task;
    }

    /// <summary>
    /// Ends the session in a coming frame. An authority first sees to it that its clients have the last state, for a
    /// few seconds at most. Then all objects are despawned and the listeners told.
    /// </summary>
    public Task ShutdownAsync(bool destroyObject = true, ShutdownReason reason = ShutdownReason.Ok)
    {
        // A later call cannot take back an earlier wish to destroy the object.
        _destroysObject |= destroyObject;
        if (_stage is Stage.New or Stage.Ended)
        {
            End(reason);
        }
        else if (_wantedEnd is null)
        {
            // The first reason wins. The listing goes at once, so that nobody finds a session that
            // is closing.
            _wantedEnd = reason;
            _listing?.Dispose();
            Peer?.Close();
        }

        return _ended.Task;
    }

    /// <summary>The peer is in the session.</summary>
    internal void Begin(PlayerRef localPlayer, SceneRef scene, ReadOnlySpan<PlayerRef> players)
    {
        (LocalPlayer, CurrentScene, _stage) = (localPlayer, scene, Stage.Running);
        // Spawns what was registered before the start, ahead of any news to listeners; with the
        // stage now Running, later registrations spawn themselves. A client spawns nothing here.
        SpawnSceneObjects([.. _sceneObjects.Values.Where(instance => !instance.IsDestroyed)]);
        if (IsClient)
        {
            Tell(0, static (listener, runner, _) => listener.OnConnectedToServer(runner));
        }

        foreach (var player in players)
        {
            AddPlayer(player);
        }

        _started.TrySetResult(new StartResult(ShutdownReason.Ok));
    }

    internal void End(ShutdownReason reason)
    {
        if (_stage != Stage.Ended)
        {
            // A session that was never started has no world or arguments to dismantle.
            var wasStarted = _stage != Stage.New;
            // Set before dismantling, so that an End called from within it does not dismantle
            // again.
            _stage = Stage.Ended;
            if (wasStarted)
            {
                Dismantle(reason);
            }
        }

        // Outside the stage check, so a session that ended with its object kept can still have it
        // destroyed by a later shutdown.
        if (_destroysObject && !SceneObject.IsDoomed)
        {
            SceneObject.Destroy();
        }

        // Has no effect after a successful start. Before one, Ok would read as success, so it
        // becomes OperationCanceled.
        _started.TrySetResult(new StartResult(reason == ShutdownReason.Ok ? ShutdownReason.OperationCanceled : reason));
        _ended.TrySetResult();
    }

    private protected override void TearDown()
    {
        // Destruction cannot wait for the peer to close, but keeps the reason of a shutdown under
        // way.
        End(_wantedEnd ?? ShutdownReason.Ok);
        base.TearDown();
    }

    private async Task OpenAsync()
    {
        try
        {
            if (
                !Enum.IsDefined(Mode)
                || Mode == GameMode.Shared
                || (Mode != GameMode.Single && _args.Directory is null)
            )
            {
                End(ShutdownReason.IncompatibleConfiguration);
                return;
            }

            _args.Config.Templates.ForEach(source => Templates.Register(source));
            _args.SceneManager?.Initialize(this);
            var listing = Mode is GameMode.Client or GameMode.AutoHostOrClient ? await SearchAsync() : null;
            // A directory may ignore the token and answer after the end; no peer may be made then.
            _ending.Token.ThrowIfCancellationRequested();
            if (listing is not null)
            {
                Mode = GameMode.Client;
                Peer = new ClientPeer(this, _args, listing);
            }
            else if (Mode == GameMode.Client)
            {
                End(ShutdownReason.GameNotFound);
            }
            else
            {
                await HostAsync();
            }
        }
        catch (Exception exception) when (_stage != Stage.Ended)
        {
            Application.Log.Exception(exception, this);
            End(ShutdownReason.Error);
        }
    }

    /// <summary>The players of a match set out together, so a client may well ask before the host has answered.</summary>
    private async Task<SessionListing?> SearchAsync()
    {
        // With a SearchTime of 1 second and instant answers, a client asks at about 0, 0.5 and 1
        // second. For AutoHostOrClient the deadline is now, so it asks once and then hosts.
        var deadline = Clock.UnscaledTime + (Mode == GameMode.Client ? _args.SearchTime.TotalSeconds : 0);
        while (true)
        {
            var listing = await _args.Directory!.FindAsync(SessionName, Region, _ending.Token);
            if (listing is not null || Clock.UnscaledTime >= deadline)
            {
                return listing;
            }

            await Frame.DelayUnscaled(SearchPause, _ending.Token);
        }
    }

    private async Task HostAsync()
    {
        (Mode, IsServer) = (Mode == GameMode.AutoHostOrClient ? GameMode.Host : Mode, true);
        var authority = new AuthorityPeer(this, _args);
        // Set before the wait below, so that a shutdown during publishing can close it.
        Peer = authority;
        if (authority.Listing is { } listing)
        {
            _listing = await _args.Directory!.PublishAsync(listing, _ending.Token);
        }

        // A shutdown during publishing found no listing to dispose, so it is withdrawn here and
        // the session never begins.
        if (_wantedEnd is not null || _stage == Stage.Ended)
        {
            _listing?.Dispose();
            return;
        }

        var player = Mode == GameMode.Server ? PlayerRef.None : authority.NewPlayer();
        Begin(player, _args.Scene, [player]);
    }

    /// <summary>
    /// Objects go while the peer still exists; listeners hear last, when the peer and the players
    /// are gone.
    /// </summary>
    private void Dismantle(ShutdownReason reason)
    {
        var log = Application.Log;
        log.Guard(_ending.Cancel, this);
        World.RemoveAll();
        Application.Facility<LooseBehaviours>().LeaveAll();
        log.Guard(() => _args.SceneManager?.Shutdown(this), this);
        // ShutdownAsync may have disposed this already, so a directory's result has to bear a
        // second Dispose.
        log.Guard(() => _listing?.Dispose(), this);
        Peer?.Dispose();
        (Peer, _players, Application.Ticks.Driver) = (null, [], null);
        _rendering?.Dispose();
        Templates.Dispose();
        Tell(reason, static (listener, runner, reason) => listener.OnShutdown(runner, reason));
    }
}
