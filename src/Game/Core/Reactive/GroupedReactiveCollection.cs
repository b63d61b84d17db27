using System.Reactive.Disposables;
using Engine.Reactive;

namespace RadazUvodarIderezi.Scripts.Core;

/// <summary>Elements grouped by a key that each of them publishes. A group is there while it has an element.</summary>
public sealed class GroupedReactiveCollection<TKey, TValue> : CollectionView<ReactiveCollectionGroup<TKey, TValue>>
    where TKey : notnull
    where TValue : notnull
{
    private readonly Func<TValue, IObservable<TKey>> _keySelectFunc;
    private readonly Dictionary<TKey, ReactiveCollectionGroup<TKey, TValue>> _groups = [];
    private readonly Dictionary<TValue, IDisposable> _disposableLookup = [];
    private readonly Dictionary<TValue, ReactiveCollectionGroup<TKey, TValue>> _groupLookup = [];

    internal GroupedReactiveCollection(
        IReadOnlyReactiveCollection<TValue> source,
        Func<TValue, IObservable<TKey>> keySelectFunc,
        IDisposable? owned
    )
    {
        _keySelectFunc = keySelectFunc;
        var binding = source.Follow(Track, Untrack, UntrackAll);
        Binding = owned is null ? binding : new CompositeDisposable(binding, owned);
    }

    private void Track(TValue element)
    {
        if (_disposableLookup.ContainsKey(element))
        {
            throw new InvalidOperationException(
                "Found an existing disposable, this likely indicates that this class is not working properly"
            );
        }

        _disposableLookup[element] = _keySelectFunc(element).Subscribe(key => Regroup(element, key));
    }

    private void Regroup(TValue element, TKey key)
    {
        if (!_groups.TryGetValue(key, out var group))
        {
            _groups[key] = group = new ReactiveCollectionGroup<TKey, TValue>(key, []);
            Show(group);
        }

        if (_groupLookup.GetValueOrDefault(element) != group)
        {
            LeaveGroup(element);
            group.Collection.Add(element);
            _groupLookup[element] = group;
        }
    }

    private void Untrack(TValue element)
    {
        if (!_disposableLookup.Remove(element, out var keys))
        {
            throw new InvalidOperationException("Unknown element");
        }

        keys.Dispose();
        LeaveGroup(element);
    }

    private void LeaveGroup(TValue element)
    {
        if (
            _groupLookup.Remove(element, out var group)
            && group.Collection.Remove(element)
            && group.Collection.Count == 0
        )
        {
            Hide(group);
            _groups.Remove(group.Key);
        }
    }

    private void UntrackAll()
    {
        foreach (var keys in _disposableLookup.Values)
        {
            keys.Dispose();
        }

        _disposableLookup.Clear();
        _groupLookup.Clear();
        _groups.Clear();
        HideAll();
    }
}
