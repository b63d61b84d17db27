using Content.Showcase;
using Engine.Async;
using Engine.Injection;
using Engine.Ui;
using RadazUvodarIderezi.Scripts.App;
using RadazUvodarIderezi.Scripts.Content;
using RadazUvodarIderezi.Scripts.PlayFab;
using RadazUvodarIderezi.Scripts.Progression;
using RadazUvodarIderezi.Scripts.UI;
using RadazUvodarIderezi.Scripts.UI.HUD;
using RadazUvodarIderezi.Shared.Inventory;
using Support;

namespace Gallery.Menus;

/// <summary>What a player has earned, on an account that has just come home from a few matches.</summary>
internal static class ProgressEntries
{
    [GalleryEntry]
    public static IEnumerable<Entry> Progress() =>
        from page in new[]
        {
            ("Season", "TesselPassRewards"),
            ("Reputation", "XpProgressionTrack"),
            ("SideJobs", "SideJobs"),
        }
        select new Entry($"Progress{page.Item1}", stage => stage.OpenMenus(page.Item2, Earn, "XpProgressionReward"))
        {
            At = 6,
        };

    [GalleryEntry(At = 40)]
    public static Task ProgressSeasonComplete(Stage stage) =>
        stage.OpenMenus(
            "TesselPassRewards",
            (services, player) =>
                services.Grant(player, ("CP", BackendData.Tracks.Pass.Levels.Sum(level => level.XpThreshold)))
        );

    /// <summary>Turns the pay of the last matches into levels, and then claims what they bring.</summary>
    [GalleryEntry(At = 4)]
    public static async Task ProgressClaiming(Stage stage)
    {
        var menus = await stage.OpenMenus("MainMenu", Earn, "XpProgressionReward");
        LobbyEntries.Join(menus);
        var crew = menus.Resolve<UiGraphRoot>().GetUIView("MainMenu").SceneObject;
        await Frame.Until(() =>
            crew.GetInChildren<AsyncClaimUnclaimedRewardsButton>() is not null && !FullScreenBlocker.IsEnabled
        );
        crew.GetInChildren<AsyncClaimUnclaimedRewardsButton>()!.SceneObject.Require<Button>().Click();
    }

    [GalleryEntry(At = 5)]
    public static Task ProgressSafes(Stage stage) => stage.OpenMenus("SafeInfo", Earn);

    [GalleryEntry(At = 5)]
    public static async Task ProgressSafeSkipping(Stage stage)
    {
        var menus = await stage.OpenMenus("SafeInfo", Earn);
        await Drill(menus, "PvE_WestEnd_Easy");
    }

    /// <summary>The crew's screen, whose bar says how long the drill still takes.</summary>
    [GalleryEntry(At = 6)]
    public static async Task ProgressSafeDrilling(Stage stage)
    {
        var menus = await stage.OpenMenus("MainMenu", Earn);
        LobbyEntries.Join(menus);
        menus.Instantiate(Tour.Scene.Value);
        await Drill(menus, "PvE_Downtown_Hard");
    }

    [GalleryEntry(At = 4)]
    public static Task ProgressSafeOpening(Stage stage) => OpenGoldSafe(stage, Earn);

    /// <summary>For somebody whose gear needs no more copies.</summary>
    [GalleryEntry(At = 8)]
    public static Task ProgressSafeForVeterans(Stage stage) =>
        OpenGoldSafe(
            stage,
            (services, player) =>
            {
                StoreEntries.Master(services, player);
                Earn(services, player);
            }
        );

    /// <summary>All cards but the rarest are back in their row.</summary>
    [GalleryEntry(At = 11)]
    public static async Task ProgressSafeOpened(Stage stage)
    {
        var menus = await OpenGoldSafe(stage, Earn);
        var next = menus.Resolve<UiGraphRoot>().GetUIView("SafeOpen").SceneObject.Get<SafeOpenUIManager>()!._nextButton;
        await Frame.Until(() => next.SceneObject.IsActive);
        while (next.SceneObject.IsActive)
        {
            await Frame.Delay(TimeSpan.FromSeconds(1.3f));
            next.Button.Click();
        }
    }

    private static async Task<Scope> OpenGoldSafe(Stage stage, Action<TestServices, string> prepare)
    {
        var menus = await stage.OpenMenus("SafeInfo", prepare, "SafeOpen");
        var safe = menus.Resolve<SafeCatalogue>().AllInstances.First(item => item.Config.Id == "GoldSafe");
        menus.Resolve<GlobalModel>().EnqueueSafeToOpen(safe.ItemInstance.ItemInstanceId!);
        menus.Resolve<UiGraphRoot>().SafeGoToNode("SafeOpen");
        return menus;
    }

    [GalleryEntry]
    public static IEnumerable<Entry> ProgressPopups() =>
        [
            new("ProgressPassBenefits", stage => Show(stage, (popups, _) => popups.ShowTesselPassBenefitsPopup()))
            {
                At = 4,
            },
            new(
                "ProgressPassIntroduction",
                stage => Show(stage, (popups, pass) => popups.ShowProgressionTrackPopup(pass))
            )
            {
                At = 4,
            },
            new("ProgressNextLevel", stage => Show(stage, (popups, pass) => popups.ShowPurchaseConfirmationPopup(pass)))
            {
                At = 4,
            },
        ];

    private static async Task Show(Stage stage, Func<AsyncPopupUtils, ProgressionTrackComponent, Task> show)
    {
        var menus = await stage.OpenMenus("TesselPassRewards", Earn);
        var pass = menus
            .Resolve<ProgressionTrackFacade>()
            .GetProgressionTrack(InventoryConfigConstants.TesselPassProgressionTrackId);
        show(menus.Resolve<AsyncPopupUtils>(), pass).Forget();
    }

    private static Task Drill(Scope menus, string safe) =>
        menus
            .Resolve<PlayFabInventoryFacade>()
            .DrillSafe(
                new()
                {
                    InstanceId = menus
                        .Resolve<SafeCatalogue>()
                        .AllInstances.First(item => item.Config.Id == safe)
                        .ItemInstance.ItemInstanceId,
                }
            );

    private static void Earn(TestServices services, string player) =>
        services.Grant(
            player,
            ("XP", 5200),
            ("CP", 2900),
            ("GO", 300),
            ("PvE_WestEnd_Easy", 1),
            ("PvE_Downtown_Hard", 1),
            ("PvE_WestEnd_Normal", 1),
            ("PvPSafe", 3),
            ("GoldSafe", 1)
        );
}
