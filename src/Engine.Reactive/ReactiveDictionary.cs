/*
 * Wraps a dictionary and tells observers of its changes through one broadcast per kind of change.
 * Every write goes through the indexer's setter, Add, Remove or Clear, which change the entries
 * first and send afterwards, so an observer that looks back sees the new state. The explicit
 * interface members for adding and removing pairs lead to the same methods. Dispose completes the
 * broadcasts but leaves the entries usable.
 */
using System.Collections;
using System.Diagnostics.CodeAnalysis;
using System.Reactive;
using System.Reactive.Linq;

namespace Engine.Reactive;

/// <inheritdoc cref="IReadOnlyReactiveDictionary{TKey, TValue}"/>
public class ReactiveDictionary<TKey, TValue>(IEqualityComparer<TKey>? comparer)
    : IDictionary<TKey, TValue>,
        IReadOnlyReactiveDictionary<TKey, TValue>,
        IDisposable
    where TKey : notnull
{
    /// <summary>
    /// The comparer decides which keys are the same, and null means the default one. Events carry
    /// the key that the caller passed, not the stored one: if case is ignored and "A" is stored,
    /// Remove("a") tells of "a".
    /// </summary>
    private readonly Dictionary<TKey, TValue> _entries = new(comparer);
    private readonly Broadcast<DictionaryAddEvent<TKey, TValue>> _added = new();
    private readonly Broadcast<DictionaryRemoveEvent<TKey, TValue>> _removed = new();
    private readonly Broadcast<DictionaryReplaceEvent<TKey, TValue>> _replaced = new();
    private readonly Broadcast<Unit> _reset = new();
    private readonly Broadcast<int> _counts = new();

    public ReactiveDictionary()
        : this(null) { }

    public int Count => _entries.Count;
    public ICollection<TKey> Keys => _entries.Keys;
    public ICollection<TValue> Values => _entries.Values;

    bool ICollection<KeyValuePair<TKey, TValue>>.IsReadOnly => false;
    IEnumerable<TKey> IReadOnlyDictionary<TKey, TValue>.Keys => Keys;
    IEnumerable<TValue> IReadOnlyDictionary<TKey, TValue>.Values => Values;

    private ICollection<KeyValuePair<TKey, TValue>> Pairs => _entries;

    public TValue this[TKey key]
    {
        get => _entries[key];
        set
        {
            // A missing key is an addition, which tells the count too. A present one is told as
            // replaced, even if the new value equals the old, and the count stays silent.
            if (!_entries.TryGetValue(key, out var old))
            {
                Add(key, value);
                return;
            }

            _entries[key] = value;
            _replaced.Send(new(key, old, value));
        }
    }

    public IObservable<DictionaryAddEvent<TKey, TValue>> ObserveAdd() => _added;

    public IObservable<DictionaryRemoveEvent<TKey, TValue>> ObserveRemove() => _removed;

    public IObservable<DictionaryReplaceEvent<TKey, TValue>> ObserveReplace() => _replaced;

    public IObservable<Unit> ObserveReset() => _reset;

    public IObservable<int> ObserveCountChanged(bool notifyCurrentCount = false) =>
        notifyCurrentCount ? Observable.Create<int>(observer => _counts.SubscribeAndSend(observer, Count)) : _counts;

    public bool ContainsKey(TKey key) => _entries.ContainsKey(key);

    public bool TryGetValue(TKey key, [MaybeNullWhen(false)] out TValue value) => _entries.TryGetValue(key, out value);

    public void Add(TKey key, TValue value)
    {
        // Throws on a duplicate key before anything is sent.
        _entries.Add(key, value);
        _added.Send(new(key, value));
        // Count is read after the observers of the addition have run, so it includes whatever they
        // added or removed.
        _counts.Send(Count);
    }

    public bool Remove(TKey key)
    {
        if (!_entries.Remove(key, out var value))
        {
            return false;
        }

        _removed.Send(new(key, value));
        _counts.Send(Count);
        return true;
    }

    public void Clear()
    {
        // Taken before clearing: the reset is told even when there was nothing to clear, the count
        // only when it changed.
        var hadEntries = Count > 0;
        _entries.Clear();
        _reset.Send(Unit.Default);
        if (hadEntries)
        {
            _counts.Send(Count);
        }
    }

    public IEnumerator<KeyValuePair<TKey, TValue>> GetEnumerator() => _entries.GetEnumerator();

    public void Dispose()
    {
        _added.Complete();
        _removed.Complete();
        _replaced.Complete();
        _reset.Complete();
        _counts.Complete();
    }

    IEnumerator IEnumerable.GetEnumerator() => GetEnumerator();

    void ICollection<KeyValuePair<TKey, TValue>>.Add(KeyValuePair<TKey, TValue> item) => Add(item.Key, item.Value);

    bool ICollection<KeyValuePair<TKey, TValue>>.Contains(KeyValuePair<TKey, TValue> item) => Pairs.Contains(item);

    /// <summary>
    /// Removes only if the value matches as well as the key, and goes through Remove so that the
    /// observers are told; removing from Pairs directly would be silent.
    /// </summary>
    bool ICollection<KeyValuePair<TKey, TValue>>.Remove(KeyValuePair<TKey, TValue> item) =>
        Pairs.Contains(item) && Remove(item.Key);

    void ICollection<KeyValuePair<TKey, TValue>>.CopyTo(KeyValuePair<TKey, TValue>[] array, int arrayIndex) =>
        Pairs.CopyTo(array, arrayIndex);
}
