/*
 * Builds the panel of carried things and the alerts about them. The panel stacks a row of cards
 * over the bag's line, and two presenters on it fill these: one makes cards from the ItemCard
 * template, the other sets the bar and the value. ItemAlerts goes on the HUD's root instead and
 * borrows the banner that the notifications have already added.
 */
using Content.Baking;
using Content.Sounds;
using Content.Stats;
using Engine.Mathematics;
using Engine.Ui;
using RadazUvodarIderezi.Scripts.UI.HUD;
using RadazUvodarIderezi.Scripts.UI.Kit;

namespace Content.Ui;

/// <summary>What he carries, above his vitals: a card for each kind of thing, and the bag's weight and worth.</summary>
[Package("Match")]
internal static class HudItems
{
    private static readonly Shape Fill = new() { Corners = 2 };

    public static Entry<InventoryItemCard> ItemCard { get; } =
        new(() =>
        {
            var card = Containers.Loose().Row(Space.Tight).Named("Card").Padded(new Insets(12, 0)).Tall(52);
            // The least width equals the height, so a card is at least square; it widens with its
            // number but takes no spare room in the row.
            card.Require<LayoutElement>().Width = new(Min: 52, Flexible: 0);
            card.Add(new Image { Sprite = Plates.Rounded, Color = UiColors.Night.WithAlpha(0.72f) });
            return card.Add(
                    new InventoryItemCard
                    {
                        _image = card.Icon(null, 34, UiColors.Gold),
                        _quantityText = card.Words("", TextStyle.Number with { Size = 24 }),
                    }
                )
                .Detached();
        });

    /// <summary>After the notifications, through which it tells of takings.</summary>
    public static void AddTo(HudFrame hud)
    {
        var panel = hud.Element(hud.Manager._inventoryItemPanel, nameof(HUDLayout.InventoryItemPanel))
            .Column(Space.Tight)
            .Named("Carried")
            .Pinned(Anchor.BottomLeft, 520);
        var cards = panel.Row(Space.Tight).Named("Cards").Tall(52);
        // Both groups are the same row, so loot and objective cards stand side by side.
        hud.Presenter._inventoryItemPresenter = panel.Add(
            new InventoryItemPresenter
            {
                _lootItemAsset = HeistTables.LootItems.Value,
                _objectiveItemAsset = HeistTables.ObjectiveItems.Value,
                _lootItemLayoutGroup = cards,
                _objectiveItemLayoutGroup = cards,
                _inventoryItemCardTemplate = ItemCard.Value,
            }
        );

        var bag = panel.Row(12).Named("Bag").Tall(36).Inactive();
        bag.Icon(Icons.Bag, 24, UiColors.Gold);
        var track = bag.Plate("Weight", Fill, Color.Hex(0x2A323D, 0.8f)).Sized(270, 10).SceneObject;
        var value = bag.Label(default, HudLook.Figures(32) with { Color = UiColors.Gold });
        value.SceneObject.Require<Text>().OverScene();
        // The initialisers run in order, so Preview becomes the earlier sibling and Fill is drawn
        // over it: with 0.5 filled and a preview of 0.7, the last 0.2 is what Fill leaves
        // uncovered. The presenter sits on the panel, as the bag itself starts hidden.
        hud.Presenter._lootInventoryPresenter = panel.Add(
            new LootInventoryPresenter
            {
                _panel = bag,
                _encumbrancePreviewBarFillImage = track.Plate("Preview", Fill, UiColors.Text),
                _encumbranceBarFillImage = track.Plate("Fill", Fill, UiColors.Gold),
                _valueText = value,
            }
        );

        // The banner may still be hidden, hence the inactive ones are searched too. Without any
        // notification view the index throws, which is why the order of building matters.
        var banner = hud.Screen.GetAllInChildren<NotificationView>(includeInactive: true)[0];
        var root = hud.Presenter.SceneObject;
        root.Add(
            new ItemAlerts
            {
                _notificationView = banner,
                _alertView = banner._alertView,
                _sounds = PropSounds.Loot.Value,
                _audioSource = root.AddEmitter(Emitters.Own),
            }
        );
    }
}
