/*
 * Hands out the item stored last; Fetch throws when empty, so Pool checks Count first.
 */
namespace Legacy.Effects.Pools;

/// <summary>Last in, first out.</summary>
public sealed class StackStore<T>(int inCapacity) : IItemStore<T>
{
    private readonly Stack<T> m_Items = new(inCapacity);

    public int Count => m_Items.Count;

    public T Fetch() => m_Items.Pop();

    public void Store(T inItem) => m_Items.Push(inItem);
}
