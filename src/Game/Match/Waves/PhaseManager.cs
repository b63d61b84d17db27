/*
 * Runs the assault as a cycle of Staging, Engaging and Regrouping. On the authority, Tick compares
 * simulation time and the ticket counts with the limits below, and IncrementPhase picks the next
 * phase; ChangePhase then sets its times and tells the handlers. CurrentPhase and LoudModeStarted
 * are networked, and their change callbacks carry them into the model and start the music. The
 * cycle begins with StartLoudMode, either from the match config or when the heist turns loud.
 */
using Engine.Async;
using Engine.Content;
using Engine.Injection;
using Engine.Net;
using Engine.Reactive;
using Engine.Scenes;
using Microsoft.Extensions.Logging;
using RadazUvodarIderezi.Scripts.Core;
using RadazUvodarIderezi.Scripts.Heist;
using RadazUvodarIderezi.Scripts.UI;

namespace RadazUvodarIderezi.Scripts.Match;

/// <summary>
/// The police's answer to a loud heist: they gather, attack and fall back, over and over. The authority decides when, and
/// the components beside this one what each phase means.
/// </summary>
public sealed partial class PhaseManager : NetworkBehaviour, IProvideModelOutput<PhaseManager.Model>
{
    [Serialized]
    internal float _maxStagingPhaseSeconds = 20;

    /// <summary>An attack is not called off before.</summary>
    [Serialized]
    internal float _minEngagingPhasePursuitSeconds = 90;

    /// <summary>
    /// From here on the attack wraps up, however few tickets were refunded.
    /// </summary>
    [Serialized]
    internal float _maxEngagingPhasePursuitSeconds = 150;

    /// <summary>For the last part of an attack, in which nobody new comes.</summary>
    [Serialized]
    internal float _maxEngagingPhaseWrapUpSeconds = 15;

    [Serialized]
    internal float _maxRegroupingPhaseSeconds = 10;

    /// <summary>So many tickets sent home wear an attack out.</summary>
    [Serialized]
    internal int _minTicketRefundsToEnterWrapUp = 25;

    /// <summary>An attack is over when no more than these are left of it.</summary>
    [Serialized]
    internal int _maxSpentTicketsToExitEngagingPhase = 5;

    [AutoGet]
    internal TicketManager _ticketManager = null!;

    [AutoGet]
    internal GlobalHeistAlertness? _globalHeistAlertness;

    [Inject]
    private Locator<MatchConfig> _matchConfigLocator = null!;

    [Inject]
    private ILogger _logger = null!;

    private readonly Model _model = new();
    private List<IHandlePvePhaseChanges> _pvePhaseChangeHandlers = [];
    private Throttler _throttler = new(period: 1);
    /// <summary>
    /// Lets the wrap-up start once per attack, or its end would be pushed back at each check.
    /// ChangePhase resets it.
    /// </summary>
    private bool _engagingPhaseWrapUpStarted;
    /// <summary>
    /// This and the three below are points in Runner.SimulationTime, not durations.
    /// </summary>
    private float _currentPhaseStartTime;
    private float _currentPhaseEndTime;
    /// <summary>
    /// 0 means that there is no pause to measure.
    /// </summary>
    private float _lowTensionStartTime;
    private float _lowTensionEndTime;
    private RenderOutput _renderOutput;

    [Networked(nameof(OnCurrentPhaseChanged))]
    public partial Phase CurrentPhase { get; private set; }

    /// <summary>Whether the assaults have begun.</summary>
    [Networked(nameof(OnLoudModeStartedChanged))]
    public partial bool LoudModeStarted { get; internal set; }

    /// <summary>Below 0 while a phase is yet to begin.</summary>
    private float CurrentPhaseTime => Runner.SimulationTime - _currentPhaseStartTime;

    private bool CurrentPhaseDurationExceeded => Runner.SimulationTime > _currentPhaseEndTime;

    public Model GetModel() => _model;

    /// <summary>On the authority.</summary>
    public RenderOutput GetRenderOutput() => _renderOutput;

    /// <summary>
    /// Collected before loud mode can start, so that the first phase change reaches the handlers.
    /// </summary>
    protected override void Awake() => _pvePhaseChangeHandlers = SceneObject.GetAll<IHandlePvePhaseChanges>();

    protected override void Start() => InitializeAsync().Forget();

    /// <summary>
    /// The pause spans Regrouping and the Staging after it. With 10 and 20 seconds it lasts 30, so
    /// 15 seconds in the value is 0.5. The test for 0 also avoids dividing 0 by 0.
    /// </summary>
    protected override void PublishOutputs() =>
        _renderOutput = new(
            _lowTensionStartTime == 0
                ? 0
                : (Runner.SimulationTime - _lowTensionStartTime) / (_lowTensionEndTime - _lowTensionStartTime)
        );

    protected override void Tick()
    {
        // The throttler comes last, so it does not advance before there is a phase to time.
        if (
            !HasStateAuthority
            || !LoudModeStarted
            || CurrentPhase == Phase.None
            || !_throttler.TryTick(Runner.DeltaTime)
        )
        {
            return;
        }

        if (!_engagingPhaseWrapUpStarted && EngagingPhaseWrapUpConditionsMet())
        {
            // Brings the end forward. An attack worn out after 100 seconds now ends by 115, not at
            // the 165 set when it began.
            _currentPhaseEndTime = Runner.SimulationTime + _maxEngagingPhaseWrapUpSeconds;
            // IsAttackBeaten needs spawning to be inactive, so this also lets the attack end
            // early.
            _ticketManager.StopSpawning();
            _engagingPhaseWrapUpStarted = true;
        }

        if (CurrentPhaseDurationExceeded || IsAttackBeaten())
        {
            IncrementPhase();
        }
    }

    private async Task InitializeAsync()
    {
        var config = await _matchConfigLocator.ToTask(DestroyToken);
        // Must precede PlayPhaseMusic, which looks the phase up here. A phase that changed before
        // the config arrived gets its music by that call.
        _music = config.LevelConfigAsset.PhaseMusicConfig;
        if (_music.Count == 0)
        {
            _logger.LogError("Level config does not have phase music assigned");
        }

        PlayPhaseMusic();
        if (config.StartInLoudMode)
        {
            StartLoudMode();
        }

        // Subscribed after the start in loud mode; the check of LoudModeStarted keeps the assault
        // from being started over.
        _globalHeistAlertness?.GetModel().LoudMode.Subscribe(OnLoudModeChanged).AddTo(this);
    }

    private void OnLoudModeChanged(bool loudMode)
    {
        if (loudMode && !LoudModeStarted)
        {
            StartLoudMode();
        }
    }

    /// <summary>On a client it does nothing: what it knows of the phases comes from the authority.</summary>
    private void StartLoudMode()
    {
        if (HasStateAuthority)
        {
            _logger.LogInformation("PhaseManager: Starting loud mode!");
            LoudModeStarted = true;
            // The delay moves both start and end, so the first Staging still has its full length
            // once it begins.
            ChangePhase(Phase.Staging, _maxStagingPhaseSeconds, TicketManager.InitialSpawnDelay);
        }
    }

    private void ChangePhase(Phase phaseType, float duration, float delaySeconds = 0)
    {
        // Read before it is overwritten, as the handlers are told both phases.
        var previous = CurrentPhase;
        CurrentPhase = phaseType;
        _currentPhaseStartTime = Runner.SimulationTime + delaySeconds;
        _currentPhaseEndTime = _currentPhaseStartTime + duration;
        _engagingPhaseWrapUpStarted = false;
        // Regrouping opens the pause and Engaging clears it. Staging leaves it as it is, so the
        // pause runs on after Regrouping, and the very first Staging has none.
        if (phaseType != Phase.Staging)
        {
            (_lowTensionStartTime, _lowTensionEndTime) =
                phaseType == Phase.Regrouping
                    ? (
                        Runner.SimulationTime,
                        Runner.SimulationTime + _maxRegroupingPhaseSeconds + _maxStagingPhaseSeconds
                    )
                    : (0, 0);
        }

        // Comes last, so a handler that reads CurrentPhase already finds the new one.
        _pvePhaseChangeHandlers.ForEach(handler => handler.OnPvePhaseChanged(previous, phaseType));
    }

    /// <summary>
    /// With the default values, 120 seconds and 25 refunded tickets are enough, 120 and 24 are not,
    /// and past 150 seconds the refunds no longer matter. At 90 or less it is false whatever the
    /// refunds.
    /// </summary>
    private bool EngagingPhaseWrapUpConditionsMet() =>
        CurrentPhase == Phase.Engaging
        && CurrentPhaseTime > _minEngagingPhasePursuitSeconds
        && (
            CurrentPhaseTime > _maxEngagingPhasePursuitSeconds
            || _ticketManager.TicketsRefundedThisPhase >= _minTicketRefundsToEnterWrapUp
        );

    /// <summary>
    /// While spawning is active, few spent tickets may just mean that the attack has barely begun.
    /// By default 5 left count as beaten, 6 do not.
    /// </summary>
    private bool IsAttackBeaten() =>
        CurrentPhase == Phase.Engaging
        && !_ticketManager.SpawningActive
        && _ticketManager.SpentTickets <= _maxSpentTicketsToExitEngagingPhase;

    private void IncrementPhase()
    {
        switch (CurrentPhase)
        {
            case Phase.Staging:
                // The longest an attack can last, 165 seconds by default: the full pursuit and
                // then the wrap-up.
                ChangePhase(Phase.Engaging, _maxEngagingPhasePursuitSeconds + _maxEngagingPhaseWrapUpSeconds);
                break;
            case Phase.Engaging:
                ChangePhase(Phase.Regrouping, _maxRegroupingPhaseSeconds);
                break;
            // Reached from Regrouping, which closes the circle; Tick does not get here in None.
            default:
                ChangePhase(Phase.Staging, _maxStagingPhaseSeconds);
                break;
        }
    }

    private void OnCurrentPhaseChanged()
    {
        _model.CurrentPhase.Value = CurrentPhase;
        PlayPhaseMusic();
    }

    private void OnLoudModeStartedChanged() => _model.LoudModeStarted.Value = LoudModeStarted;

    /// <param name="NormalizedLowTensionTime">How much of the pause after an attack is over; 0 while there is none.</param>
    public readonly record struct RenderOutput(float NormalizedLowTensionTime);

    public sealed class Model
    {
        public ReactiveProperty<Phase> CurrentPhase { get; } = new();
        public ReactiveProperty<bool> LoudModeStarted { get; } = new();
    }
}
