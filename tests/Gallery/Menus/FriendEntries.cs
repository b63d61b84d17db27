using Engine.Async;
using Engine.Injection;
using RadazUvodarIderezi.Scripts.App;
using RadazUvodarIderezi.Scripts.PlayFab;
using RadazUvodarIderezi.Scripts.Social;
using RadazUvodarIderezi.Scripts.UI;
using Support;

namespace Gallery.Menus;

internal static class FriendEntries
{
    private const string Party = "party_00000000-0000-4000-8000-000000000001";

    private static readonly string[] Portraits = ["Portrait_Anchor", "Portrait_Kettle", "Portrait_Sparrow"],
        Frames = ["Frame_Brass", "Frame_Laurel"],
        Backgrounds = ["Background_Marble", "Background_Harbour", "Background_Kitchen"];

    /// <summary>The drawer over the gear, with friends, invitations and a chat.</summary>
    [GalleryEntry(At = 2)]
    public static async Task FriendsDrawer(Stage stage)
    {
        TestServices services = null!;
        var menus = await stage.OpenMenus("Loadout", (ours, _) => services = ours);
        var chat = menus.Resolve<ChatFacade>();
        var party = menus.Resolve<PartyModel>();
        var own = menus.Resolve<GlobalModel>().LocalPlayerProfileModel.Value!;
        menus.Resolve<PartyFacade>().InitializeLocalPlayer(own);

        var players = new List<PlayerProfileModel>();
        foreach (var name in new[] { "Mrs Marlinspike", "さくら", "夜鹰", "Tallow", "Quince", "Коростель", "김민준" })
        {
            players.Add(await Meet(menus, services, name));
        }

        var groups = menus.Resolve<GroupsManager>().GetModel();
        await Frame.Until(() => services.Host.Ready.IsCompleted);
        players[0].UpdateChatOnlineStatus(OnlineStatus.InMainMenu);
        players[1].UpdateChatOnlineStatus(OnlineStatus.InMainMenu);
        players[2].UpdateChatOnlineStatus(OnlineStatus.InMatch);
        players.Take(5).ToList().ForEach(groups.Friends.Add);
        groups.ReceivedFriendInvites.Add(players[6]);
        party.SentPartyInvites.Add(new(Party, InviteType.Invite, players[1], own, services.Now, true));
        party.ReceivedPartyInvites.Add(new(Party, InviteType.Invite, own, players[5], services.Now, false));

        party.IsInParty.Value = true;
        var channel = party.PartyChatChannel.Value = chat.GetChannelModel(Party);
        Say(players[0], "two minutes, changing my mask");
        Say(own, "take the drill, I take the keys 👍🔑");
        Say(
            players[0],
            "What is <b>that</b> supposed to mean? I carried the drill last time, and the time before that."
        );

        var drawer = menus.Instantiate(
            Content.Ui.FriendsDrawer.Screen.Value,
            menus.Resolve<UiGraphRoot>().UIViewsParent.SceneObject
        );
        drawer.Show();

        void Say(PlayerProfileModel who, string words) =>
            channel.AddChatMessage(new TextMessageModel(words, null, who, services.Now, who == own));
    }

    /// <summary>Somebody else who has signed in there.</summary>
    public static async Task<PlayerProfileModel> Meet(Scope menus, TestServices services, string name)
    {
        string Pick(string[] pieces) => pieces[name.Length % pieces.Length];
        var player = services.SignIn();
        player.Inside(call =>
        {
            call.Player.Objects.Set(
                "ProfileData",
                $$"""{"Name":"{{name}}","Level":7,"Portrait":"{{Pick(Portraits)}}","Frame":"{{Pick(Frames)}}","Background":"{{Pick(Backgrounds)}}"}"""
            );
            return 0;
        });
        var key = new TitlePlayerAccountId(player.EntityId).ToEntityKey();
        return (await menus.Resolve<PlayFabProfileFacade>().GetPlayFabProfileModel(key.ToProfileEntityKey()))!;
    }
}
