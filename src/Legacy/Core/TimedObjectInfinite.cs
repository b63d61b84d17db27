/*
 * Answers with constants, so its end lies after every time below float.MaxValue and restarting it
 * changes no result.
 */
namespace Legacy;

/// <summary>Never ends and never gets any further.</summary>
public sealed class TimedObjectInfinite() : TimedObject(float.MaxValue)
{
    public override float ComputeTime() => float.MaxValue;

    public override float ComputeNormalizedTime() => 0;

    public override float ComputeNormalizedTime01() => 0;

    /// <summary>
    /// The divisor isn't used, so 0 is allowed.
    /// </summary>
    public override float ComputeNormalizedBy(float inNormalizedBy) => 0;

    public override void UpdateTimePassed(
        float inDeltaTime,
        float inWorldTimeCompensation,
        float inPlayerTimeCompensation
    ) { }
}
