/*
 * Builds the offer shown when a purchase costs more than the player has, and returns the choice
 * without buying anything. OnConfigure takes the first pack, words the description by purchase
 * type and ties the two buttons to Close. The output is 0, the index of the shown pack in
 * NewPurchaseItems, or Declined. Prices come from the purchase manager and the balance from the
 * global model, so both must be injected before configuring.
 */
using Engine.Content;
using Engine.Injection;
using RadazUvodarIderezi.Scripts.Core;
using RadazUvodarIderezi.Scripts.Localisation;
using RadazUvodarIderezi.Scripts.Purchases;
using RadazUvodarIderezi.Shared.Inventory;
using RadazUvodarIderezi.Shared.Utils;
using CurrencyGroup = RadazUvodarIderezi.Shared.Utils.PlayFabStoreConfig.CurrencyGroup;

namespace RadazUvodarIderezi.Scripts.UI.HUD;

/// <summary>Says what the player is short of, and offers the first pack that brings it. Whoever asked buys it.</summary>
public sealed class AsyncInsufficientPurchaseConfirmationPopup
    : AsyncUIPopup<AsyncInsufficientPurchaseConfirmationPopup.Input, int>
{
    /// <summary>
    /// Negative, so that it cannot be mistaken for an index into the packs.
    /// </summary>
    public const int Declined = -1;

    [Serialized]
    internal LocaliseText _titleText = null!;

    [Serialized]
    internal LocaliseText _descriptionText = null!;

    [Serialized]
    internal CurrencyGroupPresenter _pricePresenter = null!;

    [Serialized]
    internal SmartButton _buyButton = null!;

    [Serialized]
    internal SmartButton _backButton = null!;

    [Inject]
    private PurchaseManager _purchaseManager = null!;

    [Inject]
    private GlobalModel _globalModel = null!;

    protected override void OnConfigure(Input input)
    {
        // The caller must pass at least one pack; an empty array throws here.
        var pack = input.NewPurchaseItems[0];
        LocalisationKey currency = PlayFabStoreConfig.GetCurrencyCodeLocalisationKey(input.Cost.type);
        LocalisationKey wanted = input.OldId;
        LocalisationKey purpose = PurchaseManager.GetPurchaseTypeLocalisationKey(input.Type);
        // For these types the purchase type itself is what is bought and the wanted item says
        // where it applies, so the two swap places in the text.
        var isProgress =
            input.Type
            is PurchaseManager.PurchaseType.ProgressionSkipLevel
                or PurchaseManager.PurchaseType.ProgressionUpgradeTier;
        var isForSafe =
            input.Type is PurchaseManager.PurchaseType.SafeSkipDrill or PurchaseManager.PurchaseType.SafeSkipOpen;
        _titleText.SetLocalisationKey("INSUFFICIENT_FUNDS_TITLE");
        // The text is built in a callback, so the balance is read when the text is made and not
        // when the popup is configured.
        _descriptionText.SetLocaliser(
            Localiser.Create(builder =>
            {
                var balance = _globalModel.PlayerCurrencyModel.GetBalance(input.Cost.type).Value;
                // For SafeSkipDrill the price line names the purpose. For ProgressionSkipLevel the
                // item is the purpose too, but by the swap. For types in neither group the price
                // line names the wanted item.
                var (item, kind) = isProgress ? (purpose, wanted) : (wanted, purpose);

                // The safe is his already: it is the drilling that costs.
                var priced = isForSafe ? purpose : item;
                // Two lines in one text: first the price against the balance, then the pack that
                // would cover it.
                return builder
                    .GetStringBuilder()
                    .Append(builder.Format("INSUFFICIENT_FUNDS_PRICE", priced, input.Cost.amount, balance).AsSpan())
                    .Append("\n")
                    .Append(
                        builder
                            .Format(
                                "INSUFFICIENT_FUNDS_DESCRIPTION",
                                currency,
                                kind,
                                item,
                                (LocalisationKey)pack.ItemName
                            )
                            .AsSpan()
                    );
            })
        );
        _buyButton.SetText(pack.ItemName);
        // Without a known price the presenter stays unbound, while the buy button works as usual.
        if (_purchaseManager.TryGetPrice(pack.item, out var price))
        {
            Subscriptions.Add(_pricePresenter.Bind(price));
        }

        Subscriptions.Add(_buyButton.OnClickAsObservable().Subscribe(_ => Close(0)));
        Subscriptions.Add(_backButton.OnClickAsObservable().Subscribe(_ => Close(Declined)));
    }

    /// <param name="NewPurchaseItems">The packs, of which the first is shown.</param>
    /// <param name="OldPurchaseItem">What the player wanted.</param>
    /// <param name="Cost">Its price.</param>
    public readonly record struct Input(
        StoreInventoryInstance[] NewPurchaseItems,
        InventoryInstance OldPurchaseItem,
        PurchaseManager.PurchaseType Type,
        CurrencyGroup Cost
    ) : IHaveAnalyticsId
    {
        /// <summary>
        /// Analytics groups these popups by purchase type, not by the item wanted.
        /// </summary>
        public string Id => $"InsufficientPurchase_{Type}";
        /// <summary>
        /// The item's id doubles as the localisation key of its name.
        /// </summary>
        public string OldId => OldPurchaseItem.Config.Id.Value!;
    }
}
