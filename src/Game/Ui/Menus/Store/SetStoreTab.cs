/*
 * Takes the player from a button to the store menu with a chosen page in view. On a click the Tab
 * is turned into a store name, the PurchaseManager's ViewedStore is set to that store, and then
 * the menu graph goes to the Store node.
 */
using Engine.Content;
using Engine.Injection;
using Engine.Scenes;
using RadazUvodarIderezi.Scripts.App;
using RadazUvodarIderezi.Scripts.Core;
using RadazUvodarIderezi.Scripts.Purchases;
using RadazUvodarIderezi.Shared.Utils;

namespace RadazUvodarIderezi.Scripts.UI;

/// <summary>A button elsewhere in the menus that leads to a certain page of the store.</summary>
public sealed class SetStoreTab : Component
{
    /// <summary>
    /// Tab is serialized with these values, so changing them can alter which page an existing
    /// button opens.
    /// </summary>
    public enum StoreTabs
    {
        SpecialOffers = 0,
        Safes = 1,
        Gold = 2,
        Cash = 3,

        /// <summary>Copies of gear.</summary>
        Counter = 4,
    }

    [AutoGet]
    internal SmartButton _button = null!;

    [Serialized]
    public StoreTabs Tab;

    [Inject]
    private PurchaseManager _purchaseManager = null!;

    [Inject]
    private LazyResolver _lazyResolver = null!;

    public void OnClick()
    {
        // Each member of StoreTabs needs a case here, or its button throws when clicked.
        var name = Tab switch
        {
            StoreTabs.SpecialOffers => PlayFabStoreConfig.StoreName_SpecialOffers,
            StoreTabs.Safes => PlayFabStoreConfig.StoreName_SafeStore,
            StoreTabs.Gold => PlayFabStoreConfig.StoreName_GoldStore,
            StoreTabs.Cash => PlayFabStoreConfig.StoreName_CashStore,
            StoreTabs.Counter => PlayFabStoreConfig.StoreName_DailyDeals,
            _ => throw new ArgumentOutOfRangeException(nameof(Tab), Tab, null),
        };
        // If that store is not active, ViewedStore keeps its former value and the menu opens all
        // the same.
        if (_purchaseManager.GetActiveStoreModel(name) is { } store)
        {
            _purchaseManager.ViewedStore.Value = store;
        }

        _lazyResolver.ResolveAsync<MainMenusLauncher, UiGraphRoot>(static menus => menus.SafeGoToNode("Store"));
    }

    protected override void Awake() => _button.OnClickAsObservable().Subscribe(_ => OnClick()).AddTo(this);
}
