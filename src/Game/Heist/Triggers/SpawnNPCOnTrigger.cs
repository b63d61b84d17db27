/*
 * Spawns one networked character for each list entry when triggered, at the entry's own position
 * and rotation.
 */
using Engine.Content;
using Engine.Net;
using Engine.Scenes;
using RadazUvodarIderezi.Scripts.Simulation.Character;

namespace RadazUvodarIderezi.Scripts.Heist;

/// <summary>Brings characters into the level at places of their own, outside any wave.</summary>
public sealed class SpawnNPCOnTrigger : SimulationBehaviour, ITriggerable
{
    [Serialized]
    internal List<NpcSpawnInfo> _spawnedNpcList = [];

    public void Trigger()
    {
        // Only the state authority spawns; otherwise each peer on which the trigger fires would
        // ask for characters of its own.
        if (!HasStateAuthority)
        {
            return;
        }

        foreach (var npc in _spawnedNpcList)
        {
            // The template must carry a NetworkObject, since that is what the runner spawns.
            Runner.Spawn(
                npc.Template.Require<NetworkObject>(),
                npc.Position,
                npc.Rotation,
                beforeSpawned: SpawningUtils.Initialise
            );
        }
    }

    [Serializable]
    public sealed class NpcSpawnInfo
    {
        public SceneObject Template = null!;
        public Vector3 Position;
        public Quaternion Rotation = Quaternion.Identity;
    }
}
