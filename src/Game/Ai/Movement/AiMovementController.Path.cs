using Engine.Mathematics;
using RadazUvodarIderezi.Scripts.Core;

namespace RadazUvodarIderezi.Scripts.Ai;

// Where on its path the character is, and which point lies a little ahead.
public sealed partial class AiMovementController
{
    private const int SegmentsAround = 5;

    private Vector3 GetPointOnPath(List<Vector3> points, float ahead)
    {
        if (_currentWaypoint == 0)
        {
            return points[0];
        }

        _currentWaypoint = EndOfNearestSegment(points);
        var left = ahead - ToPoint(points[_currentWaypoint]).Length();
        for (var index = _currentWaypoint; left >= 0 && index < points.Count - 1; index++)
        {
            var length = Vector3.Distance(points[index], points[index + 1]);
            if (length >= left)
            {
                return points[index].MovedTowards(points[index + 1], left);
            }

            left -= length;
        }

        return points[_currentWaypoint];
    }

    private int EndOfNearestSegment(List<Vector3> points)
    {
        var (position, nearest, least) = (Transform.Position, _currentWaypoint, float.MaxValue);
        var last = Math.Min(_currentWaypoint + SegmentsAround, points.Count - 1);
        for (var end = Math.Max(_currentWaypoint - SegmentsAround, 0) + 1; end <= last; end++)
        {
            var closest = GeometryUtils.GetPointClosestOnLine(position, points[end - 1], points[end]);
            if (Vector3.DistanceSquared(position, closest) is var distance && distance < least)
            {
                (nearest, least) = (end, distance);
            }
        }

        return nearest;
    }
}
