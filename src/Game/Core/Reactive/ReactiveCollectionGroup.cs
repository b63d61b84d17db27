using Engine.Reactive;

namespace RadazUvodarIderezi.Scripts.Core;

/// <summary>The elements that share a key, in the order of their arrival. Groups compare by their keys.</summary>
public sealed class ReactiveCollectionGroup<TKey, TValue>(TKey key, ReactiveCollection<TValue> collection)
    : IComparable<ReactiveCollectionGroup<TKey, TValue>>
{
    public TKey Key { get; } = key;
    public ReactiveCollection<TValue> Collection { get; } = collection;

    public int CompareTo(ReactiveCollectionGroup<TKey, TValue>? other) =>
        other is null ? 1 : Comparer<TKey>.Default.Compare(Key, other.Key);
}
