/*
 * Judges each answer by its status code, error text and body, and writes the outcome to the
 * caller's result. NMMRequestHelper.Send calls a handler through the dispatcher's lambda and waits
 * for m_Completed, so a handler must set it on each path, failures included. What counts as
 * success differs by operation: HasFailed demands a body, which the unregister, delete and get
 * handlers do not. Registering also stores the lobby id in the server's settings, which outlive
 * the result.
 */
using Engine;
using Engine.Diagnostics;
using Legacy.Online.Web;
using static Legacy.Online.Matchmaking.NMMRequestHelper;

namespace Legacy.Online.Matchmaking;

/// <summary>Turns the service's answers into results. Whatever has come, a result is complete afterwards.</summary>
public static class NMMServerResponseHandler
{
    private static EngineLog Log => Application.Current.Log;

    public static void UpdateNMMServerSettings(NMMLobbyResponseData inLobby) =>
        NMMServerSettings.Current.LobbyId = inLobby.LobbyId;

    public static void HandleRegisterServerResponse(NMMRegisterServerResultHolder inOutResult, WebRequest inRequest)
    {
        inOutResult.m_Failed = HasFailed(inRequest);
        // A body that parses stores its lobby id even when the status code has already marked the
        // request as failed.
        if (Parse<NMMLobbyResponseData>(inRequest.ResponseBody) is { } lobby)
        {
            inOutResult.m_LobbyId = lobby.LobbyId;
            UpdateNMMServerSettings(lobby);
            Log.Info($"NMM: Register Server: LobbyId retrieved and stored: {lobby.LobbyId}");
        }
        else
        {
            inOutResult.m_Failed = true;
            Log.Info("NMM: failed while deserializing result!");
        }

        inOutResult.m_Completed = true;
    }

    public static void HandleUnregisterServerResponse(NMMResultHolder inOutResult, WebRequest inRequest)
    {
        // Judged without HasFailed, because a 204 has no body and would count as a failure there.
        inOutResult.m_Failed = inRequest.Error.Length > 0 || inRequest.ResponseCode is not (200 or 201 or 204);
        inOutResult.m_Completed = true;
        Log.Info($"NMM Unregister Server: Status code: {inRequest.ResponseCode}");
    }

    public static void HandleRedeemTicketResponse(NMMRedeemTicketResultHolder inOutResult, WebRequest inRequest)
    {
        var body = inRequest.ResponseBody;
        inOutResult.m_Failed = HasFailed(inRequest);
        // Set before the body is read, so that the early returns below leave a completed result
        // too.
        inOutResult.m_Completed = true;
        Log.Info($"NMM: Server Redeem Ticket: Response raw: {WithoutTickets(body)}");
        if (Parse<NMMRedeemTicketResponseData>(body) is not { } answer)
        {
            inOutResult.m_Failed = true;
            return;
        }

        // Searched in the raw text, because the parsed Extra replaces null with a new object whose
        // zeros look like a real map and round.
        var hasExtra = !body.Contains("\"extra\":null", StringComparison.OrdinalIgnoreCase);
        if (!hasExtra)
        {
            Log.Info("NMM: Extra is null, I mean really null.");
        }

        Log.Info(
            $"NMM: Server Redeem Ticket: Ticket is valid: {answer.TicketIsValid}, playerId: {answer.Player.PlayerId}"
        );
        // An invalid ticket is an answer and not a failure: m_IsValid is false, m_Failed keeps the
        // verdict of HasFailed, and the other fields stay as they were.
        inOutResult.m_IsValid = answer.TicketIsValid;
        if (!answer.TicketIsValid)
        {
            return;
        }

        if (hasExtra)
        {
            var extra = answer.Lobby.Extra;
            Log.Info(
                $"NMM: Server Redeem Ticket: LobbyExtraData is set to - MapIndex: {extra.MapIndex}, "
                    + $"RoundCounter: {extra.RoundCounter}"
            );
            (inOutResult.m_MapIndex, inOutResult.m_RoundCounter) = (extra.MapIndex, extra.RoundCounter);
            inOutResult.m_ExtraSet = true;
        }

        inOutResult.m_GameMode = answer.Lobby.GameMode;
        // A valid ticket needs a team. Without one m_Failed is set although m_IsValid is true, so
        // callers must check both.
        if (answer.Player.Team.Length > 0)
        {
            inOutResult.m_Team = answer.Player.Team;
            return;
        }

        inOutResult.m_Failed = true;
        Log.Info("NMM: Server Redeem Ticket: Ticket is valid but PlayerData.Team seems to be null or empty!!!");
    }

    public static void HandlePutRematchResponse(NMMResultHolder inOutResult, WebRequest inRequest)
    {
        inOutResult.m_Failed = HasFailed(inRequest);
        Log.Info($"NMM: Server Put Rematch: Response raw: {WithoutTickets(inRequest.ResponseBody)}");
        // Success takes a 200 or 201, no error and the status "Waiting". An empty body skips this
        // check, but HasFailed has already failed it.
        if (
            inRequest.ResponseBody.Length > 0
            && Parse<NMMMatchmakingReponseData>(inRequest.ResponseBody)?.Status != "Waiting"
        )
        {
            Log.Info("NMM: Server Put Rematch: Response does not equal to 'Waiting'!!!");
            inOutResult.m_Failed = true;
        }

        inOutResult.m_Completed = true;
    }

    public static void HandleDeleteRematchResponse(NMMResultHolder inOutResult, WebRequest inRequest)
    {
        // Only 204 counts as done; even a 200 is a failure here.
        inOutResult.m_Failed = inRequest.ResponseCode != 204;
        inOutResult.m_Completed = true;
    }

    public static void HandleGetLobbyRematchResponse(NMMRematchGetResultHolder inOutResult, WebRequest inRequest)
    {
        var result = inOutResult.ResultHolder;
        // Here 202 passes as well. m_Failed is only ever raised in this method, so a holder used
        // for repeated asking must be cleared between requests.
        if (inRequest.ResponseCode is not (200 or 201 or 202))
        {
            Log.Info($"NMM: Server Get Rematch: Status: {inRequest.ResponseCode}");
            result.m_Failed = true;
        }

        Log.Info($"NMM: Server Get Rematch: Response raw: {WithoutTickets(inRequest.ResponseBody)}");
        // An empty body is no failure by itself and leaves ResponseData as it was; only text that
        // can't be parsed fails.
        if (Parse<NMMRematchGetResponseData>(inRequest.ResponseBody) is { } answer)
        {
            (inOutResult.ResponseData.Status, inOutResult.ResponseData.Players) = (answer.Status, answer.Players);
        }
        else if (inRequest.ResponseBody.Length > 0)
        {
            result.m_Failed = true;
        }

        result.m_Completed = true;
    }

    /// <summary>
    /// An empty body fails even with a 200, so this suits only operations that must answer with
    /// content.
    /// </summary>
    private static bool HasFailed(WebRequest request) =>
        request.ResponseBody.Length == 0 || request.Error.Length > 0 || request.ResponseCode is not (200 or 201);
}
