using Microsoft.Extensions.Logging;
using RadazUvodarIderezi.Scripts.Purchases;
using RadazUvodarIderezi.Shared.Inventory;

namespace RadazUvodarIderezi.Scripts.UI;

/// <summary>Keeps a button's price true: a set gets cheaper with each part of it that the player comes to own.</summary>
internal static class StorePrices
{
    public static IDisposable FollowPrice(
        this PurchaseButton button,
        InventoryInstance item,
        PurchaseManager purchases,
        ILogger logger
    ) =>
        purchases.Prices.Subscribe(_ =>
        {
            if (purchases.TryGetPrice(item, out var price))
            {
                button.GetModel().CurrencyGroup.Value = price;
            }
            else
            {
                logger.LogError("{0} has no price, cannot bind PurchaseButton", item.Config.Id.Value);
            }
        });
}
