/*
 * Copies the age of each particle into its fade on every update.
 */
using Engine.Rendering;
using Engine.Scenes;

namespace Legacy.Effects;

/// <summary>Fades each particle beside it with its age.</summary>
public sealed class SetCustomDataOnParticles : Component
{
    private ParticleSystem ps = null!;

    protected override void Start() => ps = SceneObject.Require<ParticleSystem>();

    protected override void Update()
    {
        // By reference, so that the write reaches the particle and not a copy.
        foreach (ref var particle in ps.Particles)
        {
            particle.Fade = particle.Age;
        }
    }
}
