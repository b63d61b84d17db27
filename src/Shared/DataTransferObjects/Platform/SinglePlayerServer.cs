using Backend.MultiplayerModels;

namespace RadazUvodarIderezi.Shared.DataTransferObjects;

/// <summary>Asks for a match of one's own after a ticket found nobody.</summary>
public sealed class SinglePlayerServerRequest
{
    public string? FullVersionString { get; set; }
    public string? FailedMatchmakingTicketQueue { get; set; }
    public string? FailedMatchmakingTicketId { get; set; }
}

public sealed class SinglePlayerServerResult
{
    public ServerMatchConfig ServerMatchConfig { get; set; }
}

public record struct ServerMatchConfig(string? MatchmakingQueueName, GetMatchResult? GetMatchResult);
