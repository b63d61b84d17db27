/*
 * Grades items; InventoryUpgradeTable finds an item's levels by this value.
 */
namespace RadazUvodarIderezi.Shared.Inventory;

public enum InventoryRarity
{
    Common,
    Rare,
    Epic,
    Legendary,
    Mythic,
    Unavailable,
}
