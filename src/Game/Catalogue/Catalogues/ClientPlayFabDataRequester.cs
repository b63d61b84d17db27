/*
 * Answers the data requests of the loading steps over the network. The catalogue and title data go
 * through AuthFacade, which wraps the API call, while content files are downloaded from an address
 * built out of the application's backend settings. Every call starts a new request, so a caller
 * that needs an answer twice has to keep it.
 */
using Backend;
using Backend.ClientModels;
using Engine;
using RadazUvodarIderezi.Scripts.Core;
using RadazUvodarIderezi.Scripts.PlayFab;
using RadazUvodarIderezi.Shared.Systems;
using RadazUvodarIderezi.Shared.Utils;

namespace RadazUvodarIderezi.Scripts.Content;

/// <summary>Fetches title data, the catalogue and the content store's files from the backend. Caches nothing.</summary>
public sealed class ClientPlayFabDataRequester(AuthFacade authFacade, IConnectionPopups? popups = null)
    : IRequestPlayFabData
{
    public async Task<List<CatalogItem>> GetCatalogItems(string catalogId) =>
        (
            await authFacade.WrapAPICall<GetCatalogItemsRequest, GetCatalogItemsResult>(
                PlayFabClientAPI.GetCatalogItems,
                new() { CatalogVersion = catalogId }
            )
        ).Catalog;

    public async Task<CatalogItem[]> RequestCatalogData() =>
        [.. await GetCatalogItems(PlayFabStoreConfig.PlayFabDefaultCatalog)];

    public async Task<Dictionary<string, string>> RequestPlayFabTitleData(List<string> keys) =>
        (
            await authFacade.WrapAPICall<GetTitleDataRequest, GetTitleDataResult>(
                PlayFabClientAPI.GetTitleData,
                new() { Keys = keys }
            )
        ).Data;

    /// <summary>
    /// Starts the downloads together and waits for all of them; one that fails makes the whole
    /// request fail. A key listed twice throws when the pairs become a dictionary, even if the
    /// extensions differ.
    /// </summary>
    public async Task<Dictionary<string, string>> RequestS3Data(List<(string Key, string Extension)> files) =>
        (await Task.WhenAll(files.Select(file => Download(file.Key, file.Extension)))).ToDictionary();

    private async Task<(string Key, string Text)> Download(string key, string extension)
    {
        // Address and TitleId must be set by now. GetLeftPart drops a query such as "?x=1" before
        // the file's own address is built.
        var backend = Application.Current.Backend;
        var address = PlayFabDataFacade.GetS3DataUri(
            backend.Address!.GetLeftPart(UriPartial.Path),
            backend.TitleId!,
            key,
            extension
        );
        return (key, await WebRequestUtils.Get(popups, address));
    }
}
