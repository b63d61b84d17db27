using Engine.Content;

namespace Legacy.Effects.Pools;

/// <summary>Plays flip-books. Whoever has the pool takes it back when they are over.</summary>
public sealed class PooledMeshParticle : PooledComponent<PooledMeshParticle>
{
    [Serialized]
    internal UVTextureAnimator[] m_SubParticles = [];

    public bool IsPlaying => Array.Exists(m_SubParticles, animator => animator.IsPlaying);

    public override void Activate() => Array.ForEach(m_SubParticles, animator => animator.Activate());

    public override void Deactivate(bool inReturnToPool) =>
        Array.ForEach(m_SubParticles, animator => animator.Deactivate());
}
