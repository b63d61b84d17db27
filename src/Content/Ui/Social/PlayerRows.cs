/*
 * Builds the row templates for other players and the lists that hold them. A Parts object lays out
 * what the rows share: portrait, name, level, optional note, buttons and progress. An entry then
 * adds its own buttons or lines and calls Finish with its presenter, which completes the template.
 * Sent and Received do this for the two directions of an invitation, and People makes the list
 * that takes a finished row.
 */
using Content.Baking;
using Engine.Injection;
using Engine.Mathematics;
using Engine.Scenes;
using Engine.Ui;
using RadazUvodarIderezi.Scripts.Localisation;
using RadazUvodarIderezi.Scripts.PlayFab;
using RadazUvodarIderezi.Scripts.Social;
using RadazUvodarIderezi.Scripts.UI;
using RadazUvodarIderezi.Scripts.UI.Kit;

namespace Content.Ui;

/// <summary>Other players in the lists of the friends' drawer: who it is, a line about him, and what can be done.</summary>
[Package("MainMenus")]
internal static class PlayerRows
{
    /// <summary>
    /// Invisible and Offline have the same text and colour, so that a friend who hides can't be
    /// told from one who is away. A status needs an entry here to get a line in Friend.
    /// </summary>
    private static readonly (OnlineStatus Status, LocalisationKey Key, Color Color)[] Statuses =
    [
        (OnlineStatus.InMainMenu, "STATUS_MENUS", UiColors.Good),
        (OnlineStatus.Unknown, "STATUS_ONLINE", UiColors.Good),
        (OnlineStatus.InParty, "STATUS_PARTY", UiColors.Accent),
        (OnlineStatus.InMatch, "STATUS_MATCH", UiColors.Accent),
        (OnlineStatus.Invisible, "STATUS_AWAY", UiColors.Faint),
        (OnlineStatus.Offline, "STATUS_AWAY", UiColors.Faint),
    ];

    public static Entry<FriendPresenter> Friend { get; } =
        new(() =>
        {
            var row = new Parts();
            // Holds one line per status, all covering the same area, of which the presenter shows
            // the one for the current status. Covering lines lend no height to their parent, hence
            // the fixed 24.
            var status = row.Words.AddRect("Status").Add(new OnlineStatusPresenter());
            status.SceneObject.Tall(24);
            foreach (var (value, key, color) in Statuses)
            {
                var line = status.SceneObject.Row(Space.Tight).Named(value.ToString()).Covering();
                line.Plate("Dot", Plates.Knob, color).Sized(9, 9);
                line.Label(key, TextStyle.Small with { Size = 18 });
                status._stateParents[value] = line;
            }

            row.Profile._onlineStatusPresenter = status;
            // Takes the place of the status while the friend is asked into the party. It has the
            // same height of 24, so the row doesn't jump.
            var asked = row.Words.Label("PARTY_ASKED", TextStyle.Small with { Size = 18 }).Tall(24).SceneObject;
            // Each button has an outer and an inner row. The outer one carries the switch and
            // stays active; the inner one, with the button, is what gets switched. On the inner
            // row, the switch would turn itself off along with the button.
            var (invite, cancel) = (row.Buttons.Row(0).Row(), row.Buttons.Row(0).Row());
            // The outer rows stay in the layout even when their buttons are hidden, and the usual
            // spacing would leave a gap beside an empty one.
            row.Buttons.Require<RowLayout>().Spacing = 0;
            return row.Finish(
                new FriendPresenter
                {
                    _profilePresenter = row.Profile,
                    _asyncPresenter = row.Progress,
                    _inviteButton = invite.IconButton(Icons.Plus),
                    _cancelInviteButton = cancel.IconButton(Icons.Close),
                    _isInvitablePresenter = invite.Parent!.Add(
                        new BoolActivateSceneObjectPresenter { _trueParent = invite }
                    ),
                    _inviteSentPresenter = cancel.Parent!.Add(
                        new BoolActivateSceneObjectPresenter { _trueParent = cancel }
                    ),
                    _isAskedPresenter = row.Words.Add(
                        new BoolActivateSceneObjectPresenter { _trueParent = asked, _falseParent = status.SceneObject }
                    ),
                }
            );
        });

    public static Entry<FriendGroupPresenter> FriendGroup { get; } =
        new(() =>
        {
            // A group isn't a player, so it does without Parts and takes the steps of Finish
            // itself: injection root, presenter and detaching.
            var group = Containers.Loose().Column(Space.Tight).Named("Friends");
            var heading = group.Section(default);
            var friends = group.People<FriendsCollectionPresenter, PlayerProfileModel, FriendPresenter>(Friend.Value);
            group.Add<SmartInjectionRoot>();
            return group
                .Add(
                    new FriendGroupPresenter
                    {
                        _heading = heading,
                        _friends = friends.Require<FriendsCollectionPresenter>(),
                    }
                )
                .Detached();
        });

    public static Entry<ReceivedPartyInvitePresenter> PartyInvite { get; } =
        new(() => Received<ReceivedPartyInvitePresenter, PartyInviteMessageModel>("PARTY_INVITES_YOU", "PARTY_JOIN"));

    /// <summary>
    /// An invalid accept key makes Received use the check mark instead of a button with a text.
    /// </summary>
    public static Entry<ReceivedFriendInvitePresenter> FriendInvite { get; } =
        new(() => Received<ReceivedFriendInvitePresenter, PlayerProfileModel>("FRIEND_WANTS", accept: default));

    public static Entry<SentFriendInvitePresenter> SentFriendInvite { get; } =
        new(() => Sent<SentFriendInvitePresenter, PlayerProfileModel>("FRIEND_ASKED"));

    public static Entry<SentPartyInvitePresenter> SentPartyInvite { get; } =
        new(() => Sent<SentPartyInvitePresenter, PartyInviteMessageModel>("PARTY_ASKED"));

    public static Entry<PartyNewsPresenter> PartyNews { get; } =
        new(() =>
        {
            // The note is never null here because Parts is given a key. There is nothing to press,
            // so Buttons stays empty and Progress isn't handed over.
            var row = new Parts("PARTY_DECLINED");
            row.Root.Add(new Image { Sprite = Plates.DenseCard });
            return row.Finish(new PartyNewsPresenter { _playerProfilePresenter = row.Profile, _text = row.Note! });
        });

    private static TPresenter Sent<TPresenter, TInvite>(LocalisationKey note)
        where TPresenter : SentInvitePresenter<TInvite>, new()
    {
        // The cancel button goes into Buttons, which Progress hides while a request runs.
        var row = new Parts(note);
        return row.Finish(
            new TPresenter
            {
                _playerProfilePresenter = row.Profile,
                _buttonsAsyncPresenter = row.Progress,
                _cancelButton = row.Buttons.IconButton(Icons.Close),
            }
        );
    }

    /// <param name="accept">Without a text, the button has a check mark.</param>
    private static TPresenter Received<TPresenter, TInvite>(LocalisationKey note, LocalisationKey accept)
        where TPresenter : ReceivedInvitePresenter<TInvite>, new()
    {
        // Invitations that wait for an answer get a card behind them, which sets them apart from
        // those the player has sent. Decline is created before accept and so stands first.
        var row = new Parts(note);
        row.Root.Add(new Image { Sprite = Plates.DenseCard });
        return row.Finish(
            new TPresenter
            {
                _playerProfilePresenter = row.Profile,
                _buttonsAsyncPresenter = row.Progress,
                _declineButton = row.Buttons.IconButton(Icons.Close),
                _acceptButton = accept.IsValid
                    ? row.Buttons.PrimaryButton(accept).Tall(Space.ControlHeight)
                    : row.Buttons.IconButton(Icons.Check),
            }
        );
    }

    /// <summary>A list of other players that grows with its entries.</summary>
    public static SceneObject People<TList, TModel, TRow>(this SceneObject parent, TRow row)
        where TList : CollectionPresenter<TModel, TRow>, new()
        where TModel : notnull
        where TRow : Component
    {
        // The list presenter and its entries share this column. Callers rely on that: they add the
        // binder to the returned object, or fetch the presenter from it with Require. The row is
        // passed as a finished template.
        var column = parent.Column(Space.Tight).Named(typeof(TList).Name);
        column.Add(new TList { _subPresenterTemplate = row, _subPresenterParent = column.Transform });
        return column;
    }

    /// <summary>What all rows have.</summary>
    private sealed class Parts
    {
        /// <summary>
        /// Makes a row in a loose container. The order of the calls is the order on screen:
        /// portrait, words, buttons, then the spinner and the error, which take the place of the
        /// buttons.
        /// </summary>
        public Parts(LocalisationKey note = default)
        {
            Root = Containers.Loose().Row(12).Named("Player").Padded(new Insets(10, 0)).Tall(68);
            var portrait = Root.AddRect("Portrait").Sized(48, 48);
            Words = Root.Column(2).Grow();
            var head = Words.Row(10);
            Profile = Root.Add(
                new PlayerProfilePresenter
                {
                    _nameText = head.Words("", TextStyle.Lead with { Size = 22 }),
                    _levelText = head.Words("", TextStyle.Small with { Size = 18, Color = UiColors.Faint }),
                }.WithPortrait(portrait)
            );
            // Without a key no label is made and Note stays null, as in Friend, which fills the
            // space with the status instead.
            if (note.IsValid)
            {
                Note = Words.Label(note, TextStyle.Small with { Size = 18 });
            }

            Buttons = Root.Row(Space.Tight).Named("Buttons");
            var failure = TextStyle.Small with { Size = 16, Wraps = true, Color = UiColors.Danger };
            // Shows one of three: the buttons, the spinner or the error. The last two start
            // inactive, so that a fresh row shows its buttons. After an error, the delay of 4
            // passes before the row is reset.
            Progress = Root.Add(
                new AsyncPresenter
                {
                    _successParent = Buttons,
                    _inProgressParent = Root.Spinner(36).Inactive(),
                    _errorParent = Root.Label("FRIEND_UNKNOWN_ERROR", failure).Wide(240).SceneObject.Inactive(),
                    _resetAfterErrorDelay = 4,
                }
            );
        }

        public SceneObject Root { get; }
        public SceneObject Words { get; }
        public LocaliseText? Note { get; }
        public SceneObject Buttons { get; }
        public PlayerProfilePresenter Profile { get; }
        public AsyncPresenter Progress { get; }

        /// <summary>
        /// The last step of a template, called once all parts are added. It puts the presenter on
        /// the root, detaches the root from its loose container and makes it an injection root. The
        /// same presenter is returned, so an entry can be written as one expression.
        /// </summary>
        public T Finish<T>(T presenter)
            where T : Component
        {
            Root.Add(presenter).Detached();
            Root.Add<SmartInjectionRoot>();
            return presenter;
        }
    }
}
