using Engine.Content;
using Engine.Mathematics;
using Engine.Net;
using Engine.Scenes;
using RadazUvodarIderezi.Scripts.Simulation.Character;

namespace RadazUvodarIderezi.Scripts.Heist;

/// <summary>Makes a match's loot bags.</summary>
public sealed class DropManager : SimulationBehaviour
{
    [Serialized]
    internal LootBag _lootBagPrefab = null!;

    [Serialized]
    internal Vector3 _lootBagPositionRelativeToPlayer = new(0, 1.15f, 0);

    [Serialized]
    internal Vector3 _lootBagEulerRotationRelativeToPlayer = new(60, -60, 0);

    /// <summary>Drops a bag from the player's back, with a copy of the load. For the authority.</summary>
    public LootBag? SpawnLootBag(
        Transform playerTransform,
        IEnumerable<KeyValuePair<LootItemType, int>> lootItemLookup,
        NetworkTeamId team
    )
    {
        var turn = _lootBagEulerRotationRelativeToPlayer;
        return Runner.Spawn(
            _lootBagPrefab,
            playerTransform.TransformPoint(_lootBagPositionRelativeToPlayer),
            playerTransform.Rotation * Quaternion.Euler(turn.X, turn.Y, turn.Z),
            beforeSpawned: bag => bag.Initialize(lootItemLookup, team)
        );
    }
}
