using Engine.Async;
using Engine.Mathematics;
using Engine.Net;
using RadazUvodarIderezi.Shared.Match;

namespace RadazUvodarIderezi.Scripts.Simulation.Character;

public static class SpawningUtils
{
    /// <summary>Picks any of the points in a death match, otherwise the first of the respawner's team.</summary>
    public static bool FindValidGameModeSpawnPointIndex(
        Respawner respawner,
        List<SpawnPoint> points,
        IMatchRules match,
        SeededRandom random,
        out int index
    )
    {
        if (match.MatchModeCategory != MatchModeCategory.DeathMatch || points.Count == 0)
        {
            return GetFirstTeamSpawnPointIndex(respawner.Team, points, out index);
        }

        index = random.Range(0, points.Count);
        return true;
    }

    public static bool GetFirstTeamSpawnPointIndex(NetworkTeamId team, List<SpawnPoint> points, out int index)
    {
        for (index = 0; index < points.Count; index++)
        {
            if (points[index].ParentStaticTeamOwner?.NetworkTeam == team)
            {
                return true;
            }
        }

        index = -1;
        return false;
    }

    /// <summary>Spawns a computer's character at a point, with the point's way of entering.</summary>
    public static NetworkObject? SpawnNPCTemplate(
        NetworkRunner runner,
        NetworkObject template,
        SpawnPoint point,
        ISquad squad,
        bool isLeader
    ) =>
        runner.Spawn(
            template,
            point.Transform.Position,
            Quaternion.Identity,
            beforeSpawned: npc => PrepareAsync(npc, point, squad, isLeader).Forget()
        );

    /// <summary>As a spawner's step before the spawn: runs the object's initialisations one after another, and waits for none.</summary>
    public static void Initialise(NetworkObject spawned) => InitialiseAsync(spawned).Forget();

    private static async Task InitialiseAsync(NetworkObject spawned)
    {
        foreach (var component in spawned.SceneObject.GetAll<IRequireInitializationBeforeSpawn>())
        {
            await component.BeforeSpawnedInitialization();
        }
    }

    private static async Task PrepareAsync(NetworkObject npc, SpawnPoint point, ISquad squad, bool isLeader)
    {
        var (id, root) = (npc.Id, npc.SceneObject);
        root.Get<AnimOverridesConfig>()?.TakeSpawnAnimation(point);
        root.Get<CharacterMovement>()?.Respawn(point.Transform);
        await (root.Get<IRequireInitializationBeforeSpawn>()?.BeforeSpawnedInitialization() ?? Task.CompletedTask);
        if (npc.Id == id)
        {
            root.Get<ISquadMember>()?.JoinSquad(squad, isLeader);
        }
    }
}
