/*
 * Builds the weapon panel: the firearm's name, a notice about ammunition, a hint about supplies
 * and one row for each firearm that a loadout can hold. The rows lie in the same place, and the
 * FirearmSlotView on each moves and shrinks it while it is holstered. Name, notice and hint exist
 * once, and the last two are shared by the ammo presenters of all rows. AddTo has to run before
 * HudTouch.AddButtons, which lays a finger area over this panel.
 */
using Engine.Scenes;
using Engine.Ui;
using RadazUvodarIderezi.Scripts.Simulation.Character;
using RadazUvodarIderezi.Scripts.UI;
using RadazUvodarIderezi.Scripts.UI.HUD;
using RadazUvodarIderezi.Scripts.UI.Kit;
using RadazUvodarIderezi.Shared.Match;

namespace Content.Ui;

/// <summary>The firearm in hand in the lower right corner, and the other one small above it.</summary>
internal static class HudWeapons
{
    public static void AddTo(HudFrame hud)
    {
        var equipment = hud.Manager._defaultButtonsParent;
        var panel = hud.Element(equipment, nameof(HUDLayout.EffectsWeaponsAmmoPanel));
        panel.Shade(Anchor.BottomRight, 640, 480, 240, -180);
        var caption = TextStyle.Caption with { Size = 19, Color = UiColors.Muted };
        var name = panel
            .Label(default, caption)
            .Named("FirearmName")
            .Pinned(Anchor.BottomRight, 420, 26)
            .Aligned(Anchor.Right);
        name.Text.OverScene();
        hud.Presenter._firearmNamePresenter = panel.Add(new ShortIdLocalisationPresenter { _nameText = name });

        // Over the small counters, where he looks for his rounds.
        var notice = panel.Words("", TextStyle.Subheading with { Size = 24 }).OverScene(HudLook.Outlined);
        // The offset of 212 clears the holstered row, which is raised by 28 + 104 = 132 and is
        // about 96 * 0.52 = 50 tall, so it ends near 182.
        notice.Named("AmmoNotice").Pinned(Anchor.BottomRight, 420, 30, 0, 212).Aligned(Anchor.Right);
        // Made before the loop, as each row's presenter takes it.
        var hint = SupplyHint(hud, panel);

        var slots = panel.AddRect("Slots").Pinned(Anchor.BottomRight, 420, 96, 0, 28);
        // The rows are not stacked by a layout. All are pinned to the same corner, and only the
        // holstered position of 104 upwards keeps them apart.
        for (var slot = 0; slot < Loadout.NumFirearms; slot++)
        {
            var row = slots
                .Row(14)
                .Named($"Slot{slot}")
                .Pinned(Anchor.BottomRight, 420, 96)
                .Aligned(Anchor.BottomRight);
            row.Add<CanvasGroup>();
            row.Add(new FirearmSlotView { _holsteredPosition = new(0, 104), _holsteredScale = 0.52f });
            // There is no sprite yet, and an enabled image without one would show as a plain
            // block.
            var icon = row.Icon(null).Sized(150, 84);
            icon.Enabled = false;
            var ammo = new AmmoPresenter
            {
                _ammoInMagazineText = row.Words("", HudLook.Figures(96)).OverScene().Named("Magazine"),
                _ammoInInventoryText = row.Words("", HudLook.Figures(42)).OverScene().Named("Reserve").Tall(56),
                _ammoNotificationText = notice,
                _supplyHint = hint,
                _ammoColour = UiColors.Text,
                _lowAmmoColour = UiColors.Gold,
                _noAmmoColour = UiColors.Danger,
                _lowAmmoPercentThreshold = 0.26f,
            };
            // Both arrays grow by one in each round, so the same index means the same slot in
            // each. Adding to only one of them, or in another order, would mix up the slots.
            hud.Presenter._ammoPresenter = [.. hud.Presenter._ammoPresenter, row.Add(ammo)];
            hud.Presenter._weaponPresenter =
            [
                .. hud.Presenter._weaponPresenter,
                icon.SceneObject.Add<WeaponPresenter>(),
            ];
        }
    }

    /// <summary>Only a heist has a place where there is more.</summary>
    private static SceneObject SupplyHint(HudFrame hud, SceneObject panel)
    {
        // Two objects, as two things decide whether the hint is seen. The outer one is switched by
        // match mode, the inner one by the ammo presenters, and neither undoes what the other has
        // set.
        var place = panel.AddRect("Supply").Covering();
        hud.Manager._hudElementStates.Add(
            place,
            new()
            {
                _states =
                {
                    [MatchModeCategory.DeathMatch] = false,
                    [MatchModeCategory.TeamDeathMatch] = false,
                    [MatchModeCategory.CashGrab] = false,
                },
            }
        );
        // At 244 it lies just above the notice, which ends at 212 + 30 = 242.
        var hint = place.Row(0).Named("Hint").Padded(new Insets(12, 0)).Pinned(Anchor.BottomRight, 0, 32, 12, 244);
        hint.Add(new Image { Sprite = Plates.Rounded, Color = UiColors.Night.WithAlpha(0.78f) });
        hint.Label("AMMO_SUPPLY", TextStyle.Small with { Color = UiColors.Text });
        return hint.Inactive();
    }
}
