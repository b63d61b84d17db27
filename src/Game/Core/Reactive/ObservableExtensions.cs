using System.Reactive.Disposables;
using System.Reactive.Linq;
using Engine;
using Newtonsoft.Json;

namespace RadazUvodarIderezi.Scripts.Core;

public static class ObservableExtensions
{
    /// <summary>One value at once, and no end, so that a combination with it stays open.</summary>
    public static IObservable<T> InitialValue<T>(T initialValue) => new InitialValueObservable<T>(initialValue);

    /// <summary>One value at once, then those of <paramref name="observable"/>.</summary>
    public static IObservable<T> WithInitialValue<T>(this IObservable<T> observable, T initialValue) =>
        new WithInitialValueObservable<T>(observable, initialValue);

    /// <summary>Logs every value that passes, for debugging.</summary>
    public static IObservable<T> WithValueDump<T>(this IObservable<T> observable, string label) =>
        observable.Do(value => Application.Current.Log.Info($"{label}: {JsonConvert.SerializeObject(value)}"));

    private sealed class InitialValueObservable<T>(T initialValue) : IObservable<T>
    {
        public IDisposable Subscribe(IObserver<T> observer)
        {
            observer.OnNext(initialValue);
            return Disposable.Empty;
        }
    }

    private sealed class WithInitialValueObservable<T>(IObservable<T> innerObservable, T initialValue) : IObservable<T>
    {
        public IDisposable Subscribe(IObserver<T> observer)
        {
            observer.OnNext(initialValue);
            return innerObservable.Subscribe(observer);
        }
    }
}
