using Engine.Content;
using Engine.Mathematics;
using Engine.Navigation;
using Engine.Scenes;

namespace RadazUvodarIderezi.Scripts.Ai;

/// <summary>Runs at the end of a jump link and jumps on the way, again and again until it is there or has strayed.</summary>
public sealed class JumpLinkTraverser : Component, IOffMeshLinkTraverser
{
    private const float JumpPress = 0.2f;

    [Serialized]
    internal float _delayForJump = 0.2f;

    [Serialized]
    internal float _attemptDuration = 1;

    [Serialized]
    internal float _successDistanceFromEndpoint = 0.2f;

    [Serialized]
    internal float _failDistanceFromEndPoint = 4;

    private NavigationLink? _jumpLink;
    private float _traversalTime;
    private Vector3? _movementDir;
    private bool _jump;

    public int LinkTag => (int)NodeLinkTags.JumpLink;

    public bool IsTraversing { get; private set; }

    public bool CanTraverse(NavigationLink link) => link is JumpLink;

    public void StartTraversal(NavigationLink link) => (_jumpLink, IsTraversing) = (link, true);

    public void UpdateTraversal(float deltaTime)
    {
        _traversalTime += deltaTime;
        var (toEnd, toStart) = (WayTo(_jumpLink!.EndPosition), WayTo(_jumpLink.StartPosition));
        if (toEnd.Length() <= _successDistanceFromEndpoint || toStart.Length() >= _failDistanceFromEndPoint)
        {
            StopTraversal();
            return;
        }

        if (_traversalTime > _attemptDuration)
        {
            _traversalTime = 0;
        }

        _jump = _traversalTime > _delayForJump && _traversalTime < _delayForJump + JumpPress;
        _movementDir = toEnd.Normalized;
    }

    public void StopTraversal() => (IsTraversing, _traversalTime, _movementDir, _jump) = (false, 0, null, false);

    public bool TryGetMovementDir(out Vector3 direction)
    {
        direction = _movementDir.GetValueOrDefault();
        return _movementDir.HasValue;
    }

    public bool TryGetJump(out bool jump)
    {
        jump = _jump;
        return IsTraversing;
    }

    private Vector3 WayTo(Vector3 place) => (place - Transform.Position).Flat;
}
