/*
 * Works out prices from the store listings and finds currency packs for what the player can't
 * afford. The static TryGetPrice picks the currency, and its overloads build on it: the one for a
 * store item takes off owned parts of a set, and the one for an inventory instance adds the app
 * store's text for real money. HowMuchCurrencyNeeded compares a price with the balance, and
 * FindBestCurrencyItem searches the cash and gold stores for packs that cover the gap. That search
 * writes SortingPrice into the entries it looks at, and then groups them by it.
 */
using System.Diagnostics.CodeAnalysis;
using Backend.ClientModels;
using Microsoft.Extensions.Logging;
using RadazUvodarIderezi.Shared.Inventory;
using RadazUvodarIderezi.Shared.Utils;
using CurrencyGroup = RadazUvodarIderezi.Shared.Utils.PlayFabStoreConfig.CurrencyGroup;

namespace RadazUvodarIderezi.Scripts.Purchases;

/// <summary>What things cost, and which pack brings what is missing.</summary>
public sealed partial class PurchaseManager
{
    private static readonly string[] CurrencyStores =
    [
        PlayFabStoreConfig.StoreName_CashStore,
        PlayFabStoreConfig.StoreName_GoldStore,
    ];

    public static string GetPurchaseTypeLocalisationKey(PurchaseType type) => $"PurchaseType_{type}";

    /// <summary>
    /// No price list at all is an error and throws, whereas a list without this currency gives
    /// null.
    /// </summary>
    public static uint? GetPrice(IReadOnlyDictionary<string, uint>? prices, CurrencyCode code) =>
        prices is null
            ? throw new ArgumentException("PurchaseManager an item is missing its prices")
            : PlayFabStoreConfig.GetPrice(prices, code);

    /// <summary>The first currency of the order that has a price is the one that is paid in.</summary>
    public static bool TryGetPrice(IReadOnlyDictionary<string, uint>? prices, out uint? amount, out CurrencyCode code)
    {
        foreach (var each in PlayFabStoreConfig.CurrencyOrder)
        {
            // A price of 0 counts as a price too, since only null is passed over.
            if (GetPrice(prices, each) is { } price)
            {
                (amount, code) = (price, each);
                return true;
            }
        }

        (amount, code) = (null, CurrencyCode.Invalid);
        return false;
    }

    /// <summary>Of a set, the price of what the player lacks of it.</summary>
    public bool TryGetPrice(StoreItem? item, out CurrencyGroup price)
    {
        price = CurrencyGroup.Invalid;
        if (item is null || !TryGetPrice(item.VirtualCurrencyPrices, out var amount, out var code))
        {
            return false;
        }

        var owed = amount!.Value;
        if (GetInventoryConfig(item.ItemId) is BundleInventoryConfig set)
        {
            // The parts are priced in the currency chosen for the set, so that the amounts can be
            // set against each other.
            owed = set.PriceOfMissing(owed, HasAlready, id => PriceAlone(id, code));
        }

        price = new(code, owed);
        return true;
    }

    public bool TryGetPrice(string itemId, out CurrencyGroup price) =>
        TryGetPrice(GetStoreItem(itemId, out _), out price);

    /// <summary>A price in real money comes with its text, which is the store's.</summary>
    public bool TryGetPrice(InventoryInstance item, out CurrencyGroup price)
    {
        var id = item.Config.Id.Value!;
        if (!TryGetPrice(id, out price))
        {
            return false;
        }

        if (price.type != CurrencyCode.RM)
        {
            return true;
        }

        // Products is empty until the app store has started, so a real-money price fails here
        // until then. By now price already holds the amount, so callers must go by the returned
        // value.
        if (appStore.Products.FirstOrDefault(product => product.Id == id) is not { } product)
        {
            logger.LogError("GetPrice for {0} has RM value but no product found", id);
            return false;
        }

        (price.localizedPrice, price.localizedPriceString) = (product.LocalizedPrice, product.LocalizedPriceString);
        return true;
    }

    public bool TryGetRealMoneyValue(InventoryConfig? config, out uint cents)
    {
        cents = 0;
        if (config is null)
        {
            return false;
        }

        // An item that GetStoreItem doesn't find throws, while one that is listed without a
        // real-money price, or with 0, gives false.
        if (GetStoreItem(config.Id.Value, out _) is not { } item)
        {
            var failure = new NullReferenceException($"TryGetRealMoneyValue expected store item for {config.Id.Value}");
            logger.LogError(
                "IsRealMoneyTransaction cannot find prices for {0} : {1}",
                config.Id.Value,
                failure.Message
            );
            throw failure;
        }

        cents = GetPrice(item.VirtualCurrencyPrices, CurrencyCode.RM) ?? 0;
        return cents > 0;
    }

    /// <summary>The share by which a set is cheaper than its parts; 0 if one of them isn't sold alone.</summary>
    public float GetSaving(BundleInventoryConfig set)
    {
        if (
            set.BundledItems is not [_, ..] items
            || GetStoreItem(set.Id.Value, out _) is not { } listed
            || !TryGetPrice(listed.VirtualCurrencyPrices, out var price, out var code)
        )
        {
            return 0;
        }

        // A set at 800 whose parts cost 600 and 400 alone saves 1 - 800 / 1000 = 0.2. A part
        // without a price in the set's currency turns into 0 and voids the comparison, and a set
        // dearer than its parts gives 0, not a negative share. What the player owns plays no role
        // here.
        var parts = items.Select(id => (float)(PriceAlone(id, code) ?? 0)).ToList();
        return parts.Contains(0) ? 0 : Math.Max(0, 1 - price!.Value / parts.Sum());
    }

    /// <summary>
    /// For a price of 500, a balance of 300 leaves 200 needed and gives false; a balance of 700
    /// leaves -200 and gives true.
    /// </summary>
    public bool HasEnoughCurrency(CurrencyGroup price) => HowMuchCurrencyNeeded(price) <= 0;

    /// <summary>Below zero if the player has more than enough.</summary>
    public long HowMuchCurrencyNeeded(CurrencyGroup price) =>
        price.amount - globalModel.PlayerCurrencyModel.GetBalance(price.type).Value;

    /// <summary>The packs that bring what the player is short of, in the order in which to buy them.</summary>
    public List<StoreInventoryInstance>? FindBestCurrencyItem(CurrencyGroup price) =>
        TryGetBestStoreInventoryItems(CurrencyStores, new(price.type, HowMuchCurrencyNeeded(price)), out var packs)
            ? packs
            : null;

    /// <summary>The cheapest pack that holds so much. If the player can't pay it, what brings its price comes first.</summary>
    public bool TryGetBestStoreInventoryItems(
        IReadOnlyCollection<string>? stores,
        CurrencyGroup wanted,
        [NotNullWhen(true)] out List<StoreInventoryInstance>? packs
    )
    {
        packs = null;
        if (stores is null or { Count: 0 })
        {
            logger.LogError("TryGetBestStoreInventoryItem tried to fetch best item from empty stores");
            return false;
        }

        // TryPriceForSorting has to come before ToLookup, which runs the query at once and groups
        // by the SortingPrice set there. The true group holds the packs for real money, whatever
        // the balance, and those that the balance covers.
        var fitting = OpenStores
            .Where(store => stores.Contains(store.Name))
            .SelectMany(store => store.ItemsInStore)
            .Where(entry =>
                entry.Enabled.Value && entry.BundledCurrency?.Any(pair => IsEnoughCurrency(pair, wanted)) == true
            )
            .Where(TryPriceForSorting)
            .ToLookup(entry =>
                entry.SortingPrice!.Value.type == CurrencyCode.RM || HasEnoughCurrency(entry.SortingPrice.Value)
            );
        var byPrice = Comparer<StoreInventoryInstance>.Create((left, right) => left.CompareByPrice(right));
        // A pack that can be paid now wins even if a cheaper one is out of reach. A group without
        // entries is an empty sequence, so it needs no check.
        if (fitting[true].Order(byPrice).FirstOrDefault() is { } affordable)
        {
            packs = [affordable];
            return true;
        }

        // Say 200 gold are missing, and the cheapest pack costs 50 cash that the player lacks. The
        // search runs again for 50 cash, the whole price of the pack, and what it finds goes in
        // front, to be bought first. A pack priced in the wanted currency itself can't help, so
        // the type check rules it out.
        if (
            fitting[false].Order(byPrice).FirstOrDefault() is { } tooDear
            && tooDear.SortingPrice!.Value is var cost
            && cost.type != wanted.type
            && TryGetBestStoreInventoryItems(CurrencyStores, cost, out var before)
        )
        {
            packs = [.. before, tooDear];
            return true;
        }

        logger.LogWarning("TryGetBestStoreInventoryItem unable to find a matching store item the player can afford");
        return false;
    }

    /// <summary>
    /// The key is the name of a currency code. A pack with 500 covers a wanted 200 of the same
    /// currency and one with 100 doesn't; several packs are not added up.
    /// </summary>
    private bool IsEnoughCurrency(KeyValuePair<string, uint> bundled, CurrencyGroup wanted)
    {
        if (!Enum.TryParse<CurrencyCode>(bundled.Key, out var code))
        {
            logger.LogError("PurchaseManager IsEnoughCurrency unable to parse {0} into currency", bundled.Key);
            return false;
        }

        return PlayFabStoreConfig.CurrencyOrder.Contains(code) && code == wanted.type && bundled.Value >= wanted.amount;
    }

    private bool TryPriceForSorting(StoreInventoryInstance entry)
    {
        var isPriced = TryGetPrice(entry.item, out var price);
        entry.SortingPrice = isPriced ? price : null;
        return isPriced;
    }

    /// <summary>
    /// Looks through Stores, not just OpenStores, and takes the first listing that has a price in
    /// this currency. Null means that the item isn't sold alone for it.
    /// </summary>
    private uint? PriceAlone(string itemId, CurrencyCode code) =>
        Stores
            .Stores.SelectMany(store => store.StoreItems)
            .Where(item => item.ItemId == itemId)
            .Select(item => PlayFabStoreConfig.GetPrice(item.VirtualCurrencyPrices, code))
            .FirstOrDefault(price => price is not null);
}
