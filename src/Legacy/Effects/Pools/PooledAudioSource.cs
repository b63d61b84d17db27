/*
 * Activating plays the clip and sets the base class's timer, which stops the source and hands it
 * back to the pool.
 */
using Engine.Audio;
using Engine.Content;

namespace Legacy.Effects.Pools;

/// <summary>Plays its clip once.</summary>
public sealed class PooledAudioSource : PooledComponent<PooledAudioSource>
{
    [Serialized]
    internal AudioSource m_AudioSource = null!;

    public AudioSource Source => m_AudioSource;

    public override void Activate()
    {
        if (m_AudioSource.Clip is not { } clip)
        {
            Deactivate(true);
            return;
        }

        m_AudioSource.Play();
        base.Activate();
        // A tenth longer than the clip, so one of 2 seconds gets 2.2.
        DeactivateAfter(clip.Length * 1.1f);
    }

    public override void Deactivate(bool inReturnToPool)
    {
        m_AudioSource.Stop();
        base.Deactivate(inReturnToPool);
    }
}
