namespace RadazUvodarIderezi.Scripts.Social;

/// <summary>Which record a <see cref="SerializedChatMessage"/> holds.</summary>
public enum ChatMessageType
{
    TextMessage = 0,
    FriendInvite = 1,
    PartyInvite = 2,
    PartyDataMessage = 3,
}
