using Engine.Content;
using Engine.Injection;
using Engine.Mathematics;
using Engine.Net;
using Microsoft.Extensions.Logging;
using RadazUvodarIderezi.Scripts.Core;
using RadazUvodarIderezi.Scripts.Simulation.Stats;

namespace RadazUvodarIderezi.Scripts.Simulation.Character;

/// <summary>
/// What a character is doing, and the only writer of that. Others wish for a state through the input or through
/// <see cref="IOverrideStateTransition"/>; tables say which wishes are granted and what follows when time is up.
/// </summary>
[TickAfter(typeof(CharacterMovement), typeof(IVitality))]
public sealed partial class CharacterStateMachine
    : NetworkBehaviour,
        IRespawn,
        ITransitionFromAiToHuman,
        ITransitionFromHumanToAi
{
    private const float NoTimer = -1;

    [AutoGet]
    internal CharacterStance _characterStance = null!;

    [AutoGet]
    internal CharacterInput _characterInput = null!;

    [AutoGet]
    internal CharacterMovement _characterMovement = null!;

    [AutoGet]
    internal StatRegistry _statRegistry = null!;

    [AutoGet]
    internal ICarriedFirearms? _loadout;

    [AutoGet]
    internal IVitality? _hitPoints;

    [AutoGet]
    internal IFirearmHandling? _firearmSimulator;

    [AutoGet]
    internal IMaskAnimations? _characterRenderRoot;

    [AutoGet]
    internal IBleedOut? _playerBleedOut;

    [AutoGet]
    internal IInteracting? _interactor;

    [AutoGet]
    internal ICasing? _casingMode;

    [AutoGet]
    internal ITieDown? _npcTieDown;

    [AutoGet]
    internal IAlertOthers? _heistAlertnessIndicator;

    [AutoGet]
    internal AnimOverridesConfig? _animOverrides;

    [Serialized]
    internal float _dyingDuration = 0.5f;

    [Serialized]
    internal float _deathDuration = 1.9f;

    [Serialized]
    internal float _reviveDuration = 1.5f;

    /// <summary>If its spawn point has an entrance for it.</summary>
    [Serialized]
    internal bool _startsInSpawningState;

    /// <summary>Of the entrance; 0 for a single tick.</summary>
    [Serialized]
    internal float _spawningDuration;

    [Inject]
    private Locator<IMatchRules> _matchLocator = null!;

    [Inject]
    private ILogger _logger = null!;

    private IOverrideStateTransition[] _desireStateTransitions = [];
    private IAbilityCasting? _classAbilityCaster;
    private IAbilityCasting? _throwableAbilityCaster;
    private IAbilityCasting? _currentAbilityCaster;
    private bool _tacticalReloadExit;

    [Networked(nameof(OnStateChanged))]
    public partial CharacterState CurrentState { get; private set; }

    [Networked]
    public partial float EnterStateTime { get; private set; }

    /// <summary>When the state's timer runs out; -1 if it has none.</summary>
    [Networked]
    public partial float AutoExitStateTime { get; private set; }

    /// <summary>Seconds by which the state began part-way, because it reverses another.</summary>
    [Networked]
    public partial float SkipAheadTime { get; private set; }

    public float TimeSinceEnteredState => SkipAheadTime + TimeInState;

    /// <summary>Seconds in the present state, at the moment that this frame shows of the character.</summary>
    public float RenderTimeSinceEnteredState =>
        SkipAheadTime + ((IsProxy ? Runner.InterpolationRenderTime : Runner.SimulationRenderTime) - EnterStateTime);

    public float? Duration => AutoExitStateTime > 0 ? SkipAheadTime + (AutoExitStateTime - EnterStateTime) : null;

    public float StateNormalizedTime =>
        Duration switch
        {
            null => 0,
            <= 0 => 1,
            float duration => Scalars.Clamp01(TimeSinceEnteredState / duration),
        };

    public bool StateHasEnded => TimeSinceEnteredState > Duration;

    /// <summary>False while the character is down or dead.</summary>
    public bool NeedsInput =>
        CurrentState is not (CharacterState.Dying or CharacterState.BleedingOut or CharacterState.Dead);

    public bool CasingModeActive => this.HasValidObject() && _casingMode is { CasingModeActiveLocal: true };

    public bool IsTied => this.HasValidObject() && CurrentState is CharacterState.Tied or CharacterState.TiedEnter;

    public bool IsGettingTied => _npcTieDown is { TieInProgress: true };

    public SimulationEventDispatcher<StateTransitionEvent> SuccessfulStateTransitionEventDispatcher
    {
        get;
        private set;
    } = null!;

    /// <summary>Tells of a wish that is refused, in every tick in which it is.</summary>
    public SimulationEventDispatcher<StateTransitionEvent> FailedStateTransitionEventDispatcher { get; private set; } =
        null!;

    private float TimeInState => Runner.SimulationTime - EnterStateTime;

    [Inject]
    public void Inject(ObjectPoolRoot objectPoolRoot)
    {
        SuccessfulStateTransitionEventDispatcher = new(objectPoolRoot, ResimulationMode.Prune);
        FailedStateTransitionEventDispatcher = new(objectPoolRoot, ResimulationMode.Prune);
    }

    public void Respawn() => InitializeCharacterState(_startsInSpawningState);

    /// <summary>Whoever takes over a fallen character lies where that lay.</summary>
    public void TransitionFromAiToHuman()
    {
        if (NeedsInput && CurrentState != CharacterState.Reviving)
        {
            InitializeCharacterState(useSpawnAnim: false);
        }
    }

    /// <summary>What he had in hand to throw or to set up is put away: a bot would let go of it at once.</summary>
    public void TransitionFromHumanToAi()
    {
        if (
            CurrentState is CharacterState.ChargingAbility or CharacterState.ChargedAbility
            || (CurrentState == CharacterState.UnequippingFirearm && CasterThatHasBegun() is not null)
        )
        {
            InitializeCharacterState(useSpawnAnim: false);
        }
    }

    /// <summary>Enters a state without asking any table; nothing happens if it is the present one. Always true.</summary>
    internal bool EnterState(CharacterState state, float? duration = null, float skipAheadTime = 0)
    {
        if (state != CurrentState)
        {
            if (CurrentState == CharacterState.EquippingMask && HasStateAuthority)
            {
                // However it ends: whoever is shot in the middle of it would get up with the mask in his hand.
                ExitEquippingMaskRPC();
            }

            SuccessfulStateTransitionEventDispatcher.AddEvent(Runner.Tick, new(CurrentState, state));
            SkipAheadTime = skipAheadTime;
            CurrentState = state;
            EnterStateTime = Runner.SimulationTime;
            AutoExitStateTime = Runner.SimulationTime + duration ?? NoTimer;
        }

        return true;
    }

    protected override void Awake()
    {
        _desireStateTransitions = [.. SceneObject.GetAll<IOverrideStateTransition>()];
        var casters = SceneObject.GetAll<IAbilityCasting>();
        _classAbilityCaster = casters.Find(caster => caster.IsClassAbility);
        _throwableAbilityCaster = casters.Find(caster => !caster.IsClassAbility);
    }

    protected override void Spawned()
    {
        (PreviousState, _previousTimeSinceEnteredState, _output) = (default, 0, default);
        (_currentAbilityCaster, _tacticalReloadExit) = (null, false);
        _model.CharacterState.Value = CharacterState.None;
    }

    protected override void Tick()
    {
        if (_characterInput.TryGetInput(out var input))
        {
            CheckDowning();
            FollowWish(input.DesiredCharacterState);
        }
        else if (_characterInput.IsInputMissing)
        {
            // He falls and dies like anybody, and whatever he has begun comes to its end.
            CheckDowning();
            FollowWish(AutoExitStateTime > 0 ? CurrentState : CharacterState.None);
        }

        UpdateSimulationOutput();
    }

    private void CheckDowning()
    {
        if (!NeedsInput || CurrentState == CharacterState.Reviving || _hitPoints is not { IsAliveAndNotDowned: false })
        {
            return;
        }

        _classAbilityCaster?.ResetAbility();
        _throwableAbilityCaster?.ResetAbility();
        _hitPoints.SetBleedoutHealth();
        _characterMovement.SetCollision(false);
        EnterState(CharacterState.Dying, _dyingDuration);
    }

    private void FollowWish(CharacterState desired)
    {
        var isOverridden = OverrideDesiredCharacterState(ref desired);

        // Whoever has fallen without his mask on can still be helped up, or die.
        var isFallen = isOverridden && !NeedsInput;
        desired = CasingModeActive && !isFallen ? CharacterState.Casing : desired;
        if (desired == CharacterState.None)
        {
            return;
        }

        CheckManualStateTransitions(CurrentState, desired);
        if (!isOverridden)
        {
            CheckAutoStateTransitions();
        }
    }

    private bool OverrideDesiredCharacterState(ref CharacterState desired)
    {
        foreach (var component in _desireStateTransitions)
        {
            if (component.TryGetOverrideStateTransition(out var state))
            {
                desired = state;
                return true;
            }
        }

        return false;
    }

    private bool HasOwnEntrance =>
        _animOverrides?.OverrideAnimAssetIds.ContainsKey((int)CharacterState.Spawning) == true;

    private bool InitializeCharacterState(bool useSpawnAnim) =>
        EnterState(
            useSpawnAnim ? CharacterState.Spawning
                : CasingModeActive ? CharacterState.Casing
                : CharacterState.Ready,
            useSpawnAnim && _spawningDuration > 0 ? _spawningDuration : null
        );

    public readonly record struct StateTransitionEvent(CharacterState From, CharacterState To)
    {
        public override string ToString() => $"From: {From}, To: {To}";
    }
}
