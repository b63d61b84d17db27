/*
 * Builds the requests that start, query and cancel matchmaking. All of them pass through
 * AddDefaultHeaders, which puts the session token into a header, so it does not appear in the
 * body. Only the start request has a body, JSON put together by hand.
 */
using Legacy.Online.Web;

namespace Legacy.Online.Matchmaking;

public static class NMMClientRequestFactory
{
    public const string DefaultRegion = "EUWest";

    public static RestRequest PrepareMatchmakeRequest(
        string inSessionToken,
        string inGameMode,
        string inRegion,
        IReadOnlyList<string>? inGroup,
        string inBuild
    )
    {
        // Each value is escaped because it lands between literal quotes, where a bare quote would
        // end the string early.
        var fields =
            $"\r\n  \"Build\": \"{NMMRequestHelper.Escaped(inBuild)}\",\r\n  \"GameMode\": \"{NMMRequestHelper.Escaped(inGameMode)}\",\r\n"
            + $"  \"Region\": \"{NMMRequestHelper.Escaped(inRegion)}\"";
        // A player without a group sends no Slots at all, rather than an empty list. The leading
        // comma belongs to this part, so the JSON stays valid either way.
        var slots = inGroup is { Count: > 0 } ? $", \"Slots\": [ {GeneratePlayerList(inGroup)} ]" : "";
        return AddDefaultHeaders(inSessionToken, new RestRequest(RestMethod.PUT))
            .AddHeader("Content-Type", NMMRequestHelper.ContentType)
            .AddBody(NMMRequestHelper.ContentType, $"{{{fields}{slots}\r\n}}");
    }

    public static RestRequest PrepareGetMatchmakingStatus(string inSessionToken) =>
        AddDefaultHeaders(inSessionToken, new RestRequest(RestMethod.GET));

    public static RestRequest PrepareDelMatchmakeRequest(string inSessionToken) =>
        AddDefaultHeaders(inSessionToken, new RestRequest(RestMethod.DELETE));

    public static RestRequest AddDefaultHeaders(string inSessionToken, RestRequest inRequest) =>
        inRequest
            .AddHeader("Cache-Control", NMMRequestHelper.CacheControl)
            .AddHeader(NMMRequestHelper.ClientKeyHeader, inSessionToken)
            .AddHeader("Accept", NMMRequestHelper.ContentType);

    /// <summary>
    /// Players a and b give {"PlayerId": "a"},{"PlayerId": "b"}; the caller adds the square
    /// brackets.
    /// </summary>
    public static string GeneratePlayerList(IReadOnlyList<string> inGroup) =>
        string.Join(',', inGroup.Select(player => $"{{\"PlayerId\": \"{NMMRequestHelper.Escaped(player)}\"}}"));
}
