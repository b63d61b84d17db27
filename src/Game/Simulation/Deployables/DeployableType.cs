namespace RadazUvodarIderezi.Scripts.Simulation.Stats;

/// <summary>The help that a deployable offers to those around it.</summary>
public enum DeployableType
{
    Health = 0,
    Ammo = 1,
    Armor = 2,
    Buff = 3,
    COUNT = 4,
}
