using Content.Baking;
using Engine.Injection;
using Engine.Input;
using Engine.Mathematics;
using Engine.Scenes;
using Engine.Ui;
using RadazUvodarIderezi.Scripts.Localisation;
using RadazUvodarIderezi.Scripts.Match;
using RadazUvodarIderezi.Scripts.UI;
using RadazUvodarIderezi.Scripts.UI.HUD;
using RadazUvodarIderezi.Scripts.UI.Kit;

namespace Content.Ui;

/// <summary>The kill feed in the upper right corner, and who is watched by a player who is dead.</summary>
[Package("Match")]
internal static class HudKills
{
    public static Entry<KillFeedPresenter> KillLine { get; } =
        new(() =>
        {
            var row = Containers.Loose().Row(12).Named("Kill").Padded(new Insets(14, 0)).Tall(32);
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
        var feed = hud.Element(hud.ModePanels, nameof(HUDLayout.KillFeedPanel))
            .AddRect("Lines")
            .Add(new ColumnLayout { Spacing = 2, Alignment = Anchor.TopRight })
            .SceneObject.Pinned(Anchor.TopRight, 560);
        var lines = feed.Add(
            new KillFeedCollectionPresenter
            {
                _subPresenterTemplate = KillLine.Value,
                _subPresenterParent = feed.Transform,
            }
        );
        feed.Add(new KillFeedBinder { _killFeedCollectionPresenter = lines });
        AddSpectation(hud.Screen.AddRect("Spectation"));
    }

    private static void AddSpectation(SceneObject root)
    {
        var label = root.Label("SPECTATING_LABEL", TextStyle.Caption with { Size = 22, Color = UiColors.Accent })
            .Pinned(Anchor.Bottom, 620, 32, 0, 336)
            .Aligned(Anchor.Center)
            .Inactive();
        var (killer, killerName, killerLevel) = SpectationPanel(root, "Killer", "KILLER_LABEL");
        var (mate, mateName, mateLevel) = SpectationPanel(root, "Teammate", default);
        var weapon = killer.Row().Named("Weapon").Aligned(Anchor.Center);
        var switches = mate.Row(Space.Wide).Named("Switches").Aligned(Anchor.Center);
        root.Add(
            new SpectationPresenter
            {
                _spectatingLabel = label.SceneObject,
                _killerPanel = killer,
                _killerName = killerName,
                _killerLevel = killerLevel,
                _weapon = weapon,
                _weaponIcon = WeaponIcon(weapon, 110, 46),
                _weaponName = weapon.Label(default, TextStyle.Lead with { Color = UiColors.Muted }),
                _teammatePanel = mate,
                _teammateName = mateName,
                _teammateLevel = mateLevel,
                _leftButton = switches.Hint("SPECTATING_PREVIOUS", Key.Q, GamepadButton.LeftShoulder),
                _rightButton = switches.Hint("SPECTATING_NEXT", Key.E, GamepadButton.RightShoulder),
                _respawnText = mate.Label(default, TextStyle.Number with { Color = UiColors.Gold })
                    .Aligned(Anchor.Center)
                    .Tall(40),
            }
        );
    }

    private static (SceneObject Panel, Text Name, LocaliseText Level) SpectationPanel(
        SceneObject root,
        string name,
        LocalisationKey caption
    )
    {
        var panel = root.Column(6)
            .Named(name)
            .Padded(new Insets(32, 22))
            .Pinned(Anchor.Bottom, 620, 0, 0, 90)
            .Entering()
            .Inactive();
        panel.Add(new Image { Sprite = Plates.Rounded, Color = UiColors.Night.WithAlpha(0.82f) });
        if (caption.IsValid)
        {
            panel.Label(caption, TextStyle.Caption with { Size = 20, Color = UiColors.Danger }).Aligned(Anchor.Center);
        }

        var who = panel.Row().Aligned(Anchor.Center);
        return (
            panel,
            who.Words("", TextStyle.Heading with { Size = 52, IsUpperCase = false }),
            who.Label(default, TextStyle.Small)
        );
    }

    private static WeaponIconPresenter WeaponIcon(SceneObject row, float width, float height) =>
        row.Icon(Icons.Skull)
            .Sized(width, height)
            .SceneObject.Add(new WeaponIconPresenter { _defaultIconSprite = Icons.Skull });
}
