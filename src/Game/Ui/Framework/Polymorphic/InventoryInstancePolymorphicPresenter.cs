using Engine.Scenes;
using RadazUvodarIderezi.Shared.Inventory;

namespace RadazUvodarIderezi.Scripts.UI;

/// <summary>Gives the item presenters beside it the model if that is an item, and otherwise none.</summary>
public sealed class InventoryInstancePolymorphicPresenter : ComponentPresenter<IPolymorphicModel>
{
    // An item is a polymorphic model, so this counts among the presenters of items itself.
    public override IEnumerable<IDisposable> BindInternal(IPolymorphicModel model) =>
        SceneObject
            .GetAll<IPresenter<InventoryInstance>>()
            .Where(presenter => !ReferenceEquals(presenter, this))
            .Select(presenter => presenter.Bind(model as InventoryInstance));
}
