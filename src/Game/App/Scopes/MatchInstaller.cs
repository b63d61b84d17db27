using Engine.Content;
using Engine.Injection;
using Engine.Net;
using Engine.Physics;
using Engine.Scenes;
using RadazUvodarIderezi.Scripts.Ai;
using RadazUvodarIderezi.Scripts.Content;
using RadazUvodarIderezi.Scripts.Core;
using RadazUvodarIderezi.Scripts.Heist;
using RadazUvodarIderezi.Scripts.Match;
using RadazUvodarIderezi.Scripts.Presentation;
using RadazUvodarIderezi.Scripts.Simulation;
using RadazUvodarIderezi.Scripts.Simulation.Character;
using RadazUvodarIderezi.Scripts.Simulation.Firearm;
using RadazUvodarIderezi.Scripts.Simulation.Stats;
using RadazUvodarIderezi.Scripts.UI;
using RadazUvodarIderezi.Scripts.UI.HUD;

namespace RadazUvodarIderezi.Scripts.App;

/// <summary>The services of one match. What is static here is also wanted by stages that have no match around them.</summary>
public sealed class MatchInstaller : ScopeInstaller
{
    [Serialized]
    internal HUDCharacterPresenter _hudCharacterPresenter = null!;

    [Serialized]
    internal PhysicMaterialFXLookup _physicMaterialFXLookupAsset = null!;

    [Serialized]
    internal UISounds.Banks _uiSoundBanks = new();

    [Serialized]
    internal NetworkConfig _networkConfig = null!;

    [Serialized]
    internal PenetrationMaterialLookup _penetrationMaterialLookup = null!;

    [Serialized]
    internal PostProcessingManager _postProcessingManagerTemplate = null!;

    /// <summary>What any character needs to be steered and watched.</summary>
    public static void RegisterCharacterControl(ScopeBuilder builder)
    {
        builder.Register<Locator<MatchMode>>();
        builder.Register<Locator<IPlayerHud>>();
        builder.Register<SpectationManager>();
        builder.Register<FreezeInput>();
        builder.Register<FunnelManager>();
        builder.Register<GuardpointController>();
        builder.Register<WaypointManager>();
        builder.RegisterOnNewObject<GyroControl>(nameof(GyroControl));
    }

    public override void Install(ScopeBuilder builder, Transform scopeTransform)
    {
        RegisterMatchSystems(builder);
        builder.Register<LoadoutBlueprintProvider>().AsSelfAndInterfaces();
        builder.Register<AssetCache>().AsSelfAndInterfaces();
        builder.Register<HeroCharacterManager>().AsSelfAndInterfaces();
        RegisterCharacterControl(builder);
        builder.Register<BakedFirearmStatsCache>();
        RegisterEquipmentAssets(builder);
        builder.Register<ObjectPoolRoot>(Lifetime.PerScope);
        builder.Register<SimulationModel>();
        builder.Register<ScoreboardFacade>().AsSelfAndInterfaces();
        RegisterHud(builder, scopeTransform);
        RegisterEffects(builder, scopeTransform);
        builder.RegisterInstance(_networkConfig);
        builder.Register<NetworkObjectPool>();
        builder.Register<NetSessionCallbackDispatcher>().AsSelfAndInterfaces();
        builder.RegisterInstance(_penetrationMaterialLookup);
        RegisterPreLaunchCache<AnimationOverrideAsset>(builder);
        RegisterPreLaunchCache<Buff>(builder);
        builder.Register<DeployablesRegistry>();
        builder.RegisterSmartInjectedTemplate(_postProcessingManagerTemplate, scopeTransform);
        builder.Register<InterstitialQueue>();
        builder.Register(scope => new NetworkDamageIdLookup(
            scope.Resolve<AssetCache<AbilityConfig>>().AllAssets.Select(ability => ability.ShortId)
        ));
        builder.Register<PubSub>();
    }

    public override void OnBuild(Scope resolver, Transform scopeTransform)
    {
        resolver.Resolve<HUDCharacterPresenter>();
        resolver.Resolve<PostProcessingManager>();
    }

    internal static void RegisterPreLaunchCache<TAsset>(ScopeBuilder builder)
        where TAsset : EngineObject
    {
        builder.Register<AssetCache<TAsset>>().AsSelfAndInterfaces();
        builder.Register<CacheAssetsPreLaunch<TAsset>>().AsSelfAndInterfaces();
    }

    internal static void RegisterEquipmentAssets(ScopeBuilder builder)
    {
        builder.Register<CharacterLoadoutAssetsFactory>();
        RegisterPreLaunchCache<CharacterAssets>(builder);
        builder.Register<FirearmLoadoutAssetsFactory>();
        RegisterPreLaunchCache<FirearmAssets>(builder);
        builder.Register<BodyArmourLoadoutAssetsFactory>();
        RegisterPreLaunchCache<BodyArmourAssets>(builder);
        builder.Register<MaskLoadoutAssetsFactory>();
        RegisterPreLaunchCache<MaskAssets>(builder);
        builder.Register<SuitLoadoutAssetsFactory>();
        RegisterPreLaunchCache<SuitAssets>(builder);
        builder.Register<GlovesLoadoutAssetsFactory>();
        RegisterPreLaunchCache<GloveAssets>(builder);
        builder.Register<BagLoadoutAssetsFactory>();
        RegisterPreLaunchCache<BagAssets>(builder);
    }

    /// <summary>Footsteps and impacts. They need a <see cref="SoundManager"/>.</summary>
    internal static void RegisterSurfaceEffects(ScopeBuilder builder, PhysicMaterialFXLookup lookup, Transform parent)
    {
        builder.RegisterDataAsset(lookup);
        builder.RegisterTemplate(new SceneObject(nameof(BulletHoles)).Add<BulletHoles>(), parent);
        builder.Register<FxFacade>();
        builder.Register(_ => new SpatialPartition<PhysicsMaterial>(initialCapacity: 1024, quantization: 0.5f));
        builder.Register<PhysicMaterialRaycastCache>();
    }

    private static void RegisterMatchSystems(ScopeBuilder builder)
    {
        builder.Register<NetworkSceneManager>().AsSelfAndInterfaces();
        builder.Register<Locator<MatchConfig>>();
        builder.Register<Locator<LocalPlayerComponents>>();
        builder.Register<Locator<MatchAuthenticator>>();
        builder.Register<Locator<MatchInstanceData>>();
        builder.Register<HeistPayoutCalculator>();
        builder.Register<GrantMatchRewards>();
        builder.Register<MatchSummariser>();
    }

    /// <summary>The HUD sets its parts in these locators, so that the simulation runs as well without it.</summary>
    private void RegisterHud(ScopeBuilder builder, Transform scopeTransform)
    {
        builder.RegisterSmartInjectedTemplate(_hudCharacterPresenter, scopeTransform);
        builder.Register<Locator<IPlayerAlerts>>();
        builder.Register<Locator<ICasualtyAlerts>>();
        builder.Register<Locator<IItemAlerts>>();
        builder.Register<Locator<IObjectiveBanner>>();
    }

    private void RegisterEffects(ScopeBuilder builder, Transform scopeTransform)
    {
        builder.RegisterTemplate(new SceneObject(nameof(SoundManager)).Add<SoundManager>(), scopeTransform);
        builder.RegisterInstance(_uiSoundBanks);
        builder.Register<UISounds>().AsSelfAndInterfaces();
        RegisterSurfaceEffects(builder, _physicMaterialFXLookupAsset, scopeTransform);
    }
}
