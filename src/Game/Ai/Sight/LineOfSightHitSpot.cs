using Engine.Content;
using Engine.Net;
using Engine.Physics;
using Engine.Scenes;

namespace RadazUvodarIderezi.Scripts.Ai;

/// <summary>A point of a target that seers look for: its hitbox, its collider or else its own place.</summary>
public sealed class LineOfSightHitSpot : Component
{
    [Serialized]
    internal Hitbox? _hitbox;

    [Serialized]
    internal Collider? _collider;

    public Vector3 Position => _hitbox?.Position ?? _collider?.Bounds.Center ?? Transform.Position;
}

/// <summary>All the points by which a target can be seen.</summary>
public sealed class LineOfSightHitSpotRoot : Component
{
    [AutoGet(AutoGetStrategy.Children)]
    internal LineOfSightHitSpot[] _hitSpots = [];

    public void GetHitSpotPositions(List<Vector3> positions)
    {
        positions.Clear();
        foreach (var spot in _hitSpots)
        {
            positions.Add(spot.Position);
        }
    }
}
