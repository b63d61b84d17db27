using Engine.Net;

namespace RadazUvodarIderezi.Scripts.Simulation.Firearm;

public static class HitboxManagerExtensions
{
    public const int HitboxesOccupiedByPotentialSpawnedObjects = 20;

    /// <summary>Whether so many more hitboxes leave room for the bags and drills that may still appear.</summary>
    public static bool HasHitboxCapacity(
        int wanted,
        NetworkRunner? runner,
        NetworkConfig config,
        out int active,
        out int remaining
    )
    {
        active = runner?.Hitboxes.Count ?? 0;
        remaining = runner is null ? 0 : config.HitboxCapacity - active - HitboxesOccupiedByPotentialSpawnedObjects;
        return runner is not null && wanted < remaining;
    }

    /// <summary>
    /// Who was tied up while he stood keeps a solid body of that height, though he sits on the floor: what aims at him, or
    /// past him, goes by his hitboxes.
    /// </summary>
    public static bool IsTiedBody(this in LagCompensatedHit hit) =>
        hit is { Hitbox: null, Collider.SceneObject.Layer: GameLayers.Player };
}
