/*
 * Runs the steps of a launch, from the inits before the session to those after it. LaunchInTime
 * sets the time limit and translates failures; inside it LaunchWhileConnected stops the steps when
 * the session is lost, and RunSteps keeps their order. An authority builds the level in
 * SetUpMatch, a peer with a local player goes through Join, and a peer that is both does both in
 * that order. The steps meet in locators: what one peer's step spawns or sets, a later step awaits
 * there.
 */
using System.Globalization;
using Engine.Async;
using Engine.Content;
using Engine.Injection;
using Engine.Net;
using Engine.Rendering;
using Engine.Scenes;
using Microsoft.Extensions.Logging;
using RadazUvodarIderezi.Scripts.Ai;
using RadazUvodarIderezi.Scripts.Analytics;
using RadazUvodarIderezi.Scripts.App;
using RadazUvodarIderezi.Scripts.Content;
using RadazUvodarIderezi.Scripts.Core;
using RadazUvodarIderezi.Scripts.Heist;

namespace RadazUvodarIderezi.Scripts.Match;

public sealed partial class MatchLauncher
{
    /// <summary>
    /// Both limits are in seconds and cover the whole launch, pre- and post-launch inits included.
    /// </summary>
    private const int SinglePlayerTimeoutSeconds = 300;
    internal const int TimeoutSeconds = 120;

    [Serialized]
    internal NetworkObject _matchAuthenticatorTemplate = null!;

    [Inject]
    private Locator<MatchConfig> _matchConfigLocator = null!;

    [Inject]
    private Locator<MatchInstanceData> _matchInstanceDataLocator = null!;

    [Inject]
    private Locator<MatchAuthenticator> _matchAuthenticatorLocator = null!;

    [Inject]
    private LevelSetPieceSpawner _setPieceSpawner = null!;

    [Inject]
    private LevelObjectiveDirector _objectiveDirector = null!;

    [Inject]
    private WaypointManager _waypointManager = null!;

    [Inject]
    private LevelNavMeshBuilder _navMeshBuilder = null!;

    [Inject]
    private NpcLoadoutPrewarmer _loadoutPrewarmer = null!;

    /// <summary>
    /// Signed in Join, cancelled when the launch or the match fails, and closed when the player
    /// quits.
    /// </summary>
    [Inject]
    private MatchContract _contract = null!;

    [Inject]
    private HostPatience _hostPatience = null!;

    [Inject]
    private MissingPlayers _missingPlayers = null!;

    [Inject]
    private SimpleAnalyticsFacade _simpleAnalyticsFacade = null!;

    /// <summary>The whole launch; what hasn't ended by its limit has failed.</summary>
    private async Task LaunchInTime(TaskProgress progress)
    {
        var seconds = _matchInput.GameMode == GameMode.Single ? SinglePlayerTimeoutSeconds : TimeoutSeconds;
        var ending = _scope.Ending;
        using var timeOut = new CancellationTokenSource(TimeSpan.FromSeconds(seconds), Application.Clock);
        // Ends at whichever comes first, the limit or the scope's end. The catch below tells them
        // apart by asking the scope's token.
        using var launch = CancellationTokenSource.CreateLinkedTokenSource(timeOut.Token, ending);
        timeOut.Token.Register(() => _logger.LogError("LaunchAsync timed out after {0}s", seconds));
        try
        {
            Breadcrumb("PRE");
            // The pre-launch inits get no token. At the limit only the wait for them is given up,
            // while they themselves run on.
            await progress.AddDependency("PRE_LAUNCH", LoadPreLaunchInits).WaitAsync(launch.Token);
            Breadcrumb(_matchInput.MatchmakingQueueEntry.MatchmakingQueueName);
            await LaunchWhileConnected(progress, launch.Token);
            Breadcrumb("POST");
            await progress.AddDependency("POST_LAUNCH", step => LoadPostLaunchInits(step, launch.Token));
            progress.ReportComplete();
        }
        catch (Exception exception)
        {
            // Asked first, because a scope that is ending or a dead runner makes steps fail in
            // many ways, and none of them should reach the player as a failed launch.
            if (ending.IsCancellationRequested || !_runner.IsAlive())
            {
                throw new OperationCanceledException();
            }

            await _contract.Cancel();
            // A quit keeps its type, so that callers can tell it from a failure. All else is
            // wrapped: a launch that passes 120 seconds comes here as a cancellation and leaves as
            // a LaunchMatchException.
            throw exception is QuitMatchException ? exception : new LaunchMatchException(exception);
        }
    }

    /// <summary>
    /// Must be over before the session starts: NetSessionCallbackDispatcher is such an init and
    /// hooks itself to the runner here, and news that came earlier would be lost. The inits run
    /// side by side, so none may count on another's being done.
    /// </summary>
    private async Task LoadPreLaunchInits(TaskProgress progress)
    {
        await Task.WhenAll(
            _scope
                .ResolveAll<IRequirePreLaunchInit>()
                .Select(init => progress.AddDependency(init.Description, init.PreLaunchInitAsync))
        );
        progress.ReportComplete();
    }

    private async Task LoadPostLaunchInits(TaskProgress progress, CancellationToken cancellation)
    {
        // Objects in the scene may want an init too, without being known to the scope. Union drops
        // duplicates, so one that is found in both places runs once.
        await Task.WhenAll(
            _scope
                .ResolveAll<IRequirePostLaunchInit>()
                .Union(SceneObject.GetAll<IRequirePostLaunchInit>())
                .Select(init =>
                    progress.AddDependency(init.Description, step => init.PostLaunchInitAsync(step, cancellation))
                )
        );
        progress.ReportComplete();
    }

    private async Task LaunchWhileConnected(TaskProgress progress, CancellationToken timeOut)
    {
        // Cancelled by a lost session as well as by the caller's token, while the caller's token
        // knows nothing of a lost session. The filter below rests on that difference.
        using var connected = CancellationTokenSource.CreateLinkedTokenSource(timeOut);
        // Subscribed before the first step, as the dispatcher keeps no news for those who come
        // late.
        using var subscription = _session.SubscribeToNetSessionCallbacks(status =>
        {
            _logger.LogTrace("Status: {0}", status);
            if (status == Status.Disconnected)
            {
                connected.Cancel();
            }
        });
        // A session lost after 40 seconds cancels only the inner token and becomes an IOException.
        // At the time limit both tokens are cancelled, the filter does not match, and the
        // cancellation goes on to LaunchInTime.
        try
        {
            await _hostPatience.Launch(patience => RunSteps(progress, patience), connected.Token);
        }
        catch (OperationCanceledException) when (connected.IsCancellationRequested && !timeOut.IsCancellationRequested)
        {
            // A session that this game could not begin has no host to blame.
            throw new IOException(
                $"Cancelling match launch due to status change: {Status.Disconnected}",
                _runner.IsRunning ? new DisconnectedException() : null
            );
        }
    }

    /// <summary>From the session's start to the moment when this peer can play.</summary>
    private async Task RunSteps(TaskProgress progress, CancellationToken cancellation)
    {
        // The order matters: templates and scene belong to a running session, and the config is
        // needed to set up the match.
        await progress.AddDependency("START_NETSESSION", step => _session.LaunchNetSessionAsync(step, cancellation));
        Breadcrumb("NETSESSION_TEMPLATES");
        await progress.Wrap("AWAIT_NETWORK_TEMPLATES", _session.AwaitNetworkTemplates(cancellation));
        Breadcrumb("NETSESSION_SCENE");
        await progress.Wrap("AWAIT_SCENE_READY", _session.AwaitScene(cancellation));
        Breadcrumb("NETSESSION_CONFIG");
        var config = await progress.Wrap("AWAIT_MATCH_CONFIG", _matchConfigLocator.ToTask(cancellation));
        _globalPayloads.Upsert(GlobalPayloads.MatchConfigName, config.Id.Value ?? "");
        // Comes before the wait for the match mode, since it is this step that spawns it; the
        // other way round an authority would wait for itself until the time limit.
        if (IsAuthority)
        {
            await SetUpMatch(progress, config, cancellation).WaitAsync(cancellation);
        }

        var matchMode = await progress.Wrap("AWAIT_MATCH_MODE", _matchModeLocator.ToTask(cancellation));
        if (HasLocalPlayer)
        {
            await Join(progress, config, matchMode, cancellation);
        }

        // An authority that also plays has joined by now, so its own player is authenticated
        // before the match mode is initialised.
        if (IsAuthority)
        {
            matchMode.Init();
        }

        // Without a local player nobody waits here, and the launch ends right after Init.
        if (HasLocalPlayer)
        {
            Breadcrumb("AWAIT");
            await progress.Wrap(
                "AWAIT_SERVER_LAUNCH",
                Frame.Until(() => matchMode.CurrentState != MatchMode.State.WaitingToLaunch, cancellation)
            );
        }

        _logger.LogInformation(
            "CurrentConnectionType: {0}, Region: {1}, RTT: {2}",
            _runner.ConnectionType,
            _runner.Region,
            _runner.GetPlayerRtt(_runner.LocalPlayer)
        );
        Breadcrumb("COMPLETE");
    }

    private async Task SetUpMatch(TaskProgress progress, MatchConfig config, CancellationToken cancellation)
    {
        // Checked before anything is spawned, so that a missing difficulty leaves no half-built
        // match.
        var difficulty =
            _matchInput.DifficultyOverride
            ?? throw new InvalidOperationException("Must have a DifficultyOverride set in Server mode");
        // Only null leads to a draw; an override of 0 is a seed like any other.
        var seed = _matchInput.RandomSeedOverride ?? Application.Random.Range(int.MinValue, int.MaxValue);
        // Set before the spawns, because Join awaits this data for the contract and for the set
        // pieces.
        _matchInstanceDataLocator.SetInstance(new(seed, difficulty));
        // The invariant culture keeps the text the same on all machines, so that -42 is written
        // "-42" everywhere.
        _globalPayloads.Upsert(GlobalPayloads.RandomSeed, seed.ToString(CultureInfo.InvariantCulture));
        _globalPayloads.Upsert(GlobalPayloads.LevelDifficulty, difficulty.ToString());

        _logger.LogInformation("SPAWN_MATCH_MODE");
        _runner.Spawn(_runner.Templates.Get(config.MatchModeTemplate));
        _logger.LogInformation("SPAWN_MATCH_AUTH");
        _runner.Spawn(_matchAuthenticatorTemplate);

        await progress.Wrap(
            "SPAWN_SET_PIECES",
            _setPieceSpawner.SpawnObjectsForMatch(config, seed, difficulty, isServer: true)
        );
        // The caller stops waiting on cancellation, but this method runs on. The check keeps it
        // from filling a level whose launch has been given up.
        cancellation.ThrowIfCancellationRequested();
        // These start once the set pieces stand, and then run side by side. A failure in one is
        // seen only when all three have ended.
        await Task.WhenAll(
            progress.Wrap("SPAWN_OBJECTIVES", _objectiveDirector.SpawnObjectivesForMatch(config, difficulty)),
            progress.Wrap("INIT_WAYPOINTS", _waypointManager.InitializeActiveWaypoints(difficulty)),
            progress.Wrap("REBUILD_NAV_MESH", _navMeshBuilder.BuildNavMesh())
        );
    }

    private async Task Join(
        TaskProgress progress,
        MatchConfig config,
        MatchMode matchMode,
        CancellationToken cancellation
    )
    {
        // Started but not awaited yet, so that the loadouts load while the authenticator is being
        // asked.
        var preparation = Task.WhenAll(
            progress.Wrap("PREWARM_NPC_LOADOUTS", _loadoutPrewarmer.PrewarmNpcLoadouts(cancellation)),
            progress.Wrap("PREWARM_LOADOUT", _loadoutPrewarmer.PrewarmMyLoadout(cancellation))
        );

        // Whoever is refused hears it at once, and not when he would have been prepared.
        await Authenticate(progress, cancellation);
        await preparation;
        var (seed, difficulty, _) = await _matchInstanceDataLocator.ToTask(cancellation);
        // Relies on the order of the states: whoever comes in when the match is past InProgress
        // signs no contract.
        if (matchMode.CurrentState <= MatchMode.State.InProgress)
        {
            await progress.Wrap("SIGN_CONTRACT", _contract.Sign(difficulty, matchMode).WaitAsync(cancellation));
        }

        // The authority has placed its pieces in SetUpMatch. Other peers place theirs from the
        // same config, seed and difficulty, so these must be the authority's values.
        if (!IsAuthority)
        {
            Breadcrumb("SET_PIECES");
            await progress.Wrap(
                "SPAWN_SET_PIECES",
                _setPieceSpawner.SpawnObjectsForMatch(config, seed, difficulty, isServer: false).WaitAsync(cancellation)
            );
        }

        await progress.Wrap("PREPARE_PICTURE", AwaitPicture(cancellation));
    }

    /// <summary>The play would stutter while the graphics card gets to know the level.</summary>
    private async Task AwaitPicture(CancellationToken cancellation)
    {
        // The question is put only after the current frame has ended, so that it is not answered
        // before the new level has had a frame.
        await Frame.End(cancellation);
        await Frame.Until(() => !Application.Rendering.IsPictureDue, cancellation);
    }

    /// <summary>
    /// Refusal comes as an exception from the authenticator and ends the launch through Join.
    /// </summary>
    private async Task Authenticate(TaskProgress progress, CancellationToken cancellation)
    {
        Breadcrumb("AUTH");
        var authenticator = await progress.Wrap("AWAIT_MATCH_AUTH", _matchAuthenticatorLocator.ToTask(cancellation));
        await progress.Wrap("AUTH_WITH_MATCH", authenticator.Authenticate(cancellation));
    }

    /// <summary>
    /// MatchSession writes a breadcrumb with the same prefix spelled out, so a change here must be
    /// made there too.
    /// </summary>
    private void Breadcrumb(string step) => _simpleAnalyticsFacade.WriteBreadcrumbEvent($"LAUNCH_MATCH_{step}");
}
