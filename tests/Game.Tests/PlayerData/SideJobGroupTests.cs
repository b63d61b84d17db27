/*
 * Follows one account through the moment its side jobs are handed out, on a device built on test
 * services and a temporary folder. Catalogue, inventory and server time are loaded first, because
 * the groups and the locked headings are worked out from them. A cloud call then refreshes the
 * jobs, and the same two collections are checked before and after it.
 */
using RadazUvodarIderezi.Scripts.Content;
using RadazUvodarIderezi.Scripts.PlayFab;
using RadazUvodarIderezi.Scripts.Progression;
using RadazUvodarIderezi.Shared.DataTransferObjects;
using RadazUvodarIderezi.Shared.Inventory;
using RadazUvodarIderezi.Shared.Serialization;

namespace Game.Tests.PlayerData;

public sealed class SideJobGroupTests
{
    [Fact]
    public void A_heading_is_announced_until_its_first_side_job_comes()
    {
        using var services = new TestServices();
        using var folder = new TemporaryFolder();
        using var device = new Device(services, folder.Path);
        device.Await(device.Get<CatalogueLoader>().LoadCatalogData);
        device.Await(device.Get<PlayFabInventoryFacade>().LoadInventory);
        device.Get<PlayFabTimeFacade>().ForceRefreshServerTime();
        device.Await(device.Get<PlayFabTimeFacade>().GetCurrentTime);
        var id = InventoryConfigConstants.TesselPassProgressionTrackId;
        var pass = device.Get<ProgressionTrackCatalogue>().AllInstances.First(track => track.Config.Id == id);
        pass.TryGetOrCreateComponent<ProgressionTrackComponent>(JsonSerializerFactory.Default, out var track)
            .ShouldBeTrue();

        var groups = track!.GetGroupedSideJobs(device.Get<SideJobCatalogue>(), JsonSerializerFactory.Default);
        // The returned handle has to live until the end of the test: locked is not asked for again
        // after the refresh, so its later emptiness shows that it was updated in place.
        using var updates = track.GetLockedCategories(
            device.Get<PlayFabTimeFacade>().CurrentTime,
            groups,
            out var locked
        );
        locked.Select(category => category.Category).ShouldBe(["SIDE_JOBS_SEASON", "SIDE_JOBS_WEEK"]);
        locked.ShouldAllBe(category => category.StartTime == track!.Config.SeasonStartTime);

        device.Await(() =>
            device
                .Get<AuthFacade>()
                .WrapCloudScript<RefreshSideJobsRequest, RefreshSideJobsResult>(
                    CloudFunctionNames.RefreshSideJobs,
                    new() { ProgressionTrackId = id.Value }
                )
        );
        // The result of the cloud call is not read here. The inventory is loaded again instead,
        // and frames pass before the collections are checked.
        device.Await(device.Get<PlayFabInventoryFacade>().LoadInventory);
        device.Frames.Pass(1.5f);

        locked.ShouldBeEmpty();
        // Sorting by key makes the check independent of the order in which the groups came.
        groups
            .OrderBy(group => group.Key)
            .Select(group => (group.Key.Category, group.Collection.Count))
            .ShouldBe([("SIDE_JOBS_SEASON", 3), ("SIDE_JOBS_WEEK", 2)]);
    }
}
