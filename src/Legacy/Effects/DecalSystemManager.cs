/*
 * Places decals taken from pools, one pool for each holder that has templates. Awake builds the
 * pools under a common container object, CreateDecal finds one through Instance by the surface
 * material, and OnDestroy destroys them. CreateDecal quietly does nothing if there is no instance,
 * no holder for the material, no pool or no decal to be had.
 */
using Engine.Content;
using Engine.Scenes;
using Legacy.Effects.Pools;

namespace Legacy.Effects;

/// <summary>Leaves marks on surfaces, never two in one place.</summary>
public sealed class DecalSystemManager : ComponentSingleton<DecalSystemManager>
{
    private const int PoolSize = 5;
    private const float Size = 0.1f;
    private const float LeastDistance = 0.1f;
    private const float OffSurface = 0.002f;

    [Serialized]
    internal List<DecalHolder> m_Decals = [];

    /// <param name="inMaterial">Of the surface.</param>
    /// <param name="inPosition">On the surface.</param>
    /// <param name="inRotation">Looks away from it.</param>
    /// <param name="inScale">1 is ten centimetres.</param>
    public static void CreateDecal(
        SoundParticleTable.Material inMaterial,
        Vector3 inPosition,
        Quaternion inRotation,
        float inScale
    )
    {
        // The first holder of a material decides, even if it has no pool and a later one does.
        var pool = Instance?.m_Decals.Find(holder => holder.m_Material == inMaterial)?.DecalPool;
        if (pool?.AcquireWithPositionLimit(inPosition, LeastDistance, _ => false) is not { } decal)
        {
            return;
        }

        var forward = Vector3.Transform(Vector3.UnitZ, inRotation);
        // Lifted 2 millimetres off the surface, since two faces in one plane would flicker through
        // each other.
        decal.Transform.Pose = new(inPosition + forward * OffSurface, GetRandomRotation(inRotation));
        decal.Transform.LocalScale = new(Size * inScale);
        decal.Activate();
    }

    /// <summary>Turned about where it looks.</summary>
    public static Quaternion GetRandomRotation(Quaternion inRotation) =>
        inRotation
        * Quaternion.CreateFromAxisAngle(
            Vector3.UnitZ,
            float.DegreesToRadians(Engine.Application.Current.Random.Range(-180, 180))
        );

    protected override void Awake()
    {
        var container = new SceneObject("Decal_Container");
        SceneObject.Scene!.Add(container);
        // Holders without templates keep a null DecalPool, which both CreateDecal and OnDestroy
        // allow for.
        foreach (var holder in m_Decals.Where(holder => holder.m_DecalTemplates.Length > 0))
        {
            holder.DecalPool = new(PoolSize, holder.m_DecalTemplates, container.Transform, this);
        }

        base.Awake();
    }

    protected override void OnDestroy()
    {
        base.OnDestroy();
        m_Decals.ForEach(holder => holder.DecalPool?.DestroyPool());
    }

    public sealed class DecalHolder
    {
        [Serialized]
        internal SoundParticleTable.Material m_Material = SoundParticleTable.Material.Default;

        [Serialized]
        internal SceneObject[] m_DecalTemplates = [];

        /// <summary>
        /// Null until Awake has run.
        /// </summary>
        public SceneObjectPoolWithActiveList<PooledSceneObject>? DecalPool { get; internal set; }
    }
}
