namespace Legacy.Brains;

/// <summary>For whoever owns the resource: the locks do not hold him.</summary>
public sealed class ResourceInstance<T> : Resource<T>
{
    public void SetValue(T? inValue)
    {
        m_Value = inValue;
        ForceUpdate();
    }

    public void ForceUnlock() => Free();
}
