/*
 * Keeps each pair twice: in the list, which is what gets stored, and in a dictionary, which
 * answers lookups, counts and enumeration. A third map holds each key's position in the list, so
 * that a change finds its pair without a search. Every change must keep the three in step. Loading
 * fills only the list, and the hook that runs afterwards rebuilds the other two from it; pairs it
 * skips stay in the list, which can then be longer than the dictionary.
 */
using System.Collections;
using System.Diagnostics.CodeAnalysis;
using Engine.Content;
using Engine.Scenes;

namespace RadazUvodarIderezi.Scripts.Core;

/// <summary>A dictionary that is stored as an ordered list of pairs. Of pairs with one key the first counts.</summary>
public sealed class GenericDictionary<TKey, TValue> : IDictionary<TKey, TValue>, ISerializationHooks
    where TKey : notnull
{
    [Serialized]
    internal List<KeyValuePair> list = [];

    /// <summary>Whether the last load met a key that was missing or taken.</summary>
    [Serialized]
    internal bool keyCollision;

    /// <summary>
    /// For each key in dict, the position in list of the pair that counts.
    /// </summary>
    private readonly Dictionary<TKey, int> indexByKey = [];
    private readonly Dictionary<TKey, TValue> dict = [];

    public int Count => dict.Count;
    public ICollection<TKey> Keys => dict.Keys;
    public ICollection<TValue> Values => dict.Values;

    /// <summary>Only a flag: no operation asks it.</summary>
    public bool IsReadOnly { get; set; }

    public TValue this[TKey key]
    {
        get => dict[key];
        set
        {
            // A known key keeps its place in the list; only the pair there is replaced.
            if (indexByKey.TryGetValue(key, out var index))
            {
                (dict[key], list[index]) = (value, new KeyValuePair(key, value));
            }
            else
            {
                Add(key, value);
            }
        }
    }

    public void Add(TKey key, TValue value)
    {
        // Goes first because it throws on a key that is taken, before the list or the index has
        // changed.
        dict.Add(key, value);
        // Read before the append, so it is the new pair's position. Count would be too low when
        // loading has skipped pairs.
        indexByKey[key] = list.Count;
        list.Add(new KeyValuePair(key, value));
    }

    public void Add(KeyValuePair<TKey, TValue> item) => Add(item.Key, item.Value);

    public bool Remove(TKey key)
    {
        if (!dict.Remove(key))
        {
            return false;
        }

        indexByKey.Remove(key, out var index);
        // Moves all later pairs down by one, so their positions have to be corrected next.
        list.RemoveAt(index);
        UpdateIndexes(index);
        return true;
    }

    public bool Remove(KeyValuePair<TKey, TValue> item) => Contains(item) && Remove(item.Key);

    public bool ContainsKey(TKey key) => dict.ContainsKey(key);

    public bool TryGetValue(TKey key, [MaybeNullWhen(false)] out TValue value) => dict.TryGetValue(key, out value);

    public bool Contains(KeyValuePair<TKey, TValue> item) =>
        dict.TryGetValue(item.Key, out var value) && EqualityComparer<TValue>.Default.Equals(value, item.Value);

    public void Clear()
    {
        dict.Clear();
        list.Clear();
        indexByKey.Clear();
    }

    public void CopyTo(KeyValuePair<TKey, TValue>[] array, int arrayIndex)
    {
        if (array is null)
        {
            throw new ArgumentException("The array cannot be null.");
        }

        if (arrayIndex < 0)
        {
            throw new ArgumentOutOfRangeException("The starting array index cannot be negative.");
        }

        if (array.Length - arrayIndex < Count)
        {
            throw new ArgumentException("The destination array has fewer elements than the collection.");
        }

        ((ICollection<KeyValuePair<TKey, TValue>>)dict).CopyTo(array, arrayIndex);
    }

    /// <summary>Fails if the stored list has a key that is missing or repeated.</summary>
    public Dictionary<TKey, TValue> ToDictionary() => list.ToDictionary(pair => pair.Key, pair => pair.Value);

    /// <summary>
    /// Walks dict, so pairs that loading skipped do not appear.
    /// </summary>
    public Dictionary<TKey, TValue>.Enumerator GetEnumerator() => dict.GetEnumerator();

    IEnumerator<KeyValuePair<TKey, TValue>> IEnumerable<KeyValuePair<TKey, TValue>>.GetEnumerator() => GetEnumerator();

    IEnumerator IEnumerable.GetEnumerator() => GetEnumerator();

    void ISerializationHooks.OnAfterLoad()
    {
        dict.Clear();
        indexByKey.Clear();
        foreach (var (index, pair) in list.Index())
        {
            // TryAdd leaves the first pair of a key in force and refuses later ones.
            if (pair.Key.IsAlive() && dict.TryAdd(pair.Key, pair.Value))
            {
                indexByKey[pair.Key] = index;
            }
        }

        // Any skipped pair makes the dictionary shorter: keys a, b, a give 2 < 3, hence true.
        keyCollision = dict.Count < list.Count;
    }

    private void UpdateIndexes(int removed)
    {
        for (var index = removed; index < list.Count; index++)
        {
            // Only the pair that the index pointed to, one place further up, is moved. With a, b,
            // a, c and b removed, the second a is passed over, since its key points to 0, and c
            // goes from 3 to 2. A key without an entry yields 0, which index + 1 cannot equal.
            if (list[index].Key is { } key && indexByKey.GetValueOrDefault(key) == index + 1)
            {
                indexByKey[key] = index;
            }
        }
    }

    public struct KeyValuePair(TKey key, TValue value)
    {
        public TKey Key = key;
        public TValue Value = value;
    }
}
