/*
 * Presents counted rows over a state slice as a list, one item to a row, encoded and decoded on
 * each access. An index must lie below the count, not just the capacity, for setting as well as
 * reading; only Add makes the list longer.
 */
using System.Collections;

namespace Engine.Net;

/// <summary>A view of a networked list of limited capacity.</summary>
public readonly struct NetworkList<T>(StateSlice slice, int capacity, WordCodec<T> codec) : IReadOnlyList<T>
{
    private readonly CountedRows _rows = new(slice, capacity, codec.Size);

    public int Count => _rows.Count;

    public int Capacity => _rows.Capacity;

    public T this[int index]
    {
        get => codec.Read(_rows.Read(index), _rows.Runner);
        set => codec.Write(_rows.Edit(index), value);
    }

    /// <summary>Throws, and changes nothing, if the list is full.</summary>
    public void Add(T item) => codec.Write(_rows.Append(), item);

    /// <summary>
    /// Items match by their encoded words, so with FloatCodec a search for 0.5001 finds 0.5, as
    /// both become 500.
    /// </summary>
    public int IndexOf(T item) => _rows.Find(codec, item);

    public bool Contains(T item) => IndexOf(item) >= 0;

    public bool Remove(T item)
    {
        var index = IndexOf(item);
        if (index >= 0)
        {
            // Only the first match goes; the items behind it move forward by one.
            _rows.RemoveAt(index);
        }

        return index >= 0;
    }

    public void RemoveAt(int index) => _rows.RemoveAt(index);

    public void Clear() => _rows.Clear();

    public ViewEnumerator<NetworkList<T>, T> GetEnumerator() => new(this);

    IEnumerator<T> IEnumerable<T>.GetEnumerator() => GetEnumerator();

    IEnumerator IEnumerable.GetEnumerator() => GetEnumerator();
}
