using Engine.Async;
using Engine.Scenes;

namespace Legacy.Online.Matchmaking;

/// <summary>What a player asks the matchmaking service. The request runs on the component, whoever steps the routine.</summary>
public static class NMMClientRequestWrapper
{
    /// <param name="inGroupToMatchmake">The ids of all who want to play together.</param>
    public static IEnumerable<Wait> RequestMatchmake(
        Component inComponent,
        string inTitleId,
        string inGameMode,
        string inRegion,
        string inSessionToken,
        IReadOnlyList<string>? inGroupToMatchmake,
        NMMResultHolder inOutResult
    ) =>
        NMMRequestHelper.RunOn(
            inComponent,
            NMMClientRequestDispatcher.SendMatchmakeRequest(
                inComponent,
                inTitleId,
                inGameMode,
                inRegion,
                inSessionToken,
                inGroupToMatchmake,
                inOutResult
            )
        );

    /// <summary>To be asked again until the answer names a server.</summary>
    public static IEnumerable<Wait> CheckMatchmakeStatus(
        Component inComponent,
        string inTitleId,
        string inSessionToken,
        NMMGetMatchmakeStatusResult inOutResult
    ) =>
        NMMRequestHelper.RunOn(
            inComponent,
            NMMClientRequestDispatcher.SendGetMatchmakeStatusRequest(
                inComponent,
                inTitleId,
                inSessionToken,
                inOutResult
            )
        );

    public static IEnumerable<Wait> DeleteMatchmake(
        Component inComponent,
        string inTitleId,
        string inSessionTicket,
        NMMResultHolder inOutResult
    ) =>
        NMMRequestHelper.RunOn(
            inComponent,
            NMMClientRequestDispatcher.SendDeleteMatchmakeRequest(inComponent, inTitleId, inSessionTicket, inOutResult)
        );
}
