/*
 * Keeps a list and tells observers of its changes through one broadcast per kind of change. The
 * public mutators inherited from Collection, such as Add and the indexer's setter, end in the
 * protected overrides here, which write to Items first and send afterwards. A change of length is
 * told twice, as the change itself and then as the new count. Writing to Items bypasses those
 * hooks, so code that does it has to send for itself, as Move does.
 */
using System.Collections.ObjectModel;
using System.Reactive;
using System.Reactive.Linq;

namespace Engine.Reactive;

/// <inheritdoc cref="IReadOnlyReactiveCollection{T}"/>
/// <remarks>Disposing it completes its observers; it can still be changed, silently.</remarks>
public class ReactiveCollection<T> : Collection<T>, IReadOnlyReactiveCollection<T>, IDisposable
{
    private readonly Broadcast<CollectionAddEvent<T>> _added = new();
    private readonly Broadcast<CollectionRemoveEvent<T>> _removed = new();
    private readonly Broadcast<CollectionReplaceEvent<T>> _replaced = new();
    private readonly Broadcast<CollectionMoveEvent<T>> _moved = new();
    private readonly Broadcast<Unit> _reset = new();
    private readonly Broadcast<int> _counts = new();

    public ReactiveCollection() { }

    public ReactiveCollection(IEnumerable<T> items)
        : base([.. items]) { }

    public IObservable<CollectionAddEvent<T>> ObserveAdd() => _added;

    public IObservable<CollectionRemoveEvent<T>> ObserveRemove() => _removed;

    public IObservable<CollectionReplaceEvent<T>> ObserveReplace() => _replaced;

    public IObservable<CollectionMoveEvent<T>> ObserveMove() => _moved;

    public IObservable<Unit> ObserveReset() => _reset;

    /// <summary>
    /// Create puts off reading Count until somebody subscribes, so each observer starts from the
    /// count of that moment.
    /// </summary>
    public IObservable<int> ObserveCountChanged(bool notifyCurrentCount = false) =>
        notifyCurrentCount ? Observable.Create<int>(observer => _counts.SubscribeAndSend(observer, Count)) : _counts;

    public void Move(int oldIndex, int newIndex)
    {
        // The cast turns a negative index into a huge one, so one test covers both ends, and it
        // runs before the removal so that a bad index leaves the list whole. The new index counts
        // after the removal: with a, b, c, Move(0, 2) gives b, c, a.
        ArgumentOutOfRangeException.ThrowIfGreaterThanOrEqual((uint)newIndex, (uint)Count, nameof(newIndex));
        var item = Items[oldIndex];
        Items.RemoveAt(oldIndex);
        Items.Insert(newIndex, item);
        _moved.Send(new(oldIndex, newIndex, item));
    }

    public virtual void Dispose()
    {
        _added.Complete();
        _removed.Complete();
        _replaced.Complete();
        _moved.Complete();
        _reset.Complete();
        _counts.Complete();
    }

    protected override void InsertItem(int index, T item)
    {
        Items.Insert(index, item);
        _added.Send(new(index, item));
        _counts.Send(Count);
    }

    protected override void RemoveItem(int index)
    {
        var item = Items[index];
        Items.RemoveAt(index);
        _removed.Send(new(index, item));
        _counts.Send(Count);
    }

    protected override void SetItem(int index, T item)
    {
        var old = Items[index];
        Items[index] = item;
        _replaced.Send(new(index, old, item));
    }

    protected override void ClearItems()
    {
        // Taken before clearing, because a reset is told even for an empty list but a count only
        // when it changed.
        var hadItems = Count > 0;
        Items.Clear();
        _reset.Send(Unit.Default);
        if (hadItems)
        {
            _counts.Send(Count);
        }
    }
}
