using Engine.Mathematics;

namespace RadazUvodarIderezi.Scripts.Core;

/// <summary>Damping that looks the same at any frame rate, and dead zones.</summary>
public static class ProceduralAnimationUtils
{
    public static float SignOrZero(float x, float epsilon) =>
        Math.Abs(x) < epsilon ? 0
        : x >= 0 ? 1
        : -1;

    public static float MaxAbs(float a, float b) => Math.Abs(a) > Math.Abs(b) ? a : b;

    public static float Damp(float a, float b, float lambda, float dt) => float.Lerp(a, b, Share(lambda, dt));

    public static Vector2 Damp(Vector2 a, Vector2 b, float lambda, float dt) => Vector2.Lerp(a, b, Share(lambda, dt));

    public static Quaternion Damp(Quaternion a, Quaternion b, float lambda, float dt) =>
        Quaternion.Slerp(a, b, Share(lambda, dt));

    public static float SmoothDeadZone(float x, float deadZoneMin, float deadZoneMax) =>
        x * Scalars.InverseLerp(deadZoneMin, deadZoneMax, Math.Abs(x));

    /// <summary>Damps direction and length apart, so that the length does not dip while the direction swings.</summary>
    public static Vector2 NormalizedDamp(Vector2 from, Vector2 to, float lambda, float dt, out float magnitude)
    {
        magnitude = Damp(from.Length(), to.Length(), lambda, dt);
        var damped = Damp(from, to, lambda, dt);
        return damped.Length() > 1e-5f ? Vector2.Normalize(damped) * magnitude : Vector2.Zero;
    }

    private static float Share(float lambda, float dt) => Scalars.Clamp01(Scalars.Approach(lambda, dt));
}
