using System.Reactive.Disposables;
using Engine.Reactive;

namespace RadazUvodarIderezi.Scripts.Core;

/// <summary>Says whether any element passes, each time that one who does comes or goes. Bound only while observed.</summary>
internal sealed class CollectionPredicateObservable<T>(IReadOnlyReactiveCollection<T> source, Func<T, bool> predicate)
    : IObservable<bool>
{
    private readonly List<IObserver<bool>> _observers = [];
    private int _count;
    private IDisposable? _bindDisposable;

    public IDisposable Subscribe(IObserver<bool> observer)
    {
        _observers.Add(observer);
        if (_observers.Count == 1)
        {
            _bindDisposable = source.Follow(value => Count(value, 1), value => Count(value, -1), () => SetCount(0));
        }

        observer.OnNext(_count > 0);
        return Disposable.Create(() =>
        {
            _observers.Remove(observer);
            if (_observers.Count == 0)
            {
                _bindDisposable?.Dispose();
            }
        });
    }

    private void Count(T value, int change)
    {
        if (predicate(value))
        {
            SetCount(_count + change);
        }
    }

    private void SetCount(int count)
    {
        _count = count;
        foreach (var observer in _observers.ToArray())
        {
            observer.OnNext(_count > 0);
        }
    }
}
