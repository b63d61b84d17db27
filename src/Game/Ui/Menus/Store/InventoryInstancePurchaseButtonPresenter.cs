/*
 * Binds a purchase button to one inventory item, so that a click either opens a confirmation popup
 * or buys at once. BindInternal hands the item to the button, ties the click to PurchaseOnClick,
 * and follows whether the store entry is open and what the item costs. PurchaseOnClick picks
 * between popup and StartPurchase, which buys through the PurchaseManager and then tells the menu
 * graph.
 */
using Engine.Content;
using Engine.Injection;
using Engine.Scenes;
using Engine.Ui;
using Microsoft.Extensions.Logging;
using RadazUvodarIderezi.Scripts.Purchases;
using RadazUvodarIderezi.Scripts.UI.HUD;
using RadazUvodarIderezi.Shared.Inventory;
using RadazUvodarIderezi.Shared.Utils;

namespace RadazUvodarIderezi.Scripts.UI;

/// <summary>Buys one item with a click.</summary>
public sealed class InventoryInstancePurchaseButtonPresenter : ComponentPresenter<InventoryInstance>
{
    [Serialized]
    internal PurchaseButton _purchaseButton = null!;

    /// <summary>Whether a click only asks; what it opens then buys.</summary>
    [Serialized]
    internal bool _showPurchaseConfirmation;

    [Serialized]
    internal bool _showPurchaseSuccess = true;

    /// <summary>Sent to the menu graph after a purchase; may be empty.</summary>
    [Serialized]
    internal string _onPurchaseSuccessEvent = "";

    [Inject]
    private PurchaseManager _purchaseManager = null!;

    [Inject]
    private AsyncPopupUtils _popupUtils = null!;

    [Inject]
    private ILogger _logger = null!;

    public PurchaseButton Button => _purchaseButton;

    public override IEnumerable<IDisposable> BindInternal(InventoryInstance model)
    {
        var button = _purchaseButton.AsyncButton;
        _purchaseButton.GetModel().Item.Value = model;
        yield return button.BindClick(() => PurchaseOnClick(model));
        // An item without a store entry leaves the button's Interactable as it was.
        if (_purchaseManager.TryGetStoreInventoryInstance(model.Config.Id, out var entry))
        {
            yield return entry.Enabled.Subscribe(isOpen => button.Button.Button.Interactable = isOpen);
        }

        if (_purchaseButton.CurrencyPresenter.IsAlive())
        {
            yield return _purchaseButton.FollowPrice(model, _purchaseManager, _logger);
        }
    }

    /// <summary>Who can't pay hears so at once, and is not asked first whether he wants to.</summary>
    public Task PurchaseOnClick(InventoryInstance item) =>
        _showPurchaseConfirmation
        && _showPurchaseSuccess
        && !IsTooDear(item)
        && _purchaseManager.TryGetStoreInventoryInstance(item.Config.Id, out var entry)
            ? _popupUtils.ShowPurchaseConfirmationPopup(entry)
            : StartPurchase(item);

    /// <summary>
    /// An item without a known price, or with a price in RM, is not too dear; other prices are held
    /// against the player's balance.
    /// </summary>
    private bool IsTooDear(InventoryInstance item) =>
        _purchaseManager.TryGetPrice(item, out var price)
        && price.type != CurrencyCode.RM
        && !_purchaseManager.HasEnoughCurrency(price);

    private async Task<bool> StartPurchase(InventoryInstance item)
    {
        var result = await _purchaseManager.PurchaseOnClick(item, _showPurchaseSuccess);
        // An empty event name means that nothing is sent, and a purchase that did not succeed
        // sends nothing either.
        if (result.success && _onPurchaseSuccessEvent.Length > 0)
        {
            Application.Views.Send(_onPurchaseSuccessEvent, SceneObject);
        }

        return result.success;
    }
}
