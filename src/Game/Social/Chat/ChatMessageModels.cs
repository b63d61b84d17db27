using RadazUvodarIderezi.Scripts.PlayFab;

namespace RadazUvodarIderezi.Scripts.Social;

/// <summary>Something that a player has said. Show it without markup.</summary>
public sealed class TextMessageModel(
    string content,
    PlayerProfileModel? recipient,
    PlayerProfileModel sender,
    DateTime receivedTime,
    bool sentByLocalPlayer
) : ChatMessageModelBase(recipient, sender, receivedTime, sentByLocalPlayer), IComparable<TextMessageModel>
{
    public string Content => content;

    public int CompareTo(TextMessageModel? other) => base.CompareTo(other);
}

public sealed class FriendInviteMessageModel(
    InviteType inviteType,
    PlayerProfileModel? recipient,
    PlayerProfileModel sender,
    DateTime receivedTime,
    bool sentByLocalPlayer
) : ChatMessageModelBase(recipient, sender, receivedTime, sentByLocalPlayer)
{
    public InviteType InviteType => inviteType;
}

public sealed class PartyInviteMessageModel(
    string partyId,
    InviteType inviteType,
    PlayerProfileModel? recipient,
    PlayerProfileModel sender,
    DateTime receivedTime,
    bool sentByLocalPlayer
) : ChatMessageModelBase(recipient, sender, receivedTime, sentByLocalPlayer)
{
    public string PartyId => partyId;
    public InviteType InviteType => inviteType;
}

public sealed class PartyDataMessageModel(
    string partyId,
    byte[] data,
    PlayerProfileModel? recipient,
    PlayerProfileModel sender,
    DateTime receivedTime,
    bool sentByLocalPlayer
) : ChatMessageModelBase(recipient, sender, receivedTime, sentByLocalPlayer)
{
    public string PartyId => partyId;
    public byte[] Data => data;
}
