/*
 * Ties physics materials to the sounds and bullet impacts that belong to them, in one lookup. Both
 * overloads of ConfigOf make a row: the first finds the three parts by a surface's enum value and
 * hands them to the second, which flesh uses directly with a material of its own.
 */
using Content.Baking;
using Content.Levels;
using Content.Sounds;
using Engine.Physics;
using RadazUvodarIderezi.Scripts.Presentation;

namespace Content.Effects;

[Package("Match")]
internal static class SurfaceEffects
{
    public static Entry<PhysicsMaterial> Flesh { get; } = new(() => new() { Name = nameof(Flesh) }, "FleshSurface");

    /// <summary>
    /// Concrete is left out of the rows because it serves as the default. Any other value of
    /// Surface needs a material, sounds and an impact in the three tables.
    /// </summary>
    public static Entry<PhysicMaterialFXLookup> Lookup { get; } =
        new(
            () =>
                new()
                {
                    _configs =
                    [
                        .. Enum.GetValues<Surface>().Except([Surface.Concrete]).Select(ConfigOf),
                        ConfigOf(Flesh, SurfaceSounds.FleshSounds, ImpactEffects.Flesh),
                    ],
                    _defaultMaterialConfig = ConfigOf(Surface.Concrete),
                    _fleshMaterial = Flesh.Value,
                    _metalMaterial = Surfaces.Materials[Surface.Metal].Value,
                },
            "SurfaceEffects"
        );

    private static PhysicMaterialFXLookup.Config ConfigOf(Surface surface) =>
        ConfigOf(Surfaces.Materials[surface], SurfaceSounds.Of[surface], ImpactEffects.Of[surface]);

    private static PhysicMaterialFXLookup.Config ConfigOf(
        Entry<PhysicsMaterial> material,
        Entry<SoundBankAsset> sounds,
        Entry<PooledParticleSystem> impact
    ) =>
        new()
        {
            PhysicMaterialKey = material.Value,
            SoundBank = sounds.Reference,
            BulletImpactParticleSystemTemplate = impact.Reference,
        };
}
