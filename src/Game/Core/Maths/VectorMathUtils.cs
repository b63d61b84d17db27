using Engine.Mathematics;

namespace RadazUvodarIderezi.Scripts.Core;

public static class VectorMathUtils
{
    /// <summary>Where x lies from a to b, 0 to 1. With a equal to b it is 1 from there on.</summary>
    public static float ClampedUnlerp(float a, float b, float x) => Saturate((x - a) / (b - a));

    /// <summary>Takes x from the range a to b into the range c to d.</summary>
    public static float ClampedRemap(float a, float b, float c, float d, float x) =>
        c + (d - c) * ClampedUnlerp(a, b, x);

    public static Vector2 ClampedRemap(Vector2 a, Vector2 b, Vector2 c, Vector2 d, Vector2 x) =>
        new(ClampedRemap(a.X, b.X, c.X, d.X, x.X), ClampedRemap(a.Y, b.Y, c.Y, d.Y, x.Y));

    public static Vector3 ApplyTransformMatrix(in Matrix4x4 transformMatrix, Vector3 position) =>
        Vector3.Transform(position, transformMatrix);

    /// <summary>Degrees down and to the right of the view's centre.</summary>
    public static Vector2 GetPitchYaw(Vector3 viewSpacePosition) =>
        new Vector2(
            -MathF.Atan2(viewSpacePosition.Y, viewSpacePosition.Z),
            MathF.Atan2(viewSpacePosition.X, viewSpacePosition.Z)
        ) * 57.29578f;

    public static float HermiteSpline(float position0, float position1, float gradient0, float gradient1, float t)
    {
        if (t is <= 0 or >= 1)
        {
            return t <= 0 ? position0 : position1;
        }

        var cubic = 2 * position0 + gradient0 - 2 * position1 + gradient1;
        var square = 3 * position1 - gradient1 - 3 * position0 - 2 * gradient0;
        return ((cubic * t + square) * t + gradient0) * t + position0;
    }

    /// <summary>From the point to the nearest point of a segment.</summary>
    public static Vector2 GetDeltaToLine(Vector2 from, Vector2 to, Vector2 point)
    {
        var line = to - from;
        return line.LengthSquared() < float.Epsilon
            ? from - point
            : from + line * Saturate(Vector2.Dot(point - from, line) / line.LengthSquared()) - point;
    }

    public static Vector2 Damp(Vector2 a, Vector2 b, float lambda, float dt) =>
        a + (b - a) * Scalars.Approach(lambda, dt);

    public static Vector3 Damp(Vector3 a, Vector3 b, float lambda, float dt) =>
        a + (b - a) * Scalars.Approach(lambda, dt);

    public static void GetNearestPointsOnLineSegments(
        Vector2 a0,
        Vector2 a1,
        Vector2 b0,
        Vector2 b1,
        out Vector2 closestPointOnA,
        out Vector2 closestPointOnB
    )
    {
        var (lineA, lineB, offset) = (a1 - a0, b1 - b0, b0 - a0);
        var (a, b, c) = (lineA.LengthSquared(), lineB.LengthSquared(), Vector2.Dot(lineA, lineB));
        var (e, f) = (Vector2.Dot(lineA, offset), Vector2.Dot(lineB, offset));
        var determinant = a * b - c * c;
        var areParallel = determinant < a * 1e-6f * b;
        var s = Saturate(areParallel ? e / a : (e * b - f * c) / determinant);
        var t = areParallel ? 0 : Saturate((e * c - a * f) / determinant);
        closestPointOnA = a0 + lineA * Saturate((e + c * t) / a);
        closestPointOnB = b0 + lineB * Saturate((c * s - f) / b);
    }

    /// <summary>Clamps to 0 to 1; what is not a number becomes 1.</summary>
    private static float Saturate(float value) => value <= 1 ? Math.Max(value, 0) : 1;
}
