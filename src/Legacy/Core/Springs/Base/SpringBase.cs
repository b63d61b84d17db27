namespace Legacy.Springs.Base;

/// <summary>What all springs share: where the value is, where it goes, and who hears of it.</summary>
public abstract class SpringBase<T>(T inInitialValue) : ISpring
    where T : struct
{
    public T m_TargetValue;
    public T m_ActualValue;

    private readonly T m_InitialValue = inInitialValue;

    public event OnValueChangedDelegate<T>? OnValueChanged;

    public virtual void Reset()
    {
        m_ActualValue = m_TargetValue = m_InitialValue;
        FireEvent();
    }

    public virtual void AddVelocity(T inVelocity) { }

    public virtual void Update(float inDeltaTime) { }

    protected void FireEvent() => OnValueChanged?.Invoke(m_ActualValue);
}
