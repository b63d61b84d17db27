using Engine.Async;
using RadazUvodarIderezi.Scripts.Localisation;
using RadazUvodarIderezi.Scripts.UI.HUD;
using RadazUvodarIderezi.Shared.Inventory;
using CurrencyGroup = RadazUvodarIderezi.Shared.Utils.PlayFabStoreConfig.CurrencyGroup;

namespace RadazUvodarIderezi.Scripts.Purchases;

/// <summary>What the player is told of his purchases.</summary>
public sealed partial class PurchaseManager
{
    /// <param name="failure">A key, or words.</param>
    private Task ShowPurchaseErrorPopup<T>(string itemId, T failure) =>
        popups.ShowChoicePopup(
            new(
                "PURCHASE_FAILED_TITLE".Localise(),
                "PURCHASE_FAILED_DESCRIPTION".LocaliseFormat((LocalisationKey)itemId, failure),
                [popups.ButtonOf(ButtonType.Confirm, "OK")]
            ),
            forceToFront: true
        );

    /// <summary>For when nobody can tell whether it has been paid.</summary>
    private Task ShowUnansweredPopup(string itemId) =>
        popups.ShowNotice("PURCHASE_FAILED_TITLE", "PURCHASE_UNANSWERED".LocaliseFormat((LocalisationKey)itemId));

    private Task ShowDeliveredLaterPopup(string itemId) =>
        popups.ShowNotice(
            "PURCHASE_FAILED_RETRY_TITLE",
            "PURCHASE_DELIVERED_LATER".LocaliseFormat((LocalisationKey)itemId)
        );

    private void AwaitShowPurchaseErrorPopup(LocalisationKey failure) =>
        popups.ShowNotice("PURCHASE_FAILED_TITLE", failure.Localise()).Forget();

    private async Task<bool> ShowPurchaseErrorRetryPopup(string itemId, LocalisationKey failure) =>
        await popups.ShowChoicePopup(
            new(
                "PURCHASE_FAILED_RETRY_TITLE".Localise(),
                "PURCHASE_FAILED_RETRY_DESCRIPTION".LocaliseFormat((LocalisationKey)itemId, failure),
                [popups.ButtonOf(ButtonType.Confirm, "RETRY"), popups.ButtonOf(ButtonType.Cancel, "OK")]
            ),
            forceToFront: true
        )
            is { HasOutput: true, Output: 0 };

    private Task ShowPurchaseSuccessPopup(string itemId) =>
        popups.ShowChoicePopup(
            new(
                "PURCHASE_SUCCESS_TITLE".Localise(),
                "PURCHASE_SUCCESS_DESCRIPTION".LocaliseFormat((LocalisationKey)itemId),
                [popups.ButtonOf(ButtonType.Confirm, "OK")]
            ),
            forceToFront: true
        );

    private Task ShowPurchaseDeferredPopup(Product product) =>
        popups.ShowNotice(
            "PURCHASE_DEFERRED",
            "PURCHASE_DEFERRED_DESCRIPTION".LocaliseFormat((LocalisationKey)product.Id)
        );

    /// <summary>Offers the packs that bring what is missing, and then buys the item. Without such packs it says what is missing.</summary>
    private async Task ShowInsufficientFundsPopup(
        InventoryConfig config,
        CurrencyGroup price,
        TaskCompletionSource<PurchaseResult> completion,
        PurchaseResult failed
    )
    {
        try
        {
            if (!TryGetStoreInventoryInstance(config.Id, out var entry) || FindBestCurrencyItem(price) is not { } packs)
            {
                await ShowPurchaseErrorPopup(failed.itemId, failed.errorMessage);
                completion.TrySetResult(failed);
                return;
            }

            completion.TrySetResult(await popups.ShowInsufficientFundsPopup(this, entry, [.. packs], failed, price));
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
            await ShowPurchaseErrorPopup(id, OutOfFunds(id, price).errorMessage);
            return false;
        }

        return await popups.ShowInsufficientFundsPopup(this, type, item, [.. packs], price);
    }
}
