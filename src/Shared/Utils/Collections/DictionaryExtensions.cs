namespace RadazUvodarIderezi.Shared.Utils;

/// <summary>Dictionaries as counts, and as maps from a key to a collection.</summary>
public static class DictionaryExtensions
{
    /// <summary>Adds an amount above zero; true when the key was new.</summary>
    public static bool AddToCount<TKey, TCount>(this IDictionary<TKey, TCount> counts, TKey key, TCount amount)
        where TCount : INumber<TCount>
    {
        ArgumentOutOfRangeException.ThrowIfLessThanOrEqual(amount, TCount.Zero);
        var isNew = !counts.TryGetValue(key, out var count);
        counts[key] = isNew ? amount : count! + amount;
        return isNew;
    }

    /// <summary>Takes off an amount above zero; true when nothing is left and the key was removed.</summary>
    public static bool SubtractFromCount<TKey>(this IDictionary<TKey, int> counts, TKey key, int amount)
    {
        ArgumentOutOfRangeException.ThrowIfNegativeOrZero(amount);
        if (!counts.TryGetValue(key, out var count) || count <= amount)
        {
            return counts.Remove(key);
        }

        counts[key] = count - amount;
        return false;
    }

    /// <summary>Adds an amount of either sign; true when the key was added, or removed because its sum is 0.</summary>
    public static bool OffsetCount<TKey>(this IDictionary<TKey, int> counts, TKey key, int amount)
    {
        var isNew = !counts.TryGetValue(key, out var count);
        if (!isNew && count + amount == 0)
        {
            return counts.Remove(key);
        }

        counts[key] = count + amount;
        return isNew;
    }

    public static Dictionary<TKey, int> MergeCount<TKey>(
        this IReadOnlyDictionary<TKey, int> a,
        IReadOnlyDictionary<TKey, int> b
    )
        where TKey : notnull
    {
        var sum = a.ToDictionary();
        foreach (var (key, count) in b)
        {
            sum.AddToCount(key, count);
        }

        return sum;
    }

    /// <summary>A new map with the pairs of both; a key in both is an error.</summary>
    public static Dictionary<TKey, TValue> Merge<TKey, TValue>(
        this IReadOnlyDictionary<TKey, TValue> a,
        IReadOnlyDictionary<TKey, TValue> b
    )
        where TKey : notnull => a.Concat(b).ToDictionary();

    public static void AddToMultiDict<TKey, TCollection, TValue>(
        this IDictionary<TKey, TCollection> map,
        TKey key,
        TValue value
    )
        where TCollection : ICollection<TValue>, new()
    {
        if (!map.TryGetValue(key, out var values))
        {
            map.Add(key, values = new());
        }

        values.Add(value);
    }

    /// <summary>True when the key was there. An emptied collection stays unless told otherwise: a screen may hold it.</summary>
    public static bool RemoveFromMultiDict<TKey, TCollection, TValue>(
        this IDictionary<TKey, TCollection> map,
        TKey key,
        TValue value,
        bool removeCollection
    )
        where TCollection : ICollection<TValue>
    {
        if (!map.TryGetValue(key, out var values))
        {
            return false;
        }

        values.Remove(value);
        if (removeCollection && values.Count == 0)
        {
            map.Remove(key);
        }

        return true;
    }
}
