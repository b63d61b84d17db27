using Engine.Mathematics;
using Legacy.Springs.Base;

namespace Legacy.Springs.Lerp;

/// <summary>Goes a share of the remaining way, and so ever slower.</summary>
public sealed class FloatSpring(
    float inAcceleration,
    float inTargetValue,
    float inActualValue,
    float inDeltaToFireEvent
) : FloatSpringBase(inAcceleration, inTargetValue, inActualValue, inDeltaToFireEvent)
{
    public override void Update(float inDeltaTime)
    {
        m_ActualValue += (m_TargetValue - m_ActualValue) * Scalars.Clamp01(m_Acceleration * inDeltaTime);
        base.Update(inDeltaTime);
    }
}
