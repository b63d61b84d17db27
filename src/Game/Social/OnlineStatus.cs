namespace RadazUvodarIderezi.Scripts.Social;

public enum OnlineStatus
{
    Offline,
    Invisible,
    InMainMenu,
    InParty,
    InMatch,
    Unknown,
}
