namespace RadazUvodarIderezi.Scripts.Simulation.Firearm;

/// <summary>What a receiver is. Only kills of <see cref="Civilian"/> and <see cref="Normal"/> ones are counted.</summary>
public enum KillType
{
    None = 0,
    Civilian = 1,
    Normal = 2,
    Deployable = 3,
    Camera = 4,
    Breakable = 5,
}
