namespace RadazUvodarIderezi.Scripts.Simulation.Stats;

/// <summary>Armour, health and bleeding out. Delays count from the last damage; rates are points a second.</summary>
public struct HitPointStats
{
    public int MaxArmour;
    public float ArmourRechargeDelay;
    public float ArmourRechargeRate;
    public int MaxHealth;
    public float HealthRechargeDelay;
    public float HealthRechargeRate;
    public int BleedOutMaxHealth;
    public float BleedOutHealthDechargeRate;

    public override readonly string ToString() =>
        $"HitPointStats [Armor {MaxArmour}:{ArmourRechargeDelay}:{ArmourRechargeRate}] "
        + $"[Health {MaxHealth}:{HealthRechargeDelay}:{HealthRechargeRate}] "
        + $"[BleedOut {BleedOutMaxHealth}:{BleedOutHealthDechargeRate}]";
}
