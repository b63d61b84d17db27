using RadazUvodarIderezi.Scripts.PlayFab;
using RadazUvodarIderezi.Scripts.Purchases;
using RadazUvodarIderezi.Scripts.UI.HUD;
using RadazUvodarIderezi.Shared.Inventory;
using RadazUvodarIderezi.Shared.Utils;

namespace RadazUvodarIderezi.Scripts.UI;

/// <summary>The offers that are open now, and which of them shows itself to the player.</summary>
public sealed class SpecialOfferFacade(
    PurchaseManager purchaseManager,
    AsyncPopupUtils asyncPopupUtils,
    GlobalModel globalModel,
    PlayFabTimeFacade time
)
{
    /// <summary>Whoever has just arrived wants to play, and has nothing to spend.</summary>
    private const int FirstLevel = 3;

    /// <summary>From here on a kit for newcomers is an odd gift. The store still has it.</summary>
    private const int LastLevelOfNewcomers = 10;

    private const int DefaultDisplayCooldown = 180;

    private int Level => globalModel.LocalPlayerProfileModel.Value?.ProfileData.Level.Value ?? 0;

    /// <summary>By their priority, without what the player has already or is past.</summary>
    public IEnumerable<StoreInventoryInstance> GetSpecialOffers() =>
        from offer in purchaseManager.GetSpecialOfferStoreModel()?.ItemsInStore.AsEnumerable() ?? []
        where offer.Enabled.Value && IsForNow(offer) && !purchaseManager.IsOwned(offer.item.Config)
        orderby DetailOf(offer)?.Priority ?? int.MaxValue, offer.ItemName
        select offer;

    /// <summary>Shows the first offer that has kept quiet for as long as it should; one that the player can pay goes before.</summary>
    /// <returns>False if none is due.</returns>
    public async Task<bool> TryShowPopup()
    {
        var viewed = globalModel.ViewedItemsState;
        var now = time.CurrentTime.Value;
        if (
            Level < FirstLevel
            || GetSpecialOffers()
                .Where(offer => now - viewed.LastViewed(offer.ItemName) >= CooldownOf(offer))
                .OrderBy(offer => CanPay(offer) ? 0 : 1)
                .FirstOrDefault()
                is not { } due
        )
        {
            return false;
        }

        await asyncPopupUtils.ShowSpecialOfferPopup(due);
        viewed.SetLastViewed(due.ItemName, time.CurrentTime.Value);
        return true;
    }

    private bool IsForNow(StoreInventoryInstance offer) =>
        offer.item.Config is not BundleInventoryConfig { Category: BundleCategory.NewUser }
        || Level <= LastLevelOfNewcomers;

    private bool CanPay(StoreInventoryInstance offer) =>
        purchaseManager.TryGetPrice(offer.item, out var price)
        && (price.type == CurrencyCode.RM || purchaseManager.HasEnoughCurrency(price));

    private static TimeSpan CooldownOf(StoreInventoryInstance offer) =>
        TimeSpan.FromMinutes(DetailOf(offer)?.DisplayCooldown ?? DefaultDisplayCooldown);

    private static SpecialOfferDetail? DetailOf(StoreInventoryInstance offer) =>
        (offer.item.Config as BundleInventoryConfig)?.SpecialOffer;
}
