/*
 * Lays out a purchase dialog with a price row and two buttons, and hands the parts that change to
 * the popup component.
 */
using Content.Baking;
using RadazUvodarIderezi.Scripts.UI.HUD;
using RadazUvodarIderezi.Shared.Utils;

namespace Content.Ui;

[Package("Popups")]
internal static class PurchasePopups
{
    public static Entry<AsyncInsufficientPurchaseConfirmationPopup> NotEnough { get; } =
        Dialog.Template(dialog =>
        {
            var (title, description) = (dialog.Title(icon: Icons.Gold), dialog.Description());
            var price = dialog.Body.Row().Named("Price");
            // The caption grows, which pushes the amount to the far end of the row.
            price.Label("STORE_PRICE", TextStyle.Lead).Grow();
            var amount = price.Money(CurrencyCode.GO);
            var buttons = dialog.Buttons();
            var back = buttons.Button("CANCEL").SoundingBack();
            // Focus starts on the way back, so a hasty press of the confirm key does not buy
            // anything.
            dialog.Popup.FirstSelected = back.Button;
            return new AsyncInsufficientPurchaseConfirmationPopup
            {
                _titleText = title,
                _descriptionText = description,
                _pricePresenter = amount,
                _backButton = back,
                _buyButton = buttons.Button(default),
            };
        });
}
