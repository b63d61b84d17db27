/*
 * Starts, polls and cancels matchmaking for a player over one address, told apart by the HTTP
 * method of the request. Each Send method has NMMClientRequestFactory build the request and passes
 * it, with a handler for the answer, through the private Send to NMMRequestHelper. The handlers
 * return nothing: they write the outcome into the result object the caller passed in, which is to
 * be read once the routine has ended.
 */
using System.Globalization;
using Engine;
using Engine.Async;
using Engine.Scenes;
using Legacy.Online.Web;

namespace Legacy.Online.Matchmaking;

/// <summary>Sends a player's requests and reads the answers. Each routine ends when its result is complete.</summary>
public static class NMMClientRequestDispatcher
{
    private const string Build = "Test12";
    private const string Path = "/matchmaking";

    /// <summary>
    /// None of the Send methods is an iterator itself, so the request, with its session token and
    /// group, is built at the call, even if the routine is run later. A null or empty group leaves
    /// the slots out of the body.
    /// </summary>
    public static IEnumerable<Wait> SendMatchmakeRequest(
        Component inComponent,
        string inTitleId,
        string inGameMode,
        string inRegion,
        string inSessionToken,
        IReadOnlyList<string>? inGroupToMatchmake,
        NMMResultHolder inOutResult
    ) =>
        Send(
            inComponent,
            inTitleId,
            NMMClientRequestFactory.PrepareMatchmakeRequest(
                inSessionToken,
                inGameMode,
                inRegion,
                inGroupToMatchmake,
                Build
            ),
            request => HandleMatchmakeRequestResponse(inOutResult, request),
            inOutResult
        );

    /// <summary>
    /// The handler gets the whole result because it also fills ResponseData, while the helper gets
    /// only the holder with the flags.
    /// </summary>
    public static IEnumerable<Wait> SendGetMatchmakeStatusRequest(
        Component inComponent,
        string inTitleId,
        string inSessionToken,
        NMMGetMatchmakeStatusResult inOutResult
    ) =>
        Send(
            inComponent,
            inTitleId,
            NMMClientRequestFactory.PrepareGetMatchmakingStatus(inSessionToken),
            request => HandleGetMatchmakeStatusRequest(inOutResult, request),
            inOutResult.ResultHolder
        );

    public static IEnumerable<Wait> SendDeleteMatchmakeRequest(
        Component inComponent,
        string inTitleId,
        string inSessionTicket,
        NMMResultHolder inOutResult
    ) =>
        Send(
            inComponent,
            inTitleId,
            NMMClientRequestFactory.PrepareDelMatchmakeRequest(inSessionTicket),
            request => HandleDeleteMatchmakeResponse(inOutResult, request),
            inOutResult
        );

    public static void HandleMatchmakeRequestResponse(NMMResultHolder inOutResult, WebRequest inRequest)
    {
        var status = NMMRequestHelper.Parse<NMMMatchmakingReponseData>(inRequest.ResponseBody)?.Status;
        // Only 0 and 409 count as failure here. The flag is assigned outright, so a value left
        // from an earlier request is overwritten.
        inOutResult.m_Failed = inRequest.ResponseCode is 0 or 409;
        inOutResult.m_Completed = true;
        Application.Current.Log.Info(
            $"NMM: Matchmake request: Response: {status}, Status code: {inRequest.ResponseCode}"
        );
    }

    public static void HandleGetMatchmakeStatusRequest(NMMGetMatchmakeStatusResult inOutResult, WebRequest inRequest)
    {
        var application = Application.Current;
        // A failing code does not end the handler: the body is still logged and parsed, and the
        // result completed. The flag is only raised here, so a good answer leaves it as it was.
        if (inRequest.ResponseCode is not (200 or 201 or 202))
        {
            application.Log.Info($"Status: {inRequest.ResponseCode}");
            inOutResult.ResultHolder.m_Failed = true;
        }

        // A colon in a format stands for the culture's own time separator, so the invariant
        // culture keeps the log the same on every machine.
        var time = application.Clock.GetLocalNow().ToString("dd.MM.yyyy. HH:mm", CultureInfo.InvariantCulture);
        application.Log.Info(
            $"NMM: GetMatchmakeStatus raw response from MM API: {NMMRequestHelper.WithoutTickets(inRequest.ResponseBody)}, time: {time}"
        );
        inOutResult.ResultHolder.m_Completed = true;
        // When parsing gives null, an empty lobby takes its place, so ResponseData is set after
        // every answer handled to the end.
        var lobby = NMMRequestHelper.Parse<NMMLobbyInfoResponseData>(inRequest.ResponseBody) ?? new();
        inOutResult.ResponseData = lobby;
        // The log tells only whether a ticket came, as "..." or nothing, and not the ticket
        // itself.
        application.Log.Info(
            $"NMM: Target machine IPv4: {lobby.ServerIPv4}, IPv6: {lobby.ServerIPv6}, LobbyId: {lobby.LobbyId}, "
                + $"Ticket: {(lobby.Ticket.Length > 0 ? "..." : "")}"
        );
    }

    public static void HandleDeleteMatchmakeResponse(NMMResultHolder inOutResult, WebRequest inRequest)
    {
        // Success is 204 alone; even a 200 counts as failed.
        inOutResult.m_Failed = inRequest.ResponseCode != 204;
        inOutResult.m_Completed = true;
        Application.Current.Log.Info($"NMM: DeleteMatchmakeRequest: Status code: {inRequest.ResponseCode}");
    }

    private static IEnumerable<Wait> Send(
        Component component,
        string titleId,
        RestRequest request,
        Action<WebRequest> handle,
        NMMResultHolder result
    ) =>
        NMMRequestHelper.Send(
            component,
            isClient: true,
            NMMNewMatchmakingSettings.AddressOf(titleId, Path),
            request,
            handle,
            result
        );
}
