using Engine.Content;
using Engine.Injection;
using Engine.Reactive;
using Engine.Scenes;
using Engine.Ui;
using Microsoft.Extensions.Logging;
using RadazUvodarIderezi.Scripts.Core;
using RadazUvodarIderezi.Scripts.UI;
using RadazUvodarIderezi.Shared.Inventory;

namespace RadazUvodarIderezi.Scripts.Loadouts;

/// <summary>All items of a kind, with a tab for each category, whose tiles may have a size of their own.</summary>
public abstract class CategorisedInventoryInstancesPresenter<TCategory, TInventoryConfig, TGroupPresenter>
    : ComponentPresenter<IReadOnlyReactiveCollection<InventoryInstance>>
    where TCategory : struct, Enum
    where TInventoryConfig : InventoryConfig, IHaveCategory<TCategory>
    where TGroupPresenter : Component
{
    [Serialized]
    internal TabbedGroupCollectionPresenter<
        TCategory,
        InventoryInstance,
        TGroupPresenter,
        InventoryInstancePresenter
    > _tabbedGroupCollectionPresenter = null!;

    [Serialized]
    internal GridLayout? _gridLayoutGroup;

    [Serialized]
    internal GenericDictionary<TCategory, GridLayoutConfig> _gridLayoutConfigs = [];

    [Inject]
    private ILogger _logger = null!;

    public override IEnumerable<IDisposable> BindInternal(IReadOnlyReactiveCollection<InventoryInstance> model)
    {
        var groups = model.ReactiveGroupBy(item =>
            Core.ObservableExtensions.InitialValue(((TInventoryConfig)item.Config).Category)
        );
        yield return groups;
        yield return _tabbedGroupCollectionPresenter.Bind<
            IReadOnlyReactiveCollection<ReactiveCollectionGroup<TCategory, InventoryInstance>>
        >(groups);
        if (_gridLayoutGroup.IsAlive())
        {
            yield return _tabbedGroupCollectionPresenter.CurrentTabKey.Subscribe(key => LayOut(_gridLayoutGroup, key));
        }
    }

    private void LayOut(GridLayout grid, TCategory category)
    {
        if (_gridLayoutConfigs.TryGetValue(category, out var config))
        {
            (grid.CellSize, grid.Constraint) = (config.CellSize, config.Constraint);
            grid.ConstraintCount = config.ConstraintCount;
        }
        else
        {
            _logger.LogError("No GridLayoutConfig found for: {0}", category);
        }
    }
}

[Serializable]
public record struct GridLayoutConfig(Vector2 CellSize, GridConstraint Constraint, int ConstraintCount);
