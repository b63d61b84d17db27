using static RadazUvodarIderezi.Scripts.Simulation.Character.CharacterState;

namespace RadazUvodarIderezi.Scripts.Simulation.Character;

// What follows by itself: once a state's timer has run out, or in every tick if it has none.
public sealed partial class CharacterStateMachine
{
    private void CheckAutoStateTransitions()
    {
        if (AutoExitStateTime > 0 && Runner.SimulationTime < AutoExitStateTime)
        {
            return;
        }

        _ = CurrentState switch
        {
            None => InitializeCharacterState(useSpawnAnim: _startsInSpawningState && HasOwnEntrance),
            Spawning => InitializeCharacterState(useSpawnAnim: false),
            Sprinting => !_characterMovement.CanSprint() && TryEnterSprintingRecoveryState(),
            SprintingRecovery or ReloadExit or EquippingFirearm or Reviving or Interacting => EnterState(Ready),
            ProneExit or TiedExit or Alerting => EnterState(Ready),
            ProneEnter => EnterState(Prone),
            TiedEnter or TiedEnterFromProne => EnterState(Tied),
            Dying => LeaveDying(),
            ReloadEnter => LeaveReloadEnter(),
            Reloading => LeaveReloading(),
            ReloadWait => LeaveReloadWait(),
            UnequippingFirearm => LeaveUnequippingFirearm(),
            Casing => LeaveCasing(),
            EquippingMask => LeaveEquippingMask(),
            _ => false,
        };
    }

    private bool LeaveDying()
    {
        if (_hitPoints is not { CanBleedOut: true })
        {
            return EnterState(Dead);
        }

        _playerBleedOut?.StartBleedOut();
        return EnterState(BleedingOut);
    }

    private bool LeaveReloadEnter()
    {
        _tacticalReloadExit = HasRoundsInMagazine;
        return _statRegistry.TryGetFirearmStats(out var firearm) && BeginReloading(firearm.ReloadDuration);
    }

    private bool LeaveReloading()
    {
        if (!_statRegistry.TryGetFirearmStats(out var firearm))
        {
            return false;
        }

        if (firearm.SingleRoundReload)
        {
            return EnterState(ReloadWait);
        }

        _firearmSimulator?.CompleteReload();
        return EnterState(Ready);
    }

    private bool LeaveReloadWait()
    {
        if (!_statRegistry.TryGetFirearmStats(out var firearm))
        {
            return false;
        }

        if (_loadout is { AmmoInInventory: not 0 } && _loadout.AmmoInMagazine < firearm.MagazineSize)
        {
            return BeginReloading(firearm.ReloadDuration);
        }

        CharacterAnimationRenderer?.OverrideReloadExitAnim(_tacticalReloadExit);
        return EnterState(ReloadExit, firearm.ReloadExitDuration);
    }

    private bool LeaveUnequippingFirearm()
    {
        if (CasterThatHasBegun() is not null)
        {
            return false;
        }

        _loadout?.IncrementFirearmIndex();
        return _statRegistry.TryGetFirearmStats(out var firearm) && EnterState(EquippingFirearm, firearm.EquipDuration);
    }

    private bool LeaveCasing()
    {
        if (CasingModeActive)
        {
            return false;
        }

        if (HasStateAuthority)
        {
            ExitCasingRPC();
        }

        return EnterState(EquippingMask, _casingMode?.MaskEquipSeconds ?? 0);
    }

    /// <summary>With nothing to draw he is ready at once.</summary>
    private bool LeaveEquippingMask() => TryEnterEquippingFirearmState() || EnterState(Ready);
}
