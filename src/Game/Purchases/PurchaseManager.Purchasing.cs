/*
 * Buys items for virtual currency through a cloud function, and sends items sold for real money to
 * the app store. PurchaseOnClick refuses disabled entries and hands the rest to PurchaseItem,
 * which picks the way. An item id has at most one record in _pending, and callers for the same
 * item await its task; completing the task also removes the record. PurchaseVirtualItem prices the
 * item and then lets Charge pay for it or offers currency packs. After a payment, Charge plays the
 * inventory change, counts the purchase, shows the success popup if wanted, and then opens safes.
 */
using Backend.ClientModels;
using Engine;
using Engine.Async;
using Engine.Tweening;
using Microsoft.Extensions.Logging;
using RadazUvodarIderezi.Scripts.App;
using RadazUvodarIderezi.Scripts.Core;
using RadazUvodarIderezi.Scripts.Localisation;
using RadazUvodarIderezi.Scripts.UI;
using RadazUvodarIderezi.Scripts.UI.Kit;
using RadazUvodarIderezi.Shared.DataTransferObjects;
using RadazUvodarIderezi.Shared.Inventory;
using RadazUvodarIderezi.Shared.Utils;
using CurrencyGroup = RadazUvodarIderezi.Shared.Utils.PlayFabStoreConfig.CurrencyGroup;

namespace RadazUvodarIderezi.Scripts.Purchases;

/// <summary>Buying for cash and gold.</summary>
public sealed partial class PurchaseManager
{
    private readonly Application _application = Application.Current;
    /// <summary>
    /// Open purchases by item id, for virtual currency and real money alike. TryCreatePurchaseInfo
    /// adds them, and they leave when their task completes, whether with a result or an exception.
    /// </summary>
    private readonly Dictionary<string, PurchaseInfo> _pending = [];

    /// <summary>Items whose price is being charged at this moment.</summary>
    private readonly HashSet<string> _charging = [];

    /// <summary>What every purchase button ends in.</summary>
    public async Task<PurchaseResult> PurchaseOnClick(InventoryInstance item, bool showPurchaseSuccess)
    {
        // An item without a store entry passes this check; only one that is listed and disabled is
        // refused.
        if (TryGetStoreInventoryInstance(item.Config.Id, out var entry) && !entry.Enabled.Value)
        {
            AwaitShowPurchaseErrorPopup(GetLocalizedFailureReason(PurchaseFailureReason.ProductUnavailable));
            return new(
                false,
                PurchaseErrorCode.EngineUnknown,
                "Store Item is not available",
                entry.ItemName,
                new PurchaseItemResult()
            );
        }

        return await PurchaseItem(item.Config, showPurchaseSuccess);
    }

    /// <summary>
    /// A real-money price in the listing settles it; listings is asked only when there is none.
    /// </summary>
    public Task<PurchaseResult> PurchaseItem(InventoryConfig config, bool showPurchaseSuccess) =>
        TryGetRealMoneyValue(config, out _) || listings.IsSoldForMoney(config.Id.Value!)
            ? PurchaseIAPItem(config.Id.Value!, showPurchaseSuccess)
            : PurchaseVirtualItem(config, showPurchaseSuccess);

    /// <summary>Whether the player can pay a price, if need be after buying what he is short of.</summary>
    public async Task<bool> CanAttemptPurchase(PurchaseType type, InventoryInstance item, CurrencyGroup price) =>
        HasEnoughCurrency(price) || await ShowInsufficientFundsPopup(type, item, price);

    public async Task<PurchaseResult> PurchaseVirtualItem(InventoryConfig config, bool showPurchaseSuccess)
    {
        var id = config.Id.Value!;
        logger.LogInformation("PurchaseVirtualItem {0} showPurchaseSuccess {1}", id, showPurchaseSuccess);
        // If the record exists already, its showPurchaseSuccess counts and not the argument of
        // this call.
        if (!TryCreatePurchaseInfo(id, showPurchaseSuccess, out var info))
        {
            logger.LogInformation("PurchaseVirtualItem already trying to purchase {0} continue with same purchase", id);
        }

        // A second button for the same thing must not charge it twice.
        if (!_charging.Add(id))
        {
            return await info.tcs.Task;
        }

        try
        {
            var listed = GetStoreItem(id, out var store);
            if (!TryGetPrice(listed, out var price))
            {
                WriteFailure("VirtualItemPurchaseFailure", id, "failed_virtual_NO_PRICE");
                logger.LogError(
                    "PurchaseItem unable to purchase item without a price: {0}.  We probably need to add to a store.",
                    id
                );
                info.tcs.TrySetException(
                    new InvalidOperationException($"PurchaseItem unable to purchase item without a price: {id}")
                );
            }
            else if (HasEnoughCurrency(price))
            {
                info.tcs.TrySetResult(await Charge(config, store, price, info.showPurchaseSuccess));
            }
            else
            {
                // The popup takes over the record and completes it later, while this call waits
                // below. Meanwhile the finally block frees the id, so another call for the item,
                // say after a pack has been bought, isn't stopped at _charging: it charges the
                // price and completes the same record.
                ShowInsufficientFundsPopup(config, price, info.tcs, OutOfFunds(id, price)).Forget();
            }
        }
        catch (Exception exception)
        {
            // The exception goes into the record, so that everyone who awaits it hears of it and
            // the item can be tried anew.
            info.tcs.TrySetException(exception);
        }
        finally
        {
            _charging.Remove(id);
        }

        return await info.tcs.Task;
    }

    /// <summary>Notes that the player has bought one more, which may close the offer.</summary>
    public async Task<bool> IncrementPurchase(string itemId)
    {
        // The statistic is raised before the entry is looked up, so items that are in no store are
        // counted as well. The lookup waits for Ready, and only a listed entry is told the new
        // count.
        var count = await statistics.IncrementPurchase(itemId);
        await WaitFor(Ready);
        var isListed = TryGetStoreInventoryInstance(itemId, out var entry);
        entry?.MakePurchase(count);
        return isListed;
    }

    /// <summary>Counts the purchase while the player reads of it: he may leave the game before he has closed the popup.</summary>
    private async Task Celebrate(string itemId, bool showPurchaseSuccess)
    {
        // Started here and awaited last, so that counting and popup run side by side.
        // TryAfterPurchase keeps a failed count from turning a paid purchase into an error.
        var counting = TryAfterPurchase(() => IncrementPurchase(itemId));
        if (showPurchaseSuccess)
        {
            await ShowPurchaseSuccessPopup(itemId);
        }

        await counting;
    }

    /// <summary>For what follows a purchase, which stands even if this fails.</summary>
    private async Task TryAfterPurchase(Func<Task> step)
    {
        try
        {
            // A cancellation still gets through to the caller; other exceptions are logged and end
            // here.
            await step();
        }
        catch (Exception exception) when (exception is not OperationCanceledException)
        {
            logger.LogWarning(exception, "A purchase went well, and what follows it did not");
        }
    }

    /// <summary>Opens the safes that a purchase has brought.</summary>
    public void CheckForSafes(PurchaseItemResult result)
    {
        // The safes are queued first and opened together afterwards. RunSafeOpening is called even
        // if this purchase has brought none.
        foreach (var item in result.Items.Where(item => GetInventoryConfig(item.ItemId) is SafeInventoryConfig))
        {
            globalModel.EnqueueSafeToOpen(item.ItemInstanceId!);
        }

        globalModel.RunSafeOpening();
    }

    private async Task<PurchaseResult> Charge(
        InventoryConfig config,
        string store,
        CurrencyGroup price,
        bool showPurchaseSuccess
    )
    {
        var id = config.Id.Value!;
        PurchaseItemResult bought = new();
        logger.LogInformation("Buying: {0} from {1} Store for {2} {3}", id, store, price.type, price.amount);
        try
        {
            // The price sent is the caller's, which for a set is already lowered by the parts the
            // player owns.
            var answer = await inventory.Call<PurchaseVirtualItemResult>(
                CloudFunctionNames.PurchaseVirtualItem,
                new PurchaseVirtualItemRequest
                {
                    ItemId = id,
                    StoreId = store,
                    VirtualCurrency = price.type.ToString(),
                    Price = (int)price.amount,
                }
            );
            // Taken over before the check, so that the result of a refused purchase also carries
            // what the answer held.
            bought = answer.AsPurchaseItemResult();
            if (!answer.Success)
            {
                var message = localisation.Localise(
                    "PURCHASE_ERROR_VIRTUAL_PURCHASE_REFUND".LocaliseFormat(answer.ErrorMessage ?? "")
                );
                return Failed(PurchaseErrorCode.Cloudscript, message, ShowPurchaseErrorPopup(id, message));
            }

            Play(inventory.UpsertInventoryUpdate(answer.InventoryUpdate));
        }
        catch (PlayFabErrorException exception)
        {
            // Without an answer the charge may or may not have gone through, so that popup must
            // not claim either. Exceptions of other types aren't caught here and end in the record
            // of PurchaseVirtualItem.
            return Failed(
                PurchaseErrorCode.PlayFab,
                exception.Message,
                RequestUtils.IsWithoutAnswer(exception)
                    ? ShowUnansweredPopup(id)
                    : ShowPurchaseErrorPopup(id, RequestUtils.Explain(exception))
            );
        }

        simpleAnalytics.WriteSpendVirtualCurrency();
        logger.LogInformation("PurchaseItem Completed: {0}", id);
        _application.UiSounds.Play(UiSound.Coins);
        // Waits until the success popup has ended, so that no safe opens on top of it.
        await Celebrate(id, showPurchaseSuccess);
        CheckForSafes(bought);
        return new(true, PurchaseErrorCode.None, "", id, bought);

        // The popup is already started when it is passed in. Here it is only let go, so the result
        // doesn't wait for the player to close it.
        PurchaseResult Failed(PurchaseErrorCode code, string message, Task popup)
        {
            logger.LogError("PurchaseItem Failed: {0}", message);
            popup.Forget();
            return new(false, code, message, id, bought);
        }
    }

    /// <summary>
    /// The text names the price, its currency and the balance. The last argument is null because
    /// the backend hasn't been asked, so there are no items to report.
    /// </summary>
    private PurchaseResult OutOfFunds(string id, CurrencyGroup price) =>
        new(
            false,
            PurchaseErrorCode.InsufficientFunds,
            localisation.Localise(
                (
                    price.type == CurrencyCode.CA ? "PURCHASE_INSUFFICIENT_CASH" : "PURCHASE_INSUFFICIENT_FUNDS"
                ).LocaliseFormat(
                    price.amount,
                    (LocalisationKey)PlayFabStoreConfig.GetCurrencyCodeLocalisationKey(price.type),
                    globalModel.PlayerCurrencyModel.GetBalance(price.type).Value
                )
            ),
            id,
            null
        );

    /// <summary>Lets the balances count and the new things appear, if the menus are there to show it.</summary>
    private void Play(Tween animation)
    {
        // Without the queue of the menus the animation is completed at once, so that it isn't left
        // hanging.
        if (lazyResolver.TryResolve<MainMenusLauncher, GlobalTweenQueue>(out var queue))
        {
            queue.AddToQueue(animation);
        }
        else
        {
            animation.Complete();
        }
    }

    /// <summary>False if somebody waits for this item already; the record is then his.</summary>
    private bool TryCreatePurchaseInfo(string id, bool showPurchaseSuccess, out PurchaseInfo info)
    {
        if (_pending.TryGetValue(id, out info))
        {
            return false;
        }

        _pending[id] = info = new(id, new(), showPurchaseSuccess);
        // Registered before the record is handed out, and meant to run on the thread that
        // completes it. On a pool thread the removal could collide with other use of the
        // dictionary, or come so late that a buyer who tries again still finds the finished
        // record.
        info.tcs.Task.ContinueWith(
            _ => _pending.Remove(id),
            CancellationToken.None,
            TaskContinuationOptions.ExecuteSynchronously,
            TaskScheduler.Default
        );
        return true;
    }

    private void WriteFailure(string eventName, string? id, string code)
    {
        // This event gets a uniform prefix: Cloudscript becomes failed_Cloudscript, and
        // failed_virtual_NO_PRICE stays as it is. The events below carry the code unchanged.
        simpleAnalytics.WriteInitiatePurchaseEvent(id ?? "", code.StartsWith("failed_") ? code : $"failed_{code}");
        if (id is null)
        {
            analytics.WriteLocalPlayerEventAsync(eventName, "errorCode", code);
        }
        else
        {
            analytics.WriteLocalPlayerEventAsync(eventName, "productId", id, "errorCode", code);
        }
    }
}
