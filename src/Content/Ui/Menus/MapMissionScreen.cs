/*
 * Builds the city map with a pin for each matchmaking queue, and the sheet of the contract in
 * view. Pin and Step are detached templates, which the two collection presenters clone for queues
 * and difficulties. Build puts the pins in before the hub, so that title and sheet lie over them,
 * and ends with MapPins, which needs the map and everything that covers it. Details joins the
 * viewed queue and the viewed difficulty in one sheet, whose button takes the contract.
 */
using BackendData;
using Content.Baking;
using Content.Levels;
using Engine.Scenes;
using Engine.Ui;
using RadazUvodarIderezi.Scripts.Content;
using RadazUvodarIderezi.Scripts.Lobby;
using RadazUvodarIderezi.Scripts.UI;
using RadazUvodarIderezi.Scripts.UI.Kit;

namespace Content.Ui;

/// <summary>The city, where the crew’s leader picks a contract.</summary>
[Package("MainMenus")]
internal static class MapMissionScreen
{
    private const float PinSize = 50;

    /// <summary>Keeps names legible before lit windows.</summary>
    private static readonly Shape Dusk = new()
    {
        Corners = Corners.Round,
        Fill = UiColors.Night.WithAlpha(0.5f),
        Shadow = new(UiColors.Night.WithAlpha(0.6f), 14),
    };

    public static Entry<UiView> Screen { get; } = MenuGraph.Screen("MapMission", MenuBackgrounds.Stage, Build);

    /// <summary>
    /// The template of one pin. The face holds plate, icons and stem and can fade by itself; the
    /// label with the name hangs on the root beside it. Presenters are put on the root, and the
    /// last one is what the collection clones.
    /// </summary>
    private static Entry<MatchmakingQueuePresenter> Pin { get; } =
        new(() =>
        {
            var root = Containers.Loose("Pin").AddRect("Pin").Pinned(Anchor.Center, PinSize, PinSize);
            // The pin is placed by the middle of its lower edge, so it stands on its spot and does
            // not lie across it.
            root.RectTransform.Pivot = Anchor.Bottom;
            var face = root.AddRect("Face").Covering();
            // Added before the plate and 6 larger on every side, so a pin of 50 gets a square of
            // 62 behind it, of which a rim of 6 shows.
            var chosen = face.Plate("Chosen", Plates.Primary).Covering(-6).SceneObject;
            var plate = face.Plate("Plate", Plates.Menu).Covering();
            var icons = face.AddRect("Icons").Covering();
            // Both icons lie on the same spot, and the mode decides which is seen. They share the
            // parent "Icons", so that a locked district hides the two with one switch.
            var (heist, contest) = (MapIcon(icons, Icons.Bank), MapIcon(icons, Icons.Crosshair));
            // A stem 2 wide and 26 high, moved down by its own height so that it hangs just below
            // the face.
            face.Plate("Stem", null, UiColors.Muted).Pinned(Anchor.Bottom, 2, 26, 0, -26);
            var button = Buttons.Clickable(root, out var look, plate, Plates.FieldRing, sink: 2);

            // The next district's pin is faint, but not its name: that is what the player works for.
            look._group = face.Ensure<CanvasGroup>();
            var label = root.Column(0).Named("Label").Pinned(Anchor.Top);
            // Added before the texts, so that it lies behind them. Negative insets let it reach 10
            // past them at the sides and 2 above and below.
            label.Plate("Dusk", Dusk).Covering(new Insets(-10, -2));
            var name = label
                .Label(default, TextStyle.Caption with { Size = 18, Color = UiColors.Text })
                .Aligned(Anchor.Center);
            (name.Text.Material, name.Text.RaycastTarget) = (HudLook.Shadowed, true);
            var missing = label.Label(default, TextStyle.Small with { Size = 17 }).Aligned(Anchor.Center);
            missing.Text.Material = HudLook.Shadowed;
            // Three groups fade apart from one another: the root's for the whole pin, the face's,
            // which the button's look also uses, and the label's for the name.
            root.Add(
                new MapPin
                {
                    _group = root.Require<CanvasGroup>(),
                    _face = face.RectTransform,
                    _name = label.Ensure<CanvasGroup>(),
                    _words = name.Text,
                    _missing = missing.SceneObject,
                }
            );
            // Unlocked shows "Icons", locked shows the padlock. The padlock hangs on the face and
            // not in "Icons", or it would vanish along with them.
            root.Add(
                new DistrictUnlockedPresenter
                {
                    _xpRequiredText = missing,
                    _unlockedPresenter = root.Add(
                        new BoolActivateSceneObjectPresenter
                        {
                            _trueParent = icons,
                            _falseParent = MapIcon(face, Icons.Lock),
                        }
                    ),
                }
            );
            root.Add<QueueDistrictPresenter>();
            // The mode picks between bank and contest icon, and _contestIcons gives the contest
            // its picture by queue: both cash grabs show Cash, the team death match Crew. A new
            // contest queue needs its own entry here. Heists need none, since they share the bank.
            return root.Add(
                    new MatchmakingQueuePresenter
                    {
                        _titleText = name,
                        _viewButton = button,
                        _canvasGroup = look._group,
                        _selectedPresenter = root.Add(new BoolActivateSceneObjectPresenter { _trueParent = chosen }),
                        _contestIcon = contest.Require<Image>(),
                        _contestIcons = new()
                        {
                            [Queues.OrionDeathMatch] = Icons.Crosshair,
                            [Queues.OrionTeamDeathMatch] = Icons.Crew,
                            [Queues.OrionCashGrab] = Icons.Cash,
                            [Queues.LockgateCashGrab] = Icons.Cash,
                        },
                        _pvpModePresenter = root.Add(
                            new BoolActivateSceneObjectPresenter { _trueParent = contest, _falseParent = heist }
                        ),
                    }
                )
                .Detached();
        });

    private static SceneObject MapIcon(SceneObject pin, Sprite icon) =>
        pin.Icon(icon, 28).Pinned(Anchor.Center, 28, 28).SceneObject;

    /// <summary>
    /// The template of one difficulty. An open one shows the skull, a shut one a padlock with the
    /// level's text below, and the accent outline marks the one selected.
    /// </summary>
    private static Entry<DifficultySelectedPresenter> Step { get; } =
        new(() =>
        {
            var step = Containers.Loose().Plate("Step", Plates.Field).Grow().Tall(64).SceneObject;
            var button = Buttons.Clickable(step, out _, step.Require<Image>(), Plates.FieldRing, sink: 3);
            var chosen = step.Plate("Chosen", Plates.Outline, UiColors.Accent).Covering().SceneObject;
            var open = step.Icon(Icons.Skull, 28, UiColors.Text).Pinned(Anchor.Center, 28, 28).SceneObject;
            var shut = step.Column(2).Named("Shut").Aligned(Anchor.Center).Covering();
            shut.Row().Aligned(Anchor.Center).Icon(Icons.Lock, 22, UiColors.Faint);
            var level = shut.Label(default, TextStyle.Small with { Size = 16, Color = UiColors.Faint });
            // The click changes the difficulty in view. The crew's own is not touched until the
            // contract is taken.
            step.Add(new SetViewedDifficultyPresenter { _smartButton = button });
            step.Add(
                new DifficultyUnlockedPresenter
                {
                    _levelText = level.Aligned(Anchor.Center),
                    _unlockedPresenter = step.Add(
                        new BoolActivateSceneObjectPresenter { _trueParent = open, _falseParent = shut }
                    ),
                }
            );
            return step.Add(
                    new DifficultySelectedPresenter
                    {
                        _selectedPresenter = step.Add(new BoolActivateSceneObjectPresenter { _trueParent = chosen }),
                    }
                )
                .Detached();
        });

    private static void Build(UiView view)
    {
        // Made first and kept, because MapPins needs it at the end.
        var world = view.SceneObject.Add(new WorldMapManager { _view = view, _mapTemplate = CityModel.Map.Value });
        var body = view.Body!.SceneObject;
        // Added before the hub, so that the pins pass behind the title, the sheet and the hints.
        var pins = body.AddRect("Pins");
        pins.Add(
            new MatchmakingQueueCollectionPresenter
            {
                _subPresenterTemplate = Pin.Value,
                _subPresenterParent = pins.Transform,
            }
        );
        pins.Add<MatchmakingQueueEntriesBinder>();

        var hub = body.Hub();
        var columns = hub.Body.Columns(Space.Wide);
        // The outer rectangle grows and pushes the sheet to the side, while the column pinned
        // inside it is only as large as its words. The column is what MapPins gets as a cover; the
        // outer one would cover most of the map.
        var title = columns.AddRect("Title").Grow().Column(Space.Hair).Pinned(Anchor.TopLeft);
        title.Label("CONTRACTS", TextStyle.Title);

        // On small screens it would cover the northernmost pin, and those that are shut say the same.
        title.Label(default, TextStyle.Small).OnlyLarge().SceneObject.Add<NextDistrictPresenter>();
        var sheet = Details(columns);
        hub.Hints.BackHint().LeadingBack();
        var mouse = hub.Hints.Row(10).Named("Mouse");
        mouse.Icon(Icons.Mouse, 26, UiColors.Muted);
        mouse.Label("MAP_MOVE", TextStyle.Small);
        mouse.Label("MAP_ZOOM", TextStyle.Small);
        // Sits on the bar and not on the row it is given, so it keeps running if that row is
        // hidden.
        hub.Hints.Add(new MouseHint { _hint = mouse });

        // The bar above and the hints below are views of their own size.
        var (above, below) = (
            body.AddRect("Above").Spanning(Anchor.TopLeft, Anchor.TopRight, new Insets(0, 0, 0, -Sheets.Room.Top)),
            body.AddRect("Below")
                .Spanning(Anchor.BottomLeft, Anchor.BottomRight, new Insets(0, -Sheets.Room.Bottom, 0, 0))
        );
        // The covers are the rectangles that lie over the map. Two of them, above and below, are
        // empty bands as high as Sheets.Room.Top and Sheets.Room.Bottom, standing in for views
        // that are not part of this body. Whatever else is laid over the map belongs in this list.
        pins.Add(
            new MapPins
            {
                _world = world,
                _covers = [title.RectTransform, sheet.RectTransform, above.RectTransform, below.RectTransform],
            }
        );
    }

    /// <summary>The sheet of the contract in view. The leader takes it, at the difficulty in view.</summary>
    private static SceneObject Details(SceneObject columns)
    {
        var place = columns.Columns(0).Named("Sheet").Wide(500, small: 440);
        // The sheet is a view of its own inside the screen, so it can open and close while the map
        // stays.
        var view = place.Add(new UiView { Transition = new(0.2f, 0.12f) });
        var sheet = place.Sheet();
        var root = sheet.Head.Parent!;

        // Pins wander behind it.
        root.Require<Image>().Sprite = Plates.Dialog;
        // Terms comes before the steps, because it returns the match presenter that is given the
        // difficulties below. It is given the viewed difficulty, so the terms follow the step the
        // player clicks.
        var match = Contracts.Terms(sheet, root, new ViewedDifficultyBinder(), tellsAll: true);
        var steps = sheet.Middle.Columns(8).Named("Difficulties").Tall(64).OnlyFor(NodeType.PvE);

        // Below what the contract is about.
        steps.SiblingIndex = 1;
        // Set after the fact, since the steps are made later than the match presenter. Without it
        // that presenter would have no difficulties to fill. The row is 64 high, as is each step.
        match._difficultyCollectionPresenter = steps.Add(
            new DifficultyCollectionPresenter
            {
                _subPresenterTemplate = Step.Value,
                _subPresenterParent = steps.Transform,
            }
        );
        root.Add<ViewedLevelConfigSelector>();

        var take = sheet.Buttons.PrimaryButton("CONTRACT_TAKE", Icons.Check).Tall(80);
        var locked = sheet.Buttons.Row(12).Named("Locked").Tall(60).Aligned(Anchor.Center);
        locked.Icon(Icons.Lock, 26, UiColors.Gold);
        // The button and the locked row are two children of sheet.Buttons, and the switch sits on
        // that parent, so it stays active whichever of the two is hidden. Text for a locked
        // contract goes to the label in the locked row.
        root.Add(
            new MatchmakingQueueDetailPresenter
            {
                _showsAll = true,
                _matchConfigAssetPresenter = Contracts.Loading(sheet, root, match),
                _selectContractButtonPresenter = take.SceneObject.Add(
                    new SelectContractButtonPresenter
                    {
                        _smartButton = take,
                        _xpRequiredButtonText = locked.Label("UNAVAILABLE", TextStyle.Lead),
                        _lockedButtonPresenter = sheet.Buttons.Add(
                            new BoolActivateSceneObjectPresenter
                            {
                                _trueParent = take.SceneObject,
                                _falseParent = locked,
                            }
                        ),
                    }
                ),
            }
        );
        // Put on the root, where the detail presenter is, and after it.
        root.Add<ViewedMatchmakingQueueEntryBinder>();
        // Sits on the columns, outside the view it controls, so that closing the sheet does not
        // switch off what has to open it again.
        columns.Add(
            new ViewedMatchmakingQueueViewController
            {
                _viewedMatchmakingQueueEntryView = view,
                _takeButton = take.Button,
            }
        );
        return place;
    }
}
