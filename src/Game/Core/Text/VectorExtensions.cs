/*
 * Shows each axis with five decimals and group separators, as the current culture writes them.
 */
namespace RadazUvodarIderezi.Scripts.Core;

public static class VectorExtensions
{
    public static string ToStringPrecise(this Vector3 v) => $"({v.X:N5}, {v.Y:N5}, {v.Z:N5})";
}
