using System.Text;
using Engine;
using Engine.Scenes;

namespace RadazUvodarIderezi.Scripts.Core;

/// <summary>
/// A pool of instances of one template. They are switched off and on, not reset, and wait under parents that survive
/// changes of scene. The last one released is handed out first.
/// </summary>
/// <param name="template">A component on the template's root.</param>
/// <param name="postInstantiate">Sees each new instance once, after it has woken.</param>
public sealed class TemplateInstancePool<T>(T template, Action<SceneObject>? postInstantiate = null)
    : IObjectPool<TemplateInstancePool<T>.Releaser>
    where T : Component
{
    /// <summary>About how many objects one pool parent holds.</summary>
    public const int MaxHierarchyCapacity = 50;

    public static readonly string PoolName = $"[InstantiatingPool] {typeof(T).FullName}";

    private readonly Application _application = Application.Current;
    private readonly Stack<T> _freeInstances = [];
    private readonly HashSet<SceneObject> _parents = [];
    private readonly int _parentHierarchyCapacity = CapacityFor(SizeOf(template.SceneObject));
    private readonly DisposeScheduler<Releaser> _disposeScheduler = new();
    private SceneObject? _currentParent;
    private int _instanceCount;
    private int _destroyedCount;

    /// <summary>An instance under a pool parent. Its releaser is to be released once.</summary>
    public Releaser Acquire()
    {
        while (_freeInstances.TryPop(out var free))
        {
            if (!free.IsAlive())
            {
                _application.Log.Error(
                    $"A TemplateInstancePool<{typeof(T).FullName}> contained a null or destroyed instance."
                );
                continue;
            }

            var parent = free.SceneObject.Parent;
            if (parent is null || !_parents.Contains(parent))
            {
                _application.Log.Error(
                    $"Pooled instance acquired, but it's parent is not a pool parent. Instance: {free}. Parent: {parent}"
                );
                parent = ParentWithRoom();
            }

            free.SceneObject.IsActive = true;
            return new Releaser(this, free, parent);
        }

        return Create();
    }

    /// <summary>Switches the instance off and keeps it where it is; <see cref="Releaser.Release"/> also brings it back.</summary>
    public void Release(Releaser releaser)
    {
        if (!releaser.Instance.IsAlive())
        {
            _application.Log.Error(
                $"A TemplateInstancePool<{typeof(T).FullName}> attempted to release a null or destroyed instance."
            );
            return;
        }

        releaser.Instance.SceneObject.IsActive = false;
        _freeInstances.Push(releaser.Instance);
    }

    /// <summary>Releases after so many seconds of game time, and never in this frame.</summary>
    public void ScheduleRelease(Releaser releaser, float delay) => _disposeScheduler.ScheduleDispose(releaser, delay);

    /// <summary>
    /// Destroys the pool parents with all that is under them; other instances go when they are released, at the time
    /// that was scheduled for it.
    /// </summary>
    public void Dispose()
    {
        foreach (var parent in _parents.ToList())
        {
            parent.DestroyImmediate();
        }

        _freeInstances.Clear();
        _disposeScheduler.Dispose();
    }

    public void WriteDebugInfo(StringBuilder text) =>
        text.AppendLine($"{template.Name} : {_freeInstances.Count}/({_instanceCount}-{_destroyedCount})");

    private static int CapacityFor(int size) => size * (int)MathF.Round(MaxHierarchyCapacity / (float)size);

    private static int SizeOf(SceneObject tree)
    {
        var size = 1;
        foreach (var child in tree.Children)
        {
            size += SizeOf(child);
        }

        return size;
    }

    private Releaser Create()
    {
        var parent = ParentWithRoom();
        var instance = template.Instantiate(parent);
        postInstantiate?.Invoke(instance.SceneObject);
        _instanceCount++;
        return new Releaser(this, instance, parent);
    }

    private SceneObject ParentWithRoom()
    {
        if (!_currentParent.IsAlive() || SizeOf(_currentParent) >= _parentHierarchyCapacity)
        {
            _parents.Add(_currentParent = _application.Scenes.Persistent.Create(PoolName));
        }

        return _currentParent;
    }

    /// <summary>The right to give one instance back, once. The default one does nothing.</summary>
    public readonly struct Releaser : IDisposable
    {
        private readonly TemplateInstancePool<T>? _pool;
        private readonly SceneObject _originalParent;

        internal Releaser(TemplateInstancePool<T> pool, T instance, SceneObject parent) =>
            (_pool, Instance, _originalParent) = (pool, instance, parent);

        public T Instance { get; }

        public void Release()
        {
            if (_pool is null)
            {
                return;
            }

            if (!Instance.IsAlive() || Instance.SceneObject.IsDoomed)
            {
                _pool._destroyedCount++;
            }
            else if (_originalParent.IsDoomed)
            {
                Instance.SceneObject.DestroyImmediate();
            }
            else
            {
                Instance.SceneObject.SetParent(_originalParent);
                _pool.Release(this);
            }
        }

        public void Dispose() => Release();
    }
}
