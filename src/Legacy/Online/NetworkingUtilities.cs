using Engine;
using Engine.Scenes;
using Legacy.Network;

namespace Legacy.Online;

/// <summary>What scene scripts ask before they act.</summary>
public static class NetworkingUtilities
{
    /// <summary>Set by whoever plays without the network.</summary>
    public static bool IsOfflineMode
    {
        get => Mode.Current.IsOffline;
        set => Mode.Current.IsOffline = value;
    }

    public static bool IsMultiplayerRunning() => Session.Current.IsRunning && !IsOfflineMode;

    /// <summary>False without a session.</summary>
    public static bool IsServer() => Session.Current is { IsRunning: true, IsServer: true };

    /// <summary>True without a session.</summary>
    public static bool HasAuthority() => !Session.Current.IsRunning || Session.Current.IsServer;

    /// <summary>Whether this peer steers the component's object; without a session, everybody steers all.</summary>
    public static bool IsController(Component inComponent) =>
        !IsMultiplayerRunning()
        || inComponent.SceneObject.GetInParents<LegacyNetEntityPointer>()
            is { LegacyNetEntity: { IsAttached: true, HasControl: true } };

    private sealed class Mode
    {
        public bool IsOffline;

        public static Mode Current => Application.Current.Facility<Mode>();
    }
}
