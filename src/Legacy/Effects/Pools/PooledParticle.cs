/*
 * Activating switches the root object on, plays its particles and, unless they loop, sets the base
 * class's timer, which ends in Deactivate. That stops and hides everything before the base class
 * hands the component back. Awake must have run first, as it finds the particle system and reads
 * its duration.
 */
using Engine.Content;
using Engine.Rendering;
using Engine.Scenes;

namespace Legacy.Effects.Pools;

/// <summary>Plays its particles once, or if they loop, until it is released.</summary>
public sealed class PooledParticle : PooledComponent<PooledParticle>
{
    [Serialized]
    internal SceneObject m_RootParticle = null!;

    /// <summary>Keeps it beside what it belongs to while it plays.</summary>
    [Serialized]
    internal PseudoObjectLinker? m_PseudoObjectLinker;

    public float RootParticleDuration { get; set; }
    public bool IsLooped { get; set; }
    public ParticleSystem ParticleSystem { get; private set; } = null!;

    public override void Activate()
    {
        m_RootParticle.IsActive = true;
        // One that plays on awake needs no call, as switching its object on starts it.
        if (!ParticleSystem.Settings.PlaysOnAwake)
        {
            ParticleSystem.Play();
        }

        m_PseudoObjectLinker?.Enabled = true;
        base.Activate();
        if (!IsLooped)
        {
            // A tenth longer than the duration: 2 seconds become 2.2.
            DeactivateAfter(RootParticleDuration * 1.1f);
        }
    }

    public override void Deactivate(bool inReturnToPool)
    {
        if (ParticleSystem.IsPlaying)
        {
            ParticleSystem.Stop();
        }

        m_PseudoObjectLinker?.Enabled = false;
        m_RootParticle.IsActive = false;
        base.Deactivate(inReturnToPool);
    }

    /// <summary>Lets what has been emitted live out its time.</summary>
    public void DeactivateAfterFinishedPlaying()
    {
        if (!ParticleSystem.IsPlaying)
        {
            Deactivate(true);
            return;
        }

        ParticleSystem.Stop();
        // Also voids the timer set by Activate, as the base class heeds only the latest one.
        DeactivateAfter(RootParticleDuration);
    }

    protected override void Awake()
    {
        ParticleSystem = m_RootParticle.Require<ParticleSystem>();
        (RootParticleDuration, IsLooped) = (ParticleSystem.Settings.Duration, ParticleSystem.Settings.Loops);
    }
}
