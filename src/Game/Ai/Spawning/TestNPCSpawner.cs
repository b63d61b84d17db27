using Engine.Content;
using Engine.Net;
using Engine.Scenes;
using RadazUvodarIderezi.Scripts.Simulation.Character;

namespace RadazUvodarIderezi.Scripts.Ai;

/// <summary>For trying a character out: spawns one where it stands whenever it is asked.</summary>
public sealed class TestNPCSpawner : Component
{
    [Serialized]
    internal NetworkObject _objectToSpawn = null!;

    private NetworkRunner Runner => field ??= Application.Scenes.FindFirst<NetworkRunner>()!;

    public void SpawnObject() =>
        Runner.Spawn(_objectToSpawn, Transform.Position, Quaternion.Identity, beforeSpawned: SpawningUtils.Initialise);
}
