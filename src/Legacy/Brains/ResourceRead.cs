namespace Legacy.Brains;

/// <summary>Something that many may read, and whose changes they hear of.</summary>
public abstract class ResourceRead<T>
{
    protected T? m_Value { get; set; }

    public event Action<T?>? OnValueChanged;

    public T? GetValue() => m_Value;

    /// <summary>Tells all listeners, though nothing has changed.</summary>
    public void ForceUpdate() => OnValueChanged?.Invoke(m_Value);
}
