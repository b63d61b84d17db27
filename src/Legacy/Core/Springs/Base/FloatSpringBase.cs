namespace Legacy.Springs.Base;

/// <summary>Tells of a change once the value is further than a distance from the last one it told.</summary>
public abstract class FloatSpringBase : SpringBase<float>
{
    public float m_Acceleration;

    private readonly float m_DeltaToFireEvent;
    private float m_LastValueFired;

    /// <param name="inAcceleration">The speed, or the rate, of the concrete kind.</param>
    /// <param name="inTargetValue">Also counts as the last value told.</param>
    /// <param name="inActualValue">Where it starts, and where a reset brings it.</param>
    /// <param name="inDeltaToFireEvent">Below 0 it tells nothing.</param>
    protected FloatSpringBase(float inAcceleration, float inTargetValue, float inActualValue, float inDeltaToFireEvent)
        : base(inActualValue)
    {
        (m_TargetValue, m_ActualValue) = (inTargetValue, inActualValue);
        (m_DeltaToFireEvent, m_LastValueFired) = (inDeltaToFireEvent, inTargetValue);
        m_Acceleration = inAcceleration;
    }

    public void SetAcceleration(float inAcceleration) => m_Acceleration = inAcceleration;

    public override void AddVelocity(float inVelocity) => m_ActualValue += inVelocity;

    public override void Update(float inDeltaTime)
    {
        if (m_DeltaToFireEvent >= 0 && MathF.Abs(m_ActualValue - m_LastValueFired) > m_DeltaToFireEvent)
        {
            m_LastValueFired = m_ActualValue;
            FireEvent();
        }
    }
}
