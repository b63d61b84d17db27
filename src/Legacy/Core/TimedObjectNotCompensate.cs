/*
 * Derives its end and its progress from the start time, the duration and the game clock, so
 * UpdateTimePassed has nothing to do.
 */
using Engine.Mathematics;

namespace Legacy;

/// <summary>Runs for a time in plain game time.</summary>
public sealed class TimedObjectNotCompensate : TimedObject
{
    /// <summary>
    /// Start and duration stay 0, so its end is time 0 until RestartTime is called.
    /// </summary>
    public TimedObjectNotCompensate() { }

    public TimedObjectNotCompensate(float inDuration)
        : base(inDuration) { }

    public override float ComputeTime() => m_StartTime + m_Duration;

    public override float ComputeNormalizedTime() => ComputeNormalizedBy(m_Duration);

    /// <summary>
    /// Started at 10 for 4 seconds, time 18 gives (18 - 10) / 4 = 2, cut to 1.
    /// </summary>
    public override float ComputeNormalizedTime01() => Scalars.Clamp01(ComputeNormalizedTime());

    public override float ComputeNormalizedBy(float inNormalizedBy) => (Now - m_StartTime) / inNormalizedBy;

    public override void UpdateTimePassed(
        float inDeltaTime,
        float inWorldTimeCompensation,
        float inPlayerTimeCompensation
    ) { }
}
