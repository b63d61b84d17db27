/*
 * Fetches a match that matchmaking has made: who plays, in which team, and where. The match id
 * comes from a finished ticket, and the queue is named along with it. ServerDetails is null when
 * the match has no server, and then the order of Members decides who hosts, so keep that order.
 */
namespace Backend.MultiplayerModels;

[Operation("Match/GetMatch")]
public sealed class GetMatchRequest : IRequest<GetMatchResult>
{
    public string? MatchId { get; set; }
    public string? QueueName { get; set; }
    public bool EscapeObject { get; set; }
    /// <summary>
    /// False unless set, and the members then come without Attributes to rely on.
    /// </summary>
    public bool ReturnMemberAttributes { get; set; }
}

public sealed class GetMatchResult
{
    public string? MatchId { get; set; }

    /// <summary>The first one hosts a match that has no server.</summary>
    public List<MatchmakingPlayerWithTeamAssignment> Members { get; set; } = [];
    public List<string>? RegionPreferences { get; set; }
    public ServerDetails? ServerDetails { get; set; }
}

public sealed class MatchmakingPlayerWithTeamAssignment
{
    public EntityKey? Entity { get; set; }
    public MatchmakingPlayerAttributes? Attributes { get; set; }
    public string? TeamId { get; set; }
}

public sealed class ServerDetails
{
    public string? Fqdn { get; set; }
    public string? IPV4Address { get; set; }
    /// <summary>
    /// A server may open several ports, so choose by Name or Protocol rather than by place.
    /// </summary>
    public List<Port> Ports { get; set; } = [];
    public string? Region { get; set; }
}

public sealed class Port
{
    public string? Name { get; set; }
    public int Num { get; set; }
    public string? Protocol { get; set; }
}
