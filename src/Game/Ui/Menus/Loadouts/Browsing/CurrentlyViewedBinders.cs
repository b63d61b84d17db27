using System.Reactive.Linq;
using Engine.Injection;
using Engine.Reactive;
using Engine.Scenes;
using RadazUvodarIderezi.Scripts.Content;
using RadazUvodarIderezi.Scripts.UI;
using RadazUvodarIderezi.Shared.Inventory;

namespace RadazUvodarIderezi.Scripts.Loadouts;

/// <summary>Binds what is below it to the item in view, and keeps the last of its kind while another is viewed.</summary>
public abstract class CurrentlyViewedInventoryInstanceBinder<TInventoryConfig>
    : GetComponentsReactiveBinder<InventoryInstance>
    where TInventoryConfig : InventoryConfig
{
    [Inject]
    protected GlobalModel GlobalModel { get; private set; } = null!;

    protected override IReadOnlyReactiveProperty<InventoryInstance?> GetModel() =>
        GlobalModel
            .LoadoutPresetsModel.ViewedInventoryInstance.Where(viewed => viewed?.Config is TInventoryConfig)
            .ToReadOnlyReactiveProperty()
            .AddTo(this);
}

/// <summary>Binds lists to all items of the category that the item in view belongs to.</summary>
public abstract class CurrentlyViewedCategoryCollectionBinder<TCategory, TCatalogue, TInventoryConfig>
    : GetComponentsReactiveBinder<IReadOnlyReactiveCollection<InventoryInstance>>
    where TCategory : struct, Enum
    where TCatalogue : CategorisedCatalogue<TCategory, TInventoryConfig>
    where TInventoryConfig : InventoryConfig, IHaveCategory<TCategory>
{
    [Inject]
    protected GlobalModel GlobalModel { get; private set; } = null!;

    [Inject]
    protected TCatalogue Catalogue { get; private set; } = null!;

    protected override IReadOnlyReactiveProperty<IReadOnlyReactiveCollection<InventoryInstance>?> GetModel() =>
        GlobalModel
            .LoadoutPresetsModel.ViewedInventoryInstance.Select(viewed => viewed?.Config)
            .OfType<TInventoryConfig>()
            .Where(IsShown)
            .Select(GetInstances)
            .ToReadOnlyReactiveProperty()
            .AddTo(this);

    protected virtual bool IsShown(TInventoryConfig viewed) => true;

    protected virtual IReadOnlyReactiveCollection<InventoryInstance>? GetInstances(TInventoryConfig viewed) =>
        Catalogue.GetCategoryInstances(viewed.Category);
}
