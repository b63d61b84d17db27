/*
 * Passes each hit point value on to the health bar or the armour row, and colours the health parts
 * by the fraction that is left.
 */
using Engine.Content;
using Engine.Scenes;
using Engine.Ui;
using RadazUvodarIderezi.Scripts.Simulation.Firearm;
using RadazUvodarIderezi.Scripts.UI.Kit;

namespace RadazUvodarIderezi.Scripts.UI.HUD;

/// <summary>Shows hit points as a bar of health and a row of armour.</summary>
public sealed class HealthAndArmourBarPresenter : ComponentPresenter<HitPoints.Model>
{
    [Serialized]
    internal DamageBar _healthBar = null!;

    [Serialized]
    internal ArmourLayoutGroup _armourLayoutGroup = null!;

    /// <summary>Hidden for one who wears none: a segment without a range would look full.</summary>
    [Serialized]
    internal SceneObject _armourRow = null!;

    [Serialized]
    internal Graphic[] _healthParts = [];

    [Serialized]
    internal float _lowHealthFraction = 0.3f;

    /// <summary>
    /// Maximum before current, for both kinds: a bar clamps a value to the range it has when the
    /// value arrives.
    /// </summary>
    public override IEnumerable<IDisposable> BindInternal(HitPoints.Model model) =>
        [
            model.MaxHealth.Subscribe(_healthBar.SetMaxValue),
            model.CurrentHealth.Subscribe(_healthBar.SetValue),
            model.MaxArmour.Subscribe(ShowMaxArmour),
            model.CurrentArmour.Subscribe(_armourLayoutGroup.SetArmour),
            model.NormalizedHealth.Subscribe(WarnIfLow),
        ];

    private void ShowMaxArmour(int maxArmour)
    {
        // Even a maximum of 0 is passed on, which leaves one segment with the range 0 to 0; the
        // row is then hidden.
        _armourLayoutGroup.SetMaxArmour(maxArmour);
        _armourRow.IsActive = maxArmour > 0;
    }

    private void WarnIfLow(float fraction)
    {
        foreach (var part in _healthParts)
        {
            // Strictly below: with the default of 0.3, exactly 0.3 is not yet low.
            part.Color = fraction < _lowHealthFraction ? UiColors.Danger : UiColors.Text;
        }
    }
}
