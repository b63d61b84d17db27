using System.Net;
using Engine.Net;
using Microsoft.Extensions.Logging;

namespace RadazUvodarIderezi.Scripts.App;

/// <summary>Writes a line for everything that the session of one connection test tells.</summary>
internal sealed class TestNetSessionCallbacks(ILogger logger, int connectionTestIndex) : ISessionCallbacks
{
    private bool _receivedOnInput;

    public void OnPlayerJoined(NetworkRunner runner, PlayerRef player) => Log($"OnPlayerJoined: {player}");

    public void OnPlayerLeft(NetworkRunner runner, PlayerRef player) => Log($"OnPlayerLeft: {player}");

    public void OnInput(NetworkRunner runner, NetworkInput input)
    {
        if (!_receivedOnInput)
        {
            _receivedOnInput = true;
            Log("OnInput: This will only log once to avoid spam!");
        }
    }

    public void OnInputMissing(NetworkRunner runner, PlayerRef player, NetworkInput input) =>
        Log($"OnInputMissing: {player}", LogLevel.Trace);

    public void OnShutdown(NetworkRunner runner, ShutdownReason reason) => Log($"OnShutdown: {reason}");

    public void OnConnectedToServer(NetworkRunner runner) => Log("OnConnectedToServer");

    public void OnDisconnectedFromServer(NetworkRunner runner) => Log("OnDisconnectedFromServer");

    public void OnConnectRequest(NetworkRunner runner, ConnectRequest request, byte[] token) =>
        Log($"OnConnectRequest: {request.RemoteAddress}");

    public void OnConnectFailed(NetworkRunner runner, IPEndPoint remoteAddress, ShutdownReason reason) =>
        Log($"OnConnectFailed: {remoteAddress}, {reason}");

    public void OnUserSimulationMessage(NetworkRunner runner, SimulationMessage message) =>
        Log($"OnUserSimulationMessage: {message}");

    public void OnSessionListUpdated(NetworkRunner runner, IReadOnlyList<SessionListing> sessions) =>
        Log($"OnSessionListUpdated: {string.Join(", ", sessions)}");

    public void OnCustomAuthenticationResponse(NetworkRunner runner, IReadOnlyDictionary<string, object> data) =>
        Log("OnCustomAuthenticationResponse");

    public void OnReliableDataReceived(NetworkRunner runner, PlayerRef player, ArraySegment<byte> data) =>
        Log("OnReliableDataReceived");

    public void OnSceneLoadDone(NetworkRunner runner) => Log("OnSceneLoadDone");

    public void OnSceneLoadStart(NetworkRunner runner) => Log("OnSceneLoadStart");

    public void OnHostMigration(NetworkRunner runner) =>
        throw new NotImplementedException("A session ends with its host.");

    private void Log(string news, LogLevel level = LogLevel.Information) =>
        logger.Log(level, "[{Index}] {News}", connectionTestIndex, news);
}
