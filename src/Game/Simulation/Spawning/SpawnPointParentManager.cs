using Engine.Mathematics;
using Engine.Scenes;
using RadazUvodarIderezi.Shared.Match;

namespace RadazUvodarIderezi.Scripts.Simulation.Character;

/// <summary>Makes a match's spawn-point parents and hands them the points that the set pieces bring, on the authority.</summary>
public sealed class SpawnPointParentManager : Component
{
    private readonly Dictionary<int, SpawnPointParent> _parents = [];

    private readonly HashSet<int> _undelivered = [];

    /// <summary>A parent is listed once for each of its set pieces.</summary>
    public IReadOnlyCollection<SpawnPointParent> SpawnPointParents => _parents.Values;

    /// <summary>Throws if two configurations of the category name one set piece.</summary>
    public void InitializeSpawnPointParentsFromConfigs(
        IEnumerable<SetPieceSpawnParentConfig> configs,
        MatchModeCategory category
    )
    {
        foreach (var config in configs.Where(config => config.MatchModeCategories.Contains(category)))
        {
            var parent = SceneObject.AddChild(config.Name).Add<SpawnPointParent>();
            parent.Transform.Pose = new Pose(config.Position, config.Rotation);
            parent.Initialize(config.TeamId, config.MatchModeCategories);
            foreach (var index in config.SetPieceIndices.Distinct())
            {
                _parents.Add(index, parent);
                _undelivered.Add(index);
            }
        }
    }

    public void AfterSpawnPointSpawned(int setPieceIndex, SpawnPoint spawnPoint)
    {
        if (_parents.TryGetValue(setPieceIndex, out var parent))
        {
            parent.AddSpawnPoint(spawnPoint);
            _undelivered.Remove(setPieceIndex);
        }
    }

    /// <summary>Forgets the set pieces that brought nothing.</summary>
    public void PostSetPiecesSpawnedCleanup()
    {
        foreach (var index in _undelivered)
        {
            _parents.Remove(index);
        }

        _undelivered.Clear();
    }
}
