using Engine.Content;
using Engine.Mathematics;
using Engine.Navigation;
using Engine.Scenes;
using RadazUvodarIderezi.Scripts.Core;

namespace RadazUvodarIderezi.Scripts.Ai;

/// <summary>Turns a request to go somewhere into each frame's direction: it asks for a path and steers a little ahead on it.</summary>
public sealed partial class AiMovementController : Component
{
    private const float WalkingSpeedFactor = 0.3f;
    private const float IdealEnemyDistance = 10;
    private const float SecondsOfDetour = 0.6f;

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
    private Throttler _stuckTimer = new(3);
    private Milestone _milestone;
    private bool _isStuck;
    private Vector3 _detour;
    private double _detourEnd;
    private float _lookAheadDistanceWhenStuck;

    /// <summary>One bit for each kind of ground that it takes.</summary>
    public int AllowedTags => _seeker.AllowedTags;

    /// <summary>The same request again changes nothing; another, or none, fails the old one.</summary>
    public void SetMoveRequest(AiMoveRequest? request)
    {
        if (request == _processedMoveRequest)
        {
            return;
        }

        CancelMovement();
        if (request is null)
        {
            return;
        }

        (_processedMoveRequest, request.Status) = (request, AiRequestStatus.Running);
        if (request.TargetPath is { } ready)
        {
            Follow(ready);
        }
        else
        {
            Search();
        }
    }

    /// <summary>Whoever is on a link crosses it to its end all the same.</summary>
    public void CancelMovement()
    {
        if (_processedMoveRequest is { HasFinished: false } request)
        {
            request.Status = AiRequestStatus.Failed;
        }

        _seeker.CancelCurrentPathRequest();
        LeavePath();
        LeaveQueue();
        (_processedMoveRequest, _movementDir) = (null, null);
        _nodeLink2s.Clear();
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

    protected override void Update()
    {
        _movementDir = null;
        if (IsCrossingLink() || _followedPath is not { Points: var points })
        {
            return;
        }

        while (ToPoint(points[_currentWaypoint]).Length() <= _nextWaypointDistance)
        {
            if (_currentWaypoint == points.Count - 1)
            {
                LeavePath();
                _processedMoveRequest!.Status = AiRequestStatus.Succeeded;
                _seeker.CancelCurrentPathRequest();
                return;
            }

            _currentWaypoint++;
        }

        if (!TryStartLink())
        {
            Steer(points);
        }
    }

    private void Search()
    {
        var (start, target) = (Transform.Position, _processedMoveRequest!.TargetPosition);
        if (_processedMoveRequest.Enemies is { Count: > 0 } enemies)
        {
            _seeker.StartPath(
                SwatABPath.Construct(start, target, enemies, IdealEnemyDistance, computeDistanceCost: true),
                Follow
            );
        }
        else
        {
            _seeker.StartPath(start, target, Follow);
        }
    }

    /// <summary>While the new path is searched it stays on the old one.</summary>
    private void Repath()
    {
        if (_processedMoveRequest!.TargetPath is null)
        {
            Search();
        }
        else
        {
            CancelMovement();
        }
    }

    private void Follow(NavigationPath path)
    {
        if (path.HasError)
        {
            CancelMovement();
            return;
        }

        LeavePath();
        (_followedPath, _currentWaypoint, _isStuck) = (path, 0, false);
        _milestone = new(Transform.Position, Application.Clock.Time);
        _processedMoveRequest!.Enemies = null;
        CollectLinks(path);
    }

    /// <summary>A path that it has searched itself serves the next search.</summary>
    private void LeavePath()
    {
        if (_followedPath != _processedMoveRequest?.TargetPath)
        {
            _followedPath?.Release();
        }

        _followedPath = null;
    }

    private void Steer(List<Vector3> points)
    {
        var way = ToPoint(GetPointOnPath(points, _lookAheadDistance));
        if (_isStuck)
        {
            // Looking less far ahead cuts less of the corner on which it hangs.
            _lookAheadDistanceWhenStuck *= 0.99f;
            way = ToPoint(GetPointOnPath(points, _lookAheadDistanceWhenStuck));
            if (_stuckTimer.TryTick(Application.Clock.DeltaTime))
            {
                Repath();
            }
        }
        else
        {
            _lookAheadDistanceWhenStuck = _lookAheadDistance;
        }

        var now = Application.Clock.Time;
        if (_milestone.JudgeStuck(Transform.Position, now) is { } isStuck)
        {
            _isStuck = isStuck;
            if (isStuck)
            {
                BeginDetour(way);
            }
        }

        _movementDir = now < _detourEnd ? _detour : way.Normalized;
    }

    /// <summary>Round what no path knows of, such as the leaf of an open door behind which he stands.</summary>
    private void BeginDetour(Vector3 way)
    {
        var random = Application.Random;
        var turn = random.Range(50f, 150f) * (random.Range(0, 2) == 0 ? 1 : -1);
        _detour = Vector3.Transform(way.Normalized, Quaternion.Euler(0, turn));
        _detourEnd = Application.Clock.Time + SecondsOfDetour;
    }

    private Vector3 ToPoint(Vector3 point) => (point - Transform.Position).Flat;
}
