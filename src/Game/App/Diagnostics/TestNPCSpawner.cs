using Engine.Content;
using Engine.Net;
using Engine.Scenes;
using RadazUvodarIderezi.Scripts.Simulation.Character;

namespace RadazUvodarIderezi.Scripts.App;

/// <summary>Beside a <see cref="TestNPCSpawner"/>, hears of each character that it spawns.</summary>
public interface ITestSpawnCallback
{
    void OnTestSpawn(NetworkObject spawned);
}

/// <summary>Fills a scene for profiling with characters, taking its templates in turn.</summary>
public sealed class TestNPCSpawner : NetworkBehaviour
{
    [Serialized]
    internal List<NetworkObject> _npcTemplates = [];
    private int _npcTemplateIndex;

    public void SpawnNPC(Transform place)
    {
        var spawned = Runner.Spawn(
            _npcTemplates[_npcTemplateIndex],
            place.Position,
            place.Rotation,
            beforeSpawned: SpawningUtils.Initialise
        )!;
        _npcTemplateIndex = (_npcTemplateIndex + 1) % _npcTemplates.Count;
        foreach (var component in SceneObject.Components)
        {
            (component as ITestSpawnCallback)?.OnTestSpawn(spawned);
        }
    }
}
