using RadazUvodarIderezi.Scripts.Simulation.Character;

namespace RadazUvodarIderezi.Scripts.Simulation.Firearm;

/// <summary>Anything that keeps a pool of damage.</summary>
public interface IHitPoints
{
    float LastTookDamageTime { get; }

    /// <summary>Works out a hit on any peer, and changes the pool only with <paramref name="applyDamage"/>.</summary>
    DealDamageResult TakeDamage(
        in DealDamageRequest dealDamageRequest,
        bool applyDamage,
        DamageDealer? damageDealer,
        NetworkTeamId team
    );
}

/// <summary>Softens hits in heists, before blocking and armour. It may remember earlier ones.</summary>
public interface IDamageMitigator
{
    int GetMitigatedDamageAmount(int amount, float simulationTime);
}
