using Engine.Async;
using Engine.Mathematics;
using Engine.Net;
using Engine.Physics;
using RadazUvodarIderezi.Scripts.Core;
using RadazUvodarIderezi.Shared.Match;

namespace RadazUvodarIderezi.Scripts.Simulation.Character;

public static class SpawningUtils
{
    private static readonly Vector3 EyeHeight = new(0, 1.5f, 0);

    /// <summary>
    /// The first point of the respawner's team. Among rivals it is any of the team's, in a death match any at all: if
    /// possible one that no rival sees, and another than the last time.
    /// </summary>
    /// <param name="everybody">All who are in the match, dead or alive.</param>
    public static bool FindValidGameModeSpawnPointIndex(
        Respawner respawner,
        List<SpawnPoint> points,
        List<Respawner> everybody,
        IMatchRules match,
        SeededRandom random,
        out int index
    )
    {
        if (!match.PlayerVersusPlayer)
        {
            return GetFirstTeamSpawnPointIndex(respawner.Team, points, out index);
        }

        index = -1;
        var (best, count) = (0, 0);
        for (var i = 0; i < points.Count; i++)
        {
            if (
                match.MatchModeCategory != MatchModeCategory.DeathMatch
                && points[i].ParentStaticTeamOwner?.NetworkTeam != respawner.Team
            )
            {
                continue;
            }

            var merit = MeritOf(points[i], respawner, everybody);
            if (merit > best)
            {
                (best, count) = (merit, 0);
            }

            // Each of the best has the same chance.
            if (merit == best && random.Range(0, ++count) == 0)
            {
                index = i;
            }
        }

        return index >= 0;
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

    private static int MeritOf(SpawnPoint point, Respawner respawner, List<Respawner> everybody) =>
        (IsSeenByRival(point, respawner, everybody) ? 0 : 2) + (point == respawner.LastSpawnPoint ? 0 : 1);

    private static bool IsSeenByRival(SpawnPoint point, Respawner respawner, List<Respawner> everybody)
    {
        var head = point.Transform.Position + EyeHeight;
        foreach (var other in everybody)
        {
            if (
                other.IsInPlay
                && !other.IsFriendlyTeam(respawner.Team)
                && !point.Application.Physics.Linecast(
                    other.Transform.Position + EyeHeight,
                    head,
                    LayerMaskCache.LineOfSightRaycastLayerMask
                )
            )
            {
                return true;
            }
        }

        return false;
    }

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
