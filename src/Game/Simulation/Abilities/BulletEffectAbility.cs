using Engine.Content;
using Engine.Net;
using RadazUvodarIderezi.Scripts.Core;
using RadazUvodarIderezi.Scripts.Simulation.Character;
using RadazUvodarIderezi.Scripts.Simulation.Firearm;

namespace RadazUvodarIderezi.Scripts.Simulation.Stats;

/// <summary>Makes the rest of the magazine special. It is over with the last round, a reload, the firearm's putting away or its owner's death.</summary>
public sealed partial class BulletEffectAbility : NetworkBehaviour, IAbility
{
    [Serialized]
    internal BulletDamageEffects _bulletDamageEffects;

    [Networked]
    private partial int FirearmIndex { get; set; }

    /// <summary>Rounds that there were when it began; 0 while it does not work.</summary>
    [Networked]
    private partial int TotalBullets { get; set; }

    public AbilityCaster AbilityCaster { get; set; } = null!;

    public bool CanBeCast => AbilityCaster.Loadout.AmmoInMagazine > 0;

    private int BulletsLeft => AbilityCaster.Loadout.NetworkAmmunitionStates[FirearmIndex].AmmoInMagazine;

    private bool IsFirearmAtHand =>
        AbilityCaster.Loadout.EquippedFirearmIndex == FirearmIndex
        && AbilityCaster.CharacterStateMachine.CurrentState
            is not (
                CharacterState.Reloading
                or CharacterState.UnequippingFirearm
                or CharacterState.Dying
                or CharacterState.Dead
            );

    public void ExitState(AbilityState abilityState)
    {
        if (CanBeCast && AbilityCaster.Loadout.TryGetEquippedFirearmIndex(out var index))
        {
            FirearmIndex = index;
            TotalBullets = BulletsLeft;
            AbilityCaster.FirearmSimulator.BulletDamageEffects |= _bulletDamageEffects;
        }
    }

    public bool TryGetProgress(out float progress)
    {
        var isActive = this.HasValidObject() && TotalBullets != 0;
        progress = isActive ? (float)BulletsLeft / TotalBullets : 0;
        return isActive;
    }

    protected override void Despawned() => End();

    protected override void Tick()
    {
        if (TotalBullets != 0 && (BulletsLeft == 0 || !IsFirearmAtHand))
        {
            End();
        }
    }

    private void End()
    {
        if (HasStateAuthority && TotalBullets != 0 && AbilityCaster.FirearmSimulator.HasValidObject())
        {
            TotalBullets = 0;
            AbilityCaster.FirearmSimulator.BulletDamageEffects &= ~_bulletDamageEffects;
        }
    }
}
