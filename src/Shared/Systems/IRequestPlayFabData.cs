namespace RadazUvodarIderezi.Shared.Systems;

/// <summary>Where the catalogue and the records of settings come from. A key that is unknown there is left out.</summary>
public interface IRequestPlayFabData
{
    Task<List<CatalogItem>> GetCatalogItems(string catalogId);
    Task<Dictionary<string, string>> RequestPlayFabTitleData(List<string> keys);
    Task<Dictionary<string, string>> RequestS3Data(List<(string Key, string Extension)> files);
}
