using Engine.Rendering;
using Engine.Scenes;

namespace Legacy.Effects;

/// <summary>Plays all particles on its object and below it.</summary>
public sealed class ParticleTrigger : Component
{
    public void TriggerParticles()
    {
        foreach (var system in SceneObject.GetAllInChildren<ParticleSystem>(includeInactive: false))
        {
            system.Play(withChildren: false);
        }
    }
}
