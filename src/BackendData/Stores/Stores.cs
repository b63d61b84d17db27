using static RadazUvodarIderezi.Shared.Utils.CurrencyCode;
using static RadazUvodarIderezi.Shared.Utils.PlayFabStoreConfig;

namespace BackendData;

/// <summary>
/// Cash is earned and buys gear; gold buys looks; money buys gold, at one cent each. Cash is not for sale, so that no road
/// leads from money to a firearm.
/// </summary>
public static class Stores
{
    private const uint MaskPrice = 220;
    private const uint SuitPrice = 260;

    /// <summary>A tenth less than its parts, which are in the wardrobe all year.</summary>
    private const uint SetPrice = 430;

    public static IReadOnlyDictionary<string, List<StoreItem>> All { get; } =
        new Dictionary<string, List<StoreItem>>
        {
            [StoreName_SpecialOffers] = Shelf([
                (Offers.WelcomeKit, CA, 1800),
                .. Offers.Sets.Select(set => (set.Id, GO, SetPrice)),
            ]),
            [StoreName_DailyDeals] = Shelf([.. Gear.All.Select(item => (item.Id.Value!, CA, CopyPrice(item.Rarity)))]),
            [StoreName_SafeStore] = Shelf([
                ("BronzeSafe", CA, 11000),
                ("SilverSafe", CA, 25000),
                ("GoldSafe", CA, 52000),
            ]),
            [StoreName_GoldStore] = Shelf([.. Offers.GoldPacks.Select(pack => (pack.Id, RM, pack.Gold))]),
            [StoreName_CashStore] = [],
            [StoreName_PromotionalStore] = Shelf([
                ("ChalkFace", CA, 30000),
                ("TicketClerk", CA, 40000),
                ("QuietChoir", CA, 55000),
                ("HollowMoon", GO, MaskPrice),
                ("InkHeron", GO, MaskPrice),
                ("LivingSeam", GO, 380),
                ("BoilerSuit", CA, 45000),
                ("LinenAuditor", CA, 60000),
                ("BearerBond", CA, 200000),
                ("Chairman", CA, 250000),
                ("VaultDoor", CA, 300000),
                ("RoyalBox", CA, 350000),
                ("BullionTails", CA, 400000),
                ("VelvetUsher", GO, SuitPrice),
                ("YellowRaincoat", GO, SuitPrice),
                .. Offers.Sets.SelectMany(set => new[] { (set.Mask, GO, MaskPrice), (set.Suit, GO, SuitPrice) }),
            ]),
        };

    /// <summary>Every copy has a price at the counter, so that chance is never the only way to it.</summary>
    public static uint CopyPrice(InventoryRarity rarity) =>
        rarity switch
        {
            InventoryRarity.Common => 1500,
            InventoryRarity.Rare => 6000,
            _ => 15000,
        };

    private static List<StoreItem> Shelf((string Id, CurrencyCode Currency, uint Price)[] items) =>
        [
            .. items.Select(
                (item, index) =>
                    new StoreItem
                    {
                        ItemId = item.Id,
                        DisplayPosition = (uint)(items.Length - index),
                        VirtualCurrencyPrices = new() { [item.Currency.ToString()] = item.Price },
                    }
            ),
        ];
}
