/*
 * Builds the drawer that slides over another screen with friends, invitations and party chat. From
 * top to bottom it has a head, the field to add a friend, party news, a scrolling list of people
 * and the chat. The lists come from PlayerRows.People with a row template, and a binder added to
 * the same object connects each list to its data. The chat gives way to a line of text when the
 * player has no party.
 */
using Content.Baking;
using Engine.Input;
using Engine.Scenes;
using Engine.Ui;
using RadazUvodarIderezi.Scripts.Core;
using RadazUvodarIderezi.Scripts.PlayFab;
using RadazUvodarIderezi.Scripts.Social;
using RadazUvodarIderezi.Scripts.UI;
using RadazUvodarIderezi.Scripts.UI.Kit;

namespace Content.Ui;

/// <summary>Friends, invitations and the crew's chat, over whatever screen the player is on.</summary>
[Package("MainMenus")]
internal static class FriendsDrawer
{
    /// <summary>
    /// Names the screen and is also what the close button toggles, so the two can't drift apart.
    /// </summary>
    public const string ViewName = "Friends";
    private const float Width = 680;
    private const int LongestName = 25;

    public static Entry<UiView> Screen { get; } = MenuGraph.Screen(ViewName, background: null, Build);

    private static void Build(UiView view)
    {
        view.SceneObject.Add<LiesOnTop>();
        view.SceneObject.Add<Modal>();
        view.SceneObject.Add<ClosesOnBack>();
        // Added before the drawer, so it lies behind it and dims the screen below.
        view.Body!.SceneObject.Plate("Shade", null, UiColors.Night.WithAlpha(0.45f)).Covering();
        // Both anchors are on the left edge, so the width comes from the insets alone: a right
        // inset of -680 puts the right side 680 to the right of that edge. The height follows the
        // screen from bottom to top.
        var drawer = view.Body!.SceneObject.Panel("Drawer", padding: 0)
            .Padded(new Insets(Space.Margin, 36, Space.Apart, 28))
            .Spanning(Anchor.BottomLeft, Anchor.TopLeft, new Insets(0, 0, -Width, 0));
        // Reuses the Image that Panel has put on the drawer and swaps its sprite for a plain,
        // nearly opaque colour.
        var sheet = drawer.Require<Image>();
        (sheet.Sprite, sheet.Color) = (null, UiColors.Night.WithAlpha(0.97f));
        var head = drawer.Row().Named("Head").Tall(64);
        head.Label("FRIENDS", TextStyle.Heading).Grow();
        // Toggling is enough to close, since the button can only be pressed while the view is
        // open.
        head.IconButton(Icons.Close)
            .OnKey(Key.C, GamepadButton.Back)
            .SceneObject.Add(new ToggleViewByName { _viewName = ViewName });
        AddFriend(drawer);

        // Stands outside the scrolling list, so that news stays in sight however far the list is
        // scrolled.
        drawer
            .People<PartyNewsListPresenter, PartyNews, PartyNewsPresenter>(PlayerRows.PartyNews.Value)
            .Add<PartyNewsBinder>();
        // Shares the spare height with the chat at 3 to 2: of 500 spare units, the lists get 300
        // and the chat 200.
        var lists = drawer.ScrollList(Space.Near).GrowTall(3).Items;
        lists
            .People<ReceivedPartyInvitesPresenter, PartyInviteMessageModel, ReceivedPartyInvitePresenter>(
                PlayerRows.PartyInvite.Value
            )
            .Add<ReceivedPartyInvitesBinder>();
        lists
            .People<ReceivedFriendInviteCollectionPresenter, PlayerProfileModel, ReceivedFriendInvitePresenter>(
                PlayerRows.FriendInvite.Value
            )
            .Add<ReceivedFriendInvitesCollectionBinder>();
        // A list of lists: an entry is a group keyed by a bool, and its row, FriendGroup, holds a
        // list of friends. FriendsPresenter needs the FriendGroupsPresenter that People has just
        // added to this object, so it has to come after that call.
        var friends = lists.People<
            FriendGroupsPresenter,
            ReactiveCollectionGroup<bool, PlayerProfileModel>,
            FriendGroupPresenter
        >(PlayerRows.FriendGroup.Value);
        friends.Add(new FriendsPresenter { _groups = friends.Require<FriendGroupsPresenter>() });
        friends.Add<FriendsBinder>();
        lists
            .People<SentPartyInvitesPresenter, PartyInviteMessageModel, SentPartyInvitePresenter>(
                PlayerRows.SentPartyInvite.Value
            )
            .Add<SentPartyInvitesBinder>();
        lists
            .People<SentFriendInviteCollectionPresenter, PlayerProfileModel, SentFriendInvitePresenter>(
                PlayerRows.SentFriendInvite.Value
            )
            .Add<SentFriendInvitesCollectionBinder>();
        Nobody(lists);
        lists
            .Label("FRIENDS_NETWORK", TextStyle.Small with { Wraps = true, Color = UiColors.Muted })
            .SceneObject.Add<NetworkHint>();

        drawer.Section("PARTY_CHAT");
        // The panel and the text that replaces it have the same share of 2, so the lists above
        // keep their height when one gives way to the other.
        var together = drawer.ChatPanel().GrowTall(2);
        together.Add<PartyChatChannelBinder>();
        var alone = drawer.Label("PARTY_CHAT_ALONE", TextStyle.Small).GrowTall(2).SceneObject;
        alone.Add(new BoolActivateSceneObjectPresenter { _trueParent = together, _falseParent = alone });
        alone.Add<InPartyNetworkBinder>();
    }

    private static void Nobody(SceneObject lists)
    {
        // Offers a button to add a friend where the lists would be empty. NobodyHint sits on the
        // column that holds the text and the button.
        var column = lists.Column(Space.Near).Named("Nobody").Padded(new Insets(0, Space.Near));
        column.Label("FRIENDS_NOBODY", TextStyle.Body with { Wraps = true, Color = UiColors.Muted });
        var add = column.Button("ADD_FRIEND", Icons.AddPerson);
        add.SceneObject.Add(new AddFriendButton { _button = add });
        column.Add<NobodyHint>();
    }

    private static void AddFriend(SceneObject drawer)
    {
        var row = drawer.Row(Space.Tight).Named("AddFriend");
        var input = row.InputField("ADD_FRIEND_PLACEHOLDER", LongestName);
        var button = row.IconButton(Icons.AddPerson);
        // The result text is added to the drawer, not to the row, and so appears as a line of its
        // own beneath the field and the button.
        row.Add(
            new TesselCrewAddFriend
            {
                _input = input,
                _button = button,
                _resultText = drawer.Words("", TextStyle.Small),
            }
        );
    }
}
