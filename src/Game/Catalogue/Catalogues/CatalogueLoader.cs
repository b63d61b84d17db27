using Engine.Async;
using RadazUvodarIderezi.Scripts.App;
using RadazUvodarIderezi.Shared.Inventory;
using RadazUvodarIderezi.Shared.Serialization;
using RadazUvodarIderezi.Shared.Systems;
using RadazUvodarIderezi.Shared.Utils;

namespace RadazUvodarIderezi.Scripts.Content;

/// <summary>The two loading steps that fill every registered record of title data, and then every catalogue.</summary>
/// <param name="loggerConfig">Named apart, since it lives in the root scope and lists hold only the nearest.</param>
public sealed class CatalogueLoader(
    IRequestPlayFabData requester,
    PlayFabDataFacade dataFacade,
    IReadOnlyList<IRequireData> records,
    LoggerConfigTitleData loggerConfig,
    InventoryConfigLookup configLookup,
    IReadOnlyList<IRequirePlayFabInventoryData> catalogues
)
{
    private readonly IRequireData[] _records = [.. records, loggerConfig];
    private Task<Dictionary<string, string>>? _titleData;
    private Task? _items;

    /// <summary>Has another thread find out how the records are read, for the time in which nobody is signed in yet.</summary>
    public void Prepare()
    {
        var types = _records.Select(record => record.GetType()).ToList();
        Task.Run(() => JsonSerializerFactory.MeetTypes(types)).Forget();
    }

    /// <summary>Has all that the two steps need on its way while other answers are awaited.</summary>
    public void Request()
    {
        _titleData = dataFacade.RequestTexts(requester, _records);
        _items = LoadItems();
    }

    public async Task LoadTitleData() =>
        dataFacade.Fill(_records, await (_titleData ?? dataFacade.RequestTexts(requester, _records)));

    public async Task LoadCatalogData()
    {
        await (_items ?? LoadItems());
        foreach (var catalogue in catalogues)
        {
            catalogue.LoadCatalogItems(configLookup.AllEntries);
        }
    }

    private async Task LoadItems() =>
        await configLookup.LoadCatalogItems(
            await requester.GetCatalogItems(PlayFabStoreConfig.PlayFabDefaultCatalog),
            requester
        );
}
