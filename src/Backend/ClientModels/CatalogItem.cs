namespace Backend.ClientModels;

/// <summary>Something that can be owned or bought.</summary>
public sealed class CatalogItem
{
    public string ItemId { get; set; } = "";
    public string? ItemClass { get; set; }
    public string? CatalogVersion { get; set; }
    public string? DisplayName { get; set; }
    public string? Description { get; set; }
    public string? CustomData { get; set; }
    public List<string>? Tags { get; set; }
    public Dictionary<string, uint>? VirtualCurrencyPrices { get; set; }
    public Dictionary<string, uint>? RealCurrencyPrices { get; set; }

    /// <summary>Further copies add to the uses of the one instance.</summary>
    public bool IsStackable { get; set; }
    public CatalogItemConsumableInfo? Consumable { get; set; }
    public CatalogItemBundleInfo? Bundle { get; set; }
    public CatalogItemContainerInfo? Container { get; set; }
}

public sealed class CatalogItemConsumableInfo
{
    public uint? UsageCount { get; set; }

    /// <summary>Seconds after which an instance expires.</summary>
    public uint? UsagePeriod { get; set; }
}

public sealed class CatalogItemBundleInfo
{
    /// <summary>An id stands here once for each copy.</summary>
    public List<string>? BundledItems { get; set; }
    public Dictionary<string, uint>? BundledVirtualCurrencies { get; set; }
}

public sealed class CatalogItemContainerInfo
{
    public List<string>? ItemContents { get; set; }
    public Dictionary<string, uint>? VirtualCurrencyContents { get; set; }
}
