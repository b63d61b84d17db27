/*
 * Pairs an inbox message with the id of its item instance.
 */
namespace RadazUvodarIderezi.Shared.Inventory;

public interface IHaveMessageInboxRewardAnnotation
{
    string ItemInstanceId { get; }
    MessageInboxRewardAnnotation MessageInboxRewardAnnotation { get; }
}
