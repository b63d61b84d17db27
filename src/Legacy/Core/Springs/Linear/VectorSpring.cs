/*
 * Moves the value by at most one step, then has the base compare it with the last one told.
 */
using Engine.Mathematics;
using Legacy.Springs.Base;

namespace Legacy.Springs.Linear;

/// <summary>Goes straight to its target at a constant speed.</summary>
public sealed class VectorSpring(
    float inAcceleration,
    Vector3 inTargetValue,
    Vector3 inActualValue,
    float inDeltaToFireEvent
) : VectorSpringBase(inAcceleration, inTargetValue, inActualValue, inDeltaToFireEvent)
{
    public override void Update(float inDeltaTime)
    {
        var step = MathF.Abs(m_Acceleration * inDeltaTime);
        // Within one step it lands exactly on the target, which also covers a way of zero.
        m_ActualValue =
            Vector3.Distance(m_ActualValue, m_TargetValue) <= step
                ? m_TargetValue
                : m_ActualValue.MovedTowards(m_TargetValue, step);
        base.Update(inDeltaTime);
    }
}
