/*
 * Lends out collections from an inner object pool and empties them on return.
 */
using System.Text;

namespace RadazUvodarIderezi.Scripts.Core;

/// <summary>A pool of empty collections, which keep their capacity.</summary>
public sealed class CollectionPool<T, U> : IObjectPool<T>
    where T : class, ICollection<U>, new()
{
    private readonly ObjectPool<T> _childPool = new();

    public T Acquire() => _childPool.Acquire();

    public void Release(T instance)
    {
        // Cleared before it goes back, so the next borrower finds it empty and the pool keeps no
        // items alive.
        instance.Clear();
        _childPool.Release(instance);
    }

    public void Dispose() => _childPool.Dispose();

    public void WriteDebugInfo(StringBuilder text) => _childPool.WriteDebugInfo(text);
}
