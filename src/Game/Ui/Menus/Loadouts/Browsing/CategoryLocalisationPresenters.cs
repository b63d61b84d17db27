using Engine.Content;
using RadazUvodarIderezi.Scripts.Localisation;
using RadazUvodarIderezi.Scripts.UI;
using RadazUvodarIderezi.Shared.Inventory;

namespace RadazUvodarIderezi.Scripts.Loadouts;

/// <summary>Names the category of an item. It belongs where only items of its kind are shown.</summary>
public abstract class CategoryLocalisationPresenter<TInventoryConfig, TCategory> : ComponentPresenter<InventoryInstance>
    where TInventoryConfig : InventoryConfig, IHaveCategory<TCategory>
    where TCategory : struct, Enum
{
    [AutoGet]
    internal LocaliseText _categoryText = null!;

    public override IEnumerable<IDisposable> BindInternal(InventoryInstance model)
    {
        _categoryText.SetLocalisationKey(NameOf(((TInventoryConfig)model.Config).Category));
        return [];
    }

    protected virtual LocalisationKey NameOf(TCategory category) => CategoryNames.Of(category);
}

public sealed class FirearmCategoryLocalisationPresenter
    : CategoryLocalisationPresenter<FirearmInventoryConfig, FirearmCategory>
{
    /// <summary>Lists are headed by the plural.</summary>
    protected override LocalisationKey NameOf(FirearmCategory category) => $"{category}_ONE";
}

public sealed class CharacterCategoryLocalisationPresenter
    : CategoryLocalisationPresenter<CharacterInventoryConfig, CharacterCategory>;

public sealed class BodyArmourCategoryLocalisationPresenter
    : CategoryLocalisationPresenter<BodyArmourInventoryConfig, BodyArmourCategory>;

public sealed class AbilityCategoryLocalisationPresenter
    : CategoryLocalisationPresenter<AbilityInventoryConfig, AbilityCategory>;
