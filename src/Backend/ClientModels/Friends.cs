/*
 * Defines requests about friends and their answers, with the records these contain. Both Get
 * requests count as OnlyReads and may be sent again when no answer comes, while adding and
 * removing may not.
 */
namespace Backend.ClientModels;

[Operation("Client/GetFriendsList")]
public sealed class GetFriendsListRequest : IRequest<GetFriendsListResult>
{
    public PlayerProfileViewConstraints? ProfileConstraints { get; set; }
}

public sealed class GetFriendsListResult
{
    /// <summary>
    /// Stays an empty list if the answer leaves it out or gives null, because WireJson ignores
    /// nulls in reading as well.
    /// </summary>
    public List<FriendInfo> Friends { get; set; } = [];
}

[Operation("Client/AddFriend")]
public sealed class AddFriendRequest : IRequest<AddFriendResult>
{
    public string? FriendPlayFabId { get; set; }
    public string? FriendTitleDisplayName { get; set; }
}

public sealed class AddFriendResult
{
    public bool Created { get; set; }
}

[Operation("Client/RemoveFriend")]
public sealed class RemoveFriendRequest : IRequest<EmptyResult>
{
    public string? FriendPlayFabId { get; set; }
}

[Operation("Client/GetFriendLeaderboard")]
public sealed class GetFriendLeaderboardRequest : IRequest<GetLeaderboardResult>
{
    public string? StatisticName { get; set; }
    /// <summary>
    /// Being no nullable, it is written even when it is 0, unlike MaxResultsCount, which is left
    /// out while null.
    /// </summary>
    public int StartPosition { get; set; }
    public int? MaxResultsCount { get; set; }
    public PlayerProfileViewConstraints? ProfileConstraints { get; set; }
}

public sealed class GetLeaderboardResult
{
    public List<PlayerLeaderboardEntry> Leaderboard { get; set; } = [];
}

public sealed class FriendInfo
{
    public string FriendPlayFabId { get; set; } = "";
    public string? TitleDisplayName { get; set; }
}

public sealed class PlayerLeaderboardEntry
{
    public string PlayFabId { get; set; } = "";
    public string? DisplayName { get; set; }
    public int Position { get; set; }
    public int StatValue { get; set; }
}

public sealed class PlayerProfileViewConstraints
{
    /// <summary>
    /// Both are false until set, so constraints created without setting them ask for neither.
    /// </summary>
    public bool ShowDisplayName { get; set; }
    public bool ShowStatistics { get; set; }
}
