using Backend.ClientModels;
using RadazUvodarIderezi.Scripts.App;
using RadazUvodarIderezi.Shared.Inventory;
using RadazUvodarIderezi.Shared.Systems;
using RadazUvodarIderezi.Shared.Utils;

namespace RadazUvodarIderezi.Scripts.Content;

/// <summary>The two loading steps that fill every registered record of title data, and then every catalogue.</summary>
public sealed class CatalogueLoader(
    IRequestPlayFabData requester,
    PlayFabDataFacade dataFacade,
    IReadOnlyList<IRequireData> records,
    LoggerConfigTitleData loggerConfig,
    InventoryConfigLookup configLookup,
    IReadOnlyList<IRequirePlayFabInventoryData> catalogues
)
{
    private Task<List<CatalogItem>>? _items;

    /// <summary>Has the catalogue's items on their way while other answers are awaited and read.</summary>
    public void RequestItems() => _items = FetchItems();

    /// <summary>The logger's record is named apart, since it lives in the root scope and lists hold only the nearest.</summary>
    public Task LoadTitleData() => dataFacade.LoadData(requester, [.. records, loggerConfig]);

    public async Task LoadCatalogData()
    {
        await configLookup.LoadCatalogItems(await (_items ?? FetchItems()), requester);
        foreach (var catalogue in catalogues)
        {
            catalogue.LoadCatalogItems(configLookup.AllEntries);
        }
    }

    private Task<List<CatalogItem>> FetchItems() => requester.GetCatalogItems(PlayFabStoreConfig.PlayFabDefaultCatalog);
}
