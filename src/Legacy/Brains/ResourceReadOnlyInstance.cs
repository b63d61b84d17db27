namespace Legacy.Brains;

/// <summary>Only whoever holds this instance writes.</summary>
public sealed class ResourceReadOnlyInstance<T> : ResourceRead<T>
{
    public void SetValue(T? inValue)
    {
        m_Value = inValue;
        ForceUpdate();
    }
}
