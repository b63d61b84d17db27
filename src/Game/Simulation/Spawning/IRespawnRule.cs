namespace RadazUvodarIderezi.Scripts.Simulation.Character;

/// <summary>The component of a match mode that brings the dead back.</summary>
public interface IRespawnRule
{
    /// <summary>Seconds from a death to the request for a spawn point.</summary>
    float RespawnDuration { get; }
}
