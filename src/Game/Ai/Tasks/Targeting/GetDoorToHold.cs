using Engine.Behaviours;
using Engine.Content;
using Engine.Mathematics;
using Engine.Navigation;
using Engine.Physics;
using RadazUvodarIderezi.Scripts.Core;

namespace RadazUvodarIderezi.Scripts.Ai;

/// <summary>
/// The nearest door of the room in which somebody has settled down, that no friend holds yet, and a place inside beside
/// it. Fails while he goes about, and once all doors are held.
/// </summary>
public sealed class GetDoorToHold : ActionTask<AiAgent>
{
    /// <summary>Metres within which he stays where he is.</summary>
    private const float Settled = 3.5f;

    private const float Inside = 2.2f;
    private const float Beside = 1.5f;

    /// <summary>Metres from a place at which a friend holds it.</summary>
    private const float Held = 2;

    private static readonly Vector3 EyeLevel = new(0, 1.4f, 0);

    private List<Doorway> _doorways = [];
    private Vector3 _wasAt = new(float.MaxValue);

    [field: Serialized]
    public Parameter<AiAgent> Whose { get; init; } = new();

    [field: Serialized]
    public Parameter<float> Range { get; init; } = 10f;

    [field: Serialized]
    public Parameter<Vector3> Place { get; init; } = new();

    /// <summary>Where to look from there.</summary>
    [field: Serialized]
    public Parameter<Vector3> Opening { get; init; } = new();

    protected override string? Init()
    {
        _doorways = Agent.Application.Scenes.FindAll<Doorway>();
        return null;
    }

    protected override void Start()
    {
        var at = Whose.Value?.Transform.Position ?? new(float.MaxValue);
        var hasSettled = Vector3.Distance(at, _wasAt) < Settled;
        _wasAt = hasSettled ? _wasAt : at;
        End(hasSettled && FindNearest(at));
    }

    private bool FindNearest(Vector3 at)
    {
        var least = Range.Value;
        foreach (var doorway in _doorways)
        {
            var door = doorway.Transform.Position;
            if (
                Vector3.Distance(door, at) is var distance
                && distance < least
                && Math.Abs(door.Y - at.Y) < 1.5f
                && FindPlace(doorway, at) is { } place
                && !IsHeld(place)
            )
            {
                (least, Place.Value, Opening.Value) = (distance, place, door + EyeLevel);
            }
        }

        return least < Range.Value;
    }

    /// <summary>Out of the line through the door, on the side on which there is room. None if he does not see it, or if nobody comes through.</summary>
    private Vector3? FindPlace(Doorway doorway, Vector3 at)
    {
        var (door, way) = (doorway.Transform.Position, doorway.Transform.Forward.Flat.Normalized);
        way = Vector3.Dot(at - door, way) < 0 ? -way : way;
        var (threshold, aside) = (door + way, Vector3.Cross(Vector3.UnitY, way) * Beside);
        if (
            Agent.Application.Navigation.Graph is not { } graph
            || (doorway.SceneObject.Get<DoorLinkInitializer>() is null && graph.Linecast(threshold, door - way, out _))
            || Agent.Application.Physics.Linecast(
                at + EyeLevel,
                threshold + EyeLevel,
                LayerMaskCache.LineOfSightRaycastLayerMask
            )
        )
        {
            return null;
        }

        var ahead = door + way * Inside;
        return !graph.Linecast(threshold, ahead + aside, out _) ? ahead + aside
            : !graph.Linecast(threshold, ahead - aside, out _) ? ahead - aside
            : null;
    }

    private bool IsHeld(Vector3 place)
    {
        foreach (var friend in Agent.TeamResources.Teammates)
        {
            if (!friend.IsPlayer && Vector3.Distance(friend.Transform.Position, place) < Held)
            {
                return true;
            }
        }

        return false;
    }
}
