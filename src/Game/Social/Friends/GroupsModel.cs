using Engine.Reactive;
using RadazUvodarIderezi.Scripts.PlayFab;

namespace RadazUvodarIderezi.Scripts.Social;

/// <summary>The local player's friends, and who might become one.</summary>
public sealed class GroupsModel
{
    /// <summary>Who has asked the player.</summary>
    public ReactiveCollection<PlayerProfileModel> ReceivedFriendInvites { get; } = [];

    /// <summary>Whom the player has asked.</summary>
    public ReactiveCollection<PlayerProfileModel> SentFriendInvites { get; } = [];
    public ReactiveCollection<PlayerProfileModel> Friends { get; } = [];
}
