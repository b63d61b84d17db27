/*
 * Lets the player browse clothes by category. Opening a tab puts an item of its category in view,
 * and the collection binder turns the configuration of the viewed item into the list for that
 * category. The list holds only what is compatible with the character of the equipped preset.
 */
using Engine.Reactive;
using RadazUvodarIderezi.Scripts.Content;
using RadazUvodarIderezi.Shared.Inventory;

namespace RadazUvodarIderezi.Scripts.Loadouts;

/// <summary>One kind of clothes. Its tab opens at what is worn.</summary>
public sealed class CosmeticCategoryPresenter
    : CategoryPresenter<CosmeticCategory, CosmeticCatalogue, CosmeticInventoryConfig>
{
    protected override void SetViewedInventoryInstance(CosmeticCategory category)
    {
        var presets = GlobalModel.LoadoutPresetsModel;
        // The base class chooses instead if the category has no place in a preset or the catalogue
        // has no instance of the worn id.
        if (
            presets.EquippedLoadoutModel.Value.WornIn(category) is { } worn
            && Catalogue.TryGetInstance(worn.Value, out var instance)
        )
        {
            // Notifies even if this item is already in view, so that opening the tab again still
            // reaches the observers.
            presets.ViewedInventoryInstance.SetValueAndForceNotify(instance);
        }
        else
        {
            base.SetViewedInventoryInstance(category);
        }
    }
}

public sealed class CosmeticCategoryCollectionPresenter
    : CategoryCollectionPresenter<CosmeticCategory, CosmeticCategoryPresenter>;

public sealed class CosmeticCategoryCollectionBinder : CategoryCollectionBinder<CosmeticCategory>
{
    /// <summary>
    /// Gloves and bags have a place in a preset too, but get no tab here.
    /// </summary>
    protected override bool IsValidCategory(CosmeticCategory category) =>
        category is CosmeticCategory.Masks or CosmeticCategory.Suits;
}

/// <summary>Lists what fits the equipped heister.</summary>
public sealed class CosmeticCollectionBinder
    : CurrentlyViewedCategoryCollectionBinder<CosmeticCategory, CosmeticCatalogue, CosmeticInventoryConfig>
{
    protected override IReadOnlyReactiveCollection<InventoryInstance> GetInstances(CosmeticInventoryConfig viewed)
    {
        // Read once for each call: a later change of character does not alter a list that was
        // already made.
        var character = GlobalModel.LoadoutPresetsModel.EquippedLoadoutModel.Value.CharacterLoadout.CharacterId.Value;
        // The character id has to parse as a Heister; if it does not, the list is empty. A
        // configuration without an instance becomes null in the Select, and OfType drops it.
        return ListOf(
            Enum.TryParse<Heister>(character.Value, out var heister)
                ? Catalogue
                    .GetCatalogueEntries(viewed.Category)
                    .Where(config => config.IsItemCompatible(heister))
                    .Select(config => Catalogue.TryGetInstance(config.Id, out var instance) ? instance : null)
                    .OfType<InventoryInstance>()
                : []
        );
    }
}

public sealed class CurrentlyViewedCosmeticItemInstanceBinder
    : CurrentlyViewedInventoryInstanceBinder<CosmeticInventoryConfig>;
