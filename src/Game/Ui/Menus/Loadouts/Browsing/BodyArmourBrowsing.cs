using RadazUvodarIderezi.Scripts.Content;
using RadazUvodarIderezi.Shared.Inventory;

namespace RadazUvodarIderezi.Scripts.Loadouts;

public sealed class BodyArmourCategoryPresenter
    : CategoryPresenter<BodyArmourCategory, BodyArmourCatalogue, BodyArmourInventoryConfig>;

public sealed class BodyArmourCategoryCollectionPresenter
    : CategoryCollectionPresenter<BodyArmourCategory, BodyArmourCategoryPresenter>;

public sealed class BodyArmourCategoryCollectionBinder : CategoryCollectionBinder<BodyArmourCategory>
{
    protected override bool IsValidCategory(BodyArmourCategory category) => category != BodyArmourCategory.Disabled;
}

public sealed class BodyArmourCollectionBinder
    : CurrentlyViewedCategoryCollectionBinder<BodyArmourCategory, BodyArmourCatalogue, BodyArmourInventoryConfig>;

public sealed class CurrentlyViewedBodyArmourInstanceBinder
    : CurrentlyViewedInventoryInstanceBinder<BodyArmourInventoryConfig>;
