/*
 * Keeps owned side jobs, without placeholders, and sees to it that a newly added one has its
 * SideJobComponent.
 */
using Microsoft.Extensions.Logging;
using RadazUvodarIderezi.Shared.Inventory;

namespace RadazUvodarIderezi.Scripts.Content;

public sealed class SideJobCatalogue : InventoryCatalogue<SideJobInventoryConfig>
{
    protected override bool RequireDummyLockedInstances => false;

    protected override void OnInventoryInstanceAdded(InventoryInstance instance)
    {
        // Runs after the instance has joined the lists, and not when a known instance is updated.
        if (!instance.TryGetOrCreateComponent<SideJobComponent>(JsonSerializer, out _))
        {
            Logger.LogError("SideJobInventoryInstance without SideJobComponent");
        }
    }
}
