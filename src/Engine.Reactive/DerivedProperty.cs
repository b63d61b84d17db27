using System.Reactive.Linq;

namespace Engine.Reactive;

/// <summary>
/// A value worked out from others. It holds on to them only while somebody observes it, so nobody has to dispose it: for
/// what short-lived screens ask of models that live on.
/// </summary>
public sealed class DerivedProperty<T>(IObservable<T> source) : IReadOnlyReactiveProperty<T>
{
    private readonly IObservable<T> _changes = source.DistinctUntilChanged();

    public T Value
    {
        get
        {
            var latest = default(T)!;
            source.Subscribe(value => latest = value).Dispose();
            return latest;
        }
    }

    public IDisposable Subscribe(IObserver<T> observer) => _changes.Subscribe(observer);
}
