/*
 * Builds the screen where the player switches between his gear sets and sees what the current one
 * holds. Build lays three columns into the hub: a card for each set, the figure with its title and
 * doors, and the slots for weapons, throwable and armour. Presenters are handed the labels, images
 * and buttons they fill, so those parts have to be made first; binders are then added beside or
 * above the presenters. Slots and doors lead to other nodes of the menu graph by name, and carry
 * pips that tell of news behind them.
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
using RadazUvodarIderezi.Shared.Inventory;

namespace Content.Ui;

/// <summary>The player’s sets and what they are made of. Each slot is the door to where it is changed.</summary>
[Package("MainMenus")]
internal static class LoadoutScreen
{
    public static Entry<UiView> Screen { get; } = MenuGraph.Screen("Loadout", MenuBackgrounds.Showroom, Build);

    private static void Build(UiView view)
    {
        var hub = view.Body!.SceneObject.Hub();
        var columns = hub.Body.Columns(Space.Wide);
        // The outer columns have fixed widths, 300 and 620, or 250 and 470 on small screens. The
        // stand between them grows into what is left.
        var sets = columns.Column(Space.Near).Wide(300, small: 250);
        sets.Section("GEAR_SETS");
        // ToArray builds the cards here and once. A bare Select would wait for the first pass over
        // it and make new cards with every further pass.
        var buttons = Enumerable.Range(0, LoadoutPresetsModel.PresetCount).Select(index => Set(sets, index)).ToArray();
        Figure(columns.AddRect("Stand").Grow());
        Gear(columns.Column(Space.Near).Wide(620, small: 470));

        hub.Hints.BackHint().LeadingBack();
        // The buttons stand in the order of their sets, so the first must be the card made for
        // index 0. Both hints are made while this initialiser runs, in its order: previous comes
        // after the back hint and before next.
        sets.Add(
            new SetCurrentLoadoutIndexPresenter
            {
                _presetSelectionButtons = buttons,
                _previous = hub.Hints.Hint("GEAR_PREVIOUS_SET", Key.Q, GamepadButton.LeftShoulder).Button,
                _next = hub.Hints.Hint("GEAR_NEXT_SET", Key.E, GamepadButton.RightShoulder).Button,
            }
        );
        sets.Add<LoadoutModelPresetsBinder>();
        hub.Hints.Spring();
        var saved = hub.Hints.Row(Space.Tight);
        saved.Icon(Icons.Check, 18, UiColors.Faint);
        saved.Label("SAVED_BY_ITSELF", TextStyle.Small with { Color = UiColors.Faint });
    }

    private static Button Set(SceneObject sets, int index)
    {
        // The name counts from one and the binder below from zero: index 0 gives the card "Set 1",
        // bound to loadout 0.
        var button = sets.Card($"Set {index + 1}");
        var card = button.SceneObject.GrowTall();
        var row = card.Row(14).GrowTall();
        var portrait = row.Plate("Portrait", Plates.Card).Tall(104).Wide(104, small: 84).SceneObject;
        portrait.ItemPicture();
        var words = row.Column(3).Grow();
        portrait.Add(
            new CharacterLoadoutPresenter
            {
                _nameText = words.Label(default, TextStyle.Subheading with { Size = 25 }),
                _categoryText = words.Label(default, TextStyle.Small with { Size = 18 }),
            }
        );
        var weapon = words.Label(default, TextStyle.Small with { Size = 18, Color = UiColors.Faint });
        // The weapon's presenter sits on the label's own object, and that object is handed to the
        // LoadoutPresenter below as parent of the primary firearm. Move one and the other must
        // follow.
        weapon.SceneObject.Add(new FirearmLoadoutPresenter { _nameText = weapon });
        // Built inactive, so that no card looks chosen before the current set is known.
        card.Icon(Icons.Check, 22, UiColors.Accent)
            .Named("Chosen")
            .Pinned(Anchor.TopRight, 22, 22, -12, -12)
            .Inactive();
        card.Add(new LoadoutPresenter { _primaryFirearmPresenterParent = weapon.SceneObject });
        card.Add(new NumberedLoadoutBinder { _index = index });
        return button.Button;
    }

    private static void Figure(SceneObject stand)
    {
        // Below the name, or his mask and his gun would reach into it.
        stand.Loadout().Covering(new Insets(0, 104, 0, 84));
        stand.Add<CurrentlySelectedLoadoutBinder>();
        var title = stand.Column(2).Named("Title").Spanning(Anchor.TopLeft, Anchor.TopRight, new(0, 0, 0, -130));
        title.Add(
            new CharacterLoadoutPresenter
            {
                _nameText = title.Label(default, TextStyle.Poster with { Size = 84 }),
                _categoryText = title.Label(default, TextStyle.Small with { Color = UiColors.Gold }),
            }
        );
        title.Add(new LoadoutPresenter { _primaryFirearmPresenterParent = title });

        // The strip of doors is 64 high and stands on the bottom edge. The figure ends 84 above
        // that edge, which leaves 20 between them.
        var doors = stand
            .Row(Space.Near)
            .Named("Doors")
            .Spanning(Anchor.BottomLeft, Anchor.BottomRight, new Insets(0, -64, 0, 0));
        Door(doors, "GEAR_HEISTER", Icons.Person, "Heister", "Inventory.Character").Add<ViewCharacterSelect>();
        // The same component as on the heister's door; _isHimself is what sets the two apart.
        Door(doors, "GEAR_SKILLS", Icons.Bolt, "Skills", "Skills").Add(new ViewCharacterSelect { _isHimself = true });
        Door(doors, "GEAR_LOOKS", Icons.Mask, "Looks", "Inventory.Cosmetic").Add<CosmeticButtonSelect>();
    }

    /// <summary>On small screens there is room for the word alone.</summary>
    private static SceneObject Door(SceneObject doors, string key, Sprite icon, string node, string news)
    {
        var door = doors.Button(key, icon).Grow().LeadingTo(node).SceneObject;
        door.Find("Icon")!.OnlyLarge();
        door.Pips();
        door.Add(new StaticNotificationPipBinder { _path = news });
        return door;
    }

    private static void Gear(SceneObject gear)
    {
        var primary = Slot(gear, "GEAR_PRIMARY", "Primary", ["PrimaryFirearm", "Attachment"], isLarge: true);
        primary.Default().GrowTall().SceneObject.Add(new ViewFirearmSelect { _category = FirearmCategory.Assault });
        var small = gear.Row(Space.Near).Tall(200);
        // Expanded heights stretch the three slots to the row's 200, and since all three grow,
        // they share its width.
        small.Require<RowLayout>().Heights = ChildSizing.Expanded;
        small.Add<EvenTexts>();
        var secondary = Slot(small, "GEAR_SECONDARY", "Secondary", ["SecondaryFirearm"]);
        secondary.Grow().SceneObject.Add(new ViewFirearmSelect { _category = FirearmCategory.Pistol });
        var throwable = Slot(small, "GEAR_THROWABLE", "Throwable", ["Ability"]);
        throwable.Grow().SceneObject.Add<ViewAbilitySelect>();
        var armour = Slot(small, "GEAR_ARMOUR", "Armour", ["BodyArmour"]);
        armour.Grow().SceneObject.Add<ViewBodyArmourSelect>();

        var numbers = gear.Panel("Numbers", padding: 24);
        // The rows live in the numbers panel, but their presenter is put on the gear column,
        // beside the binder that takes it.
        gear.Add(new LoadoutStatsCollectionBinder { _collectionPresenter = gear.Add(numbers.Column(12).StatRows()) });
        // The parents are the cards that Slot returned, each with its own
        // InventoryInstancePresenter, so this comes after all four slots.
        gear.Add(
            new EquippedLoadoutInventoryInstancesBinder
            {
                _primaryFirearmPresenterParent = primary.SceneObject,
                _secondaryFirearmPresenterParent = secondary.SceneObject,
                _secondaryAbilityPresenterParent = throwable.SceneObject,
                _bodyArmourPresenterParent = armour.SceneObject,
            }
        );
    }

    /// <param name="kinds">What the player finds behind it.</param>
    private static SmartButton Slot(SceneObject parent, string title, string node, string[] kinds, bool isLarge = false)
    {
        // The node's name does three jobs: it names the card, is where the click leads and is the
        // path of the news pip. Renaming it here means renaming the node in the menu graph.
        var button = parent.Card(node, UiColors.Common).LeadingTo(node);
        var card = button.SceneObject.Padded(new Insets(16, 12));
        card.Label(title, TextStyle.Caption with { Size = 15 });
        var art = card.AddRect("Art").GrowTall();
        art.ItemPicture();
        var foot = card.Row(10).Named("Foot");
        var name = foot.Label(default, TextStyle.Subheading.OnTile with { Size = 24 }).Grow().Evenly();
        name.SceneObject.Add<ItemNamePresenter>();
        var style = TextStyle.Number with { Size = 17, Color = UiColors.Muted };
        if (isLarge)
        {
            foot.Add(new FittingCountPresenter { _text = foot.Label(default, style with { Color = UiColors.Faint }) });
            foot.Add(new InventoryLevelPresenter { _levelText = foot.Words("", style) });
        }
        else
        {
            // A small slot has its level in a row of its own, so that it can be left out on small
            // screens. The large slot keeps its level everywhere.
            var level = card.Row(0).Named("Level").OnlyLarge();
            level.Add(new InventoryLevelPresenter { _levelText = level.Words("", style with { Size = 16 }) });
        }

        // Card must supply children named "Wash" and "Edge". The null-forgiving marks silence the
        // compiler and check nothing at run time.
        card.Add(
            new InventoryRarityPresenter
            {
                _wash = card.Find("Wash")!.Require<Image>(),
                _edge = card.Find("Edge")!.Require<Image>(),
            }
        );
        card.Add<ComponentCollectionPresenter>();

        // It can be upgraded if what it holds can, but it leads to all that is new of its kind.
        var upgrade = art.UpgradeBadge().Pinned(Anchor.TopRight, 26, 26);
        // Built from the inside out, as each presenter takes the one before it: the badge's pip,
        // the card's notification pip, then the item's presenter, which thus reaches the badge.
        var upgrades = upgrade.Add(new PipPresenter { _activationParent = upgrade });
        var mark = card.Add(new NotificationPipPresenter { _upgradesPresenter = upgrades });
        card.Add(new InventoryInstancePresenter { _notificationPipPresenter = mark });
        var news = card.AddRect("News").Covering();
        news.Pips();
        // Each kind becomes a path: "PrimaryFirearm" and "Attachment" give
        // "Inventory.PrimaryFirearm" and "Inventory.Attachment", so news of either marks the
        // primary slot.
        news.Add(new PlacesPipBinder { _path = node, _places = [.. kinds.Select(kind => $"Inventory.{kind}")] });
        return button;
    }
}
