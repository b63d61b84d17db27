/*
 * Registers, for each kind of equipment, a factory for its loadout assets and a cache that is
 * filled before launch. RegisterEquipment is the entry point and calls RegisterPreLaunchCache once
 * per asset type, so a new kind needs both lines.
 */
using Engine.Injection;
using Engine.Scenes;
using RadazUvodarIderezi.Scripts.Content;
using RadazUvodarIderezi.Scripts.Simulation.Firearm;

namespace RadazUvodarIderezi.Scripts.Simulation.Character;

public static class EquipmentRegistrations
{
    /// <summary>What characters wear and carry, loaded before the first tick.</summary>
    public static void RegisterEquipment(this ScopeBuilder builder)
    {
        builder.Register<BakedFirearmStatsCache>();
        builder.Register<CharacterLoadoutAssetsFactory>();
        builder.RegisterPreLaunchCache<CharacterAssets>();
        builder.Register<FirearmLoadoutAssetsFactory>();
        builder.RegisterPreLaunchCache<FirearmAssets>();
        builder.Register<BodyArmourLoadoutAssetsFactory>();
        builder.RegisterPreLaunchCache<BodyArmourAssets>();
        builder.Register<MaskLoadoutAssetsFactory>();
        builder.RegisterPreLaunchCache<MaskAssets>();
        builder.Register<SuitLoadoutAssetsFactory>();
        builder.RegisterPreLaunchCache<SuitAssets>();
        builder.Register<GlovesLoadoutAssetsFactory>();
        builder.RegisterPreLaunchCache<GloveAssets>();
        builder.Register<BagLoadoutAssetsFactory>();
        builder.RegisterPreLaunchCache<BagAssets>();
    }

    /// <summary>A cache of all assets of a type, which the launch of a match waits for.</summary>
    public static void RegisterPreLaunchCache<TAsset>(this ScopeBuilder builder)
        where TAsset : EngineObject
    {
        // Registered as itself too, because consumers such as Loadout inject the concrete
        // AssetCache of a type.
        builder.Register<AssetCache<TAsset>>().AsSelfAndInterfaces();
        // The generic argument ties this step to the cache above; without it the cache would be
        // registered with nothing here to have it filled before launch.
        builder.Register<CacheAssetsPreLaunch<TAsset>>().AsSelfAndInterfaces();
    }
}
