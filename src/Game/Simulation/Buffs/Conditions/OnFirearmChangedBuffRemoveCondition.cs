namespace RadazUvodarIderezi.Scripts.Simulation.Stats;

/// <summary>Ends a buff when its bearer takes the other firearm.</summary>
public sealed class OnFirearmChangedBuffRemoveCondition : BuffComponent, IBuffRemoveCondition
{
    private int _affectedFirearmIndex;

    private int EquippedFirearmIndex =>
        _buff.BuffReceiver?.Loadout is { } loadout && loadout.TryGetEquippedFirearmIndex(out var index) ? index : 0;

    public override void OnBuffApplied() => _affectedFirearmIndex = EquippedFirearmIndex;

    public bool ShouldBeRemoved() => EquippedFirearmIndex != _affectedFirearmIndex;
}
