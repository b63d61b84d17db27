namespace RadazUvodarIderezi.Shared.Inventory;

/// <summary>What the catalogue says of an item. The item's class is the full name of the kind derived from this.</summary>
[JsonObject(MemberSerialization.OptIn)]
public abstract class InventoryConfig : IHaveShortId, IPolymorphicModel, IHaveNotificationPipPath
{
    [JsonProperty]
    public ShortId Id { get; set; }

    [JsonProperty]
    public InventoryRarity Rarity { get; set; }

    /// <summary>The district from which the item is available; <see cref="District.None"/> when it needs none.</summary>
    [JsonProperty]
    public District MinimumDistrict { get; set; }

    /// <summary>The item that this was read from; set by the loader.</summary>
    public CatalogItem CatalogItem { get; set; } = null!;

    /// <summary>Tag and JSON text of each component that a new instance starts with.</summary>
    [JsonProperty]
    public Dictionary<string, string> DefaultComponents
    {
        get;
        set => field = value ?? [];
    } = [];

    /// <summary>How many instances that share <see cref="MaxAmountKey"/> a player may hold; below 1, any number.</summary>
    [JsonProperty]
    public int MaxAmount { get; set; } = -1;

    [JsonProperty]
    public string? MaxAmountKey { get; set; } = "";

    public virtual ShortId ShortId => Id;

    public abstract string NotificationPipPath { get; }

    public virtual Type GetPolymorphicType() => GetType();
}
