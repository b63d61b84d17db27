/*
 * Runs on the authority and matches waiting respawners with free spawn points. PostLaunchInitAsync
 * collects the points of the parents that suit the match mode; until it has done so, Tick does
 * nothing. Each tick then places heroes first and considers a formation second. PlaceHeroes
 * gathers those who ask, finds the free points, and hands each respawner one through
 * AssignSpawnPoint, which ends his asking.
 */
using Engine.Injection;
using Engine.Mathematics;
using Engine.Net;
using Microsoft.Extensions.Logging;
using RadazUvodarIderezi.Scripts.Content;
using RadazUvodarIderezi.Scripts.Core;
using RadazUvodarIderezi.Scripts.Localisation;
using RadazUvodarIderezi.Scripts.Match;

namespace RadazUvodarIderezi.Scripts.Simulation.Character;

/// <summary>Gives a free point to every hero who asks, and brings in the police. All of it happens on the authority.</summary>
public sealed partial class SpawnPointManager : SimulationBehaviour, IRequirePostLaunchInit
{
    [Inject]
    private NetworkRunner _session = null!;

    [Inject]
    private SpawnPointParentManager _parentManager = null!;

    [Inject]
    private Locator<IMatchRules> _matchLocator = null!;

    [Inject]
    private ILogger _logger = null!;

    /// <summary>
    /// Scratch lists, refilled when heroes are placed. _everybody also holds those who ask for
    /// nothing, because the choice of a point looks at where rivals stand.
    /// </summary>
    private readonly List<Respawner> _everybody = [];
    private readonly List<Respawner> _respawnQueue = [];
    private readonly List<SpawnPoint> _validSpawnPoints = [];

    // Its own, since seeding the application's would make everything else that is drawn foreseeable.
    private readonly SeededRandom _shuffler = new(0);

    // Not seeded anew for each placement, or whoever dies alone would always come back at one place.
    private readonly SeededRandom _dice = new(0);
    private List<SpawnPoint> _allSpawnPoints = [];
    /// <summary>
    /// Set before _allSpawnPoints is filled, and Tick waits for that list, so neither placement nor
    /// formations meet it as null.
    /// </summary>
    private IMatchRules _match = null!;
    private int _warnedQueueLength;

    public LocalisationKey Description => "FINDING_SPAWN_POINTS";

    /// <summary>Fixes the match's spawn points, so it follows the set pieces. Fails if there are none.</summary>
    public async Task PostLaunchInitAsync(TaskProgress taskProgress, CancellationToken cancellation)
    {
        if (_session.IsServer)
        {
            _match = await _matchLocator.ToTask(cancellation);
            _dice.Seed((int)Application.Random.NextBits());
            var parents = _parentManager
                .SpawnPointParents.Where(parent =>
                    parent.SpawnPoints.Count > 0 && parent.MatchModeCategories.Contains(_match.MatchModeCategory)
                )
                .ToList();
            _copParents = parents.FindAll(parent => parent.StaticTeamOwner.NetworkTeam == NetworkTeamId.Cops);

            // A point that is listed twice would be given to two heroes at once.
            _allSpawnPoints = [.. parents.SelectMany(parent => parent.SpawnPoints).Distinct()];
            // Counted after the filter by mode, so a scene whose points all belong to other modes
            // fails here too.
            if (_allSpawnPoints.Count == 0)
            {
                throw new InvalidOperationException(
                    $"No spawn points found in scene: {Application.Scenes.Active.Name}"
                );
            }

            taskProgress.AppendDescription($"Located {_allSpawnPoints.Count} SpawnPoints...");
        }

        // Clients come straight here, with their point list still empty.
        taskProgress.ReportComplete();
    }

    protected override void Tick()
    {
        if (!HasStateAuthority)
        {
            Runner.RemoveBehaviour(this);
        }
        else if (_allSpawnPoints.Count > 0)
        {
            PlaceHeroes();
            BringInFormation();
        }
    }

    private void PlaceHeroes()
    {
        _everybody.Clear();
        _respawnQueue.Clear();
        foreach (var respawner in Runner.GetAllBehaviours(_everybody))
        {
            if (respawner.DesiresRespawn)
            {
                _respawnQueue.Add(respawner);
            }
        }

        // The physics checks for free points are made only when somebody asks.
        if (_respawnQueue.Count == 0 || !FindValidSpawnPoints())
        {
            return;
        }

        // Earliest request first, with the object id to settle ties, as the sort itself keeps no
        // order among equals. New characters have 0, so (0, 7) and (0, 9) go before (1200, 3).
        _respawnQueue.Sort(static (a, b) => (a.SortOrder, a.Object.Id.Raw).CompareTo((b.SortOrder, b.Object.Id.Raw)));
        _validSpawnPoints.Shuffle(_shuffler, seed: 0);
        foreach (var respawner in _respawnQueue)
        {
            // Whoever gets no point keeps his SortOrder and is tried again next tick. The loop
            // goes on, since a later respawner of another team may still find one.
            if (
                SpawningUtils.FindValidGameModeSpawnPointIndex(
                    respawner,
                    _validSpawnPoints,
                    _everybody,
                    _match,
                    _dice,
                    out var index
                )
            )
            {
                var point = _validSpawnPoints[index];
                // The last point fills the gap, so nothing else shifts and the point cannot be
                // given twice in this tick: taking index 1 from A, B, C, D leaves A, D, C.
                _validSpawnPoints[index] = _validSpawnPoints[^1];
                _validSpawnPoints.RemoveAt(_validSpawnPoints.Count - 1);
                _logger.LogInformation(
                    "'{Point}' assigned to {Id}, player: {Player}",
                    point.Name,
                    respawner.Object.Id,
                    respawner.Object.InputAuthority
                );
                respawner.AssignSpawnPoint(point);
            }
        }
    }

    private bool FindValidSpawnPoints()
    {
        _validSpawnPoints.Clear();
        foreach (var point in _allSpawnPoints)
        {
            // Points that no parent has taken, and those of NPC teams, are not for heroes.
            if (point.ParentStaticTeamOwner is { NetworkTeam.IsNPC: false } && point.CanSpawn())
            {
                _validSpawnPoints.Add(point);
            }
        }

        // Warns when the number of stranded respawners changes, not on each tick: three waiting
        // warn once, a fourth warns again. A search that finds a point sets the count back to 0.
        var stranded = _validSpawnPoints.Count == 0 ? _respawnQueue.Count : 0;
        if (stranded > 0 && stranded != _warnedQueueLength)
        {
            _logger.LogWarning("No valid spawn points found with {Count} respawners in the queue", stranded);
        }

        _warnedQueueLength = stranded;
        return stranded == 0;
    }
}
