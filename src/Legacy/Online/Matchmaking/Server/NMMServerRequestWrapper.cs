/*
 * Runs the dispatcher's register and unregister routines on the given component, while the
 * caller's own routine only waits for them. Neither reports by return value: once m_Completed is
 * set, m_Failed tells how the request went.
 */
using Engine.Async;
using Engine.Scenes;

namespace Legacy.Online.Matchmaking;

/// <summary>How a dedicated server opens its lobby, and closes it.</summary>
public static class NMMServerRequestWrapper
{
    public static IEnumerable<Wait> RegisterServer(
        Component inComponent,
        string inTitleId,
        string inIPv4,
        string inIPv6,
        int inPort,
        string inRegion,
        string inGameMode,
        NMMRegisterServerResultHolder inOutResult
    ) =>
        NMMRequestHelper.RunOn(
            inComponent,
            NMMServerRequestDispatcher.SendRegisterServerRequest(
                inComponent,
                inTitleId,
                inIPv4,
                inIPv6,
                inPort,
                inRegion,
                inGameMode,
                inOutResult
            )
        );

    /// <summary>
    /// Takes the lobby id that RegisterServer left in its result's m_LobbyId; the id kept in the
    /// server settings is not consulted here.
    /// </summary>
    public static IEnumerable<Wait> UnregisterServer(
        Component inComponent,
        string inTitleId,
        string inLobbyId,
        NMMResultHolder inOutResult
    ) =>
        NMMRequestHelper.RunOn(
            inComponent,
            NMMServerRequestDispatcher.SendUnregisterServerRequest(inComponent, inTitleId, inLobbyId, inOutResult)
        );
}
