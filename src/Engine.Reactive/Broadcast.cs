using System.Reactive.Disposables;

namespace Engine.Reactive;

/// <summary>
/// The observers of one thing, for a single thread. They are told in the order in which they came; one that leaves
/// during a delivery hears no more of it, and what one throws reaches the sender.
/// </summary>
internal sealed class Broadcast<T> : IObservable<T>
{
    private Subscription[] _subscriptions = [];

    public bool IsCompleted { get; private set; }

    public IDisposable Subscribe(IObserver<T> observer)
    {
        if (IsCompleted)
        {
            observer.OnCompleted();
            return Disposable.Empty;
        }

        var subscription = new Subscription(this, observer);
        _subscriptions = [.. _subscriptions, subscription];
        return subscription;
    }

    /// <summary>Subscribes first, so that the observer also hears of a change that it makes on hearing the value.</summary>
    public IDisposable SubscribeAndSend(IObserver<T> observer, T current)
    {
        if (IsCompleted)
        {
            observer.OnNext(current);
            return Subscribe(observer);
        }

        var subscription = Subscribe(observer);
        try
        {
            observer.OnNext(current);
            return subscription;
        }
        catch
        {
            subscription.Dispose();
            throw;
        }
    }

    public void Send(T value)
    {
        foreach (var subscription in _subscriptions)
        {
            subscription.Observer?.OnNext(value);
        }
    }

    public void Complete(Exception? error = null)
    {
        IsCompleted = true;
        var last = _subscriptions;
        _subscriptions = [];
        foreach (var subscription in last)
        {
            var observer = subscription.Observer;
            subscription.Observer = null;
            if (error is null)
            {
                observer?.OnCompleted();
            }
            else
            {
                observer?.OnError(error);
            }
        }
    }

    private sealed class Subscription(Broadcast<T> owner, IObserver<T> observer) : IDisposable
    {
        public IObserver<T>? Observer { get; set; } = observer;

        public void Dispose()
        {
            if (Observer is not null)
            {
                Observer = null;
                owner._subscriptions = Array.FindAll(owner._subscriptions, static other => other.Observer is not null);
            }
        }
    }
}
