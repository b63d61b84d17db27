/*
 * Builds the screen that lists the player's safes beside a 3D view and a sheet of details. Slots
 * fills the left column with two shelves, one for each category; Sheet builds the right column and
 * returns both its root and the presenter that drives it. Under the details, one column of buttons
 * exists for each drill state, and a separate pair serves the safes that ask for shares. Build
 * ties the sheet, the presenter and the note for an empty collection together through
 * SafeInfoBinder. The components find their parts through the fields set here, so the parts have
 * to exist before the presenter that takes them.
 */
using BackendData;
using Content.Baking;
using Engine.Scenes;
using Engine.Ui;
using RadazUvodarIderezi.Scripts.Adverts;
using RadazUvodarIderezi.Scripts.Content;
using RadazUvodarIderezi.Scripts.Loadouts;
using RadazUvodarIderezi.Scripts.Localisation;
using RadazUvodarIderezi.Scripts.UI;
using RadazUvodarIderezi.Scripts.UI.Kit;
using RadazUvodarIderezi.Shared.Inventory;
using RadazUvodarIderezi.Shared.Utils;

namespace Content.Ui;

/// <summary>The player’s safes, and what can be inside.</summary>
[Package("MainMenus")]
internal static class SafeInfoScreen
{
    public static Entry<UiView> Screen { get; } = MenuGraph.Screen("SafeInfo", MenuBackgrounds.Strongroom, Build);

    private static void Build(UiView view)
    {
        var hub = view.Body!.SceneObject.Hub();
        var columns = hub.Body.Columns(Space.Wide);
        // The columns appear in the order they are added: list, room, sheet.
        Slots(columns.Column(0).Wide(400, small: 320).ScrollList(Space.Near).Items);
        var room = columns.AddRect("Room").Grow();
        var stage = room.AddRect("Stage").Covering();
        // The stage lives in the room but is filled from within Sheet, because the presenter made
        // there needs the 3D manager.
        var (sheet, presenter) = Sheet(columns, stage);
        // The sheet and the note are the two sides of one switch: the sheet for a player with
        // safes, the note over the room for one without. The stage belongs to neither side.
        view.SceneObject.Add(
            new SafeInfoBinder
            {
                _safeInfoPresenter = presenter,
                _hasSafes = view.SceneObject.Add(
                    new BoolActivateSceneObjectPresenter { _trueParent = sheet, _falseParent = Empty(room) }
                ),
            }
        );
        hub.Hints.BackHint().LeadingBack();
    }

    private static void Slots(SceneObject list)
    {
        Shelf(list, "SAFE_SLOTS", SafeCategory.PVE, places: Safes.Slots);
        // Zero places means this shelf asks for no free slots, whereas the shelf above asks for at
        // least Safes.Slots.
        Shelf(list, "SAFE_TROPHIES", SafeCategory.PVP, places: 0);
    }

    /// <summary>
    /// Adds a heading and a column whose presenter fills it from two templates, one for a safe and
    /// one for a free place. The binder on the same object names the category, so the two shelves
    /// differ by category and by places alone.
    /// </summary>
    private static void Shelf(SceneObject list, string heading, SafeCategory category, int places)
    {
        list.Section(heading);
        var slots = list.Column(Space.Near).Named($"{category}");
        slots.Add(
            new AllSafeInstancesPresenter
            {
                _subPresenterTemplate = SafeParts.Slot.Value,
                _subPresenterParent = slots.Transform,
                _emptySlotTemplate = SafeParts.FreeSlot.Value,
                _minVisibleSlots = places,
            }
        );
        slots.Add(new SafeCollectionBinder { _category = category });
    }

    private static SceneObject Empty(SceneObject room)
    {
        var empty = room.AddRect("NoSafes").Covering();
        // EmptyNote hands back a part of the note, so its parent is taken to put the button into
        // the same column, below the words.
        var column = empty.EmptyNote(Icons.Safe, "SAFE_NONE").SceneObject.Parent!;
        column.Row().Aligned(Anchor.Center).PrimaryButton("SAFE_TO_CONTRACTS", Icons.Forward).LeadingTo("MapMission");
        return empty;
    }

    /// <summary>
    /// Returns the root next to the presenter because the caller switches the whole sheet on and
    /// off. Labels made with a default text stay blank until a presenter fills them: three go to
    /// SafePresenter, while the name label carries its own ItemNamePresenter.
    /// </summary>
    private static (SceneObject Sheet, SafeInfoPresenter Presenter) Sheet(SceneObject columns, SceneObject stage)
    {
        var sheet = columns.Sheet(470, small: 400);
        // The parent of the head holds the whole sheet, so the presenters for the safe are added
        // here and not to one of its sections.
        var root = sheet.Head.Parent!;
        var from = sheet.Middle.Label(default, TextStyle.Caption with { Color = UiColors.Gold, Wraps = true });
        sheet.Middle.Label(default, TextStyle.Title.OnTile with { Size = 46 }).SceneObject.Add<ItemNamePresenter>();
        var odds = sheet.Middle.Label(default, TextStyle.Body with { Size = 20 });
        var heading = sheet.Middle.Row();
        heading.Label("SAFE_GUARANTEE", TextStyle.Caption).Grow();
        var count = heading.Label(default, TextStyle.Small);
        var drops = sheet.Middle.Column(12).Named("Drops");

        var states = sheet.Buttons.Column(12).Named("Drill");
        // Order of creation is order on the sheet. The helpers return their column along with the
        // control that SafeInfoPresenter needs.
        var (drill, openNow) = (Waiting(states), OtherDrills(states));
        var (drilling, video) = Drilling(states);
        var open = Ready(states, "ReadyToOpen");
        // Maps the four drill states to their columns. ReadyToDrill offers the drill,
        // AlreadyDrilling means that another safe holds it, Drilling shows this safe's own
        // countdown, and ReadyToOpen offers the door. A new state needs a column and an entry
        // here.
        var statePresenter = states.Add(
            new SafeInfoDrillStatePresenter
            {
                _stateParents = new()
                {
                    [SafeInfoDrillState.ReadyToDrill] = drill.Parent,
                    [SafeInfoDrillState.AlreadyDrilling] = openNow.Parent,
                    [SafeInfoDrillState.Drilling] = drilling,
                    [SafeInfoDrillState.ReadyToOpen] = open.SceneObject.Parent!,
                },
            }
        );
        // Added beside the drill column and not inside it, so the drill states do not switch it;
        // it has its own state presenter.
        var trophy = Trophy(sheet.Buttons);
        root.Add<ComponentCollectionPresenter>();
        // The initialiser runs from the inside out: the drop list gets its presenter, then the
        // root gets SafePresenter and InventoryInstancePresenter, then the stage its 3D manager,
        // and SafeInfoPresenter is added last, with its fields set.
        return (
            root,
            root.Add(
                new SafeInfoPresenter
                {
                    _safePresenter = root.Add(
                        new SafePresenter
                        {
                            _safeDistrictText = from,
                            _safeOddsText = odds,
                            _safeNumberOfItemsText = count,
                            _dropTableInfoCollectionPresenter = drops.Add(
                                new DropTableInfoCollectionPresenter
                                {
                                    _subPresenterTemplate = SafeParts.Odds.Value,
                                    _subPresenterParent = drops.Transform,
                                }
                            ),
                        }
                    ),
                    _itemPresenter = root.Add<InventoryInstancePresenter>(),
                    _statePresenter = statePresenter,
                    _drillSafeButton = drill.Button,
                    _openSafeWhileDrillingButton = openNow.Button,
                    _watchVideoButton = video,
                    _openSafeButtonPresenters = [open, trophy],
                    _safe3DManager = stage.SafeStage(turn: 25),
                }
            )
        );
    }

    private static (SceneObject Parent, AsyncButton Button) Waiting(SceneObject states)
    {
        var column = states.Column(12).Named("ReadyToDrill");
        var time = column.Row(12);
        time.Icon(Icons.Drill, 40, UiColors.Accent);
        time.Words("", TextStyle.Number with { Size = 42 })
            .Grow()
            .SceneObject.Add(
                new TimeToDrillPresenter { _displayStyle = HumanReadableTimeSpan.DisplayStyle.ShowLargest }
            );
        column.Label("SAFE_CALL_TO_ACTION", TextStyle.Small);
        return (column, column.AsyncAction("SAFE_DRILL", Icons.Drill, isPrimary: true).Tall(76).Default());
    }

    private static (SceneObject Parent, AsyncButton Button) OtherDrills(SceneObject states)
    {
        var column = states.Column(12).Named("AlreadyDrilling");
        column.Label("SAFE_OTHER_DRILLS", TextStyle.Small);
        // Returned to the caller, since SafeInfoPresenter handles the press; compare the button
        // that ends a running drill, which carries its own presenter.
        var openNow = column.AsyncAction("SAFE_OPEN_NOW", Icons.Unlocked).Tall(76).Costly();
        Price(openNow);
        return (column, openNow);
    }

    private static (SceneObject Parent, WatchVideoButton Video) Drilling(SceneObject states)
    {
        var column = states.Column(12).Named("Drilling");
        var time = column.Row(12);
        time.Icon(Icons.Drill, 40, UiColors.Accent);
        var clock = SafeParts.Clock(time, 46);
        // The bar is created while the initialiser runs, which puts it below the clock row and
        // above the words that follow. Moving this statement would move the bar.
        column.Add(
            new DrillableCountdownPresenter { _countdownDateTimePresenter = clock, _done = column.Bar(height: 10) }
        );
        column.Label("SAFE_CALL_TO_ACTION", TextStyle.Small).OnlyLarge();
        column.PrimaryButton("SAFE_PLAY_MEANWHILE", Icons.Play).Tall(76).LeadingTo("MainMenu").Default();
        var endNow = column.AsyncAction("SAFE_END_DRILL", Icons.Drill).Costly();
        // This button is not returned: the presenter added here sits on it directly, so
        // SafeInfoPresenter has no field for it.
        endNow.SceneObject.Add<SkipDrillSafeButtonPresenter>();
        Price(endNow);
        var watch = column.AsyncAction("ADVERT_WATCH_DRILL", Icons.Play).SceneObject;
        // Covers the whole button at 0.8 opacity and is handed to WatchVideoButton as the cover
        // for when no video can be watched.
        var cover = watch.Plate("Cover", Plates.Rounded, UiColors.Night.WithAlpha(0.8f)).Covering();
        return (
            column,
            watch.Add(
                new WatchVideoButton
                {
                    _adPlacementType = PlacementType.SafeTimer,
                    _disabledVideoButtonCover = cover.SceneObject,
                }
            )
        );
    }

    /// <summary>However long the words are, the price stays whole.</summary>
    private static void Price(AsyncButton button)
    {
        var price = button.SceneObject.Money(CurrencyCode.GO).SceneObject;
        // Ensure keeps a layout element that is already there. The minimum width of 84 stops a
        // long caption from squeezing the price.
        price.Ensure<LayoutElement>().Width = new(Min: 84);
        price.Add<SkipDrillCostPresenter>();
    }

    /// <summary>
    /// Returns the presenter on the button and not the column. Both callers reach the column
    /// through the button's parent, so the button has to stay a direct child of it; wrapped in a
    /// row, only that row would be switched and the heading would stay.
    /// </summary>
    private static OpenSafeButtonPresenter Ready(SceneObject states, string name)
    {
        var column = states.Column(12).Named(name);
        column.Label("SAFE_READY", TextStyle.Heading with { Color = UiColors.Good });
        var open = column.PrimaryButton("SAFE_OPEN", Icons.Unlocked).Tall(76).Default();
        return open.SceneObject.Add<OpenSafeButtonPresenter>();
    }

    private static OpenSafeButtonPresenter Trophy(SceneObject buttons)
    {
        var open = Ready(buttons, "Complete");
        var missing = buttons.Label("SAFE_SHARES_MISSING", TextStyle.Small).SceneObject;
        // Either the button column or the note about missing shares is shown. Both start hidden,
        // so neither appears before the presenter has chosen.
        buttons.Add(
            new MinimumUsesToOpenStatePresenter
            {
                _canOpenParent = open.SceneObject.Parent!.Inactive(),
                _canNotOpenParent = missing.Inactive(),
            }
        );
        return open;
    }
}
