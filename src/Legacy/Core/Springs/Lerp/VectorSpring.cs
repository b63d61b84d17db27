/*
 * Advances the value first, so that the base's Update measures the new position against the last
 * one told.
 */
using Engine.Mathematics;
using Legacy.Springs.Base;

namespace Legacy.Springs.Lerp;

/// <inheritdoc cref="FloatSpring"/>
public sealed class VectorSpring(
    float inAcceleration,
    Vector3 inTargetValue,
    Vector3 inActualValue,
    float inDeltaToFireEvent
) : VectorSpringBase(inAcceleration, inTargetValue, inActualValue, inDeltaToFireEvent)
{
    public override void Update(float inDeltaTime)
    {
        // The clamp to 1 stops a long frame from overshooting the target.
        m_ActualValue += (m_TargetValue - m_ActualValue) * Scalars.Clamp01(m_Acceleration * inDeltaTime);
        base.Update(inDeltaTime);
    }
}
