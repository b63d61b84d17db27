using System.Reactive;

namespace Engine.Reactive;

public readonly record struct CollectionAddEvent<T>(int Index, T Value);

public readonly record struct CollectionRemoveEvent<T>(int Index, T Value);

public readonly record struct CollectionReplaceEvent<T>(int Index, T OldValue, T NewValue);

public readonly record struct CollectionMoveEvent<T>(int OldIndex, int NewIndex, T Value);

/// <summary>A list that tells each change at once, after it is made. What it already holds is not told.</summary>
public interface IReadOnlyReactiveCollection<T> : IReadOnlyList<T>
{
    IObservable<CollectionAddEvent<T>> ObserveAdd();
    IObservable<int> ObserveCountChanged(bool notifyCurrentCount = false);
    IObservable<CollectionMoveEvent<T>> ObserveMove();
    IObservable<CollectionRemoveEvent<T>> ObserveRemove();
    IObservable<CollectionReplaceEvent<T>> ObserveReplace();

    /// <summary>The list was cleared; no removals are told for that.</summary>
    IObservable<Unit> ObserveReset();
}
