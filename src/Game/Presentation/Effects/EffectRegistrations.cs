using Engine.Injection;
using Engine.Physics;
using Engine.Scenes;
using RadazUvodarIderezi.Scripts.Core;

namespace RadazUvodarIderezi.Scripts.Presentation;

public static class EffectRegistrations
{
    /// <summary>Sounds, and what surfaces answer to feet and bullets.</summary>
    public static void RegisterEffects(this ScopeBuilder builder, PhysicMaterialFXLookup surfaces, Transform parent)
    {
        builder.RegisterTemplate(new SceneObject(nameof(SoundManager)).Add<SoundManager>(), parent);
        builder.RegisterDataAsset(surfaces);
        builder.RegisterTemplate(new SceneObject(nameof(BulletHoles)).Add<BulletHoles>(), parent);
        builder.Register<FxFacade>();
        builder.Register(_ => new SpatialPartition<PhysicsMaterial>(initialCapacity: 1024, quantization: 0.5f));
        builder.Register<PhysicMaterialRaycastCache>();
    }
}
