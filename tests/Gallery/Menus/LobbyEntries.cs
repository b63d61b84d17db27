using Content.Characters;
using Content.Levels;
using Content.Looks;
using Engine.Animation;
using Engine.Async;
using Engine.Injection;
using Engine.Rendering;
using Engine.Scenes;
using RadazUvodarIderezi.Scripts.Content;
using RadazUvodarIderezi.Scripts.Social;
using RadazUvodarIderezi.Scripts.UI;

namespace Gallery.Menus;

internal static class LobbyEntries
{
    [GalleryEntry(At = 3)]
    public static async Task MenuCrew(Stage stage)
    {
        var bank = Bank.Level.Value.Instantiate();
        var view = bank.Find("Views")!.Find("Menu")!;
        view.Add(new VirtualCamera { FieldOfView = 42 });
        foreach (var (heister, place) in Crew.All.Zip(bank.Find("Crew")!.Children.ToArray()))
        {
            heister.Value.Instantiate(null, place.Transform.Pose).Require<Animator>().Play("MenuPose");
        }

        Join(await stage.OpenMenus("MainMenu"));
    }

    [GalleryEntry(At = 3)]
    public static async Task MenuContracts(Stage stage)
    {
        var menus = await stage.OpenMenus("MapMission");
        Join(menus);
        await Frame.DelayUnscaled(TimeSpan.FromSeconds(0.5));
        menus.Resolve<MatchmakingQueueCatalogue>().TryGetMatchmakingQueue("MarketrowHeist", out var queue);
        menus.Resolve<GlobalModel>().ViewedMatchmakingQueue.Value = queue;
    }

    private static void Join(Scope menus)
    {
        var party = menus.Resolve<PartyFacade>();
        party.InitializeLocalPlayer(menus.Resolve<GlobalModel>().LocalPlayerProfileModel.Value!);
        party.SetLocalPlayerIsDownloaded(true);
    }
}
