/*
 * Wraps the network runner for one match: it starts the session, waits for what the session needs,
 * reports its state and shuts it down. MatchLauncher calls LaunchNetSessionAsync first, then
 * AwaitNetworkTemplates and AwaitScene, and Shutdown at the end. LaunchNetSessionAsync creates the
 * arguments and leaves the waiting to Connect, which tells a refusal from a mere timeout.
 * SubscribeToNetSessionCallbacks is independent of that order and serves both the launch and the
 * running match. The class keeps no state besides the injected runner and its helpers.
 */
using System.Reactive.Linq;
using Engine;
using Engine.Async;
using Engine.Net;
using Microsoft.Extensions.Logging;
using Newtonsoft.Json;
using RadazUvodarIderezi.Scripts.Analytics;
using RadazUvodarIderezi.Scripts.Content;
using RadazUvodarIderezi.Scripts.Core;
using RadazUvodarIderezi.Scripts.PlayFab;

namespace RadazUvodarIderezi.Scripts.Match;

/// <summary>The way into a match's session and out of it.</summary>
public sealed class MatchSession(
    MatchInput matchInput,
    NetworkRunner runner,
    NetSessionCallbackDispatcher dispatcher,
    NetworkConfig networkConfig,
    NetworkObjectPool networkObjectPool,
    NetworkSceneManager networkSceneManager,
    SessionArgsFactory sessionArgsFactory,
    PlayFabToRelayRegionMap regionMap,
    AssetLookup assetLookup,
    SimpleAnalyticsFacade analytics,
    ILogger logger
)
{
    /// <summary>Ends when this peer is connected and the session runs.</summary>
    public async Task LaunchNetSessionAsync(TaskProgress progress, CancellationToken cancellation)
    {
        // Refused before the runner is touched, so nothing has to be undone.
        if (matchInput.GameMode == GameMode.Shared)
        {
            throw new NotImplementedException("Shared mode not supported!");
        }

        runner.ProvidesInput = matchInput.GameMode.IsClientMode();
        // The last argument names the matched players by entity id. It is null without a match
        // result, and a member without an entity goes in as an empty text, so the count of members
        // stays the same.
        var args = await sessionArgsFactory.Create(
            matchInput.ToStartGameArgs(regionMap) with
            {
                Scene = matchInput.GameMode.IsServerMode()
                    ? new((uint)SelectMatchConfig(matchInput.MatchmakingQueueEntry).Value)
                    : SceneRef.None,
                Config = networkConfig,
                ObjectProvider = networkObjectPool,
                SceneManager = networkSceneManager,
            },
            matchInput.GetMatchResult?.Members.Select(member => member.Entity?.Id ?? "")
        );
        analytics.WriteBreadcrumbEvent("LAUNCH_MATCH_NETSESSION_CONNECT");
        await progress.Wrap("CONNECT_TO_NETSESSION", Connect(args, cancellation));
        progress.ReportComplete();
    }

    public async Task AwaitNetworkTemplates(CancellationToken cancellation)
    {
        var templates = runner.Templates;
        // Looking for templates while they still load would report as missing one that is only
        // late.
        await Frame.Until(() => !templates.IsLoading, cancellation);
        if (
            networkConfig.Templates.Find(source => !templates.TryGetTemplate(templates.Register(source), out _)) is
            { } missing
        )
        {
            throw new InvalidOperationException($"The network template {missing.Guid} could not be loaded.");
        }
    }

    /// <summary>
    /// Cancellation ends the wait and leaves the scene's loading to itself.
    /// </summary>
    public Task AwaitScene(CancellationToken cancellation) => networkSceneManager.Loaded.WaitAsync(cancellation);

    /// <summary>
    /// Five streams become two states, and the reasons they carry are dropped. Joins of other
    /// players are filtered out, since only the local player's join says that this peer is in.
    /// </summary>
    public IDisposable SubscribeToNetSessionCallbacks(Action<MatchLauncher.Status> callback) =>
        Observable
            .Merge(
                dispatcher.ConnectedToServer.Select(_ => MatchLauncher.Status.Connected),
                dispatcher
                    .PlayerJoined.Where(player => player == runner.LocalPlayer)
                    .Select(_ => MatchLauncher.Status.Connected),
                dispatcher.ConnectFailed.Select(_ => MatchLauncher.Status.Disconnected),
                dispatcher.DisconnectedFromServer.Select(_ => MatchLauncher.Status.Disconnected),
                dispatcher.Shutdown.Select(_ => MatchLauncher.Status.Disconnected)
            )
            .Subscribe(callback);

    /// <summary>A host's session sees its players off first, with the last state and for a few seconds at most. Never fails.</summary>
    public async Task Shutdown(ShutdownReason reason, string internalReason)
    {
        logger.LogInformation("Shutdown request: {0}, internalReason: {1}", reason, internalReason);
        try
        {
            await Frame.Next();
            // The runner's object outlives its session, so that it can still be asked whether it
            // is running.
            await runner.ShutdownAsync(destroyObject: false, reason);
        }
        catch (Exception exception) when (exception is not OperationCanceledException)
        {
            logger.LogError(exception, "Caught exception while shutting down NetSession");
        }
    }

    /// <summary>A matched player finds his seat kept; what he is to be in the match is for the <see cref="MatchAuthenticator"/> to ask.</summary>
    private async Task Connect(SessionArgs args, CancellationToken cancellation)
    {
        logger.LogInformation("{0}", JsonConvert.SerializeObject(args));
        // The task is kept in a variable because it is looked at up to three times: by the bounded
        // wait, after a cancellation, and for the final result.
        var start = runner.StartAsync(args);
        try
        {
            await start.WaitAsync(cancellation);
        }
        catch (OperationCanceledException)
        {
            // A refusal cancels the launch a moment before the start tells its reason.
            await Shutdown(ShutdownReason.Error, "Timeout");
            // Suppose the host refuses: the session drops, the launch is cancelled, and the start
            // ends with a reason other than Ok or Error. The pattern then matches and the code
            // below throws that reason. If the start is unfinished, has failed, or tells only Ok
            // or Error, the cancellation is rethrown.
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

        // In the usual case the start is already finished and this only reads its result; a start
        // that has thrown passes on its own exception.
        if (await start is { Ok: false } refusal)
        {
            throw new LaunchMatchException(new StartGameException(refusal.ShutdownReason));
        }
    }

    private NetworkAssetId SelectMatchConfig(MatchmakingQueueCatalogue.Entry queue)
    {
        // Called only by a peer in server mode, so that one peer alone draws the config for a
        // match. An id that the lookup does not know stops the launch before the session starts.
        var id = Application.Current.Random.Pick(queue.PossibleMatchConfigIds);
        return assetLookup.TryGetNetworkAssetId<MatchConfigAsset>(id, out var found)
            ? found
            : throw new KeyNotFoundException($"Selected a MatchConfig that is not in the AssetLookup: {id}");
    }
}
