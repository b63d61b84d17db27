namespace Engine.Reactive;

/// <summary>A value that a new observer is told at once, and after that whenever it changes.</summary>
public interface IReadOnlyReactiveProperty<out T> : IObservable<T>
{
    T Value { get; }
}
