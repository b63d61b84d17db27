using Legacy.Online.Signals;

namespace Legacy.Online.Server;

public enum LoggerTypes
{
    Info = 0,
    Warning = 1,
    Error = 2,
}

/// <summary>A line for the server's log. An error comes with its exception.</summary>
public sealed class LogSignal : Signal<LoggerTypes, object>;

public sealed class PlayFabServerStartupSignal : Signal;

/// <summary>The server knows its settings and its map, and may open.</summary>
public sealed class PlayFabServerStartupCompleteSignal : Signal<ServerSettingsData>;

public sealed class PlayFabServerShutdownSignal : Signal;

public sealed class SetupLegacyNetNetworkingSignal : Signal;

public sealed class StartGameServerSignal : Signal;

public sealed class DedicatedServerStartSignal : Signal;
