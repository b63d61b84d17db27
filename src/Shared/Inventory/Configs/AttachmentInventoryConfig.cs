/*
 * Describes an attachment by category and index, and builds its pip path from the table's prefix
 * for this type, the category and the id.
 */
namespace RadazUvodarIderezi.Shared.Inventory;

/// <summary>Something fitted to a firearm.</summary>
public sealed class AttachmentInventoryConfig : InventoryConfig, IHaveCategory<AttachmentCategory>
{
    [JsonProperty]
    public AttachmentCategory Category { get; set; }

    [JsonProperty]
    public byte Index { get; set; }

    public override string NotificationPipPath =>
        InventoryNotificationPipPaths.GetNotificationPipPath<AttachmentInventoryConfig>(Category, Id);
}
