namespace RadazUvodarIderezi.Shared.Inventory;

/// <summary>A throwable, or the ability of a class.</summary>
public sealed class AbilityInventoryConfig : InventoryConfig, IHaveCategory<AbilityCategory>
{
    [JsonProperty]
    public AbilityCategory Category { get; set; }

    public override string NotificationPipPath =>
        InventoryNotificationPipPaths.GetNotificationPipPath<AbilityInventoryConfig>(Category, Id);
}
