/*
 * Fetches what is the same for the whole title rather than one player's: key and value data, the
 * item catalogue, stores and news. A store is asked for by catalogue version and store id, and its
 * answer repeats both beside the items and the marketing texts. The lists and the dictionary in
 * the results start empty, so a field missing from an answer reads as no entries.
 */
namespace Backend.ClientModels;

[Operation("Client/GetTitleData")]
public sealed class GetTitleDataRequest : IRequest<GetTitleDataResult>
{
    /// <summary>All if null.</summary>
    public List<string>? Keys { get; set; }
}

public sealed class GetTitleDataResult
{
    public Dictionary<string, string> Data { get; set; } = [];
}

[Operation("Client/GetCatalogItems")]
public sealed class GetCatalogItemsRequest : IRequest<GetCatalogItemsResult>
{
    public string? CatalogVersion { get; set; }
}

public sealed class GetCatalogItemsResult
{
    public List<CatalogItem> Catalog { get; set; } = [];
}

[Operation("Client/GetStoreItems")]
public sealed class GetStoreItemsRequest : IRequest<GetStoreItemsResult>
{
    public string? CatalogVersion { get; set; }
    public string? StoreId { get; set; }
}

public sealed class GetStoreItemsResult
{
    public string? CatalogVersion { get; set; }
    public string? StoreId { get; set; }
    public StoreMarketingModel? MarketingData { get; set; }
    public List<StoreItem> Store { get; set; } = [];
}

public sealed class StoreMarketingModel
{
    public string? DisplayName { get; set; }
    public string? Description { get; set; }
    public object? Metadata { get; set; }
}

[Operation("Client/GetTitleNews")]
public sealed class GetTitleNewsRequest : IRequest<GetTitleNewsResult>
{
    /// <summary>
    /// Null names no number and leaves the count to the backend; 0 is a number like any other.
    /// </summary>
    public int? Count { get; set; }
}

public sealed class GetTitleNewsResult
{
    public List<TitleNewsItem> News { get; set; } = [];
}

public sealed class TitleNewsItem
{
    public string? NewsId { get; set; }
    public DateTime Timestamp { get; set; }
    public string? Title { get; set; }
    public string? Body { get; set; }
}
