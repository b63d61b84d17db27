/*
 * Answers the backend's data requests from files in memory, then runs the real loaders over those
 * answers. Both Load methods pass this object as the source and block until done; its own answers
 * are finished tasks.
 */
using BackendData;

namespace Shared.Tests;

/// <summary>The game's own data, as the backend would answer it.</summary>
internal sealed class TitleSource : IRequestPlayFabData
{
    /// <summary>
    /// Each instance has its own files, so a test may remove or replace one before it loads.
    /// </summary>
    public Dictionary<string, string> Files { get; } = TitleFiles.Create("TEST");
    public RecordingLog Log { get; } = new();

    public InventoryConfigLookup Load(params CatalogItem[] more)
    {
        var lookup = new InventoryConfigLookup(JsonSerializerFactory.Default, Log);
        // Added items come last, so one that repeats an id meets the game's item already loaded.
        lookup.LoadCatalogItems([.. GetCatalogItems("").Result, .. more], this).GetAwaiter().GetResult();
        return lookup;
    }

    public T Load<T>()
        where T : IRequireData, new()
    {
        var record = new T();
        new PlayFabDataFacade(JsonSerializerFactory.Default).LoadData(this, [record]).GetAwaiter().GetResult();
        return record;
    }

    public Task<List<CatalogItem>> GetCatalogItems(string catalogId) =>
        Task.FromResult(Json.Read<List<CatalogItem>>(Files["CatalogItems.json"]));

    public Task<Dictionary<string, string>> RequestPlayFabTitleData(List<string> keys) => Answer("TitleData", keys);

    public Task<Dictionary<string, string>> RequestS3Data(List<(string Key, string Extension)> files) =>
        Answer("ContentData", files.Select(file => file.Key));

    /// <summary>
    /// Keys without a file are left out without an error, as the caller must detect them. A key
    /// asked for twice makes ToDictionary throw.
    /// </summary>
    private Task<Dictionary<string, string>> Answer(string folder, IEnumerable<string> keys) =>
        Task.FromResult(
            keys.Where(key => Files.ContainsKey($"{folder}/{key}.json"))
                .ToDictionary(key => key, key => Files[$"{folder}/{key}.json"])
        );
}
