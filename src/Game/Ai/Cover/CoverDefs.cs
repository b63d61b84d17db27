namespace RadazUvodarIderezi.Scripts.Ai;

/// <summary>What covers are described with. Headings are radians from north, clockwise as seen from above.</summary>
public static class CoverDefs
{
    [Flags]
    public enum Pose
    {
        Crouching = 1,
        Standing = 2,
    }

    /// <summary>Whether any range contains the direction's heading.</summary>
    public static bool CheckRanges(Vector3 direction, List<Range> ranges) => Find(direction, ranges) is not null;

    /// <summary>How far one can shoot that way, by the first range that contains it.</summary>
    public static float CheckRanges(Vector3 direction, List<RangeWithDistance> ranges) =>
        Find(direction, ranges)?.Distance ?? 0;

    /// <summary>Whether the first range that contains the direction's heading reaches that far.</summary>
    public static bool CheckRanges(Vector3 direction, float distance, List<RangeWithDistance> ranges) =>
        Find(direction, ranges) is { } range && distance <= range.Distance;

    /// <summary>0 to 2π.</summary>
    public static float GetAngle(Vector3 direction)
    {
        var heading = MathF.Atan2(direction.X, direction.Z);
        return heading < 0 ? heading + MathF.Tau : heading;
    }

    private static T? Find<T>(Vector3 direction, List<T> ranges)
        where T : Range
    {
        var heading = GetAngle(direction);
        foreach (var range in ranges)
        {
            if (range.Contains(heading))
            {
                return range;
            }
        }

        return null;
    }

    /// <summary>One that starts below 0 reaches across north.</summary>
    [Serializable]
    public class Range
    {
        public float AngleStart;
        public float AngleEnd = MathF.PI;

        public bool Contains(float heading) =>
            (AngleStart <= heading && heading <= AngleEnd) || (AngleStart < 0 && heading - MathF.Tau >= AngleStart);
    }

    [Serializable]
    public sealed class RangeWithDistance : Range
    {
        /// <summary>Metres within which somebody in the range can be shot.</summary>
        public float Distance;
    }
}
