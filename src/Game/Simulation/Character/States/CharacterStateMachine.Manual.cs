using System.Collections.Frozen;
using Engine.Mathematics;
using Microsoft.Extensions.Logging;
using static RadazUvodarIderezi.Scripts.Simulation.Character.CharacterState;

namespace RadazUvodarIderezi.Scripts.Simulation.Character;

// The moves that can be wished for. A guard enters the state, or refuses.
public sealed partial class CharacterStateMachine
{
    internal static FrozenDictionary<
        (CharacterState From, CharacterState To),
        Func<CharacterStateMachine, bool>
    > ManualStateTransitions { get; } =
        Table(
            ([Ready], Sprinting, static it => it._characterMovement.CanSprint() && it.EnterState(Sprinting)),
            ([Sprinting], Ready, static it => it.TryEnterSprintingRecoveryState()),
            ([Ready, Sprinting], Reloading, static it => it.TryEnterReloadingState()),
            ([Reloading], Ready, static it => it.HasRoundsInMagazine && it.CancelsReload() && it.EnterState(Ready)),
            ([Reloading], Sprinting, static it => it.CancelsReload() && it.EnterState(Sprinting)),
            (
                [Ready, Sprinting, Reloading, EquippingFirearm],
                UnequippingFirearm,
                static it => it.TryEnterUnequippingFirearmState()
            ),
            (
                [Ready, UnequippingFirearm, ResettingAbility],
                EquippingFirearm,
                static it => it.TryEnterEquippingFirearmState()
            ),
            ([UnequippingFirearm], Sprinting, static it => it.DesiresInputCancel() && it.EnterState(Sprinting)),
            ([Dying, BleedingOut, TraversingLink], Dead, static it => it.EnterState(Dead, it._deathDuration)),
            ([BleedingOut], Reviving, static it => it.TryEnterRevivingState()),
            ([UnequippingFirearm], ChargingAbility, static it => it.TryEnterAbilityChargingState()),
            ([ChargingAbility], ChargedAbility, static it => it.EnterState(ChargedAbility)),
            (
                [ChargedAbility],
                CastingAbility,
                static it => it.EnterState(CastingAbility, it._currentAbilityCaster?.ActiveDuration ?? 0)
            ),
            (
                [ChargingAbility, ChargedAbility, CastingAbility],
                ResettingAbility,
                static it => it.TryEnterResettingAbilityState()
            ),
            ([Ready], Interacting, static it => it.TryEnterInteractingState()),
            ([Interacting, TraversingLink], Ready, static it => it.EnterState(Ready)),
            ([Ready], Casing, static it => it.CasingModeActive && it.EnterState(Casing)),
            ([Ready], ProneEnter, static it => it.TryEnterFor(ProneEnter, it._npcTieDown?.ProneEnterDuration)),
            ([Prone], ProneExit, static it => it.TryEnterFor(ProneExit, it._npcTieDown?.ProneExitDuration)),
            ([Ready], TiedEnter, static it => it.TryEnterTiedEnterState()),
            (
                [Prone, ProneEnter],
                TiedEnterFromProne,
                static it => it.TryEnterFor(TiedEnterFromProne, it._npcTieDown?.TiedEnterFromProneDuration)
            ),
            ([Tied], TiedExit, static it => it.TryEnterFor(TiedExit, it._npcTieDown?.TiedExitDuration)),
            (
                [Ready, EquippingFirearm],
                Alerting,
                static it => it.TryEnterFor(Alerting, it._heistAlertnessIndicator?.DelayBeforeAlertingOthersStateLength)
            ),
            (
                [Ready, Sprinting, SprintingRecovery, Spawning, EquippingFirearm, UnequippingFirearm],
                TraversingLink,
                static it => it.EnterState(TraversingLink)
            ),
            (
                [Reloading, ReloadEnter, ReloadExit, ReloadWait],
                TraversingLink,
                static it => it.EnterState(TraversingLink)
            )
        );

    private bool HasRoundsInMagazine => _loadout is { AmmoInMagazine: > 0 };

    /// <summary>Gets up, from whatever state. Always true.</summary>
    public bool TryEnterRevivingState(float? durationOverride = null) =>
        EnterState(Reviving, durationOverride ?? _reviveDuration);

    private static FrozenDictionary<(CharacterState, CharacterState), Func<CharacterStateMachine, bool>> Table(
        params (CharacterState[] From, CharacterState To, Func<CharacterStateMachine, bool> Guard)[] rows
    ) =>
        rows.SelectMany(row => row.From, (row, from) => (Move: (from, row.To), row.Guard))
            .ToFrozenDictionary(entry => entry.Move, entry => entry.Guard);

    private void CheckManualStateTransitions(CharacterState from, CharacterState to)
    {
        if (from == to)
        {
            return;
        }

        if (to is None or SprintingRecovery)
        {
            _logger.LogError("Illegal manual destination state: {State}", to);
            to = None;
        }

        if (!ManualStateTransitions.TryGetValue((from, to), out var guard) || !guard(this))
        {
            FailedStateTransitionEventDispatcher.AddEvent(Runner.Tick, new(from, to));
        }
    }

    /// <summary>Refuses if the character lacks the component that knows the duration.</summary>
    private bool TryEnterFor(CharacterState state, float? duration) =>
        duration is not null && EnterState(state, duration);

    private bool DesiresInputCancel() => _characterInput.TryGetInput(out var input) && input.DesiresInputCancel;

    private bool CancelsReload() =>
        DesiresInputCancel()
        && _statRegistry.TryGetFirearmStats(out var firearm)
        && TimeInState < firearm.ReloadCancelDuration;

    private bool TryEnterSprintingRecoveryState() =>
        _statRegistry.TryGetCharacterStats(out var stats)
        && EnterState(SprintingRecovery, stats.SprintRecoveryDuration);

    private bool TryEnterReloadingState()
    {
        if (!_statRegistry.TryGetFirearmStats(out var firearm) || _firearmSimulator?.CheckIfCanReload() != true)
        {
            return false;
        }

        if (firearm.SingleRoundReload)
        {
            return EnterState(ReloadEnter, firearm.ReloadEnterDuration);
        }

        CharacterAnimationRenderer?.OverrideReloadAnim(HasRoundsInMagazine);
        return BeginReloading(firearm.ReloadDuration);
    }

    private bool BeginReloading(float duration)
    {
        _firearmSimulator?.QueueReload();
        return EnterState(Reloading, duration);
    }

    private bool TryEnterUnequippingFirearmState() =>
        _statRegistry.TryGetFirearmStats(out var firearm)
        && EnterOrReverse(UnequippingFirearm, firearm.UnequipDuration, EquippingFirearm, firearm.EquipDuration);

    private bool TryEnterEquippingFirearmState() =>
        _statRegistry.TryGetFirearmStats(out var firearm)
        && EnterOrReverse(EquippingFirearm, firearm.EquipDuration, UnequippingFirearm, firearm.UnequipDuration);

    /// <summary>Coming from its opposite, a state has only as much to undo as that one has done.</summary>
    private bool EnterOrReverse(CharacterState state, float duration, CharacterState opposite, float oppositeDuration)
    {
        var share =
            CurrentState == opposite && oppositeDuration > 0 ? Scalars.Clamp01(TimeInState / oppositeDuration) : 1;
        return EnterState(state, duration * share, duration * (1 - share));
    }

    private bool TryEnterAbilityChargingState()
    {
        var caster = CasterThatHasBegun();
        _currentAbilityCaster = caster ?? _currentAbilityCaster;
        if (HasStateAuthority)
        {
            OverrideAbilityAnimationRPC();
        }

        return EnterState(ChargingAbility, caster?.ChargeDuration ?? 0);
    }

    private bool TryEnterResettingAbilityState()
    {
        var duration = _currentAbilityCaster?.ResetDuration ?? 0;
        return CurrentState == ChargingAbility
            ? EnterState(ResettingAbility, TimeInState, duration - TimeInState)
            : EnterState(ResettingAbility, duration);
    }

    private IAbilityCasting? CasterThatHasBegun() =>
        _throwableAbilityCaster is { HasBegunCast: true } ? _throwableAbilityCaster
        : _classAbilityCaster is { HasBegunCast: true } ? _classAbilityCaster
        : null;

    private bool TryEnterInteractingState() =>
        _interactor is { InteractionEndTime: not 0 and var end }
        && EnterState(Interacting, end - Runner.SimulationTime);

    private bool TryEnterTiedEnterState()
    {
        if (_npcTieDown is not null && HasStateAuthority)
        {
            OverrideTiedEnterAnimationRPC();
        }

        return TryEnterFor(TiedEnter, _npcTieDown?.TiedEnterDuration);
    }
}
