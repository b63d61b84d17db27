/*
 * Reads and writes a player's statistics as pairs of a name and a whole number. A read may be
 * narrowed to some names, and a write sends a list of new values.
 */
namespace Backend.ClientModels;

[Operation("Client/GetPlayerStatistics")]
public sealed class GetPlayerStatisticsRequest : IRequest<GetPlayerStatisticsResult>
{
    /// <summary>All if null.</summary>
    public List<string>? StatisticNames { get; set; }
}

public sealed class GetPlayerStatisticsResult
{
    /// <summary>
    /// Starts as an empty list, so that a caller can loop over it when the answer leaves the field
    /// out.
    /// </summary>
    public List<StatisticValue> Statistics { get; set; } = [];
}

[Operation("Client/UpdatePlayerStatistics")]
public sealed class UpdatePlayerStatisticsRequest : IRequest<UpdatePlayerStatisticsResult>
{
    public List<StatisticUpdate> Statistics { get; set; } = [];
}

public sealed class UpdatePlayerStatisticsResult;

public sealed class StatisticValue
{
    public string StatisticName { get; set; } = "";
    /// <summary>
    /// An int, so a fraction must be scaled first, such as 1.25 kept as 125.
    /// </summary>
    public int Value { get; set; }
}

public sealed class StatisticUpdate
{
    public string StatisticName { get; set; } = "";
    public int Value { get; set; }
}
