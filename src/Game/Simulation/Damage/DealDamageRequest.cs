using RadazUvodarIderezi.Shared.Serialization;

namespace RadazUvodarIderezi.Scripts.Simulation.Firearm;

/// <summary>One hit, before mitigation, blocking and armour. A bullet's time is the fire time of its round.</summary>
public readonly record struct DealDamageRequest(
    DamageReceiver? DamageReceiver,
    Vector3 SourcePosition,
    Vector3 ImpactPosition,
    float SimulationTime,
    int Amount,
    bool IsCriticalHit,
    ShortId DamageId,
    bool ShowDamageNumbers,
    bool IsBlockable,
    BulletDamageEffects BulletDamageEffects
)
{
    /// <summary>The result of this hit if it takes nothing.</summary>
    public DealDamageResult ToInitialDealDamageResult() =>
        new()
        {
            DamagePosition = ImpactPosition,
            IsCriticalHit = IsCriticalHit,
            SimulationTime = SimulationTime,
            ShowDamageNumbers = ShowDamageNumbers,
        };
}

[Flags]
public enum BulletDamageEffects
{
    None = 0,
    ArmorPiercing = 1,
}
