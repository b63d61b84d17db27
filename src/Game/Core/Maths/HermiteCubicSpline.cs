/*
 * Stores the curve as a cubic polynomial per axis, worked out once, so that sampling only
 * evaluates powers of t. Results are Vector3 with z at 0.
 */
namespace RadazUvodarIderezi.Scripts.Core;

/// <summary>A curve in the plane from one point and gradient to another, over t from 0 to 1.</summary>
public readonly struct HermiteCubicSpline(Vector2 position0, Vector2 gradient0, Vector2 position1, Vector2 gradient1)
{
    public Vector2 Coefficient0 { get; } = position0;
    public Vector2 Coefficient1 { get; } = gradient0;
    /// <summary>
    /// Together with the next one, makes the curve reach position1 with gradient1 at t = 1, where
    /// the four coefficients add up to position1.
    /// </summary>
    public Vector2 Coefficient2 { get; } = 3 * position1 - gradient1 - 3 * position0 - 2 * gradient0;
    public Vector2 Coefficient3 { get; } = 2 * position0 + gradient0 - 2 * position1 + gradient1;

    public Vector3 Sample(float t) =>
        new(Coefficient0 + Coefficient1 * InRange(t) + Coefficient2 * t * t + Coefficient3 * t * t * t, 0);

    public Vector3 SampleGradient(float t) =>
        new(Coefficient1 + 2 * Coefficient2 * InRange(t) + 3 * Coefficient3 * t * t, 0);

    /// <summary>
    /// Throws outside 0 to 1, but NaN passes and gives a NaN result.
    /// </summary>
    private static float InRange(float t) =>
        t is < 0 or > 1
            ? throw new ArgumentException("Variable out of range. Must be in range [0.0,1.0]", nameof(t))
            : t;
}
