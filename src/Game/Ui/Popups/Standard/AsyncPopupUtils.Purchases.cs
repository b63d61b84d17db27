using Engine.Async;
using Microsoft.Extensions.Logging;
using RadazUvodarIderezi.Scripts.Loadouts;
using RadazUvodarIderezi.Scripts.Purchases;
using RadazUvodarIderezi.Shared.Inventory;
using CurrencyGroup = RadazUvodarIderezi.Shared.Utils.PlayFabStoreConfig.CurrencyGroup;

namespace RadazUvodarIderezi.Scripts.UI.HUD;

/// <summary>Offers, the last look before paying, and the packs that bring what the player is short of.</summary>
public sealed partial class AsyncPopupUtils
{
    /// <summary>Balances take a moment to arrive.</summary>
    private static readonly TimeSpan PauseAfterPack = TimeSpan.FromMilliseconds(3000);

    /// <summary>Lets the player buy the entry, or go back. True if he tried.</summary>
    public Task<bool> ShowPurchaseConfirmationPopup(StoreInventoryInstance instance) =>
        Confirm(new(PurchaseManager.PurchaseType.Purchase, StoreInventoryInstance: instance));

    /// <summary>Lets the player buy the track's next level, or go back. True if he tried.</summary>
    public Task<bool> ShowPurchaseConfirmationPopup(ProgressionTrackComponent progressionTrack) =>
        Confirm(new(PurchaseManager.PurchaseType.ProgressionSkipLevel, ProgressionTrackComponent: progressionTrack));

    public Task ShowSpecialOfferPopup(StoreInventoryInstance instance) =>
        asyncPopupManager.AddToQueue<AsyncSpecialOfferPopup, AsyncSpecialOfferPopup.Input, int>(new(instance));

    public Task ShowProgressionTrackPopup(ProgressionTrackComponent component) =>
        asyncPopupManager.AddToQueue<AsyncProgressionTrackPopup, AsyncProgressionTrackPopup.Input, int>(new(component));

    public Task ShowInventoryUpgradePopup(InventoryInstance instance) =>
        asyncPopupManager.AddToQueue<AsyncUpgradeInventoryPopup, AsyncUpgradeInventoryPopup.Input, bool>(new(instance));

    public Task ShowTesselPassBenefitsPopup() =>
        asyncPopupManager.AddToQueue<AsyncTesselPassBenefitsPopup, AsyncTesselPassBenefitsPopup.Input, int>(new());

    /// <summary>Buys the packs and then the entry, if the player agrees.</summary>
    public async Task<PurchaseManager.PurchaseResult> ShowInsufficientFundsPopup(
        PurchaseManager purchaseManager,
        StoreInventoryInstance orig,
        StoreInventoryInstance[] newItems,
        PurchaseManager.PurchaseResult failedResult,
        CurrencyGroup currency
    )
    {
        const PurchaseManager.PurchaseType type = PurchaseManager.PurchaseType.Purchase;
        if (newItems is [] || !await OfferPacks(new(newItems, orig.item, type, currency)))
        {
            return failedResult;
        }

        return await BuyPacks(purchaseManager, newItems, orig.ItemName)
            ?? await purchaseManager.PurchaseOnClick(orig.item, showPurchaseSuccess: true);
    }

    /// <summary>Buys the packs, if the player agrees. What they are for is the caller's to buy.</summary>
    public async Task<bool> ShowInsufficientFundsPopup(
        PurchaseManager purchaseManager,
        PurchaseManager.PurchaseType purchaseType,
        InventoryInstance orig,
        StoreInventoryInstance[] newItems,
        CurrencyGroup currency
    ) =>
        newItems is not []
        && await OfferPacks(new(newItems, orig, purchaseType, currency))
        && await BuyPacks(purchaseManager, newItems, orig.Config.Id.Value!) is null;

    /// <summary>On top, since an offer may be what asks.</summary>
    private async Task<bool> Confirm(AsyncPurchaseConfirmationPopup.Input input) =>
        await asyncPopupManager.AddToTopOfQueue<
            AsyncPurchaseConfirmationPopup,
            AsyncPurchaseConfirmationPopup.Input,
            int
        >(input)
            is { HasOutput: true, Output: >= 0 };

    private async Task<bool> OfferPacks(AsyncInsufficientPurchaseConfirmationPopup.Input input) =>
        await asyncPopupManager.AddToTopOfQueue<
            AsyncInsufficientPurchaseConfirmationPopup,
            AsyncInsufficientPurchaseConfirmationPopup.Input,
            int
        >(input)
            is { HasOutput: true, Output: >= 0 };

    /// <returns>The first failure, or null.</returns>
    private async Task<PurchaseManager.PurchaseResult?> BuyPacks(
        PurchaseManager purchaseManager,
        StoreInventoryInstance[] packs,
        string wanted
    )
    {
        foreach (var (index, pack) in packs.Index())
        {
            var result = await purchaseManager.PurchaseOnClick(pack.item, showPurchaseSuccess: false);
            if (!result.success)
            {
                logger.LogError(
                    "ShowInsufficientFundsPopup failed to purchase {0} {1} {2}",
                    wanted,
                    index,
                    result.errorMessage
                );
                return result;
            }

            await Frame.DelayUnscaled(PauseAfterPack);
        }

        return null;
    }
}
