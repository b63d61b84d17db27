using RadazUvodarIderezi.Shared.Inventory;

namespace RadazUvodarIderezi.Scripts.Content;

public sealed class ProgressionTrackCatalogue : InventoryCatalogue<ProgressionTrackInventoryConfig>
{
    protected override bool RequireDummyLockedInstances => false;

    /// <summary>The tracks whose season includes the time, both ends counted.</summary>
    public ProgressionTrackInventoryConfig[] GetActiveProgressionTracks(DateTime time) =>
        [.. AllInventoryConfigs.Where(track => track.IsSeasonActive(time))];
}
