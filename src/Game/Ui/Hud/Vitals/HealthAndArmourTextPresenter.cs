/*
 * Ties four hit point values, current and maximum of both armour and health, each to a text of its
 * own.
 */
using Engine.Content;
using Engine.Ui;
using RadazUvodarIderezi.Scripts.Core;
using RadazUvodarIderezi.Scripts.Simulation.Firearm;

namespace RadazUvodarIderezi.Scripts.UI.HUD;

/// <summary>Shows hit points as numbers.</summary>
public sealed class HealthAndArmourTextPresenter : ComponentPresenter<HitPoints.Model>
{
    [Serialized]
    internal Text _currentArmourText = null!;

    [Serialized]
    internal Text _maxArmourText = null!;

    [Serialized]
    internal Text _currentHealthText = null!;

    [Serialized]
    internal Text _maxHealthText = null!;

    /// <summary>
    /// Unlike with the bars, the order does not matter: no number is clamped to another or worked
    /// out from it. The subscriptions are returned so that the caller can end them.
    /// </summary>
    public override IEnumerable<IDisposable> BindInternal(HitPoints.Model model) =>
        [
            model.MaxHealth.BindToTextWithPooledString(_maxHealthText),
            model.CurrentHealth.BindToTextWithPooledString(_currentHealthText),
            model.MaxArmour.BindToTextWithPooledString(_maxArmourText),
            model.CurrentArmour.BindToTextWithPooledString(_currentArmourText),
        ];
}
