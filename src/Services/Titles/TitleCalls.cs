using Backend.ClientModels;

namespace Services.Titles;

internal static class TitleCalls
{
    public static GetTitleDataResult GetData(Call call, GetTitleDataRequest request) =>
        new() { Data = call.Title.Data.Where(entry => request.Keys?.Contains(entry.Key) ?? true).ToDictionary() };

    public static GetCatalogItemsResult GetCatalog(Call call, GetCatalogItemsRequest request) =>
        new() { Catalog = IsOurs(request.CatalogVersion) ? [.. call.Title.Catalog] : [] };

    public static GetStoreItemsResult GetStore(Call call, GetStoreItemsRequest request) =>
        IsOurs(request.CatalogVersion) && call.Title.Stores.TryGetValue(request.StoreId ?? "", out var store)
            ? store
            : throw new Refusal(PlayFabErrorCode.StoreNotFound, "There is no such store.");

    public static GetTitleNewsResult GetNews(Call call, GetTitleNewsRequest request) =>
        new()
        {
            News =
            [
                .. call
                    .Title.News.Where(item => item.Timestamp <= call.Now)
                    .OrderByDescending(item => item.Timestamp)
                    .Take(request.Count ?? 10),
            ],
        };

    private static bool IsOurs(string? catalogVersion) => catalogVersion is null or TitleContent.CatalogVersion;
}
