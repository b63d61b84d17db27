using Engine.Behaviours;
using Engine.Content;
using Engine.Injection;
using Engine.Net;
using Microsoft.Extensions.Logging;
using RadazUvodarIderezi.Scripts.Analytics;
using RadazUvodarIderezi.Scripts.Core;
using RadazUvodarIderezi.Scripts.Heist;
using RadazUvodarIderezi.Scripts.Simulation.Character;
using RadazUvodarIderezi.Shared.Match;

namespace RadazUvodarIderezi.Scripts.Match;

/// <summary>
/// The course of one match. The authority moves it on and every peer follows. What kind of game it is comes from the
/// rules beside it on its template, which it knows only by their interfaces.
/// </summary>
// So that its rules protect one who has respawned before anybody can fire again.
[TickAfter(typeof(Respawner))]
public sealed partial class MatchMode : NetworkBehaviour, IMatchRules, IMatchStateChangedHandler
{
    public const float StartMatchTimeoutSeconds = 120;
    public const float ServerEndDelaySeconds = 5;
    private const float NotYet = -1;

    [AutoGet]
    internal MatchTimer? _matchTimer;

    [Serialized]
    internal MatchModeCategory _matchModeCategory;

    [Serialized]
    internal string _matchModeDescription = "";

    [Serialized]
    internal bool _playerVersusPlayer;

    /// <summary>Seconds between two looks at the conditions; 0 is every tick.</summary>
    [Serialized]
    internal float _checkDuration;

    [Serialized]
    internal int _countdownSeconds = 5;

    [Serialized]
    internal BehaviourTree? _aiBehaviourTree;

    [Serialized]
    internal float _matchEndResultsScreenDurationSeconds = 5;

    [Inject]
    private Locator<MatchMode> _matchModeLocator = null!;

    [Inject]
    private Locator<IMatchRules> _rulesLocator = null!;

    [Inject]
    private Scope _scope = null!;

    [Inject]
    private ILogger _logger = null!;

    // These are missing where characters play in a scope that has no game around it, as in the gallery.
    [Inject(Optional = true)]
    private LevelObjectiveDirector? _levelObjectiveDirector;

    [Inject(Optional = true)]
    private MatchSummariser? _summariser;

    [Inject(Optional = true)]
    private AnalyticsFacade? _analyticsFacade;

    private List<IMatchStateChangedHandler> _stateChangedHandlers = [];

    public MatchMode() =>
        (MatchLaunchTime, MatchCountdownStartTime, MatchStartTime, MatchEndTime) = (NotYet, NotYet, NotYet, NotYet);

    public enum State
    {
        WaitingToLaunch = 0,
        WaitingToStart = 1,
        Countdown = 2,
        InProgress = 3,
        DisplayingResults = 4,
        Ending = 5,
        Ended = 6,

        /// <summary>The start conditions were not met in time.</summary>
        Timeout = 7,
    }

    [Networked(nameof(AnnounceState))]
    public partial State CurrentState { get; internal set; }

    /// <summary>In the simulation's seconds, as are the other times, which are -1 until they have come.</summary>
    [Networked]
    public partial float CurrentStateStartTime { get; private set; }

    [Networked]
    public partial float MatchLaunchTime { get; private set; }

    /// <summary>A second after the state has become <see cref="State.Countdown"/>.</summary>
    [Networked]
    public partial float MatchCountdownStartTime { get; private set; }

    [Networked]
    public partial float MatchStartTime { get; private set; }

    [Networked]
    public partial float MatchEndTime { get; private set; }

    public float TimeSinceLaunch => MatchLaunchTime < 0 ? 0 : Now - MatchLaunchTime;
    public float TimeSinceStart => MatchStartTime < 0 ? 0 : Now - MatchStartTime;
    public MatchModeCategory MatchModeCategory => _matchModeCategory;

    /// <summary>The text key of what the mode is about.</summary>
    public string MatchModeDescription => _matchModeDescription;
    public bool PlayerVersusPlayer => _playerVersusPlayer;
    public int CountdownSeconds => _countdownSeconds;
    public MatchInput MatchInput => _scope.Resolve<MatchInput>();

    /// <summary>What the heroes that no player controls do in this mode.</summary>
    public BehaviourTree? AiBehaviourTree => _aiBehaviourTree;

    public bool MatchStatePermitsMovement =>
        Object is { IsValid: true } && CurrentState is State.InProgress or State.DisplayingResults or State.Ending;

    private float Now => Runner.SimulationTime;

    /// <summary>Lets the mode wait for its start. The authority calls it once it has launched.</summary>
    public void Init()
    {
        SetCurrentState(State.WaitingToStart);
        MatchLaunchTime = Now;
    }

    void IMatchStateChangedHandler.OnMatchStateChanged(State oldState, State newState)
    {
        _logger.LogDebug("OnMatchStateChanged - oldState: {0}, newState: {1}", oldState, newState);
        switch (newState)
        {
            case <= State.Countdown when HasStateAuthority:
                MatchCountdownStartTime = Now + 1;
                break;
            case State.InProgress:
                _matchStartTime = Now;
                break;
            case State.DisplayingResults or State.Ending or State.Ended:
                FollowEnd(newState);
                break;
            case State.Timeout:
                ForceExitMatch(new TimeoutException($"The match did not start in {StartMatchTimeoutSeconds} seconds."));
                break;
        }
    }

    protected override void Awake()
    {
        _stateChangedHandlers = SceneObject.GetAll<IMatchStateChangedHandler>();
        FindRules();
        FindConditions();
        FindCasualtyHandlers();
    }

    protected override void Spawned()
    {
        _rulesLocator.SetInstance(this);
        _matchModeLocator.SetInstance(this);
    }

    protected override void Tick()
    {
        DispatchCasualties();
        if (HasStateAuthority)
        {
            Advance();
        }
    }

    protected override void Despawned()
    {
        if (CurrentState != State.Ended)
        {
            ForceExitMatch(new InvalidOperationException("MatchMode despawned when state is not Ended"));
        }

        _matchEndConditionsMet.OnCompleted();
    }

    private void SetCurrentState(State state) => (CurrentStateStartTime, CurrentState) = (Now, state);

    private void AnnounceState(State previous)
    {
        var state = CurrentState;
        _stateChangedHandlers.ForEach(handler => handler.OnMatchStateChanged(previous, state));
    }
}
