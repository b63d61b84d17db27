using Backend.ClientModels;

namespace Services.Accounts;

/// <summary>How a reported value and the stored one become the new one.</summary>
internal enum Aggregation
{
    Last,
    Min,
    Max,
    Sum,
}

/// <summary>
/// An account's statistics. Its own client can write them, so nothing of value may depend on them. Those of a week are gone
/// with it.
/// </summary>
public sealed class Statistics
{
    private const int Most = 2000;

    private readonly Call _call;
    private readonly long _account;

    internal Statistics(Call call, long account) => (_call, _account) = (call, account);

    public List<StatisticValue> All() =>
        [
            .. _call
                .Sql.List(
                    $"SELECT name, value, period FROM statistics WHERE account = {_account}",
                    row => (Name: row.Text(0), Value: row.Int(1), Period: row.Long(2))
                )
                .Where(stored => stored.Period == PeriodOf(stored.Name))
                .Select(stored => new StatisticValue { StatisticName = stored.Name, Value = stored.Value }),
        ];

    public int? Find(string name) =>
        _call.Sql.List(
            $"SELECT value FROM statistics WHERE account = {_account} AND name = {name} AND period = {PeriodOf(name)}",
            row => row.Int(0)
        )
            is [var value]
            ? value
            : null;

    public void Set(string name, int value)
    {
        Refusal.UnlessText(name, "StatisticName", 128);
        if (
            Find(name) is null
            && _call.Sql.Number($"SELECT count(*) FROM statistics WHERE account = {_account}") >= Most
        )
        {
            throw Refusal.Invalid($"A player has {Most} statistics at most.");
        }

        _call.Sql.Run($"INSERT OR REPLACE INTO statistics VALUES ({_account}, {name}, {value}, {PeriodOf(name)})");
    }

    /// <summary>Combines the value with the stored one as the title's Statistics.json says; the last one counts otherwise.</summary>
    public void Report(string name, int value) =>
        Set(
            name,
            (_call.Title.AggregationOf(name), Find(name)) switch
            {
                (Aggregation.Min, { } stored) => Math.Min(stored, value),
                (Aggregation.Max, { } stored) => Math.Max(stored, value),
                (Aggregation.Sum, { } stored) => int.CreateSaturating((long)stored + value),
                _ => value,
            }
        );

    private long PeriodOf(string name) => _call.Title.PeriodOf(name, _call.Now);
}
