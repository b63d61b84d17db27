namespace RadazUvodarIderezi.Scripts.Core;

public static class GeometryUtils
{
    /// <summary>The nearest point of the segment, which does not go on beyond its ends.</summary>
    public static Vector3 GetPointClosestOnLine(Vector3 point, Vector3 startOfLine, Vector3 endOfLine)
    {
        var length = Vector3.Distance(startOfLine, endOfLine);
        var direction = length > 1e-5f ? (endOfLine - startOfLine) / length : Vector3.Zero;
        return startOfLine + direction * Math.Clamp(Vector3.Dot(point - startOfLine, direction), 0, length);
    }
}
