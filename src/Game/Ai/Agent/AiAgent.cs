using Engine.Async;
using Engine.Behaviours;
using Engine.Content;
using Engine.Injection;
using Engine.Net;
using RadazUvodarIderezi.Scripts.Content;
using RadazUvodarIderezi.Scripts.Core;
using RadazUvodarIderezi.Scripts.Match;
using RadazUvodarIderezi.Scripts.Simulation;
using RadazUvodarIderezi.Scripts.Simulation.Character;
using RadazUvodarIderezi.Scripts.Simulation.Firearm;

namespace RadazUvodarIderezi.Scripts.Ai;

/// <summary>
/// Plays a character, on the authority. A few times a second it runs its behaviour tree and hands what the tasks have
/// claimed to the executors; in every tick it turns what those want into the input that a player would give.
/// </summary>
public sealed partial class AiAgent : SimulationBehaviour, IAiAgent, IRespawn, IDeathCallback, IOnRevive
{
    [AutoGet]
    internal AiMovementController _aiMovementController = null!;

    [AutoGet]
    internal AiShootingController _aiShootingController = null!;

    [AutoGet]
    internal CharacterStateChangeRequestProcessor _characterStateChangeRequestProcessor = null!;

    [AutoGet]
    internal BehaviourTreeOwner _behaviorTreeOwner = null!;

    [AutoGet]
    internal TeamOwner _teamOwner = null!;

    [AutoGet]
    internal CoverFinder? _coverFinder;

    [AutoGet]
    internal PlayFabDataBehaviour? _playFabDataBehaviour;

    [Inject]
    private Locator<MatchMode> _matchModeLocator = null!;

    [Inject]
    private GuardpointController _guardpointController = null!;

    [Inject(Optional = true)]
    private TeamManager? _teamManager;

    [Inject(Optional = true)]
    private TeamAiManager? _teamAiManager;

    private float _intervalTimeout;
    private float _intervalCounter;
    private float _startTimeout = 1;
    private IReadOnlyDictionary<string, object?>? _initialBlackboard;
    private AiAgentOutput _collectedAiOutput;
    private bool _isInterrupted;

    /// <summary>Seconds between two runs of the tree.</summary>
    [field: Serialized]
    public float IdealUpdateTime { get; init; } = 0.2f;

    [field: Serialized]
    public AiConfigAsset AiConfigAsset { get; init; } = null!;

    /// <summary>The modes in which it keeps its own tree.</summary>
    [field: Serialized]
    public MatchMode[] MatchModesForBT { get; init; } = [];

    /// <summary>Null while it is not spawned, which others have to expect of their target.</summary>
    public AiAgentStatus? Status { get; private set; }

    /// <summary>Null while it is not spawned.</summary>
    public AiAgentCashgrabStatus? CashgrabStatus { get; private set; }

    public AiAgentResources Resources { get; } = new();

    public TeamResources TeamResources { get; } = new();

    public AiMatchResources MatchResources { get; } = new();

    /// <summary>Whether a human plays the character.</summary>
    public bool IsPlayer => _playFabDataBehaviour?.IsRealPlayer == true;

    /// <summary>Null where characters play without a match.</summary>
    public TeamManager? TeamManager => _teamManager;

    /// <inheritdoc cref="TeamManager"/>
    public TeamAiManager? TeamAiManager => _teamAiManager;

    public AiMovementController MovementController => _aiMovementController;

    /// <summary>Null if he never looks for cover.</summary>
    public CoverFinder? CoverFinder => _coverFinder;

    public GuardpointController GuardpointController => _guardpointController;

    public NetworkTeamId TeamId => _teamOwner.Team;

    public CharacterStateChangeRequestProcessor CharacterStateChangeRequestProcessor =>
        _characterStateChangeRequestProcessor;

    public bool KeepsBehaviourTree =>
        _matchModeLocator.TryGetInstance(out var match)
        && Array.Exists(MatchModesForBT, mode => mode.CleanName() == match.CleanName());

    public void Tick(float deltaTime)
    {
        if (
            !HasStateAuthority
            || Status is null
            || !_matchModeLocator.TryGetInstance(out var match)
            || !match.MatchStatePermitsMovement
            || (_startTimeout > 0 && (_startTimeout -= deltaTime) > 0)
        )
        {
            return;
        }

        Status.UpdateFromCharacterEveryTick();
        _intervalTimeout -= deltaTime;
        _intervalCounter += deltaTime;
        if (_intervalTimeout > 0)
        {
            return;
        }

        var elapsed = _intervalCounter;
        (_intervalCounter, _intervalTimeout) = (0, IdealUpdateTime);
        CashgrabStatus!.UpdateFromCharacter();
        Status.UpdateFromCharacterEveryAiInterval();
        if (!Object.InputAuthority.IsValid)
        {
            _aside = StepAside();
            _behaviorTreeOwner.Tick(elapsed);
        }

        HandOver();
    }

    public void EnableAI()
    {
        _behaviorTreeOwner.Enabled = true;
        if (_isInterrupted)
        {
            _isInterrupted = false;
            _aiMovementController.LeaveLink();
            _behaviorTreeOwner.StartTree();
        }
    }

    /// <summary>Whoever takes over does not know what the agent was about, and whom it meant to help.</summary>
    public void DisableAI()
    {
        _isInterrupted |= _behaviorTreeOwner.IsRunning;
        _behaviorTreeOwner.StopTree();
        _behaviorTreeOwner.Enabled = false;
        _aiCashgrabController.CancelInteractableLocks(this);
        TeamResources.UnlockCover(this);
    }

    public void Respawn()
    {
        _behaviorTreeOwner.StopTree();
        _aiMovementController.LeaveLink();
        _behaviorTreeOwner.Blackboard.Restore(_initialBlackboard ??= _behaviorTreeOwner.Blackboard.Save());
        _behaviorTreeOwner.StartTree();
        _aiCashgrabController.CancelInteractableLocks(this);
        if (this.HasValidObject())
        {
            RegisterToPerceptionSystem();
        }
    }

    public void OnDeath()
    {
        if (TeamId.IsNPC)
        {
            _behaviorTreeOwner.Pause();

            LeaveRound();
            RefundTickets();
        }

        _aiCashgrabController.CancelInteractableLocks(this);
        TeamResources.OnDeathReset(this);
        DeregisterFromPerceptionSystem();
    }

    /// <summary>His body stays, and a point that it kept would hold up whoever has to pass there.</summary>
    public void LeaveRound() => _guardpointController.RemoveAgent(this);

    public void OnRevive() => RegisterToPerceptionSystem();

    protected override void Start() => MatchResources.GetMatchMode(_matchModeLocator).Forget();

    protected override void Spawned()
    {
        // The random part keeps a squad from thinking in the same tick.
        _startTimeout = 1 + Application.Random.Range(0, IdealUpdateTime);
        (_intervalTimeout, _intervalCounter, _dazedUntil) = (0, 0, 0);
        (_aside, _aimDirectionVelocity) = (Vector3.Zero, Vector3.Zero);
        _isInterrupted = false;
        (Status, CashgrabStatus) = (new(SceneObject), new(SceneObject));
        _guardpointController.AddAgent(this);
        RegisterToPerceptionSystem();
    }

    /// <summary>The pool may bring it back as somebody else, who is not to finish this one's walk.</summary>
    protected override void Despawned()
    {
        _behaviorTreeOwner.StopTree();
        HandOver();
        _aiMovementController.LeaveLink();
        _guardpointController.ForgetAgent(this);
        DeregisterFromPerceptionSystem();
        _aiCashgrabController.CancelInteractableLocks(this);
        TeamResources.Reset(this);
        (Status, CashgrabStatus) = (null, null);
    }

    /// <summary>What nobody has claimed is cancelled.</summary>
    private void HandOver()
    {
        if (Resources.TryGetMovementRequest(out var move) && move.UseSwatAbPath)
        {
            move.Enemies = move.Flank ? _teamAiManager?.GetMyTeamEnemies(this) : TeamResources.Enemies;
        }

        _aiMovementController.SetMoveRequest(move);
        _aiShootingController.SetShootingRequest(Resources.GetShootingRequest());
        _characterStateChangeRequestProcessor.SetHandMovementRequest(
            Resources.GetReloadRequest() ?? Resources.GetInteractionRequest() ?? Resources.GetStateChangeRequest()
        );
        _collectedAiOutput = Resources.GetDirectOutput();
        Resources.Clear();
    }
}
