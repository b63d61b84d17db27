/*
 * Restores or removes ammo in the bearer's loadout, cut to a whole number; without a loadout
 * nothing happens.
 */
namespace RadazUvodarIderezi.Scripts.Simulation.Stats;

public sealed class AmmoValueChangeBuffComponent : ValueChangeBuffBase
{
    protected override string GetNameKey() => "STAT_AMMO_PER_SECOND";

    protected override void Act(int eventValue) =>
        _buff.BuffReceiver?.Loadout?.RestoreOrRemoveAmmo((int)DesiredChangeAmount(eventValue));
}
