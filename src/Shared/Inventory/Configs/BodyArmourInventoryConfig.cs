/*
 * Adds a category and a list of skin ids to the common item data.
 */
namespace RadazUvodarIderezi.Shared.Inventory;

/// <summary>A vest or a suit of armour.</summary>
public sealed class BodyArmourInventoryConfig : InventoryConfig, IHaveCategory<BodyArmourCategory>
{
    [JsonProperty]
    public BodyArmourCategory Category { get; set; }

    /// <summary>
    /// Read from the JSON key "Skins"; a null becomes an empty array.
    /// </summary>
    [JsonProperty("Skins")]
    public ShortId[] SkinIds
    {
        get;
        set => field = value ?? [];
    } = [];

    public override string NotificationPipPath =>
        InventoryNotificationPipPaths.GetNotificationPipPath<BodyArmourInventoryConfig>(Category, Id);
}
