/*
 * Describes a container whose contents are read from its catalogue item, not from its own JSON.
 */
namespace RadazUvodarIderezi.Shared.Inventory;

/// <summary>A box with fixed contents.</summary>
public sealed class ContainerInventoryConfig : InventoryConfig, IHaveCategory<ContainerCategory>
{
    [JsonProperty]
    public ContainerCategory Category { get; set; }

    [JsonProperty]
    public byte Index { get; set; }

    /// <summary>
    /// Null when the catalogue item has no container data.
    /// </summary>
    public IReadOnlyList<string>? BundledItems => CatalogItem?.Container?.ItemContents;

    public IReadOnlyDictionary<string, uint>? BundledCurrency => CatalogItem?.Container?.VirtualCurrencyContents;

    /// <summary>
    /// The prefix is given as text because the path table has no entry for this type.
    /// </summary>
    public override string NotificationPipPath =>
        InventoryNotificationPipPaths.GetNotificationPipPath("Extra.Container", Category, Id);
}
