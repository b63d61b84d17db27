using RadazUvodarIderezi.Scripts.Ai;

namespace Content.Simulation;

/// <summary>How somebody fights. Seconds are drawn between the two, metres are where he likes to stand.</summary>
/// <param name="Pulls">How often he pulls the trigger for a burst: a pistol gives one round each time.</param>
/// <param name="TakesCover">Only covers against the crew are known, so its own bots do without.</param>
/// <param name="StaysWithPlayer">He fights from beside a player of his own, and not from where the fight leads him.</param>
internal sealed record Temper(
    (float Least, float Most) Reaction,
    (float Least, float Most) Rest,
    int Bursts,
    (float Near, float Far) Distance,
    AiShootingRequest.BurstType Burst = AiShootingRequest.BurstType.Default,
    int Pulls = 1,
    bool GoesRound = false,
    bool TakesCover = true,
    bool StaysWithPlayer = false
)
{
    /// <summary>Three bursts, then he ducks and reloads: come out then.</summary>
    public static readonly Temper Patrol = new((0.8f, 1.2f), (1, 2), 3, (7, 14));

    public static readonly Temper Pistol = Patrol with { Pulls = 3 };

    /// <summary>He reports first and shoots later.</summary>
    public static readonly Temper Guard = new((1, 1.5f), (1.8f, 3), 2, (6, 14), Pulls: 3);

    /// <summary>He comes by the other door.</summary>
    public static readonly Temper Riot = new((0.6f, 1), (0.8f, 1.6f), 3, (6, 12), GoesRound: true);

    public static readonly Temper Plate = new((1, 1.4f), (0.8f, 1.2f), 4, (4, 8), AiShootingRequest.BurstType.Long);

    /// <summary>He stays near you, and picks you up. The police are yours to shoot.</summary>
    public static readonly Temper Crew = new(
        (2.4f, 3.6f),
        (7.5f, 11),
        3,
        (8, 16),
        TakesCover: false,
        StaysWithPlayer: true
    );

    /// <summary>The same one once you have your hands full.</summary>
    public static readonly Temper CrewInNeed = Crew with { Reaction = (0.6f, 0.9f), Rest = (2.5f, 3.8f) };

    /// <summary>He plays by your rules, and is a little slower than you.</summary>
    public static readonly Temper Rival = new((0.35f, 0.7f), (0.5f, 1.1f), 2, (8, 18), TakesCover: false);

    /// <summary>One shot at a time: cross while he breathes.</summary>
    public static readonly Temper Marksman = new((2, 2.8f), (3, 4.5f), 2, (18, 30), AiShootingRequest.BurstType.Single);
}
