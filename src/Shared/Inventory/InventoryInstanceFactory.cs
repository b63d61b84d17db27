/*
 * Turns a backend record into an InventoryInstance by finding its configuration, pairing the two
 * and then reading the components. The catalogue must be loaded into InventoryConfigLookup first,
 * since an id it lacks yields false.
 */
namespace RadazUvodarIderezi.Shared.Inventory;

/// <summary>Makes owned items of the backend's records.</summary>
public sealed class InventoryInstanceFactory(
    JsonSerializer jsonSerializer,
    InventoryConfigLookup inventoryConfigLookup,
    TypeLookup typeLookup,
    ILoggerFactory loggerFactory
)
{
    private readonly ILogger _logger = loggerFactory.CreateLogger(nameof(InventoryInstanceFactory));

    /// <summary>False for an item that the catalogue does not know.</summary>
    public bool TryGetInventoryInstance(ItemInstance? itemInstance, [NotNullWhen(true)] out InventoryInstance? instance)
    {
        instance = null;
        if (itemInstance is null || !inventoryConfigLookup.TryGetInventoryConfig(itemInstance.ItemId, out var config))
        {
            return false;
        }

        instance = new InventoryInstance(config, itemInstance);
        // Until this runs, RemainingUses is 0 and Components is empty.
        instance.Deserialize(jsonSerializer, typeLookup, _logger);
        return true;
    }

    /// <summary>
    /// False when the item neither holds the component nor has a default for it; a type without a
    /// tag throws.
    /// </summary>
    public bool TryGetOrCreateComponent<T>(InventoryInstance instance, [NotNullWhen(true)] out T? component)
        where T : InventoryComponent => instance.TryGetOrCreateComponent(jsonSerializer, out component);
}
