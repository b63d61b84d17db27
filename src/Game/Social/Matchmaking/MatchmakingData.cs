using RadazUvodarIderezi.Shared.Progression;

namespace RadazUvodarIderezi.Scripts.Social;

/// <summary>All of the party that matters for finding a match. When it changes, the search begins anew.</summary>
/// <param name="AllPlayersAreReady">They also have the money and the content for the contract.</param>
/// <param name="ShouldFragmentTicket">The party fills a match by itself, so everybody brings a ticket of his own.</param>
/// <param name="PartyId">Empty without a party.</param>
public readonly record struct MatchmakingData(
    bool AllPlayersAreReady,
    string? LeaderMatchmakingQueue,
    Difficulty LeaderDifficulty,
    bool ShouldFragmentTicket,
    bool LocalPlayerIsLeader,
    string PartyId
)
{
    /// <summary>Otherwise he joins the leader's ticket.</summary>
    public bool LocalPlayerIsTicketCreator => ShouldFragmentTicket || LocalPlayerIsLeader;
}
