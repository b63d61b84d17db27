using Engine.Content;
using Engine.Net;
using Engine.Physics;

namespace RadazUvodarIderezi.Scripts.App;

/// <summary>Has the authority spawn a batch of characters when something enters its trigger.</summary>
public sealed class TestSpawnNpcOnTriggerEnter : NetworkBehaviour
{
    [Serialized]
    internal TestTransformReserver _transformReserver = null!;

    [Serialized]
    internal TestNPCSpawner _npcSpawner = null!;

    [Serialized]
    internal int _numberToSpawn;

    [Serialized]
    internal bool _disableAfterEnter;
    private bool _disabled;

    protected override void OnTriggerEnter(Collider other)
    {
        if (_disabled || !HasStateAuthority)
        {
            return;
        }

        for (var i = 0; i < _numberToSpawn; i++)
        {
            _npcSpawner.SpawnNPC(_transformReserver.GetAndReserveFreeTransform());
        }

        _disabled = _disableAfterEnter;
    }
}
