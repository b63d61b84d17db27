/*
 * Registers the services of the whole run and wakes those that have to work unasked. Install comes
 * first and only fills the builder, partly line by line and partly through extension methods that
 * each cover an area. OnBuild then gets the finished scope and resolves the services that nobody
 * else need ask for. The serialized assets have to be assigned before either runs.
 */
using Engine.Audio;
using Engine.Content;
using Engine.Injection;
using Engine.Net;
using Engine.Scenes;
using RadazUvodarIderezi.Scripts.Analytics;
using RadazUvodarIderezi.Scripts.Content;
using RadazUvodarIderezi.Scripts.Core;
using RadazUvodarIderezi.Scripts.Heist;
using RadazUvodarIderezi.Scripts.Loadouts;
using RadazUvodarIderezi.Scripts.Lobby;
using RadazUvodarIderezi.Scripts.Localisation;
using RadazUvodarIderezi.Scripts.Match;
using RadazUvodarIderezi.Scripts.Notifications;
using RadazUvodarIderezi.Scripts.PlayerSettings;
using RadazUvodarIderezi.Scripts.PlayFab;
using RadazUvodarIderezi.Scripts.Purchases;
using RadazUvodarIderezi.Scripts.Simulation.Stats;
using RadazUvodarIderezi.Scripts.Social;
using RadazUvodarIderezi.Scripts.UI;
using RadazUvodarIderezi.Shared.Systems;

namespace RadazUvodarIderezi.Scripts.App;

/// <summary>The services that last as long as the game runs. An area is a line of the list.</summary>
public sealed class GlobalInstaller : ScopeInstaller
{
    /// <summary>
    /// Registered in Install as a data asset, like the other assets here except the network
    /// configuration and the music clip.
    /// </summary>
    [Serialized]
    internal InventoryConstants _inventoryConstants = null!;

    [Serialized]
    internal AssetLookup _assetLookup = null!;

    [Serialized]
    internal NetworkConfig _networkConfig = null!;

    [Serialized]
    internal FriendAndEnemyDescriptionAsset _friendAndEnemyDescriptionAsset = null!;

    [Serialized]
    internal AIRandomLoadoutPresetsAsset _aiRandomLoadoutPresetsAsset = null!;

    /// <summary>
    /// Not registered at all: only OnBuild uses it, to play it.
    /// </summary>
    [Serialized]
    internal AudioClip _loadupMusicClip = null!;

    public override void Install(ScopeBuilder builder, Transform scopeTransform)
    {
        builder.RegisterClientLoop();
        builder.Register<FeatureFacade>().AsSelfAndInterfaces();
        builder.Register<AnimatedReactivePropertyFactory>();
        builder.Register<HumanReadableTimeSpan>();
        builder.RegisterDataAsset(_inventoryConstants);
        builder.Register<DeterministicRandomCache>().AsSelfAndInterfaces();
        builder.Register<AppReviewFacade>();
        builder.RegisterBackendCalls();
        builder.RegisterGlobalModel();
        builder.RegisterSaves();
        builder.Register<PushViewedItemsState>();
        builder.RegisterTitleData();
        builder.RegisterCatalogues();
        builder.RegisterAccountData();
        builder.RegisterSignIn();
        // Read once, while registering, and then shared as one instance.
        builder.RegisterInstance(CommandLineArgs.FromEnvironment());
        builder.RegisterDataAsset(_assetLookup);
        builder.Register<MetaDataConstraintsFactory>();
        builder.RegisterMatchInputs();
        builder.RegisterSocial();
        builder.Register<TutorialMilestoneFacade>();
        builder.RegisterSettings();
        // Each scope gets its own root, so this one is separate from that of BootstrapScope.
        builder.Register<ObjectPoolRoot>(Lifetime.PerScope);
        builder.RegisterInstance(_networkConfig);
        builder.Register<SessionArgsFactory>();
        builder.RegisterConnectionTest();
        builder.RegisterAnalytics();
        // Under its interfaces only: whoever asks for the concrete type does not get it.
        builder.Register<ZenDeskRequestUrlBuilder>().AsInterfaces();
        // Registered under its own type as well, because OnBuild resolves it by that.
        builder.Register<UiGraphGameEventAnalytics>().AsSelfAndInterfaces();
        builder.RegisterItemStats();
        builder.RegisterGear();
        builder.RegisterPurchases();
        builder.RegisterNews();
        builder.RegisterNotifications();
        builder.RegisterDataAsset(_friendAndEnemyDescriptionAsset);
        builder.Register<TaskDiagnosticHeartbeat>();
        builder.RegisterDataAsset(_aiRandomLoadoutPresetsAsset);
        builder.Register<MatchContent>();
    }

    /// <summary>
    /// Resolving is what starts these services, so their results are dropped. A line removed here
    /// leaves its service uncreated until something else resolves it.
    /// </summary>
    public override void OnBuild(Scope resolver, Transform scopeTransform)
    {
        // Comes before the music, so that the setter is there when the clip begins.
        resolver.Resolve<VolumeSetter>();
        // The source is not registered in Install; it comes from BootstrapScope, which has
        // resolved it by its own build callback.
        resolver.Resolve<GlobalAudioSource>().PlayMusic(_loadupMusicClip);
        resolver.StartKeepingSettings();
        // Needs its registration in Install, as do the two services below.
        resolver.Resolve<PushViewedItemsState>();
        resolver.Resolve<LanguageSetter>();
        resolver.Resolve<UiGraphGameEventAnalytics>();
    }
}
