using System.Net;

namespace Engine.Net;

/// <summary>Hears what happens to a session, on the main thread. What a listener throws is logged.</summary>
public interface ISessionCallbacks
{
    /// <summary>On every peer, for every player: its own, and those who were there before it.</summary>
    void OnPlayerJoined(NetworkRunner runner, PlayerRef player) { }

    void OnPlayerLeft(NetworkRunner runner, PlayerRef player) { }

    /// <summary>Before each forward tick: the local player's input is to be set.</summary>
    void OnInput(NetworkRunner runner, NetworkInput input) { }

    /// <summary>On the authority: nothing has come from a player for this tick. A listener may set a substitute.</summary>
    void OnInputMissing(NetworkRunner runner, PlayerRef player, NetworkInput input) { }

    void OnShutdown(NetworkRunner runner, ShutdownReason reason) { }

    void OnConnectedToServer(NetworkRunner runner) { }

    /// <summary>Ticks have ended. Objects stay, and can be read, until the session is shut down.</summary>
    void OnDisconnectedFromServer(NetworkRunner runner) { }

    void OnConnectRequest(NetworkRunner runner, ConnectRequest request, byte[] token) { }

    void OnConnectFailed(NetworkRunner runner, IPEndPoint remoteAddress, ShutdownReason reason) { }

    /// <summary>Reserved for messages within the simulation; sessions send none.</summary>
    void OnUserSimulationMessage(NetworkRunner runner, SimulationMessage message) { }

    /// <summary>Reserved: sessions are found by name and never listed.</summary>
    void OnSessionListUpdated(NetworkRunner runner, IReadOnlyList<SessionListing> sessions) { }

    /// <summary>Reserved: players prove who they are after joining, through reliable data.</summary>
    void OnCustomAuthenticationResponse(NetworkRunner runner, IReadOnlyDictionary<string, object> data) { }

    /// <summary>Reserved: a session ends with its host.</summary>
    void OnHostMigration(NetworkRunner runner) { }

    /// <summary>From a client, or from the authority with no player. The bytes are the listener's to keep.</summary>
    void OnReliableDataReceived(NetworkRunner runner, PlayerRef player, ArraySegment<byte> data) { }

    void OnSceneLoadDone(NetworkRunner runner) { }

    void OnSceneLoadStart(NetworkRunner runner) { }
}

public readonly record struct SimulationMessage(PlayerRef Sender, ReadOnlyMemory<byte> Data);
