namespace RadazUvodarIderezi.Shared.Inventory;

/// <summary>Several items and currencies sold as one.</summary>
public sealed class BundleInventoryConfig : InventoryConfig, IHaveCategory<BundleCategory>
{
    [JsonProperty]
    public BundleCategory Category { get; set; }

    /// <summary>The windows in which it is offered; with none it always is.</summary>
    [JsonProperty]
    public List<BundleInventoryConfigTiming>? Timing { get; set; }

    [JsonProperty]
    public byte Index { get; set; }

    [JsonProperty]
    public SpecialOfferDetail? SpecialOffer { get; set; }

    public IReadOnlyList<string>? BundledItems => CatalogItem?.Bundle?.BundledItems;

    public IReadOnlyDictionary<string, uint>? BundledCurrency => CatalogItem?.Bundle?.BundledVirtualCurrencies;

    public override string NotificationPipPath =>
        InventoryNotificationPipPaths.GetNotificationPipPath<BundleInventoryConfig>(Category, Id);
}
