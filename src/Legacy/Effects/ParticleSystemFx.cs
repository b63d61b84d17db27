/*
 * Starts and stops a particle system together with its animators, but only if the Id passed in
 * equals its own. One call can therefore be sent to several of these components, and those it does
 * not concern ignore it. The numbered variants compare number as well, then hand over to Play or
 * Stop for the check of the Id.
 */
using Engine.Animation;
using Engine.Content;
using Engine.Rendering;
using Engine.Scenes;

namespace Legacy.Effects;

/// <summary>Particles that a menu starts by what they stand for.</summary>
public class ParticleSystemFx : Component
{
    [Serialized]
    internal ParticleSystem particles = null!;

    /// <summary>Run as long as the particles.</summary>
    [Serialized]
    internal List<Animator> animators = [];

    [Serialized]
    internal Id id = Id.None;

    [Serialized]
    internal int number;

    [Serialized]
    internal bool playOnEnable;

    public enum Id
    {
        None = -1,
        ItemUpgradeFlyingXp = 0,
        ItemUpgradePlayerLevelUp = 1,
        PlayerLevelProgressFx = 3,
        PlayerLevelScaleFx = 4,
        SpawnPlayerLevelProgressFx = 5,
        PlayerBarGlanceFx = 6,
        SmokeFogFx = 1000,
        RewardSceneFx = 1001,
        PlayerLevelUpFireworks = 1002,
        CurrencyFlyingCash = 2000,
        CurrencyFlyingGold = 2001,
        RewardBoxGlowAndFade = 3000,
    }

    /// <summary>
    /// Goes through the virtual overload, so an override there takes effect here too.
    /// </summary>
    public void Play() => Play(id);

    public void Stop() => Stop(id);

    public virtual void PlayNumbered(Id playId, int num)
    {
        if (num == number)
        {
            Play(playId);
        }
    }

    public virtual void Play(Id playId)
    {
        // A component left at None still answers to None.
        if (playId == id)
        {
            animators.ForEach(animator => animator.Enabled = true);
            particles.Play();
        }
    }

    public virtual void StopNumbered(Id playId, int num)
    {
        if (num == number)
        {
            Stop(playId);
        }
    }

    public virtual void Stop(Id playId)
    {
        if (playId == id)
        {
            animators.ForEach(animator => animator.Enabled = false);
            particles.Stop();
            particles.Clear();
        }
    }

    protected override void OnEnable()
    {
        if (playOnEnable)
        {
            Play();
        }
        else
        {
            // Also switches off animators that were enabled beforehand.
            Stop();
        }
    }
}
