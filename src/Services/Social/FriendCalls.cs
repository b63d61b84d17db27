using Backend.ClientModels;

namespace Services.Social;

/// <summary>Friend lists. Each is one-way: adding somebody does nothing to their list.</summary>
internal static class FriendCalls
{
    private const int Most = 500;
    private const int LongestPage = 100;

    public static GetFriendsListResult List(Call call, GetFriendsListRequest _) =>
        new()
        {
            Friends = call.Sql.List(
                $"SELECT master_id, name FROM friends JOIN accounts ON id = friend WHERE account = {call.Player.Key} ORDER BY friends.rowid",
                row => new FriendInfo { FriendPlayFabId = row.Text(0), TitleDisplayName = row.TextOrNull(1) }
            ),
        };

    public static AddFriendResult Add(Call call, AddFriendRequest request)
    {
        var friend = request.FriendPlayFabId is { } id
            ? call.Accounts.Get(id)
            : call.Accounts.GetByName(request.FriendTitleDisplayName);
        if (
            friend.Is(call.Player)
            || call.Sql.Number($"SELECT count(*) FROM friends WHERE account = {call.Player.Key}") >= Most
        )
        {
            throw Refusal.Invalid($"A player's friends are others, and {Most} at most.");
        }

        return call.Sql.Run($"INSERT OR IGNORE INTO friends VALUES ({call.Player.Key}, {friend.Key})") == 1
            ? new() { Created = true }
            : throw new Refusal(PlayFabErrorCode.UsersAlreadyFriends, "This player is a friend already.");
    }

    public static void Remove(Call call, RemoveFriendRequest request) =>
        call.Sql.Run(
            $"DELETE FROM friends WHERE account = {call.Player.Key} AND friend = {call.Accounts.Get(request.FriendPlayFabId).Key}"
        );

    /// <summary>The caller and their friends, highest value first; who has no value is left out.</summary>
    public static GetLeaderboardResult GetLeaderboard(Call call, GetFriendLeaderboardRequest request)
    {
        var position = Math.Max(0, request.StartPosition);
        return new()
        {
            Leaderboard = call.Sql.List(
                $"""
                SELECT master_id, accounts.name, value FROM statistics JOIN accounts ON id = account
                WHERE statistics.name = {request.StatisticName} AND period = {call.Title.PeriodOf(
                    request.StatisticName ?? "",
                    call.Now
                )}
                    AND account IN (SELECT {call.Player.Key} UNION SELECT friend FROM friends WHERE account = {call.Player.Key})
                ORDER BY value DESC, id LIMIT {Math.Clamp(
                    request.MaxResultsCount ?? 10,
                    0,
                    LongestPage
                )} OFFSET {position}
                """,
                row => new PlayerLeaderboardEntry
                {
                    PlayFabId = row.Text(0),
                    DisplayName = row.TextOrNull(1),
                    StatValue = row.Int(2),
                    Position = position++,
                }
            ),
        };
    }
}
