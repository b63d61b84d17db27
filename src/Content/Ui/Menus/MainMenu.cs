/*
 * Builds the main menu: the crew's plates along the floor of the picture, the contract sheet
 * beside them and the hints below. Build puts the screen's own presenters on the root, then the
 * plates, then the sheet and the hints. Plate and FreePlace are templates, kept detached and
 * handed to the presenter that fills the crew's row. What a player or the crew waits for is told
 * by switching whole objects on and off, so most helpers return the object that is to be switched.
 * Hints completes the MainMenuPresenter that Build began, and so has to run within the same build.
 */
using Content.App;
using Content.Baking;
using Engine.Input;
using Engine.Mathematics;
using Engine.Scenes;
using Engine.Ui;
using RadazUvodarIderezi.Scripts.Adverts;
using RadazUvodarIderezi.Scripts.App;
using RadazUvodarIderezi.Scripts.Content;
using RadazUvodarIderezi.Scripts.Loadouts;
using RadazUvodarIderezi.Scripts.Lobby;
using RadazUvodarIderezi.Scripts.Localisation;
using RadazUvodarIderezi.Scripts.Social;
using RadazUvodarIderezi.Scripts.UI;
using RadazUvodarIderezi.Scripts.UI.HUD;
using RadazUvodarIderezi.Scripts.UI.Kit;
using RadazUvodarIderezi.Shared.Inventory;

namespace Content.Ui;

/// <summary>Who is with the player, what tonight is, and the button that starts it.</summary>
[Package("MainMenus")]
internal static class MainMenu
{
    /// <summary>
    /// The least number of places in the row. With one member there are three left to fill with
    /// FreePlace.
    /// </summary>
    private const int CrewSize = 4;
    /// <summary>
    /// Shared by the plates, the free places, the floor they stand on and the strip above them, so
    /// that a change here moves them all together.
    /// </summary>
    private const float PlateHeight = 118;
    private const float PortraitSize = 60;

    public static Entry<UiView> Screen { get; } = MenuGraph.Screen("MainMenu", MenuBackgrounds.Stage, Build);

    /// <summary>
    /// The template of one crew member. Its parts are added from back to front: the background, the
    /// flush that covers the plate when he is ready, then the words. Adding the words earlier would
    /// put them under the other two.
    /// </summary>
    private static Entry<PartyMemberPresenter> Plate { get; } =
        new(() =>
        {
            var plate = Containers.Loose().Tile("Member").Grow().Tall(PlateHeight);
            plate.Require<Image>().Sprite = Plates.DenseCard;
            var background = Behind(plate);
            var flush = plate.Plate("Flush", Plates.FadeUp, UiColors.Good.WithAlpha(0.3f)).Covering().SceneObject;
            // This presenter knows nothing but the ready flush. The one returned at the end has a
            // ready presenter of its own, which swaps the words.
            plate.Add(
                new PartyMemberPresenter
                {
                    _isReadyPresenter = plate.Add(new BoolActivateSceneObjectPresenter { _trueParent = flush }),
                }
            );
            var columns = plate.Columns(12);
            var card = columns.Column(2).Wide(PortraitSize).OnlyLarge();
            var portrait = card.AddRect("Portrait").Tall(PortraitSize);
            var level = card.Words("", TextStyle.Small with { Size = 16 }).Aligned(Anchor.Center);
            var words = columns.Column(Space.Hair).Grow();
            var head = words.Row(10);
            var crown = head.Icon(Icons.Crown, 22, UiColors.Gold).SceneObject;
            var name = head.Words("", TextStyle.Lead).Grow();
            AddTrade(words, plate);
            words.Spring();

            // One at a time: what stands in the way first is what he waits for.
            var states = words.Row(0).Named("States");
            // The states are nested, so that an outer answer hides all inner ones. Away hides
            // "States"; not downloaded shows "PARTY_LOADS" and hides "Loaded"; short of cash hides
            // "Able". Somebody who is here, has downloaded, can pay and is not ready therefore
            // shows "PARTY_NOT_READY" alone.
            var loading = State(states, "PARTY_LOADS", Icons.Download, UiColors.Muted);
            var loaded = states.Row(0).Named("Loaded");
            var poor = State(loaded, "PARTY_SHORT_OF_CASH", Icons.Cash, UiColors.Gold);
            var able = loaded.Row(0).Named("Able");
            var (ready, waiting) = (
                State(able, "PARTY_READY", Icons.Check, UiColors.Good),
                State(able, "PARTY_NOT_READY", Icons.Clock, UiColors.Muted)
            );
            // Stands beside "States" and not in it, because "States" is switched off while he is
            // away.
            var away = State(words, "STATUS_MATCH", Icons.Mask, UiColors.Accent);
            return plate
                .Add(
                    new PartyMemberPresenter
                    {
                        _profilePresenter = plate.Add(
                            new PlayerProfilePresenter { _nameText = name, _levelText = level }
                                .WithPortrait(portrait)
                                .WithBackground(background)
                        ),
                        _isLeaderPresenter = plate.Add(new BoolActivateSceneObjectPresenter { _trueParent = crown }),
                        _isReadyPresenter = plate.Add(
                            new BoolActivateSceneObjectPresenter { _trueParent = ready, _falseParent = waiting }
                        ),
                        _hasEnoughCashPresenter = plate.Add(
                            new BoolActivateSceneObjectPresenter { _trueParent = able, _falseParent = poor }
                        ),
                        _isDownloadedPresenter = plate.Add(
                            new BoolActivateSceneObjectPresenter { _trueParent = loaded, _falseParent = loading }
                        ),
                        _isAwayPresenter = plate.Add(
                            new BoolActivateSceneObjectPresenter { _trueParent = away, _falseParent = states }
                        ),
                    }
                )
                .Detached();
        });

    /// <summary>A place for the background of a player's card. It covers his plate and is dimmed, so that words stand out.</summary>
    private static SceneObject Behind(SceneObject plate)
    {
        // The window lies 2 inside the plate's edge, and its mask cuts off whatever of the
        // background reaches beyond it.
        var window = plate.Plate("Window", Plates.Rounded, UiColors.Slate).Covering(2).SceneObject;
        window.Add(new Mask());
        var background = window.AddRect("Background");
        // The picture keeps 16 to 9 and covers the window. A window 320 wide and 114 high gets a
        // picture 320 by 180, of which 66 are cut off. The f matters: 16 / 9 in whole numbers
        // would be 1, a square.
        background.Add(new AspectRatioFitter { Mode = AspectMode.CoverParent, AspectRatio = 16 / 9f });
        // Added after the background, so that it lies over it. At 0.87 it lets 13 percent of the
        // picture through.
        window.Plate("Shade", null, UiColors.Night.WithAlpha(0.87f)).Covering();
        return background;
    }

    /// <summary>Whom he plays, and what that one is good at.</summary>
    private static void AddTrade(SceneObject words, SceneObject plate)
    {
        var row = words.Row(8).Named("Trade");
        row.Add(
            new CharacterLoadoutPresenter
            {
                _nameText = row.Label(default, TextStyle.Small with { Size = 18, Color = UiColors.Text }),
                _categoryText = row.Label(default, TextStyle.Small with { Size = 18 }).OnlyLarge(),
            }
        );
        // The member's presenter sits on the plate with his other presenters, and hands on to the
        // loadout presenter on the row. The row is also named as parent of the firearm, though no
        // firearm presenter is put on it here.
        plate.Add(
            new PartyMemberLoadoutPresenter
            {
                _loadoutPresenter = row.Add(new LoadoutPresenter { _primaryFirearmPresenterParent = row }),
            }
        );
    }

    /// <summary>
    /// The template for a place without a player. It has no data to show, so a bare Transform is
    /// enough; the whole card is the button that toggles the view named "Friends".
    /// </summary>
    private static Entry<Transform> FreePlace { get; } =
        new(() =>
        {
            var free = Containers.Loose().Card("Invite").OverScene();
            free.SceneObject.Grow().Tall(PlateHeight).Aligned(Anchor.Center);
            free.SceneObject.Icon(Icons.AddPerson, 34, UiColors.Accent);
            free.SceneObject.Label("PARTY_INVITE", TextStyle.Small).Aligned(Anchor.Center);
            free.SceneObject.Add(new ToggleViewByName { _button = free.Button, _viewName = "Friends" });
            return free.Detached().Transform;
        });

    private static void Build(UiView view)
    {
        var root = view.SceneObject;
        // Not complete yet: Hints sets _quitButtons and _version further down, which is why the
        // presenter is kept and passed on.
        var presenter = root.Add(new MainMenuPresenter { _quit = root.Add<AndroidBackButtonQuit>() });
        root.Add(
            new MainMenuPopupPresenter
            {
                _mainMenuView = view,
                _popupPresenters = [new() { Result = Arrival(root) }],
                _checkForDrillableSafes = root.Add<CheckForDrillableSafes>(),
            }
        );

        var hub = view.Body!.SceneObject.Hub();
        var columns = hub.Body.Columns(Space.Wide);
        var crew = columns.AddRect("Crew").Grow();
        FirstSteps.AddTo(crew);
        // Both insets count from the bottom edge. The strip begins PlateHeight and one Near above
        // it and ends StripHeight higher, so it is exactly StripHeight tall and clear of the
        // plates.
        crew.EarnedStrip()
            .Spanning(
                Anchor.BottomLeft,
                Anchor.BottomRight,
                new Insets(0, -PlateHeight - Space.Near - TrackParts.StripHeight, 0, PlateHeight + Space.Near)
            );
        // Hung on the body itself and not on the hub's columns, because the plates follow the
        // picture behind and not the layout of the menu.
        var plates = PlateRow(view.Body!.SceneObject);
        // The templates are cloned under this same row, so their Grow shares its width among
        // members and free places.
        plates.Add(
            new AddPartyMembersPresenter
            {
                _subPresenterTemplate = Plate.Value,
                _subPresenterParent = plates.Transform,
                _emptySlotTemplate = FreePlace.Value,
                _minVisibleSlots = CrewSize,
            }
        );
        plates.Add<PartyMembersBinder>();
        Contract(columns);
        Hints(hub.Hints, presenter);
    }

    /// <summary>Where the crew stands in the picture behind, which has the same width in every window that is wide enough.</summary>
    private static SceneObject PlateRow(SceneObject body)
    {
        // A band PlateHeight tall whose lower edge is Sheets.Room.Bottom above the body's.
        var row = body.Row(0)
            .Named("Floor")
            .Aligned(Anchor.Center)
            .Spanning(
                Anchor.BottomLeft,
                Anchor.BottomRight,
                new Insets(0, -Sheets.Room.Bottom - PlateHeight, 0, Sheets.Room.Bottom)
            );
        // The floor has a fixed width, 1920 or 1440 on small screens, and is centred. The empty
        // rectangle at its end keeps 500 or 440 free for the sheet; the plates get what is left
        // after that, the margins and the gap.
        var floor = row.Row(Space.Wide).Padded(new Insets(Space.Margin, 0)).Wide(1920, small: 1440);
        var plates = floor.Row(Space.Near).Named("Plates").Grow();
        floor.AddRect("Beside the sheet").Wide(500, small: 440);
        return plates;
    }

    /// <summary>What may be said to somebody who comes home: one thing, or nothing.</summary>
    private static FirstDuePopupPresenter Arrival(SceneObject root) =>
        root.Add(
            new FirstDuePopupPresenter
            {
                _popupPresenters =
                [
                    new()
                    {
                        // First in the list, before the special offer and the review. The order
                        // counts when more than one is due, since just one may be shown.
                        Result = root.Add(
                            new ProgressionTrackPopupPresenter
                            {
                                _validProgressionTracks = [InventoryConfigConstants.TesselPassProgressionTrackId],
                            }
                        ),
                    },
                    new() { Result = root.Add<SpecialOfferPopupPresenter>() },
                    new() { Result = root.Add<AppReviewPresenter>() },
                ],
            }
        );

    private static void Hints(SceneObject hints, MainMenuPresenter presenter)
    {
        // The bar's sign answers the key; the hint is for the pointer.
        var friends = hints.Hint("PARTY_FRIENDS", Key.None).SceneObject;
        // The hint was made with Key.None and so answers no key itself. Its cap is told separately
        // which key to show.
        friends.GetInChildren<KeyCap>()!.Show(Key.C, GamepadButton.Back);
        friends.Add(new ToggleViewByName { _viewName = "Friends" });
        hints.Link("SETTINGS", Icons.Settings).LeadingTo("Settings");

        // The screen itself answers the key; the hint is for the pointer.
        var quit = hints.Hint("QUIT", Key.Escape, GamepadButton.East);
        // Made with its key so that the cap shows it, then silenced. Left on, the shortcut would
        // answer Escape as well as the screen.
        quit.SceneObject.Require<Shortcut>().Enabled = false;
        presenter._quitButtons = [quit];

        // Last, since its empty place would leave a gap between two others.
        var leave = hints.Row(0).Named("Leave");
        leave.Hint("PARTY_LEAVE", Key.L, GamepadButton.North).SceneObject.Add<LeavePartyButton>();
        // Switches the hint inside the row and not the row, which carries this presenter and the
        // binder and has to stay active to hear of the next party. Children[0] is the hint just
        // added, so nothing may be put before it.
        leave.Add(new BoolActivateSceneObjectPresenter { _trueParent = leave.Children[0] });
        leave.Add<InPartyNetworkBinder>();
        hints.Spring();
        presenter._version = hints.Label(default, TextStyle.Small with { Color = UiColors.Faint });
    }

    /// <summary>The leader's contract at his difficulty, and what keeps the crew from setting out.</summary>
    private static void Contract(SceneObject columns)
    {
        var sheet = columns.Sheet();
        var root = sheet.Head.Parent!;
        // Terms returns the presenter of the match, which Loading takes further down. The
        // difficulty comes from the party leader's binder; the map's sheet passes the binder of
        // the viewed one instead.
        var match = Contracts.Terms(sheet, root, new PartyLeaderDifficultyBinder());
        root.Add<PartyLeaderLevelConfigSelector>();
        root.Add(
            new MatchmakingQueueDetailPresenter
            {
                _showsAll = true,
                _matchConfigAssetPresenter = Contracts.Loading(sheet, root, match),
            }
        );
        root.Add<PartyLeaderMatchmakingQueueEntryBinder>();

        // The order of these calls is the order on the sheet: the way back on top, then the crew's
        // status, then the button to other contracts.
        WayBack(sheet.Buttons);
        var states = sheet.Buttons.Column(0).Named("Status");
        // One place for each status listed, built as the initialiser runs. A new status needs an
        // entry here, or it has nothing to show. Ready and Matchmaking share Stop and differ in
        // their words.
        var status = states.Add(
            new MatchmakingStatusPresenter
            {
                _stateParents = new()
                {
                    [MatchmakingStatus.Downloading] = Download(states),
                    [MatchmakingStatus.NotEnoughCurrency] = TooDear(states),
                    [MatchmakingStatus.NotReady] = Start(states),
                    [MatchmakingStatus.Ready] = Stop(states, "PARTY_NOT_YET", "PARTY_WAITS"),
                    [MatchmakingStatus.Matchmaking] = Stop(states, "PARTY_STOP", "PARTY_LOOKS"),
                },
            }
        );
        // Takes the status presenter just made, so it cannot be added before it.
        states.Add(new PartyReadyButtonPresenter { _matchmakingStatusPresenter = status });
        sheet
            .Buttons.Button("PARTY_OTHER_CONTRACT", Icons.Pin)
            .LeadingTo("MapMission")
            .Taking(TutorialMilestones.SeeContracts);
    }

    /// <summary>For whoever has fallen out of a match that goes on without him.</summary>
    private static void WayBack(SceneObject buttons)
    {
        var offer = buttons.Column(12).Named("WayBack").Inactive();
        offer.Label("MATCH_GOES_ON_TITLE", TextStyle.Lead with { Wraps = true, Color = UiColors.Gold });
        // The presenter sits on the parent, because the offer starts inactive and what hangs on it
        // would sleep with it.
        buttons.Add(
            new WayBackPresenter { _offer = offer, _button = offer.AsyncAction("MATCH_GO_BACK", Icons.Forward) }
        );
    }

    /// <summary>Alone one plays; in a party one is ready.</summary>
    private static SceneObject Start(SceneObject states)
    {
        var place = states.Column(0).Named("Start");
        var (alone, together) = (
            Primary(place, "MENU_PLAY", Icons.Play),
            Primary(place, "PARTY_READY_BUTTON", Icons.Check)
        );
        // In a party the ready button shows, alone the play button. Both set the same ready state
        // on click; the words and icon are all that differ.
        place.Add(new BoolActivateSceneObjectPresenter { _trueParent = together, _falseParent = alone });
        place.Add<InPartyNetworkBinder>();
        return place;
    }

    /// <summary>
    /// Returns the button's object, not the button, so that Start can switch it on and off. The
    /// click sets _state to true; the button in Stop leaves _state unset.
    /// </summary>
    private static SceneObject Primary(SceneObject place, LocalisationKey key, Sprite icon)
    {
        var button = place.PrimaryButton(key, icon).Tall(80).Default();
        button._text!.Text.FontSize = 36;
        return button.SceneObject.Add(new SetReadyStateOnClick { _smartButton = button, _state = true }).SceneObject;
    }

    private static SceneObject Stop(SceneObject states, LocalisationKey key, LocalisationKey note)
    {
        var place = Wait(states, note);
        var button = place.Button(key, Icons.Close).Default();
        button.SceneObject.Add(new SetReadyStateOnClick { _smartButton = button });
        return place;
    }

    private static SceneObject Wait(SceneObject states, LocalisationKey note)
    {
        // Named by its note's key, which tells the two places made by Stop apart: "PARTY_WAITS"
        // and "PARTY_LOOKS". A default key has no such name to give.
        var place = states.Column(12).Named(note.Value!);
        var row = place.Row(12);
        row.Spinner(28);
        row.Label(note, TextStyle.Small with { Wraps = true }).Grow();
        return place;
    }

    private static SceneObject Download(SceneObject states)
    {
        var place = Wait(states, "PARTY_DOWNLOADING");
        var bar = place.Plate("Progress", Plates.Pill, UiColors.Line).Tall(8).SceneObject;
        var fill = bar.Plate("Fill", Plates.Pill, UiColors.Accent).Covering();
        // Filled from the side, the pill can be drawn in part; the download presenter gets it as
        // its progress image.
        fill.FillMethod = FillMethod.Horizontal;
        bar.Add(new BundleDownloadPresenter { _progressImage = fill });
        // On the place, above the bar whose presenter shows the download.
        place.Add<CurrentDownloadModelBinder>();
        return place;
    }

    private static SceneObject TooDear(SceneObject states)
    {
        var place = states.Column(12).Named("TooDear");
        place.Label("PARTY_TOO_DEAR", TextStyle.Lead with { Wraps = true, Color = UiColors.Gold });
        // The button hides itself when there is no video to watch. The sentence above it then
        // stands alone and still tells why the crew cannot start.
        place
            .AsyncAction("ADVERT_WATCH_CASH", Icons.Play)
            .SceneObject.Add(
                new WatchVideoButton { _adPlacementType = PlacementType.FreeCash, _hideButtonWhenNoVideo = true }
            );
        return place;
    }

    /// <summary>
    /// Icon and words share one row named by the key, so that a single switch shows or hides the
    /// whole state.
    /// </summary>
    private static SceneObject State(SceneObject row, LocalisationKey key, Sprite icon, Color color)
    {
        var state = row.Row(8).Named(key.Value!);
        state.Icon(icon, 20, color);
        state.Label(key, TextStyle.Small with { Size = 18, Color = color });
        return state;
    }
}
