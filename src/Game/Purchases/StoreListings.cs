/*
 * Turns the backend's store listings into StoreInventoryInstance entries and passes products with
 * a real-money price to the app store. For each store, PopulateStore awaits the listing, registers
 * new products, sorts the listing and has Fill match it against the entries already there.
 * Products found before StartSelling are collected and handed over when it runs; later ones are
 * fetched one request after another.
 */
using Backend;
using Backend.ClientModels;
using Microsoft.Extensions.Logging;
using RadazUvodarIderezi.Scripts.PlayFab;
using RadazUvodarIderezi.Scripts.UI;
using RadazUvodarIderezi.Shared.Inventory;
using RadazUvodarIderezi.Shared.Utils;
using StoreModel = RadazUvodarIderezi.Scripts.Purchases.PurchaseManager.StoreModel;

namespace RadazUvodarIderezi.Scripts.Purchases;

/// <summary>Fills the stores with what the backend lists in them, and has the one that takes money know what it sells.</summary>
public sealed class StoreListings(
    IAppStore appStore,
    AuthFacade authFacade,
    PlayFabAsync playFabAsync,
    PlayFabStatisticsFacade statistics,
    PlayFabTimeFacade time,
    GlobalModel globalModel,
    InventoryConfigLookup inventoryConfigLookup,
    ILogger logger
) : IDisposable
{
    /// <summary>
    /// Ids already handed over or collected for the start. RegisterProducts skips them, so a
    /// refresh does not register a product twice.
    /// </summary>
    private readonly HashSet<string> _products = [];
    private readonly List<ProductDefinition> _startProducts = [];
    /// <summary>
    /// The last request in the chain; the next one waits for it.
    /// </summary>
    private Task _productFetch = Task.CompletedTask;
    private bool _isSelling;
    /// <summary>
    /// True until the special offers are first filled with forceClear. A reset goes by the last
    /// login, which would still match on a later fill and wipe purchases made since.
    /// </summary>
    private bool _mayResetCounts = true;

    public PurchaseManager.StoreViewModel Stores { get; } = new();

    public bool IsSoldForMoney(string itemId) => _products.Contains(itemId);

    /// <summary>Starts the store that takes money with all that has been listed so far.</summary>
    public async Task StartSelling(IAppStoreListener listener)
    {
        // If this throws, _isSelling stays false and further products go on collecting in
        // _startProducts.
        await appStore.Start(listener, _startProducts);
        _isSelling = true;
    }

    public Task<bool> PopulateStore(string store, bool forceClear) => PopulateStore(store, forceClear, Fetch(store));

    /// <summary>All are asked for at once, and filled in their order.</summary>
    public async Task PopulateStores(bool forceClear)
    {
        // ToList sends every request before the first is awaited. Without it, each would be sent
        // only when the loop reached it.
        foreach (
            var (name, listing) in PlayFabStoreConfig.PlayFabStoreList.Select(name => (name, Fetch(name))).ToList()
        )
        {
            await PopulateStore(name, forceClear, listing);
        }
    }

    public void Dispose()
    {
        foreach (var store in Stores.Stores)
        {
            store.Dispose();
        }
    }

    private Task<GetStoreItemsResult> Fetch(string store) =>
        playFabAsync.WrapAsync<GetStoreItemsRequest, GetStoreItemsResult>(
            PlayFabClientAPI.GetStoreItems,
            new() { CatalogVersion = PlayFabStoreConfig.PlayFabDefaultCatalog, StoreId = store }
        );

    /// <summary>
    /// False if the backend reports an error or gives no listing; the store then keeps its entries,
    /// as nothing is cleared before the listing is there. An empty listing is valid and leaves the
    /// store empty. Exceptions of other kinds reach the caller.
    /// </summary>
    private async Task<bool> PopulateStore(string store, bool forceClear, Task<GetStoreItemsResult> fetch)
    {
        try
        {
            var result = await fetch;
            if (result?.Store is not { } listing)
            {
                logger.LogError("GetStoreItems for {0} has no items", store);
                return false;
            }

            var model = Stores.GetStoreModel(store);
            if (forceClear)
            {
                model.Clear();
            }

            model.StoreItems = listing;
            await RegisterProducts(model);
            // Has to come before Fill, which takes the position in the list as the order of a new
            // entry.
            PlayFabStoreConfig.SortStoreItems(store, listing);
            await Fill(model, forceClear);
            return true;
        }
        catch (PlayFabErrorException exception)
        {
            logger.LogError(exception, "GetStoreItems {0} Failed: {1}", store, exception.Message);
            return false;
        }
    }

    /// <summary>
    /// With entries A and B and a listing of B and C, a refresh keeps B with its state, adds C, and
    /// removes and disposes A. After forceClear the store is empty, so every entry is made anew.
    /// </summary>
    private async Task Fill(StoreModel model, bool forceClear)
    {
        var unmatched = model.ItemsInStore.ToList();
        var mayReset = forceClear && model.Name == PlayFabStoreConfig.StoreName_SpecialOffers && _mayResetCounts;
        _mayResetCounts &= !mayReset;
        // Loops over a copy, because the awaits below let other code run that may touch the list.
        foreach (var (index, listed) in model.StoreItems.ToList().Index())
        {
            if (!forceClear && model.ItemsInStore.FirstOrDefault(each => each.ItemName == listed.ItemId) is { } known)
            {
                unmatched.Remove(known);
                known.UpdateTiming(refreshCounts: false);
            }
            else if (inventoryConfigLookup.TryGetDummyInventoryInstance(listed.ItemId, out var item))
            {
                var count = await statistics.GetNumPurchases(listed.ItemId) ?? 0;
                var entry = new StoreInventoryInstance(model, item, index, count, isEnabled: true);
                // Comes before Add, so that the windows are applied before the entry shows up in
                // the store.
                entry.Initialize(mayReset, globalModel, time, authFacade, statistics, logger);
                model.Add(entry);
            }
            else
            {
                logger.LogError("GetStoreItems unable to find {0} in config lookup", listed.ItemId);
            }
        }

        unmatched.ForEach(model.Remove);
    }

    /// <summary>
    /// Takes only products that have a price in CurrencyCode.RM. One missing from the catalog is
    /// logged and not remembered, so it is tried again next time.
    /// </summary>
    private async Task RegisterProducts(StoreModel model)
    {
        List<ProductDefinition> products = [];
        foreach (var listed in model.StoreItems.Where(listed => !_products.Contains(listed.ItemId)))
        {
            if (!inventoryConfigLookup.TryGetInventoryConfig(listed.ItemId, out var config))
            {
                logger.LogError(
                    "InitializePurchasing: {0} is in {1} store but not in catalog",
                    listed.ItemId,
                    model.Name
                );
            }
            else if (PurchaseManager.GetPrice(listed.VirtualCurrencyPrices, CurrencyCode.RM) is { } cents)
            {
                // A UsageCount or UsagePeriod above zero makes it consumable; with neither, or no
                // Consumable at all, it can be bought only once.
                var isConsumable = config.CatalogItem.Consumable is { UsageCount: > 0 } or { UsagePeriod: > 0 };
                products.Add(
                    new(listed.ItemId, isConsumable ? ProductType.Consumable : ProductType.NonConsumable, cents)
                );
                logger.LogInformation("InitializePurchasing: {0} added from {1} store", listed.ItemId, model.Name);
            }
        }

        if (products.Count == 0)
        {
            return;
        }

        if (!_isSelling)
        {
            _startProducts.AddRange(products);
        }
        else
        {
            // The field is set before the await, so a call that comes in meanwhile queues behind
            // this request.
            await (_productFetch = Fetch(_productFetch, products));
        }

        // Reached only if the fetch succeeded. After a failure the ids stay unknown and are
        // offered again with the next listing.
        _products.UnionWith(products.Select(product => product.Id));
    }

    /// <summary>The store answers one request at a time.</summary>
    private async Task Fetch(Task before, List<ProductDefinition> products)
    {
        // A failed earlier request must not stop this one; its own caller sees that error. The
        // captured context has to be named, since giving options replaces the default.
        await before.ConfigureAwait(
            ConfigureAwaitOptions.ContinueOnCapturedContext | ConfigureAwaitOptions.SuppressThrowing
        );
        await appStore.FetchAdditionalProducts(products);
    }
}
