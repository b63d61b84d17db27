/*
 * Opens and closes a match's network session on the injected runner. LaunchNetSessionAsync builds
 * the start arguments and hands them to Connect, which waits for the runner's start and turns a
 * refusal into an exception. AwaitNetworkTemplates then makes sure that the configured templates
 * can be had from the runner. SubscribeToNetSessionCallbacks boils the dispatcher's streams down
 * to connected or disconnected.
 */
using System.Reactive.Linq;
using Engine.Async;
using Engine.Injection;
using Engine.Net;
using Microsoft.Extensions.Logging;
using Newtonsoft.Json;
using RadazUvodarIderezi.Scripts.Content;
using RadazUvodarIderezi.Scripts.Core;
using RadazUvodarIderezi.Scripts.PlayFab;

namespace RadazUvodarIderezi.Scripts.Match;

public sealed partial class MatchLauncher
{
    [Inject]
    private NetworkRunner _session = null!;

    [Inject]
    private NetSessionCallbackDispatcher _dispatcher = null!;

    [Inject]
    private NetworkConfig _networkConfig = null!;

    [Inject]
    private NetworkObjectPool _networkObjectPool = null!;

    [Inject]
    private NetworkSceneManager _networkSceneManager = null!;

    [Inject]
    private SessionArgsFactory _sessionArgsFactory = null!;

    [Inject]
    private PlayFabToRelayRegionMap _regionMap = null!;

    [Inject]
    private AssetLookup _assetLookup = null!;

    public enum Status
    {
        Connected = 0,
        Disconnected = 1,
    }

    /// <summary>A host's session sees its players off first, with the last state and for a few seconds at most. Never fails.</summary>
    public async Task Shutdown(ShutdownReason reason, string internalReason)
    {
        _logger.LogInformation("Shutdown request: {0}, internalReason: {1}", reason, internalReason);
        // A failure to shut down ends in the log, so that a caller like Connect can go on and look
        // at why the start failed. A cancellation is not caught here and reaches the caller.
        try
        {
            await Frame.Next();
            await _session.ShutdownAsync(destroyObject: false, reason);
        }
        catch (Exception exception) when (exception is not OperationCanceledException)
        {
            _logger.LogError(exception, "Caught exception while shutting down NetSession");
        }
    }

    private async Task LaunchNetSessionAsync(TaskProgress progress, CancellationToken cancellation)
    {
        if (_matchInput.GameMode == GameMode.Shared)
        {
            throw new NotImplementedException("Shared mode not supported!");
        }

        // Set before the start, so that the session begins with the right answer: a peer without a
        // local player has no input to give.
        _session.ProvidesInput = HasLocalPlayer;
        // The authority names the scene, whose number is the network asset id of the drawn config.
        // Other peers pass SceneRef.None and leave the choice to it.
        var args = await _sessionArgsFactory.Create(
            _matchInput.ToStartGameArgs(_regionMap) with
            {
                Scene = IsAuthority
                    ? new((uint)SelectMatchConfig(_matchInput.MatchmakingQueueEntry).Value)
                    : SceneRef.None,
                Config = _networkConfig,
                ObjectProvider = _networkObjectPool,
                SceneManager = _networkSceneManager,
            }
        );
        Breadcrumb("NETSESSION_CONNECT");
        await progress.Wrap("CONNECT_TO_NETSESSION", Connect(args, cancellation));
        progress.ReportComplete();
    }

    /// <summary>Everybody is let in who finds a seat; who they are is for the <see cref="MatchAuthenticator"/> to ask.</summary>
    private async Task Connect(SessionArgs args, CancellationToken cancellation)
    {
        _logger.LogInformation("{0}", JsonConvert.SerializeObject(args));
        var start = _session.StartAsync(args);
        try
        {
            // The token ends this wait only, not the start itself, which is why the session has to
            // be shut down below.
            await start.WaitAsync(cancellation);
        }
        catch (OperationCanceledException)
        {
            // A refusal cancels the launch a moment before the start tells its reason.
            await Shutdown(ShutdownReason.Error, "Timeout");
            // Goes on only if the start has ended with a reason of its own. Error does not count
            // as one, being what the shutdown above has passed in. A start that is still pending,
            // or has thrown, leaves the cancellation as the outcome.
            if (
                start
                is not {
                    IsCompletedSuccessfully: true,
                    Result.ShutdownReason: not (ShutdownReason.Ok or ShutdownReason.Error)
                }
            )
            {
                throw;
            }
        }

        // Reached after a normal start and also after a cancelled wait whose start did tell a
        // reason; either way the caller gets that reason inside a LaunchMatchException.
        if (await start is { Ok: false } refusal)
        {
            throw new LaunchMatchException(new StartGameException(refusal.ShutdownReason));
        }
    }

    /// <summary>
    /// Draws anew at each call, so two calls for the same queue can give different configs.
    /// </summary>
    private NetworkAssetId SelectMatchConfig(MatchmakingQueueCatalogue.Entry queue)
    {
        var id = Application.Random.Pick(queue.PossibleMatchConfigIds);
        return _assetLookup.TryGetNetworkAssetId<MatchConfigAsset>(id, out var found)
            ? found
            : throw new KeyNotFoundException($"Selected a MatchConfig that is not in the AssetLookup: {id}");
    }

    private async Task AwaitNetworkTemplates(CancellationToken cancellation)
    {
        var templates = _session.Templates;
        await Frame.Until(() => !templates.IsLoading, cancellation);
        // Registers the templates one by one and stops at the first that cannot be got; null means
        // that none is missing.
        if (
            _networkConfig.Templates.Find(source => !templates.TryGetTemplate(templates.Register(source), out _)) is
            { } missing
        )
        {
            throw new InvalidOperationException($"The network template {missing.Guid} could not be loaded.");
        }
    }

    /// <summary>
    /// The caller owns the subscription and must dispose it. Connected can come twice for one
    /// session, from the connection and from the local player's joining, so a callback must bear
    /// repeats.
    /// </summary>
    private IDisposable SubscribeToNetSessionCallbacks(Action<Status> callback) =>
        Observable
            .Merge(
                _dispatcher.ConnectedToServer.Select(_ => Status.Connected),
                _dispatcher.PlayerJoined.Where(player => player == _session.LocalPlayer).Select(_ => Status.Connected),
                _dispatcher.ConnectFailed.Select(_ => Status.Disconnected),
                _dispatcher.DisconnectedFromServer.Select(_ => Status.Disconnected),
                _dispatcher.Shutdown.Select(_ => Status.Disconnected)
            )
            .Subscribe(callback);
}
