/*
 * Prepares an NPC before it spawns: the team follows from its type, the loadout from the override
 * or a random preset, and then the respawn hooks run. The order matters, as the hooks should find
 * team and loadout in place.
 */
using Engine.Content;
using Engine.Injection;
using Engine.Scenes;
using RadazUvodarIderezi.Scripts.Content;
using RadazUvodarIderezi.Scripts.Simulation.Character;

namespace RadazUvodarIderezi.Scripts.Ai;

/// <summary>Gives an NPC its team and its loadout, and brings it to life.</summary>
public sealed class NpcSetPieceInitializer : Component, IRequireInitializationBeforeSpawn
{
    /// <summary>Without one it gets the next preset of its type.</summary>
    [Serialized]
    internal NPCLoadoutPreset? _loadoutOverride;

    [Serialized]
    internal NpcType _npcType;

    [AutoGet]
    internal TeamOwner _teamOwner = null!;

    [Inject]
    private AIRandomLoadoutPresetsAsset _AIRandomLoadoutPresetsAsset = null!;

    [Inject]
    private AssetLookup _assetLookup = null!;

    public NpcType Type => _npcType;

    public NPCLoadoutPreset? LoadoutOverride => _loadoutOverride;

    public async Task BeforeSpawnedInitialization()
    {
        // A type without a team throws here, before any loadout is handed out.
        _teamOwner.Team = _npcType switch
        {
            NpcType.Civilian => NetworkTeamId.Civilians,
            NpcType.Guard or NpcType.Swat => NetworkTeamId.Cops,
            _ => throw new ArgumentOutOfRangeException(nameof(_npcType), _npcType, null),
        };
        // The preset is asked for and awaited only if there is no override. All receivers get the
        // same blueprint.
        var blueprint = _loadoutOverride?.LoadoutModel.ToLoadoutBlueprint(_assetLookup) ?? await NextPreset();
        SceneObject.GetAll<IRequireLoadoutInit>().ForEach(receiver => receiver.SetLoadoutBlueprint(blueprint));
        SceneObject.GetAll<IRespawn>().ForEach(static hook => hook.Respawn());
    }

    /// <summary>
    /// The out value is itself a task, which is passed on unawaited. The exception is thrown at
    /// once, but inside the async caller, so it ends up in that caller's task.
    /// </summary>
    private Task<LoadoutBlueprint> NextPreset() =>
        _AIRandomLoadoutPresetsAsset.TryGetRandomLoadoutBlueprint(_npcType, _assetLookup, out var blueprint)
            ? blueprint
            : throw new InvalidOperationException(
                $"NPC setpiece initiliazer on {SceneObject.Name}, _npcType :{_npcType} does not have override or random config for loadouts. "
            );
}
