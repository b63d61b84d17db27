/*
 * Takes a player from a matchmaking ticket to a match through the calling thread's
 * BackendConnection. One player creates a ticket, others may join it, GetMatchmakingTicket tells
 * how it stands, and GetMatch reads the match once one is found. A call brings a single answer and
 * nothing is pushed afterwards, so waiting for a match means asking again.
 */
using Backend.MultiplayerModels;

namespace Backend;

/// <summary>Matchmaking by tickets.</summary>
public static class PlayFabMultiplayerAPI
{
    public static void CreateMatchmakingTicket(
        CreateMatchmakingTicketRequest request,
        Action<CreateMatchmakingTicketResult>? resultCallback,
        Action<PlayFabError>? errorCallback,
        object? customData = null,
        Dictionary<string, string>? extraHeaders = null
    ) => BackendConnection.Current.Call(request, resultCallback, errorCallback, customData, extraHeaders);

    public static void JoinMatchmakingTicket(
        JoinMatchmakingTicketRequest request,
        Action<EmptyResult>? resultCallback,
        Action<PlayFabError>? errorCallback,
        object? customData = null,
        Dictionary<string, string>? extraHeaders = null
    ) => BackendConnection.Current.Call(request, resultCallback, errorCallback, customData, extraHeaders);

    /// <summary>
    /// Start the next poll from the callback of the last one: calls run side by side, and an older
    /// state could otherwise arrive after a newer one.
    /// </summary>
    public static void GetMatchmakingTicket(
        GetMatchmakingTicketRequest request,
        Action<GetMatchmakingTicketResult>? resultCallback,
        Action<PlayFabError>? errorCallback,
        object? customData = null,
        Dictionary<string, string>? extraHeaders = null
    ) => BackendConnection.Current.Call(request, resultCallback, errorCallback, customData, extraHeaders);

    public static void CancelMatchmakingTicket(
        CancelMatchmakingTicketRequest request,
        Action<EmptyResult>? resultCallback,
        Action<PlayFabError>? errorCallback,
        object? customData = null,
        Dictionary<string, string>? extraHeaders = null
    ) => BackendConnection.Current.Call(request, resultCallback, errorCallback, customData, extraHeaders);

    /// <summary>
    /// Helps after a ConnectionError from CreateMatchmakingTicket, when a ticket may exist whose id
    /// never reached the caller.
    /// </summary>
    public static void CancelAllMatchmakingTicketsForPlayer(
        CancelAllMatchmakingTicketsForPlayerRequest request,
        Action<EmptyResult>? resultCallback,
        Action<PlayFabError>? errorCallback,
        object? customData = null,
        Dictionary<string, string>? extraHeaders = null
    ) => BackendConnection.Current.Call(request, resultCallback, errorCallback, customData, extraHeaders);

    public static void GetMatch(
        GetMatchRequest request,
        Action<GetMatchResult>? resultCallback,
        Action<PlayFabError>? errorCallback,
        object? customData = null,
        Dictionary<string, string>? extraHeaders = null
    ) => BackendConnection.Current.Call(request, resultCallback, errorCallback, customData, extraHeaders);
}
