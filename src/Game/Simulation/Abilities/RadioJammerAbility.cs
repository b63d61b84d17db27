/*
 * Delays enemy spawns in a match against the police, or pauses the respawners of the other teams
 * in a match between players. FindOutSideAsync, begun in Spawned, settles which of the two applies
 * and how long it lasts, and Activate then acts on it. What Activate pauses is kept in _jammed,
 * and both Deactivate and Despawned release it.
 */
using Engine.Async;
using Engine.Content;
using Engine.Injection;
using Microsoft.Extensions.Logging;
using RadazUvodarIderezi.Scripts.Core;
using RadazUvodarIderezi.Scripts.Simulation.Character;

namespace RadazUvodarIderezi.Scripts.Simulation.Stats;

/// <summary>Holds back the other side's reinforcements: no officers come, or no enemy returns from the dead.</summary>
public sealed partial class RadioJammerAbility : DurationAbility
{
    /// <summary>Seconds against the police.</summary>
    [Serialized]
    internal float _pveDuration;

    [Inject]
    private Locator<IMatchRules> _matchLocator = null!;

    [Inject]
    private ILogger _logger = null!;

    private readonly List<Respawner> _respawners = [];
    private readonly List<Spawned<Respawner>> _jammed = [];
    private float _pvpDuration;
    private SpawnPointManager? _spawnPointManager;
    private bool _isPvP;

    /// <summary>
    /// Kept apart because FindOutSideAsync overwrites _duration with one of the two lengths.
    /// </summary>
    protected override void Awake() => _pvpDuration = _duration;

    protected override void Spawned()
    {
        _jammed.Clear();
        FindOutSideAsync().Forget();
    }

    /// <summary>Nobody is to wait for the return of one who has left.</summary>
    protected override void Despawned() => ReleaseJammed();

    protected override bool Activate()
    {
        if (!_isPvP)
        {
            // Needs no undoing in Deactivate, since the time set here passes by itself. Without a
            // manager, as before the match rules have arrived, nothing is set and the result is
            // false.
            _spawnPointManager?.DelayedSpawnTime = Runner.SimulationTime + _duration;
            return _spawnPointManager is not null;
        }

        _respawners.Clear();
        foreach (var respawner in Runner.GetAllBehaviours(_respawners))
        {
            if (!respawner.IsFriendlyTeam(AbilityCaster.TeamOwner.Team))
            {
                respawner.PauseRespawn();
                // Remembered so that ReleaseJammed lifts only the pauses that were set here.
                _jammed.Add(new(respawner));
            }
        }

        return true;
    }

    protected override void Deactivate() => ReleaseJammed();

    protected override void Tick()
    {
        base.Tick();
        if (HasStateAuthority && AbilityCaster.CharacterStateMachine.CurrentState == CharacterState.Dying)
        {
            End();
        }
    }

    private void ReleaseJammed()
    {
        // An entry without a Value is skipped. Clearing the list afterwards lets this run both at
        // the end and at the despawn without lifting a pause twice.
        _jammed.ForEach(static respawner => respawner.Value?.UnPauseRespawn());
        _jammed.Clear();
    }

    private async Task FindOutSideAsync()
    {
        var match = await _matchLocator.ToTask();
        _isPvP = match.PlayerVersusPlayer;
        _duration = _isPvP ? _pvpDuration : _pveDuration;
        if (_isPvP || !HasStateAuthority)
        {
            return;
        }

        _spawnPointManager = Runner.GetAllBehaviours(new List<SpawnPointManager>()).FirstOrDefault();
        if (_spawnPointManager is null)
        {
            _logger.LogError("Could not find SpawnPointManager in PvE match mode");
        }
    }
}
