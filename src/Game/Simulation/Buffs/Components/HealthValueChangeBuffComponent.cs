/*
 * Changes the bearer's hit points by an amount cut to a whole number, through the HitPoints that
 * Prepare looks up once when the buff is applied.
 */
using RadazUvodarIderezi.Scripts.Simulation.Firearm;

namespace RadazUvodarIderezi.Scripts.Simulation.Stats;

public sealed class HealthValueChangeBuffComponent : ValueChangeBuffBase
{
    private HitPoints? _hitPoints;

    protected override string GetNameKey() => "STAT_HEALTH_PER_SECOND";

    protected override void Prepare() => _hitPoints = _buff.BuffReceiver?.SceneObject.Get<HitPoints>();

    protected override void Act(int eventValue) =>
        _hitPoints?.RestoreOrRemoveHitPoints((int)DesiredChangeAmount(eventValue));
}
