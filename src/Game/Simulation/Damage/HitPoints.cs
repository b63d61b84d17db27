using Engine.Content;
using Engine.Net;
using RadazUvodarIderezi.Scripts.Core;
using RadazUvodarIderezi.Scripts.Simulation.Character;
using RadazUvodarIderezi.Scripts.Simulation.Stats;

namespace RadazUvodarIderezi.Scripts.Simulation.Firearm;

/// <summary>
/// Armour, health and bleed-out health. It stores them as they were at the last damage, and every peer works out the
/// present values from the time since. Only the authority changes them.
/// </summary>
[TickAfter(typeof(StatRegistry), typeof(Loadout))]
public sealed partial class HitPoints
    : NetworkBehaviour,
        IVitality,
        IMortal,
        IRespawn,
        IFollowLoadout,
        IOverrideStateTransition
{
    private const float Living = -1;

    [AutoGet]
    internal StatRegistry _statRegistry = null!;

    [AutoGet]
    internal CharacterInput? _characterInput;

    [AutoGet]
    internal CharacterStateMachine? _characterStateMachine;

    [AutoGet]
    internal IBleedOutAllowance? _playerBleedOut;

    [AutoGet]
    internal DamageReceiver? _damageReceiver;

    private int _evaluatedMaxHealth;
    private int _evaluatedMaxArmour;
    private bool _isBasedOnBleedOut;
    private bool _resetRequested;

    public HitPoints() => TimeOfDeath = Living;

    [Networked]
    public partial int ArmourOffset { get; private set; }

    /// <summary>
    /// When health or armour last changed by a hit, a gift or a loss. Both regenerations count from it.
    /// </summary>
    [Networked]
    public partial float LastTookDamageTime { get; private set; }

    [Networked]
    public partial int HealthOffset { get; private set; }

    [Networked]
    public partial int BleedOutHealthOffset { get; private set; }

    /// <summary>When the character died, in simulation time; -1 while he lives.</summary>
    [Networked(nameof(AnnounceDeath))]
    public partial float TimeOfDeath { get; private set; }

    [Networked]
    public partial float InvulnerabilityEndTime { get; private set; }

    /// <summary>Whoever dies without bleeding out still has all his bleed-out health, so the state is asked too.</summary>
    public bool IsAlive =>
        this.HasValidObject()
        && State != CharacterState.Dead
        && (HealthOffset > 0 || BleedOutHealthOffset > 0 || IsUnfilled);
    public bool IsAliveAndNotDowned => this.HasValidObject() && (HealthOffset > 0 || IsUnfilled) && !IsDownedState;
    public bool IsDownedState =>
        State is CharacterState.Dying or CharacterState.BleedingOut or CharacterState.Dead or CharacterState.Reviving;
    public bool IsBleedingOut => State == CharacterState.BleedingOut;
    public bool IsDying => State == CharacterState.Dying;
    public bool IsInvulnerable => InvulnerabilityEndTime >= Now;

    /// <summary>Whether going down is not yet the end. True also during the last bleed-out that is allowed.</summary>
    public bool CanBleedOut => _playerBleedOut is { } allowance && (allowance.CanBleedOut || IsBleedingOut);

    /// <summary>Regeneration counts from here if that is later: it moves when the maximum changes.</summary>
    [Networked]
    private partial float HealthRechargeTime { get; set; }

    /// <inheritdoc cref="HealthRechargeTime"/>
    [Networked]
    private partial float ArmourRechargeTime { get; set; }

    /// <summary>Its stats have not come yet, which is no reason to fall.</summary>
    private bool IsUnfilled => HealthOffset == 0 && LastTookDamageTime == 0;
    private CharacterState? State => _characterStateMachine?.CurrentState;
    private float Now => Runner.SimulationTime;

    /// <summary>Health at this moment; while downed, the bleed-out health.</summary>
    public int GetCurrentHealth(int maxHealth)
    {
        if (!IsAlive)
        {
            return 0;
        }

        // Nobody recovers from nothing by himself, however long he takes to fall.
        var isSpent = HealthOffset <= 0 && !IsDownedState && !IsUnfilled;
        if (isSpent || !_statRegistry.TryGetHitPointStats(out var stats))
        {
            return HealthOffset;
        }

        var since = Now - Math.Max(LastTookDamageTime, HealthRechargeTime);
        var change =
            IsDownedState && CanBleedOut
                ? -stats.BleedOutHealthDechargeRate * Math.Max(0, since - _playerBleedOut!.TimeSpentBeingRevived)
                : Math.Max(0, since - stats.HealthRechargeDelay) * stats.HealthRechargeRate;
        return Math.Clamp(
            (int)MathF.Floor(change) + (IsDownedState ? BleedOutHealthOffset : HealthOffset),
            0,
            Math.Max(0, maxHealth)
        );
    }

    public int GetCurrentArmour(int maxArmour)
    {
        if (!IsAlive || IsDownedState)
        {
            return 0;
        }

        if (!_statRegistry.TryGetHitPointStats(out var stats))
        {
            return ArmourOffset;
        }

        var since = Now - Math.Max(LastTookDamageTime, ArmourRechargeTime);
        return Math.Min(
            (int)(Math.Max(0, since - stats.ArmourRechargeDelay) * stats.ArmourRechargeRate) + ArmourOffset,
            maxArmour
        );
    }

    /// <summary>Fills everything, and again in the next tick, when the stats have followed whatever led to this.</summary>
    public void Reset()
    {
        if (!HasStateAuthority)
        {
            return;
        }

        (TimeOfDeath, _resetRequested) = (Living, true);
        if (!IsUnfilled && _statRegistry.TryGetHitPointStats(out var stats))
        {
            // The state machine may look before the next tick, and would strike the respawned down again.
            Refill(stats);
        }
    }

    public void Respawn() => Reset();

    void IFollowLoadout.OnBodyArmourResolved()
    {
        // One who has fallen would lose his time of death, and with it his respawn.
        if (IsUnfilled || IsAliveAndNotDowned)
        {
            Reset();
        }
    }

    public bool TryGetOverrideStateTransition(out CharacterState state)
    {
        state = IsDying && !IsAlive ? CharacterState.Dead : CharacterState.None;
        return state != CharacterState.None;
    }

    protected override void Spawned()
    {
        (_evaluatedMaxHealth, _evaluatedMaxArmour, _isBasedOnBleedOut) = (0, 0, false);
        _model.NumDowns.Value = 0;
        Reset();
    }

    protected override void Tick()
    {
        if (!_statRegistry.TryGetHitPointStats(out var stats))
        {
            return;
        }

        if (_resetRequested)
        {
            _resetRequested = false;
            Refill(stats);
        }

        if (HasStateAuthority)
        {
            RebaseHealth(stats);
            RebaseArmour(stats);
            FollowWishToDie();
        }

        if (Runner.IsForward)
        {
            _model.NumDowns.Value += IsDownedState && !_isBasedOnBleedOut ? 1 : 0;
            _isBasedOnBleedOut = IsDownedState;
            _evaluatedMaxHealth = IsDownedState ? stats.BleedOutMaxHealth : stats.MaxHealth;
            _evaluatedMaxArmour = IsDownedState ? _evaluatedMaxArmour : stats.MaxArmour;
            PublishModel(stats);
        }
    }

    private void Refill(in HitPointStats stats)
    {
        (ArmourOffset, HealthOffset, BleedOutHealthOffset) = (
            stats.MaxArmour,
            stats.MaxHealth,
            stats.BleedOutMaxHealth
        );
        (_evaluatedMaxArmour, _evaluatedMaxHealth, _isBasedOnBleedOut) = (
            stats.MaxArmour,
            stats.MaxHealth,
            IsDownedState
        );
    }

    private void RebaseHealth(in HitPointStats stats)
    {
        if (IsDownedState && stats.BleedOutMaxHealth != _evaluatedMaxHealth)
        {
            LastTookDamageTime = Now;
            BleedOutHealthOffset = GetCurrentHealth(stats.BleedOutMaxHealth);
        }
        else if (!IsDownedState && stats.MaxHealth != _evaluatedMaxHealth)
        {
            // Who stands up again has what his helper has given him, and nothing of what he had left to bleed.
            var current = _isBasedOnBleedOut ? HealthOffset : GetCurrentHealth(_evaluatedMaxHealth);
            HealthOffset = Math.Min(Math.Max(current, HealthOffset), stats.MaxHealth);
            HealthRechargeTime = Math.Max(LastTookDamageTime, Now - stats.HealthRechargeDelay);
        }
    }

    private void RebaseArmour(in HitPointStats stats)
    {
        if (!IsDownedState && stats.MaxArmour != _evaluatedMaxArmour)
        {
            ArmourOffset = GetCurrentArmour(Math.Min(_evaluatedMaxArmour, stats.MaxArmour));
            ArmourRechargeTime = Math.Max(LastTookDamageTime, Now - stats.ArmourRechargeDelay);
        }
    }

    private void FollowWishToDie()
    {
        if (_characterInput?.TryGetInput(out var input) == true && input.DesiredCharacterState == CharacterState.Dead)
        {
            Suicide();
            _damageReceiver?.CompleteOnDeath();
        }
    }
}
