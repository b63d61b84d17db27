namespace Services.Matchmaking;

/// <summary>What matchmaking reads of an entry of the title's queue catalogue.</summary>
internal sealed record MatchQueue(
    string MatchmakingQueueName,
    int MaxPlayers,
    string? NodeType,
    bool AllowSinglePlayerServer,
    int GiveUpAfterSeconds
)
{
    public int TeamCount => NodeType == "PvP" ? 2 : 1;
    public int TeamSize => Math.Max(1, (MaxPlayers + TeamCount - 1) / TeamCount);

    /// <summary>How long a match waits for more players.</summary>
    public TimeSpan Patience => TimeSpan.FromSeconds(GiveUpAfterSeconds);

    public static MatchQueue Named(Call call, string? name) =>
        call.Title.Queues.GetValueOrDefault(name ?? "")
        ?? throw new Refusal(PlayFabErrorCode.MatchmakingQueueNotFound, "There is no such queue.");
}
