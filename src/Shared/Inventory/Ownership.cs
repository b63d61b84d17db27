namespace RadazUvodarIderezi.Shared.Inventory;

/// <summary>What a player has enough of, so that nobody sells it to him.</summary>
public static class Ownership
{
    /// <summary>True of looks, tracks and heisters, of which a further copy would be of no use.</summary>
    public static bool IsHadOnce(this InventoryConfig config) =>
        !config.CatalogItem.IsStackable
        && config
            is not (
                SafeInventoryConfig
                or SideJobInventoryConfig
                or MessageInboxInventoryConfig
                or TimedBoostInventoryConfig
                or BundleInventoryConfig
                or ContainerInventoryConfig
            );

    /// <summary>Whether another copy would be of no use, since it is had once or its levels can take no more.</summary>
    public static bool IsEnough(this InventoryInstance owned, InventoryUpgradeTable upgrades) =>
        owned.Config.IsHadOnce() || upgrades.CopiesOfUse(owned) == 0;

    /// <summary>Whether the player has enough of an item, or of all that is in a set or can be in a safe.</summary>
    /// <param name="hasEnough">Tells it of a single item, by its id.</param>
    public static bool IsOwned(
        this InventoryConfig config,
        DropTableCatalogue dropTables,
        Func<string, bool> hasEnough
    ) =>
        config switch
        {
            BundleInventoryConfig { BundledItems: [_, ..] items, BundledCurrency: null or { Count: 0 } } => items.All(
                hasEnough
            ),
            SafeInventoryConfig safe => safe.GetDropTableIds()
                .SelectMany(id => dropTables.TryGetDropTable(id, out var table) ? table.ItemIds : [id])
                .Distinct()
                .All(hasEnough),
            _ => hasEnough(config.Id.Value!),
        };
}
