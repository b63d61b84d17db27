using Engine;

namespace Legacy.Network;

/// <summary>An application's part in a match of the older kind.</summary>
public sealed class Session
{
    public static Session Current => Application.Current.Facility<Session>();

    public bool IsRunning { get; internal set; }

    public bool IsServer { get; internal set; }

    /// <summary>Leaves the match, or ends it for all if this peer is its server.</summary>
    public void Shutdown() => (IsRunning, IsServer) = (false, false);
}
