/*
 * Evaluates closed formulas from the starting state rather than stepping, so results do not depend
 * on frame rate. From rest, 20 units at an acceleration of 10 take 2 seconds.
 */
namespace RadazUvodarIderezi.Scripts.Core;

/// <summary>Motion under constant acceleration.</summary>
public static class NewtonianPhysicsUtils
{
    /// <summary>Seconds that it takes to cover a distance from rest.</summary>
    public static float GetTimeToTravelDistance(float distance, float acceleration) =>
        distance <= 0 ? 0 : MathF.Sqrt(2 * distance / acceleration);

    /// <summary>
    /// Relative to the start: velocity 10 against acceleration -10 gives 20 - 20 = 0 after 2
    /// seconds.
    /// </summary>
    public static Vector3 GetDisplacementAtTime(
        Vector3 initialWorldSpaceVelocity,
        Vector3 worldSpaceAcceleration,
        float time
    ) => initialWorldSpaceVelocity * time + worldSpaceAcceleration * time * time / 2;

    public static Vector3 GetVelocityAtTime(
        Vector3 initialWorldSpaceVelocity,
        Vector3 worldSpaceAcceleration,
        float time
    ) => initialWorldSpaceVelocity + worldSpaceAcceleration * time;
}
