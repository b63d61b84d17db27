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
}
