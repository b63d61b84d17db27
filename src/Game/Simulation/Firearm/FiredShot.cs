using Engine.Net;
using Engine.Physics;
using RadazUvodarIderezi.Scripts.Core;

namespace RadazUvodarIderezi.Scripts.Simulation.Firearm;

/// <summary>One bullet and what it reached, nearest first. Its simulator disposes it; readers keep it for a frame only.</summary>
public readonly record struct FiredShot(
    Shot Shot,
    Vector3 ShotOrigin,
    Vector3 ShotDirection,
    List<FiredShotImpact> Impacts,
    IObjectPool<List<FiredShotImpact>> ImpactsPool
) : IDisposable
{
    /// <summary>It has been presented, and is listed again for its recoil.</summary>
    public bool IsFromPreviousRenderFrame { get; init; }

    /// <summary>Whether the shot is heard: only the first bullet of a round is.</summary>
    public bool PlaySound { get; init; } = true;

    public void Dispose() => ImpactsPool.Release(Impacts);
}

/// <summary>Where a bullet met a collider or a hitbox. The damage is -1 unless a hitbox's receiver was hit here.</summary>
public readonly record struct FiredShotImpact(
    Vector3 ImpactPositionWorldSpace,
    Vector3 ImpactNormalWorldSpace,
    Collider? ImpactCollider,
    Hitbox? ImpactHitbox,
    int DealtDamage = -1
);
