namespace RadazUvodarIderezi.Scripts.Social;

/// <summary>Names under which a ticket tells the matchmaker of its player.</summary>
public static class MatchmakingConsts
{
    public const string PlayerCountAttribute = "PlayerCount";

    /// <summary>Tickets with the same one belong together.</summary>
    public const string PartyLinkAttribute = "PartyLink";
}
