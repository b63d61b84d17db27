/*
 * Reads and writes the player's integer statistics through a dictionary in memory. A read that
 * misses there goes to GetRemoteStatisticsWhenReady, which starts the one fetch held in _fetch or
 * joins it. A write changes the dictionary first and then calls the cloud function, and its key is
 * noted in _writtenMeanwhile so that an older answer cannot undo it. Purchase counts and login
 * times are built on GetStatistic and UpdateRemoteStatistics. Nothing here locks, so calls must
 * not run in parallel.
 */
using Backend;
using Backend.ClientModels;
using Engine;
using Engine.Async;
using Microsoft.Extensions.Logging;
using RadazUvodarIderezi.Shared.DataTransferObjects;
using RadazUvodarIderezi.Shared.Utils;

namespace RadazUvodarIderezi.Scripts.PlayFab;

/// <summary>The player's named numbers on the backend, behind a cache that writes go through at once.</summary>
public sealed class PlayFabStatisticsFacade(AuthFacade authFacade, PlayFabAsync playFabAsync, ILogger logger)
{
    private static readonly TimeSpan RefreshDelay = TimeSpan.FromMinutes(30);

    private readonly Dictionary<string, int> _statistics = [];

    /// <summary>Written since the fetch in flight began, and so newer than its answer.</summary>
    private readonly HashSet<string> _writtenMeanwhile = [];
    private Task<bool> _fetch = Task.FromResult(false);
    private DateTime _lastUpdate = DateTime.MinValue;

    /// <summary>The cached value. Without one it fetches, but at most every half hour; else it answers null.</summary>
    public async Task<int?> GetStatistic(string key)
    {
        key = PlayFabStatisticConfig.GetValidatedStatisticsKey(key);
        // A miss may join a running fetch at any time. Otherwise, with an answer at 12:00, a miss
        // at 12:10 gives null without a call and one at 12:31 fetches again.
        var isAskable = !_fetch.IsCompleted || Application.Current.Clock.UtcNow - _lastUpdate > RefreshDelay;
        return GetStatisticFromLocal(key) ?? (isAskable ? await GetRemoteStatisticsWhenReady(key) : null);
    }

    public int? GetStatisticFromLocal(string key) => _statistics.TryGetValue(key, out var value) ? value : null;

    /// <summary>The value, or null if the backend did not confirm it. It is cached either way.</summary>
    public async Task<int?> UpdateRemoteStatistics(string key, int value)
    {
        key = PlayFabStatisticConfig.GetValidatedStatisticsKey(key);
        _statistics[key] = value;
        _writtenMeanwhile.Add(key);
        var result = await authFacade.WrapCloudScript<UpdatePlayerStatisticsRequest, UpdatePlayerStatisticsResult>(
            CloudFunctionNames.UpdatePlayerStatistics,
            new() { Statistics = [new() { StatisticName = key, Value = value }] }
        );
        if (result is null)
        {
            logger.LogError("UpdateRemoteStatistics failed to set stat for {0} with {1}.", key, value);
            return null;
        }

        return value;
    }

    /// <summary>Empties the cache and fetches everything; a fetch in flight is joined instead.</summary>
    public Task<bool> RefreshStatistics()
    {
        if (!_fetch.IsCompleted)
        {
            logger.LogWarning("RefreshStatistics waiting for statistics");
            return _fetch;
        }

        // The fetch only adds and replaces entries, so without this, those the backend no longer
        // has would stay.
        _statistics.Clear();
        _lastUpdate = DateTime.MinValue;
        return _fetch = GetRemoteStatistics();
    }

    public Task<int?> GetNumPurchases(string itemId) => GetStatistic(PurchasesOf(itemId));

    public async Task<int> IncrementPurchase(string itemId) =>
        await UpdateRemoteStatistics(PurchasesOf(itemId), (await GetNumPurchases(itemId) ?? 0) + 1) ?? 1;

    public void ResetNumPurchases(string itemId) => UpdateRemoteStatistics(PurchasesOf(itemId), 0).Forget();

    public Task SaveLastOnlineTime(int secondsSinceEpoch) =>
        UpdateRemoteStatistics(PlayFabStatisticConfig.Statistic_LastOnlineTime, secondsSinceEpoch);

    /// <summary>Stores the whole seconds between that sign-in and the current one.</summary>
    public async Task SaveLastLoginTime(DateTime? lastLoginTime)
    {
        if ((authFacade.GetCurrentLoginTime() ?? Application.Current.Clock.UtcNow) - lastLoginTime is { } gap)
        {
            await UpdateRemoteStatistics(PlayFabStatisticConfig.Statistic_LastLoginTime, (int)gap.TotalSeconds);
        }
    }

    /// <summary>
    /// Takes the stored gap off the sign-in time: with 3600 stored and 12:00 from authFacade, the
    /// result is 11:00.
    /// </summary>
    public async Task<DateTime?> GetLastLoginTime() =>
        await GetStatistic(PlayFabStatisticConfig.Statistic_LastLoginTime) is { } seconds
            ? (authFacade.GetLastLoginTime() ?? Application.Current.Clock.UtcNow).AddSeconds(-seconds)
            : null;

    private static string PurchasesOf(string itemId) => PlayFabStatisticConfig.StatisticPrefix_NumPurchases + itemId;

    private async Task<int?> GetRemoteStatisticsWhenReady(string key)
    {
        if (_fetch.IsCompleted)
        {
            _fetch = GetRemoteStatistics();
        }
        else
        {
            logger.LogWarning("Waiting for statistics");
        }

        var isFetched = await _fetch;
        // Null means that the backend gave no answer. After a good fetch a missing key means that
        // the backend has no value for it, which becomes a cached zero and spares later calls.
        return GetStatisticFromLocal(key) ?? (isFetched ? GetDefaultStatisticAndSaveLocal(key) : null);
    }

    private async Task<bool> GetRemoteStatistics()
    {
        // Must come before the first await, so that a write made during sign-in also counts as
        // newer than the answer.
        _writtenMeanwhile.Clear();
        // Outside the try: a failed sign-in throws to everyone awaiting _fetch, while a failed
        // request gives them false.
        await authFacade.EnsureAuthenticated();
        try
        {
            var result = await playFabAsync.WrapAsync<GetPlayerStatisticsRequest, GetPlayerStatisticsResult>(
                PlayFabClientAPI.GetPlayerStatistics,
                new()
            );
            // Not reached when the request throws, so a failure does not start the half hour and
            // the next miss may ask again.
            _lastUpdate = Application.Current.Clock.UtcNow;
            // If 5 was written while an answer with 4 was on its way, 5 stays.
            foreach (
                var statistic in result.Statistics?.ExceptBy(_writtenMeanwhile, entry => entry.StatisticName) ?? []
            )
            {
                _statistics[statistic.StatisticName] = statistic.Value;
            }

            // An answer without a list does not show that a key is unset, so it must not lead to a
            // stored zero.
            return result.Statistics is not null;
        }
        catch (OperationCanceledException)
        {
            // The game is closing.
            return false;
        }
        catch (Exception exception)
        {
            logger.LogError(exception, "GetStatistic failed with {0}", exception.Message);
            return false;
        }
    }

    /// <summary>
    /// GetStatistic for the last online time throws when a good fetch brings no value, since zero
    /// seconds would read as a real moment, the epoch itself.
    /// </summary>
    private int GetDefaultStatisticAndSaveLocal(string key) =>
        key == PlayFabStatisticConfig.Statistic_LastOnlineTime
            ? throw new ArgumentException("GetDefaultStatistic should never be called for Statistic_LastOnlineTime")
            : _statistics[key] = 0;
}
