/*
 * Buys products for real money through the app store and has the backend deliver them.
 * PurchaseIAPItem opens a record, asks the store and waits; the listener's callbacks end that wait
 * later. OnPurchaseCompleted leads to Grant, which redeems the transaction, confirms it and
 * completes the record, while a failure is either retried or passed to Fail. Purchases that arrive
 * before _initialized is set are kept in _early until RedeliverEarlyPurchases runs. A known
 * product is confirmed only once the backend has delivered it or refused its receipt, since the
 * store forgets a transaction after that.
 */
using Backend;
using Backend.ClientModels;
using Engine.Async;
using Microsoft.Extensions.Logging;
using RadazUvodarIderezi.Scripts.Core;
using RadazUvodarIderezi.Scripts.Localisation;
using RadazUvodarIderezi.Shared.DataTransferObjects;
using RadazUvodarIderezi.Shared.Inventory;
using RadazUvodarIderezi.Shared.Utils;

namespace RadazUvodarIderezi.Scripts.Purchases;

/// <summary>Buying for money: the store is asked, and calls back whenever it has something to say.</summary>
public sealed partial class PurchaseManager
{
    private const int RetryLimit = 10;
    private const float RetryBaseSeconds = 1.5f;
    private const float LongestRetrySeconds = 64;

    private readonly Dictionary<string, int> _retryCounts = [];

    /// <summary>Paid for in an earlier run, and delivered before this one was ready.</summary>
    private readonly List<(Product Product, string Transaction)> _early = [];

    public async Task<PurchaseResult> PurchaseIAPItem(string productId, bool showPurchaseSuccess)
    {
        logger.LogInformation("PurchaseIAPItem {0} showPurchaseSuccess {1}", productId, showPurchaseSuccess);
        if (!TryCreatePurchaseInfo(productId, showPurchaseSuccess, out var info))
        {
            logger.LogInformation("PurchaseIAPItem already trying to purchase {0} continue purchase", productId);
        }

        // The store is asked even if the record was open already. Retry relies on this: the first
        // buyer still waits on that record while the store is asked again.
        if (_initialized.Value)
        {
            appStore.InitiatePurchase(productId);
        }
        else
        {
            // The await below then throws to the caller, who gets no result with success set to
            // false.
            info.tcs.TrySetException(new InvalidOperationException("IAP Service is not initialized!"));
        }

        var result = await info.tcs.Task;
        if (result.success)
        {
            CheckForSafes(result.result!);
        }
        else
        {
            logger.LogError("Purchase Failed for {0} with error: {1}", productId, result.errorMessage);
            WriteFailure("IAPPurchaseFailure", productId, result.errorCode.ToString());
        }

        return result;
    }

    void IAppStoreListener.OnPurchaseCompleted(Product? product, string transactionId)
    {
        if (product is null)
        {
            // Nobody could deliver it, and the store would bring it again at every start.
            logger.LogError("Attempted to process purchase with unknown product. Ignoring");
            appStore.ConfirmPendingPurchase(transactionId);
            AwaitShowPurchaseErrorPopup("IAP_PRODUCT_UNKNOWN");
            WriteFailure("IAPPurchaseFailure", null, "failed_IAP_PRODUCT_UNKNOWN");
            return;
        }

        if (!_initialized.Value)
        {
            // It stays unconfirmed, so the store still has it if the game ends before it is
            // redelivered.
            _early.Add((product, transactionId));
            return;
        }

        logger.LogInformation("Processing transaction: {0}", transactionId);
        simpleAnalytics.WriteInitiatePurchaseEvent(product.Id, "pending");
        Grant(product, transactionId).Forget();
    }

    void IAppStoreListener.OnPurchaseFailed(Product product, PurchaseFailureReason reason)
    {
        logger.LogError("OnPurchaseFailed: FAIL. Product: '{0}', PurchaseFailureReason: {1}", product.Id, reason);
        if (CanRetry(reason))
        {
            // The record isn't completed here, so the buyer keeps waiting while the player
            // decides.
            AttemptRetry(product, reason).Forget();
            return;
        }

        ShowPurchaseErrorPopup(product.Id, GetLocalizedFailureReason(reason)).Forget();
        Fail(product.Id, reason, $"OnPurchaseFailed: {reason}");
    }

    void IAppStoreListener.OnDeferredPurchase(Product product)
    {
        logger.LogDebug("Purchase of {0} is deferred", product.Id);
        ShowPurchaseDeferredPopup(product).Forget();
    }

    /// <summary>
    /// The name of the enum value is part of the key, as in PURCHASE_ERROR_UserCancelled, so
    /// renaming a value loses its text.
    /// </summary>
    private static LocalisationKey GetLocalizedFailureReason(PurchaseFailureReason reason) =>
        $"PURCHASE_ERROR_{reason}";

    /// <summary>
    /// Only Unknown (7) lies above DuplicateTransaction (6), so the numbers of the enum decide what
    /// can be retried.
    /// </summary>
    private static bool CanRetry(PurchaseFailureReason reason) => reason > PurchaseFailureReason.DuplicateTransaction;

    /// <summary>
    /// UserCancelled (4) gives 204 and Unknown (7) gives 207, where Math.Min also holds anything
    /// larger.
    /// </summary>
    private static PurchaseErrorCode GetPurchaseErrorCode(PurchaseFailureReason reason) =>
        (PurchaseErrorCode)(200 + Math.Min((int)reason, (int)PurchaseFailureReason.Unknown));

    /// <summary>
    /// Must run after _initialized is set. Otherwise OnPurchaseCompleted would add to _early again
    /// while this loop walks through it, which throws.
    /// </summary>
    private void RedeliverEarlyPurchases()
    {
        foreach (var (product, transaction) in _early)
        {
            ((IAppStoreListener)this).OnPurchaseCompleted(product, transaction);
        }

        _early.Clear();
    }

    /// <summary>
    /// Has the backend deliver what was paid for. It does so once for each transaction, so one that fails here is left
    /// with the store, which brings it again at the next start.
    /// </summary>
    private async Task Grant(Product product, string transactionId)
    {
        var id = product.Id;
        // Joins the record of a buyer who is waiting. If there is none, as for a purchase from an
        // earlier run, it makes one that shows the success popup.
        TryCreatePurchaseInfo(id, showPurchaseSuccess: true, out var info);
        try
        {
            var delivered = await Redeem(id, transactionId);
            // Not before Redeem has succeeded: a crash or an error up to here leaves the
            // transaction with the store. From here on the goods are delivered, so a failed
            // refresh of the inventory is merely logged.
            appStore.ConfirmPendingPurchase(transactionId);
            await TryAfterPurchase(async () => Play(await inventory.RefreshInventory()));
            await Celebrate(id, info.showPurchaseSuccess);
            WritePurchaseAnalyticsEvent(product);
            info.tcs.TrySetResult(new(true, PurchaseErrorCode.None, "", id, new() { Items = delivered }));
        }
        catch (Exception exception) when (exception is not OperationCanceledException)
        {
            logger.LogError(exception, "The purchase of {0} could not be delivered", id);
            if (exception is PlayFabErrorException { Error.Error: PlayFabErrorCode.InvalidReceipt })
            {
                // It was never paid for, and would be refused at every start.
                appStore.ConfirmPendingPurchase(transactionId);
                ShowPurchaseErrorPopup(id, RequestUtils.Explain(exception)).Forget();
            }
            else
            {
                ShowDeliveredLaterPopup(id).Forget();
            }

            info.tcs.TrySetResult(new(false, PurchaseErrorCode.Cloudscript, exception.Message, id, new()));
        }

        await RefreshStores();
    }

    /// <returns>The items that have arrived.</returns>
    private async Task<List<ItemInstance>> Redeem(string productId, string transactionId)
    {
        // An empty answer throws, and Grant treats that like other failed deliveries: the
        // transaction stays unconfirmed.
        var answer =
            await authFacade.WrapCloudScript<RedeemStorePurchaseRequest, RedeemStorePurchaseResult>(
                CloudFunctionNames.RedeemStorePurchase,
                new() { ProductId = productId, TransactionId = transactionId }
            ) ?? throw new InvalidDataException($"{CloudFunctionNames.RedeemStorePurchase} answered with nothing.");
        List<ItemInstance> delivered = [.. answer.InventoryUpdate.ItemInstances];
        if (GetInventoryConfig(productId) is BundleInventoryConfig { BundledItems: [_, ..] })
        {
            // Counts the parts that came with a set, leaving out the set itself and entries with
            // no uses left. Two entries of one item, one with 3 uses and one that states none,
            // make 3 + 1 = 4. What RectifyPurchase returns is added to the delivered items.
            var counts = delivered
                .Where(item => item.ItemId != productId && item.RemainingUses != 0)
                .GroupBy(item => item.ItemId!, item => (uint)(item.RemainingUses ?? 1))
                .Select(same => KeyValuePair.Create(same.Key, (uint)same.Sum(count => count)));
            delivered.AddRange(await inventory.RectifyPurchase(new(counts, productId)));
        }

        return delivered;
    }

    private void Fail(string productId, PurchaseFailureReason reason, string message)
    {
        // Without a record nobody is waiting for a result, so there is only the log to tell.
        if (_pending.TryGetValue(productId, out var info))
        {
            info.tcs.TrySetResult(new(false, GetPurchaseErrorCode(reason), message, productId, new()));
        }
        else
        {
            logger.LogError("OnPurchaseFailed no purchase completion task exists for {0}", productId);
        }
    }

    private async Task AttemptRetry(Product product, PurchaseFailureReason reason)
    {
        // Retry is reached only if the player agrees. Once it has asked the store again, the
        // record stays open for the new attempt; if he declines or the retries are used up, the
        // buyer gets his failure.
        if (await ShowPurchaseErrorRetryPopup(product.Id, GetLocalizedFailureReason(reason)) && await Retry(product))
        {
            logger.LogError("OnPurchaseFailed: attempting retry");
            return;
        }

        Fail(product.Id, reason, $"OnPurchaseFailedAttemptRetry: {reason}");
    }

    /// <summary>Asks the store again after a pause that grows. False if that has been done too often.</summary>
    private async Task<bool> Retry(Product product)
    {
        var count = _retryCounts.GetValueOrDefault(product.Id);
        // Counts from 0 to 10 pass, and a stored count of 11 is refused.
        if (count > RetryLimit)
        {
            logger.LogError("OnPurchaseFailed: already used all retries");
            return false;
        }

        _retryCounts[product.Id] = count + 1;
        // Usually finds the record that the first buyer still awaits, and so keeps his choice
        // about the success popup.
        TryCreatePurchaseInfo(product.Id, showPurchaseSuccess: true, out var info);
        var pause = TimeUtils.GetExponentialBackoff(RetryBaseSeconds, count, LongestRetrySeconds);
        await Frame.DelayUnscaled(TimeSpan.FromSeconds(pause));
        // Not awaited, because it ends only when the record does. True merely says that the
        // purchase has been started again.
        PurchaseIAPItem(product.Id, info.showPurchaseSuccess).Forget();
        return true;
    }

    private void WritePurchaseAnalyticsEvent(Product product)
    {
        // cents is the base price from the stores, and 0 if the product has no config or no
        // real-money price. The event sets it beside the price and currency of the buyer's own
        // store.
        TryGetRealMoneyValue(GetInventoryConfig(product.Id), out var cents);
        simpleAnalytics.WritePurchase(cents, product.LocalizedPrice, product.IsoCurrencyCode);
    }
}
