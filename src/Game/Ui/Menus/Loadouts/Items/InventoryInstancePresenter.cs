using RadazUvodarIderezi.Scripts.UI;
using RadazUvodarIderezi.Shared.Inventory;
using RadazUvodarIderezi.Shared.Serialization;

namespace RadazUvodarIderezi.Scripts.Loadouts;

/// <summary>The tile of one item in a list.</summary>
public class InventoryInstancePresenter : ComponentPresenter<InventoryInstance>
{
    private ShortId _inventoryId;

    /// <summary>The short id of the item that the tile showed last.</summary>
    public ShortId GetInventoryShortId() => _inventoryId;

    public override IEnumerable<IDisposable> BindInternal(InventoryInstance model)
    {
        _inventoryId = model.Config.Id;
        return [];
    }
}
