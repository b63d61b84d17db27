using Microsoft.Extensions.Logging;
using RadazUvodarIderezi.Scripts.Adverts;
using RadazUvodarIderezi.Scripts.Analytics;
using RadazUvodarIderezi.Scripts.Content;
using RadazUvodarIderezi.Scripts.Core;
using RadazUvodarIderezi.Scripts.Lobby;
using RadazUvodarIderezi.Scripts.Notifications;
using RadazUvodarIderezi.Scripts.PlayFab;
using RadazUvodarIderezi.Scripts.Purchases;
using RadazUvodarIderezi.Scripts.Social;

namespace RadazUvodarIderezi.Scripts.App;

/// <summary>Signs the player in and loads what every state needs of the backend; once for each boot.</summary>
public sealed class LoadCommon(
    GlobalPayloads globalPayloads,
    VersionAsset versionAsset,
    AuthFacade authFacade,
    PlayFabOnlineTrackingFacade onlineTracking,
    ChatFacade chat,
    LoadTitle title,
    LoadPlayer player,
    AdManager adverts,
    PurchaseManager purchases,
    PlayFabInventoryAnnotationFacade inbox,
    NotificationFacade notifications,
    LocalNotificationManager localNotifications,
    OAuthClient<FeldquistTokenResponse> oAuthClient,
    SimpleAnalyticsFacade analytics,
    ILogger logger
)
{
    public async Task Load(TaskProgress progress)
    {
        using var duration = new ScopedDurationLogger(nameof(LoadCommon), logger);
        globalPayloads.Upsert("version", versionAsset.FullVersionString);
        using var prepared = title.Prepare();
        var login = await progress.Wrap("AUTHENTICATE", authFacade.EnsureAuthenticated(passive: false));
        onlineTracking.StartPolling();
        chat.Connect();
        await title.LoadData(progress);

        analytics.WriteBreadcrumbEvent("PARALLEL_TASKS");
        await AllInOrder(
            title.CheckMaintenance(progress),
            player.LoadInventory(progress),
            progress.AddDependency("INIT_ADVERTS", adverts.Initialize),
            player.LoadProfile(progress, login),
            player.LoadSaves(progress, login),
            title.LoadStats(progress),
            title.LoadTemplates(progress),
            title.LoadTime(progress)
        );
        await player.Introduce(login);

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
}
