using System.Reactive.Linq;
using RadazUvodarIderezi.Shared.Inventory;

namespace RadazUvodarIderezi.Scripts.Lobby;

// A safe that has been looked at counts again as soon as it can be opened, and until it is.
public sealed partial class NotificationPipsFacade
{
    private const string ReadySafes = "ReadySafes";

    private void CountReadySafes() =>
        GetNotificationPip(ReadySafes, pip => pip.AddUnviewedSource(_time.CurrentTime.Select(CountReadySafes)));

    private int CountReadySafes(DateTime now)
    {
        var count = 0;
        foreach (var safe in _safeCatalogue.AllInstances)
        {
            if (IsReady(safe, now) && _globalModel.ViewedItemsState.IsViewed(safe.NotificationPipPath))
            {
                count++;
            }
        }

        return count;
    }

    private static bool IsReady(InventoryInstance safe, DateTime now) =>
        (safe.TryGetComponent<DrillableComponent>(out var drill) && drill.IsFinishedDrilling(now))
        || (safe.TryGetComponent<MinimumUsesToOpenComponent>(out var shares) && shares.CanOpen());
}
