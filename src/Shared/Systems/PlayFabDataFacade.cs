namespace RadazUvodarIderezi.Shared.Systems;

/// <summary>Fills records of settings, in place, from title data and the data storage.</summary>
public sealed class PlayFabDataFacade(JsonSerializer jsonSerializer)
{
    public static string GetDataKey(IRequireData requireData) => requireData.GetType().Name;

    /// <summary>The address of a file of the data storage, whose base address is a setting.</summary>
    public static string GetS3DataUri(string baseAddress, string titleId, string key, string extension) =>
        $"{baseAddress.TrimEnd('/')}/{titleId}/{key}.{extension}";

    public async Task LoadData(
        IRequestPlayFabData requestPlayFabData,
        IEnumerable<IRequireData> requirePlayFabTitleDatas
    )
    {
        var records = requirePlayFabTitleDatas.ToList();
        Fill(records, await RequestTexts(requestPlayFabData, records));
    }

    /// <summary>The texts of all these records, by key.</summary>
    public async Task<Dictionary<string, string>> RequestTexts(
        IRequestPlayFabData requestPlayFabData,
        IReadOnlyCollection<IRequireData> records
    )
    {
        var keys = records.ToLookup(record => record.Source, GetDataKey);
        var answers = await Task.WhenAll(
            requestPlayFabData.RequestPlayFabTitleData([.. keys[DataSource.PlayFabTitleData]]),
            requestPlayFabData.RequestS3Data([.. keys[DataSource.S3].Select(key => (key, "json"))])
        );
        return answers[1].Merge(answers[0]);
    }

    public void Fill(IReadOnlyCollection<IRequireData> records, Dictionary<string, string> texts)
    {
        foreach (var record in records)
        {
            var key = GetDataKey(record);
            var json =
                texts.GetValueOrDefault(key)
                ?? throw new KeyNotFoundException($"Expected PlayFab {record.Source} data to contain a key: {key}");
            jsonSerializer.PopulateFromString(json, record);
        }
    }
}
