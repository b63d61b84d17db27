using Engine.Async;
using Engine.Scenes;

namespace Legacy.Effects.Pools;

/// <summary>Keeps things for the next time. It never refuses one: without any left, it makes another.</summary>
public sealed class Pool<T>
    where T : PooledComponentBase
{
    private readonly Func<T?> m_Factory;
    private readonly IItemStore<T?> m_ItemStore;
    private readonly int m_PoolCapacity;

    /// <param name="inPoolCapacity">How many are made ahead; no limit.</param>
    /// <param name="inFactory">Makes one.</param>
    /// <param name="inLoadingMode">Whether any are made ahead.</param>
    /// <param name="inAccessMode">Which is taken next.</param>
    /// <param name="inOwner">If there is one, it makes them one by one, in every second frame.</param>
    public Pool(
        int inPoolCapacity,
        Func<T?> inFactory,
        LoadingMode inLoadingMode,
        AccessMode inAccessMode,
        Component? inOwner
    )
    {
        if (inPoolCapacity < 1)
        {
            throw new ArgumentOutOfRangeException(
                nameof(inPoolCapacity),
                inPoolCapacity,
                "Argument 'size' must be greater than zero."
            );
        }

        ArgumentNullException.ThrowIfNull(inFactory);
        (m_PoolCapacity, m_Factory) = (inPoolCapacity, inFactory);
        m_ItemStore = inAccessMode switch
        {
            AccessMode.FIFO => new QueueStore<T?>(inPoolCapacity),
            AccessMode.LIFO => new StackStore<T?>(inPoolCapacity),
            _ => new CircularStore<T?>(inPoolCapacity),
        };
        if (inLoadingMode == LoadingMode.Eager)
        {
            PreloadItemsForEagerAcquire(inOwner);
        }
    }

    public enum AccessMode
    {
        FIFO = 0,
        LIFO = 1,
        Circular = 2,
    }

    public enum LoadingMode
    {
        Eager = 0,
        Lazy = 1,
        LazyExpanding = 2,
    }

    public int Count => m_ItemStore.Count;

    public T? Acquire() => Count < 1 ? m_Factory() : m_ItemStore.Fetch();

    public void Release(T? inItem) => m_ItemStore.Store(inItem);

    /// <summary>What somebody uses stays.</summary>
    public void DestroyAllObjectsInPool()
    {
        while (Count > 0)
        {
            m_ItemStore.Fetch().OrNull()?.SceneObject.Destroy();
        }
    }

    private void PreloadItemsForEagerAcquire(Component? owner)
    {
        if (owner.IsAlive())
        {
            owner.StartRoutine(PreloadItemsForEagerAcquireDelayed());
            return;
        }

        for (var i = 0; i < m_PoolCapacity; i++)
        {
            Release(m_Factory());
        }
    }

    private IEnumerable<Wait> PreloadItemsForEagerAcquireDelayed()
    {
        yield return Wait.NextFrame;
        while (Count < m_PoolCapacity)
        {
            var item = m_Factory();
            Release(item);
            item?.SetIsPoolManaged(false);
            yield return Wait.Frames(2);
        }
    }
}
