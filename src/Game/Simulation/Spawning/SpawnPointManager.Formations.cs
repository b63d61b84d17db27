/*
 * Brings formations of cops into the match, one at a time. Formations wait in a queue; from the
 * manager's tick BringInFormation checks whether one is due, FindRoomFor picks a cop parent with
 * enough free points, and SpawnFormationAsync spawns the members with pauses between them. Until
 * that ends, _isSpawningFormation holds back the next formation. PostLaunchInitAsync fills
 * _copParents, and the tick leaves the queue alone before then.
 */
using Engine.Async;
using Engine.Injection;
using Engine.Net;
using Microsoft.Extensions.Logging;
using RadazUvodarIderezi.Scripts.Analytics;
using RadazUvodarIderezi.Scripts.Core;
using RadazUvodarIderezi.Scripts.Match;

namespace RadazUvodarIderezi.Scripts.Simulation.Character;

public sealed partial class SpawnPointManager
{
    /// <summary>
    /// Weights for the draw among parents. The one used last stands at 60 against 100 for another,
    /// so squads tend to change place, yet it can still be drawn when it is the only one with room.
    /// </summary>
    public const int SpawnParentWeight = 100;
    public const int LastUsedSpawnParentWeight = 60;

    private static readonly TimeSpan PauseBetweenMembers = TimeSpan.FromMilliseconds(100);

    [Inject]
    private AnalyticsFacade _analytics = null!;

    private readonly Queue<Formation> _spawnQueue = [];
    private readonly WeightedGrabBag<SpawnPointParent> _potentialParents = new();
    private List<SpawnPointParent> _copParents = [];
    private SpawnPointParent? _lastUsedParent;
    private Throttler _formationThrottler = new(period: 2);
    private bool _isSpawningFormation;

    /// <summary>No formation comes before this time of the simulation.</summary>
    public float DelayedSpawnTime { get; set; }

    public void AddFormationToSpawnQueue(Formation formation) => _spawnQueue.Enqueue(formation);

    private void BringInFormation()
    {
        // The order matters: the throttler is not ticked while a squad is coming in or the queue
        // is empty.
        if (
            _isSpawningFormation
            || _spawnQueue.Count == 0
            || !_formationThrottler.TryTick(Runner.DeltaTime)
            || DelayedSpawnTime > Runner.SimulationTime
        )
        {
            return;
        }

        // Checked before the dequeue, so the formation keeps its place in the queue.
        if (_copParents.Count == 0)
        {
            _logger.LogError("No cop spawn points found after trying to retrieve spawn points from scene.");
            return;
        }

        var formation = _spawnQueue.Dequeue();
        if (FindRoomFor(formation.CharacterCount) is { } points)
        {
            SpawnFormationAsync(formation, points).Forget();
            return;
        }

        // A large formation does not block smaller ones: with A waiting for 8 points and B for 4,
        // A's failure leaves B, A.
        _spawnQueue.Enqueue(formation);
        _logger.LogWarning(
            "Not enough valid spawn points found to accomodate the full formation, sending it to the back of the spawn queue."
        );
    }

    /// <summary>The free points of one parent that has enough of them; null if none has.</summary>
    private SpawnPoint[]? FindRoomFor(int count)
    {
        _potentialParents.Clear();
        foreach (var parent in _copParents.Where(parent => parent.SpawnPoints.Count >= count))
        {
            _potentialParents.Add(parent, parent == _lastUsedParent ? LastUsedSpawnParentWeight : SpawnParentWeight);
        }

        var random = new Random((int)Application.Random.NextBits());
        // Each pull takes an entry out of the bag, so the loop ends, and the physics checks run
        // only for parents that are drawn.
        while (_potentialParents.Count > 0)
        {
            var parent = _potentialParents.PullRandomEntry(random)!;
            var free = parent.SpawnPoints.Where(point => point.CanSpawn()).ToArray();
            if (free.Length >= count)
            {
                _lastUsedParent = parent;
                return free;
            }
        }

        return null;
    }

    /// <summary>
    /// Needs at least as many points as templates, since member and point share an index. It runs
    /// up to its first await within the caller's tick, so the flag is set before another formation
    /// can be considered.
    /// </summary>
    private async Task SpawnFormationAsync(Formation formation, SpawnPoint[] points)
    {
        var squads =
            _match.Squads ?? throw new InvalidOperationException("No formation can come: the match has no squads.");
        var (squad, leader) = (squads.GetNewSquad(), formation.LeaderTemplate);
        NetworkObject[] templates = leader is null
            ? formation.NonLeaderTemplates
            : [leader, .. formation.NonLeaderTemplates];
        _isSpawningFormation = true;
        try
        {
            for (var index = 0; index < templates.Length; index++)
            {
                SpawningUtils.SpawnNPCTemplate(
                    _session,
                    templates[index],
                    points[index],
                    squad,
                    isLeader: index == 0 && leader is not null
                );
                await Frame.DelayUnscaled(PauseBetweenMembers);
                if (!_session.IsRunning)
                {
                    return;
                }
            }
        }
        finally
        {
            // Also reached when a spawn throws or the session ends; a flag left set would stop all
            // later formations.
            _isSpawningFormation = false;
        }

        // With a leader template, index 0 has already been spawned as leader.
        if (leader is null)
        {
            squad.AssignNewLeader();
        }

        squad.UpdateCentroid();
        _analytics.WriteTitleEventAsync(
            "SpawnGroup",
            "Leader",
            leader?.Name,
            "NonLeaders",
            formation.NonLeaderTemplates.Select(each => each.Name).ToList()
        );
    }
}
