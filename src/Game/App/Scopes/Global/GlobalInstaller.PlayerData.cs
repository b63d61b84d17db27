/*
 * Registers all that concerns the player's data: features, saves, title data, catalogues, profile
 * and inventory. Install calls the Register steps while the container is being built, and OnBuild
 * calls StartPushingViewedItems when it is finished. Title data and catalogues are registered
 * under their interfaces as well, and there the order of the lines decides the order of the work.
 */
using Engine.Injection;
using Engine.Scenes;
using RadazUvodarIderezi.Scripts.Content;
using RadazUvodarIderezi.Scripts.Lobby;
using RadazUvodarIderezi.Scripts.Match;
using RadazUvodarIderezi.Scripts.PlayFab;
using RadazUvodarIderezi.Scripts.UI;
using RadazUvodarIderezi.Shared.Inventory;
using RadazUvodarIderezi.Shared.Serialization;
using RadazUvodarIderezi.Shared.SideJobs;
using RadazUvodarIderezi.Shared.Systems;

namespace RadazUvodarIderezi.Scripts.App;

public sealed partial class GlobalInstaller
{
    partial void RegisterFeatures(ScopeBuilder builder, Transform scopeTransform) =>
        builder.Register<FeatureFacade>().AsSelfAndInterfaces();

    partial void RegisterSaveData(ScopeBuilder builder, Transform scopeTransform)
    {
        builder.RegisterGlobalModel();
        builder.Register<PlayFabEntityObjectsFacade>().AsSelfAndInterfaces();
        // Only registered here; StartPushingViewedItems resolves it from OnBuild.
        builder.Register<PushViewedItemsState>();
        builder.Register<DamagedSavesNotice>();
        // Nobody has to ask for the notice: the callback creates it as soon as the container is
        // built.
        builder.RegisterBuildCallback(scope => scope.Resolve<DamagedSavesNotice>());
    }

    partial void RegisterTitleData(ScopeBuilder builder, Transform scopeTransform)
    {
        // The requester, the facade and the loader are no records themselves, so they stand
        // outside the ordered list below.
        builder.Register<ClientPlayFabDataRequester>().AsSelfAndInterfaces();
        builder.Register<PlayFabDataFacade>();
        builder.Register<CatalogueLoader>();

        // The records are filled in this order.
        builder.Register<InventoryUpgradeTable>().AsSelfAndInterfaces();
        // A record that reads another while it is being filled has to stand below it.
        // InventoryUpgradeTable goes first and DropTableCatalogue last.
        builder.Register<DefaultPlayerData>().AsSelfAndInterfaces();
        builder.Register<AppReviewConfigTitleData>().AsSelfAndInterfaces();
        builder.Register<MatchmakingQueueCatalogue>().AsSelfAndInterfaces();
        builder.Register<PlayFabToRelayRegionMap>().AsSelfAndInterfaces();
        builder.Register<VersionTitleData>().AsSelfAndInterfaces();
        builder.Register<AnalyticsConfigTitleData>().AsSelfAndInterfaces();
        builder.Register<MaintenanceTitleData>().AsSelfAndInterfaces();
        builder.Register<AILoadoutPresets>().AsSelfAndInterfaces();
        builder.Register<SideJobConfigCatalogue>().AsSelfAndInterfaces();
        builder.Register<InventoryTitleData>().AsSelfAndInterfaces();
        builder.Register<DropTableCatalogue>().AsSelfAndInterfaces();
    }

    partial void RegisterCatalogues(ScopeBuilder builder, Transform scopeTransform)
    {
        // Helpers for the catalogues, registered under their own types only, so they do not appear
        // among the implementations of an interface.
        builder.Register<InventoryInstanceFactory>();
        builder.Register<TypeLookup>();
        builder.Register<InventoryConfigLookup>();

        // Every merge visits them in this order.
        builder.Register<FirearmCatalogue>().AsSelfAndInterfaces();
        // Registered twice over in effect: by its own type for those who want this catalogue, and
        // by its interfaces for those who go through all of them. A new catalogue needs both, and
        // its place in the list matters.
        builder.Register<CharacterCatalogue>().AsSelfAndInterfaces();
        builder.Register<BodyArmourCatalogue>().AsSelfAndInterfaces();
        builder.Register<AbilityCatalogue>().AsSelfAndInterfaces();
        builder.Register<MaskCatalogue>().AsSelfAndInterfaces();
        builder.Register<CosmeticCatalogue>().AsSelfAndInterfaces();
        builder.Register<SafeCatalogue>().AsSelfAndInterfaces();
        builder.Register<AttachmentCatalogue>().AsSelfAndInterfaces();
        builder.Register<ProgressionTrackCatalogue>().AsSelfAndInterfaces();
        builder.Register<MessageInboxCatalogue>().AsSelfAndInterfaces();
        builder.Register<SideJobCatalogue>().AsSelfAndInterfaces();
        builder.Register<ProfileCustomisationCatalogue>().AsSelfAndInterfaces();
    }

    partial void RegisterProfile(ScopeBuilder builder, Transform scopeTransform)
    {
        // Facades without interfaces, which can be resolved by their concrete types only.
        builder.Register<PlayFabProfileFacade>();
        builder.Register<LocalPlayerProfileFacade>();
        builder.Register<PlayFabStatisticsFacade>();
    }

    partial void RegisterInventory(ScopeBuilder builder, Transform scopeTransform) =>
        builder.Register<PlayFabInventoryFacade>();

    /// <summary>
    /// The result is dropped on purpose: resolving creates the object, and the container keeps it.
    /// </summary>
    partial void StartPushingViewedItems(Scope resolver) => resolver.Resolve<PushViewedItemsState>();
}
