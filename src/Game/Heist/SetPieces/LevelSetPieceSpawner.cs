/*
 * Turns a level's stored set pieces into objects. SpawnObjectsForMatch reads the config, prepares
 * the spawn point parents, lets SetPieceDraw choose the placements and then places them one after
 * another: networked ones through the session on the server, the others locally on each peer.
 * Afterwards it logs the required assets that were not chosen and raises SpawnedSetPieces.
 * Templates are loaded once each, and their handles are held until Dispose.
 */
using System.Reactive.Disposables;
using Engine.Injection;
using Engine.Mathematics;
using Engine.Net;
using Engine.Scenes;
using Microsoft.Extensions.Logging;
using RadazUvodarIderezi.Scripts.Content;
using RadazUvodarIderezi.Scripts.Match;
using RadazUvodarIderezi.Scripts.Simulation.Character;
using RadazUvodarIderezi.Shared.Progression;

namespace RadazUvodarIderezi.Scripts.Heist;

/// <summary>Dresses the level for one match. The authority places all that is drawn, a client only what is not networked.</summary>
public sealed class LevelSetPieceSpawner(
    NetworkRunner session,
    LoadingFacade loadingFacade,
    SpawnPointParentManager spawnPointParents,
    Scope scope,
    ILogger logger
) : IDisposable
{
    private readonly CompositeDisposable _handles = [];
    /// <summary>
    /// By asset GUID, so placements that share an asset load it once.
    /// </summary>
    private readonly Dictionary<string, SceneObject> _templates = [];

    /// <summary>
    /// Becomes true even if single placements failed, but not if an exception ended the whole run.
    /// </summary>
    public bool SpawnedSetPieces { get; private set; }

    /// <summary>A placement that fails is logged, and the others are placed all the same.</summary>
    public async Task SpawnObjectsForMatch(MatchConfig config, int randomSeed, Difficulty difficulty, bool isServer)
    {
        var required = config.GetLevelConfig(difficulty).EntityQueue;
        logger.LogDebug(
            "LevelSetPieceSpawner: Retrieved level config for MatchConfig {0}! It contains {1} entities.",
            config.Id,
            required.Count
        );
        var level = SetPieceConfigData.FromJson(config.SetPieceConfigJson.Text);
        // Has to precede the loop, in which spawned points are handed to these parents.
        spawnPointParents.InitializeSpawnPointParentsFromConfigs(
            level.SpawnPointParentConfigs,
            config.MatchModeCategory
        );
        logger.LogDebug(
            "LevelSetPieceSpawner: Setting the randomSeed to {0} for this match's SetPiece Randomization.",
            randomSeed
        );
        logger.LogDebug(
            "{0} contains {1} setpieces, including {2} SetPieceGrabBags.",
            config.Id,
            level.SetPieceConfigs.Length,
            level.SetPieceGrabBagConfigs.Length
        );
        // Each peer draws from the whole level and filters only afterwards. Leaving out networked
        // pieces before the draw would shift the random numbers, and a client's local pieces would
        // no longer match the server's.
        var chosen = new SetPieceDraw(level, randomSeed, difficulty, logger).Draw();
        foreach (var (piece, placement) in chosen.Where(each => isServer || !each.Placement.NetworkObject))
        {
            // Once the scope is ending, the filter below lets the exception through, which stops
            // the remaining placements too.
            try
            {
                var template = await TemplateOf(placement);
                if (placement.NetworkObject)
                {
                    SpawnSetPieceNetworkAsset(piece, placement, template);
                }
                else
                {
                    SpawnSetPieceAsset(placement, template);
                }
            }
            catch (Exception exception) when (!scope.Ending.IsCancellationRequested)
            {
                logger.LogError(
                    exception,
                    "Caught exception while spawning setPiece Template: {0}",
                    placement.AssetReference.AssetGuid
                );
            }
        }

        // Compares with what was chosen, not with what was spawned. So a client does not report
        // the networked pieces that it skips, and a placement that failed above is not reported
        // again here.
        foreach (var missing in required.ExceptBy(chosen.Select(GuidOf), reference => reference.AssetGuid))
        {
            logger.LogError(
                "LevelSetPieceSpawner: Could not spawn/find asset reference with GUID: {0} for MatchConfig {1}",
                missing.AssetGuid,
                config.Id
            );
        }

        spawnPointParents.PostSetPiecesSpawnedCleanup();
        SpawnedSetPieces = true;
    }

    public void Dispose() => _handles.Dispose();

    private async Task<SceneObject> TemplateOf(TemplateProxyDetails placement)
    {
        var reference = placement.AssetReference;
        if (!_templates.TryGetValue(reference.AssetGuid, out var template))
        {
            var handle = loadingFacade.GetLoadHandle(reference);
            // Kept before the load is awaited, so that Dispose reaches it even if loading fails.
            // The template is stored only on success, so the next placement with this asset tries
            // again.
            _handles.Add(handle);
            _templates[reference.AssetGuid] = template = await handle.LoadAssetAsync<SceneObject>();
        }

        return template;
    }

    private static string GuidOf((SetPieceConfig Piece, TemplateProxyDetails Placement) chosen) =>
        chosen.Placement.AssetReference.AssetGuid;

    private void SpawnSetPieceAsset(TemplateProxyDetails placement, SceneObject template)
    {
        var local = template.Instantiate(pose: new Pose(placement.Position, placement.Rotation));
        // Only templates that carry an injection root get their dependencies from the scope.
        if (local.Get<SmartInjectionRoot>() is { } injection)
        {
            scope.InjectAll(injection);
        }
    }

    private void SpawnSetPieceNetworkAsset(SetPieceConfig piece, TemplateProxyDetails placement, SceneObject template)
    {
        // The spawn may yield null; the steps after it are then passed over.
        var spawned = session
            .Spawn(
                template.Require<NetworkObject>(),
                placement.Position,
                placement.Rotation,
                beforeSpawned: SpawningUtils.Initialise
            )
            ?.SceneObject;
        if (spawned?.Get<SpawnPoint>() is { } point)
        {
            spawnPointParents.AfterSpawnPointSpawned(piece.Index, point);
        }

        // The controller takes angles, so the yaw is derived from the turned forward axis. A
        // quarter turn about Y makes (0, 0, 1) into (1, 0, 0), and Atan2(1, 0) gives 90 degrees.
        // The pitch is always 0.
        var forward = Vector3.Transform(Vector3.UnitZ, placement.Rotation);
        spawned
            ?.Get<NetworkCharacter>()
            ?.Controller.SetLookRotation(0, float.RadiansToDegrees(MathF.Atan2(forward.X, forward.Z)));
    }
}
