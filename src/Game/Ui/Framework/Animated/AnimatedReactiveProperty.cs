using System.Reactive.Disposables;
using System.Reactive.Linq;
using Engine;
using Engine.Reactive;
using Engine.Tweening;

namespace RadazUvodarIderezi.Scripts.UI;

/// <summary>A property whose observers add tweens for each change instead of jumping to the new value.</summary>
public sealed class AnimatedReactiveProperty<T>(
    IReadOnlyReactiveProperty<T> source,
    AnimatedReactivePropertyFactory factory
) : IObservable<AnimatedReactiveProperty<T>.ChangeEvent>
{
    private IObserver<ChangeEvent>[] _observers = [];
    private IDisposable? _subscription;
    private T _previous = default!;

    /// <summary>The observer gets the present value at once, and the tweens that it adds for that jump to their end.</summary>
    public IDisposable Subscribe(IObserver<ChangeEvent> observer)
    {
        factory.PushTweenGatherer();
        Deliver(observer, new ChangeEvent(source.Value, source.Value, true, factory.GetTweenGatherer()));
        factory.PopTweenGatherer().Complete();

        _subscription ??= source.Subscribe(new SourceObserver(this));
        _observers = [.. _observers, observer];
        return Disposable.Create(observer, Unsubscribe);
    }

    public IObservable<AnimatedReactiveProperty<TDest>.ChangeEvent> Select<TDest>(Func<T, TDest> selector) =>
        Observable.Select(this, change => change.Select(selector));

    private static void Deliver(IObserver<ChangeEvent> observer, ChangeEvent change)
    {
        try
        {
            observer.OnNext(change);
        }
        catch (Exception exception)
        {
            Application.Current.Log.Exception(exception);
        }
    }

    private void Unsubscribe(IObserver<ChangeEvent> observer)
    {
        var index = Array.IndexOf(_observers, observer);
        _observers = [.. _observers.AsSpan(0, index), .. _observers.AsSpan(index + 1)];
        if (_observers.Length == 0)
        {
            _subscription?.Dispose();
            _subscription = null;
        }
    }

    private void OnValue(T latest)
    {
        (var previous, _previous) = (_previous, latest);
        if (_observers.Length == 0)
        {
            return;
        }

        var change = new ChangeEvent(previous, latest, false, factory.GetTweenGatherer());
        foreach (var observer in _observers)
        {
            Deliver(observer, change);
        }
    }

    /// <summary>One change of the value. Keep none: it is good only while it is being delivered.</summary>
    public readonly record struct ChangeEvent(
        T OldValue,
        T NewValue,
        bool IsInitialisation,
        TweenGatherer TweenGatherer
    )
    {
        /// <inheritdoc cref="TweenGatherer.AddTween"/>
        public void AddTween(int order, Tween tween) => TweenGatherer.AddTween(order, tween);

        public Sequence ToTween() => TweenGatherer.ToTween();

        public AnimatedReactiveProperty<TDest>.ChangeEvent Select<TDest>(Func<T, TDest> selector) =>
            new(selector(OldValue), selector(NewValue), IsInitialisation, TweenGatherer);
    }

    /// <summary>A subscription by lambda would end at the first write that fails for want of a gatherer.</summary>
    private sealed class SourceObserver(AnimatedReactiveProperty<T> property) : IObserver<T>
    {
        public void OnNext(T value) => property.OnValue(value);

        public void OnError(Exception error) => Application.Current.Log.Exception(error);

        public void OnCompleted() { }
    }
}
