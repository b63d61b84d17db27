namespace RadazUvodarIderezi.Scripts.Social;

/// <summary>What a player is doing. The numbers travel to other players.</summary>
public enum OnlineStatus
{
    Offline = 0,
    Invisible = 1,
    InMainMenu = 2,
    InParty = 3,
    InMatch = 4,
    Unknown = 5,
}
