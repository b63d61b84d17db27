using RadazUvodarIderezi.Scripts.Content;
using RadazUvodarIderezi.Shared.Inventory;

namespace RadazUvodarIderezi.Scripts.Loadouts;

public sealed class AbilityCategoryPresenter
    : CategoryPresenter<AbilityCategory, AbilityCatalogue, AbilityInventoryConfig>;

public sealed class AbilityCategoryCollectionPresenter
    : CategoryCollectionPresenter<AbilityCategory, AbilityCategoryPresenter>;

/// <summary>What can be thrown. A heister's own ability is no choice.</summary>
public sealed class ThrowableAbilityCategoryCollectionBinder : CategoryCollectionBinder<AbilityCategory>
{
    protected override bool IsValidCategory(AbilityCategory category) =>
        category is not (AbilityCategory.Class or AbilityCategory.Disabled);
}

public sealed class AbilityCollectionBinder
    : CurrentlyViewedCategoryCollectionBinder<AbilityCategory, AbilityCatalogue, AbilityInventoryConfig>;

public sealed class CurrentlyViewedAbilityInstanceBinder
    : CurrentlyViewedInventoryInstanceBinder<AbilityInventoryConfig>;
