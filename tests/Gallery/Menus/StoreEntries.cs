using BackendData;
using Engine.Async;
using Engine.Ui;
using RadazUvodarIderezi.Scripts.Adverts;
using RadazUvodarIderezi.Scripts.Purchases;
using RadazUvodarIderezi.Scripts.UI;
using RadazUvodarIderezi.Scripts.UI.HUD;
using RadazUvodarIderezi.Shared.Inventory;
using RadazUvodarIderezi.Shared.Utils;
using Support;

namespace Gallery.Menus;

internal static class StoreEntries
{
    [GalleryEntry]
    public static IEnumerable<Entry> StorePages() =>
        from store in new[] { "SpecialOfferStore", "DailyDealStore", "SafeStore", "GoldStore", "PromotionalStore" }
        select new Entry($"Store{store}", stage => Open(stage, store, Prepare)) { At = 5 };

    [GalleryEntry]
    public static IEnumerable<Entry> StoreDetails() =>
        from item in new[] { "FirstFrost", "Drover", "GoldSafe", "HollowMoon" }
        select new Entry($"StoreDetail{item}", stage => Detail(stage, item, Prepare)) { At = 5 };

    /// <summary>What is left to buy when all gear is at its last level.</summary>
    [GalleryEntry]
    public static IEnumerable<Entry> StoreForVeterans() =>
        [
            new("StoreForVeterans", stage => Open(stage, "DailyDealStore", Master)) { At = 5 },
            new("StoreDetailForVeterans", stage => Detail(stage, "Drover", Master)) { At = 5 },
            new("StoreSafeForVeterans", stage => Detail(stage, "GoldSafe", Master)) { At = 5 },
        ];

    [GalleryEntry]
    public static IEnumerable<Entry> StorePopups() =>
        [
            new(
                "StoreConfirmation",
                stage => Ask(stage, (popups, offer) => popups.ShowPurchaseConfirmationPopup(offer))
            )
            {
                At = 3,
            },
            new("StoreSpecialOffer", stage => Ask(stage, (popups, offer) => popups.ShowSpecialOfferPopup(offer)))
            {
                At = 3,
            },
        ];

    [GalleryEntry(At = 5)]
    public static async Task StoreAdvert(Stage stage)
    {
        var menus = await stage.OpenMenus("Store", Prepare);
        menus.Resolve<AdManager>().TryToShowRewardVideo(waitForReady: true, PlacementType.FreeCash).Forget();
    }

    [GalleryEntry(At = 3)]
    public static async Task StoreShortOfGold(Stage stage)
    {
        var purchases = (await stage.OpenMenus("Store", Prepare)).Resolve<PurchaseManager>();
        var mask = purchases.Stores.GetStoreModel("PromotionalStore").ItemsInStore[0].item;
        purchases.CanAttemptPurchase(PurchaseManager.PurchaseType.Purchase, mask, new(CurrencyCode.GO, 400)).Forget();
    }

    private static async Task Ask(Stage stage, Func<AsyncPopupUtils, StoreInventoryInstance, Task> show)
    {
        var menus = await stage.OpenMenus("Store", Prepare);
        var offers = menus.Resolve<PurchaseManager>().GetSpecialOfferStoreModel()!.ItemsInStore;
        show(menus.Resolve<AsyncPopupUtils>(), offers.First(offer => offer.ItemName == "FirstFrost")).Forget();
    }

    private static async Task Open(Stage stage, string store, Action<TestServices, string> prepare)
    {
        var menus = await stage.OpenMenus("Store", prepare);
        var purchases = menus.Resolve<PurchaseManager>();
        purchases.ViewedStore.Value = purchases.Stores.GetStoreModel(store);
    }

    private static async Task Detail(Stage stage, string item, Action<TestServices, string> prepare)
    {
        var menus = await stage.OpenMenus("BundleDetail", prepare);
        var purchases = menus.Resolve<PurchaseManager>();
        purchases.SetSelectedItem(
            purchases.Stores.Stores.SelectMany(store => store.ItemsInStore).First(entry => entry.ItemName == item)
        );
        await Frame.Until(() => stage.Application.Views.Find("BundleDetail") is { IsVisible: true });
        var screen = stage.Application.Views.Find("BundleDetail")!.SceneObject;
        await Frame.Until(() => screen.GetInChildren<BundleInventoryConfigPresenter>() is not null);
    }

    /// <summary>Somebody with some savings, though too little gold for a mask, who has a part of the winter's set.</summary>
    private static void Prepare(TestServices services, string player) =>
        services.Inside(
            player,
            call =>
            {
                call.Player.Balances.Add("GO", 200);
                call.Player.Balances.Add("CA", 184_500);
                call.Player.Items.Put(
                    new()
                    {
                        ItemId = "Frostbite",
                        ItemInstanceId = "1",
                        ItemClass = typeof(MaskInventoryConfig).FullName!,
                    }
                );
                return 0;
            }
        );

    /// <summary>Brings all gear to its last level.</summary>
    internal static void Master(TestServices services, string player)
    {
        services.Grant(player, [("CA", 2_400_000), .. Gear.All.Select(item => (item.Id.Value!, 1))]);
        services.Inside(
            player,
            call =>
            {
                foreach (var item in Gear.All.SelectMany(item => call.Player.Items.AllOf(item.Id.Value!)))
                {
                    item.CustomData ??= [];
                    item.CustomData["Upgradable"] = $$"""{"Level":{{Upgrades.MaxLevel}}}""";
                    call.Player.Items.Put(item);
                }

                return 0;
            }
        );
    }
}
