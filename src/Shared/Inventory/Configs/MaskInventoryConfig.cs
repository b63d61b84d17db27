namespace RadazUvodarIderezi.Shared.Inventory;

/// <summary>A mask that is no cosmetic of a heister.</summary>
public sealed class MaskInventoryConfig : InventoryConfig, IHaveCategory<MaskCategory>
{
    [JsonProperty("Category")]
    public MaskCategory MaskCategory { get; set; }

    public MaskCategory Category => MaskCategory;

    public override string NotificationPipPath =>
        InventoryNotificationPipPaths.GetNotificationPipPath("Mask", Category, Id);
}
