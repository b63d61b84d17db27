/*
 * Turns the runner's callbacks into subjects that other code can subscribe to. PreLaunchInitAsync
 * registers the object with the runner and Dispose takes it off again; between the two, callbacks
 * are passed on as they come, many with a line in the log first. Subscribers run inside the
 * runner's callback, so a slow one holds the runner up. MatchSession builds its connection status
 * from five of these streams.
 */
using System.Net;
using System.Reactive.Subjects;
using Engine.Net;
using Microsoft.Extensions.Logging;
using RadazUvodarIderezi.Scripts.Content;
using RadazUvodarIderezi.Scripts.Localisation;
using RadazUvodarIderezi.Scripts.Match;

namespace RadazUvodarIderezi.Scripts.Core;

/// <summary>What happens to a match's session, as one stream for each kind of news. Nothing is kept for latecomers.</summary>
public sealed class NetSessionCallbackDispatcher(ILogger logger, NetworkRunner session)
    : ISessionCallbacks,
        IRequirePreLaunchInit,
        IDisposable
{
    public Subject<PlayerRef> PlayerJoined { get; } = new();
    public Subject<PlayerRef> PlayerLeft { get; } = new();
    public Subject<InputArgs> Input { get; } = new();
    public Subject<InputMissingArgs> InputMissing { get; } = new();
    public Subject<ShutdownReason> Shutdown { get; } = new();
    public Subject<ConnectedToServerArgs> ConnectedToServer { get; } = new();
    public Subject<DisconnectedFromServerArgs> DisconnectedFromServer { get; } = new();
    public Subject<ConnectRequest> ConnectRequest { get; } = new();
    public Subject<ConnectFailedArgs> ConnectFailed { get; } = new();
    public Subject<SimulationMessage> UserSimulationMessage { get; } = new();
    public Subject<NetworkRunner> SceneLoadDone { get; } = new();
    public Subject<NetworkRunner> SceneLoadStart { get; } = new();
    public Subject<ReliableDataReceivedArgs> ReliableDataReceived { get; } = new();

    public LocalisationKey Description => "LISTENING_FOR_CONNECTION";

    /// <summary>
    /// Has to run before the session starts, or the first connection news would find no one
    /// registered. It does nothing else and is complete at once.
    /// </summary>
    public Task PreLaunchInitAsync(TaskProgress taskProgress)
    {
        session.AddCallbacks(this);
        taskProgress.ReportComplete();
        return Task.CompletedTask;
    }

    /// <summary>
    /// Stops the flow but does not complete the subjects: subscribers get no closing signal and
    /// must end their subscriptions themselves.
    /// </summary>
    public void Dispose() => session.RemoveCallbacks(this);

    /// <summary>
    /// The log line comes before the news goes out, so in the log it stands ahead of whatever the
    /// subscribers write in answer.
    /// </summary>
    void ISessionCallbacks.OnPlayerJoined(NetworkRunner runner, PlayerRef player)
    {
        logger.LogInformation("OnPlayerJoined: {Player}", player);
        PlayerJoined.OnNext(player);
    }

    void ISessionCallbacks.OnPlayerLeft(NetworkRunner runner, PlayerRef player)
    {
        logger.LogInformation("OnPlayerLeft: {Player}", player);
        PlayerLeft.OnNext(player);
    }

    /// <summary>
    /// Not logged, unlike the news of players and connections, as input is asked for over and over.
    /// </summary>
    void ISessionCallbacks.OnInput(NetworkRunner runner, NetworkInput input) => Input.OnNext(new(runner, input));

    void ISessionCallbacks.OnInputMissing(NetworkRunner runner, PlayerRef player, NetworkInput input)
    {
        // Asking first spares the cost of preparing a log call that would be thrown away, in a
        // callback that can come often.
        if (logger.IsEnabled(LogLevel.Trace))
        {
            logger.LogTrace("OnInputMissing: {Player}", player);
        }

        InputMissing.OnNext(new(player, input));
    }

    /// <summary>
    /// MatchSession reads this as a disconnection whatever the reason, so a planned shutdown looks
    /// the same to its subscribers as a lost one.
    /// </summary>
    void ISessionCallbacks.OnShutdown(NetworkRunner runner, ShutdownReason reason)
    {
        logger.LogInformation("OnShutdown: {Reason}", reason);
        Shutdown.OnNext(reason);
    }

    void ISessionCallbacks.OnConnectedToServer(NetworkRunner runner)
    {
        logger.LogInformation("OnConnectedToServer");
        // The args carry no data; the event itself is the news, and default is its only value.
        ConnectedToServer.OnNext(default);
    }

    void ISessionCallbacks.OnDisconnectedFromServer(NetworkRunner runner)
    {
        logger.LogInformation("OnDisconnectedFromServer");
        DisconnectedFromServer.OnNext(default);
    }

    /// <summary>
    /// Only the request is passed on, not the token. Nothing is decided here: an answer has to come
    /// from a subscriber.
    /// </summary>
    void ISessionCallbacks.OnConnectRequest(NetworkRunner runner, ConnectRequest request, byte[] token)
    {
        logger.LogInformation("OnConnectRequest: {Address}", request.RemoteAddress);
        ConnectRequest.OnNext(request);
    }

    /// <summary>
    /// Address and reason travel together, so that a subscriber can tell a refusal from an
    /// unreachable host without asking the runner.
    /// </summary>
    void ISessionCallbacks.OnConnectFailed(NetworkRunner runner, IPEndPoint remoteAddress, ShutdownReason reason)
    {
        logger.LogInformation("OnConnectFailed: {Address}, {Reason}", remoteAddress, reason);
        ConnectFailed.OnNext(new(remoteAddress, reason));
    }

    void ISessionCallbacks.OnUserSimulationMessage(NetworkRunner runner, SimulationMessage message) =>
        UserSimulationMessage.OnNext(message);

    /// <summary>
    /// Throws instead of publishing, so no subscriber can mistake a migration for something the
    /// match will survive.
    /// </summary>
    void ISessionCallbacks.OnHostMigration(NetworkRunner runner) =>
        throw new NotImplementedException("A match ends with its host.");

    /// <summary>
    /// The segment is a view of an array and not a copy, so a subscriber that wants the data later
    /// should copy it.
    /// </summary>
    void ISessionCallbacks.OnReliableDataReceived(NetworkRunner runner, PlayerRef player, ArraySegment<byte> data) =>
        ReliableDataReceived.OnNext(new(runner, player, data));

    void ISessionCallbacks.OnSceneLoadDone(NetworkRunner runner) => SceneLoadDone.OnNext(runner);

    void ISessionCallbacks.OnSceneLoadStart(NetworkRunner runner) => SceneLoadStart.OnNext(runner);

    public readonly record struct InputArgs(NetworkRunner Runner, NetworkInput Input);

    public readonly record struct InputMissingArgs(PlayerRef Player, NetworkInput Input);

    /// <summary>
    /// Has no fields, but gives its stream a type of its own, so that it cannot be confused with
    /// that of the disconnections.
    /// </summary>
    public readonly record struct ConnectedToServerArgs;

    public readonly record struct DisconnectedFromServerArgs;

    public readonly record struct ConnectFailedArgs(IPEndPoint RemoteAddress, ShutdownReason Reason);

    public readonly record struct ReliableDataReceivedArgs(
        NetworkRunner Runner,
        PlayerRef Player,
        ArraySegment<byte> Data
    );
}
