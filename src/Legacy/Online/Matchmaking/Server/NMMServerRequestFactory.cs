/*
 * Builds the descriptions of a server's requests: method, headers and, for POST and PUT, a JSON
 * body. The Prepare methods start from AddDefaultHeaders, which adds the server's secret key, and
 * take their body from the text builders below. Those write JSON by hand, so a text must pass
 * through Escaped, while numbers and ready-made fragments go in as they are. Nothing is sent here,
 * and the address is added later by the dispatcher.
 */
using Legacy.Online.Web;
using static Legacy.Online.Matchmaking.NMMRequestHelper;

namespace Legacy.Online.Matchmaking;

public static class NMMServerRequestFactory
{
    public const string DefaultIpAdress = "127.0.0.1";
    public const string DefaultPort = "8888";
    public const string DefaultRegion = "EUWest";
    public const string DefaultGameMode = "TEST";
    public const string DefaultBuild = "Test12";

    public static RestRequest PrepareRegisterServerRequest(
        string inIPv4,
        string inIPv6,
        int inPort,
        string inRegion,
        string inGameMode,
        string inBuild
    ) =>
        AddDefaultHeadersAndContentType(new RestRequest(RestMethod.POST))
            .AddBody(ContentType, GetRegisterServerRequestBody(inBuild, inGameMode, inRegion, inIPv4, inIPv6, inPort));

    /// <summary>
    /// Names a content type although it carries no body, unlike the DELETE of a rematch, which has
    /// only the default headers.
    /// </summary>
    public static RestRequest PrepareUnregisterServerRequest() =>
        AddDefaultHeadersAndContentType(new RestRequest(RestMethod.DELETE));

    public static RestRequest PrepareRedeemTicketRequest(string inLobbyId, string inTicket, string inPlayerId) =>
        AddDefaultHeadersAndContentType(new RestRequest(RestMethod.POST))
            .AddBody(ContentType, GetRedeemTicketRequestBody(inLobbyId, inTicket, inPlayerId));

    /// <summary>
    /// Mismatched players and sides throw from GenerateSlots, so no description is returned for
    /// them.
    /// </summary>
    public static RestRequest PrepareRematchPutRequest(
        string inGameMode,
        int inMapIndex,
        int inRoundCounter,
        IReadOnlyList<string>? inPlayerIds,
        IReadOnlyList<string>? inPlayerSides,
        string inRegion,
        string inBuild
    ) =>
        AddDefaultHeadersAndContentType(new RestRequest(RestMethod.PUT))
            .AddBody(
                ContentType,
                GetRematchRequestBody(
                    inBuild,
                    inGameMode,
                    inRegion,
                    GenerateSlots(inPlayerIds, inPlayerSides),
                    GenerateExtra(inMapIndex, inRoundCounter)
                )
            );

    public static RestRequest PrepareRematchDeleteRequest() => AddDefaultHeaders(new RestRequest(RestMethod.DELETE));

    /// <summary>Asks how a rematch stands.</summary>
    public static RestRequest PrepareGetLobbyInfoRequest() => AddDefaultHeaders(new RestRequest(RestMethod.GET));

    /// <summary>
    /// The secret key is read from the current server settings each time, so a changed key applies
    /// to requests built afterwards, not to those already built.
    /// </summary>
    public static RestRequest AddDefaultHeaders(RestRequest inRequest) =>
        inRequest
            .AddHeader("Cache-Control", CacheControl)
            .AddHeader(ServerKeyHeader, NMMServerSettings.Current.SecretKey)
            .AddHeader("Accept", ContentType);

    public static RestRequest AddDefaultHeadersAndContentType(RestRequest inRequest) =>
        AddDefaultHeaders(inRequest).AddHeader("Content-Type", ContentType);

    /// <summary>
    /// The port goes in as a bare number, 8888 giving "ServerPort":8888, while the other values are
    /// quoted and escaped.
    /// </summary>
    public static string GetRegisterServerRequestBody(
        string inBuild,
        string inGameMode,
        string inRegion,
        string inIPv4,
        string inIPv6,
        int inPort
    ) =>
        $"{{\r\n  \"Build\": \"{Escaped(inBuild)}\",\r\n  \"GameMode\": \"{Escaped(inGameMode)}\",\r\n"
        + $"  \"Region\": \"{Escaped(inRegion)}\",\r\n  \"ServerIPv4\": \"{Escaped(inIPv4)}\",\r\n"
        + $" \"ServerIPv6\": \"{Escaped(inIPv6)}\",\r\n  \"ServerPort\":{inPort}\r\n}}";

    public static string GetRedeemTicketRequestBody(string inLobbyId, string inTicket, string inPlayerId) =>
        $"{{\r\n  \"LobbyId\": \"{Escaped(inLobbyId)}\",\r\n"
        + $"  \"Ticket\": \"{Escaped(inTicket)}\", \"PlayerId\": \"{Escaped(inPlayerId)}\"}}";

    /// <summary>
    /// inSlots and inExtra are inserted without escaping, so they must already be valid JSON, as
    /// GenerateSlots and GenerateExtra return it.
    /// </summary>
    public static string GetRematchRequestBody(
        string inBuild,
        string inGameMode,
        string inRegion,
        string inSlots,
        string inExtra
    ) =>
        $"{{\"Build\": \"{Escaped(inBuild)}\", \"GameMode\": \"{Escaped(inGameMode)}\", "
        + $"\"Region\": \"{Escaped(inRegion)}\", \"Slots\": {inSlots}, \"Extra\": {inExtra}}}";

    /// <summary>Each player with the side to play on.</summary>
    public static string GenerateSlots(IReadOnlyList<string>? inPlayerIds, IReadOnlyList<string>? inPlayerSides)
    {
        // Without players the list is empty and the sides are not checked, even if some were
        // given.
        if (inPlayerIds is not { Count: > 0 })
        {
            return "[]";
        }

        if (inPlayerSides is not { Count: > 0 })
        {
            throw new ArgumentException("InPlayerSides is not valid.");
        }

        // Zip stops at the shorter list without complaint, so unequal counts have to be caught
        // here or players would be dropped.
        if (inPlayerSides.Count != inPlayerIds.Count)
        {
            throw new ArgumentException("Number of sides doesn't match number of players!");
        }

        // Pairs by position and writes the side in capitals: player "p1" with side "blue" gives
        // {"PlayerId": "p1","Team": "BLUE"}. No side may be null.
        var slots = inPlayerIds.Zip(
            inPlayerSides,
            (player, side) =>
                $"{{\"PlayerId\": \"{Escaped(player)}\",\"Team\": \"{Escaped(side.ToUpperInvariant())}\"}}"
        );
        return $"[{string.Join(',', slots)}]";
    }

    /// <summary>
    /// The map index is quoted and the round is not: 2 and 5 give {"MapIndex": "2",
    /// "RoundCounter":5}. Parse accepts both forms.
    /// </summary>
    public static string GenerateExtra(int inMapIndex, int inRoundCounter) =>
        $"{{\"MapIndex\": \"{inMapIndex}\", \"RoundCounter\":{inRoundCounter}}}";
}
