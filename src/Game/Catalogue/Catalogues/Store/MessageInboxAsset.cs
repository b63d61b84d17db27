using Engine.Content;
using RadazUvodarIderezi.Shared.Inventory;
using RadazUvodarIderezi.Shared.Serialization;

namespace RadazUvodarIderezi.Scripts.Content;

/// <summary>Describes a message of the inbox, which is read once.</summary>
public sealed class MessageInboxAsset : DataAsset, IHaveShortId
{
    [Serialized]
    public MessageInboxCategory Category;

    [Serialized]
    public List<string> Tags = [];

    [Serialized]
    public bool ConsumableUsageCountExists = true;

    [Serialized]
    public uint ConsumableUsageCount = 1;

    [Serialized]
    public bool ConsumableUsagePeriodExists;

    /// <summary>Seconds after which the message is gone.</summary>
    [Serialized]
    public uint ConsumableUsagePeriod;

    [Serialized]
    public string? ConsumableUsagePeriodGroup;

    [Serialized]
    public bool IsDebug;

    public ShortId ShortId => Name;
}
