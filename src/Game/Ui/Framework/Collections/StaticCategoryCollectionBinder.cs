/*
 * Supplies its base class with a model by asking the injected catalogue for the instances of the
 * category set on the component.
 */
using Engine.Content;
using Engine.Injection;
using Engine.Reactive;
using RadazUvodarIderezi.Scripts.Content;
using RadazUvodarIderezi.Shared.Inventory;

namespace RadazUvodarIderezi.Scripts.UI;

/// <summary>Binds the lists below it to the items of one category that the player owns.</summary>
public abstract class StaticCategoryCollectionBinder<TCategory, TCatalogue, TConfig>
    : GetComponentsBinder<IReadOnlyReactiveCollection<InventoryInstance>>
    where TCategory : struct, Enum
    where TCatalogue : CategorisedCatalogue<TCategory, TConfig>
    where TConfig : InventoryConfig, IHaveCategory<TCategory>
{
    [Serialized]
    internal TCategory _category;

    [Inject]
    protected TCatalogue Catalogue { get; private set; } = null!;

    /// <summary>
    /// The category is read only when this is called, so changing _category later does not by
    /// itself change what is bound.
    /// </summary>
    protected override IReadOnlyReactiveCollection<InventoryInstance> GetModel() =>
        Catalogue.GetCategoryInstances(_category);
}
