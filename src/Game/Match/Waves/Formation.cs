using Engine.Net;

namespace RadazUvodarIderezi.Scripts.Match;

/// <summary>A squad of police as it is ordered: whom it has, when it may come, and what it costs.</summary>
[Serializable]
public readonly record struct Formation
{
    public NetworkObject? LeaderTemplate { get; init; }
    public NetworkObject[] NonLeaderTemplates
    {
        get => field ?? [];
        init;
    }
    public int MinimumHeatMilestone { get; init; }
    public int MaximumHeatMilestone { get; init; }
    public bool HasSpecialUnit { get; init; }
    public int TicketCost { get; init; }

    public int CharacterCount => (LeaderTemplate is null ? 0 : 1) + NonLeaderTemplates.Length;
}
