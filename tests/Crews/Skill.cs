namespace Crews;

/// <summary>How well somebody fights.</summary>
/// <param name="Reaction">Ticks from seeing somebody to aiming at him.</param>
/// <param name="Rest">Ticks between two bursts.</param>
/// <param name="Clumsiness">Metres by which he misses at most.</param>
internal sealed record Skill(int Reaction, int Rest, float Clumsiness)
{
    public static readonly Skill Low = new(34, 34, 0.6f);
    public static readonly Skill Middle = new(21, 20, 0.35f);
    public static readonly Skill High = new(13, 9, 0.2f) { Patience = 4 };

    public static readonly Dictionary<string, Skill> All = new()
    {
        ["low"] = Low,
        ["middle"] = Middle,
        ["high"] = High,
    };

    /// <summary>Seconds for which he lies on the floor before he gives up.</summary>
    public float Patience { get; init; } = float.MaxValue;
}
