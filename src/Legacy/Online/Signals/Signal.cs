namespace Legacy.Online.Signals;

/// <summary>Something that a program announces. Those who listen are called at once, in the order in which they came.</summary>
public abstract class SignalBase
{
    private readonly List<Action<object[]>> _listeners = [];

    /// <summary>The types of what is announced with it.</summary>
    public abstract IReadOnlyList<Type> PayloadTypes { get; }

    internal void Listen(Action<object[]> listener) => _listeners.Add(listener);

    private protected void Raise(params object[] payload)
    {
        foreach (var listener in _listeners.ToArray())
        {
            listener(payload);
        }
    }
}

public abstract class Signal : SignalBase
{
    public override IReadOnlyList<Type> PayloadTypes => [];

    public void AddListener(Action inListener) => Listen(_ => inListener());

    public void Dispatch() => Raise();
}

public abstract class Signal<T> : SignalBase
    where T : notnull
{
    public override IReadOnlyList<Type> PayloadTypes => [typeof(T)];

    public void AddListener(Action<T> inListener) => Listen(payload => inListener((T)payload[0]));

    public void Dispatch(T inValue) => Raise(inValue);
}

public abstract class Signal<T1, T2> : SignalBase
    where T1 : notnull
    where T2 : notnull
{
    public override IReadOnlyList<Type> PayloadTypes => [typeof(T1), typeof(T2)];

    public void Dispatch(T1 inFirst, T2 inSecond) => Raise(inFirst, inSecond);
}
