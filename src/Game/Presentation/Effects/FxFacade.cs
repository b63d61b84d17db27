/*
 * Picks the sound players and effect pool of a surface from the lookup and starts them at a place.
 * A null material, or one without a config of its own, gets the default's effects. Steps and
 * landings are only heard, while an impact also takes a particle effect from its pool; the mark it
 * leaves is a separate call.
 */
using Engine.Mathematics;
using Engine.Physics;
using RadazUvodarIderezi.Scripts.Simulation.Character;

namespace RadazUvodarIderezi.Scripts.Presentation;

/// <summary>Plays footsteps, landings and bullet impacts as their surface has them.</summary>
public sealed class FxFacade(PhysicMaterialFXLookup lookup, BulletHoles bulletHoles)
{
    public void PlayFootstep(
        CharacterState state,
        PhysicsMaterial? material,
        Vector3 position,
        bool isCrouching,
        float volumeMultiplier
    )
    {
        // Sprinting is tested first, so it wins over crouching; every other state shares the walk
        // sound.
        var player =
            state == CharacterState.Sprinting ? lookup.GetSprintSoundPlayer(material)
            : isCrouching ? lookup.GetCrouchSoundPlayer(material)
            : lookup.GetWalkSoundPlayer(material);
        player.Play3D(position, delay: 0, volumeMultiplier);
    }

    public void PlayLandingFootstep(PhysicsMaterial? material, Vector3 position) =>
        lookup.GetLandSoundPlayer(material).Play3D(position);

    public void PlayBulletImpactFx(PhysicsMaterial? material, Vector3 position, Vector3 normal, float delay)
    {
        lookup.GetBulletImpactSoundPlayer(material).Play3D(position, delay);
        var effect = lookup.GetBulletImpactPool(material).Acquire().Instance;
        // Turns the effect's Z axis onto the surface normal. Sound and particles get the same
        // delay, and the instance releases itself once its duration and that delay are over.
        effect.Play(position, Quaternion.FromTo(Vector3.UnitZ, normal), delay);
    }

    public void PlayBulletImpactMetalFx(Vector3 position, Vector3 normal, float delay) =>
        PlayBulletImpactFx(lookup.MetalMaterial, position, normal, delay);

    public void PlayBulletImpactFleshFx(Vector3 position, Vector3 normal, float delay) =>
        PlayBulletImpactFx(lookup.FleshMaterial, position, normal, delay);

    /// <summary>Marks where a bullet that flew along <paramref name="heading"/> met a collider.</summary>
    public void LeaveBulletHole(PhysicsMaterial? material, Vector3 position, Vector3 heading, float delay)
    {
        if (lookup.GetRuntimeConfig(material).BulletHole is { } look)
        {
            bulletHoles.Add(look, position, heading, delay);
        }
    }
}
