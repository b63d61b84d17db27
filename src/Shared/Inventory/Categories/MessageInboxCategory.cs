/*
 * Has the single value None, which is also the default.
 */
namespace RadazUvodarIderezi.Shared.Inventory;

public enum MessageInboxCategory
{
    None,
}
