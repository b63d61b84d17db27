using System.Reactive;

namespace Engine.Reactive;

public readonly record struct DictionaryAddEvent<TKey, TValue>(TKey Key, TValue Value);

public readonly record struct DictionaryRemoveEvent<TKey, TValue>(TKey Key, TValue Value);

public readonly record struct DictionaryReplaceEvent<TKey, TValue>(TKey Key, TValue OldValue, TValue NewValue);

/// <summary>A dictionary that tells each change at once, after it is made. What it already holds is not told.</summary>
public interface IReadOnlyReactiveDictionary<TKey, TValue> : IReadOnlyDictionary<TKey, TValue>
{
    IObservable<DictionaryAddEvent<TKey, TValue>> ObserveAdd();
    IObservable<int> ObserveCountChanged(bool notifyCurrentCount = false);
    IObservable<DictionaryRemoveEvent<TKey, TValue>> ObserveRemove();
    IObservable<DictionaryReplaceEvent<TKey, TValue>> ObserveReplace();
    IObservable<Unit> ObserveReset();
}
