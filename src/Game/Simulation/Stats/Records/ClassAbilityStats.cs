namespace RadazUvodarIderezi.Scripts.Simulation.Stats;

public record struct ClassAbilityStats
{
    /// <summary>Seconds from one cast to the next.</summary>
    public float CoolDownDuration;
}
