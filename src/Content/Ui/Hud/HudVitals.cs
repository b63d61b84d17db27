/*
 * Builds the rows for armour and health, each an icon, a bar and a pair of numbers, and hands them
 * to two presenters: one moves the bars and the other writes the numbers. Both rows use the same
 * icon size, gap and bar width, which keeps their columns in line. AddTo has to run before
 * HudTouch.NameElements, which looks up the element made here. DamageBar is also open to other
 * classes that need a bar with a trail.
 */
using Content.Baking;
using Engine.Mathematics;
using Engine.Scenes;
using Engine.Ui;
using RadazUvodarIderezi.Scripts.UI.HUD;
using RadazUvodarIderezi.Scripts.UI.Kit;

namespace Content.Ui;

/// <summary>Armour over health, in the lower left corner.</summary>
[Package("Match")]
internal static class HudVitals
{
    /// <summary>
    /// Shared by the armour segments together and the health bar, so that the numbers after them
    /// start at the same place.
    /// </summary>
    private const float BarWidth = 270;
    private static readonly Color Steel = Color.Hex(0xB9D3F2);
    private static readonly Shape Fill = new() { Corners = 2 };
    private static readonly Shape Track = new()
    {
        Corners = 2,
        Fill = Color.Hex(0x2A323D, 0.7f),
        Shadow = new(Color.Black.WithAlpha(0.55f), 5),
    };

    /// <summary>
    /// The template that the armour row makes its segments from. It has no width of its own but
    /// grows, so that the segments share BarWidth between them.
    /// </summary>
    public static Entry<DamageBar> ArmourSegment { get; } =
        new(() => Containers.Loose().DamageBar(Steel, drainSeconds: 0.35f).Grow().Tall(10).Detached());

    public static void AddTo(HudFrame hud)
    {
        var element = hud.Element(hud.Manager._hitPointPanel, nameof(HUDLayout.HitPointPanel));
        element.Shade(Anchor.BottomLeft, 1100, 380, -330, -160);
        var panel = element.Column(0).Named("Vitals").Pinned(Anchor.BottomLeft, 520);
        var armourRow = panel.Row(12).Named("Armour").Tall(40);
        armourRow.Icon(Icons.Shield, 24, Steel);
        // Stays empty here. The layout group gets only the template.
        var segments = armourRow
            .Row(5)
            .Wide(BarWidth)
            .Add(new ArmourLayoutGroup { _armourSegmentTemplate = ArmourSegment.Value });
        var (armour, maxArmour) = Numbers(armourRow, 32, Steel);

        var healthRow = panel.Row(12).Named("Health").Tall(60);
        var cross = healthRow.Icon(Icons.Health, 24);
        var bar = healthRow.DamageBar(UiColors.Text, drainSeconds: 1.4f).Sized(BarWidth, 18);
        var (health, maxHealth) = Numbers(healthRow, 60, UiColors.Text);

        // The cross, the bar's fill and the current number are passed together as the parts that
        // stand for health. The trail and the maximum are left out.
        hud.Presenter._healthAndArmourBarPresenter = panel.Add(
            new HealthAndArmourBarPresenter
            {
                _healthBar = bar,
                _armourLayoutGroup = segments,
                _armourRow = armourRow,
                _healthParts = [cross, bar._primaryBarImage, health],
            }
        );
        hud.Presenter._healthAndArmourTextPresenter = panel.Add(
            new HealthAndArmourTextPresenter
            {
                _currentArmourText = armour,
                _maxArmourText = maxArmour,
                _currentHealthText = health,
                _maxHealthText = maxHealth,
            }
        );
    }

    /// <summary>
    /// Two fills on one track. The trail is added first, so it lies under the fill and shows only
    /// where it is the longer one. The seconds are for the trail: 0.35 for armour, and a slower 1.4
    /// for health.
    /// </summary>
    public static DamageBar DamageBar(this SceneObject parent, Color color, float drainSeconds)
    {
        var track = parent.Plate("DamageBar", Track).SceneObject;
        return track.Add(
            new DamageBar
            {
                _secondaryBarImage = track.Plate("Trail", Fill, Color.Hex(0xFFD9CF, 0.42f)),
                _primaryBarImage = track.Plate("Fill", Fill, color),
                _secondaryBarReactionSeconds = drainSeconds,
            }
        );
    }

    private static (Text Current, Text Most) Numbers(SceneObject parent, float size, Color color)
    {
        // A fixed width with the digits at its right edge keeps the slash in place when the number
        // goes from 100 to 99.
        var current = parent.Words("", HudLook.Figures(size)).OverScene().Colored(color).Wide(88).Aligned(Anchor.Right);
        // Slash and maximum get a row of their own, with a gap of 3 in place of the wider one of
        // the parent.
        var (row, small) = (parent.Row(3), HudLook.Figures(22) with { Color = UiColors.Muted });
        row.Words("/", small).OverScene();
        return (current, row.Words("", small).OverScene());
    }
}
