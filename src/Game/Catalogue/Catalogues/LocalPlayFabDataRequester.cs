using Backend.ClientModels;
using Newtonsoft.Json;
using RadazUvodarIderezi.Shared.Serialization;
using RadazUvodarIderezi.Shared.Systems;

namespace RadazUvodarIderezi.Scripts.Content;

/// <summary>For tools, pictures and tests without a backend: answers from a title's files, given by their paths.</summary>
public sealed class LocalPlayFabDataRequester(
    IReadOnlyDictionary<string, string> titleFiles,
    JsonSerializer jsonSerializer
) : IRequestPlayFabData
{
    /// <summary>All items of the one catalogue there is, whichever is asked for.</summary>
    public Task<List<CatalogItem>> GetCatalogItems(string catalogId) =>
        Task.FromResult(jsonSerializer.DeserializeFromString<List<CatalogItem>>(titleFiles["CatalogItems.json"]));

    public Task<Dictionary<string, string>> RequestPlayFabTitleData(List<string> keys) =>
        Task.FromResult(keys.ToDictionary(key => key, key => titleFiles[$"TitleData/{key}.json"]));

    public Task<Dictionary<string, string>> RequestS3Data(List<(string Key, string Extension)> files) =>
        Task.FromResult(
            files.ToDictionary(file => file.Key, file => titleFiles[$"ContentData/{file.Key}.{file.Extension}"])
        );
}
