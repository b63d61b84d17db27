/*
 * Builds a full gear screen from a GearKind, which supplies the sizes, the tile and the callbacks
 * that make one kind differ from another. Build sets up three columns: shelves on the left, the
 * item on its stand in the middle, and the sheet with numbers and buttons on the right. Menu
 * creates the shelf, the sheet and the key hints and keeps them as Parts. A kind that has fittings
 * gets a second Menu in the same columns, and FirearmSelect switches between the two sets.
 */
using Content.Baking;
using Engine.Input;
using Engine.Scenes;
using Engine.Ui;
using RadazUvodarIderezi.Scripts.Content;
using RadazUvodarIderezi.Scripts.Loadouts;
using RadazUvodarIderezi.Scripts.Lobby;
using RadazUvodarIderezi.Scripts.UI;
using RadazUvodarIderezi.Scripts.UI.Kit;

namespace Content.Ui;

/// <summary>Where the player finds the better one of a kind of gear, sees why, and takes it.</summary>
internal static class ItemScreen
{
    public static Entry<UiView> Of(string node, GearKind kind) =>
        MenuGraph.Screen(node, MenuBackgrounds.Showroom, view => Build(view, kind));

    private static void Build(UiView view, GearKind kind)
    {
        var hub = view.Body!.SceneObject.Hub();
        var columns = hub.Body.Columns(Space.Wide);
        var shelves = columns.Column(0).Named("Shelves").Wide(kind.ShelfWidth, small: 400);
        // The stand must be added before the menu is made, because the menu appends its sheet to
        // the same columns and has to come last.
        Stand(columns.AddRect("Stand").Grow(), kind);
        var menu = new Menu(hub, shelves, columns, kind);
        // Leaves the screen. The back hint of the fittings is not wired this way, but given to
        // FirearmSelect, which returns to the firearms.
        menu.Back.LeadingBack();
        if (kind.Fittings is { } fittings)
        {
            // Takes the same shelves and columns as the first menu, so its parts would stand
            // beside the others. They are switched off at once, and the screen opens with the
            // firearms.
            var others = new Menu(hub, shelves, columns, fittings);
            Array.ForEach(others.Parts, part => part.IsActive = false);
            var way = menu.Hints.Hint("GEAR_FITTINGS", Key.F, GamepadButton.North);
            // Pips makes the badge and the binder on the next line tells it which path to count,
            // so the hint shows what is new among the fittings.
            way.SceneObject.Pips();
            way.SceneObject.Add(new StaticNotificationPipBinder { _path = "Inventory.Attachment" });
            menu.Hints.Add(new AttachmentButtonStatePresenter { _button = way.SceneObject });
            // The state of the fittings button depends on the firearm being looked at, so the
            // hints are bound to the viewed item like the stand and the sheet.
            kind.AddViewed(menu.Hints);
            view.SceneObject.Add(
                new FirearmSelect
                {
                    _firearmMenu = menu.Parts,
                    _attachmentMenu = others.Parts,
                    _attachmentButtons = [way],
                    _backButton = others.Back,
                }
            );
        }
    }

    private static void Stand(SceneObject stage, GearKind kind)
    {
        // What is bound to the item stays apart from the foot, which shows others.
        kind.AddBelow?.Invoke(stage);
        // A child that covers the stage, so the item's presenters stay on it and do not reach what
        // AddBelow put on the stage itself.
        var stand = stage.AddRect("Item").Covering();
        // The room kept free below the preview: 60 if nothing stands there, otherwise the strip's
        // 110 and a gap.
        var foot = kind.AddBelow is null ? 60 : GearParts.FittedHeight + Space.Near;
        kind.AddPreview(stand.AddRect("Preview").Covering(new Insets(0, 150, 0, foot)));
        // Hangs from the top edge and reaches 170 down, so it runs 20 into the preview, which
        // begins at 150.
        var title = stand
            .Column(Space.Tight)
            .Named("Title")
            .Spanning(Anchor.TopLeft, Anchor.TopRight, new(0, 0, 0, -170));
        var marks = title.Row(12);
        var chip = marks.Chip(default, UiColors.Common);
        // If the kind has no such callback, the argument is not evaluated either, so no empty
        // label is left in the row.
        kind.AddCategoryName?.Invoke(marks.Label(default, TextStyle.Small).SceneObject);
        stand.Add(new InventoryRarityPresenter { _chip = chip });
        title
            .Label(default, TextStyle.Poster with { Size = 92, SmallestShare = 0.4f })
            .SceneObject.Add<ItemNamePresenter>();
        stand.Add<InventoryInstancePresenter>();
        kind.AddViewed(stand);
    }

    /// <summary>The list, the sheet and the hints of one kind.</summary>
    private sealed class Menu
    {
        private readonly GearKind _kind;

        /// <summary>
        /// Builds the parts in the order in which they shall appear. The back hint comes first in
        /// the row of hints, then the keys for the categories; Build adds the way to the fittings
        /// after them.
        /// </summary>
        public Menu(HubFrame hub, SceneObject shelves, SceneObject columns, GearKind kind)
        {
            _kind = kind;
            var shelf = shelves.Column(Space.Near).Named("Shelf").GrowTall();
            var sheet = columns.Sheet(width: 430, small: 360);
            Hints = hub.Hints.Row(Space.Apart).Named("Keys");
            Back = Hints.BackHint();
            // What has to be shown or hidden together when the screen changes between firearms and
            // fittings. The head's parent is the whole sheet. A new part outside these three would
            // stay visible in both modes.
            Parts = [shelf, sheet.Head.Parent!, Hints];
            var categories = Fill(shelf);
            Fill(sheet);
            var keys = Hints.Row(Space.Tight).Named("Kinds");
            // Sits on the row of categories, through which it steps, while its two buttons are
            // down among the hints.
            categories.Add(
                new TabCycle
                {
                    _previous = keys.Hint(default, Key.Q, GamepadButton.LeftShoulder).Button,
                    _next = keys.Hint("GEAR_KINDS", Key.E, GamepadButton.RightShoulder).Button,
                }
            );
        }

        public SceneObject Hints { get; }

        public SmartButton Back { get; }

        public SceneObject[] Parts { get; }

        /// <returns>The row of the categories.</returns>
        private SceneObject Fill(SceneObject shelf)
        {
            var categories = shelf.Row(Space.Hair).Named("Categories").Tall(56);
            _kind.AddCategories(categories);
            var list = shelf.ScrollGrid(_kind.TileSize.Width, _kind.TileSize.Height);
            // Fills the grid with copies of the kind's tile. AddItems below works on the same
            // shelf, where it finds this presenter already in place.
            shelf.Add(
                new InventoryInstanceCollectionPresenter
                {
                    _subPresenterTemplate = _kind.Tile.Value,
                    _subPresenterParent = list.Content!,
                }
            );
            shelf.Add(new SnapScrollToViewedItem { _scrollRect = list, _contentPanel = list.Content! });
            _kind.AddItems(shelf);
            if (_kind.HasLevels)
            {
                var note = shelf.Panel("Note", padding: 22).OnlyLarge();
                note.Label("GEAR_COPIES_NOTE", TextStyle.Body with { Size = 20 });
                var ways = note.Row(Space.Apart);
                ways.Link("GEAR_TO_SAFES", Icons.Safe).LeadingTo("SafeInfo");
                ways.Link("GEAR_TO_COUNTER", Icons.Cart)
                    .SceneObject.Add(new SetStoreTab { Tab = SetStoreTab.StoreTabs.Counter });
            }

            return categories;
        }

        private void Fill(SheetFrame sheet)
        {
            // The presenters go on the sheet's root so that one bound item serves the head, the
            // middle and the buttons.
            var root = sheet.Head.Parent!;
            var heading = sheet.Middle.Column(4);
            // Gear with levels is headed by its level and a part by its name. Other kinds get
            // neither, as the stand already names the item.
            if (_kind.HasLevels)
            {
                heading.Add(new InventoryLevelPresenter { _levelText = heading.Words("", TextStyle.Heading) });
            }
            else if (_kind.IsPart)
            {
                heading
                    .Label(default, TextStyle.Heading with { SmallestShare = 0.5f })
                    .SceneObject.Add<ItemNamePresenter>();
            }

            // Kinds without numbers show the item's description in their place.
            if (_kind.AddNumbers is { } addNumbers)
            {
                // A part is compared with whatever is fitted, so a fixed text will do. For other
                // gear the label starts without a key, and ComparedItemPresenter writes into it.
                var against = heading.Label(
                    _kind.IsPart ? "GEAR_AGAINST_FITTED" : default,
                    TextStyle.Small with
                    {
                        Size = 17,
                        Color = UiColors.Faint,
                    }
                );
                if (!_kind.IsPart)
                {
                    root.Add(new ComparedItemPresenter { _text = against });
                }

                _kind.AddNote?.Invoke(heading);
                // The rows appear in the column, but their presenter is added to the root, where
                // addNumbers gets both and can connect its own presenters to it.
                addNumbers(root, root.Add(sheet.Middle.Column(12).StatRows()));
            }
            else
            {
                var words = sheet.Middle.Label(default, TextStyle.Body);
                words.SceneObject.Add(new ItemNamePresenter { _suffix = "_DESCRIPTION" });
            }

            var source = sheet.Middle.Label(default, TextStyle.Small);
            root.Add(new DistrictAvailabilityPresenter { _districtAvailabilityText = source });
            _kind.AddDetails?.Invoke(sheet.Middle);
            if (_kind.HasLevels)
            {
                sheet.Buttons.UpgradeRow();
            }

            var place = sheet.Buttons.Column(0).Named("Equip");
            var equip = place.AsyncAction("GEAR_EQUIP_BUTTON", Icons.Check, isPrimary: true).Tall(76);
            equip.Default();
            // The plain button is on the same object as the async one, so the key press goes
            // through the same click.
            equip.SceneObject.Require<SmartButton>().QuietWhenOn().OnKey(Key.R, GamepadButton.West);
            var key = equip.SceneObject.KeyCap(Key.R, GamepadButton.West).SceneObject;
            key.Add<CanvasGroup>();
            // Must put an EquipButtonPresenter on the button, for the next statement requires one
            // there.
            _kind.AddEquip(equip.SceneObject);
            // Hides the key cap by its opacity: with an alpha of 0 for false it becomes invisible
            // but stays where it is. The canvas group added above is what the opacity acts on.
            equip.SceneObject.Require<EquipButtonPresenter>()._opacityPresenter = key.Add(
                new BoolCanvasGroupOpacityPresenter { _falseAlpha = 0 }
            );
            root.Add<ComponentCollectionPresenter>();
            root.Add<InventoryInstancePresenter>();
            _kind.AddViewed(root);
        }
    }
}
