/*
 * Links surfaces and kinds of damage to particles and sounds. A Table holds Items, each for one
 * Material, with a default set and further sets for single damage types. SoundParticleMaterial
 * sits on an object and names its Material, by which an Item can be matched. The lists are
 * authored data, while the pools beside them are filled in by code.
 */
using Engine.Audio;
using Engine.Content;
using Engine.Scenes;
using Legacy.Effects.Pools;
using static Legacy.Characters.DestructionDefs;

namespace Legacy.Effects;

/// <summary>What is seen and heard when something hits a surface.</summary>
public static class SoundParticleTable
{
    /// <summary>
    /// The numbers are explicit, so a new entry does not shift the others. None is 0, so a field of
    /// this type has to be given Default to start with a named value.
    /// </summary>
    public enum Material
    {
        Default = 1,
        Wood = 2,
        Metal = 3,
        Paper = 4,
        Bricks = 5,
        Glass = 6,
        Concrete = 7,
        Marble = 8,
        ForceField = 9,
        Flesh = 10,
        Mechanical = 11,
        MetalNoDecal = 12,
        Water = 20,
        BloodSlash = 30,
        BloodSpray = 31,
        BloodExplosion = 32,
    }

    public sealed class Table : DataAsset
    {
        [Serialized]
        public List<Item> m_Items = [];
    }

    public sealed class Item
    {
        [Serialized]
        public Material m_Material = Material.Default;

        [Serialized]
        public ParticleAndSound m_DefaultParticleAndSound = new();

        /// <summary>For kinds of damage that look different.</summary>
        [Serialized]
        public List<ParticleAndSoundByMaterial> m_ParticleAndSound = [];
    }

    /// <summary>Whoever uses a table makes the pools.</summary>
    public class ParticleAndSound
    {
        [Serialized]
        public bool m_UseMeshParticles;

        [Serialized]
        public List<SceneObject> m_Particles = [];

        [Serialized]
        public List<AudioClip> m_Sounds = [];

        [Serialized]
        public SceneObject? m_AudioSourceTemplate;

        /// <summary>
        /// This and the other two pools are not serialized and stay null until somebody sets them.
        /// </summary>
        public SceneObjectPoolWithActiveList<PooledParticle>? ParticlePool { get; set; }
        public SceneObjectPoolWithActiveList<PooledMeshParticle>? MeshParticlePool { get; set; }
        public SceneObjectPoolWithActiveList<PooledAudioSource>? AudioSourcePool { get; set; }
    }

    public sealed class ParticleAndSoundByMaterial : ParticleAndSound
    {
        [Serialized]
        public DamageType m_DamageType = DamageType.ShotMedium;
    }

    /// <summary>Says what a surface is made of.</summary>
    public class SoundParticleMaterial : Component
    {
        [Serialized]
        internal Material m_Material = Material.Default;

        [Serialized]
        internal float m_Penetration;

        [Serialized]
        internal bool m_DoDecal = true;

        /// <summary>
        /// Virtual, so that a subclass can work out the material, while the other two are read as
        /// authored.
        /// </summary>
        public virtual Material GetMaterial => m_Material;
        public float Penetration => m_Penetration;
        public bool DoDecal => m_DoDecal;
    }
}
