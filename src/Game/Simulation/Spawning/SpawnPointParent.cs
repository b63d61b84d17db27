/*
 * Groups the spawn points of one team and passes its team owner on to each point it takes.
 * Initialize must run before AddSpawnPoint, or the points would be given a null owner.
 */
using Engine.Scenes;
using RadazUvodarIderezi.Shared.Match;

namespace RadazUvodarIderezi.Scripts.Simulation.Character;

/// <summary>Spawn points of one team that lie together; a squad comes in at those of one parent.</summary>
public sealed class SpawnPointParent : Component
{
    private readonly List<SpawnPoint> _spawnPoints = [];

    public StaticTeamOwner StaticTeamOwner { get; private set; } = null!;
    public IReadOnlyList<MatchModeCategory> MatchModeCategories { get; private set; } = [];
    public IReadOnlyList<SpawnPoint> SpawnPoints => _spawnPoints;

    public void Initialize(int teamId, IReadOnlyList<MatchModeCategory> categories) =>
        (StaticTeamOwner, MatchModeCategories) = (SceneObject.Add(new StaticTeamOwner { TeamId = teamId }), categories);

    public void AddSpawnPoint(SpawnPoint spawnPoint)
    {
        // A point held twice would count as two places when a squad looks for room.
        if (!_spawnPoints.Contains(spawnPoint))
        {
            _spawnPoints.Add(spawnPoint);
            spawnPoint.SetStaticTeamOwner(StaticTeamOwner);
        }
    }
}
