/*
 * Hands out the item that has waited longest; Fetch throws when empty, so Pool checks Count first.
 */
namespace Legacy.Effects.Pools;

/// <summary>First in, first out.</summary>
public sealed class QueueStore<T>(int inCapacity) : IItemStore<T>
{
    private readonly Queue<T> m_Items = new(inCapacity);

    public int Count => m_Items.Count;

    public T Fetch() => m_Items.Dequeue();

    public void Store(T inItem) => m_Items.Enqueue(inItem);
}
