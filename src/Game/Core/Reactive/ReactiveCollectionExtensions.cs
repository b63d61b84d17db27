using System.Reactive.Disposables;
using Engine.Reactive;

namespace RadazUvodarIderezi.Scripts.Core;

/// <summary>Live views and summaries of reactive collections, and ways to change one so that its views keep up.</summary>
public static class ReactiveCollectionExtensions
{
    public static ReactiveSelectCollection<TFrom, TTo> ReactiveSelect<TFrom, TTo>(
        this IReadOnlyReactiveCollection<TFrom> collection,
        Func<IEnumerable<TFrom>, IEnumerable<TTo>> selectFunc
    ) => new(collection, selectFunc);

    public static ReactiveWhereCollection<TValue> ReactiveWhere<TValue>(
        this IReadOnlyReactiveCollection<TValue> collection,
        Func<TValue, bool> whereFunc
    ) => new(collection, whereFunc);

    /// <param name="collection">What is grouped.</param>
    /// <param name="keySelectFunc">The key of an element, which may change.</param>
    /// <param name="owned">Ends with the result: a view that was made for it alone.</param>
    public static GroupedReactiveCollection<TKey, TValue> ReactiveGroupBy<TKey, TValue>(
        this IReadOnlyReactiveCollection<TValue> collection,
        Func<TValue, IObservable<TKey>> keySelectFunc,
        IDisposable? owned = null
    )
        where TKey : notnull
        where TValue : notnull => new(collection, keySelectFunc, owned);

    /// <summary>Whether any element passes a test whose answer for an element never changes.</summary>
    public static IObservable<bool> ObserveAny<T>(
        this IReadOnlyReactiveCollection<T> collection,
        Func<T, bool> predicate
    ) => new CollectionPredicateObservable<T>(collection, predicate);

    /// <summary>A value worked out from all elements; the type's default until the collection has had one.</summary>
    public static IObservable<TTo> Summarise<TFrom, TTo>(
        this IReadOnlyReactiveCollection<TFrom> collection,
        Func<IEnumerable<TFrom>, TTo> summaryFunc
    ) => new CollectionSummaryObservable<TFrom, TTo>(collection, summaryFunc);

    /// <summary>A value worked out from the latest value of each element, in no particular order.</summary>
    public static IObservable<TTo> ReactiveSummarise<TFrom, TTo>(
        this IReadOnlyReactiveCollection<IObservable<TFrom>> collection,
        Func<IEnumerable<TFrom>, TTo> summaryFunc
    ) => new ObservableCollectionSummaryObservable<TFrom, TTo>(collection, summaryFunc);

    public static IObservable<int> Sum(this IReadOnlyReactiveCollection<IObservable<int>> collection) =>
        collection.ReactiveSummarise(Enumerable.Sum);

    /// <summary>Empties it so that observers see each element leave, the last first, and then a reset.</summary>
    public static void RemoveAllItems<T>(this ReactiveCollection<T> collection)
    {
        collection.RemoveAll(static _ => true);
        collection.Clear();
    }

    public static void RemoveAll<T>(this ReactiveCollection<T> collection, Func<T, bool> predicate)
    {
        for (var i = collection.Count - 1; i >= 0; i--)
        {
            if (predicate(collection[i]))
            {
                collection.RemoveAt(i);
            }
        }
    }

    public static void RemoveAll<T, T2>(this ReactiveDictionary<T, T2> collection, Func<T, bool> predicate)
        where T : notnull => collection.Keys.Where(predicate).ToList().ForEach(key => collection.Remove(key));

    public static void AddIfNotAny<T>(this ReactiveCollection<T> collection, T item, Func<T, bool> predicate)
    {
        if (!collection.Any(predicate))
        {
            collection.Add(item);
        }
    }

    /// <summary>Keeps the set equal to the collection until the result is disposed, which empties it.</summary>
    public static IDisposable SyncHashSet<T>(this IReadOnlyReactiveCollection<T> collection, HashSet<T> hashSet) =>
        collection.Follow(value => hashSet.Add(value), value => hashSet.Remove(value), hashSet.Clear);

    /// <summary>Tells of the elements that are there, then of every change but moves. Disposing tells of a reset.</summary>
    internal static IDisposable Follow<T>(
        this IReadOnlyReactiveCollection<T> collection,
        Action<CollectionAddEvent<T>> add,
        Action<CollectionRemoveEvent<T>> remove,
        Action<CollectionReplaceEvent<T>> replace,
        Action reset
    )
    {
        for (var i = 0; i < collection.Count; i++)
        {
            add(new CollectionAddEvent<T>(i, collection[i]));
        }

        return new CompositeDisposable(
            collection.ObserveAdd().Subscribe(add),
            collection.ObserveRemove().Subscribe(remove),
            collection.ObserveReplace().Subscribe(replace),
            collection.ObserveReset().Subscribe(_ => reset()),
            Disposable.Create(reset)
        );
    }

    /// <summary>Follows the elements alone: a replacement is a removal and then an addition.</summary>
    internal static IDisposable Follow<T>(
        this IReadOnlyReactiveCollection<T> collection,
        Action<T> add,
        Action<T> remove,
        Action reset
    ) =>
        collection.Follow(
            added => add(added.Value),
            removed => remove(removed.Value),
            replaced =>
            {
                remove(replaced.OldValue);
                add(replaced.NewValue);
            },
            reset
        );

    /// <summary>Follows with one step for every kind of change.</summary>
    internal static IDisposable Follow<T>(this IReadOnlyReactiveCollection<T> collection, Action changed) =>
        collection.Follow(_ => changed(), _ => changed(), _ => changed(), changed);
}
