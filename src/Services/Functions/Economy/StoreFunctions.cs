using RadazUvodarIderezi.Shared.DataTransferObjects;
using RadazUvodarIderezi.Shared.Inventory;
using RadazUvodarIderezi.Shared.Utils;

namespace Services.Functions;

/// <summary>Buying, and the rewards of adverts.</summary>
public static class StoreFunctions
{
    /// <summary>For each placement. Nothing proves that an advert was watched, so this is all that bounds its rewards.</summary>
    public const int AdvertsPerDay = IronSourcePlacementConfig.RewardsPerDay;

    public static PurchaseVirtualItemResult PurchaseVirtualItem(
        this PlayerEconomy player,
        PurchaseVirtualItemRequest request
    )
    {
        var store =
            player.Rules.FindStore(request.StoreId)
            ?? throw new Refusal(PlayFabErrorCode.StoreNotFound, "There is no such store.");
        var offer =
            store.FirstOrDefault(item => item.ItemId == request.ItemId)
            ?? throw new Refusal(PlayFabErrorCode.ItemNotFound, "The store does not sell this item.");
        var currency = request.VirtualCurrency ?? "";
        var price = 0u;
        Refuse.Unless(
            PlayerEconomy.IsCurrency(currency) && offer.VirtualCurrencyPrices?.TryGetValue(currency, out price) == true,
            PlayFabErrorCode.WrongVirtualCurrency,
            "The item is not sold for this currency."
        );
        var config = player.Configure(offer.ItemId);
        price = (config as BundleInventoryConfig)?.PriceOfMissing(price, player.HasAlready, PriceAlone) ?? price;
        Refuse.If(price != request.Price, PlayFabErrorCode.WrongPrice, $"The item costs {price} {currency}.");
        player.CountAgainstWindow(config);
        Refuse.If(
            config.IsOwned(player.Rules.DropTables, player.HasAlready) || player.FreeSlots(config) < 1,
            PlayFabErrorCode.InvalidRequest,
            "The player has this already, or no room for it."
        );
        player.Charge(currency, request.Price);
        player.Grant(offer.ItemId, 1);
        return new() { Success = true, InventoryUpdate = player.Commit() };

        uint? PriceAlone(string id) =>
            player
                .Rules.GetOffers()
                .Where(other => other.ItemId == id)
                .Select(other =>
                    PlayFabStoreConfig.GetPrice(other.VirtualCurrencyPrices, Enum.Parse<CurrencyCode>(currency))
                )
                .FirstOrDefault(alone => alone is not null);
    }

    /// <summary>Delivers what was bought for money. Who calls it has checked the receipt, and does so once for each.</summary>
    public static InventoryUpdate DeliverProduct(this PlayerEconomy player, string? productId)
    {
        Refuse.Unless(
            player
                .Rules.GetOffers()
                .Any(offer =>
                    offer.ItemId == productId
                    && PlayFabStoreConfig.GetPrice(offer.VirtualCurrencyPrices, CurrencyCode.RM) is not null
                ),
            PlayFabErrorCode.ItemNotFound,
            "No store sells this for money."
        );

        player.Grant(productId!, 1);
        return player.Commit();
    }

    /// <summary>A bundle is always delivered whole here, so nothing is ever owed, whatever the request says arrived.</summary>
    public static RectifyPurchaseResult RectifyPurchase(this PlayerEconomy player, RectifyPurchaseRequest request)
    {
        Refuse.Unless(
            player.Configure(request.PurchasedItemId) is BundleInventoryConfig,
            PlayFabErrorCode.InvalidParams,
            "The item is no bundle."
        );
        return new() { InventoryUpdate = InventoryUpdate.Create() };
    }

    public static GrantAdRewardResult GrantAdReward(this PlayerEconomy player, GrantAdRewardRequest request)
    {
        player.CountAdvert(request, IronSourcePlacementConfig.kPlacementName_FreeCashVideo);
        var boost = player
            .GetItems(config => config is TimedBoostInventoryConfig { Category: TimedBoostCategory.FreeCash })
            .MaxBy(item => ((TimedBoostInventoryConfig)item.Config).Multiplier);
        var terms = boost?.Config as TimedBoostInventoryConfig;
        if (terms is { ConsumedAfterUse: true })
        {
            player.Use(boost!);
        }

        var bonus = TimedBoostInventoryConfig.CalculateGrantRewardBonus(terms?.Multiplier);
        player.Credit(
            nameof(CurrencyCode.CA),
            (long)(IronSourcePlacementConfig.kPlacementAmount_FreeCashVideo * bonus)
        );
        return new() { BonusMultiplier = terms?.Multiplier, InventoryUpdate = player.Commit() };
    }

    internal static void CountAdvert(this PlayerEconomy player, GrantAdRewardRequest request, string placement)
    {
        Refuse.Unless(
            request.PlacementName == placement
                && IronSourcePlacementConfig.DoesRewardMatch(placement, request.RewardName),
            PlayFabErrorCode.InvalidParams,
            "This advert does not pay this reward."
        );
        Refuse.Unless(
            player.Ledger.TryUse(placement, player.Now.Date, AdvertsPerDay),
            PlayFabErrorCode.InvalidRequest,
            "No more adverts are rewarded today."
        );
    }

    /// <summary>Whether the player has no use for another copy.</summary>
    private static bool HasAlready(this PlayerEconomy player, string itemId) =>
        player.GetItems(itemId).FirstOrDefault()?.IsEnough(player.Rules.Upgrades) == true;

    private static void CountAgainstWindow(this PlayerEconomy player, InventoryConfig config)
    {
        if (config is not BundleInventoryConfig { Timing: [_, ..] windows })
        {
            return;
        }

        var window =
            windows.Find(window => window.StartDateTime <= player.Now && player.Now <= window.EndDateTime)
            ?? throw new Refusal(PlayFabErrorCode.InvalidRequest, "The offer is not open now.");
        Refuse.Unless(
            window.MaxNumPurchases < 1
                || player.Ledger.TryUse(config.Id.Value!, window.StartDateTime, window.MaxNumPurchases),
            PlayFabErrorCode.InvalidRequest,
            "The offer has been bought as often as it can be."
        );
    }
}
