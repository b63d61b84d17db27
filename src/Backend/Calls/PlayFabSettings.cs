/*
 * Forwards each access to whatever BackendConnection.Current is at that moment and keeps no copy
 * that could go stale.
 */
namespace Backend;

/// <summary>The settings of <see cref="BackendConnection.Current"/>.</summary>
public static class PlayFabSettings
{
    public static string? TitleId
    {
        get => BackendConnection.Current.TitleId;
        set => BackendConnection.Current.TitleId = value;
    }

    public static PlayFabAuthenticationContext StaticPlayer => BackendConnection.Current.Player;
}
