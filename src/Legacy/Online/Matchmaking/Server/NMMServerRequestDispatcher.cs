/*
 * Joins the parts of a server's request: the address from the settings, the description from
 * NMMServerRequestFactory and the handler from NMMServerResponseHandler. The private Send passes
 * them to NMMRequestHelper.Send, which does the sending and waiting. The public methods are not
 * iterators, so address, headers and body are built at the call, with the base URL and secret key
 * of that moment, while sending starts only when the routine is first stepped. Stepping through a
 * returned routine a second time would send the request again.
 */
using Engine.Async;
using Engine.Scenes;
using Legacy.Online.Web;
using static Legacy.Online.Matchmaking.NMMNewMatchmakingSettings;

namespace Legacy.Online.Matchmaking;

/// <summary>Sends a server's requests. Each routine ends when its result is complete.</summary>
public static class NMMServerRequestDispatcher
{
    public const string DefaultRegion = NMMServerRequestFactory.DefaultRegion;
    public const string DefaultGameMode = NMMServerRequestFactory.DefaultGameMode;
    public const string DefaultBuild = NMMServerRequestFactory.DefaultBuild;
    public const string DefaultIPv6 = "::1";

    private const string Lobby = "/lobby";
    private const string Redeem = "/matchmaking/redeem_ticket";
    private const string Rematch = "/rematch";

    /// <summary>
    /// The build can't be chosen here: DefaultBuild goes into the body. On a parsed answer the
    /// handler stores the new lobby id both in the result and in the server's settings.
    /// </summary>
    public static IEnumerable<Wait> SendRegisterServerRequest(
        Component inComponent,
        string inTitleId,
        string inIPv4,
        string inIPv6,
        int inPort,
        string inRegion,
        string inGameMode,
        NMMRegisterServerResultHolder inOutResult
    ) =>
        Send(
            inComponent,
            AddressOf(inTitleId, Lobby),
            NMMServerRequestFactory.PrepareRegisterServerRequest(
                inIPv4,
                inIPv6,
                inPort,
                inRegion,
                inGameMode,
                DefaultBuild
            ),
            request => NMMServerResponseHandler.HandleRegisterServerResponse(inOutResult, request),
            inOutResult
        );

    /// <summary>
    /// The lobby is named by the last segment of the address, as the DELETE has no body. Its id is
    /// escaped there, so "a/b" stays one segment.
    /// </summary>
    public static IEnumerable<Wait> SendUnregisterServerRequest(
        Component inComponent,
        string inTitleId,
        string inLobbyId,
        NMMResultHolder inOutResult
    ) =>
        Send(
            inComponent,
            AddressOf(inTitleId, Lobby, inLobbyId),
            NMMServerRequestFactory.PrepareUnregisterServerRequest(),
            request => NMMServerResponseHandler.HandleUnregisterServerResponse(inOutResult, request),
            inOutResult
        );

    /// <summary>
    /// Lobby, ticket and player travel in the body; the address names only the title. The ticket is
    /// struck out when the body is logged.
    /// </summary>
    public static IEnumerable<Wait> SendRedeemTicketRequest(
        Component inComponent,
        string inTitleId,
        string inLobbyId,
        string inTicket,
        string inPlayerId,
        NMMRedeemTicketResultHolder inOutResult
    ) =>
        Send(
            inComponent,
            AddressOf(inTitleId, Redeem),
            NMMServerRequestFactory.PrepareRedeemTicketRequest(inLobbyId, inTicket, inPlayerId),
            request => NMMServerResponseHandler.HandleRedeemTicketResponse(inOutResult, request),
            inOutResult
        );

    /// <summary>Asks the same players back. Sides that do not match them end the routine before anything is sent.</summary>
    public static IEnumerable<Wait> SendPutRematchRequest(
        Component inComponent,
        string inTitleId,
        string inLobbyId,
        string inGameMode,
        int inMapIndex,
        int inRoundCounter,
        IReadOnlyList<string>? inPlayerIds,
        IReadOnlyList<string>? inPlayerSides,
        NMMResultHolder inOutResult,
        string inRegion = DefaultRegion,
        string inBuild = DefaultBuild
    )
    {
        // This runs at the call and not at the first step, so three players with two sides throw
        // an ArgumentException straight to the caller. The result is then left untouched and never
        // completed by this call, so don't wait on it.
        var request = NMMServerRequestFactory.PrepareRematchPutRequest(
            inGameMode,
            inMapIndex,
            inRoundCounter,
            inPlayerIds,
            inPlayerSides,
            inRegion,
            inBuild
        );
        return Send(
            inComponent,
            AddressOf(inTitleId, Rematch, inLobbyId),
            request,
            answer => NMMServerResponseHandler.HandlePutRematchResponse(inOutResult, answer),
            inOutResult
        );
    }

    /// <summary>
    /// Uses the same address as the put and the get of a rematch; only the method tells the service
    /// what is wanted.
    /// </summary>
    public static IEnumerable<Wait> SendDeleteRematchRequest(
        Component inComponent,
        string inTitleId,
        string inLobbyId,
        NMMResultHolder inOutResult
    ) =>
        Send(
            inComponent,
            AddressOf(inTitleId, Rematch, inLobbyId),
            NMMServerRequestFactory.PrepareRematchDeleteRequest(),
            request => NMMServerResponseHandler.HandleDeleteRematchResponse(inOutResult, request),
            inOutResult
        );

    /// <summary>
    /// The wait watches the inner ResultHolder, while the handler writes the answer to
    /// ResponseData. Read the data only once that holder is completed.
    /// </summary>
    public static IEnumerable<Wait> SendGetRematchRequest(
        Component inComponent,
        string inTitleId,
        string inLobbyId,
        NMMRematchGetResultHolder inOutResult
    ) =>
        Send(
            inComponent,
            AddressOf(inTitleId, Rematch, inLobbyId),
            NMMServerRequestFactory.PrepareGetLobbyInfoRequest(),
            request => NMMServerResponseHandler.HandleGetLobbyRematchResponse(inOutResult, request),
            inOutResult.ResultHolder
        );

    /// <summary>
    /// The false flag only makes the log say "Server"; the key header was already chosen by the
    /// factory.
    /// </summary>
    private static IEnumerable<Wait> Send(
        Component component,
        string address,
        RestRequest request,
        Action<WebRequest> handle,
        NMMResultHolder result
    ) => NMMRequestHelper.Send(component, isClient: false, address, request, handle, result);
}
