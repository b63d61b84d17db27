using Backend.ClientModels;
using Newtonsoft.Json;
using Newtonsoft.Json.Linq;
using RadazUvodarIderezi.Shared.Systems;
using Services.Accounts;
using Services.Matchmaking;

namespace Services.Titles;

/// <summary>What the title offers every player, as one version of its files has it. Do not change its records.</summary>
public sealed class TitleContent
{
    public const string StandardId = "VORNAK";
    public const string CatalogVersion = "Primary";

    internal const string RuntimeConfigFile = "RuntimeConfig.json";

    private readonly IReadOnlyDictionary<string, string> _files;
    private readonly Dictionary<string, StatisticDefinition> _statistics;

    /// <param name="files">
    /// JSON texts by path, each of them optional: CatalogItems.json, Stores.json, News.json, Statistics.json,
    /// RuntimeConfig.json (laid over the usual one), TitleData/*.json and ContentData/*.json.
    /// </param>
    public TitleContent(IReadOnlyDictionary<string, string> files)
    {
        _files = files;
        Catalog = Read<List<CatalogItem>>("CatalogItems.json");
        Stores = Read<List<GetStoreItemsResult>>("Stores.json").ToDictionary(store => store.StoreId ?? "");
        News = Read<List<TitleNewsItem>>("News.json");
        _statistics = Read<List<StatisticDefinition>>("Statistics.json")
            .ToDictionary(statistic => statistic.StatisticName);
        Queues = Read<QueueCatalogue>("TitleData/MatchmakingQueueCatalogue.json")
            .Entries.ToDictionary(queue => queue.MatchmakingQueueName);
        Data = files
            .Where(file => file.Key.StartsWith("TitleData/", StringComparison.Ordinal))
            .ToDictionary(file => Path.GetFileNameWithoutExtension(file.Key), file => file.Value);

        var config = new JObject
        {
            ["PlayfabEnvironment"] = StandardId,
            ["RelayNetSessionAppId"] = "vornak-sessions",
            ["RelayChatAppId"] = "vornak-chat",
            ["BundleMD5Lookup"] = new JObject(),
        };
        config.Merge(Read<JObject>(RuntimeConfigFile));
        Id = (string)config["PlayfabEnvironment"]!;
        ChatApplicationId = (string)config["RelayChatAppId"]!;
        RuntimeConfig = config.ToString();
        IsUnderMaintenance =
            Read<MaintenanceTitleData>($"TitleData/{nameof(MaintenanceTitleData)}.json").State
            == MaintenanceModeState.Active;
    }

    public string Id { get; }
    public IReadOnlyList<CatalogItem> Catalog { get; }
    public IReadOnlyDictionary<string, GetStoreItemsResult> Stores { get; }

    /// <summary>The title data: JSON texts by key.</summary>
    public IReadOnlyDictionary<string, string> Data { get; }

    internal IReadOnlyDictionary<string, string> Files => _files;
    internal string ChatApplicationId { get; }
    internal string RuntimeConfig { get; }
    internal bool IsUnderMaintenance { get; }
    internal IReadOnlyList<TitleNewsItem> News { get; }
    internal IReadOnlyDictionary<string, MatchQueue> Queues { get; }

    /// <summary>The text of a file of the content store, such as "TesselPass.json".</summary>
    public string? FindContent(string fileName) => _files.GetValueOrDefault($"ContentData/{fileName}");

    internal Aggregation AggregationOf(string statistic) =>
        _statistics.GetValueOrDefault(statistic)?.AggregationMethod ?? default;

    /// <summary>The number of the week, from Monday on, for a statistic that begins anew in each; otherwise 0.</summary>
    internal long PeriodOf(string statistic, DateTime time) =>
        _statistics.GetValueOrDefault(statistic)?.VersionChangeInterval == "Week"
            ? time.Ticks / (7 * TimeSpan.TicksPerDay)
            : 0;

    private T Read<T>(string path)
        where T : new()
    {
        try
        {
            return _files.TryGetValue(path, out var text) ? WireJson.Read<T>(text) ?? new() : new();
        }
        catch (JsonException cause)
        {
            throw new ServicesException($"The title's {path} cannot be read. {cause.Message}", cause);
        }
    }

    private sealed record StatisticDefinition(
        string StatisticName,
        Aggregation AggregationMethod,
        string? VersionChangeInterval
    );

    private sealed class QueueCatalogue
    {
        public List<MatchQueue> Entries { get; } = [];
    }
}
