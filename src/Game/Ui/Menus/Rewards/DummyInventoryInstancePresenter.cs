using Engine.Content;
using Engine.Injection;
using RadazUvodarIderezi.Scripts.Loadouts;
using RadazUvodarIderezi.Shared.Inventory;
using RadazUvodarIderezi.Shared.Serialization;

namespace RadazUvodarIderezi.Scripts.UI;

/// <summary>Shows an item by its id, whether or not the player owns it.</summary>
public sealed class DummyInventoryInstancePresenter : ComponentPresenter<ShortId>
{
    /// <summary>On a child of this object.</summary>
    [Serialized]
    internal InventoryInstancePresenter _itemPresenter = null!;

    [Inject]
    private InventoryConfigLookup _inventoryConfigLookup = null!;

    public override IEnumerable<IDisposable> BindInternal(ShortId model) =>
        _inventoryConfigLookup.TryGetDummyInventoryInstance(model, out var item)
            ? [_itemPresenter.Bind(item)]
            : throw new KeyNotFoundException($"Unknown InventoryConfig: {model.Value}");
}
