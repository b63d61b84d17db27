/*
 * Builds the popups that report how a purchase went and, when funds are short, offer currency
 * packs. Item ids double as localisation keys for the names shown. Plain messages only inform,
 * while the retry popup and the two for missing funds bring back an answer that decides how the
 * purchase goes on. Of those two, one completes the record a buyer is waiting for, and the other
 * tells its caller whether to go ahead. Both get their packs from FindBestCurrencyItem.
 */
using Engine.Async;
using RadazUvodarIderezi.Scripts.Localisation;
using RadazUvodarIderezi.Scripts.UI.HUD;
using RadazUvodarIderezi.Shared.Inventory;
using CurrencyGroup = RadazUvodarIderezi.Shared.Utils.PlayFabStoreConfig.CurrencyGroup;

namespace RadazUvodarIderezi.Scripts.Purchases;

/// <summary>What the player is told of his purchases.</summary>
public sealed partial class PurchaseManager
{
    /// <param name="itemId">What was to be bought.</param>
    /// <param name="failure">A key, or words.</param>
    private Task ShowPurchaseErrorPopup<T>(string itemId, T failure) =>
        popups.Ask(menus =>
            new(
                "PURCHASE_FAILED_TITLE".Localise(),
                "PURCHASE_FAILED_DESCRIPTION".LocaliseFormat((LocalisationKey)itemId, failure),
                [menus.ButtonOf(ButtonType.Confirm, "OK")]
            )
        );

    /// <summary>For when nobody can tell whether it has been paid.</summary>
    private Task ShowUnansweredPopup(string itemId) =>
        popups.Notify("PURCHASE_FAILED_TITLE", "PURCHASE_UNANSWERED".LocaliseFormat((LocalisationKey)itemId));

    private Task ShowDeliveredLaterPopup(string itemId) =>
        popups.Notify(
            "PURCHASE_FAILED_RETRY_TITLE",
            "PURCHASE_DELIVERED_LATER".LocaliseFormat((LocalisationKey)itemId)
        );

    /// <summary>
    /// Doesn't wait, in spite of its name: the popup is started and let go, so the caller goes on
    /// at once.
    /// </summary>
    private void AwaitShowPurchaseErrorPopup(LocalisationKey failure) =>
        popups.Notify("PURCHASE_FAILED_TITLE", failure.Localise()).Forget();

    /// <summary>
    /// True only for the button at place 0, which is RETRY. OK, or a popup that ends without
    /// output, means no.
    /// </summary>
    private async Task<bool> ShowPurchaseErrorRetryPopup(string itemId, LocalisationKey failure) =>
        await popups.Ask(menus =>
            new(
                "PURCHASE_FAILED_RETRY_TITLE".Localise(),
                "PURCHASE_FAILED_RETRY_DESCRIPTION".LocaliseFormat((LocalisationKey)itemId, failure),
                [menus.ButtonOf(ButtonType.Confirm, "RETRY"), menus.ButtonOf(ButtonType.Cancel, "OK")]
            )
        )
            is { HasOutput: true, Output: 0 };

    private Task ShowPurchaseSuccessPopup(string itemId) =>
        popups.Ask(menus =>
            new(
                "PURCHASE_SUCCESS_TITLE".Localise(),
                "PURCHASE_SUCCESS_DESCRIPTION".LocaliseFormat((LocalisationKey)itemId),
                [menus.ButtonOf(ButtonType.Confirm, "OK")]
            )
        );

    private Task ShowPurchaseDeferredPopup(Product product) =>
        popups.Notify("PURCHASE_DEFERRED", "PURCHASE_DEFERRED_DESCRIPTION".LocaliseFormat((LocalisationKey)product.Id));

    /// <summary>Offers the packs that bring what is missing, and then buys the item. Without such packs it says what is missing.</summary>
    private async Task ShowInsufficientFundsPopup(
        InventoryConfig config,
        CurrencyGroup price,
        TaskCompletionSource<PurchaseResult> completion,
        PurchaseResult failed
    )
    {
        // PurchaseVirtualItem starts this without awaiting it, while buyers wait on completion. So
        // each way out has to complete it, and an exception is handed over there instead of being
        // lost.
        try
        {
            // FindBestCurrencyItem gives null when no pack, or pair of packs in a row, leads to
            // the missing amount. The buyer then gets his failed result only after the error popup
            // has ended.
            if (!TryGetStoreInventoryInstance(config.Id, out var entry) || FindBestCurrencyItem(price) is not { } packs)
            {
                await ShowPurchaseErrorPopup(failed.itemId, failed.errorMessage);
                completion.TrySetResult(failed);
                return;
            }

            completion.TrySetResult(
                await popups.Show(
                    menus => menus.ShowInsufficientFundsPopup(this, entry, [.. packs], failed, price),
                    failed
                )
            );
        }
        catch (Exception exception)
        {
            completion.TrySetException(exception);
        }
    }

    private async Task<bool> ShowInsufficientFundsPopup(PurchaseType type, InventoryInstance item, CurrencyGroup price)
    {
        if (FindBestCurrencyItem(price) is not { } packs)
        {
            var id = item.Config.Id.Value!;
            // Only the text of that result is used; no purchase record is touched here.
            await ShowPurchaseErrorPopup(id, OutOfFunds(id, price).errorMessage);
            return false;
        }

        return await popups.Show(menus => menus.ShowInsufficientFundsPopup(this, type, item, [.. packs], price), false);
    }
}
