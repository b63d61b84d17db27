namespace RadazUvodarIderezi.Shared.Utils;

/// <summary>The names of the catalogue and its stores, and how prices are read and ordered.</summary>
public static class PlayFabStoreConfig
{
    public const string PlayFabDefaultCatalog = "Primary";
    public const string StoreName_GoldStore = "GoldStore";
    public const string StoreName_CashStore = "CashStore";
    public const string StoreName_DailyDeals = "DailyDealStore";
    public const string StoreName_SpecialOffers = "SpecialOfferStore";
    public const string StoreName_SafeStore = "SafeStore";
    public const string StoreName_PromotionalStore = "PromotionalStore";
    public const string PlayFabTag_Generated = "Generated";
    public const string SegmentName_Generated = "[Generated]";
    public const string MessageInboxAsset = "MessageInboxAsset";
    public const string CurrencyCode_LocalisationKey_Prefix = "CurrencyCode_";

    /// <summary>In the order in which they are shown.</summary>
    public static IReadOnlyList<string> PlayFabStoreList { get; } =
    [
        StoreName_SpecialOffers,
        StoreName_DailyDeals,
        StoreName_SafeStore,
        StoreName_GoldStore,
        StoreName_CashStore,
        StoreName_PromotionalStore,
    ];

    public static IReadOnlyList<CurrencyCode> CurrencyOrder { get; } =
    [CurrencyCode.CA, CurrencyCode.GO, CurrencyCode.RM];

    public static string GetCurrencyCodeLocalisationKey(CurrencyCode code) =>
        CurrencyCode_LocalisationKey_Prefix + code;

    public static uint? GetPrice(IReadOnlyDictionary<string, uint>? prices, CurrencyCode code) =>
        prices is not null && prices.TryGetValue(code.ToString(), out var price) ? price : null;

    /// <summary>Gold, cash and safes are sorted by price; the other stores keep the backend's order.</summary>
    public static void SortStoreItems(string? store, List<StoreItem> storeItems)
    {
        if (store is StoreName_GoldStore or StoreName_CashStore or StoreName_SafeStore)
        {
            storeItems.Sort(SortByPrice);
        }
    }

    /// <summary>The cheaper first, in the dearest currency that both have; then the higher display position.</summary>
    public static int SortByPrice(StoreItem lhs, StoreItem rhs)
    {
        var difference = CurrencyOrder
            .Reverse()
            .Select(code => GetPrice(lhs.VirtualCurrencyPrices, code) - GetPrice(rhs.VirtualCurrencyPrices, code))
            .FirstOrDefault(shared => shared is not null);
        return (int)(difference is null or 0 ? rhs.DisplayPosition - lhs.DisplayPosition ?? 0 : difference.Value);
    }

    /// <summary>An amount of one currency. The store fills in the local price of what costs real money.</summary>
    public record struct CurrencyGroup
    {
        public static readonly CurrencyGroup Invalid = new(CurrencyCode.Invalid, 0);

        public CurrencyCode type;
        public long amount;
        public decimal localizedPrice;
        public string? localizedPriceString;

        public CurrencyGroup(CurrencyCode type, long amount) => (this.type, this.amount) = (type, amount);

        public CurrencyGroup(KeyValuePair<string, uint> price) =>
            this =
                Enum.TryParse(price.Key, ignoreCase: true, out CurrencyCode code) && Enum.IsDefined(code)
                    ? new(code, price.Value)
                    : Invalid;
    }
}
