using MessagePack;

namespace RadazUvodarIderezi.Scripts.Social;

/// <summary>What goes over the chat: the kind of a message and, already written, the record of that kind.</summary>
[MessagePackObject]
public readonly record struct SerializedChatMessage(
    [property: Key(0)] ChatMessageType Type,
    [property: Key(1)] byte[]? Bytes
);

[MessagePackObject]
public readonly record struct SerializedTextMessage([property: Key(0)] string? Content);

[MessagePackObject]
public readonly record struct SerializedFriendInviteMessage([property: Key(0)] InviteType InviteType);

[MessagePackObject]
public readonly record struct SerializedPartyInviteMessage(
    [property: Key(0)] string? NetworkId,
    [property: Key(1)] InviteType InviteType
);

/// <summary>Changes of a member's state, which only <see cref="PartyFacade"/> reads.</summary>
[MessagePackObject]
public readonly record struct SerializedPartyDataMessage(
    [property: Key(0)] string? PartyId,
    [property: Key(1)] byte[]? Data
);
