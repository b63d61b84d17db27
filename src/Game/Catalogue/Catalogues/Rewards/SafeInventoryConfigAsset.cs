/*
 * Describes safes in two forms: one is a store item with its own drop commands and drilling terms,
 * the other a proxy that carries a format for a safe's id instead. The proxy is a plain DataAsset,
 * so it has none of the prices, tags or usage limits of StoreItemAsset.
 */
using Engine.Content;
using RadazUvodarIderezi.Shared.Inventory;
using RadazUvodarIderezi.Shared.Serialization;

namespace RadazUvodarIderezi.Scripts.Content;

public sealed class SafeInventoryConfigAsset : StoreItemAsset
{
    [Serialized]
    public SafeInventoryConfig.DropTableCommand[] Commands = [];

    [Serialized]
    public int NumDrops;

    [Serialized]
    public int MaxAmount;

    [Serialized]
    public string? MaxAmountKey;

    [Serialized]
    public SafeCategory Category;

    [Serialized]
    public SafeType SafeType;

    [Serialized]
    public float DrillTime;

    [Serialized]
    public float SkipDrillGoldPerSecond;

    /// <summary>
    /// True by default, so an asset has to switch it off expressly.
    /// </summary>
    [Serialized]
    public bool IncludeDrillableComponent = true;
}

/// <summary>A safe that stands for whichever real one fits the player when it is opened.</summary>
public sealed class ProxySafeInventoryConfigAsset : DataAsset, IHaveShortId
{
    [Serialized]
    public int MaxAmount;

    [Serialized]
    public string? MaxAmountKey;

    [Serialized]
    public SafeCategory Category;

    [Serialized]
    public int MinimumUsesToOpen;

    [Serialized]
    public string? ProxySafeIdFormat;

    public ShortId ShortId => Name;
}
