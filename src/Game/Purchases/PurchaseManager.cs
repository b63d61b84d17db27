using System.Reactive;
using System.Reactive.Linq;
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
    StoreListings listings,
    IAppStore appStore,
    AuthFacade authFacade,
    PlayFabInventoryFacade inventory,
    PlayFabStatisticsFacade statistics,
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
) : IAppStoreListener
{
    private readonly ReactiveProperty<bool> _initialized = new();
    private readonly ReactiveProperty<bool> _ready = new();
    private StoreModel? _specialOfferStore;
    private bool _isRefreshing;

    /// <summary>Whether what costs real money can be bought.</summary>
    public IReadOnlyReactiveProperty<bool> Initialized => _initialized;

    /// <summary>Whether the stores are filled and not being filled anew.</summary>
    public IReadOnlyReactiveProperty<bool> Ready => _ready;
    public StoreViewModel Stores => listings.Stores;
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
            await listings.StartSelling(this);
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
        await listings.PopulateStores(forceClear: true);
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
            await listings.PopulateStores(forceClear: false);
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

    public Task<bool> PopulateStore(string store, bool forceClear) => listings.PopulateStore(store, forceClear);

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

    private bool HasAlready(string itemId) => inventory.FindOwned(itemId)?.IsEnough(upgrades) == true;
}
