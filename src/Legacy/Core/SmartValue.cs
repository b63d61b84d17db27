namespace Legacy;

/// <summary>
/// A value that tells its listeners, in the order in which they came, when it changes. Unlike a reactive property it
/// says nothing to a new listener, and one that throws keeps the rest from hearing.
/// </summary>
public abstract class SmartValue<T>(T inInitialValue)
{
    protected T m_Value = inInitialValue;

    private OnValueChangedDelegate? OnValueChangedInternal;

    public delegate void OnValueChangedDelegate(T inValue);

    public event OnValueChangedDelegate? OnValueChanged
    {
        add => OnValueChangedInternal += value;
        remove => OnValueChangedInternal -= value;
    }

    public abstract T Value { get; set; }

    protected void FireValueChangedEvent() => OnValueChangedInternal?.Invoke(m_Value);
}
