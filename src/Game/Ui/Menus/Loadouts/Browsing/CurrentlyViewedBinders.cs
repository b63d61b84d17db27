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
    private ReactiveCollection<InventoryInstance>? _listed;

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

    /// <summary>
    /// The last list again while it would hold the same: if it were bound anew, the focus would lose the tile that was
    /// pressed.
    /// </summary>
    protected IReadOnlyReactiveCollection<InventoryInstance> ListOf(IEnumerable<InventoryInstance> items)
    {
        List<InventoryInstance> wanted = [.. items];
        return _listed is { } last && last.SequenceEqual(wanted) ? last : _listed = new(wanted);
    }

    protected virtual bool IsShown(TInventoryConfig viewed) => true;

    protected virtual IReadOnlyReactiveCollection<InventoryInstance>? GetInstances(TInventoryConfig viewed) =>
        Catalogue.GetCategoryInstances(viewed.Category);
}
