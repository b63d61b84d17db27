/*
 * Exposes an item's components as a collection whose changes can be observed.
 */
namespace RadazUvodarIderezi.Shared.Inventory;

public interface IHaveComponents
{
    ReactiveCollection<InventoryComponent> Components { get; }
}
