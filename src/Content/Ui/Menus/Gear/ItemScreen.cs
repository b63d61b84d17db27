using Content.Baking;
using Engine.Input;
using Engine.Mathematics;
using Engine.Scenes;
using Engine.Ui;
using RadazUvodarIderezi.Scripts.Content;
using RadazUvodarIderezi.Scripts.Loadouts;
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
        var categories = Shelf(columns.Column(Space.Near).Wide(560, small: 400), kind);
        Stand(columns.AddRect("Stand").Grow(), kind);
        Sheet(columns, kind);

        hub.Hints.BackHint().LeadingBack();
        var previous = hub.Hints.Hint("GEAR_KINDS", Key.Q, GamepadButton.LeftShoulder);
        categories.Add(
            new TabCycle
            {
                _previous = previous.Button,
                _next = hub.Hints.Hint(default, Key.E, GamepadButton.RightShoulder).Button,
            }
        );
    }

    /// <returns>The row of the categories.</returns>
    private static SceneObject Shelf(SceneObject shelf, GearKind kind)
    {
        var categories = shelf.Row(Space.Hair).Named("Categories").Tall(56);
        kind.AddCategories(categories);
        var list = shelf.ScrollGrid(kind.TileSize.Width, kind.TileSize.Height);
        shelf.Add(
            new InventoryInstanceCollectionPresenter
            {
                _subPresenterTemplate = kind.Tile.Value,
                _subPresenterParent = list.Content!,
            }
        );
        shelf.Add(new SnapScrollToViewedItem { _scrollRect = list, _contentPanel = list.Content! });
        kind.AddItems(shelf);

        var note = shelf.Panel("Note", padding: 22).OnlyLarge();
        note.Label("GEAR_COPIES_NOTE", TextStyle.Body with { Size = 20 });
        var ways = note.Row(Space.Apart);
        ways.Link("GEAR_TO_SAFES", Icons.Safe).LeadingTo("SafeInfo");
        ways.Link("GEAR_TO_COUNTER", Icons.Cart).LeadingTo("Store");
        return categories;
    }

    private static void Stand(SceneObject stand, GearKind kind)
    {
        kind.AddPreview(stand.AddRect("Preview").Covering(new Insets(0, 150, 0, 60)));
        var title = stand
            .Column(Space.Tight)
            .Named("Title")
            .Spanning(Anchor.TopLeft, Anchor.TopRight, new(0, 0, 0, -170));
        var chip = title.Row().Chip(default, UiColors.Common);
        stand.Add(new InventoryRarityPresenter { _chip = chip });
        title.Label(default, TextStyle.Poster with { Size = 92 }).SceneObject.Add<ItemNamePresenter>();
        stand.Add<InventoryInstancePresenter>();
        kind.AddViewed(stand);
    }

    private static void Sheet(SceneObject columns, GearKind kind)
    {
        var sheet = columns.Sheet(width: 430, small: 360);
        var root = sheet.Head.Parent!;
        var heading = sheet.Middle.Row(12);
        heading.Add(new InventoryLevelPresenter { _levelText = heading.Words("", TextStyle.Heading).Grow() });
        if (kind.AddNumbers is { } addNumbers)
        {
            heading.Label("GEAR_AGAINST_WORN", TextStyle.Small with { Size = 17, Color = UiColors.Faint });
            addNumbers(root, root.Add(sheet.Middle.Column(12).StatRows()));
        }

        sheet.Buttons.UpgradeRow();
        var equip = sheet.Buttons.AsyncAction("GEAR_EQUIP_BUTTON", Icons.Check, isPrimary: true).Tall(76);
        equip.Default();
        kind.AddEquip(equip.SceneObject);
        root.Add<ComponentCollectionPresenter>();
        root.Add<InventoryInstancePresenter>();
        kind.AddViewed(root);
    }
}
