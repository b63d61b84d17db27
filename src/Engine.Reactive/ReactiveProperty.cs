namespace Engine.Reactive;

/// <summary>A value that tells its observers at once when it really changes. Disposing it completes them.</summary>
public class ReactiveProperty<T>(T initialValue) : IReadOnlyReactiveProperty<T>, IDisposable
{
    private readonly Broadcast<T> _changes = new();
    private T _value = initialValue;

    public ReactiveProperty()
        : this(default!) { }

    public T Value
    {
        get => _value;
        set
        {
            if (!EqualityComparer<T>.Default.Equals(_value, value))
            {
                SetValueAndForceNotify(value);
            }
        }
    }

    /// <summary>Tells the observers even if the value is the one that they know.</summary>
    public void SetValueAndForceNotify(T value)
    {
        _value = value;
        _changes.Send(value);
    }

    public IDisposable Subscribe(IObserver<T> observer) => _changes.SubscribeAndSend(observer, _value);

    public void Dispose() => _changes.Complete();

    public override string ToString() => _value?.ToString() ?? "(null)";
}
