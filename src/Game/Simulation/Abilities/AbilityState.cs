namespace RadazUvodarIderezi.Scripts.Simulation.Stats;

/// <summary>How far a cast is, as the components of the ability see it.</summary>
public enum AbilityState
{
    None = 0,
    Ready = 1,
    Charging = 2,
    Charged = 3,
    Casting = 4,
    Resetting = 5,
}
