namespace Legacy.Springs.Base;

/// <inheritdoc cref="FloatSpringBase"/>
public abstract class VectorSpringBase : SpringBase<Vector3>
{
    public float m_Acceleration;

    private readonly float m_DeltaToFireEvent2;
    private readonly bool m_WantFireEvents;
    private Vector3 m_LastValueFired;

    /// <param name="inAcceleration">The speed, or the rate, of the concrete kind.</param>
    /// <param name="inTargetValue">Where it goes.</param>
    /// <param name="inActualValue">Where it starts, and where a reset brings it.</param>
    /// <param name="inDeltaToFireEvent">Below 0 it tells nothing. The first change is measured from zero.</param>
    protected VectorSpringBase(
        float inAcceleration,
        Vector3 inTargetValue,
        Vector3 inActualValue,
        float inDeltaToFireEvent
    )
        : base(inActualValue)
    {
        (m_TargetValue, m_ActualValue) = (inTargetValue, inActualValue);
        m_Acceleration = inAcceleration;
        (m_DeltaToFireEvent2, m_WantFireEvents) = (inDeltaToFireEvent * inDeltaToFireEvent, inDeltaToFireEvent >= 0);
    }

    public override void AddVelocity(Vector3 inVelocity) => m_ActualValue += inVelocity;

    public override void Update(float inDeltaTime)
    {
        if (m_WantFireEvents && Vector3.DistanceSquared(m_ActualValue, m_LastValueFired) > m_DeltaToFireEvent2)
        {
            m_LastValueFired = m_ActualValue;
            FireEvent();
        }
    }
}
