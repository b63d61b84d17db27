using Engine.Content;
using Engine.Physics;
using Engine.Scenes;
using RadazUvodarIderezi.Scripts.Core;

namespace RadazUvodarIderezi.Scripts.Ai;

/// <summary>Tells how much of a target no wall hides.</summary>
public sealed class LineOfSightSensor : Component
{
    private readonly List<Vector3> _hitSpotPositions = new(8);

    /// <summary>The share of the hit spots that has to be in sight.</summary>
    [Serialized]
    internal float _minimumVisibility = 0.5f;

    /// <summary>The eyes.</summary>
    [Serialized]
    internal Transform _raycastOrigin = null!;

    /// <summary>0 to 1.</summary>
    public float GetTargetVisibility(LineOfSightHitSpotRoot root)
    {
        root.GetHitSpotPositions(_hitSpotPositions);
        var seen = 0;
        foreach (var position in _hitSpotPositions)
        {
            seen += IsInLineOfSight(position) ? 1 : 0;
        }

        return _hitSpotPositions is [] ? 0 : seen / (float)_hitSpotPositions.Count;
    }

    public bool IsTargetVisible(float visibility) => visibility >= _minimumVisibility;

    public bool IsInLineOfSight(Vector3 point) =>
        !Application.Physics.Linecast(_raycastOrigin.Position, point, LayerMaskCache.LineOfSightRaycastLayerMask);
}
