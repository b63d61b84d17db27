using Engine.Injection;
using Engine.Net;
using Microsoft.Extensions.Logging;
using RadazUvodarIderezi.Scripts.Adverts;
using RadazUvodarIderezi.Scripts.Analytics;
using RadazUvodarIderezi.Scripts.Content;
using RadazUvodarIderezi.Scripts.Core;
using RadazUvodarIderezi.Scripts.Loadouts;
using RadazUvodarIderezi.Scripts.Lobby;
using RadazUvodarIderezi.Scripts.Match;
using RadazUvodarIderezi.Scripts.Notifications;
using RadazUvodarIderezi.Scripts.PlayerSettings;
using RadazUvodarIderezi.Scripts.PlayFab;
using RadazUvodarIderezi.Scripts.Purchases;
using RadazUvodarIderezi.Scripts.Social;
using RadazUvodarIderezi.Scripts.UI;
using RadazUvodarIderezi.Shared.Inventory;

namespace RadazUvodarIderezi.Scripts.App;

/// <summary>Signs the player in and loads what every state needs of the backend; once for each boot.</summary>
public sealed class LoadCommon(
    GlobalPayloads globalPayloads,
    VersionAsset versionAsset,
    AuthFacade authFacade,
    CatalogueLoader catalogueLoader,
    MaintenanceChecker maintenanceChecker,
    VersionChecker versionChecker,
    OwedPay owedPay,
    OpenContract openContract,
    OngoingMatch ongoingMatch,
    PlayFabInventoryFacade inventory,
    PurchaseManager purchases,
    AdManager adverts,
    LocalPlayerProfileFacade profiles,
    PlayFabEntityObjectsFacade saves,
    LoadItemStats itemStats,
    LoadoutValidator loadouts,
    GlobalModel globalModel,
    TutorialMilestoneFacade tutorialMilestones,
    PlayFabNewsFacade news,
    PlayFabInventoryAnnotationFacade inbox,
    PlayFabTimeFacade time,
    OAuthClient<FeldquistTokenResponse> oAuthClient,
    SimpleAnalyticsFacade analytics,
    NotificationFacade notifications,
    LocalNotificationManager localNotifications,
    PushSettingsOnChanged pushSettings,
    PlayFabOnlineTrackingFacade onlineTracking,
    ChatFacade chat,
    PartyFacade party,
    LoadingFacade loadingFacade,
    NetworkConfig networkConfig,
    Scope scope,
    ILogger logger
)
{
    private const string SignUpFlag = "SignUpAnalyticsEvent";

    public async Task Load(TaskProgress progress)
    {
        using var duration = new ScopedDurationLogger(nameof(LoadCommon), logger);
        globalPayloads.Upsert("version", versionAsset.FullVersionString);
        var login = await progress.Wrap("AUTHENTICATE", authFacade.EnsureAuthenticated(passive: false));
        onlineTracking.StartPolling();
        chat.Connect();
        catalogueLoader.Request();

        // Before a new player is asked for a name, and whatever else would be in vain.
        await progress.AddDependency("VERSION_CHECK", versionChecker.CheckVersion);

        analytics.WriteBreadcrumbEvent("LOAD_TITLE_DATA");
        await progress.Wrap("LOAD_TITLE_DATA", catalogueLoader.LoadTitleData());
        analytics.WriteBreadcrumbEvent("LOAD_CATALOG_DATA");
        await progress.Wrap("LOAD_CATALOG_DATA", catalogueLoader.LoadCatalogData());

        analytics.WriteBreadcrumbEvent("PARALLEL_TASKS");
        await AllInOrder(
            progress.AddDependency("MAINTENANCE_MODE_TITLE", maintenanceChecker.CheckTitleData),
            LoadInventory(progress),
            progress.AddDependency("INIT_ADVERTS", adverts.Initialize),
            progress.Wrap("LOAD_PLAYER_PROFILE", profiles.LoadLocalPlayerProfileData(login)),
            LoadPlayerData(progress, login),
            progress.AddDependency("INIT_ITEM_STATS", itemStats.InitialiseStatsSystems),
            progress.AddDependency("DOWNLOAD_NETWORK_TEMPLATES", DownloadNetworkObjectTemplates),
            LoadTime(progress)
        );
        loadouts.ClientValidate(globalModel.LoadoutPresetsModel);
        saves.PushGlobalEntityObjectModels(globalModel.LoadoutPresetsModel);
        if (login.NewlyCreated)
        {
            NoteFirstGear();
        }

        var profile = globalModel.LocalPlayerProfileModel.Value!;
        await UpdateProfileVersion(profile);
        party.InitializeLocalPlayer(profile);

        analytics.WriteBreadcrumbEvent("ENABLE_NOTIFICATIONS");
        notifications.EnableNotifications();
        localNotifications.Init();

        // Offers note when they were first seen, which must not come before that has been loaded.
        await progress.AddDependency("INIT_IAP", purchases.InitializePurchaseManager);
        await progress.AddDependency("LOAD_INVENTORY_ANNOTATIONS", inbox.Initialize);
        oAuthClient.StartReceivingAuthentication();
        progress.ReportComplete();
    }

    /// <summary>Waits for all to end, and fails like the first in the list that failed, whichever was earlier.</summary>
    private static async Task AllInOrder(params Task[] tasks)
    {
        await Task.WhenAll(tasks)
            .ConfigureAwait(ConfigureAwaitOptions.ContinueOnCapturedContext | ConfigureAwaitOptions.SuppressThrowing);
        foreach (var task in tasks)
        {
            await task;
        }
    }

    private async Task LoadInventory(TaskProgress progress)
    {
        await owedPay.Settle();
        await progress.AddDependency("LOAD_INVENTORY", inventory.Load);
        if (!ongoingMatch.IsKnown)
        {
            // The match ended with the player's own game.
            await openContract.TakeBack();
            openContract.Close();
        }

        await progress.AddDependency("INIT_INVENTORY_REQUIREMENTS", inventory.CheckInventoryRequirements);
    }

    private Task LoadTime(TaskProgress progress)
    {
        time.ForceRefreshServerTime();
        analytics.WriteBreadcrumbEvent("GET_TIME");
        return progress.Wrap("GET_TIME", time.GetCurrentTime());
    }

    private async Task LoadPlayerData(TaskProgress progress, AuthenticationOutput login)
    {
        await progress.Wrap("LOAD_PLAYER_DATA", saves.PopulateGlobalEntityObjectModels(login.Entity.Convert()));
        saves.PushAllGlobalEntityObjectModels();
        pushSettings.StartTracking();
        WriteSimpleAnalyticsEvents(login);
        await progress.Wrap("LOAD_NEWS", news.UpdateNewsModelAsync());

        analytics.WriteBreadcrumbEvent("CHECK_GRAPHICS_SETTING");

        // Made only now: it applies the settings at once, and until here they were all zero.
        await scope.Resolve<GraphicsSetter>().CheckGraphicsSetting(login.NewlyCreated);
    }

    /// <summary>A session loads them all as it starts, with no progress to show and others waiting.</summary>
    private Task DownloadNetworkObjectTemplates(TaskProgress progress) =>
        loadingFacade.Download(
            networkConfig.Templates.OfType<PackagedTemplate>().Select(template => template.Reference),
            progress
        );

    private void WriteSimpleAnalyticsEvents(AuthenticationOutput login)
    {
        if (!globalModel.ViewedItemsState.IsViewed(SignUpFlag))
        {
            analytics.WriteSignUp(login.PlayFabId);
            globalModel.ViewedItemsState.SetViewed(SignUpFlag);
        }
    }

    /// <summary>What everybody begins with is no news. The first safe is.</summary>
    private void NoteFirstGear()
    {
        foreach (var item in inventory.AllInstances)
        {
            if (!item.IsLocked.Value && item.Config is not SafeInventoryConfig)
            {
                globalModel.ViewedItemsState.SetViewed(item.NotificationPipPath);
            }
        }
    }

    private async Task UpdateProfileVersion(PlayerProfileModel profile)
    {
        var version = profile.ProfileData.CurrentVersion;
        tutorialMilestones.MigrateTutorialMilestones(version.Value);
        if (version.Value != versionAsset.AlphaNumericVersion)
        {
            version.Value = versionAsset.AlphaNumericVersion;
            await profiles.SaveProfileData(profile);
        }
    }
}
