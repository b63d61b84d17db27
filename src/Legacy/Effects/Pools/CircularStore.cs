/*
 * Walks a ring of slots to find the next free item. Store adds a slot for an item it has not seen
 * and otherwise frees the old one; slots are never removed, so the ring keeps its order.
 */
namespace Legacy.Effects.Pools;

/// <summary>In turn: what comes back early waits until all after it have been out.</summary>
public sealed class CircularStore<T>(int inCapacity) : IItemStore<T>
{
    private readonly List<Slot> m_Slots = new(inCapacity);
    private int m_Position = -1;

    /// <summary>The free ones.</summary>
    public int Count { get; private set; }

    public T Fetch()
    {
        if (Count == 0)
        {
            throw new InvalidOperationException("The buffer is empty.");
        }

        for (var i = 0; i < m_Slots.Count; i++)
        {
            // Steps on before looking, so the search starts behind the last item taken: from -1 to
            // slot 0, and with three slots from 2 back to 0.
            m_Position = (m_Position + 1) % m_Slots.Count;
            var slot = m_Slots[m_Position];
            if (!slot.IsInUse)
            {
                slot.IsInUse = true;
                Count--;
                return slot.Item;
            }
        }

        throw new InvalidOperationException("No free slots.");
    }

    public void Store(T inItem)
    {
        var slot = m_Slots.Find(slot => Equals(slot.Item, inItem));
        if (slot is null)
        {
            m_Slots.Add(slot = new(inItem));
        }

        slot.IsInUse = false;
        Count++;
    }

    private sealed class Slot(T item)
    {
        public T Item => item;
        public bool IsInUse { get; set; }
    }
}
