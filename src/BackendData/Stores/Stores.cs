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
                ("BoilerSuit", CA, 45000),
                ("QuietChoir", CA, 55000),
                ("LinenAuditor", CA, 60000),
                ("HollowMoon", GO, MaskPrice),
                ("InkHeron", GO, MaskPrice),
                .. Offers.Sets.SelectMany(set => new[] { (set.Mask, GO, MaskPrice), (set.Suit, GO, SuitPrice) }),
                // From here on for players whose gear is at its last levels: hours of work each, and never more than ten.
                ("BearerBond", CA, 250000),
                ("Chairman", CA, 350000),
                ("YellowRaincoat", CA, 500000),
                ("VelvetUsher", CA, 550000),
                ("LivingSeam", CA, 600000),
                ("VaultDoor", CA, 650000),
                ("RoyalBox", CA, 700000),
                .. Looks.MarbleMasks.Select(mask => (mask, CA, 750000u)),
                ("BullionTails", CA, 800000),
                ("Emerald", CA, 800000),
                ("MirrorBall", CA, 800000),
                ("HighRoller", CA, 800000),
                .. Looks.JadeMasks.Select(mask => (mask, CA, 800000u)),
                ("Jackpot", CA, 850000),
                ("Admiral", CA, 850000),
                ("RoseWindow", CA, 850000),
                ("Ringmaster", CA, 850000),
                ("CutDiamond", CA, 850000),
                ("Peacock", CA, 850000),
                .. Looks.GoldenMasks.Select(mask => (mask, CA, 850000u)),
                ("Neon", CA, 900000),
                ("Quicksilver", CA, 900000),
                ("Coronation", CA, 900000),
                ("SunKing", CA, 900000),
                ("SolidGold", CA, 1000000),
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

    /// <summary>What a safe pays for a copy that its owner's gear can no longer use.</summary>
    public static int SparePrice(InventoryRarity rarity) => (int)CopyPrice(rarity) / 5;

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
