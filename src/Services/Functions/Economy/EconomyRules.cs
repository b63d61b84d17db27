/*
 * Parses the title's texts once, in the constructor, into lookups that the economy functions then
 * query. The catalogue is loaded first, then the stores' neighbours in the title data: drop
 * tables, upgrades, side jobs, required items and version. The game's own loaders do that work and
 * ask a nested source for their input, which answers from the dictionary of texts by file name. A
 * text that is missing from the dictionary ends the construction with an exception.
 */
using Backend.ClientModels;
using Microsoft.Extensions.Logging.Abstractions;
using RadazUvodarIderezi.Shared.Inventory;
using RadazUvodarIderezi.Shared.Serialization;
using RadazUvodarIderezi.Shared.SideJobs;
using RadazUvodarIderezi.Shared.Systems;
using RadazUvodarIderezi.Shared.Utils;

namespace Services.Functions;

/// <summary>The title's data, read from the very texts and by the very code that the game reads it with.</summary>
public sealed class EconomyRules
{
    /// <summary>
    /// Keyed by store id. A store whose text lists no items has an empty list here, so a null from
    /// a lookup means an unknown store.
    /// </summary>
    private readonly Dictionary<string, List<StoreItem>> _stores;

    public EconomyRules(IReadOnlyDictionary<string, string> files)
    {
        var json = JsonSerializerFactory.Default;
        var source = new FileSource(files);
        Items = new(json, NullLoggerFactory.Instance);
        Instances = new(json, Items, new(), NullLoggerFactory.Instance);
        // Two stores with the same id make ToDictionary throw.
        _stores = json.DeserializeFromString<Store[]>(files["Stores.json"])
            .ToDictionary(store => store.StoreId, store => store.Items ?? []);

        // The source answers at once, so nothing is waited for.
        Items
            .LoadCatalogItems(source.GetCatalogItems(PlayFabStoreConfig.PlayFabDefaultCatalog).Result, source)
            .GetAwaiter()
            .GetResult();
        // These five are created by their property initialisers, which run before the
        // constructor's body, so they exist when the loader is handed them to fill.
        new PlayFabDataFacade(json)
            .LoadData(source, [DropTables, Upgrades, SideJobs, Required, Version])
            .GetAwaiter()
            .GetResult();
    }

    public InventoryConfigLookup Items { get; }
    public InventoryInstanceFactory Instances { get; }
    public DropTableCatalogue DropTables { get; } = new();
    public InventoryUpgradeTable Upgrades { get; } = new();
    public SideJobConfigCatalogue SideJobs { get; } = new();
    public InventoryTitleData Required { get; } = new();
    public VersionTitleData Version { get; } = new();

    public IReadOnlyList<StoreItem>? FindStore(string? storeId) => _stores.GetValueOrDefault(storeId ?? "");

    /// <summary>All that is sold, store by store.</summary>
    public IEnumerable<StoreItem> GetOffers() =>
        PlayFabStoreConfig.PlayFabStoreList.SelectMany(store => FindStore(store) ?? []);

    /// <summary>
    /// Null instead of an exception for an id that the catalogue lacks; callers decide whether that
    /// is a refusal.
    /// </summary>
    public InventoryConfig? Find(ShortId itemId) =>
        Items.TryGetInventoryConfig(itemId, out InventoryConfig? config) ? config : null;

    private sealed record Store(
        string StoreId,
        [property: Newtonsoft.Json.JsonProperty("Store")] List<StoreItem>? Items
    );

    /// <summary>
    /// Maps each kind of request to a path in the dictionary and returns completed tasks, on which
    /// the blocking calls in the constructor rely.
    /// </summary>
    private sealed class FileSource(IReadOnlyDictionary<string, string> files) : IRequestPlayFabData
    {
        /// <summary>
        /// The catalogue's id is ignored: there is one text, whichever is asked for.
        /// </summary>
        public Task<List<CatalogItem>> GetCatalogItems(string catalogId) =>
            Task.FromResult(
                JsonSerializerFactory.Default.DeserializeFromString<List<CatalogItem>>(files["CatalogItems.json"])
            );

        public Task<Dictionary<string, string>> RequestPlayFabTitleData(List<string> keys) =>
            Task.FromResult(keys.ToDictionary(key => key, key => files[$"TitleData/{key}.json"]));

        /// <summary>
        /// The name ("a", "json") reads "ContentData/a.json" and is returned under "a", so keys
        /// must differ even where extensions do.
        /// </summary>
        public Task<Dictionary<string, string>> RequestS3Data(List<(string Key, string Extension)> names) =>
            Task.FromResult(
                names.ToDictionary(name => name.Key, name => files[$"ContentData/{name.Key}.{name.Extension}"])
            );
    }
}
