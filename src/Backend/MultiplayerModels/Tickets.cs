/*
 * Takes players from asking for a match to having one. One player creates a ticket, those listed
 * in MembersToMatchWith join it by its id, and the ticket is then read again and again until it
 * shows a MatchId or a cancellation. That MatchId goes to GetMatch. Tickets are named by queue and
 * id together, so keep both until the end.
 */
namespace Backend.MultiplayerModels;

[Operation("Match/CreateMatchmakingTicket")]
public sealed class CreateMatchmakingTicketRequest : IRequest<CreateMatchmakingTicketResult>
{
    public MatchmakingPlayer? Creator { get; set; }
    /// <summary>
    /// Counted in seconds, and 0 unless set, so the caller has to choose a limit.
    /// </summary>
    public int GiveUpAfterSeconds { get; set; }
    public List<EntityKey>? MembersToMatchWith { get; set; }
    public string? QueueName { get; set; }
}

public sealed class CreateMatchmakingTicketResult
{
    public string TicketId { get; set; } = "";
}

[Operation("Match/JoinMatchmakingTicket")]
public sealed class JoinMatchmakingTicketRequest : IRequest<EmptyResult>
{
    public MatchmakingPlayer? Member { get; set; }
    public string? QueueName { get; set; }
    public string? TicketId { get; set; }
}

[Operation("Match/GetMatchmakingTicket")]
public sealed class GetMatchmakingTicketRequest : IRequest<GetMatchmakingTicketResult>
{
    public string? QueueName { get; set; }
    public string? TicketId { get; set; }
    public bool EscapeObject { get; set; }
}

public sealed class GetMatchmakingTicketResult
{
    public string? TicketId { get; set; }
    public string? Status { get; set; }
    /// <summary>
    /// Null as long as no match has been found.
    /// </summary>
    public string? MatchId { get; set; }
    /// <summary>
    /// Of use only when the ticket was cancelled; otherwise null.
    /// </summary>
    public string? CancellationReasonString { get; set; }
}

[Operation("Match/CancelMatchmakingTicket")]
public sealed class CancelMatchmakingTicketRequest : IRequest<EmptyResult>
{
    public string? QueueName { get; set; }
    public string? TicketId { get; set; }
}

/// <summary>
/// Needs no ticket id, so it also clears tickets whose ids the caller has lost, such as after a
/// restart.
/// </summary>
[Operation("Match/CancelAllMatchmakingTicketsForPlayer")]
public sealed class CancelAllMatchmakingTicketsForPlayerRequest : IRequest<EmptyResult>
{
    public EntityKey? Entity { get; set; }
    public string? QueueName { get; set; }
}

public sealed class MatchmakingPlayer
{
    public EntityKey? Entity { get; set; }
    public MatchmakingPlayerAttributes? Attributes { get; set; }
}

public sealed class MatchmakingPlayerAttributes
{
    /// <summary>
    /// The attributes as JSON; EscapedDataObject beside it holds them as text instead.
    /// </summary>
    public object? DataObject { get; set; }
    public string? EscapedDataObject { get; set; }
}
