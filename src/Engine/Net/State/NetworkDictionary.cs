/*
 * Keeps each entry as one row, the key's words followed by the value's, in counted rows over a
 * state slice. A lookup encodes the key and scans the rows from the front, so its cost grows with
 * the count, and keys are the same when their words are. Setting, adding and removing all rest on
 * that search.
 */
using System.Collections;
using System.Diagnostics.CodeAnalysis;

namespace Engine.Net;

/// <summary>A view of a small networked dictionary of limited capacity. It keeps the order of adding.</summary>
public readonly struct NetworkDictionary<TKey, TValue>(
    StateSlice slice,
    int capacity,
    WordCodec<TKey> keys,
    WordCodec<TValue> values
) : IReadOnlyList<KeyValuePair<TKey, TValue>>
{
    private readonly CountedRows _rows = new(slice, capacity, keys.Size + values.Size);

    public int Count => _rows.Count;

    public int Capacity => _rows.Capacity;

    /// <summary>Setting a new key throws, and changes nothing, if the dictionary is full.</summary>
    public TValue this[TKey key]
    {
        get =>
            TryGetValue(key, out var value)
                ? value
                : throw new KeyNotFoundException($"The networked dictionary has no key {key}.");
        set
        {
            var index = _rows.Find(keys, key);
            // A known key keeps its row and thus its place; a new one gets a row behind the
            // others.
            var row = index < 0 ? _rows.Append() : _rows.Edit(index);
            keys.Write(row, key);
            values.Write(row[keys.Size..], value);
        }
    }

    /// <summary>
    /// The index is a position in the order of adding. Being explicit, this leaves brackets on the
    /// view itself to keys, even where TKey is int.
    /// </summary>
    KeyValuePair<TKey, TValue> IReadOnlyList<KeyValuePair<TKey, TValue>>.this[int index] =>
        new(keys.Read(_rows.Read(index), _rows.Runner), ValueAt(index));

    public bool ContainsKey(TKey key) => _rows.Find(keys, key) >= 0;

    public bool TryGetValue(TKey key, [MaybeNullWhen(false)] out TValue value)
    {
        var index = _rows.Find(keys, key);
        value = index < 0 ? default : ValueAt(index);
        return index >= 0;
    }

    public TValue? GetValueOrDefault(TKey key) => TryGetValue(key, out var value) ? value : default;

    /// <summary>False if the key is there already or the dictionary is full.</summary>
    public bool TryAdd(TKey key, TValue value)
    {
        // Once the key is known to be absent and a row to be free, the setter below can only
        // append, neither overwriting nor throwing for lack of room.
        if (Count == Capacity || ContainsKey(key))
        {
            return false;
        }

        this[key] = value;
        return true;
    }

    public bool Remove(TKey key)
    {
        var index = _rows.Find(keys, key);
        if (index >= 0)
        {
            // Later entries move forward by one row, so their order stays but their positions
            // change.
            _rows.RemoveAt(index);
        }

        return index >= 0;
    }

    public void Clear() => _rows.Clear();

    public ViewEnumerator<NetworkDictionary<TKey, TValue>, KeyValuePair<TKey, TValue>> GetEnumerator() => new(this);

    IEnumerator<KeyValuePair<TKey, TValue>> IEnumerable<KeyValuePair<TKey, TValue>>.GetEnumerator() => GetEnumerator();

    IEnumerator IEnumerable.GetEnumerator() => GetEnumerator();

    /// <summary>
    /// The value lies behind the key: with a key of 1 word and a value of 3, it starts at word 1 of
    /// a row of 4.
    /// </summary>
    private TValue ValueAt(int index) => values.Read(_rows.Read(index)[keys.Size..], _rows.Runner);
}
