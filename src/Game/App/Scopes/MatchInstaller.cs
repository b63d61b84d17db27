/*
 * Registers the services of a match in one list and starts two of them after the build. Install
 * hands its serialized assets to the builder or to the extension method of an area, with the
 * scope's transform as parent for templates. OnBuild is called later with a resolver for the
 * finished container, and fetches the HUD presenter and the post-processing manager from it, so a
 * change to either registration has to be matched there.
 */
using Engine.Content;
using Engine.Injection;
using Engine.Net;
using Engine.Scenes;
using RadazUvodarIderezi.Scripts.Ai;
using RadazUvodarIderezi.Scripts.Content;
using RadazUvodarIderezi.Scripts.Core;
using RadazUvodarIderezi.Scripts.Heist;
using RadazUvodarIderezi.Scripts.Match;
using RadazUvodarIderezi.Scripts.Presentation;
using RadazUvodarIderezi.Scripts.Simulation.Character;
using RadazUvodarIderezi.Scripts.Simulation.Firearm;
using RadazUvodarIderezi.Scripts.Simulation.Stats;
using RadazUvodarIderezi.Scripts.UI;
using RadazUvodarIderezi.Scripts.UI.HUD;

namespace RadazUvodarIderezi.Scripts.App;

/// <summary>The services of one match. An area is a line of the list.</summary>
public sealed class MatchInstaller : ScopeInstaller
{
    /// <summary>
    /// The null! quiets the compiler's null check and nothing more: the field stays null until a
    /// value is set from outside.
    /// </summary>
    [Serialized]
    internal HUDCharacterPresenter _hudCharacterPresenter = null!;

    [Serialized]
    internal PhysicMaterialFXLookup _physicMaterialFXLookupAsset = null!;

    /// <summary>
    /// Starts as a new object, unlike the other assets, so it is not null even when nothing has
    /// been assigned.
    /// </summary>
    [Serialized]
    internal UISounds.Banks _uiSoundBanks = new();

    [Serialized]
    internal NetworkConfig _networkConfig = null!;

    [Serialized]
    internal PenetrationMaterialLookup _penetrationMaterialLookup = null!;

    [Serialized]
    internal PostProcessingManager _postProcessingManagerTemplate = null!;

    public override void Install(ScopeBuilder builder, Transform scopeTransform)
    {
        builder.RegisterMatchSystems();
        builder.Register<LoadoutBlueprintProvider>().AsSelfAndInterfaces();
        builder.Register<PushLoadoutPreLaunch>().AsSelfAndInterfaces();
        builder.Register<AssetCache>().AsSelfAndInterfaces();
        builder.Register<HeroCharacterManager>().AsSelfAndInterfaces();
        builder.RegisterCharacterControl();
        builder.RegisterEquipment();
        // One pool root per scope, so a match does not share the one of another scope.
        builder.Register<ObjectPoolRoot>(Lifetime.PerScope);
        builder.Register<SimulationModel>();
        builder.Register<ScoreboardFacade>().AsSelfAndInterfaces();
        builder.RegisterHud(_hudCharacterPresenter, scopeTransform);
        builder.RegisterAi();
        builder.RegisterEffects(_physicMaterialFXLookupAsset, scopeTransform);
        builder.RegisterInstance(_uiSoundBanks);
        builder.Register<UISounds>().AsSelfAndInterfaces();
        builder.RegisterInstance(_networkConfig);
        builder.Register<NetworkObjectPool>();
        builder.Register<NetSessionCallbackDispatcher>().AsSelfAndInterfaces();
        builder.RegisterDamage(_penetrationMaterialLookup);
        builder.RegisterPreLaunchCache<AnimationOverrideAsset>();
        builder.RegisterAbilities();
        builder.RegisterSmartInjectedTemplate(_postProcessingManagerTemplate, scopeTransform);
        builder.RegisterHeist();
        builder.Register<PubSub>();
    }

    public override void OnBuild(Scope resolver, Transform scopeTransform)
    {
        // The result is dropped, because resolving is what makes the container create the
        // presenter now and not at its first use by another service.
        resolver.Resolve<HUDCharacterPresenter>();
        resolver.Resolve<PostProcessingManager>();
    }
}
