/*
 * Registers loadout blueprints and the equipment assets of a match. The generic helper registers
 * two services for one asset type, a cache and its pre-launch companion. The equipment list calls
 * it for seven types and adds a loadout factory for each of them, while animation overrides use
 * the helper alone.
 */
using Engine.Injection;
using Engine.Scenes;
using RadazUvodarIderezi.Scripts.Content;
using RadazUvodarIderezi.Scripts.Core;
using RadazUvodarIderezi.Scripts.Simulation.Firearm;

namespace RadazUvodarIderezi.Scripts.App;

public sealed partial class MatchInstaller
{
    /// <summary>
    /// Both services are offered by their interfaces too, so code that gathers them that way need
    /// not know TAsset.
    /// </summary>
    internal static void RegisterPreLaunchCache<TAsset>(ScopeBuilder builder)
        where TAsset : EngineObject
    {
        builder.Register<AssetCache<TAsset>>().AsSelfAndInterfaces();
        builder.Register<CacheAssetsPreLaunch<TAsset>>().AsSelfAndInterfaces();
    }

    partial void RegisterBlueprints(ScopeBuilder builder, Transform scopeTransform)
    {
        builder.Register<Locator<IPlayerInventories>>();
        builder.Register<LoadoutBlueprintProvider>().AsSelfAndInterfaces();
    }

    partial void RegisterEquipment(ScopeBuilder builder, Transform scopeTransform) => RegisterEquipmentAssets(builder);

    /// <summary>
    /// Static and without a transform, so equipment can be registered without an installer
    /// instance. Each type has a line in both groups, its cache and its factory, and a new type
    /// should follow suit.
    /// </summary>
    internal static void RegisterEquipmentAssets(ScopeBuilder builder)
    {
        RegisterPreLaunchCache<CharacterAssets>(builder);
        RegisterPreLaunchCache<FirearmAssets>(builder);
        RegisterPreLaunchCache<BodyArmourAssets>(builder);
        RegisterPreLaunchCache<MaskAssets>(builder);
        RegisterPreLaunchCache<SuitAssets>(builder);
        RegisterPreLaunchCache<GloveAssets>(builder);
        RegisterPreLaunchCache<BagAssets>(builder);
        builder.Register<CharacterLoadoutAssetsFactory>();
        builder.Register<FirearmLoadoutAssetsFactory>();
        builder.Register<BodyArmourLoadoutAssetsFactory>();
        builder.Register<MaskLoadoutAssetsFactory>();
        builder.Register<SuitLoadoutAssetsFactory>();
        builder.Register<GlovesLoadoutAssetsFactory>();
        builder.Register<BagLoadoutAssetsFactory>();
    }

    partial void RegisterAnimationOverrides(ScopeBuilder builder, Transform scopeTransform) =>
        RegisterPreLaunchCache<AnimationOverrideAsset>(builder);
}
