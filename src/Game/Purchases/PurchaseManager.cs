using System.Reactive;
using System.Reactive.Linq;
using Backend;
using Backend.ClientModels;
using Engine.Async;
using Engine.Reactive;
using Microsoft.Extensions.Logging;
using RadazUvodarIderezi.Scripts.Analytics;
using RadazUvodarIderezi.Scripts.App;
using RadazUvodarIderezi.Scripts.Content;
using RadazUvodarIderezi.Scripts.Core;
using RadazUvodarIderezi.Scripts.Localisation;
using RadazUvodarIderezi.Scripts.PlayFab;
using RadazUvodarIderezi.Scripts.UI;
using RadazUvodarIderezi.Scripts.UI.HUD;
using RadazUvodarIderezi.Shared.Inventory;
using RadazUvodarIderezi.Shared.Serialization;
using RadazUvodarIderezi.Shared.Utils;
using StoreItem = Backend.ClientModels.StoreItem;

namespace RadazUvodarIderezi.Scripts.Purchases;

/// <summary>The backend's stores as the player sees them, and the one road by which anything is bought.</summary>
public sealed partial class PurchaseManager(
    IAppStore appStore,
    AuthFacade authFacade,
    PlayFabAsync playFabAsync,
    PlayFabInventoryFacade inventory,
    PlayFabStatisticsFacade statistics,
    PlayFabTimeFacade time,
    GlobalModel globalModel,
    InventoryConfigLookup inventoryConfigLookup,
    InventoryUpgradeTable upgrades,
    DropTableCatalogue dropTables,
    LocalisationFacade localisation,
    MenuPopups popups,
    AnalyticsFacade analytics,
    SimpleAnalyticsFacade simpleAnalytics,
    LazyResolver lazyResolver,
    ILogger logger
) : IAppStoreListener, IDisposable
{
    private readonly ReactiveProperty<bool> _initialized = new();
    private readonly ReactiveProperty<bool> _ready = new();
    private readonly Dictionary<string, ProductType> _productTable = [];
    private readonly List<ProductDefinition> _startProducts = [];
    private StoreModel? _specialOfferStore;
    private Task _productFetch = Task.CompletedTask;
    private bool _isRefreshing;
    private bool _mayResetCounts = true;

    /// <summary>Whether what costs real money can be bought.</summary>
    public IReadOnlyReactiveProperty<bool> Initialized => _initialized;

    /// <summary>Whether the stores are filled and not being filled anew.</summary>
    public IReadOnlyReactiveProperty<bool> Ready => _ready;
    public StoreViewModel Stores { get; } = new();
    public ReactiveProperty<StoreModel?> ViewedStore => Stores.ViewedStore;

    /// <summary>Fires at once, and when prices may have changed: with what the player owns, and with how his language writes them.</summary>
    public IObservable<Unit> Prices =>
        inventory.OnInventoryUpdate.Merge(localisation.CurrentLanguage.Select(_ => Unit.Default));

    /// <summary>As they are now; the collection does not follow.</summary>
    public ReactiveCollection<StoreModel> ActiveStores => [.. OpenStores];

    private IEnumerable<StoreModel> OpenStores => Stores.Stores.Where(store => store.Enabled);

    /// <summary>Fills the stores and starts the one that takes money. The game goes on without it if that fails.</summary>
    public async Task InitializePurchaseManager(TaskProgress progress)
    {
        try
        {
            logger.LogDebug("InitializePurchasing: initializing purchase configuration.");
            await PopulateStoreView();
            await appStore.Start(this, _startProducts);
            _initialized.Value = true;
            RedeliverEarlyPurchases();
        }
        catch (Exception exception) when (exception is not OperationCanceledException)
        {
            logger.LogError(exception, "Failed to initialize IAP: {0}", exception.Message);
        }

        inventory.RegisterPurchaseManager(this);
        progress.ReportComplete();
    }

    public StoreModel? GetActiveStoreModel(string name) => OpenStores.FirstOrDefault(store => store.Name == name);

    public StoreModel? GetSpecialOfferStoreModel() =>
        _specialOfferStore ??= Stores.Stores.FirstOrDefault(store =>
            store.Name == PlayFabStoreConfig.StoreName_SpecialOffers
        );

    /// <summary>Opens exactly the stores of these names.</summary>
    public void SetEnabledStores(IReadOnlySet<string> names)
    {
        foreach (var store in Stores.Stores)
        {
            store.Enabled = names.Contains(store.Name);
        }
    }

    public async Task PopulateStoreView()
    {
        await PopulateStores(forceClear: true);
        ViewedStore.Value = Stores.Stores.FirstOrDefault(store =>
            store.Enabled && store.ItemsInStore.Any(entry => entry.Enabled.Value)
        );
        _ready.Value = true;
    }

    /// <summary>Brings the stores up to the backend. A call while another one runs does nothing.</summary>
    /// <returns>Always false.</returns>
    public async Task<bool> RefreshStores()
    {
        if (_isRefreshing || !_initialized.Value)
        {
            return false;
        }

        _isRefreshing = true;
        try
        {
            await statistics.RefreshStatistics();
            _ready.Value = false;
            await PopulateStores(forceClear: false);
        }
        finally
        {
            (_ready.Value, _isRefreshing) = (true, false);
        }

        return false;
    }

    /// <summary>Ends once the flag is set.</summary>
    public static async Task<bool> WaitFor(IReadOnlyReactiveProperty<bool> flag)
    {
        await Frame.Until(() => flag.Value);
        return true;
    }

    public Task<bool> PopulateStore(string store, bool forceClear) => PopulateStore(store, forceClear, Fetch(store));

    /// <summary>All are asked for at once, and filled in their order.</summary>
    private async Task PopulateStores(bool forceClear)
    {
        foreach (
            var (name, listing) in PlayFabStoreConfig.PlayFabStoreList.Select(name => (name, Fetch(name))).ToList()
        )
        {
            await PopulateStore(name, forceClear, listing);
        }
    }

    private Task<GetStoreItemsResult> Fetch(string store) =>
        playFabAsync.WrapAsync<GetStoreItemsRequest, GetStoreItemsResult>(
            PlayFabClientAPI.GetStoreItems,
            new() { CatalogVersion = PlayFabStoreConfig.PlayFabDefaultCatalog, StoreId = store }
        );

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

    public bool TryGetStoreInventoryInstance(
        ShortId itemId,
        [System.Diagnostics.CodeAnalysis.NotNullWhen(true)] out StoreInventoryInstance? entry
    ) =>
        (
            entry = OpenStores
                .SelectMany(store => store.ItemsInStore)
                .FirstOrDefault(each => each.item.Config.Id == itemId)
        )
            is not null;

    public StoreItem? GetStoreItem(string? itemId, out string storeName)
    {
        foreach (var store in Stores.Stores)
        {
            if (store.StoreItems.Find(item => item.ItemId == itemId) is { } found)
            {
                storeName = store.Name;
                return found;
            }
        }

        storeName = "";
        return null;
    }

    public InventoryConfig? GetInventoryConfig(string? itemId) =>
        inventoryConfigLookup.AllEntries.FirstOrDefault(config => config.Id.Value == itemId);

    public List<InventoryConfig> GetBundledItemConfigs(StoreInventoryInstance entry) =>
        [
            .. ((entry.item.Config as BundleInventoryConfig)?.BundledItems ?? [])
                .Select(id => GetInventoryConfig(id))
                .OfType<InventoryConfig>(),
        ];

    public void SetSelectedItem(StoreInventoryInstance entry)
    {
        if (ViewedStore.Value?.Name != entry.StoreName)
        {
            ViewedStore.Value = entry.store;
        }

        globalModel.LoadoutPresetsModel.ViewedInventoryInstance.Value = entry.item;
    }

    /// <summary>Shows the entry on its own screen.</summary>
    public async Task MoreInfoOnClick(StoreInventoryInstance entry)
    {
        var menus = await lazyResolver.ResolveAsync<MainMenusLauncher, UiGraphRoot>();
        if (menus.GraphController.ActiveNode?.Name != "BundleDetail")
        {
            SetSelectedItem(entry);
            menus.SafeGoToNode("BundleDetail");
        }
    }

    /// <summary>Whether a further one would be of no use to the player.</summary>
    public bool IsOwned(InventoryConfig config) => config.IsOwned(dropTables, HasAlready);

    public void Dispose()
    {
        foreach (var store in Stores.Stores)
        {
            store.Dispose();
        }
    }

    private bool HasAlready(string itemId) => inventory.FindOwned(itemId)?.IsEnough(upgrades) == true;

    private async Task Fill(StoreModel model, bool forceClear)
    {
        var unmatched = model.ItemsInStore.ToList();
        var mayReset = forceClear && model.Name == PlayFabStoreConfig.StoreName_SpecialOffers && _mayResetCounts;
        _mayResetCounts &= !mayReset;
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

    private async Task RegisterProducts(StoreModel model)
    {
        List<ProductDefinition> products = [];
        foreach (var listed in model.StoreItems.Where(listed => !_productTable.ContainsKey(listed.ItemId)))
        {
            if (GetInventoryConfig(listed.ItemId) is not { } config)
            {
                logger.LogError(
                    "InitializePurchasing: {0} is in {1} store but not in catalog",
                    listed.ItemId,
                    model.Name
                );
            }
            else if (GetPrice(listed.VirtualCurrencyPrices, CurrencyCode.RM) is { } cents)
            {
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

        if (!_initialized.Value)
        {
            _startProducts.AddRange(products);
        }
        else
        {
            await (_productFetch = Fetch(_productFetch, products));
        }

        products.ForEach(product => _productTable.TryAdd(product.Id, product.Type));
    }

    /// <summary>The store answers one request at a time.</summary>
    private async Task Fetch(Task before, List<ProductDefinition> products)
    {
        await before.ConfigureAwait(
            ConfigureAwaitOptions.ContinueOnCapturedContext | ConfigureAwaitOptions.SuppressThrowing
        );
        await appStore.FetchAdditionalProducts(products);
    }
}
