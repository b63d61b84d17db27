using RadazUvodarIderezi.Scripts.Simulation.Firearm;
using RadazUvodarIderezi.Shared.Serialization;

namespace RadazUvodarIderezi.Scripts.Match;

/// <summary>A component of a match mode that hears of deaths and kills, on every peer.</summary>
public interface IOnCasualty
{
    void OnDeath(DamageReceiver receiver, DamageDealer? dealer);

    void OnKill(DamageDealer dealer, DamageReceiver? receiver, ShortId damageId);
}
