using Engine.Content;
using Engine.Physics;
using Engine.Scenes;
using RadazUvodarIderezi.Scripts.Heist;

namespace RadazUvodarIderezi.Scripts.Ai;

/// <summary>Tells the links of a doorway which door stands in it, since a match may have hung one or another.</summary>
public sealed class DoorLinkInitializer : Component
{
    private const float Reach = 1;

    [Serialized]
    internal DoorLink _doorLinkA = null!;

    [Serialized]
    internal DoorLink _doorLinkB = null!;

    public void Initialize()
    {
        if (FindClosestDoor(Application, (_doorLinkA.StartPosition + _doorLinkB.StartPosition) / 2) is not { } door)
        {
            Application.Log.Warning($"Doorlink : {Name} could not find nearest door!", this);
            return;
        }

        _doorLinkA.Initialize(door);
        _doorLinkB.Initialize(door);
    }

    /// <summary>The first within a metre.</summary>
    internal static Door? FindClosestDoor(Engine.Application application, Vector3 place)
    {
        var found = new List<Collider>();
        application.Physics.Overlap(Shape.Sphere(place, Reach), LayerMask.All, found);
        return found
            .Select(static collider => collider.SceneObject.GetInParents<Door>())
            .FirstOrDefault(static door => door is not null);
    }
}
