using Engine.Async;
using Engine.Injection;
using Engine.Net;
using Engine.Scenes;
using Microsoft.Extensions.Logging;
using RadazUvodarIderezi.Scripts.Core;

namespace RadazUvodarIderezi.Scripts.Simulation.Character;

/// <summary>
/// Puts a character into the match, the first time and every later time: he asks, is given a point, is moved there, and
/// then every <see cref="IRespawn"/> beside it is told on all peers.
/// </summary>
// In the tick of the assignment, so that the point is taken before the manager looks again.
[TickAfter(typeof(SpawnPointManager))]
public sealed partial class Respawner : NetworkBehaviour
{
    private const int NoRequest = -1;

    [Inject]
    private Locator<IMatchRules> _matchLocator = null!;

    [Inject]
    private ILogger _logger = null!;

    private List<IRespawn> _handlers = [];
    private IMortal? _mortal;
    private SpawnPoint? _spawnPoint;
    private bool _isTeleportPending;
    private float _baseRespawnDuration;
    private float _remainingRespawnTime;
    private int _pauses;

    /// <summary>Whether the wait for the respawn stands still.</summary>
    [Networked]
    public partial bool IsHacked { get; private set; }

    /// <summary>Seconds from the death to the request.</summary>
    [Networked]
    public partial float RespawnDuration { get; set; }

    /// <summary>Seconds that a dead character still has to wait.</summary>
    public float RespawnTime { get; private set; }

    /// <summary>The tick of the request; the earliest is served first.</summary>
    public int SortOrder { get; private set; }

    public bool DesiresRespawn => SortOrder != NoRequest && _spawnPoint is null;

    /// <summary>Where he came into the match the last time; null before the first.</summary>
    internal SpawnPoint? LastSpawnPoint { get; private set; }

    /// <summary>He lives, and has been given a place.</summary>
    internal bool IsInPlay => SortOrder == NoRequest && TimeOfDeath is null;

    internal NetworkTeamId Team => SceneObject.Get<TeamOwner>()?.Team ?? NetworkTeamId.Invalid;

    private float? TimeOfDeath => _mortal is { TimeOfDeath: > -1 and var time } ? time : null;

    public bool IsFriendlyTeam(NetworkTeamId team) => _mortal?.IsFriendlyTeam(team) ?? team == Team;

    /// <summary>Does nothing while a request is pending.</summary>
    public void RequestRespawn()
    {
        if (SortOrder != NoRequest)
        {
            return;
        }

        _logger.LogInformation(
            "Respawn requested. Character: {Id}, Player: {Player}",
            Object.Id,
            Object.InputAuthority
        );
        SortOrder = Runner.Tick;
        RespawnDuration = _baseRespawnDuration;
    }

    public void AssignSpawnPoint(SpawnPoint spawnPoint)
    {
        if (!HasStateAuthority)
        {
            _logger.LogError("AssignSpawnPoint must only be called on the server");
            return;
        }

        (_spawnPoint, LastSpawnPoint, _isTeleportPending) = (spawnPoint, spawnPoint, true);
        SceneObject.Get<AnimOverridesConfig>()?.TakeSpawnAnimation(spawnPoint);
    }

    /// <summary>
    /// Halts the wait for the respawn. For the authority, in pairs with <see cref="UnPauseRespawn"/>.
    /// </summary>
    public void PauseRespawn()
    {
        _pauses++;
        if (!IsHacked)
        {
            _remainingRespawnTime = RespawnDuration + TimeOfDeath - Runner.SimulationTime ?? _baseRespawnDuration;
            IsHacked = true;
        }
    }

    /// <summary>
    /// Takes back one pause. After the last, what was left of the delay at the first has still to run.
    /// </summary>
    public void UnPauseRespawn()
    {
        if (_pauses > 0 && --_pauses == 0)
        {
            RespawnDuration = Runner.SimulationTime + _remainingRespawnTime - TimeOfDeath ?? _baseRespawnDuration;
            IsHacked = false;
        }
    }

    protected override void Awake() =>
        (_handlers, _mortal) = (SceneObject.GetAll<IRespawn>(), SceneObject.Get<IMortal>());

    protected override void Spawned()
    {
        // A new character has been asking since the first tick, and so goes before all who have died.
        (SortOrder, _spawnPoint, LastSpawnPoint, _pauses, RespawnTime) = (0, null, null, 0, 0);
        TakeRuleAsync().Forget();
    }

    protected override void Tick()
    {
        if (_spawnPoint is null)
        {
            return;
        }

        if (_isTeleportPending)
        {
            _isTeleportPending = false;
            SceneObject.Get<CharacterMovement>()?.Respawn(PlaceFor(_spawnPoint));
        }

        if (SortOrder != NoRequest && Runner.Tick > SortOrder + 1)
        {
            OnRespawnRPC();
        }
    }

    protected override void Render() =>
        RespawnTime = TimeOfDeath + RespawnDuration - Runner.SimulationTime ?? RespawnTime;

    private Transform PlaceFor(SpawnPoint point) =>
        _matchLocator.TryGetInstance(out var match) && match.Checkpoint is { } near ? near : point.Transform;

    private async Task TakeRuleAsync()
    {
        var match = await _matchLocator.ToTask();
        if (this.HasValidObject() && match.RespawnDuration is { } duration)
        {
            _baseRespawnDuration = MathF.Round(duration, 3);
            if (HasStateAuthority)
            {
                RespawnDuration = _baseRespawnDuration;
            }
        }
    }

    [Rpc(nameof(AnnounceRespawn))]
    private partial void OnRespawnRPC();

    private void AnnounceRespawn()
    {
        (SortOrder, _spawnPoint) = (NoRequest, null);
        _handlers.ForEach(handler => handler.Respawn());
        if (_matchLocator.TryGetInstance(out var match))
        {
            match.OnRespawn(this);
        }
        else
        {
            _logger.LogCritical("A player respawned before the match was there, and its rules will not hear of him.");
        }
    }
}
