using Backend.ClientModels;
using RadazUvodarIderezi.Scripts.PlayFab;
using RadazUvodarIderezi.Shared.Utils;

namespace RadazUvodarIderezi.Scripts.Match;

/// <summary>What one match adds to its players' statistics, under a name for each group, interval and statistic.</summary>
public sealed class PlayFabStatisticsContainer
{
    private readonly Dictionary<PlayFabStatisticKey, int> _statistics = [];
    private readonly Dictionary<
        (GameplayStatistic, string, StatisticResetIntervalOption),
        string
    > _statisticNameCache = [];

    /// <summary>Every statistic is kept for all time, and for the week.</summary>
    public static IReadOnlyList<StatisticResetIntervalOption> ResetIntervals { get; } =
    [StatisticResetIntervalOption.Never, StatisticResetIntervalOption.Week];

    public IReadOnlyDictionary<PlayFabStatisticKey, int> Statistics => _statistics;

    public static string GenerateStatisticName(
        GameplayStatistic statistic,
        string groupId,
        StatisticResetIntervalOption interval
    ) => $"{groupId}_{interval}_{statistic}";

    /// <summary>What the backend has to declare for these matches to add up.</summary>
    public static IEnumerable<StatisticDefinition> GetStatisticDefinitions(IEnumerable<MatchConfig> configs) =>
        from groupId in configs.SelectMany(config => config.StatisticGroupIds).Distinct()
        from interval in ResetIntervals
        from statistic in Enum.GetValues<GameplayStatistic>()
        select new StatisticDefinition(
            StatisticAggregationMethod.Sum,
            CurrentVersion: 0,
            GenerateStatisticName(statistic, groupId, interval),
            interval
        );

    /// <summary>Adds the amount in each of the match's groups, for each interval.</summary>
    public void AddMany(MasterPlayerAccountId player, int amount, GameplayStatistic statistic, MatchConfig config)
    {
        foreach (var interval in ResetIntervals)
        {
            foreach (var groupId in config.StatisticGroupIds)
            {
                _statistics.OffsetCount(new(player, GetStatisticName(statistic, groupId, interval)), amount);
            }
        }
    }

    /// <summary>One request with that player's entries, or none if he has none.</summary>
    public IEnumerable<UpdatePlayerStatisticsRequest> ToClientUpdateStatisticsRequests(MasterPlayerAccountId player) =>
        from entry in _statistics
        where entry.Key.PlayFabId == player
        group new StatisticUpdate { StatisticName = entry.Key.StatisticName, Value = entry.Value } by player into own
        select new UpdatePlayerStatisticsRequest { Statistics = [.. own] };

    public void Clear() => _statistics.Clear();

    /// <summary>The same name for every player, made once.</summary>
    public string GetStatisticName(
        GameplayStatistic statistic,
        string groupId,
        StatisticResetIntervalOption interval
    ) =>
        _statisticNameCache.TryGetValue((statistic, groupId, interval), out var name)
            ? name
            : _statisticNameCache[(statistic, groupId, interval)] = GenerateStatisticName(statistic, groupId, interval);

    public override string ToString() => string.Join('\n', _statistics.Select(entry => $"{entry.Key}, {entry.Value}"));

    public readonly record struct StatisticDefinition(
        StatisticAggregationMethod AggregationMethod,
        int CurrentVersion,
        string StatisticName,
        StatisticResetIntervalOption VersionChangeInterval
    );
}

public readonly record struct PlayFabStatisticKey(MasterPlayerAccountId PlayFabId, string StatisticName)
{
    public override string ToString() => $"PlayFabId: {PlayFabId.Value}, StatisticName: {StatisticName}";
}
