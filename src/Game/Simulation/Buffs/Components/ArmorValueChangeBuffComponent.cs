/*
 * Changes the bearer's armor by an amount cut to a whole number, through the HitPoints that
 * Prepare looks up once when the buff is applied.
 */
using RadazUvodarIderezi.Scripts.Simulation.Firearm;

namespace RadazUvodarIderezi.Scripts.Simulation.Stats;

public sealed class ArmorValueChangeBuffComponent : ValueChangeBuffBase
{
    private HitPoints? _hitPoints;

    protected override string GetNameKey() => "STAT_ARMOUR_PER_SECOND";

    protected override void Prepare() => _hitPoints = _buff.BuffReceiver?.SceneObject.Get<HitPoints>();

    protected override void Act(int eventValue) =>
        _hitPoints?.RestoreOrRemoveArmor((int)DesiredChangeAmount(eventValue));
}
