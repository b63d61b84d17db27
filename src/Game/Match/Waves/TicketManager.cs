/*
 * Spends a ticket budget on formations during the assault phases. Phase changes switch spending on
 * or off, and while it is on, Tick on the authority lets ProcessTicketSpending choose one
 * formation, hold it until budget and hitboxes allow, then pay for it and queue it with the spawn
 * manager. RefundTickets lowers the same SpentTickets counter and informs the heat manager, whose
 * milestone ratio sets the size of the budget. Nothing is spent until InitializeAsync has loaded
 * the roster and set _initialized.
 */
using Engine.Async;
using Engine.Content;
using Engine.Injection;
using Engine.Net;
using Engine.Scenes;
using Microsoft.Extensions.Logging;
using RadazUvodarIderezi.Scripts.Core;
using RadazUvodarIderezi.Scripts.Simulation.Character;
using RadazUvodarIderezi.Scripts.Simulation.Firearm;

namespace RadazUvodarIderezi.Scripts.Match;

/// <summary>Pays for the formations of an assault, on the authority. Whoever falls or leaves gives his tickets back.</summary>
public sealed class TicketManager : SimulationBehaviour, IHandlePvePhaseChanges
{
    /// <summary>Seconds from the beginning of a phase to its first formation.</summary>
    public const float InitialSpawnDelay = 15;

    [Serialized]
    internal float _intervalSecondsToSpawnFormations = 3;

    [Serialized]
    internal int _numberOfHitBoxesPerCharacter = 15;

    /// <summary>The budget without heat, as a share of the one at the greatest.</summary>
    [Serialized]
    internal float _minToMaxTicketRatio = 0.75f;

    [AutoGet]
    internal HeatManager _heatManager = null!;

    [Inject]
    private SpawnPointManager _spawnManager = null!;

    [Inject]
    private Locator<MatchConfig> _matchConfig = null!;

    [Inject]
    private Locator<MatchInstanceData> _matchInstanceData = null!;

    [Inject]
    private ILogger _logger = null!;

    private readonly List<Formation> _formationsToChooseFrom = [];
    private List<Formation> _heatSortedFormations = [];
    /// <summary>
    /// The default value, with a cost of 0, means that none is chosen.
    /// </summary>
    private Formation _nextFormationToSpawn;
    private Throttler _spawnThrottler;
    private int _maxTickets;
    private int _minTickets;
    /// <summary>
    /// The cheapest formation of the roster; with fewer tickets left than this, there is no point
    /// in choosing one.
    /// </summary>
    private int _minimumTicketCost;
    private float _initialSpawnTime = -1;
    private bool _initialized;

    public bool SpawningActive { get; private set; }

    /// <summary>Those of the officers who are still about. Below 0 if some have come without being paid for.</summary>
    public int SpentTickets { get; private set; }

    public int TicketsRefundedThisPhase { get; private set; }

    /// <summary>
    /// With 100 at most and 75 at least, a heat ratio of 0.5 gives 75 + round(12.5) = 87, since
    /// MathF.Round takes a half to the even number.
    /// </summary>
    public int TotalSpendableTickets =>
        _minTickets + (int)MathF.Round((_maxTickets - _minTickets) * _heatManager.HeatMilestoneRatio);

    /// <summary>
    /// Never below 0, even when the total sinks beneath what is already spent.
    /// </summary>
    public int UnspentTickets => TotalSpendableTickets == 0 ? 0 : Math.Max(TotalSpendableTickets - SpentTickets, 0);

    private bool WaitingForSpawnDelay => _initialSpawnTime > Runner.SimulationTime;
    private bool NextFormationToSpawnIsSet => _nextFormationToSpawn.TicketCost != 0;

    /// <summary>
    /// Staging and Engaging both restart the initial delay, so passing from one to the other puts
    /// off the next formation again. The refund count covers one phase only and starts anew with
    /// each change.
    /// </summary>
    public void OnPvePhaseChanged(PhaseManager.Phase previousPhase, PhaseManager.Phase newPhase)
    {
        switch (newPhase)
        {
            case PhaseManager.Phase.Staging or PhaseManager.Phase.Engaging:
                StartSpawning();
                break;
            case PhaseManager.Phase.Regrouping:
                StopSpawning();
                break;
            default:
                throw new InvalidOperationException("Phase should never be set to none.");
        }

        TicketsRefundedThisPhase = 0;
    }

    /// <summary>
    /// Begun at second 100, spending waits until second 115.
    /// </summary>
    public void StartSpawning() =>
        (SpawningActive, _initialSpawnTime) = (true, Runner.SimulationTime + InitialSpawnDelay);

    /// <summary>
    /// Drops the chosen formation too, so that the next assault chooses by the heat of its own
    /// time. SpentTickets stays, because living officers still hold their tickets.
    /// </summary>
    public void StopSpawning() => (SpawningActive, _nextFormationToSpawn) = (false, default);

    /// <summary>For an officer who has died or left.</summary>
    public void RefundTickets(TicketCost ticketCost)
    {
        // Leaves the counters and the heat alike untouched.
        if (ticketCost.NonRefundable)
        {
            return;
        }

        if (ticketCost.Cost < 0)
        {
            throw new InvalidOperationException("Cannot refund negative number of tickets");
        }

        SpentTickets -= ticketCost.Cost;
        TicketsRefundedThisPhase += ticketCost.Cost;
        _heatManager.RaiseHeatOnTicketRefund(ticketCost.Cost);
    }

    public bool HasEnoughTickets(int ticketCount) =>
        ticketCount >= 0
            ? UnspentTickets >= ticketCount
            : throw new InvalidOperationException("Cannot use negative number of tickets");

    protected override void Start() => InitializeAsync().Forget();

    protected override void Tick()
    {
        if (HasStateAuthority && _initialized && SpawningActive && !WaitingForSpawnDelay)
        {
            ProcessTicketSpending();
        }
    }

    /// <summary>
    /// Runs on each peer, though only the authority spends. Without a roster it returns before
    /// _initialized is set, and Tick then never spends.
    /// </summary>
    private async Task InitializeAsync()
    {
        var match = await _matchInstanceData.ToTask(DestroyToken);
        var level = (await _matchConfig.ToTask(DestroyToken)).GetLevelConfig(match.Difficulty);
        if (!level.FormationRoster.IsSet)
        {
            _logger.LogError("The level has no formation roster, so its assaults bring nobody.");
            return;
        }

        var roster = (await Application.Content.LoadAsync(level.FormationRoster, DestroyToken)).AddTo(this).Value;
        _maxTickets = level.MaxEnemyTicketsAvailable;
        _minTickets = (int)MathF.Round(_minToMaxTicketRatio * _maxTickets);
        _heatSortedFormations = roster.GetHeatSortedFormations(logInvalid: true);
        _minimumTicketCost = roster.GetMinimumTicketCost();
        _spawnThrottler = new(_intervalSecondsToSpawnFormations);
        // Must come last: Tick goes by this flag and then uses the throttler and the sorted list
        // set above.
        _initialized = true;
    }

    private void ProcessTicketSpending()
    {
        // The throttler is asked first, so it gets the time of each tick that comes here, even
        // while the budget is empty.
        if (!_spawnThrottler.TryTick(Runner.DeltaTime) || UnspentTickets == 0 || UnspentTickets < _minimumTicketCost)
        {
            return;
        }

        // A choice is kept over later attempts, so tickets can gather for a dear formation instead
        // of going to cheaper ones.
        if (!NextFormationToSpawnIsSet)
        {
            _nextFormationToSpawn = SelectFormationToSpawn(_heatSortedFormations, _heatManager.CurrentMilestone);
        }

        if (HasEnoughTickets(_nextFormationToSpawn.TicketCost) && HasRoomFor(_nextFormationToSpawn))
        {
            // Paid on entering the queue, not on spawning, so the next attempt already sees the
            // smaller budget.
            SpentTickets += _nextFormationToSpawn.TicketCost;
            _spawnManager.AddFormationToSpawnQueue(_nextFormationToSpawn);
            _nextFormationToSpawn = default;
        }
    }

    private Formation SelectFormationToSpawn(List<Formation> heatSortedFormations, int currentHeatMilestone)
    {
        FormationRosterAsset.GetAvailableFormations(
            heatSortedFormations,
            _formationsToChooseFrom,
            currentHeatMilestone
        );
        return _formationsToChooseFrom.Random();
    }

    /// <summary>
    /// Four characters at 15 hitboxes each need 60 free. On a refusal the formation remains chosen
    /// and is tried again at a later attempt.
    /// </summary>
    private bool HasRoomFor(Formation formation)
    {
        var required = _numberOfHitBoxesPerCharacter * formation.CharacterCount;
        if (HitboxManagerExtensions.HasHitboxCapacity(required, Runner, Runner.Config, out var active, out var free))
        {
            return true;
        }

        _logger.LogWarning(
            "Could not spawn formation due to hitbox capacity: Hitboxes (Required || Available || Current ) - {0} || {1} || {2}",
            required,
            free,
            active
        );
        return false;
    }
}
