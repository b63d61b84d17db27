/*
 * Registers the services behind surface effects. The partial step passes its serialized lookup and
 * the scope's transform to a static method, which takes both as arguments and so needs no
 * installer instance.
 */
using Engine.Content;
using Engine.Injection;
using Engine.Physics;
using Engine.Scenes;
using RadazUvodarIderezi.Scripts.Core;
using RadazUvodarIderezi.Scripts.Presentation;

namespace RadazUvodarIderezi.Scripts.App;

public sealed partial class MatchInstaller
{
    [Serialized]
    internal PhysicMaterialFXLookup _physicMaterialFXLookupAsset = null!;

    /// <summary>Footsteps and impacts. They need a <see cref="SoundManager"/>.</summary>
    internal static void RegisterSurfaceEffects(ScopeBuilder builder, PhysicMaterialFXLookup lookup, Transform parent)
    {
        builder.RegisterDataAsset(lookup);
        // The template is an object made in code, so no asset has to be assigned for it.
        builder.RegisterTemplate(new SceneObject(nameof(BulletHoles)).Add<BulletHoles>(), parent);
        builder.Register<FxFacade>();
        // The factory supplies the two numbers, which the container could not work out by itself.
        builder.Register(_ => new SpatialPartition<PhysicsMaterial>(initialCapacity: 1024, quantization: 0.5f));
        builder.Register<PhysicMaterialRaycastCache>();
    }

    partial void RegisterEffects(ScopeBuilder builder, Transform scopeTransform) =>
        RegisterSurfaceEffects(builder, _physicMaterialFXLookupAsset, scopeTransform);
}
