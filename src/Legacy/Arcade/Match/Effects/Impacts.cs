using Engine.Audio;
using Engine.Mathematics;
using Engine.Rendering;
using Engine.Scenes;
using Legacy.Characters;
using Legacy.Effects;
using Legacy.Effects.Pools;
using static Legacy.Effects.SoundParticleTable;
using Paint = Engine.Rendering.Material;
using Surface = Legacy.Effects.SoundParticleTable.Material;

namespace Legacy.Arcade.Match;

/// <summary>What is seen and heard where something hits, and the marks that it leaves.</summary>
internal static class Impacts
{
    private const float SecondsOfMarks = 12;

    /// <summary>Has a scene show hits.</summary>
    public static SceneObject Build()
    {
        var root = new SceneObject(nameof(HitEffects));
        root.Add(
            new DecalSystemManager
            {
                m_Decals =
                [
                    .. Enum.GetValues<Surface>()
                        .Where(surface => surface is <= Surface.Marble)
                        .Select(surface => new DecalSystemManager.DecalHolder
                        {
                            m_Material = surface,
                            m_DecalTemplates = [MakeHole(surface == Surface.Glass ? 0xC8E4F0u : 0x08090Au)],
                        }),
                ],
            }
        );
        root.Add(new HitEffects { _table = BuildTable() });
        return root;
    }

    private static Table BuildTable() =>
        new()
        {
            m_Items =
            [
                Item(Surface.Default, ArcadeSounds.Stone, Chips(0xA8A090, 9, 3)),
                Item(Surface.Concrete, ArcadeSounds.Stone, Chips(0xB8B4AC, 10, 3)),
                Item(Surface.Marble, ArcadeSounds.Stone, Chips(0xE8E4DC, 10, 3)),
                Item(Surface.Metal, ArcadeSounds.Metal, Sparks(0xFFB050, 14, 5)),
                Item(Surface.Wood, ArcadeSounds.Wood, Chips(0x8A5A34, 9, 2.5f)),
                Item(Surface.Glass, ArcadeSounds.Glass, Sparks(0xC8F0FF, 12, 3)),
                Item(Surface.Flesh, ArcadeSounds.Flesh, Chips(0xC02030, 10, 2)),
            ],
        };

    private static Item Item(Surface surface, AudioClip sound, SceneObject particles) =>
        new()
        {
            m_Material = surface,
            m_DefaultParticleAndSound = Look(new ParticleAndSound(), sound, particles),
            m_ParticleAndSound =
            [
                Look(
                    new ParticleAndSoundByMaterial { m_DamageType = DestructionDefs.DamageType.Explosion },
                    ArcadeSounds.Explosion,
                    Fireball()
                ),
            ],
        };

    private static T Look<T>(T look, AudioClip sound, SceneObject particles)
        where T : ParticleAndSound
    {
        look.m_Particles.Add(particles);
        look.m_Sounds.Add(sound);
        look.m_AudioSourceTemplate = MakeSource();
        return look;
    }

    private static SceneObject MakeSource()
    {
        var speaker = new SceneObject("Sound");
        var source = speaker.Add(
            new AudioSource
            {
                SpatialBlend = 1,
                MinDistance = 3,
                MaxDistance = 60,
            }
        );
        speaker.Add(new PooledAudioSource { m_AudioSource = source });
        return speaker;
    }

    private static SceneObject MakeHole(uint color)
    {
        var hole = new SceneObject("BulletHole");
        hole.AddBox("Hole", default, new(0.5f, 0.5f, 0.04f), color);
        hole.Add(new PooledSceneObject { m_ReturnToPoolAfter = SecondsOfMarks });
        return hole;
    }

    private static SceneObject Sparks(uint color, int count, float speed) =>
        Particles(
            Shaders.Additive,
            color,
            new()
            {
                Duration = 0.4f,
                Burst = count,
                Spread = 70,
                Lifetime = new(0.1f, 0.4f),
                Speed = new(1, speed),
                Size = new(0.015f),
                Stretch = 0.02f,
                Gravity = 1,
            }
        );

    private static SceneObject Chips(uint color, int count, float speed) =>
        Particles(
            Shaders.Transparent,
            color,
            new()
            {
                Duration = 0.7f,
                Burst = count,
                Spread = 50,
                Lifetime = new(0.25f, 0.7f),
                Speed = new(0.4f, speed),
                Size = new(0.012f, 0.04f),
                Drag = 3,
                Gravity = 0.6f,
            }
        );

    /// <summary>With a light that fades, a push for what lies around, and a jolt for whoever is near.</summary>
    private static SceneObject Fireball()
    {
        var fireball = Particles(
            Shaders.Additive,
            0xFF9030,
            new()
            {
                Duration = 0.8f,
                Burst = 60,
                Spread = 180,
                Lifetime = new(0.2f, 0.8f),
                Speed = new(1, 9),
                Size = new(0.15f, 0.7f),
                Drag = 5,
                Gravity = -0.3f,
            }
        );
        var root = fireball.Find("Root")!;
        root.IsActive = false;
        root.Add(
            new Light
            {
                Color = Color.Hex(0xFFA050),
                Intensity = 24,
                Range = 9,
            }
        );
        root.Add(new FX_FlashLight { LightMult = 50 });
        root.Add(new FX_Force { Force = 12, Radius = 5 });
        root.Add(new FX_ShakeCamera { Power = new(0.02f, 0.05f, 0.02f), Radius = 9 });
        return fireball;
    }

    public static ParticleSystem AddParticles(
        this SceneObject root,
        string shader,
        uint color,
        ParticleSettings settings
    ) =>
        root.Add(
            new ParticleSystem
            {
                SharedMaterial = new Paint("Impact", shader) { Color = Color.Hex(color) },
                Settings = settings,
            }
        );

    private static SceneObject Particles(string shader, uint color, ParticleSettings settings)
    {
        var effect = new SceneObject("Impact");
        var root = effect.AddChild("Root");
        root.AddParticles(shader, color, settings);
        root.Add<SetCustomDataOnParticles>();
        effect.Add(new PooledParticle { m_RootParticle = root });
        return effect;
    }
}
