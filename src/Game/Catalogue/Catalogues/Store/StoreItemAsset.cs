/*
 * Holds what sellable items have in common: rarity, tags, usage limits, stacking and prices by
 * currency. More special item assets derive from it, such as the timed boost below. An item's id
 * is the name of its asset, so renaming the asset changes the id.
 */
using Engine.Content;
using RadazUvodarIderezi.Shared.Inventory;
using RadazUvodarIderezi.Shared.Serialization;

namespace RadazUvodarIderezi.Scripts.Content;

/// <summary>Describes an item that stores sell.</summary>
public class StoreItemAsset : DataAsset, IHaveShortId
{
    [Serialized]
    internal InventoryRarity _inventoryRarity;

    [Serialized]
    public List<string> Tags = [];

    /// <summary>
    /// Kept apart from the count, so that a count of 0 can be told from having none.
    /// </summary>
    [Serialized]
    public bool ConsumableUsageCountExists;

    [Serialized]
    public uint ConsumableUsageCount;

    [Serialized]
    public bool ConsumableUsagePeriodExists;

    /// <summary>Seconds after which the item is used up.</summary>
    [Serialized]
    public uint ConsumableUsagePeriod;

    [Serialized]
    public string? ConsumableUsagePeriodGroup;

    [Serialized]
    public bool IsStackable;

    [Serialized]
    public Dictionary<string, uint> RealCurrencyPrices = [];

    [Serialized]
    public Dictionary<string, uint> VirtualCurrencyPrices = [];

    [Serialized]
    public bool IsDebug;

    public ShortId ShortId => Name;
}

public sealed class TimedBoostItemAsset : StoreItemAsset
{
    [Serialized]
    public TimedBoostCategory Category;

    /// <summary>
    /// Starts at 1, the factor that changes nothing, for assets that set no other.
    /// </summary>
    [Serialized]
    public float Multiplier = 1;

    [Serialized]
    public bool ConsumedAfterUse;
}
