/*
 * Tells whether a cosmetic is locked for a character, by comparing the item's id with the
 * character's name and a suffix for the item's category.
 */
using RadazUvodarIderezi.Shared.Inventory;

namespace RadazUvodarIderezi.Scripts.Core;

public static class CosmeticUtils
{
    /// <summary>A character's own mask, suit and gloves are never locked for him.</summary>
    public static IObservable<bool> GetIsLockedObservable(string characterName, InventoryInstance inventoryInstance)
    {
        var suffix = (inventoryInstance.Config as CosmeticInventoryConfig)?.Category switch
        {
            CosmeticCategory.Masks => "_Mask",
            CosmeticCategory.Suits => "_Suit",
            CosmeticCategory.Gloves => "_Gloves",
            _ => "",
        };
        // For a character called Ana, a mask with the id Ana_Mask gives false, whatever its own
        // lock says; a mask with another id passes its own lock state on.
        return inventoryInstance.Config.Id.Value == characterName + suffix
            ? ObservableExtensions.InitialValue(false)
            : inventoryInstance.IsLocked;
    }
}
