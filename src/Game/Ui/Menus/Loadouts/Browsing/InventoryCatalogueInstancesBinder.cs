/*
 * Supplies the AllInstances collection of an injected catalogue as the model that the base class
 * binds, so that a subclass only has to name the catalogue and its configuration type.
 */
using Engine.Injection;
using Engine.Reactive;
using RadazUvodarIderezi.Scripts.Content;
using RadazUvodarIderezi.Scripts.UI;
using RadazUvodarIderezi.Shared.Inventory;

namespace RadazUvodarIderezi.Scripts.Loadouts;

/// <summary>Gives lists all items of a catalogue.</summary>
public abstract class InventoryCatalogueInstancesBinder<TInventoryCatalogue, TInventoryConfig>
    : GetComponentsBinder<IReadOnlyReactiveCollection<InventoryInstance>>
    where TInventoryCatalogue : InventoryCatalogue<TInventoryConfig>
    where TInventoryConfig : InventoryConfig
{
    [Inject]
    public TInventoryCatalogue InventoryCatalogue { get; private set; } = null!;

    /// <summary>
    /// Neither filtered nor sorted here; the order is left to whatever shows the list.
    /// </summary>
    protected override IReadOnlyReactiveCollection<InventoryInstance> GetModel() => InventoryCatalogue.AllInstances;
}
