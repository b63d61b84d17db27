namespace Engine.Reactive;

/// <summary>The latest value of a stream, until it is disposed. Observers hear nothing before there is a first.</summary>
public sealed class ReadOnlyReactiveProperty<T> : IReadOnlyReactiveProperty<T>, IDisposable
{
    private readonly Broadcast<T> _changes = new();
    private readonly IDisposable _following;

    public ReadOnlyReactiveProperty(IObservable<T> source) => _following = Follow(source);

    public ReadOnlyReactiveProperty(IObservable<T> source, T initialValue)
    {
        (Value, HasValue) = (initialValue, true);
        _following = Follow(source);
    }

    public T Value { get; private set; } = default!;

    public bool HasValue { get; private set; }

    public IDisposable Subscribe(IObserver<T> observer) =>
        HasValue ? _changes.SubscribeAndSend(observer, Value) : _changes.Subscribe(observer);

    public void Dispose()
    {
        _following.Dispose();
        _changes.Complete();
    }

    public override string ToString() => Value?.ToString() ?? "(null)";

    private IDisposable Follow(IObservable<T> source) =>
        source.Subscribe(Take, error => _changes.Complete(error), () => _changes.Complete());

    private void Take(T value)
    {
        if (!HasValue || !EqualityComparer<T>.Default.Equals(Value, value))
        {
            (Value, HasValue) = (value, true);
            _changes.Send(value);
        }
    }
}

public static class ReactivePropertyExtensions
{
    /// <summary>Follows the source until it is disposed, which is the caller's to see to.</summary>
    public static ReadOnlyReactiveProperty<T> ToReadOnlyReactiveProperty<T>(this IObservable<T> source) => new(source);

    public static ReadOnlyReactiveProperty<T> ToReadOnlyReactiveProperty<T>(
        this IObservable<T> source,
        T initialValue
    ) => new(source, initialValue);

    /// <param name="source">Has a value for each new observer at once.</param>
    public static DerivedProperty<T> ToDerivedProperty<T>(this IObservable<T> source) => new(source);
}
