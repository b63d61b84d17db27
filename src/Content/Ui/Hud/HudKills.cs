using Content.Baking;
using Engine.Injection;
using Engine.Input;
using Engine.Mathematics;
using Engine.Scenes;
using Engine.Ui;
using RadazUvodarIderezi.Scripts.Match;
using RadazUvodarIderezi.Scripts.UI;
using RadazUvodarIderezi.Scripts.UI.HUD;
using RadazUvodarIderezi.Scripts.UI.Kit;

namespace Content.Ui;

/// <summary>The kill feed in the upper right corner, and the panel of a dead player.</summary>
[Package("Match")]
internal static class HudKills
{
    public static Entry<KillFeedPresenter> KillLine { get; } =
        new(() =>
        {
            var row = Containers.Loose().Row(12).Named("Kill").Padded(new Insets(14, 0)).Tall(38);
            var name = TextStyle.Lead with { Size = 20 };
            row.Add<SmartInjectionRoot>();
            return row.Add(
                    new KillFeedPresenter
                    {
                        _plate = row.Add(new Image { Sprite = Plates.Rounded }),
                        _leftPlayerName = row.Words("", name),
                        _damageIcon = WeaponIcon(row, 64, 28),
                        _rightPlayerName = row.Words("", name),
                        _allyColour = UiColors.Accent,
                        _enemyColour = Color.Hex(0xFF8F87),
                        _plateColour = UiColors.Night.WithAlpha(0.78f),
                        _ownKillColour = Color.Hex(0x07332E, 0.92f),
                        _ownDeathColour = Color.Hex(0x551613, 0.88f),
                    }
                )
                .Detached();
        });

    public static void AddTo(HudFrame hud)
    {
        var feed = hud.TopRight.AddRect("KillFeed");
        feed.Add(new ColumnLayout { Spacing = Space.Hair, Alignment = Anchor.TopRight });
        var lines = feed.Add(
            new KillFeedCollectionPresenter
            {
                _subPresenterTemplate = KillLine.Value,
                _subPresenterParent = feed.Transform,
            }
        );
        feed.Add(new KillFeedBinder { _killFeedCollectionPresenter = lines });
        AddDeathPanel(hud.Screen.AddRect("Spectation"));
    }

    private static void AddDeathPanel(SceneObject root)
    {
        var panel = root.Column(6)
            .Named("Panel")
            .Padded(new Insets(32, 22))
            .Pinned(Anchor.Bottom, 620, 0, 0, 90)
            .Entering()
            .Inactive();
        panel.Add(new Image { Sprite = Plates.Rounded, Color = UiColors.Night.WithAlpha(0.82f) });
        var caption = panel.Label(default, TextStyle.Caption with { Size = 20 }).Aligned(Anchor.Center);
        var who = panel.Row().Aligned(Anchor.Center);
        var weapon = panel.Row().Named("Weapon").Aligned(Anchor.Center);
        var switches = panel.Row(Space.Wide).Named("Switches").Aligned(Anchor.Center).Inactive();
        root.Add(
            new SpectationPresenter
            {
                _panel = panel,
                _caption = caption,
                _name = who.Words("", TextStyle.Heading with { Size = 52, IsUpperCase = false }),
                _level = who.Label(default, TextStyle.Small),
                _weapon = weapon,
                _weaponIcon = WeaponIcon(weapon, 110, 46),
                _weaponName = weapon.Label(default, TextStyle.Lead with { Color = UiColors.Muted }),
                _switches = switches,
                _leftButton = switches.Hint("SPECTATING_PREVIOUS", Key.Q, GamepadButton.LeftShoulder),
                _rightButton = switches.Hint("SPECTATING_NEXT", Key.E, GamepadButton.RightShoulder),
                _respawnText = panel
                    .Label(default, TextStyle.Number with { Color = UiColors.Gold })
                    .Aligned(Anchor.Center)
                    .Tall(40),
            }
        );
    }

    private static WeaponIconPresenter WeaponIcon(SceneObject row, float width, float height) =>
        row.Icon(Icons.Skull)
            .Sized(width, height)
            .SceneObject.Add(new WeaponIconPresenter { _defaultIconSprite = Icons.Skull });
}
