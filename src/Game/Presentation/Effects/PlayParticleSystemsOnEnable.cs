/*
 * At each enabling the listed systems are cleared before they play, as particles left from the
 * last showing would otherwise mix with the new ones.
 */
using Engine.Content;
using Engine.Rendering;
using Engine.Scenes;

namespace RadazUvodarIderezi.Scripts.Presentation;

/// <summary>Lets particles begin anew whenever their object is shown.</summary>
public sealed class PlayParticleSystemsOnEnable : Component
{
    [Serialized]
    internal ParticleSystem[] _particleSystems = [];

    protected override void OnEnable()
    {
        foreach (var particles in _particleSystems)
        {
            particles.Clear();
            particles.Play();
        }
    }
}
