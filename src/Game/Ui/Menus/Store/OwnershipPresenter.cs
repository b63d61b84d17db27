using System.Reactive;
using System.Reactive.Disposables;
using System.Reactive.Linq;
using Engine.Content;
using Engine.Injection;
using Engine.Scenes;
using RadazUvodarIderezi.Scripts.PlayFab;
using RadazUvodarIderezi.Scripts.Purchases;
using RadazUvodarIderezi.Shared.Inventory;

namespace RadazUvodarIderezi.Scripts.UI;

/// <summary>Says what the player has already of something that is for sale.</summary>
public sealed class OwnershipPresenter : ComponentPresenter<InventoryConfig>
{
    /// <summary>Shown for what is his, of which a further one would be of no use or is not for sale.</summary>
    [Serialized]
    internal SceneObject? _ownedParent;

    /// <summary>Says why a further one would be of no use.</summary>
    [Serialized]
    internal LocaliseText _ownedText = null!;

    /// <summary>Shown for the rest: the price, or the button that buys it.</summary>
    [Serialized]
    internal SceneObject? _priceParent;

    /// <summary>Shown for gear of which he has copies and can use more; the presenters below are bound to it.</summary>
    [Serialized]
    internal SceneObject? _copiesParent;

    [Inject]
    private PurchaseManager _purchaseManager = null!;

    [Inject]
    private PlayFabInventoryFacade _inventory = null!;

    [Inject]
    private InventoryUpgradeTable _upgrades = null!;

    public override IEnumerable<IDisposable> BindInternal(InventoryConfig model)
    {
        var copies = new SerialDisposable();
        yield return copies;
        var offer = _purchaseManager.TryGetStoreInventoryInstance(model.Id, out var entry) ? entry : null;
        yield return _inventory
            .OnInventoryUpdate.StartWith(Unit.Default)
            .Merge(offer?.PurchasesAvailable.Select(_ => Unit.Default) ?? Observable.Empty<Unit>())
            .Subscribe(_ =>
            {
                var isOwned = _purchaseManager.IsOwned(model) || offer is { IsPurchaseAvailable: false };
                _ownedParent.OrNull()?.IsActive = isOwned;
                _priceParent.OrNull()?.IsActive = !isOwned;
                _ownedText.SetLocalisationKey(
                    model is SafeInventoryConfig ? "STORE_NOTHING_NEW"
                    : IsAtLastLevel(model) ? "STORE_LAST_LEVEL"
                    : "STORE_YOURS"
                );
                if (_copiesParent.IsAlive())
                {
                    var stack = model.CatalogItem.IsStackable ? _inventory.FindOwned(model.Id.Value!) : null;
                    _copiesParent.IsActive = stack is not null && !isOwned;
                    copies.Disposable = GetComponentsBinder<IHaveComponents>.BindComponents(_copiesParent, stack);
                }
            });
    }

    private bool IsAtLastLevel(InventoryConfig model) =>
        _inventory.FindOwned(model.Id.Value!)?.TryGetComponent<UpgradableInventoryComponent>(out var item) == true
        && !_upgrades.TryGetUpgradeData(model, item.Level.Value, out _);
}
