using RadazUvodarIderezi.Scripts.PlayFab;
using RadazUvodarIderezi.Shared.Inventory;

namespace RadazUvodarIderezi.Scripts.Social;

/// <summary>A message that has come in, also one's own. Lists order them by their time.</summary>
/// <param name="recipient">None if it went to a whole channel.</param>
/// <param name="receivedTime">The backend's time at which this game read it.</param>
public abstract class ChatMessageModelBase(
    PlayerProfileModel? recipient,
    PlayerProfileModel sender,
    DateTime receivedTime,
    bool sentByLocalPlayer
) : IPolymorphicModel, IComparable<IPolymorphicModel>
{
    public PlayerProfileModel? Recipient => recipient;
    public PlayerProfileModel Sender => sender;
    public DateTime ReceivedTime => receivedTime;
    public bool SentByLocalPlayer => sentByLocalPlayer;

    public Type GetPolymorphicType() => GetType();

    public int CompareTo(IPolymorphicModel? other) =>
        other is null ? 1 : ReceivedTime.CompareTo(((ChatMessageModelBase)other).ReceivedTime);
}
