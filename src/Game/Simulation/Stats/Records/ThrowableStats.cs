namespace RadazUvodarIderezi.Scripts.Simulation.Stats;

public record struct ThrowableStats
{
    /// <summary>How many a character carries.</summary>
    public int Quantity;
}
