using Engine.Net;

namespace RadazUvodarIderezi.Scripts.Core;

public static class GameModeExtensions
{
    /// <summary>Whether a peer in this mode has a player of its own.</summary>
    public static bool IsClientMode(this GameMode mode) => Decided(mode) != GameMode.Server;

    /// <summary>Whether a peer in this mode is the authority.</summary>
    public static bool IsServerMode(this GameMode mode) => Decided(mode) is not (GameMode.Shared or GameMode.Client);

    private static GameMode Decided(GameMode mode) =>
        mode is >= GameMode.Single and <= GameMode.Client
            ? mode
            : throw new ArgumentOutOfRangeException(nameof(mode), mode, null);
}
