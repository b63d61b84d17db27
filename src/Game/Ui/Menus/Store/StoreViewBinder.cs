/*
 * Pairs each store's page with a tab once injection is done. PostInject tells the purchase manager
 * which stores have a page, binds the tabs to the active stores, then binds each page and joins it
 * to its tab. SelectViewedStore runs at the end of that and again on each enabling, so the screen
 * opens on the store in view.
 */
using Engine.Content;
using Engine.Injection;
using Engine.Scenes;
using Microsoft.Extensions.Logging;
using RadazUvodarIderezi.Scripts.Core;
using RadazUvodarIderezi.Scripts.Purchases;

namespace RadazUvodarIderezi.Scripts.UI;

/// <summary>Gives each store for which the screen has a page its tab, and opens the page of the store in view.</summary>
public sealed class StoreViewBinder : Component, IPostInject
{
    [Serialized]
    internal StoreCollectionPresenter _storeCollectionPresenter = null!;

    [Serialized]
    internal StoreTabViewButtons _tabViewButtons = null!;

    [Serialized]
    internal GenericDictionary<string, StorePresenter> _storePresenters = [];

    [Inject]
    private PurchaseManager _purchaseManager = null!;

    [Inject]
    private ILogger _logger = null!;

    public void PostInject()
    {
        // The lookup by name in the loop throws for a store without a page, so the page names are
        // handed over before the active stores are read.
        _purchaseManager.SetEnabledStores(_storePresenters.Keys.ToHashSet());
        var stores = _purchaseManager.ActiveStores;
        _storeCollectionPresenter.Bind(stores).AddTo(SceneObject);
        foreach (var store in stores)
        {
            var page = _storePresenters[store.Name];
            page.Bind(store);
            // Two cases end in the warning: no tab button was found for the store, or Add returned
            // false.
            if (_storeCollectionPresenter.GetTabButton(store) is not { } tab || !_tabViewButtons.Add(tab, page.View))
            {
                _logger.LogWarning("StoreViewBinder {0} already added to tab view buttons", store.Name);
            }
        }

        // Without any store there is nothing to choose between.
        if (stores.Count > 0)
        {
            _tabViewButtons.SetupComplete();
        }

        SelectViewedStore();
    }

    protected override void OnEnable() => SelectViewedStore();

    private void SelectViewedStore()
    {
        // The manager is null until injection, so an enabling before that selects nothing and
        // leaves the choice to PostInject.
        if (_purchaseManager?.ViewedStore.Value is { } viewed)
        {
            _storeCollectionPresenter.GetTabButton(viewed)?.Select();
        }
    }
}

/// <summary>The tabs of the stores.</summary>
public sealed class StoreCollectionPresenter : CollectionPresenter<PurchaseManager.StoreModel, StoreButtonPresenter>
{
    public TabButton? GetTabButton(PurchaseManager.StoreModel store) =>
        TryGetPresenters(store, out var presenters)
            ? presenters.OfType<StoreButtonPresenter>().FirstOrDefault()?.TabButton
            : null;
}
