using Engine.Content;
using Engine.Mathematics;
using Engine.Navigation;
using Engine.Scenes;
using RadazUvodarIderezi.Scripts.Core;

namespace RadazUvodarIderezi.Scripts.Ai;

/// <summary>Turns a request to go somewhere into each frame's direction: it asks for a path and steers a little ahead on it.</summary>
public sealed class AiMovementController : Component
{
    private const float WalkingSpeedFactor = 0.3f;
    private const float LeastProgress = 0.05f;
    private const int SegmentsAround = 5;
    private const int PlainGround = 1 << 0;

    /// <summary>Within this a point is reached.</summary>
    [Serialized]
    internal float _nextWaypointDistance = 0.75f;

    [Serialized]
    internal float _lookAheadDistance = 1.4f;

    [AutoGet]
    internal Seeker _seeker = null!;

    private AiMoveRequest? _processedMoveRequest;
    private NavigationPath? _followedPath;
    private int _currentWaypoint;
    private Vector3? _movementDir;
    private Vector3 _previousDirectionToWaypoint;
    private Throttler _stuckTimer = new(3);
    private float _lookAheadDistanceWhenStuck;

    /// <summary>The same request again changes nothing; another, or none, fails the old one.</summary>
    public void SetMoveRequest(AiMoveRequest? request)
    {
        if (request == _processedMoveRequest)
        {
            return;
        }

        CancelMovement();
        if (request is not null)
        {
            (_processedMoveRequest, request.Status) = (request, AiRequestStatus.Running);
            Search();
        }
    }

    public void CancelMovement()
    {
        if (_processedMoveRequest is { HasFinished: false } request)
        {
            request.Status = AiRequestStatus.Failed;
        }

        _seeker.CancelCurrentPathRequest();
        (_processedMoveRequest, _followedPath, _movementDir) = (null, null, null);
    }

    public bool TryGetMovementDir(out Vector3 direction)
    {
        direction = _movementDir.GetValueOrDefault();
        return _movementDir.HasValue;
    }

    public float GetMovementSpeedFactor() => _processedMoveRequest is { Walk: true } ? WalkingSpeedFactor : 1;

    /// <summary>The end of the path, until it is reached.</summary>
    public bool TryGetTargetPosition(out Vector3 position)
    {
        position = _followedPath?.Points[^1] ?? default;
        return _followedPath is not null;
    }

    protected override void Awake() => _seeker.AllowedTags = PlainGround;

    protected override void Update()
    {
        _movementDir = null;
        if (_followedPath is not { Points: var points })
        {
            return;
        }

        while (ToPoint(points[_currentWaypoint]).Length() <= _nextWaypointDistance)
        {
            if (_currentWaypoint == points.Count - 1)
            {
                (_processedMoveRequest!.Status, _followedPath) = (AiRequestStatus.Succeeded, null);
                _seeker.CancelCurrentPathRequest();
                return;
            }

            _currentWaypoint++;
        }

        Steer(points);
    }

    private void Search() => _seeker.StartPath(Transform.Position, _processedMoveRequest!.TargetPosition, Follow);

    private void Follow(NavigationPath path)
    {
        if (path.HasError)
        {
            CancelMovement();
            return;
        }

        (_followedPath, _currentWaypoint) = (path, 0);
    }

    private void Steer(List<Vector3> points)
    {
        var way = ToPoint(GetPointOnPath(points, _lookAheadDistance));
        if (Vector3.Distance(way, _previousDirectionToWaypoint) < LeastProgress)
        {
            // Looking less far ahead cuts less of the corner on which it hangs.
            _lookAheadDistanceWhenStuck *= 0.99f;
            way = ToPoint(GetPointOnPath(points, _lookAheadDistanceWhenStuck));
            if (_stuckTimer.TryTick(Application.Clock.DeltaTime))
            {
                Search();
            }
        }
        else
        {
            _lookAheadDistanceWhenStuck = _lookAheadDistance;
        }

        (_previousDirectionToWaypoint, _movementDir) = (way, way.Normalized);
    }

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

    private Vector3 ToPoint(Vector3 point) => (point - Transform.Position).Flat;
}
