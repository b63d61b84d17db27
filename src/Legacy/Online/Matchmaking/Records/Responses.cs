/*
 * Gives the service's JSON answers typed shapes, which NMMRequestHelper.Parse fills and the
 * response handlers read. Keys are matched by exact case, so renaming a member silently leaves it
 * at its default. Initialisers cover missing keys and setters replace null, which lets a reader
 * follow Lobby.Extra.MapIndex without null checks. Numbers and flags differ: a missing one stays 0
 * or false, but a JSON null for one makes the whole parse fail.
 */
namespace Legacy.Online.Matchmaking;

// The answers of the service. A member that is missing or null is empty, and never null itself.

public sealed class NMMMatchmakingReponseData
{
    /// <summary>
    /// HandlePutRematchResponse compares this with exactly "Waiting", so an empty status counts as
    /// a failure there.
    /// </summary>
    public string Status
    {
        get;
        set => field = value ?? "";
    } = "";
}

public sealed class NMMMatchmakeRequestResponseData
{
    public string LobbyId
    {
        get;
        set => field = value ?? "";
    } = "";
    public string Ticket
    {
        get;
        set => field = value ?? "";
    } = "";
    public string GameMode
    {
        get;
        set => field = value ?? "";
    } = "";
    public string Status
    {
        get;
        set => field = value ?? "";
    } = "";
    public string ServerHost
    {
        get;
        set => field = value ?? "";
    } = "";
    /// <summary>
    /// Kept as text, so whoever needs a number must parse it; empty means that no port came.
    /// </summary>
    public string ServerPort
    {
        get;
        set => field = value ?? "";
    } = "";
}

public sealed class NMMLobbyInfoResponseData
{
    public string LobbyId
    {
        get;
        set => field = value ?? "";
    } = "";
    public string Build
    {
        get;
        set => field = value ?? "";
    } = "";
    public string GameMode
    {
        get;
        set => field = value ?? "";
    } = "";
    public string Region
    {
        get;
        set => field = value ?? "";
    } = "";
    public string ServerHost
    {
        get;
        set => field = value ?? "";
    } = "";
    public string ServerIPv4
    {
        get;
        set => field = value ?? "";
    } = "";
    public string ServerIPv6
    {
        get;
        set => field = value ?? "";
    } = "";
    public string ServerPort
    {
        get;
        set => field = value ?? "";
    } = "";
    public string[] Players
    {
        get;
        set => field = value ?? [];
    } = [];
    public string Ticket
    {
        get;
        set => field = value ?? "";
    } = "";
    public int RunTime { get; set; }

    /// <summary>The host's name, or without one its address.</summary>
    public string GetIPv4() => ServerHost.Length > 0 ? ServerHost : ServerIPv4;
}

public sealed class NMMLobbyResponseData
{
    public string LobbyId
    {
        get;
        set => field = value ?? "";
    } = "";
}

public sealed class NMMPlayerResponseData
{
    public string PlayerId
    {
        get;
        set => field = value ?? "";
    } = "";
    /// <summary>
    /// Left empty on a valid ticket, this makes HandleRedeemTicketResponse report a failure.
    /// </summary>
    public string Team
    {
        get;
        set => field = value ?? "";
    } = "";
}

public sealed class NMMExtraData
{
    public string Map
    {
        get;
        set => field = value ?? "";
    } = "";
    public int RoundCounter { get; set; }
    /// <summary>
    /// A quoted "3" is read as 3 here, which matters because GenerateExtra writes this value in
    /// quotes.
    /// </summary>
    public int MapIndex { get; set; }
}

public sealed class NMMLobbyExtraData
{
    /// <summary>
    /// A null turns into a new object with zeros, so null can't be told from here; the redeem
    /// handler looks for it in the raw body.
    /// </summary>
    public NMMExtraData Extra
    {
        get;
        set => field = value ?? new();
    } = new();
    public string GameMode
    {
        get;
        set => field = value ?? "";
    } = "";
}

public sealed class NMMRedeemTicketResponseData
{
    /// <summary>
    /// Stays false when the key is missing, and the redeem handler then copies neither player nor
    /// lobby.
    /// </summary>
    public bool TicketIsValid { get; set; }
    public NMMPlayerResponseData Player
    {
        get;
        set => field = value ?? new();
    } = new();
    public NMMLobbyExtraData Lobby
    {
        get;
        set => field = value ?? new();
    } = new();
}

public sealed class NMMRematchGetPlayerData
{
    public string PlayerId
    {
        get;
        set => field = value ?? "";
    } = "";
    public string Ticket
    {
        get;
        set => field = value ?? "";
    } = "";
}

public sealed class NMMRematchGetResponseData
{
    public string Status
    {
        get;
        set => field = value ?? "";
    } = "";
    /// <summary>
    /// HandleGetLobbyRematchResponse passes this same array on to the caller's result, without
    /// copying it.
    /// </summary>
    public NMMRematchGetPlayerData[] Players
    {
        get;
        set => field = value ?? [];
    } = [];
}

public sealed class NMMSessionTokenResponseData
{
    public string SessionTicket
    {
        get;
        set => field = value ?? "";
    } = "";
}

public sealed class NMMSessionTokenResponseRootData
{
    /// <summary>
    /// The lower-case names here are the JSON keys themselves and must keep their case to be
    /// filled.
    /// </summary>
    public int code { get; set; }
    public string status
    {
        get;
        set => field = value ?? "";
    } = "";
    public NMMSessionTokenResponseData data
    {
        get;
        set => field = value ?? new();
    } = new();
}
