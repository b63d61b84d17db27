using Engine.Content;
using Engine.Physics;
using Engine.Rendering;
using RadazUvodarIderezi.Scripts.Core;

namespace RadazUvodarIderezi.Scripts.Presentation;

public sealed partial class PhysicMaterialFXLookup
{
    /// <summary>One surface as it is authored. Without a bank it is silent.</summary>
    [Serializable]
    public sealed class Config
    {
        public PhysicsMaterial PhysicMaterialKey { get; init; } = null!;
        public AssetReference SoundBank { get; init; } = new();
        public AssetReference BulletImpactParticleSystemTemplate { get; init; } = new();
    }

    /// <summary>One surface, loaded; it is good for as long as the lookup.</summary>
    public sealed record RuntimeConfig(
        PhysicsMaterial PhysicMaterialKey,
        AutoReleasingPool<PooledParticleSystem> BulletImpactPool,
        MeshRenderer? BulletHole,
        SoundManager.SoundPlayer CrouchSoundPlayer,
        SoundManager.SoundPlayer WalkSoundPlayer,
        SoundManager.SoundPlayer RunSoundPlayer,
        SoundManager.SoundPlayer LandSoundPlayer,
        SoundManager.SoundPlayer BulletImpactSoundPlayer
    );
}
