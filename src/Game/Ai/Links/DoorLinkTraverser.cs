using Engine.Mathematics;
using Engine.Navigation;
using Engine.Scenes;

namespace RadazUvodarIderezi.Scripts.Ai;

/// <summary>Opens a door, waits for it and walks through, unless something is in the way for too long.</summary>
public sealed class DoorLinkTraverser : Component, IOffMeshLinkTraverser
{
    private const float Arrived = 0.2f;
    private const float Patience = 8;

    private DoorLink _doorLink = null!;
    private Vector3? _movementDir;
    private float _traversalTime;

    public int LinkTag => (int)NodeLinkTags.DoorLink;

    public bool IsTraversing { get; private set; }

    public bool CanTraverse(NavigationLink link) => link is DoorLink;

    public void StartTraversal(NavigationLink link)
    {
        (_doorLink, _movementDir, _traversalTime, IsTraversing) = ((DoorLink)link, Vector3.Zero, 0, true);
        if (_doorLink.Door is { IsWideOpen: false })
        {
            _doorLink.OpenDoor();
        }
    }

    public void UpdateTraversal(float deltaTime)
    {
        _traversalTime += deltaTime;
        if (_traversalTime > Patience)
        {
            StopTraversal();
            return;
        }

        if (_doorLink.Door is { IsWideOpen: false })
        {
            return;
        }

        var way = (_doorLink.EndPosition - Transform.Position).Flat;
        if (way.Length() <= Arrived)
        {
            StopTraversal();
            return;
        }

        _movementDir = way.Normalized;
    }

    public void StopTraversal() => (IsTraversing, _movementDir) = (false, null);

    public bool TryGetMovementDir(out Vector3 direction)
    {
        direction = _movementDir.GetValueOrDefault();
        return _movementDir.HasValue;
    }
}
