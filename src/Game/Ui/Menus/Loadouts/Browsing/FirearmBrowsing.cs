/*
 * Splits firearms for browsing between a primary and a secondary slot. The tab binder filters the
 * categories by slot, and the list binder follows the viewed firearm only while that one belongs
 * to its own slot. Each binder carries its own IsPrimary flag, so a tab row and the list that goes
 * with it have to be set alike. The remaining types only tie generic bases to the firearm types.
 */
using Engine.Content;
using RadazUvodarIderezi.Scripts.Content;
using RadazUvodarIderezi.Shared.Inventory;

namespace RadazUvodarIderezi.Scripts.Loadouts;

public sealed class FirearmCategoryPresenter
    : CategoryPresenter<FirearmCategory, FirearmCatalogue, FirearmInventoryConfig>
{
    protected override string GetNotificationPipPath(FirearmCategory category) =>
        FirearmInventoryConfig.GetNotificationPipPath(category);
}

public sealed class FirearmCategoryCollectionPresenter
    : CategoryCollectionPresenter<FirearmCategory, FirearmCategoryPresenter>;

/// <summary>The categories of one of the two slots.</summary>
public sealed class FirearmCategoryCollectionBinder : CategoryCollectionBinder<FirearmCategory>
{
    [Serialized]
    internal bool IsPrimary;

    /// <summary>
    /// Pistol alone makes up the secondary slot, and Disabled passes in neither. A category added
    /// to the enum would therefore turn up among the primary ones.
    /// </summary>
    protected override bool IsValidCategory(FirearmCategory category) =>
        IsPrimary
            ? category is not (FirearmCategory.Pistol or FirearmCategory.Disabled)
            : category == FirearmCategory.Pistol;
}

/// <summary>Follows the firearms of one of the two slots.</summary>
public sealed class FirearmCollectionBinder
    : CurrentlyViewedCategoryCollectionBinder<FirearmCategory, FirearmCatalogue, FirearmInventoryConfig>
{
    [Serialized]
    internal bool IsPrimary;

    protected override bool IsShown(FirearmInventoryConfig viewed) => viewed.IsPrimary == IsPrimary;
}

public sealed class CurrentlyViewedFirearmInstanceBinder
    : CurrentlyViewedInventoryInstanceBinder<FirearmInventoryConfig>;
