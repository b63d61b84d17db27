using Engine.Behaviours;
using RadazUvodarIderezi.Scripts.Simulation.Character;

namespace RadazUvodarIderezi.Scripts.Ai;

/// <summary>Whether less than a third of the magazine is left.</summary>
public sealed class IsLowOnRounds : ConditionTask<Loadout>
{
    protected override bool Check() =>
        Agent.TryGetEquippedFirearmIndex(out var slot)
        && 3 * Agent.AmmoInMagazine < Agent.GetModel().AmmoModels[slot].MaxAmmoInMagazine;
}
