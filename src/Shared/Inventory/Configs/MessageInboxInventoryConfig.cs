namespace RadazUvodarIderezi.Shared.Inventory;

/// <summary>A message of the inbox; its text and gift are in the instance's annotation.</summary>
public sealed class MessageInboxInventoryConfig : InventoryConfig, IHaveCategory<MessageInboxCategory>
{
    [JsonProperty("Category")]
    public MessageInboxCategory MessageInboxCategory { get; set; }

    public MessageInboxCategory Category => MessageInboxCategory;

    public override string NotificationPipPath =>
        InventoryNotificationPipPaths.GetNotificationPipPath("MessageInbox", Category, Id);
}
