using Content.Baking;
using Engine.Mathematics;
using Engine.Scenes;
using Engine.Ui;
using RadazUvodarIderezi.Scripts.PlayFab;
using RadazUvodarIderezi.Scripts.Social;
using RadazUvodarIderezi.Scripts.UI;
using RadazUvodarIderezi.Scripts.UI.Kit;

namespace Content.Ui;

/// <summary>Friends, invitations and the crew's chat, over whatever screen the player is on.</summary>
[Package("MainMenus")]
internal static class FriendsDrawer
{
    private const string ViewName = "Friends";
    private const float Width = 680;
    private const int LongestName = 25;

    public static Entry<UiView> Screen { get; } = MenuGraph.Screen(ViewName, background: null, Build);

    private static void Build(UiView view)
    {
        view.SceneObject.Add<LiesOnTop>();
        var drawer = view.Body!.SceneObject.Panel("Drawer", padding: 0)
            .Padded(new Insets(Space.Margin, 36, Space.Apart, 28))
            .Spanning(Anchor.BottomLeft, Anchor.TopLeft, new Insets(0, 0, -Width, 0));
        var sheet = drawer.Require<Image>();
        (sheet.Sprite, sheet.Color) = (null, UiColors.Night.WithAlpha(0.97f));
        var head = drawer.Row().Named("Head").Tall(64);
        head.Label("FRIENDS", TextStyle.Heading).Grow();
        head.IconButton(Icons.Close).SceneObject.Add(new ToggleViewByName { _viewName = ViewName });
        AddFriend(drawer);

        var lists = drawer.ScrollList(Space.Near).GrowTall(3).Items;
        List<ReceivedPartyInvitesPresenter, PartyInviteMessageModel, ReceivedPartyInvitePresenter>(
                lists,
                PlayerRows.PartyInvite.Value
            )
            .Add<ReceivedPartyInvitesBinder>();
        List<ReceivedFriendInviteCollectionPresenter, PlayerProfileModel, ReceivedFriendInvitePresenter>(
                lists,
                PlayerRows.FriendInvite.Value
            )
            .Add<ReceivedFriendInvitesCollectionBinder>();
        List<FriendsCollectionPresenter, PlayerProfileModel, FriendPresenter>(lists, PlayerRows.Friend.Value)
            .Add<FriendsBinder>();
        List<SentFriendInviteCollectionPresenter, PlayerProfileModel, SentFriendInvitePresenter>(
                lists,
                PlayerRows.SentFriendInvite.Value
            )
            .Add<SentFriendInvitesCollectionBinder>();

        drawer.Section("PARTY_CHAT");
        drawer.ChatPanel().GrowTall(2).Add<PartyChatChannelBinder>();
    }

    private static void AddFriend(SceneObject drawer)
    {
        var row = drawer.Row(Space.Tight).Named("AddFriend");
        var input = row.InputField("ADD_FRIEND_PLACEHOLDER", LongestName);
        var button = row.IconButton(Icons.AddPerson);
        row.Add(
            new TesselCrewAddFriend
            {
                _input = input,
                _button = button,
                _resultText = drawer.Words("", TextStyle.Small),
            }
        );
    }

    private static SceneObject List<TList, TModel, TRow>(SceneObject parent, TRow row)
        where TList : CollectionPresenter<TModel, TRow>, new()
        where TModel : notnull
        where TRow : Component
    {
        var column = parent.Column(Space.Tight).Named(typeof(TList).Name);
        column.Add(new TList { _subPresenterTemplate = row, _subPresenterParent = column.Transform });
        return column;
    }
}
