using Backend;
using Backend.ClientModels;
using RadazUvodarIderezi.Scripts.Core;
using RadazUvodarIderezi.Scripts.PlayFab;
using RadazUvodarIderezi.Shared.Utils;

namespace RadazUvodarIderezi.Scripts.Social;

/// <summary>Lets friends know that the player is there, and learns it of them, also where the chat says nothing.</summary>
public sealed class PlayFabOnlineTrackingFacade
{
    private const int PollDurationMinutes = 3;
    private const int MaxReturnedLeaderboardEntries = 100;

    /// <summary>A little more than lies between two signs of life.</summary>
    private const int OnlineSeconds = (PollDurationMinutes * 60) + 10;

    private static readonly DateTime Epoch = new(2021, 1, 1, 0, 0, 0, DateTimeKind.Utc);

    private readonly AuthFacade _authFacade;
    private readonly PlayFabTimeFacade _playFabTimeFacade;
    private readonly PlayFabProfileFacade _playFabProfileFacade;
    private readonly PlayFabStatisticsFacade _playFabStatisticsFacade;
    private readonly AsyncPoll _pushOnlineStatusPoll;
    private readonly AsyncPoll _pullFriendsOnlineStatusPoll;

    public PlayFabOnlineTrackingFacade(
        AuthFacade authFacade,
        PlayFabTimeFacade playFabTimeFacade,
        PlayFabProfileFacade playFabProfileFacade,
        PlayFabStatisticsFacade playFabStatisticsFacade,
        AsyncPollFactory asyncPollFactory
    )
    {
        (_authFacade, _playFabTimeFacade) = (authFacade, playFabTimeFacade);
        (_playFabProfileFacade, _playFabStatisticsFacade) = (playFabProfileFacade, playFabStatisticsFacade);
        var period = TimeSpan.FromMinutes(PollDurationMinutes);
        _pushOnlineStatusPoll = asyncPollFactory.Create(_ => PushOnlineStatus(), period);
        _pullFriendsOnlineStatusPoll = asyncPollFactory.Create(PullFriendsOnlineStatusPoll, period);
    }

    public void StartPolling()
    {
        _pushOnlineStatusPoll.StartPolling();
        _pullFriendsOnlineStatusPoll.StartPolling();
    }

    /// <summary>For a friend who has just been made.</summary>
    public void RefreshFriendsOnlineStatus() => _pullFriendsOnlineStatusPoll.RestartPolling();

    private async Task<int> GetSecondsSinceEpoch() =>
        (int)(await _playFabTimeFacade.GetCurrentTime() - Epoch).TotalSeconds;

    private async Task PushOnlineStatus()
    {
        await _playFabStatisticsFacade.SaveLastOnlineTime(await GetSecondsSinceEpoch());
        var own = (await _authFacade.EnsureAuthenticated()).Entity.Convert();
        var profile = await _playFabProfileFacade.GetPlayFabProfileModel(own.ToProfileEntityKey());
        profile?.UpdateLeaderboardOnlineStatus(true);
    }

    private async Task PullFriendsOnlineStatusPoll(CancellationToken cancellation)
    {
        var threshold = await GetSecondsSinceEpoch() - OnlineSeconds;
        var startPosition = 0;
        List<PlayerLeaderboardEntry> page;
        do
        {
            cancellation.ThrowIfCancellationRequested();
            var result = await _authFacade.WrapAPICall<GetFriendLeaderboardRequest, GetLeaderboardResult>(
                PlayFabClientAPI.GetFriendLeaderboard,
                new()
                {
                    StatisticName = PlayFabStatisticConfig.Statistic_LastOnlineTime,
                    StartPosition = startPosition,
                    MaxResultsCount = MaxReturnedLeaderboardEntries,
                    ProfileConstraints = new() { ShowStatistics = true },
                }
            );
            page = result.Leaderboard;
            await Mark(page, threshold);
            startPosition = page.Select(entry => entry.Position).Append(startPosition).Max();
        } while (page.Count >= MaxReturnedLeaderboardEntries);
    }

    private async Task Mark(List<PlayerLeaderboardEntry> page, int threshold)
    {
        var lastSigns = page.ToDictionary(
            entry => new MasterPlayerAccountId(entry.PlayFabId),
            entry => entry.StatValue
        );
        foreach (var player in await _playFabProfileFacade.GetPlayFabProfileModels(lastSigns.Keys.ToList()))
        {
            player.UpdateLeaderboardOnlineStatus(lastSigns[player.MasterPlayerAccountId] >= threshold);
        }
    }
}
