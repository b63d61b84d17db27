namespace Engine.Net;

/// <summary>Why a session ended, did not start, or could not be joined.</summary>
public enum ShutdownReason
{
    Ok,
    Error,
    IncompatibleConfiguration,
    AlreadyRunning,
    GameNotFound,
    GameIsFull,
    GameClosed,
    ConnectionRefused,
    ConnectionTimeout,

    /// <summary>Whoever answered does not hold the key that the directory gave.</summary>
    HostNotTrusted,
    DisconnectedByHost,
    OperationCanceled,
}
