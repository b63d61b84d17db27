using Engine.Reactive;
using RadazUvodarIderezi.Scripts.Content;
using RadazUvodarIderezi.Shared.Inventory;

namespace RadazUvodarIderezi.Scripts.Loadouts;

/// <summary>One trade, or all heisters.</summary>
public sealed class CharacterCategoryPresenter
    : CategoryPresenter<CharacterCategory, CharacterCatalogue, CharacterInventoryConfig>
{
    protected override void SetGlobalBool(CharacterCategory category) =>
        GlobalModel.ShowAllCharacters = category == CharacterCategory.All;

    protected override bool IsChosen(CharacterCategory category, CharacterInventoryConfig viewed) =>
        category == (GlobalModel.ShowAllCharacters ? CharacterCategory.All : viewed.Category);

    /// <summary>Tells the lists also if that heister is in view already: they may have to show all now.</summary>
    protected override void SetViewedInventoryInstance(CharacterCategory category)
    {
        if (Catalogue.TryGetFirstInstance(category, out var first))
        {
            GlobalModel.LoadoutPresetsModel.ViewedInventoryInstance.SetValueAndForceNotify(first);
        }
    }
}

public sealed class CharacterCategoryCollectionPresenter
    : CategoryCollectionPresenter<CharacterCategory, CharacterCategoryPresenter>;

public sealed class CharacterCategoryCollectionBinder : CategoryCollectionBinder<CharacterCategory>
{
    protected override bool IsValidCategory(CharacterCategory category) => category != CharacterCategory.Disabled;
}

public sealed class CharacterCollectionBinder
    : CurrentlyViewedCategoryCollectionBinder<CharacterCategory, CharacterCatalogue, CharacterInventoryConfig>
{
    protected override IReadOnlyReactiveCollection<InventoryInstance> GetInstances(CharacterInventoryConfig viewed) =>
        Catalogue.GetCategoryInstances(GlobalModel.ShowAllCharacters ? CharacterCategory.All : viewed.Category);
}

public sealed class CurrentlyViewedCharacterInstanceBinder
    : CurrentlyViewedInventoryInstanceBinder<CharacterInventoryConfig>;
