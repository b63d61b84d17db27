/*
 * Get takes an idle collection from a concurrent bag or makes a new one, and disposing its
 * Releaser puts it back for a later Get.
 */
using System.Collections.Concurrent;

namespace RadazUvodarIderezi.Shared.Utils;

/// <summary>Lends empty collections. Any thread may return one.</summary>
public sealed class CollectionPool<TCollection, TElement>
    where TCollection : ICollection<TElement>, new()
{
    private readonly ConcurrentBag<TCollection> _objects = [];

    public Releaser Get() => new(_objects.TryTake(out var idle) ? idle : new(), this);

    public void Return(TCollection collection)
    {
        // Cleared before it is added, since another thread may take it as soon as it is in the
        // bag.
        collection.Clear();
        _objects.Add(collection);
    }

    /// <summary>A lent collection. Dispose it exactly once.</summary>
    public readonly struct Releaser(TCollection instance, CollectionPool<TCollection, TElement> collectionPool)
        : IDisposable
    {
        public TCollection Instance { get; } = instance;

        public void Dispose() => collectionPool.Return(Instance);
    }
}
