using Engine.Mathematics;

namespace RadazUvodarIderezi.Scripts.Core;

/// <summary>Whether numbers are finite.</summary>
public static class ValidationUtils
{
    public static bool IsValid(this float value) => float.IsFinite(value);

    public static bool IsValid(this Vector3 value) => value.IsAllFinite;

    public static bool IsValid(this Vector4 value) => value.AsVector3().IsAllFinite && float.IsFinite(value.W);
}
