/*
 * Guards against NaN and infinity in numbers, vectors and poses. The world check rejects both,
 * while the local check rejects only NaN.
 */
using Engine.Mathematics;
using Engine.Scenes;

namespace RadazUvodarIderezi.Scripts.Core;

/// <summary>Whether numbers are finite.</summary>
public static class ValidationUtils
{
    public static bool IsValid(this float value) => float.IsFinite(value);

    public static bool IsValid(this Vector3 value) => value.IsAllFinite;

    /// <summary>
    /// The conversion to Vector3 leaves W out, so it is tested by itself.
    /// </summary>
    public static bool IsValid(this Vector4 value) => value.AsVector3().IsAllFinite && float.IsFinite(value.W);

    /// <summary>
    /// Tests only that the numbers are finite, not that the rotation has unit length.
    /// </summary>
    public static bool IsWorldValid(this Transform transform) =>
        transform.Position.IsValid() && transform.Rotation.AsVector4().IsValid();

    /// <summary>Whether the local pose is made of numbers; infinite ones pass.</summary>
    public static bool IsLocalValid(this Transform transform) =>
        !Vector3.AnyWhereAllBitsSet(Vector3.IsNaN(transform.LocalPosition))
        && !Vector4.AnyWhereAllBitsSet(Vector4.IsNaN(transform.LocalRotation.AsVector4()));
}
