/*
 * Holds the state of one entry in a store and publishes it through reactive properties. The
 * constructor ties that state together: a change of enabled has the store check whether it is
 * still open, and a change of the purchase count works out what is left. Initialize then applies
 * the windows of the offer, and Dispose ends the timer and all subscriptions.
 */
using System.Reactive.Disposables;
using System.Reactive.Linq;
using Engine.Reactive;
using RadazUvodarIderezi.Shared.Inventory;
using CurrencyGroup = RadazUvodarIderezi.Shared.Utils.PlayFabStoreConfig.CurrencyGroup;

namespace RadazUvodarIderezi.Scripts.Purchases;

/// <summary>Something that a store sells, and whether it can be bought now.</summary>
public sealed partial class StoreInventoryInstance : IComparable<StoreInventoryInstance>, IDisposable
{
    public readonly PurchaseManager.StoreModel store;

    /// <summary>A placeholder, which carries the configuration.</summary>
    public readonly InventoryInstance item;
    public readonly int order;

    private readonly ReactiveProperty<int> currentNumPurchases;
    private readonly ReactiveProperty<bool> enabled;
    private readonly ReactiveProperty<int> purchasesAvailable = new(Unlimited);
    private readonly ReactiveProperty<DateTime> startTime = new();
    private readonly ReactiveProperty<DateTime> endTime = new();
    private readonly CompositeDisposable _lifetime = [];

    /// <summary>
    /// The fields are set before the subscriptions, since CheckEnableStore reads this entry's
    /// Enabled. The entry is not in the store's collection yet, which is why it passes itself
    /// along.
    /// </summary>
    public StoreInventoryInstance(
        PurchaseManager.StoreModel store,
        InventoryInstance item,
        int order,
        int numPurchases,
        bool isEnabled
    )
    {
        (this.store, this.item, this.order) = (store, item, order);
        enabled = new(isEnabled);
        currentNumPurchases = new(numPurchases);
        _lifetime.Add(enabled.Subscribe(_ => store.CheckEnableStore(this)));
        _lifetime.Add(currentNumPurchases.Subscribe(CalculateMaxPurchases));
    }

    public string StoreName => store.Name;
    public string ItemName => item.Config.Id.Value!;
    public IReadOnlyReactiveProperty<bool> Enabled => enabled;

    /// <summary>Left in the current window; -1 for no limit.</summary>
    public IReadOnlyReactiveProperty<int> PurchasesAvailable => purchasesAvailable;
    public IReadOnlyReactiveProperty<DateTime> StartTime => startTime;
    public IReadOnlyReactiveProperty<DateTime> EndTime => endTime;

    /// <summary>Null for what is no bundle.</summary>
    public IReadOnlyDictionary<string, uint>? BundledCurrency =>
        (item.Config as BundleInventoryConfig)?.BundledCurrency;

    /// <summary>Set by the search for the pack that covers a price.</summary>
    internal CurrencyGroup? SortingPrice { get; set; }

    /// <summary>
    /// An entry sorts after null, because other?.order is then null and any number compares as
    /// greater.
    /// </summary>
    public int CompareTo(StoreInventoryInstance? other) => order.CompareTo(other?.order);

    /// <summary>
    /// Amounts decide only if both prices are set, have the same type and differ: 100 comes before
    /// 250. Otherwise, as with 100 and 100, the order in the store decides.
    /// </summary>
    public int CompareByPrice(StoreInventoryInstance other) =>
        SortingPrice is { } price
        && other.SortingPrice is { } otherPrice
        && price.type == otherPrice.type
        && price.amount != otherPrice.amount
            ? price.amount.CompareTo(otherPrice.amount)
            : CompareTo(other);

    /// <summary>Notes how often the player has bought it by now.</summary>
    public void MakePurchase(int count) => currentNumPurchases.Value = count;

    /// <summary>
    /// A disposed SerialDisposable disposes whatever it is given later, so a late UpdateTiming
    /// cannot start a timer again.
    /// </summary>
    public void Dispose()
    {
        _windowTimer.Dispose();
        _lifetime.Dispose();
    }
}
