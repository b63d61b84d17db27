/*
 * Registers the title data records through one extension method on the scope builder. Each goes in
 * under its own type and its interfaces, so that a consumer may ask for a single record by type or
 * gather several through an interface they share.
 */
using Engine.Injection;
using RadazUvodarIderezi.Scripts.Content;
using RadazUvodarIderezi.Scripts.Match;
using RadazUvodarIderezi.Scripts.Notifications;
using RadazUvodarIderezi.Shared.Inventory;
using RadazUvodarIderezi.Shared.SideJobs;
using RadazUvodarIderezi.Shared.Systems;

namespace RadazUvodarIderezi.Scripts.App;

public static class TitleDataRegistrations
{
    /// <summary>The records that the services publish for all players. They are filled in the order of registration.</summary>
    public static void RegisterTitleData(this ScopeBuilder builder)
    {
        // As filling follows this order, moving a line changes when its record is ready, and a
        // record that relies on another has to come after it. The upgrade table is filled first
        // and the drop tables last.
        builder.Register<InventoryUpgradeTable>().AsSelfAndInterfaces();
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
        builder.Register<LocalNotificationConfiguration>().AsSelfAndInterfaces();
        builder.Register<DropTableCatalogue>().AsSelfAndInterfaces();
    }
}
