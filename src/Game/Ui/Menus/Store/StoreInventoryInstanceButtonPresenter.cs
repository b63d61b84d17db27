/*
 * Presents one store entry as a button with its art, details, end time and price. BindInternal
 * hands parts of the item's config to the component binders on this object, follows whether the
 * entry is enabled, and then chooses what a click does. Entries of the gold and cash stores go to
 * the nested purchase presenter, while others follow their price here and open more information.
 */
using System.Reactive;
using System.Reactive.Linq;
using Engine.Content;
using Engine.Injection;
using Engine.Reactive;
using Engine.Scenes;
using Microsoft.Extensions.Logging;
using RadazUvodarIderezi.Scripts.Purchases;
using RadazUvodarIderezi.Shared.Inventory;
using RadazUvodarIderezi.Shared.Serialization;
using RadazUvodarIderezi.Shared.Utils;

namespace RadazUvodarIderezi.Scripts.UI;

/// <summary>An entry of a store: packs of currency are bought with a click, all else opens its own screen.</summary>
public sealed class StoreInventoryInstanceButtonPresenter
    : ComponentPresenter<StoreInventoryInstance>,
        IHaveSortObservable
{
    [Serialized]
    internal PurchaseButton _purchaseButton = null!;

    [Serialized]
    internal InventoryInstancePurchaseButtonPresenter? _inventoryInstancePurchaseButtonPresenter;

    [Serialized]
    internal CountdownDateTimePresenter? _endTimePresenter;

    [Inject]
    private PurchaseManager _purchaseManager = null!;

    [Inject]
    private ILogger _logger = null!;

    /// <summary>
    /// Taken from the entry's order on each bind; GetSortRequiredObservable turns its changes into
    /// a bare signal to sort again.
    /// </summary>
    public ReactiveProperty<int> SortOrder { get; } = new();
    public AsyncButton Button => _purchaseButton.AsyncButton;

    public IObservable<Unit> GetSortRequiredObservable() => SortOrder.Select(_ => Unit.Default);

    public void EnablePresenter(bool isShown) => SceneObject.IsActive = isShown;

    public override IEnumerable<IDisposable> BindInternal(StoreInventoryInstance model)
    {
        SortOrder.Value = model.order;
        var config = model.item.Config;
        yield return GetComponentsBinder<ShortId>.BindComponents(SceneObject, config.Id);
        yield return GetComponentsBinder<InventoryConfig>.BindComponents(SceneObject, config);
        yield return GetComponentsBinder<InventoryRarity>.BindComponents(SceneObject, config.Rarity);
        if (_endTimePresenter.IsAlive())
        {
            yield return _endTimePresenter.Bind(model.EndTime);
        }

        // A closed entry is hidden whole, not merely greyed out.
        yield return model.Enabled.Subscribe(EnablePresenter);
        // The nested presenter binds its own click and price, so yield break keeps the two
        // bindings below from being added as well. A gold or cash entry without a living nested
        // presenter falls through and opens more information instead.
        if (
            model.StoreName is PlayFabStoreConfig.StoreName_GoldStore or PlayFabStoreConfig.StoreName_CashStore
            && _inventoryInstancePurchaseButtonPresenter.IsAlive()
        )
        {
            yield return _inventoryInstancePurchaseButtonPresenter.Bind(model.item);
            yield break;
        }

        yield return _purchaseButton.FollowPrice(model.item, _purchaseManager, _logger);
        yield return Button.BindClick(() => _purchaseManager.MoreInfoOnClick(model));
    }
}

/// <summary>What a page of the store sells.</summary>
public sealed class StoreInventoryInstanceCollectionPresenter
    : CollectionPresenter<StoreInventoryInstance, StoreInventoryInstanceButtonPresenter>;
