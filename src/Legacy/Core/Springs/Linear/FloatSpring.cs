/*
 * Moves the value first and then lets the base decide whether to tell of it.
 */
using Legacy.Springs.Base;

namespace Legacy.Springs.Linear;

/// <summary>Goes to its target at a constant speed.</summary>
public sealed class FloatSpring(
    float inAcceleration,
    float inTargetValue,
    float inActualValue,
    float inDeltaToFireEvent
) : FloatSpringBase(inAcceleration, inTargetValue, inActualValue, inDeltaToFireEvent)
{
    public override void Update(float inDeltaTime)
    {
        var way = m_TargetValue - m_ActualValue;
        var step = m_Acceleration * inDeltaTime;
        // With a step of 1, a way of -3 gives -1 and a way of 0.5 gives 0.5, so it can't
        // overshoot.
        m_ActualValue += way < 0 ? MathF.Max(way, -step) : MathF.Min(way, step);
        base.Update(inDeltaTime);
    }
}
