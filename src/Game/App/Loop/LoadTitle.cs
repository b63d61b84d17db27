using Engine.Net;
using RadazUvodarIderezi.Scripts.Analytics;
using RadazUvodarIderezi.Scripts.Content;
using RadazUvodarIderezi.Scripts.PlayFab;

namespace RadazUvodarIderezi.Scripts.App;

/// <summary>Loads what is the same for all players: the title's data, the numbers of all items, and what a match spawns.</summary>
public sealed class LoadTitle(
    CatalogueLoader catalogueLoader,
    VersionChecker versionChecker,
    MaintenanceChecker maintenanceChecker,
    LoadItemStats itemStats,
    PlayFabTimeFacade time,
    LoadingFacade loadingFacade,
    NetworkConfig networkConfig,
    SimpleAnalyticsFacade analytics
)
{
    /// <summary>Has other threads do what they can of the steps below. What they have read is kept until the result is disposed.</summary>
    public IDisposable Prepare()
    {
        catalogueLoader.Prepare();
        return itemStats.ReadAhead();
    }

    public async Task LoadData(TaskProgress progress)
    {
        catalogueLoader.Request();

        // Before a new player is asked for a name, and whatever else would be in vain.
        await progress.AddDependency("VERSION_CHECK", versionChecker.CheckVersion);

        analytics.WriteBreadcrumbEvent("LOAD_TITLE_DATA");
        await progress.Wrap("LOAD_TITLE_DATA", catalogueLoader.LoadTitleData());
        analytics.WriteBreadcrumbEvent("LOAD_CATALOG_DATA");
        await progress.Wrap("LOAD_CATALOG_DATA", catalogueLoader.LoadCatalogData());
    }

    public Task CheckMaintenance(TaskProgress progress) =>
        progress.AddDependency("MAINTENANCE_MODE_TITLE", maintenanceChecker.CheckTitleData);

    public Task LoadStats(TaskProgress progress) =>
        progress.AddDependency("INIT_ITEM_STATS", itemStats.InitialiseStatsSystems);

    public Task LoadTemplates(TaskProgress progress) =>
        progress.AddDependency("DOWNLOAD_NETWORK_TEMPLATES", DownloadNetworkObjectTemplates);

    public Task LoadTime(TaskProgress progress)
    {
        time.ForceRefreshServerTime();
        analytics.WriteBreadcrumbEvent("GET_TIME");
        return progress.Wrap("GET_TIME", time.GetCurrentTime());
    }

    /// <summary>A session loads them all as it starts, with no progress to show and others waiting.</summary>
    private Task DownloadNetworkObjectTemplates(TaskProgress progress) =>
        loadingFacade.Download(
            networkConfig.Templates.OfType<PackagedTemplate>().Select(template => template.Reference),
            progress
        );
}
