using Content.Showcase;
using Engine.Async;
using Engine.Injection;
using RadazUvodarIderezi.Scripts.App;
using RadazUvodarIderezi.Scripts.Content;
using RadazUvodarIderezi.Scripts.Social;
using RadazUvodarIderezi.Scripts.UI;
using Support;

namespace Gallery.Menus;

internal static class LobbyEntries
{
    /// <summary>Three in the street, each in his own gear, and a place that is free.</summary>
    [GalleryEntry(At = 6)]
    public static async Task MenuCrew(Stage stage)
    {
        TestServices services = null!;
        var menus = await stage.OpenMenus("MainMenu", (ours, _) => services = ours);
        Join(menus);
        var (party, sets) = (menus.Resolve<PartyModel>(), menus.Resolve<GlobalModel>().LoadoutPresetsModel);
        party.IsInParty.Value = true;
        foreach (var (index, name) in new[] { "Коростель", "Mrs Marlinspike" }.Index())
        {
            var friend = new PartyMemberModel(await FriendEntries.Meet(menus, services, name), party);
            friend.PartyStatusModel.JoinTime.Value = services.Now.AddMinutes(index);
            friend.PartyStatusModel.LoadoutModel.Copy(sets.LoadoutModels[index + 1]);
            friend.PartyStatusModel.IsReady.Value = index == 0;
            friend.PartyStatusModel.HasEnoughCash.Value = friend.PartyStatusModel.IsDownloaded.Value = true;
            friend.PartyStatusModel.IsAway.Value = index == 1;
            party.PartyMembers.Add(friend);
        }

        menus.Instantiate(Tour.Scene.Value);
    }

    /// <summary>What is heard of invitations above any screen.</summary>
    [GalleryEntry(At = 4)]
    public static async Task MenuInvitations(Stage stage)
    {
        TestServices services = null!;
        var menus = await stage.OpenMenus("MainMenu", (ours, _) => services = ours);
        Join(menus);
        var party = menus.Resolve<PartyModel>();
        var (own, host, guest) = (
            menus.Resolve<GlobalModel>().LocalPlayerProfileModel.Value!,
            await FriendEntries.Meet(menus, services, "Osprey"),
            await FriendEntries.Meet(menus, services, "Mrs Marlinspike")
        );
        party.ReceivedPartyInvites.Add(
            new("party_00000000-0000-4000-8000-000000000001", InviteType.Invite, own, host, services.Now, false)
        );
        party.News.Add(new(guest, "PARTY_DECLINED"));
        menus.Instantiate(Tour.Scene.Value);
    }

    [GalleryEntry(At = 4)]
    public static async Task MenuServerSilent(Stage stage)
    {
        var menus = await stage.OpenMenus("MainMenu");
        Join(menus);
        menus.Instantiate(Tour.Scene.Value);
        menus.Resolve<UiGraphRoot>().SceneObject.GetAllInChildren<ServerSilenceSign>()[0].ShowAnyway();
    }

    /// <summary>Whatever the other end does.</summary>
    public static void ShowAnyway(this SilenceSign sign) => (sign.Enabled, sign._group.Alpha) = (false, 1);

    /// <summary>The whole city, before a contract is looked at.</summary>
    [GalleryEntry(At = 4)]
    public static Task MenuCity(Stage stage) => OpenCity(stage);

    [GalleryEntry(At = 6)]
    public static async Task MenuContracts(Stage stage)
    {
        var menus = await OpenCity(stage);
        await Frame.DelayUnscaled(TimeSpan.FromSeconds(0.5));
        menus.Resolve<MatchmakingQueueCatalogue>().TryGetMatchmakingQueue("MarketrowHeist", out var queue);
        menus.Resolve<GlobalModel>().ViewedMatchmakingQueue.Value = queue;
        await Frame.Until(() =>
            stage.Application.Scenes.FindFirst<MatchConfigPresenter>() is { _mapImage.Sprite: not null }
        );
    }

    private static async Task<Scope> OpenCity(Stage stage)
    {
        var menus = await stage.OpenMenus("MapMission");
        Join(menus);

        // Until the bank is there, its picture covers the city too.
        menus.Instantiate(Tour.Scene.Value);
        return menus;
    }

    /// <summary>Puts the player into a crew of his own, as the start does.</summary>
    public static void Join(Scope menus)
    {
        var party = menus.Resolve<PartyFacade>();
        party.InitializeLocalPlayer(menus.Resolve<GlobalModel>().LocalPlayerProfileModel.Value!);
        party.SetLocalPlayerIsDownloaded(true);
    }
}
