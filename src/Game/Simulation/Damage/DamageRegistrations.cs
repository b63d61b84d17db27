/*
 * Extends a scope builder with the damage services: the given penetration lookup as a ready
 * instance, and a damage id lookup built from the short ids of all cached ability configs.
 */
using Engine.Injection;
using RadazUvodarIderezi.Scripts.Content;
using RadazUvodarIderezi.Scripts.Simulation.Stats;

namespace RadazUvodarIderezi.Scripts.Simulation.Firearm;

public static class DamageRegistrations
{
    public static void RegisterDamage(this ScopeBuilder builder, PenetrationMaterialLookup penetration)
    {
        builder.RegisterInstance(penetration);
        builder.Register(scope => new NetworkDamageIdLookup(
            scope.Resolve<AssetCache<AbilityConfig>>().AllAssets.Select(ability => ability.ShortId)
        ));
    }
}
