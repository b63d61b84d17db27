/*
 * Registers what a match needs for firearms and damage: baked firearm stats, a serialized
 * penetration lookup, casualty alerts and the network ids of abilities.
 */
using Engine.Content;
using Engine.Injection;
using Engine.Scenes;
using RadazUvodarIderezi.Scripts.Content;
using RadazUvodarIderezi.Scripts.Core;
using RadazUvodarIderezi.Scripts.Simulation.Firearm;
using RadazUvodarIderezi.Scripts.Simulation.Stats;

namespace RadazUvodarIderezi.Scripts.App;

public sealed partial class MatchInstaller
{
    [Serialized]
    internal PenetrationMaterialLookup _penetrationMaterialLookup = null!;

    partial void RegisterFirearms(ScopeBuilder builder, Transform scopeTransform) =>
        builder.Register<BakedFirearmStatsCache>();

    partial void RegisterPenetration(ScopeBuilder builder, Transform scopeTransform) =>
        builder.RegisterInstance(_penetrationMaterialLookup);

    partial void RegisterDamageLookup(ScopeBuilder builder, Transform scopeTransform)
    {
        builder.Register<Locator<ICasualtyAlerts>>();
        // The factory puts off reading the ability cache until the lookup is created, as nothing
        // can be resolved during registration. An ability missing from AllAssets gives no id.
        builder.Register(scope => new NetworkDamageIdLookup(
            scope.Resolve<AssetCache<AbilityConfig>>().AllAssets.Select(ability => ability.ShortId)
        ));
    }
}
