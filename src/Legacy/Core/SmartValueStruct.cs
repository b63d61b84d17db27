/*
 * Stays silent when the value it is given equals the current one.
 */
namespace Legacy;

/// <inheritdoc/>
public sealed class SmartValueStruct<T>(T inInitialValue) : SmartValue<T>(inInitialValue)
    where T : struct
{
    public override T Value
    {
        get => m_Value;
        set
        {
            if (!EqualityComparer<T>.Default.Equals(m_Value, value))
            {
                // Stored first, because the event passes on m_Value.
                m_Value = value;
                FireValueChangedEvent();
            }
        }
    }
}
