/*
 * Builds the bar above the menus: tabs for the places, balances, buttons for friends, post and
 * settings, the player's card, and the invitations below it. Places drives the tabs, and PlaceTabs
 * looks up each key in News and Features to add badges and switches. The bar holds no data itself:
 * binders and presenters added to its objects fill in numbers, names and badges. The triggers at
 * both ends of the tabs step through them by a TabCycle.
 */
using Content.Baking;
using Engine.Input;
using Engine.Scenes;
using Engine.Ui;
using RadazUvodarIderezi.Scripts.Lobby;
using RadazUvodarIderezi.Scripts.Social;
using RadazUvodarIderezi.Scripts.UI;
using RadazUvodarIderezi.Scripts.UI.Kit;
using RadazUvodarIderezi.Shared.Systems;
using RadazUvodarIderezi.Shared.Utils;

namespace Content.Ui;

/// <summary>What stands above most screens of the menus: the five places, the balances, and the player himself.</summary>
[Package("MainMenus")]
internal static class TopBar
{
    /// <summary>Nodes show it beside their own view, so that it stands still between them.</summary>
    public const string ViewName = "TopBar";

    /// <summary>
    /// The first node is where the tab leads; the full list goes to TopBarPresenter as the tab's
    /// section. The order sets the number keys. Keys of News and Features must match the ones here
    /// exactly, or the lookup finds nothing and the tab silently goes without badge or switch.
    /// </summary>
    private static readonly (string Key, string[] Nodes)[] Places =
    [
        ("MENU_CREW", ["MainMenu", "TeamSelect", "MapMission", "Profile", "News"]),
        ("MENU_LOADOUT", ["Loadout", "Primary", "Secondary", "Armour", "Throwable", "Heister", "Looks", "Skills"]),
        ("MENU_SAFES", ["SafeInfo"]),
        ("MENU_STORE", ["Store", "BundleDetail"]),
        ("MENU_PASS", ["TesselPassRewards", "XpProgressionTrack", "SideJobs"]),
    ];

    /// <summary>What the badges of the places count, by its paths.</summary>
    private static readonly Dictionary<string, string[]> News = new()
    {
        ["MENU_LOADOUT"] = ["Inventory", "Skills"],
        ["MENU_SAFES"] = ["Safe", "ReadySafes"],
    };

    /// <summary>The places that the services can switch off.</summary>
    private static readonly Dictionary<string, Feature> Features = new()
    {
        ["MENU_LOADOUT"] = Feature.LoadoutCustomization,
        ["MENU_PASS"] = Feature.TesselPass,
    };

    public static Entry<UiView> Screen { get; } = MenuGraph.Screen(ViewName, background: null, Build);

    private static void Build(UiView view)
    {
        // Both anchors lie on the top edge, so the insets alone give the height: 100 less 28
        // leaves a bar 72 high.
        var bar = view.Body!.SceneObject.Row(Space.Apart)
            .Named("Bar")
            .Spanning(Anchor.TopLeft, Anchor.TopRight, new Insets(Space.Margin, 28, Space.Margin, -100));
        bar.Icon(Icons.Emblem, 48, UiColors.Accent);
        bar.PlaceTabs();
        bar.Spring();
        bar.Balances();
        var friends = bar.IconButton(Icons.Crew).Named("Friends").OnKey(Key.C, GamepadButton.Back).SceneObject;
        // Opens and closes the friends by name instead of leading to a screen, unlike the post and
        // settings buttons beside it.
        friends.Add(new ToggleViewByName { _viewName = "Friends" });
        friends.Pips();
        friends.Add(new FriendsNewsBinder { _viewName = "Friends" });
        var post = bar.IconButton(Icons.Mail).LeadingTo("News").SceneObject;
        post.Pips();
        // One badge for two sources: annotations and news items are both counted under the path
        // Post.
        post.Add(
            new PlacesPipBinder
            {
                _path = "Post",
                _places = [PlayFabAnnotationItemModel.PipPrefix, PlayFabNewsItemModel.PipPrefix],
            }
        );
        bar.IconButton(Icons.Settings).OnKey(Key.None, GamepadButton.Start).LeadingTo("Settings");
        bar.Player();
        // Goes on the body and not into the bar, so that the messages don't take part in the bar's
        // row.
        Invitations(view.Body!.SceneObject);
    }

    /// <summary>Whoever invites the player to his crew, or answers him, is heard on every screen and interrupts none.</summary>
    private static void Invitations(SceneObject body)
    {
        // Holds two lists, the invitations received and the news of the crew, one below the other,
        // so that they move and hide together.
        var lists = body.Column(Space.Tight).Named("Invitations").Pinned(Anchor.Top, 560);

        // On small screens left of the middle, or it would cover the head of a sheet.
        lists.Add(new SmallScreenPlace { _large = new(0, -112), _small = new(-76, -112) });
        lists
            .People<ReceivedPartyInvitesPresenter, PartyInviteMessageModel, ReceivedPartyInvitePresenter>(
                PlayerRows.PartyInvite.Value
            )
            .Add<ReceivedPartyInvitesBinder>();
        lists
            .People<PartyNewsListPresenter, PartyNews, PartyNewsPresenter>(PlayerRows.PartyNews.Value)
            .Add<PartyNewsBinder>();
        // Sits on the body, outside the column that it hides.
        body.Add(new HiddenBehindView { _viewName = FriendsDrawer.ViewName, _hidden = lists });
    }

    extension(SceneObject bar)
    {
        // Goes through Places once and gives each tab its key, its target, its badge and its
        // switch, between a step back at the left and a step on at the right.
        private void PlaceTabs()
        {
            var row = bar.Row(0).Named("Places");
            var previous = row.Step(Key.Alpha1, GamepadButton.LeftTrigger);
            var presenter = row.Add(new TopBarPresenter());
            foreach (var (index, (name, nodes)) in Places.Index())
            {
                var tab = row.Tab(name);
                // Number keys follow the order: index 0 is on 1 and index 4 on 5.
                tab.SmartButton.OnKey(Key.Alpha1 + index).LeadingTo(nodes[0]);
                if (News.TryGetValue(name, out var places))
                {
                    tab.SceneObject.Pips();
                    // Path and tab share the name here. The pass is handled apart because its
                    // badge also counts tracks, which News can't express; an entry for it in News
                    // would win and skip that branch.
                    tab.SceneObject.Add(new PlacesPipBinder { _path = name, _places = places });
                }
                else if (name == "MENU_PASS")
                {
                    tab.SceneObject.Pips();
                    tab.SceneObject.Add(
                        new PlacesPipBinder
                        {
                            _path = "Pass",
                            _places = ["SideJobs"],
                            _tracks = [BackendData.Tracks.Pass.Id, BackendData.Tracks.Reputation.Id],
                        }
                    );
                }

                if (name == "MENU_SAFES")
                {
                    tab.SceneObject.NextDrill();
                }

                if (Features.TryGetValue(name, out var feature))
                {
                    // Leaves the tab in the list and only adds the switch, so the number keys of
                    // the other tabs don't move when a feature is off.
                    tab.SceneObject.Add(new FeatureFlagActivateSceneObject { _feature = feature });
                }

                // Tells the presenter which nodes belong to this tab, so a node missing from
                // Places belongs to none.
                presenter._sections.Add(new(tab, nodes));
            }

            // Alpha0 plus the five places gives Alpha5, the key of the last tab, so the hint
            // follows if Places changes in length.
            var next = row.Step(Key.Alpha0 + Places.Length, GamepadButton.RightTrigger);
            row.Add(new TabCycle { _previous = previous, _next = next });
        }

        /// <summary>Goes one tab on at the trigger. For the keyboard it shows the first or the last of the tabs' own keys.</summary>
        private Button Step(Key shown, GamepadButton trigger)
        {
            // The hint is bound to the trigger only, with Key.None, because the number shown
            // already belongs to a tab. Show then draws that number on the cap without binding it
            // a second time.
            var hint = bar.Hint(default, Key.None, trigger);
            hint.SceneObject.GetInChildren<KeyCap>()!.Show(shown, trigger);
            return hint.Button;
        }

        private void Balances()
        {
            var row = bar.Row(Space.Apart).Named("Balances");
            // Presenter and binder sit on the same row: the first holds the two amounts, the
            // second is added once they exist.
            row.Add(
                new PlayerCurrencyPresenter
                {
                    _cashPresenter = row.Money(CurrencyCode.CA),
                    _goldPresenter = row.Money(CurrencyCode.GO),
                }
            );
            row.Add<PlayerCurrencyBinder>();
        }

        private void Player()
        {
            var card = bar.ProfileCard();
            // The card is left out on small screens.
            card.Button.LeadingTo("Profile").OnlyLarge();
            var root = card.Button.SceneObject;
            // Name and portrait, then level and progress, are two presenters on the card's own
            // button, joined by the binder for the local player.
            root.Add(new PlayerProfilePresenter { _nameText = card.Name }.WithPortrait(card.Portrait));
            root.Add(new ProfileLevelPresenter { _level = card.Level, _way = card.Way });
            root.Add<LocalPlayerProfileBinder>();
            root.Pips();
            root.Add(new StaticNotificationPipBinder { _path = "ProfileCustomisation" });
        }
    }
}
