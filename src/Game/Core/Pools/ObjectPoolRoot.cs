using Engine.Injection;
using Engine.Scenes;

namespace RadazUvodarIderezi.Scripts.Core;

/// <summary>Makes a scope's pools when they are first asked for, and disposes them with it.</summary>
public sealed class ObjectPoolRoot(Scope objectResolver) : IDisposable
{
    private readonly Dictionary<PoolIdentifier, IObjectPool> _autoReleasingPools = new(4);
    private readonly Dictionary<PoolIdentifier, IObjectPool> _templatePools = new(4);
    private readonly Dictionary<PoolIdentifier, IObjectPool> _objectPools = new(4);

    /// <summary>The pool of a template, which must always be asked for by the same type of component.</summary>
    public TemplateInstancePool<T> GetPool<T>(T template, bool inject)
        where T : Component
    {
        var id = new PoolIdentifier(template.SceneObject, inject);
        return (TemplateInstancePool<T>)(
            _templatePools.GetValueOrDefault(id)
            ?? (_templatePools[id] = new TemplateInstancePool<T>(template, inject ? SmartInject : null))
        );
    }

    public AutoReleasingPool<T> GetAutoReleasingPool<T>(T template, bool inject)
        where T : Component, IAutoReleaser<T>
    {
        var id = new PoolIdentifier(template.SceneObject, inject);
        return (AutoReleasingPool<T>)(
            _autoReleasingPools.GetValueOrDefault(id)
            ?? (_autoReleasingPools[id] = new AutoReleasingPool<T>(GetPool(template, inject)))
        );
    }

    public ObjectPool<T> GetPool<T>(bool inject)
        where T : class, new()
    {
        var id = new PoolIdentifier(typeof(T), inject);
        return (ObjectPool<T>)(
            _objectPools.GetValueOrDefault(id)
            ?? (_objectPools[id] = new ObjectPool<T>(inject ? objectResolver.Inject : null))
        );
    }

    /// <summary>A type is pooled as a collection or as a plain object, never both.</summary>
    public CollectionPool<T, U> GetCollectionPool<T, U>()
        where T : class, ICollection<U>, new()
    {
        var id = new PoolIdentifier(typeof(T), Inject: false);
        return (CollectionPool<T, U>)(
            _objectPools.GetValueOrDefault(id) ?? (_objectPools[id] = new CollectionPool<T, U>())
        );
    }

    public void SmartInject(SceneObject instance) => objectResolver.SmartInject(instance);

    public void Dispose() => _templatePools.Values.Concat(_objectPools.Values).ToList().ForEach(pool => pool.Dispose());

    /// <param name="Pooled">A template's object, or a type.</param>
    /// <param name="Inject">Whether new instances are injected.</param>
    private readonly record struct PoolIdentifier(object Pooled, bool Inject);
}
