/*
 * Builds the kill feed and the card shown while spectating. The feed is an arrangeable element
 * among the mode panels, so it fades with them; its collection presenter makes lines from the
 * KillLine template, and a binder on the same object is given that presenter. The spectation card
 * lies directly on the screen and holds a killer panel and a teammate panel, which both start
 * hidden and are switched by one presenter on the root. Who and WeaponIcon build the pieces that
 * are needed more than once.
 */
using Content.Baking;
using Engine.Injection;
using Engine.Input;
using Engine.Mathematics;
using Engine.Scenes;
using Engine.Ui;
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
            // The notification column in HudFrame is placed with this height in mind: five lines
            // and the gaps of 2 between them take 5 x 32 + 4 x 2 = 168.
            var row = Containers.Loose().Row(12).Named("Kill").Padded(new Insets(14, 0)).Tall(32);
            var name = TextStyle.Lead with { Size = 20 };
            row.Add<SmartInjectionRoot>();
            // The initialisers also add the children, so their order is the order in the row: left
            // name, weapon, right name.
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
        // Needs the collection presenter, so it comes after it.
        feed.Add(new KillFeedBinder { _killFeedCollectionPresenter = lines });
        AddSpectation(hud.Screen.AddRect("Spectation"));
    }

    private static void AddSpectation(SceneObject root)
    {
        // The card starts hidden, while the root with the presenter stays active and can show it.
        var card = root.Panel("Card", padding: 26).Pinned(Anchor.Bottom, 620, 0, 0, 90).Entering().Inactive();
        card.Require<ColumnLayout>().Spacing = Space.Tight;
        var head = card.Row(Space.Tight).Named("Head").Tall(28);
        head.Icon(Icons.Eye, 22, UiColors.Accent);
        head.Label("SPECTATING_LABEL", TextStyle.Caption with { Size = 20, Color = UiColors.Accent });

        var killer = card.Column(Space.Tight).Named("Killer").Inactive();
        var face = killer.Row(Space.Near).Named("Who");
        // Hidden separately from its panel, so the killer's name and weapon can be shown without a
        // face.
        var portrait = face.Portrait(104).Inactive();
        var words = face.Column(2).Grow();
        words.Label("KILLER_LABEL", TextStyle.Caption with { Size = 18, Color = UiColors.Danger });
        var (killerName, killerLevel) = Who(words);
        // Stays empty until the presenter below is made, whose initialisers add the icon and then
        // the name.
        var weapon = words.Row(12).Named("Weapon");

        var mate = card.Column(Space.Tight).Named("Teammate").Inactive();
        var (mateName, mateLevel) = Who(mate);
        var switches = mate.Row(Space.Wide).Named("Switches");
        // Besides filling fields, this adds the last children. The respawn text comes after the
        // switches and thus stands under them; both belong to the teammate panel and are hidden
        // along with it.
        root.Add(
            new SpectationPresenter
            {
                _spectatingLabel = card,
                _killerPanel = killer,
                _killerName = killerName,
                _killerLevel = killerLevel,
                _killerPortrait = portrait.Require<CharacterPresenter>(),
                _weapon = weapon,
                _weaponIcon = WeaponIcon(weapon, 110, 40),
                _weaponName = weapon.Label(default, TextStyle.Lead with { Color = UiColors.Muted }),
                _teammatePanel = mate,
                _teammateName = mateName,
                _teammateLevel = mateLevel,
                _leftButton = switches.Hint("SPECTATING_PREVIOUS", Key.Q, GamepadButton.LeftShoulder),
                _rightButton = switches.Hint("SPECTATING_NEXT", Key.E, GamepadButton.RightShoulder),
                _respawnText = mate.Label(default, TextStyle.Number with { Color = UiColors.Gold }).Tall(34),
            }
        );
    }

    /// <summary>
    /// A player's name with the level beside it. The name is plain text and keeps its own case,
    /// while the level is a localised label whose text is set later.
    /// </summary>
    private static (Text Name, LocaliseText Level) Who(SceneObject column)
    {
        var who = column.Row().Named("Name");
        return (
            who.Words("", TextStyle.Heading with { Size = 48, IsUpperCase = false }),
            who.Label(default, TextStyle.Small)
        );
    }

    /// <summary>
    /// The skull is both the sprite that the icon starts with and the presenter's default. The
    /// presenter sits on the icon's own object, within the given size.
    /// </summary>
    private static WeaponIconPresenter WeaponIcon(SceneObject row, float width, float height) =>
        row.Icon(Icons.Skull)
            .Sized(width, height)
            .SceneObject.Add(new WeaponIconPresenter { _defaultIconSprite = Icons.Skull });
}
